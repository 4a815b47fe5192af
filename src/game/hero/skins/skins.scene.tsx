/*
 * Describes four scenes: the card of one skin, the full screen with its tabs, the page in the hero
 * screen and the detail dialog. The other three place the card by its type, so a change to it
 * shows in all of them. The panels' code finds nodes by the names given here.
 */
import { scene } from '#scene';

/**
 * The card's inner box is 160 by 200, scaled by 1.25 to 200 by 250, which leaves 26 of the height
 * of 276 for the name below. The tab labels stand in the order of the indices 0, 1, 2 in the
 * panel's code, which shows either boxSkins or panelFragments. In the hero's page btnPut and
 * btnOff share one spot, and the code shows one of them at a time. The notice txtNone and btnSkin
 * lie outside boxSkin, so that they can be seen while it is hidden.
 */
export default [
  scene(
    'skin/SkinItem',
    <box width={200} height={276}>
      <box name="box" x={0} y={0} width={160} height={200} scaleX={1.25} scaleY={1.25}>
        <picture name="imgBg" x={0} y={0} width={160} height={200} clip />
        <picture name="imgIcon" x={0} y={0} width={160} height={200} />
        <picture src="ui/cardfoot.png" x={6} y={126} />
        <text name="txtHero" x={10} y={152} width={140} align="center" size={20} bold sample="主公" shrink />
      </box>
      <picture name="imgOn" src="ui/tag-jade.png" sizeGrid="0,16,0,16" right={-4} y={150} width={84}>
        <text text="穿戴中" size={20} bold y={1} width={76} align="center" shrink />
      </picture>
      <text name="txtName" y={252} width={200} align="center" size={22} bold color="text" stroke={0} sample="主公" shrink />
    </box>,
  ),

  scene(
    'skin/SkinPanel',
    <fullscreen head menu padding={0}>
      <folder back="btnClose" tabs={<tabs name="tabMain" width={584} labels="已有皮肤,皮肤碎片,皮肤图鉴" />}>
        <column fill gap={14}>
          <column name="boxSkins" fill gap={14}>
            <filters name="byCamp" by="camp" />
            <list name="listSkins" columns={3} gap={34} fill empty="暂无皮肤" enter="below">
              <box width={200} height={282}>
                <node type="skin/SkinItem" name="skin" x={0} y={0} />
              </box>
            </list>
          </column>
        </column>
        <scroll name="panelFragments" x={24} right={24} y={24} bottom={24} empty="暂无碎片" />
      </folder>
    </fullscreen>,
  ),

  scene(
    'heroSystem/skin/HeroSkinPanel',
    <page on="sheet" width={672} height={474}>
      <box name="boxSkin" x={0} y={0} width={672} height={474}>
        <node type="skin/SkinItem" name="skin" x={0} y={10} />
        <column x={236} y={20} width={430} gap={16} align="start">
          <text name="txtDesc" width={430} lines={3} leading={6} />
          <attrs name="attrs" columns={2} count={4} width={430} />
        </column>
        <button name="btnPut" kind="jade" label="穿戴" width={200} x={236} y={380} />
        <button name="btnOff" kind="wood" label="卸下" width={200} x={236} y={380} />
      </box>
      <nothing name="txtNone" text="该武将暂无皮肤" />
      <button name="btnSkin" kind="wood" label="全部皮肤" width={200} right={0} y={380} />
    </page>,
  ),

  scene(
    'skin/SkinDetailDialog',
    <dialog title="皮肤">
      <row gap={24} align="start">
        <node type="skin/SkinItem" name="skin" />
        <column gap={14} align="start" width={350}>
          <text name="txtName" size={30} bold width={350} shrink sample="主公" />
          <text name="txtDesc" size={22} width={350} lines={3} />
          <attrs name="attrs" columns={2} count={4} width={350} size={22} />
        </column>
      </row>
    </dialog>,
  ),
];
