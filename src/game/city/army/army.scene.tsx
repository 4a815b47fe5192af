import { scene } from '#scene';

const slots = [1, 2, 3, 4];

/** A soldier of the kind, before the colour of his level. */
const Soldier = ({ slot }: { slot: number }) => (
  <box width={110} height={118}>
    <picture name={`imgFrame${slot}`} x={0} y={4} width={110} height={110} />
    <figure name={`figure${slot}`} size={0.34} x={5} y={0} width={100} height={106} />
    <picture name={`imgJob${slot}`} x={-6} y={-2} width={36} height={36} />
  </box>
);

/** All soldiers, and those of them who are wounded. */
export const Troops = ({ slot, width }: { slot: number | ''; width: number }) => (
  <box width={width} height={22}>
    <bar name={`imgArmy${slot}`} x={0} y={0} width={width} height={22} />
    <picture name={`imgWounded${slot}`} src="ui/track-red$bar.png" sizeGrid="0,12,0,12" x={0} y={0} width={0} height={22} />
  </box>
);

const Recruits = ({ slot }: { slot: number }) => (
  <row name={`boxArmy${slot}`} ground="row" gap={14} padding={[12, 16, 12, 18]}>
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

const Wounded = ({ slot }: { slot: number }) => (
  <row name={`boxArmy${slot}`} ground="row" gap={16} padding={[12, 20, 16, 18]}>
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

export default [
  scene(
    'build/BuildConscriptionPanel',
    <dialog title="征兵" gap={12}>
      <row justify="between" width={576}>
        <stock name="people" type="RENKOU" />
        <row gap={12}>
          <text size={22} color="soft" text="伤兵总数" />
          <text name="txtWounded" size={26} bold width={100} sample="0" />
          <button name="btnHeal" label="治疗" small kind="jade" />
        </row>
      </row>
      {slots.map(slot => (
        <Recruits slot={slot} />
      ))}
    </dialog>,
  ),

  scene(
    'build/BuildRepairArmyPanel',
    <dialog title="治疗伤兵" gap={12}>
      <row gap={12}>
        <text size={22} color="soft" text="伤兵总数" />
        <text name="txtWounded" size={26} bold width={120} sample="0" />
      </row>
      {slots.map(slot => (
        <Wounded slot={slot} />
      ))}
      <heading text="治疗消耗" />
      <costs name="costs1" width={576} size={22} />
      <costs name="costs2" width={576} size={22} />
      <actions>
        <button name="btnFix" label="治疗" kind="jade" />
      </actions>
    </dialog>,
  ),
];
