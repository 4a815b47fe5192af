/*
 * Lays out the four dialogs of the stops on the map. The small components build element names from
 * a word or a number, and the panels look their elements up by the same names, as in `btnAnswer0`
 * or `slot6`. A name, or the number it starts from, therefore has to change in both places.
 */
import { scene } from '#scene';

/**
 * `Diamonds` becomes `boxDiamonds`, `imgDiamonds` and `txtDiamonds`. The whole row takes the
 * mouse, since the market panel listens for clicks on the box.
 */
const Purse = ({ name }: { name: string }) => (
  <row name={`box${name}`} ground="pill" width={230} height={50} gap={8} padding={[4, 16, 4, 12]} mouseEnabled>
    <picture name={`img${name}`} width={38} height={38} />
    <text name={`txt${name}`} size={22} bold width={150} shrink />
  </row>
);

/**
 * Places count from 0, as in the question panel. The text starts at 26 and is 508 wide, which
 * leaves the same 26 free on the right of the 560.
 */
const Answer = ({ place }: { place: number }) => (
  <button name={`btnAnswer${place}`} src="worldwar/answer.png" states={3} width={560} height={72}>
    <text name={`txtAnswer${place}`} size={24} color="text" stroke={0} x={26} y={20} width={508} shrink />
  </button>
);

/**
 * Numbered from 1, like the prizes the server sends. The badge stands last, over the cell, and the
 * panel shows it only for a prize that was won.
 */
const Slot = ({ slot }: { slot: number }) => (
  <box name={`slot${slot}`} width={150} height={150}>
    <picture name={`imgBase${slot}`} src="worldwar/base.png" x={0} y={0} width={150} height={150} />
    <cell name={`cell${slot}`} x={20} y={16} />
    <picture name={`imgWon${slot}`} src="cn/worldwar/won.png" centerX={0} centerY={-4} />
  </box>
);

/**
 * The treasury's grid has three columns in steps of 180 and rows in steps of 176, so slot 5 stands
 * at (180, 176). Three slots of 150 end at 360 + 150 = 510, exactly the width of their box, which
 * has to grow with any change to the steps.
 */
export default [
  scene(
    'worldwar/ProblemPanel',
    <dialog title="答题" gap={18}>
      <scroll name="panel" width={576} height={180} padding={[8, 8, 8, 8]}>
        <text name="txtQuestion" size={26} lines={4} width={556} />
      </scroll>
      <column gap={12}>
        {[0, 1, 2, 3].map(place => (
          <Answer place={place} />
        ))}
      </column>
      <button name="btnSure" label="确定" width={260} />
    </dialog>,
  ),
  scene(
    'worldwar/WarBaoKuPanel',
    <dialog title="宝库" gap={18}>
      <rich name="txtDesc" width={560} align="center" size={24} lines={1} />
      <box width={510} height={330}>
        {[1, 2, 3, 4, 5, 6].map(slot => (
          <box x={((slot - 1) % 3) * 180} y={Math.floor((slot - 1) / 3) * 176}>
            <Slot slot={slot} />
          </box>
        ))}
        <picture name="imgFrame" src="common/frame_select.png" x={0} y={0} width={150} height={150} visible={false} />
      </box>
      <row gap={8}>
        <text text="剩余抽奖次数：" color="soft" width={172} align="right" shrink />
        <text name="txtLeft" bold width={60} sample="3" />
      </row>
      <button name="btnDraw" label="抽取" width={260} />
    </dialog>,
  ),
  scene(
    'worldwar/WarMarketPanel',
    <dialog title="集市" width={720} padding={[64, 40, 36, 40]} gap={14}>
      <row gap={12}>
        <picture src="worldwar/trader.png" width={110} height={110} />
        <text text="这里收全战币哦~快去攻城拔寨赚取全战币吧！" size={22} lines={2} width={500} />
      </row>
      <row gap={20}>
        <Purse name="Diamonds" />
        <Purse name="Coins" />
      </row>
      <shelves name="shelves" height={760} />
    </dialog>,
  ),
  scene(
    'worldwar/WarLogPanel',
    <dialog title="战报">
      <log name="panelLog" width={576} height={760} empty="暂无战报" />
    </dialog>,
  ),
];
