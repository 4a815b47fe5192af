/*
 * Lays out the throne screens: the hall with six thrones, the dialog for challenging one of them,
 * and the list of past fights. One scene for a single seat is reused by the hall and by the
 * dialog, so a change to it shows in both. Names that end in a number are built from the same
 * counters that start at 1, and code finds the elements by these names. Texts without a fixed
 * content stay empty here and have to be filled at run time.
 */
import { scene } from '#scene';
import { Outcome } from '../parts';

/**
 * Width of one throne wherever it is nested. The seat pictures are 200 wide and start at 10, which
 * leaves 10 on either side; a change here without moving them puts them off centre.
 */
const WIDE = 220;

/** By class: one above, two below it, three in front. */
const places = [
  [250, 24],
  [50, 380],
  [450, 380],
  [16, 760],
  [250, 810],
  [484, 760],
];

/**
 * Numbers start at 1 and places at 0, so throne 5 takes [250, 810]; with its height of 370 it ends
 * at 1180, exactly the height of the box in the hall. A separate box on top takes the taps from 60
 * downwards, so the title above the figure is not part of the target. The names throne1 to throne6
 * are spelled like the vestId that the server sends.
 */
const Throne = ({ number }: { number: number }) => {
  const [x, y] = places[number - 1];
  return (
    <box x={x} y={y} width={WIDE} height={370}>
      <node type="jingji/king/KingJJItem" name={`throne${number}`} x={0} y={0} width={WIDE} height={370} />
      <box name={`btnThrone${number}`} x={10} y={60} width={200} height={300} mouseEnabled />
    </box>
  );
};

/** So much harder, and so much more for it. */
const Step = ({ number }: { number: number }) => (
  <box name={`btnStep${number}`} width={170} height={76} mouseEnabled>
    <picture src="jingji/king/step.png" x={0} y={0} width={170} height={76} />
    <picture name={`imgStep${number}`} src="jingji/king/stepOn.png" x={0} y={0} width={170} height={76} />
    <text name={`txtStep${number}`} size={28} bold centerX={0} centerY={-2} width={140} align="center" />
  </box>
);

/**
 * Two of these stand in each row of the records, so the number keeps their names apart: head1 and
 * txtName1 on the left, head2 and txtName2 on the right.
 */
const Side = ({ number }: { number: number }) => (
  <column width={120} gap={2}>
    <head name={`head${number}`} scaleX={0.76} scaleY={0.76} layer="ItemHead" />
    <text name={`txtName${number}`} size={20} bold width={120} align="center" shrink layer="ItemText" />
  </column>
);

/**
 * The other scenes refer to the seat by its path jingji/king/KingJJItem, so renaming it means
 * changing them too. Its three seat pictures lie on the same spot and start hidden; until one is
 * made visible the figure has no seat under it. The dialog starts with tz_bg1.jpg as its
 * background, which suits the first class only. In the records, itemParent is the pattern for one
 * row, and the list has its own text for when it is empty.
 */
export default [
  scene(
    'jingji/king/KingJJItem',
    <box width={WIDE} height={370}>
      {[1, 2, 3].map(kind => (
        <picture
          name={`imgSeat${kind}`}
          src={`jingji/king/seat${kind}.png`}
          x={10}
          y={250}
          width={200}
          height={110}
          visible={false}
        />
      ))}
      <figure name="figure" x={10} y={80} width={200} height={210} size={0.62} />
      <honour name="title" x={-22} y={-24} />
      <text name="txtName" size={24} bold outlined stroke={5} x={10} y={318} width={200} align="center" shrink />
    </box>,
  ),
  scene(
    'jingji/king/KingJJPanel',
    <fullscreen title="王者之座" src="jingji/bg_wangzhezhengba.jpg" background="bg" help="btnHelp" padding={0} gap={0}>
      <box fill width={720}>
        <box width={720} height={1180} centerX={0} centerY={0}>
          {places.map((_, i) => (
            <Throne number={i + 1} />
          ))}
        </box>
      </box>
    </fullscreen>,
  ),
  scene(
    'jingji/king/KingDetailPanel',
    <dialog title="挑战王座" width={704} padding={[60, 32, 36, 32]} gap={14}>
      <box width={640} height={400}>
        <picture name="bg" src="jingji/tz_bg1.jpg" x={0} y={0} width={640} height={400} />
        <node type="jingji/king/KingJJItem" name="throne" x={20} y={14} width={WIDE} height={370} />
        <column ground="plate" x={270} y={70} width={340} gap={16} padding={[18, 20, 22, 24]} align="start">
          <text name="txtName" size={30} bold width={290} shrink />
          <row gap={10}>
            <text text="王座等级" size={24} width={140} shrink />
            <text name="txtLevel" size={30} bold color="#fff283" width={80} />
          </row>
          <row gap={8}>
            <picture src="ui/attrs/101.png" width={34} height={34} />
            <text text="攻击：" size={24} width={110} shrink />
            <text name="txtAtk" size={24} bold color="#8ff0b0" stroke={4} width={120} />
          </row>
          <row gap={8}>
            <picture src="ui/attrs/103.png" width={34} height={34} />
            <text text="血量：" size={24} width={110} shrink />
            <text name="txtHp" size={24} bold color="#8ff0b0" stroke={4} width={120} />
          </row>
        </column>
      </box>
      <heading text="选择难度" />
      <row gap={26}>
        {[1, 2, 3].map(number => (
          <Step number={number} />
        ))}
      </row>
      <text name="txtNeed" size={22} color="soft" width={620} height={30} align="center" shrink />
      <row width={600} justify="between">
        <row gap={8}>
          <text text="当前排名" size={22} color="soft" width={110} shrink />
          <text name="txtRank" size={24} bold width={120} shrink />
        </row>
        <text
          name="txtArena"
          text="前往群英联赛>"
          size={24}
          bold
          color="#0a930a"
          underline
          mouseEnabled
          width={230}
          align="right"
          shrink
        />
      </row>
      <actions width={600}>
        <button name="btnRecord" kind="wood" label="挑战记录" width={240} />
        <button name="btnFight" label="挑战" width={240} />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/king/KingRecordPanel',
    <dialog title="挑战记录" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="panelRecords" height={760} empty="暂无记录">
        <template name="itemParent">
          <row ground="row" width={652} height={144} gap={8} padding={[8, 12, 14, 12]} justify="between" layer="ItemBg">
            <Outcome whose={1} />
            <Side number={1} />
            <column gap={8}>
              <text name="txtTime" size={20} color="soft" width={130} align="center" layer="ItemText" />
              <button name="btnVideo" small kind="wood" label="回放" width={120} layer="ItemButton" />
            </column>
            <Side number={2} />
            <Outcome whose={2} />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
