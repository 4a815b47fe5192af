/*
 * Lays out the five fishing dialogs: choosing an opponent, the standings, the robberies, the
 * result and the invitation. Their classes find a layout by its path and the parts in it by name,
 * so both must agree with the code that uses them. The basket and the standings come from shared
 * parts.
 */
import { scene } from '#scene';
import { Chosen, Ground, Standings } from '../arena/parts';
import { Basket } from './parts';

/**
 * A caption with its value in a frame. The name goes to the value, since that is the text the
 * dialog fills; the caption stays fixed.
 */
const Result = ({ name, text }: { name: string; text: string }) => (
  <row ground="inset" width={290} height={70} justify="center" gap={12}>
    <text text={text} size={24} color="soft" width={90} align="right" shrink />
    <text name={name} size={32} bold width={130} shrink />
  </row>
);

/**
 * In the list of opponents, the layers ItemBg, ItemLabel and ItemBox match the three row functions
 * of HappyFishGrabDialog. Its rows are 652 wide, which is the dialog's 704 less 26 on either side,
 * and the rewards end at 260 + 376 = 636, inside the row. The result dialog has 700 - 76 = 624 for
 * a basket of 620 and for two frames, which take 290 + 20 + 290 = 600. A wider part needs a wider
 * dialog or less padding.
 */
export default [
  scene(
    'happyFish/HappyFishGrabDialog',
    <dialog title="抢鱼" width={704} padding={[64, 26, 36, 26]} gap={16}>
      <row width={640} gap={8} justify="center">
        <text text="今日剩余次数" size={22} color="soft" width={260} align="right" shrink />
        <text name="txtCount" size={26} bold width={100} />
      </row>
      <scroll name="panelTargets" height={640} empty="暂无对手">
        <template name="itemParent">
          <box width={652} height={120} layer="ItemBg">
            <Ground height={120} />
            <Chosen height={120} />
            <column x={22} y={12} width={230} gap={4} align="start" layer="ItemLabel">
              <text name="txtName" size={24} bold color="text" width={226} shrink />
              <text name="txtPoints" size={20} color="soft" width={226} shrink />
              <power name="txtPower" width={200} />
            </column>
            <rewards name="rewards" x={260} y={16} width={376} height={80} align="right" mouseThrough layer="ItemBox" />
          </box>
        </template>
      </scroll>
      <actions>
        <button name="btnFresh" kind="wood" label="刷新" />
        <button name="btnQiang" label="抢鱼" />
      </actions>
    </dialog>,
  ),
  scene(
    'happyFish/HappyFishRankDialog',
    <dialog title="积分排行" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <tabs name="tab" kind="subtab" labels="排行,奖励" />
      <Standings />
    </dialog>,
  ),
  scene(
    'happyFish/HappyFishRecordDialog',
    <dialog title="战报" width={680} padding={[68, 36, 40, 36]}>
      <log name="panelLog" width={600} height={620} empty="暂无战报" />
    </dialog>,
  ),
  scene(
    'happyFish/HappyFishCloseDialog',
    <dialog title="比赛结束" width={700} padding={[72, 38, 36, 38]} gap={22}>
      <Basket />
      <row gap={20}>
        <Result name="txtRank" text="排名" />
        <Result name="txtPoints" text="积分" />
      </row>
      <actions>
        <button name="btnConfirm" label="确认" />
      </actions>
    </dialog>,
  ),
  scene(
    'happyFish/HappyFishLoginTipPanel',
    <dialog title="渔乐大赛" width={680} gap={20}>
      <picture src="happyFish/invitation.png" width={580} height={240} />
      <text text="春水初涨，鱼儿正肥。主公可愿到河边一试身手？" size={24} width={580} lines={2} align="center" />
      <rewards name="rewards" width={580} height={100} align="center" />
      <actions>
        <button name="btnGo" kind="red" label="前往" />
      </actions>
    </dialog>,
  ),
];
