/*
 * Lays out the three dialogs of the resonance seats: choosing a hero, taking one off his seat, and
 * opening another seat. They hold fixed labels and named parts, and the names are what other code
 * can fill or listen to. Side is drawn twice in the take-off dialog and builds its names from its
 * side, so heroNow, txtNameNow and gradeNow stand across from heroOld, txtNameOld and gradeOld.
 */
import { scene } from '#scene';

/** The hero as he is, and as he will be. */
const Side = ({ side, title }: { side: 'Now' | 'Old'; title: string }) => (
  <column ground="inset" width={236} height={290} gap={12} justify="center">
    <text text={title} kind="note" />
    <cell name={`hero${side}`} />
    <text name={`txtName${side}`} bold width={200} align="center" shrink />
    <text name={`txtLv${side}`} bold sample="Lv.100" />
    <box width={200} height={24}>
      <node type="LineStars" name={`grade${side}`} x={100} y={0} width={1} height={24} />
    </box>
  </column>
);

/**
 * The two halves and the arrow of the take-off dialog need 236 + 14 + 44 + 14 + 236 = 544, just
 * inside the 560 of the lines below them. That dialog also tells the player of an hour's rest,
 * which has to agree with REST in server.ts.
 */
export default [
  scene(
    'valhalla/ValhallaHeroSelect',
    <dialog title="选择武将" gap={14}>
      <box width={560} height={60}>
        <filters name="filterCamp" by="camp" all strict centerX={0} y={2} />
      </box>
      <scroll name="panelHeroes" width={520} height={620} empty="没有可选择的武将" />
      <button name="btnSure" label="确认" width={280} />
    </dialog>,
  ),

  scene(
    'valhalla/ValhallaGMPutoff',
    <dialog title="离开槽位" gap={16}>
      <row gap={14}>
        <Side side="Now" title="当前" />
        <picture src="ui/toward.png" width={44} height={32} />
        <Side side="Old" title="卸下后" />
      </row>
      <text text="卸下共鸣槽位后，武将等级将被还原" width={560} align="center" shrink />
      <text text="1小时后该槽位可重新放置武将" kind="note" width={560} align="center" shrink />
      <check name="btnCheck" label="离开槽位自动卸下装备和宝物" />
      <button name="btnSure" kind="red" label="卸下" width={280} />
    </dialog>,
  ),

  scene(
    'valhalla/ValhallaOpenGrid',
    <dialog title="解锁槽位" gap={20}>
      <box width={520} height={56}>
        <row gap={30} closes centerX={0} y={0}>
          <row name="boxItem" gap={8}>
            <picture name="imgItem" width={48} height={48} />
            <text name="txtItem" bold width={110} sample="100.00万" />
            <button name="btnItem" src="ui/plus.png" width={50} height={50} />
          </row>
          <row name="boxZuanshi" gap={8}>
            <picture src="equipment/102.png" width={48} height={48} />
            <text name="txtZuanshi" bold width={110} sample="100.00万" />
          </row>
        </row>
      </box>
      <rich name="txtDesc" width={520} align="center" leading={5} grows />
      <button name="btnSure" label="确认" width={280} />
    </dialog>,
  ),
];
