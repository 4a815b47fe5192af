/*
 * Lays out the four dialogs of the wall as scenes: building, passes, levels of a pass, and
 * ranking. A panel class finds its scene by the path given to view(), and its nodes by their
 * names, so a node renamed here must be renamed in the panel as well. Layer names work in a
 * similar way: ItemButton around the epoch node is the key of the function in the ranking panel
 * that fills it.
 */
import { scene } from '#scene';

/**
 * A price above the button that pays it. The two names must differ between uses, as the panel
 * reaches both nodes through them. Two of these, 290 wide with a gap of 30, take 610 of the 650
 * that the 716 wide dialog leaves between its side paddings of 33.
 */
const Builder = ({ cost, name, label, kind }: { cost: string; name: string; label: string; kind: 'red' | 'jade' }) => (
  <column gap={6} width={290}>
    <costs name={cost} width={280} />
    <button name={name} kind={kind} label={label} />
  </column>
);

/** One of the passes, as a way to all its levels. */
const Pass = ({ i }: { i: number }) => (
  <box width={186} height={214}>
    <picture name={`pass${i}`} x={13} y={0} width={160} height={150} />
    <picture name={`imgNow${i}`} src="ui/tag-red.png" sizeGrid="0,16,0,16" x={8} y={4} width={92} visible={false}>
      <text text="在建" size={20} bold outlined stroke={3} y={2} width={84} align="center" shrink />
    </picture>
    <text name={`txtPass${i}`} bold y={150} width={182} align="center" shrink />
    <text name={`txtLv${i}`} kind="note" y={182} width={182} align="center" />
  </box>
);

/**
 * The indexes 0 to 4 given to Pass make the names pass0 to pass4, txtPass0 and so on, which the
 * pass panel builds again from its own list; a sixth pass needs both. The six lines of bonuses
 * suffice for the passes as the server defines them: one line each for two hero and two city
 * passes, and two for the fifth, which gives a time and a number of helps.
 */
export default [
  scene(
    'family/FamilyXccPanel',
    <dialog title="修筑长城" width={716} padding={[64, 33, 34, 33]} gap={10}>
      <row gap={30}>
        <money type="ZUANSHI" />
        <money type="ZHUNATOU" />
      </row>
      <box width={650} height={356}>
        <picture src="family/xiuchangcheng_bg.jpg" x={0} y={0} width={650} height={356} />
        <podium name="podium" x={0} y={46} />
        <button name="btnRank" small kind="wood" label="排行" x={12} y={12} width={120} />
        <button name="btnPasses" small kind="wood" label="关隘" right={12} y={12} width={120} />
      </box>
      <row ground="plate" width={650} height={166} gap={14} padding={[8, 18, 8, 14]}>
        <picture name="imgPass" width={150} height={140} />
        <column fill align="start" gap={8}>
          <text name="txtPass" kind="heading" width={340} shrink />
          <row gap={12}>
            <text name="txtLv" bold width={90} shrink />
            <box width={220} height={28}>
              <progress name="bar" kind="gold" width={220} />
              <text name="txtBar" size={20} bold width={220} align="center" />
            </box>
          </row>
        </column>
        <box width={110} height={130}>
          <button name="btnHammer" src="family/hammer.png" x={5} y={8} />
        </box>
      </row>
      <attrs name="bonus" count={2} width={600} />
      <row ground="inset" width={650} gap={14} padding={[6, 16, 6, 16]}>
        <text text="每次修筑" color="soft" width={110} />
        <rewards name="rewards" fill align="left" size={66} />
        <check name="checkFive" label="连筑五次" />
      </row>
      <row gap={30}>
        <Builder cost="costMoney" name="btnMoney" label="元宝修筑" kind="jade" />
        <Builder cost="costItem" name="btnItem" label="修筑" kind="red" />
      </row>
    </dialog>,
  ),
  scene(
    'family/FamilyXccPassPanel',
    <dialog title="关隘" width={690} gap={16}>
      <row gap={14}>
        <Pass i={0} />
        <Pass i={1} />
        <Pass i={2} />
      </row>
      <row gap={14}>
        <Pass i={3} />
        <Pass i={4} />
      </row>
      <heading text="当前加成" />
      <attrs name="bonuses" count={6} width={560} />
      <text name="txtNone" text="尚无加成" color="soft" visible={false} />
    </dialog>,
  ),
  scene(
    'family/FamilyXccAttrPanel',
    <dialog title="关隘" close={false} width={640}>
      <scroll name="panelLevels" height={640}>
        <template name="itemLevel">
          <row ground="plate" height={60} padding={[8, 20, 8, 20]} layer="ItemBg">
            <rich name="txtLevel" width={510} height={32} layer="ItemText" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'family/FamilyXccRankPanel',
    <dialog title="修筑排行" width={690}>
      <scroll name="panelRanks" height={800} empty="暂无排名">
        <template name="itemRank">
          <player ranked lines="txtName,txtPoints">
            <node type="promotion/EpochItem" name="epoch" scaleX={0.68} scaleY={0.68} layer="ItemButton" />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
];
