/*
 * Lays out the screen on which the player picks a contest: a scrolling column of eight entries,
 * each with a button, lines of text and in some cases a small button in the corner. It holds no
 * behaviour. The names given to the parts are those by which the JingJiDoor class finds them, to
 * fill the texts, hide boxes and listen for taps, so a name changed here must change there too.
 */
import { scene } from '#scene';
import { PlayLine, PlayPlace } from './places';

const WIDE = 672;
/**
 * Two halves of 330 leave a gap of 12 in the width of 672; the right one starts at 672 - 330 =
 * 342.
 */
const HALF = 330;
/** The last four stand one after another, without those that a platform leaves out. */
const STACK = [754, 958, 1170, 1385];

/**
 * The name is passed in because each button needs its own: the class attaches a different slot to
 * each.
 */
const Board = ({ name }: { name: string }) => (
  <button name={name} small kind="wood" label="排行" right={16} bottom={16} width={110} />
);
const Prizes = ({ name }: { name: string }) => (
  <button name={name} small kind="jade" label="奖励" right={16} bottom={16} width={110} />
);

/**
 * Positions are absolute, with 12 between rows: the first ends at 330 and the next starts at 342,
 * that one ends at 538 and the next starts at 550. A changed height therefore means moving
 * everything below it, and the last four positions also stand in itemYList of the class, which
 * places three of these boxes again at each showing. The last entry ends at 1385 + 203 = 1588,
 * inside the box of 1608.
 */
export default scene(
  'jingji/JingJiDoor',
  <fullscreen title="竞技" src="jingji/door/bg_jjc.jpg" close="btnBack" gap={0} padding={[14, 0, 0, 0]}>
    <scroll name="listPanel" width={WIDE} fill>
      <box width={WIDE} height={1608}>
        <PlayPlace button="btnQy" src="arena" title="竞技场" x={0} y={0} height={330}>
          <PlayLine name="txtQyRank" y={214} />
          <PlayLine name="txtQyZdl" y={248} />
          <PlayLine name="txtQyDesc" y={282} width={500} />
          <button name="btnShop" small kind="jade" label="商店" right={16} bottom={16} width={120} />
        </PlayPlace>
        <PlayPlace button="btnWz" src="throne" title="王者之座" x={0} y={342} width={HALF} height={196}>
          <PlayLine name="txtWzDesc" y={150} width={290} />
        </PlayPlace>
        <PlayPlace button="btnJz" src="lords" title="君主争锋" x={WIDE - HALF} y={342} width={HALF} height={196}>
          <PlayLine name="txtJzDesc" y={76} width={290} />
          <Board name="btnJzslRank" />
        </PlayPlace>
        <PlayPlace button="btnZd" src="teams" title="组队竞技" x={0} y={550} height={192}>
          <PlayLine name="txtZdRank" y={68} />
          <PlayLine name="txtZdZdL" y={102} />
          <PlayLine name="txtZdDesc" y={136} width={460} />
          <Board name="btnZdRank" />
        </PlayPlace>
        <PlayPlace name="boxDfzz" button="btnDfzz" src="ladder" title="巅峰之战" x={0} y={STACK[0]} height={192}>
          <PlayLine name="txtDfzzDesc" y={136} width={460} />
          <Board name="btnDfzzRank" />
        </PlayPlace>
        <PlayPlace name="boxCy" button="btnCy" src="ships" title="漕运" x={0} y={STACK[1]} height={200}>
          <PlayLine name="txtCyDesc" y={144} width={460} />
          <Board name="btnCyRank" />
        </PlayPlace>
        <PlayPlace name="boxLm" button="btnLm" src="lair" title="龙脉之争" x={0} y={STACK[2]} height={203}>
          <PlayLine name="txtLmDesc" y={147} width={460} />
          <Prizes name="btnLmReward" />
        </PlayPlace>
        <PlayPlace name="boxFish" button="btnFish" src="fishing" title="渔乐大赛" x={0} y={STACK[3]} height={203}>
          <PlayLine name="txtFishDesc" y={147} width={460} />
          <Prizes name="btnFishReward" />
        </PlayPlace>
      </box>
    </scroll>
    <row ground="footbar" width={720} height={36} />
  </fullscreen>,
);
