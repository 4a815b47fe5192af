/*
 * Lays out the full-screen hall: money, level and experience on top, three figures below, then the
 * seats and a bar with the main buttons. Seat, Sign and Count are templates for the parts that
 * recur. Names built from the seat number let ConsultantPanel reach the seats in one loop, and its
 * refresh writes their texts, pictures and visibility.
 */
import { scene } from '#scene';

/**
 * A seat holds its three states at once: the advisor's figure, the mark of an empty seat and the
 * lock. Mark and lock start hidden until showSeat picks one. Figure and lock have the mouse
 * switched on, the empty mark has not. The name plate covers the lowest 16 pixels of the figure's
 * box (164 to 180) and ends with the seat at 226.
 */
const Seat = ({ seat }: { seat: number }) => (
  <box width={172} height={226}>
    <picture src="consultant/seat.png" x={6} y={112} width={160} height={76} />
    <box name={`hero${seat}`} x={0} y={0} width={172} height={180}>
      <figure name={`figure${seat}`} size={0.5} width={140} height={160} x={16} y={8} mouseEnabled />
      <picture name={`imgEmpty${seat}`} src="consultant/empty.png" x={56} y={104} width={60} height={60} visible={false} />
      <picture name={`imgLock${seat}`} src="ui/lock.png" x={60} y={100} mouseEnabled visible={false} />
    </box>
    <box name={`rare${seat}`} x={6} y={164} width={160} height={62}>
      <picture name={`imgPlate${seat}`} src="consultant/guw_1.png" x={0} y={0} width={160} height={62} />
      <text name={`txtName${seat}`} size={22} bold outlined x={10} y={4} width={140} align="center" shrink sample="大漠孤鹰" />
      <text
        name={`txtLevel${seat}`}
        size={20}
        bold
        color="#ffe27a"
        stroke={4}
        x={10}
        y={32}
        width={36}
        align="center"
        shrink
        sample="12"
      />
      <row x={48} y={34} gap={0}>
        {[1, 2, 3, 4, 5].map(star => (
          <picture name={`star${seat}_${star}`} src="grid/image_xingxing.png" width={20} height={20} />
        ))}
      </row>
    </box>
  </box>
);

const Sign = ({ text, x }: { text: string; x: number }) => (
  <picture src="ui/pill.png" sizeGrid="0,30,0,30" x={x} y={150} width={110} height={38}>
    <text text={text} size={22} bold outlined width={110} align="center" centerY={0} />
  </picture>
);

/**
 * ground and text are control names, not contents. The number is a child of the ground, so hiding
 * the ground at a count of 0 takes the number with it.
 */
const Count = ({ ground, text, x }: { ground: string; text: string; x: number }) => (
  <picture name={ground} src="common/frame_tishi.png" x={x} y={6} width={40} height={40}>
    <text name={text} size={20} bold outlined stroke={3} width={40} align="center" centerY={0} />
  </picture>
);

/**
 * ConsultantPanel finds these controls by name, so a rename here has to be followed there.
 * figureRole gets no body because it depends on the player's sex and epoch and is set at each
 * showing. Seat numbers are first + place: 4 + 3 gives seat 7, and the three rows cover 1 to 12.
 */
export default scene(
  'consultant/ConsultantPanel',
  <fullscreen title="幕僚" close="btnBack" src="consultant/hall.png" padding={[14, 0, 0, 0]} gap={6}>
    <row width={680} justify="between">
      <money name="moneyItem" type="JUXIANQI" />
      <row gap={10}>
        <text name="txtLv" bold width={70} align="right" sample="12级" />
        <box width={200} height={34}>
          <progress name="barExp" kind="gold" x={0} y={6} width={200} />
          <text name="txtExp" size={20} bold stroke={4} width={200} align="center" centerY={0} sample="100/1000" />
        </box>
      </row>
      <money name="item" type="DIANJI" />
    </row>
    <box width={720} height={226}>
      <box name="imgJiBan" x={40} y={32} width={180} height={190} mouseEnabled>
        <figure name="figureZhuBu" body="consultant/zhubu" size={0.5} width={140} height={150} x={20} y={0} />
        <Sign text="羁绊" x={35} />
        <Count ground="imgJianBanDi" text="txtCnt1" x={130} />
      </box>
      <figure name="figureRole" size={0.48} width={160} height={180} x={280} y={44} />
      <box name="imgJiJiu" x={500} y={32} width={180} height={190} mouseEnabled>
        <figure name="figureJiJiu" body="consultant/jijiu" size={0.5} mirrored width={140} height={150} x={20} y={0} />
        <Sign text="急救" x={35} />
        <Count ground="imgRed" text="txtCnt2" x={130} />
      </box>
    </box>
    <column fill justify="around">
      {[0, 4, 8].map(first => (
        <row gap={4}>
          {[1, 2, 3, 4].map(place => (
            <Seat seat={first + place} />
          ))}
        </row>
      ))}
    </column>
    <row ground="footbar" width={720} justify="around">
      <button name="btnXueShi" kind="wood" label="学识" width={200}>
        <dot name="imgRedUp" />
      </button>
      <button name="btnStar" label="选拔" width={220}>
        <dot name="imgRedSelect" />
      </button>
      <button name="btnAuto" kind="jade" label="自动选拔" width={200} />
    </row>
  </fullscreen>,
);
