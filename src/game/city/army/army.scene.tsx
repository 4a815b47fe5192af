/*
 * Lays out the recruiting, healing and ladder panels and the single step of the ladder. The names
 * given here are the contract with the panel classes, which find their widgets by them, often by
 * putting a prefix and a slot number together, as in boxArmy1. Recruiting and healing share
 * several prefixes, such as boxArmy, imgFrame and txtName, since both draw one row per army.
 * Whatever depends on the server's answer starts hidden or with a sample text, and the classes
 * fill it in later.
 */
import { scene } from '#scene';
import { Troops } from './troops';

/**
 * Slots count from 1, while the panels count armies from 0 and add 1. Each index that kindsOf
 * yields there needs its slot here, or the lookup by name finds no widget to draw on.
 */
const slots = [1, 2, 3, 4];

/** A soldier of the kind, before the colour of his level. */
const Soldier = ({ slot }: { slot: number }) => (
  <box width={110} height={118}>
    <picture name={`imgFrame${slot}`} x={0} y={4} width={110} height={110} />
    <figure name={`figure${slot}`} size={0.34} x={5} y={0} width={100} height={106} />
    <picture name={`imgJob${slot}`} x={-6} y={-2} width={36} height={36} />
  </box>
);

/**
 * The widths are meant to add up: name and count take 130 + 8 + 146 = 284, the wounded and the
 * link 160 + 8 + 116 = 284, the same as the bar between them. With the gap of 14 and the button of
 * 120 this makes 418, the width of the costs below. A change to one of them calls for a look at
 * the others. The row stays hidden until drawArmy has an army for it.
 */
const Recruits = ({ slot }: { slot: number }) => (
  <row name={`boxArmy${slot}`} ground="row" gap={14} padding={[12, 16, 12, 18]} visible={false}>
    <Soldier slot={slot} />
    <column align="start" gap={6} fill>
      <row gap={14} align="start">
        <column align="start" gap={5} width={284}>
          <row gap={8}>
            <text name={`txtName${slot}`} bold width={130} sample="长枪兵" shrink />
            <text name={`txtCount${slot}`} size={22} bold align="right" width={146} sample="0/0" shrink />
          </row>
          <Troops slot={slot} width={284} />
          <row gap={8}>
            <text name={`txtWounded${slot}`} size={22} color="soft" width={160} sample="当前伤兵:0" shrink />
            <text
              name={`txtArmyBuild${slot}`}
              size={22}
              color="gold"
              underline
              text="提高上限"
              width={116}
              align="right"
              shrink
            />
          </row>
        </column>
        <button name={`btnAdd${slot}`} kind="jade" width={120} height={84}>
          <text text="征兵" size={24} bold y={10} centerX={0} />
          <text name={`txtAdd${slot}`} size={22} bold y={42} width={108} align="center" sample="+1" shrink />
        </button>
      </row>
      <costs name={`costs${slot}`} width={418} size={22} />
    </column>
  </row>
);

/**
 * The count at the right is the number chosen on the slider, not the strength of the army as in
 * the recruiting row. Name and count take 290 + 8 + 96 = 394, so they end flush with the slider
 * beneath.
 */
const Wounded = ({ slot }: { slot: number }) => (
  <row name={`boxArmy${slot}`} ground="row" gap={16} padding={[12, 20, 16, 18]} visible={false}>
    <Soldier slot={slot} />
    <column align="start" gap={12} fill>
      <row gap={8}>
        <text name={`txtName${slot}`} bold width={290} sample="长枪兵" shrink />
        <text name={`txtCount${slot}`} size={26} bold align="right" width={96} sample="0" shrink />
      </row>
      <slider name={`slider${slot}`} width={394} />
    </column>
  </row>
);

/**
 * Position and direction given here are just a start: setData of the step sets x and scaleX
 * together, 400 with 1 for odd levels and 300 with -1 for even ones.
 */
const Level = ({ name, x, mirrored }: { name: string; x: number; mirrored?: boolean }) => (
  <picture name={name} src="army/step.png" x={x} y={14} scaleX={mirrored ? -1 : 1} />
);

