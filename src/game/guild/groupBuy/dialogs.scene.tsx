/*
 * Lays out two dialogs: the pack with its price and the cuts made so far, and the list of members
 * who have not bargained. `FamilyGMRPanel` and `FamilyGMRTips` find them by path, fill the named
 * elements and draw the scroll rows from the templates.
 */
import { scene } from '#scene';

/**
 * The old price and its strike have fixed places in one box so that the line lies across the
 * number; its width of 70 is only a start, as the panel fits it to the text. `boxCut` holds both
 * the label and the sum, so one flag hides them together. In the row templates the texts carry the
 * layer `ItemText`, the key under which the panels give `rapidList` their drawing function, so a
 * new text to be filled there needs that layer as well as a name.
 */
export default [
  scene(
    'family/FamilyGMRPanel',
    <dialog title="联盟团购" width={690} gap={14}>
      <row ground="plate" width={606} height={250} gap={18} padding={[14, 20, 14, 20]}>
        <picture src="family/pack.png" width={170} height={180} />
        <column fill gap={12}>
          <rewards name="rewards" count={4} size={80} align="center" />
          <row closes gap={10}>
            <text text="原价" kind="note" />
            <picture src="equipment/102.png" width={36} height={36} />
            <box width={100} height={36}>
              <text name="txtOld" bold x={0} width={100} sample="1000" />
              <picture name="imgStrike" src="family/strike.png" x={0} y={14} width={70} height={8} />
            </box>
          </row>
          <row gap={10}>
            <picture name="imgNew" src="ui/tag-red.png" sizeGrid="0,16,0,16" width={84}>
              <text text="现价" size={20} bold y={2} width={76} align="center" shrink />
            </picture>
            <picture src="equipment/102.png" width={44} height={44} />
            <text name="txtNew" kind="title" width={130} sample="1000" />
          </row>
        </column>
      </row>
      <row name="boxCut" gap={8}>
        <text text="盟友已议去" color="soft" />
        <text name="txtCut" bold color="jade" width={90} sample="520" />
      </row>
      <row width={606} justify="between">
        <row closes gap={8}>
          <text text="议价人数" color="soft" />
          <text name="txtCount" bold width={100} sample="12/30" />
        </row>
        <button name="btnRule" small kind="wood" label="谁未议价" width={160} />
      </row>
      <scroll name="panelCuts" height={400} empty="还没有人议价">
        <template name="itemCut">
          <row ground="row" height={64} justify="between" padding={[6, 24, 10, 24]} layer="ItemBg">
            <text name="txtName" width={340} shrink layer="ItemText" />
            <text name="txtPrice" bold color="jade" width={140} align="right" layer="ItemText" />
          </row>
        </template>
      </scroll>
      <actions>
        <button name="btnCut" kind="jade" label="议价" />
        <button name="btnBuy" label="购买" />
      </actions>
    </dialog>,
  ),
  scene(
    'family/FamilyGMRTips',
    <dialog title="尚未议价" close={false} width={560}>
      <scroll name="panelMembers" height={520} empty="人人都已议价">
        <template name="itemMember">
          <row ground="row" height={64} justify="between" padding={[6, 24, 10, 24]} layer="ItemBg">
            <text name="txtName" width={240} shrink layer="ItemText" />
            <text name="txtTime" kind="note" width={150} align="right" layer="ItemText" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
