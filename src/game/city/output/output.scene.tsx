/*
 * Lays out three dialogs: the offline gains, the gatherer and the economy. The panels ask for a
 * scene by its path and reach the nodes by name, so a path or name changed here must change in the
 * panel too. The small components build what repeats in the first dialog, and put their names
 * together from a prefix and the name they are given.
 */
import { scene } from '#scene';

/**
 * The names must match GAINS in OffLinePanel, which builds the same btnTip and boxTip names to
 * join each gain with its tip. The order places both: the tips start at 0, 130 and 260, and the
 * last ends at 260 + 316 = 576, flush with the box.
 */
const gains = [
  { name: 'People', icon: 'equipment/913.png', text: '离线期间迁入的百姓' },
  { name: 'Silver', icon: 'equipment/101.png', text: '百姓缴纳的税银' },
  { name: 'Goods', icon: 'equipment/900.png', text: '城中各业产出的物资总数' },
];

/**
 * Three of these with two gaps of 12 fill the row: 3 * 184 + 2 * 12 = 576. A fourth gain would
 * need other widths.
 */
const Gain = ({ name, icon }: { name: string; icon: string }) => (
  <row name={`btnTip${name}`} ground="inset" gap={8} width={184} height={64} padding={[0, 8, 0, 10]} mouseEnabled>
    <picture src={icon} width={44} height={44} />
    <text name={`txt${name}`} size={22} bold width={108} sample="0" shrink />
  </row>
);

/** Hides at a tap. */
const Tip = ({ name, text, i }: { name: string; text: string; i: number }) => (
  <button
    name={`boxTip${name}`}
    src="ui/plate.png"
    sizeGrid="18,18,18,18"
    x={i * 130}
    y={-70}
    width={316}
    height={64}
    visible={false}
  >
    <text text={text} size={22} width={296} align="center" shrink />
  </button>
);

/**
 * A line of the box that btnHelp opens. It has only a name, because onShow writes the whole text,
 * with the note for a card not owned.
 */
const Limit = ({ name }: { name: string }) => <text name={name} size={22} width={400} align="center" sample="0小时" shrink />;

/**
 * For Month this makes boxMonth, which onShow shows or hides, and btnMonth, which leads to the
 * card. The hours are mere text here; the limit itself is reckoned in OffLinePanel.
 */
const Offer = ({ name, title, hours }: { name: string; title: string; hours: number }) => (
  <row name={`box${name}`} ground="row" width={576} height={96} gap={14} padding={[8, 16, 12, 18]}>
    <picture src="output/card.png" />
    <column align="start" gap={2} fill>
      <text text={title} bold />
      <text text={`最大离线时长+${hours}小时`} size={22} color="soft" />
    </column>
    <button name={`btn${name}`} small kind="gold" label="购买" width={130} />
  </row>
);

/**
 * Some nodes share a place because their panel never shows them together: btnStart and btnPause,
 * and also checkAuto and btnMonth. The tips and btnCover come after what they overlap, so that
 * they lie above it. The rows of the last list are of the type build/BuildProductItem, whose
 * module BuildProductPanel imports for that reason.
 */
export default [
  scene(
    'build/OffLinePanel',
    <dialog title="离线收益" help="btnHelp" gap={14}>
      <row gap={18} width={576} height={190}>
        <figure name="figure" body="confidant/r_zj5" size={0.56} width={150} height={180} />
        <column align="start" gap={10} width={400}>
          <text name="txtMost" size={22} color="soft" width={400} sample="最多获得8小时离线收益" shrink />
          <text name="txtTime" size={28} bold width={400} sample="8小时" />
          <box width={416} height={28}>
            <bar name="imgTime" kind="gold" x={0} y={0} width={416} height={28} />
          </box>
        </column>
      </row>
      <box width={576} height={64}>
        <row gap={12} x={0} y={0} width={576} height={64}>
          {gains.map(gain => (
            <Gain {...gain} />
          ))}
        </row>
        {gains.map((gain, i) => (
          <Tip {...gain} i={i} />
        ))}
      </box>
      <scroll name="panelItems" horizontal width={576} height={132} />
      <Offer name="Month" title="月卡" hours={4} />
      <Offer name="Final" title="终身卡" hours={12} />
      <actions>
        <button name="btnSure" label="确认" kind="jade" />
      </actions>
      <column name="boxTime" ground="plate" centerX={0} y={60} width={460} gap={6} mouseEnabled visible={false}>
        <Limit name="txtMax" />
        <Limit name="txtTech" />
        <Limit name="txtMonth" />
        <Limit name="txtFinal" />
        <button name="btnCloseTime" src="common/btn_close.png" right={-20} y={-20} />
      </column>
    </dialog>,
  ),

  scene(
    'build/BuildCollectPanel',
    <dialog title="采集" help="btnHelp" gap={16}>
      <row ground="inset" width={576} height={72} justify="between" padding={[0, 20]}>
        <text text="剩余采集时间" />
        <text name="txtTime" size={28} bold width={240} align="right" sample="00:00:00" />
      </row>
      <list name="list" width={576} columns={5} rows={1} gap={4}>
        <column width={112} gap={6}>
          <cell name="cell" />
          <text name="txtCount" size={20} bold width={110} align="center" sample="0/1000" shrink color="text" stroke={0} />
        </column>
      </list>
      <row gap={14} width={576} height={64}>
        <picture name="imgCard" src="output/card.png" width={100} height={64} />
        <box width={290} height={64}>
          <check name="checkAuto" label="自动采集" x={0} />
          <button name="btnMonth" small kind="gold" label="月卡：随时采集" x={0} y={0} width={240} />
        </box>
        <button name="btnAd" small kind="wood" label="+5分钟" width={140} />
      </row>
      <box width={576} height={88}>
        <button name="btnStart" label="开始采集" centerX={0} y={0} />
        <button name="btnPause" label="暂停采集" kind="wood" centerX={0} y={0} />
      </box>
      <button name="btnCover" src="common/blank.png" x={0} y={0} width={660} height={400} visible={false} />
    </dialog>,
  ),

  scene(
    'build/BuildProductPanel',
    <dialog title="经济总览" gap={14}>
      <text name="txtTotal" kind="heading" width={560} align="center" sample="经济总产值:0" shrink />
      <list name="list" width={576} rows={7} gap={10} empty="暂无产出">
        <node type="build/BuildProductItem" />
      </list>
    </dialog>,
  ),
];
