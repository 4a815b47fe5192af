/*
 * Lays out three pieces of the promotion screens: a stretch of road with the card of one rank, an
 * entry for a rank with a person and up to three rewards, and a plaque that works as a button.
 * There is no behaviour here, only places, sizes and names. The names are the handles by which a
 * part can be found from outside, so renaming one breaks whoever looks it up, while parts without
 * a name stay as they are drawn.
 */
import { scene } from '#scene';

/**
 * In the first piece the bar covers the road exactly and hangs on the bottom edge, so a smaller
 * height shortens it from above; both are as tall as the row, 450, so that rows set edge to edge
 * join without a gap. Some parts share one place and must not be seen together: boxCompleted and
 * boxUnfinished at 24, 250, and imgNone beneath head. The map makes item0 to item2; three boxes of
 * 80 and two gaps of 4 take 248 of the 250 that boxItem has, so a fourth would not fit.
 */
export default [
  // A stretch of the road upwards: the bar at its side goes on from row to row.
  scene(
    'promotion/PromotionLevelItem',
    <box width={604} height={450} mouseEnabled>
      <picture src="promotion/road.png" sizeGrid="8,0,8,0" x={28} y={0} width={34} height={450} />
      <picture name="imgProgress" src="promotion/road$bar.png" sizeGrid="8,0,8,0" x={28} bottom={0} width={34} height={450} />
      <box ground="paper" x={84} y={16} width={520} height={418}>
        <picture src="promotion/card.png" x={10} y={10} />
        <picture name="imgIcon" x={24} y={24} width={120} height={120} />
        <column x={160} y={28} gap={4} align="start" width={330}>
          <text name="txtGrade" size={28} bold outlined sample="九品" />
          <text name="txtPosition" size={34} bold outlined sample="县令" width={320} shrink />
        </column>
        <figure name="role" size={0.66} x={310} bottom={30} width={180} height={260} />
        <picture name="boxCompleted" src="promotion/done.png" x={24} y={250} />
        <picture name="boxUnfinished" src="promotion/locked.png" x={24} y={250} />
        <row name="boxCurTag" ground="pill" right={14} y={14} height={46}>
          <text text="当前" size={22} bold />
        </row>
        <row ground="pill" x={24} bottom={24} width={180} height={48}>
          <text name="txtCurStatu" size={24} bold fill align="center" sample="待晋升" shrink />
        </row>
      </box>
    </box>,
  ),

  scene(
    'promotion/PromotionRankItem',
    <box ground="paper" width={604} height={190}>
      <text name="txtName" size={26} bold x={24} y={16} width={310} shrink sample="九品  县令" />
      <button name="btnHelp" src="common/btn_wenhao.png" right={16} y={8} />
      <row x={24} y={62} gap={14}>
        <box width={84} height={84}>
          <picture name="imgNone" src="promotion/nobody.png" x={0} y={0} width={84} height={84} />
          <head name="head" x={0} y={0} scaleX={0.76} scaleY={0.76} />
        </box>
        <column gap={2} align="start" width={220}>
          <text name="txtUserName" bold width={220} shrink sample="云中君" />
          <text name="txtTime" size={20} color="soft" width={200} lines={2} height={54} shrink sample="2026年1月1日 08:08:08" />
        </column>
      </row>
      <row name="boxItem" right={16} y={74} gap={4} width={250} height={84} justify="end">
        {[0, 1, 2].map(i => (
          <box width={80} height={84}>
            <cell name={`item${i}`} x={0} y={0} scaleX={0.73} scaleY={0.73} />
          </box>
        ))}
      </row>
      <text name="boxLeft" size={20} color="soft" x={24} y={152} width={390} shrink sample="剩余1个，晋升九品即可领取" />
      <button name="boxGetItem" small kind="jade" label="领取" right={78} y={2} width={130} />
    </box>,
  ),

  scene(
    'promotion/PromotionButtonItem',
    <box width={136} height={156}>
      <button name="btn" src="promotion/plaque.png" x={0} y={0} width={136} height={156}>
        <picture name="imgIcon" y={10} width={76} height={76} centerX={0} />
        <text
          name="txtName"
          size={22}
          bold
          y={88}
          width={124}
          centerX={0}
          align="center"
          outlined
          strokeColor="ink"
          stroke={3}
          shrink
          sample="新科技"
        />
        <text
          name="txtType"
          size={20}
          y={114}
          width={124}
          centerX={0}
          align="center"
          color="#f2dca6"
          outlined
          strokeColor="ink"
          stroke={3}
          shrink
          sample="科技"
        />
      </button>
    </box>,
  ),
];
