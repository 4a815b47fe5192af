/*
 * Lays out the dialogs of the campaign and of the rewards for cleared stages. The panel classes
 * find a layout by its path and its parts by their names, so ZzHangPanel fills txtIcon1 to
 * txtIcon4 from here; a name changed on one side only breaks the other. Income, Loot and
 * Experience are pieces used more than once. Loot and Experience appear in both gain dialogs, so a
 * change to them reaches ZzHangPanel and ZzSdRewardPanel alike. Texts that are written out here
 * stay fixed, while parts with a name but no text are filled when the panel is shown.
 */
import { scene } from '#scene';

/** Income of one thing in five seconds. */
const Income = ({ index, from = 0 }: { index: number; from?: number }) => (
  <row ground="inset" width={250} height={56} gap={8} padding={[4, 12, 4, 12]}>
    <picture name={`${from ? 'icon' : 'imgIcon'}${index}`} width={40} height={40} />
    <text name={`txtIcon${index}`} size={22} bold width={176} shrink />
  </row>
);

/** What was won, and how much of it VIP players get. */
const Loot = () => (
  <>
    <column gap={2}>
      <text name="txtCurVip" size={22} width={590} align="center" shrink />
      <text name="txtNextVip" size={22} color="soft" width={590} align="center" shrink />
    </column>
    <scroll name="panel" width={590} height={260} empty="暂无收获" />
    <button name="btnGuide" label="确定" kind="jade" width={240} />
  </>
);

/** The player's experience, before and after. */
const Experience = () => (
  <row gap={16}>
    <head name="head" scaleX={0.9} scaleY={0.9} />
    <column align="start" gap={6}>
      <text name="txtLv" bold width={200} />
      <box width={402} height={28}>
        <bar name="bar" x={0} y={0} width={402} height={28} />
        <text name="txtBar" x={0} y={2} width={402} align="center" size={20} bold outlined />
      </box>
    </column>
  </row>
);

/**
 * In Income, from only chooses the icon's name and is not added to the index: index 1 gives
 * imgIcon1 in the drop dialog, and icon1 with from set to 1 in the idle one. The tab labels stand
 * in the order of the boxes, so index 0 belongs to box0. In BattlePassRewardItem the two buttons
 * and the note share one centre and would cover each other if shown together. The list above it
 * names that scene by its path, and the two must agree. The gain dialogs have no close button;
 * ZzHangPanel closes on a tap instead.
 */
export default [
  scene(
    'zhengzhan/ZzArmyTipsPanel',
    <dialog title="兵力不足" width={600}>
      <picture src="zhengzhan/too_few.png" />
      <text text="敌军势大，我方士兵不足，请先招募士兵。" lines={2} width={500} align="center" />
      <button name="btnAddArmy" label="前往征兵" width={260} />
    </dialog>,
  ),
  scene(
    'zhengzhan/ZZOneKeyPanel',
    <dialog title="自动战斗" width={600}>
      <picture src="zhengzhan/card.png" />
      <text text="开通月卡后，大军将自动征战，伤兵随战随治。" lines={2} width={512} align="center" />
      <button name="btnCard" kind="gold" label="查看月卡" width={260} />
    </dialog>,
  ),
  scene(
    'zhengzhan/ZzDropPanel',
    <dialog title="关卡收益" close="btnBack" width={640}>
      <tabs name="tab" labels="本关掉落,收益说明" width={540} />
      <column width={556} closes>
        <column name="box0" width={556} gap={14} closes>
          <text name="txtLevel" kind="heading" width={500} align="center" shrink />
          <grid columns={2} gap={16} rowGap={10}>
            {[0, 1, 2].map(index => (
              <Income index={index} />
            ))}
          </grid>
          <heading text="掉落物品" />
          <scroll name="itemPanel" width={556} height={230} empty="暂无掉落" />
        </column>
        <column name="box1" ground="inset" width={556} closes>
          <scroll name="panelHelp" height={420}>
            <rich name="txtHtml" grows />
          </scroll>
        </column>
      </column>
    </dialog>,
  ),
  scene(
    'battle/battlereward/BattlePassRewardPanel',
    <dialog title="通关奖励" close="btnBack" width={690} padding={[70, 28, 36, 28]}>
      <picture src="zhengzhan/banner_pass.png" />
      <list name="list" width={630} height={640} gap={10} empty="暂无奖励">
        <node type="battle/battlereward/BattlePassRewardItem" />
      </list>
    </dialog>,
  ),
  scene(
    'battle/battlereward/BattlePassRewardItem',
    <row ground="row" width={630} height={132} gap={12} padding={[0, 16, 0, 20]}>
      <column align="start" gap={6} fill>
        <text name="txtPass" bold width={430} shrink />
        <rewards name="rewards" width={430} size={80} align="left" />
      </column>
      <box width={130} height={80}>
        <button name="btnGet" small kind="jade" label="领取" width={126} centerX={0} centerY={0} />
        <button name="btnGo" small label="前往" width={126} centerX={0} centerY={0} />
        <text name="txtOpen" kind="note" text="未达成" width={126} align="center" centerX={0} centerY={0} />
      </box>
    </row>,
  ),
  scene(
    'zhengzhan/ZzHangPanel',
    <dialog title="挂机收益" close={false} width={680}>
      <rich name="txtDesc" width={590} align="center" />
      <Experience />
      <grid columns={2} gap={16} rowGap={10}>
        {[1, 2, 3, 4].map(index => (
          <Income index={index} from={1} />
        ))}
      </grid>
      <Loot />
    </dialog>,
  ),
  scene(
    'zhengzhan/ZzSdRewardPanel',
    <dialog title="扫荡收获" close={false} width={680}>
      <Experience />
      <Loot />
    </dialog>,
  ),
  scene(
    'zhengzhan/ZzSdPanel',
    <dialog title="快速扫荡" width={680}>
      <row gap={20}>
        <box name="boxHero" width={230} height={270}>
          <picture src="zhengzhan/stand.png" x={0} y={0} />
          <figure name="hero" x={25} y={0} width={180} height={236} size={0.72} body="204018" action="stand" />
        </box>
        <column gap={18}>
          <rich name="txtDesc" width={330} size={22} lines={5} />
          <button name="btnActive" kind="gold" label="激活特权" width={220} />
          <row name="imgActived" ground="pill" height={44} width={200} justify="center">
            <text text="特权生效中" size={22} bold />
          </row>
        </column>
      </row>
      <heading text="扫荡一次可得" />
      <scroll name="itemPanel" width={590} height={260} />
      <rich name="txtPrice" width={590} align="center" />
      <button name="btnSd" width={280}>
        <text name="txtSd" size={28} bold centerX={0} centerY={-2} width={250} align="center" shrink />
      </button>
    </dialog>,
  ),
];
