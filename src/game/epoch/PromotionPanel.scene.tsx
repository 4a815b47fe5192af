/*
 * Lays out a full-screen panel whose three pages, boxPromotion, boxAll and boxRank, share one
 * area; PromotionPanel shows one of them at a time. The element names are the link to that class,
 * which finds the gauges, lists, dots and figures by them, so a name must change in both places.
 * Rows of the lists are built from the node type given inside each list.
 */
import { scene } from '#scene';

interface GaugeProps {
  /**
   * Must equal a box in the gauges table of PromotionPanel, which looks the gauge up by this name.
   */
  name: string;
  label: string;
  /**
   * The picture is drawn twice in the same spot: gray below, and in colour above as imgPro. The
   * panel masks the upper one to a sector, so the gray shows through for the share still missing.
   */
  icon: string;
  /**
   * The box around the gauges is 604 wide. Left ones start at 8 and right ones at 448, which with
   * a width of 148 leaves 8 on that side too; 228 + 74 = 302 puts the army gauge in the middle.
   */
  x: number;
  y: number;
}

/** How far one of the five requirements is met. */
const Gauge = ({ name, label, icon, x, y }: GaugeProps) => (
  <box name={name} x={x} y={y} width={148} height={190} mouseEnabled>
    <picture src={`promotion/need-${icon}.png`} x={0} y={0} gray alpha={0.75} />
    <picture name="imgPro" src={`promotion/need-${icon}.png`} x={0} y={0} />
    <picture name="imgMet" src="ui/met.png" right={0} bottom={44} width={44} height={44} />
    <row ground="pill" x={9} bottom={0} width={130} height={40}>
      <text text={label} size={22} bold fill align="center" shrink />
    </row>
    <dot name="imgRed" right={0} y={0} />
  </box>
);

/**
 * The outer box has the badge's own size and stays when EpochItem hides itself, as epochNext does
 * when there is no higher rank.
 */
const Rank = ({ name }: { name: string }) => (
  <box width={124} height={132}>
    <node type="promotion/EpochItem" name={name} x={0} y={0} />
  </box>
);

/**
 * Labels, icons and dots of btnMainType are comma lists in page order; the empty middle entry in
 * dots leaves the second tab without one. The 576 of listBtn is four buttons of 144, and the panel
 * sets a smaller width when fewer are shown. In boxRank, txtName is the upper text and txtLv the
 * lower, the reverse of EpochItem, so the panel hands them to showRank in the other order.
 */
export default scene(
  'promotion/PromotionPanel',
  <fullscreen title="晋升" close="btnBack" background="imgBg" src="promotion/jinsheng_bg1.jpg" padding={[0, 0, 0, 0]}>
    <box fill>
      <signs
        name="btnMainType"
        x={10}
        y={-4}
        width={80}
        labels="晋升,总览,巅峰"
        icons="promotion/tab0.png,promotion/tab1.png,promotion/tab2.png"
        dots="redPromotion,,redBoard"
      />
      <column name="boxPromotion" x={100} y={0} right={16} bottom={0} justify="between" padding={[20, 0, 24, 0]}>
        <row gap={24}>
          <Rank name="epochNow" />
          <picture name="toward" src="ui/toward.png" width={60} height={44} />
          <Rank name="epochNext" />
        </row>
        <box width={604} height={500}>
          <picture src="roleInfo/stand.png" centerX={0} bottom={0} />
          <figure name="lord" size={0.72} centerX={0} bottom={40} width={150} height={300} />
          <Gauge name="boxKeJi" label="科技" icon="tech" x={8} y={40} />
          <Gauge name="boxRenKou" label="人口" icon="people" x={8} y={270} />
          <Gauge name="boxJingJi" label="经济" icon="output" x={448} y={40} />
          <Gauge name="boxLingTu" label="领土" icon="land" x={448} y={270} />
          <Gauge name="boxJunShi" label="军事" icon="army" x={228} y={-20} />
        </box>
        <column ground="paper" width={604} gap={8} padding={[14, 16, 18, 16]}>
          <heading text="晋升之后" />
          <list name="listBtn" horizontal width={576} height={158} gap={8}>
            <node type="promotion/PromotionButtonItem" />
          </list>
        </column>
        <button name="btnPromotion" label="晋升" width={300} />
      </column>
      <column name="boxAll" x={100} y={0} right={16} bottom={0}>
        <list name="listPanel" fill width={604} gap={0}>
          <node type="promotion/PromotionLevelItem" />
        </list>
      </column>
      <column name="boxRank" x={100} y={0} right={16} bottom={0} gap={14} padding={[16, 0, 20, 0]}>
        <box width={604} height={360}>
          <picture src="roleInfo/glow.png" centerX={0} bottom={10} />
          <picture src="roleInfo/stand.png" centerX={0} bottom={0} />
          <box name="boxCur" x={0} y={0} width={604} height={360}>
            <figure name="holder" size={1} centerX={0} bottom={44} width={160} height={300} />
            <column ground="plate" right={0} y={110} width={200} gap={4}>
              <text name="txtCurName" size={24} bold width={170} align="center" sample="云中君" shrink />
              <picture name="imgEpoch" width={76} height={76}>
                <text name="txtName" x={-60} y={78} width={196} size={22} align="center" sample="九品" shrink />
                <text name="txtLv" x={-60} y={106} width={196} size={24} bold align="center" sample="县令" shrink />
              </picture>
              <row height={60} />
            </column>
          </box>
        </box>
        <list name="listRank" fill width={604} gap={10} empty="暂无排名">
          <node type="promotion/PromotionRankItem" />
        </list>
      </column>
    </box>
  </fullscreen>,
);