/**
 * Each key must match the one that a class passes to view or that a list names as its node type.
 * In the ladder step, the fixed places are those of an odd level, with the ground at 42 and the
 * plate at 133, and setData moves them for even ones. The empty boxDetail comes after the soldiers
 * and covers them, so that a tap on the figures reaches it. In the ladder panel, boxInfo holds
 * both the tip and the costs, of which showDetail shows one at most.
 */
export default [
  scene(
    'build/BuildConscriptionPanel',
    <dialog title="征兵" gap={12}>
      <row justify="between" width={576}>
        <stock name="people" type="RENKOU" />
        <row gap={12}>
          <text size={22} color="soft" text="伤兵总数" width={100} align="right" shrink />
          <text name="txtWounded" size={26} bold width={100} sample="0" />
          <button name="btnHeal" label="治疗" small kind="jade" visible={false} />
        </row>
      </row>
      {slots.map(slot => (
        <Recruits slot={slot} />
      ))}
      <nothing name="boxNobody" text="城中尚无兵营" />
    </dialog>,
  ),

  scene(
    'build/BuildRepairArmyPanel',
    <dialog title="治疗伤兵" gap={12}>
      <row gap={12}>
        <text size={22} color="soft" text="伤兵总数" width={100} align="right" shrink />
        <text name="txtWounded" size={26} bold width={120} sample="0" />
      </row>
      {slots.map(slot => (
        <Wounded slot={slot} />
      ))}
      <nothing name="boxNobody" text="城中尚无兵营" />
      <heading text="治疗消耗" />
      <costs name="costs1" width={576} size={22} />
      <costs name="costs2" width={576} size={22} />
      <actions>
        <button name="btnFix" label="治疗" kind="jade" />
      </actions>
    </dialog>,
  ),

  scene(
    'build/BuildArmyItem',
    <box width={680} height={196}>
      <Level name="imgArrow" x={400} />
      <picture name="imgGround" src="army/ground.png" x={42} y={26} />
      <picture name="imgPlate" x={133} y={158} />
      <box name="boxSoldiers" x={42} y={26} width={300} height={130}>
        <figure name="figure1" size={0.36} x={24} y={0} width={90} height={108} />
        <figure name="figure2" size={0.36} x={106} y={0} width={90} height={122} />
        <figure name="figure3" size={0.36} x={188} y={0} width={90} height={108} />
      </box>
      <text
        name="txtName"
        x={151}
        y={161}
        width={136}
        align="center"
        size={22}
        bold
        sample="长枪兵"
        shrink
        color="#fff4d8"
        stroke={4}
      />
      <box name="boxDetail" x={40} y={16} width={310} height={180} />
      <picture name="imgNext" src="ui/tag-jade.png" sizeGrid="0,16,0,16" x={0} y={156} width={110} height={36}>
        <text text="下一级" size={20} bold centerX={0} centerY={0} />
        <dot name="redNext" />
      </picture>
      <picture name="imgLv" src="army/level.png" x={50} y={150}>
        <text name="txtLv" centerX={0} centerY={0} size={22} bold sample="1" />
      </picture>
    </box>,
  ),

  scene(
    'build/BuildArmyUpPanel',
    <dialog title="兵种进阶" width={704} height={1180} padding={[60, 12, 30, 12]} gap={8}>
      <row gap={10}>
        <picture name="imgJob" width={40} height={40} />
        <text name="txtWorker" size={28} bold sample="枪兵" />
      </row>
      <list name="list" width={680} fill gap={10}>
        <node type="build/BuildArmyItem" />
      </list>
      <column name="boxInfo" ground="paper" centerX={0} bottom={30} width={660} gap={10} mouseEnabled visible={false} closes>
        <text name="txtDesc" color="soft" width={560} align="center" shrink sample="令行禁止" />
        <attrs name="attrs" width={520} count={2} />
        <condition name="needBuilding" />
        <condition name="needTech" />
        <condition name="needPeople" />
        <text name="txtTip" size={22} color="red" text="需先进阶至上一级兵种" />
        <costs name="costs" width={600} />
        <button name="btnUp" label="进阶" />
        <button name="btnCloseInfo" src="common/btn_close.png" right={-8} y={-12} />
      </column>
    </dialog>,
  ),
];
