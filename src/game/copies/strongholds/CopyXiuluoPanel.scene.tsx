/*
 * Lays out the battlefield: above, the map with seven strongholds and the six ways between them;
 * below, a sheet with the garrison, rewards and buttons of the chosen one. Place and Way take
 * their positions from places and put their number into the node names, by which CopyXiuluoPanel
 * finds them again. The numbers count from 1, the array from 0.
 */
import { scene } from '#scene';
import { places } from './places';

const SIZE = 110;

const Place = ({ number }: { number: number }) => {
  const [x, y] = places[number - 1];
  // The drawn fort stands on the ground 94 below the top of its picture, so y - 94 sets it on its
  // place. Stronghold 1 at [100, 450] gets a box at 30, 356, and its picture reaches from 45 to
  // 155, with 100 in the middle.
  return (
    <box x={x - 70} y={y - 94} width={140} height={SIZE + 40}>
      <picture name={`bg${number}`} src="xiuluo/icon_weixuan.png" x={70 - SIZE / 2} y={0} width={SIZE} height={SIZE} mouseEnabled>
        <component type="ScaleButton" />
      </picture>
      <text
        name={`txtName${number}`}
        text={names[number - 1]}
        y={SIZE + 2}
        size={22}
        bold
        outlined
        width={140}
        align="center"
        shrink
      />
    </box>
  );
};

/**
 * Stands after Place, which reads it only when the scene below is built.
 */
const names = ['血泪谷', '枯骨林', '断魂桥', '焚心塔', '修罗门', '无间城', '天魔殿'];

/** From one place to the next. */
const Way = ({ number }: { number: number }) => {
  const [x, y] = places[number - 1];
  // Already the next place, as the array counts from 0. Number 7 would find none and fail.
  const [toX, toY] = places[number];
  const length = Math.hypot(toX - x, toY - y);
  // In degrees. From [100, 450] to [270, 540] the line is about 192 long and turned by about 28.
  // It turns around half its height, pivotY 7, so it runs from middle to middle.
  const rotation = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
  return (
    <picture
      name={`imgLine${number}`}
      src="xiuluo/line.png"
      sizeGrid="0,10,0,10"
      x={x}
      y={y}
      pivotY={7}
      width={length}
      height={14}
      rotation={rotation}
    />
  );
};

/**
 * The ways come before the places and so lie beneath them. boxMap must stay 720 by 620 at the
 * bottom, since places is measured in it and the background is painted to match. spNext and
 * spCurIndex are hidden points that carry effects. The bar's width of 416 is the full garrison and
 * is repeated as FULL_BAR in the panel.
 */
export default scene(
  'copy/xiuluo/CopyXiuluoPanel',
  <fullscreen title="修罗战场" help="btnRule" padding={0} gap={0}>
    <box fill clip>
      <picture src="xiuluo/xiuluozc_bg.jpg" centerX={0} bottom={0} />
      <box name="bgTxBox" x={0} y={0} width={720} height={620} mouseThrough />
      <box name="boxMap" x={0} bottom={0} width={720} height={620} mouseThrough>
        {[1, 2, 3, 4, 5, 6].map(number => (
          <Way number={number} />
        ))}
        <box name="spNext" x={0} y={0} width={1} height={1} mouseThrough visible={false} />
        {[1, 2, 3, 4, 5, 6, 7].map(number => (
          <Place number={number} />
        ))}
        <picture name="imgChosen" src="xiuluo/icon_xuanzhong.png" x={0} y={0} visible={false} />
        <box name="spCurIndex" x={0} y={0} width={1} height={1} mouseThrough visible={false} />
      </box>
      <row ground="pill" x={20} y={14} height={46}>
        <text name="txtDiff" size={24} bold width={160} align="center" shrink />
      </row>
      <row ground="pill" right={20} y={14} height={46}>
        <text name="txtTime" size={20} width={300} align="center" shrink />
      </row>
    </box>
    <column ground="sheet" height={560} gap={10} padding={[22, 24, 20, 24]}>
      <row gap={16}>
        <text text="剩余兵力" bold width={110} shrink />
        <bar name="imgBar" kind="red" width={416} height={26} />
        <text name="txtJD" bold width={80} align="right" />
      </row>
      <heading text="守军" />
      <box width={640} height={92}>
        <node type="LineGrids" name="boxCenter" x={0} y={0} width={640} height={110} scaleX={0.82} scaleY={0.82} />
      </box>
      <heading text="通关奖励" />
      <rewards name="listpanel" count={6} size={84} align="center" />
      <row gap={12} width={660} justify="between">
        <row name="itemBg" ground="pill" height={48} gap={8} mouseEnabled>
          <picture name="icon" width={38} height={38} />
          <text name="txtCnt" size={24} bold width={80} align="center" shrink />
          <button name="btnAdd" src="grid/cm_icon_jia2.png" width={38} height={38} />
        </row>
        <text name="txtFreeCnt" size={22} color="jade" width={400} align="right" shrink />
      </row>
      <row gap={24}>
        <button name="btnReward" kind="wood" label="奖励" width={170} />
        <button name="btnSweep" kind="jade" label="扫荡" width={200} />
        <button name="btnFight" label="挑战" width={230} />
      </row>
    </column>
  </fullscreen>,
);
