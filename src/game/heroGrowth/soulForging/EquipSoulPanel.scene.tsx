/*
 * Lays out the forging dialog from top to bottom: the hero, the furnace with his figure and
 * equipment, the attributes, the skills, the materials and the buttons. EquipSoulPanel reaches the
 * nodes by their names and decides which of them are visible. The badges build their names from
 * the slot, such as soulItemBg3, and the panel puts the same names together.
 */
import { scene } from '#scene';

/** A skill, with either its name or what it does. */
const Skill = ({ name, text, note }: { name: string; text: string; note: string }) => (
  <row width={252} height={96} gap={12}>
    <skill name={name} />
    <column align="start" gap={2} fill>
      <text name={note} size={20} color="soft" width={150} shrink />
      <text name={text} size={22} bold lines={2} width={150} shrink />
    </column>
  </row>
);

/** The soul of a piece, below its cell. */
const Badge = ({ pos, x, y }: { pos: number; x: number; y: number }) => (
  <picture name={`soulItemBg${pos}`} src="zhuhun/badge.png" x={x} y={y}>
    <text name={`zhuhunText${pos}`} size={20} bold stroke={0} centerX={0} centerY={0} width={90} align="center" shrink />
  </picture>
);

/**
 * The badges must fit the cells that EquipSoulPanel adds to the empty boxEquips: columns at 0 and
 * 493, rows at 0 and 140, so that each badge starts 102 below the top of its cell. Two skills of
 * 252, the switch of 48 and two gaps of 8 fill the 572 that the row's padding leaves. The figure
 * and imgRole share one place, and the panel shows one or the other.
 */
export default scene(
  'heroSystem/equip/EquipSoulPanel',
  <dialog title="装备铸魂" width={684} gap={12} help="btnHelp">
    <row width={592} gap={10}>
      <picture name="imgCamp" width={44} height={44} />
      <text name="txtName" kind="heading" width={130} shrink sample="武将" />
      <picture name="imgRating" width={60} height={44} />
      <stars name="boxStars" width={140} height={30} />
      <row fill justify="end" gap={6}>
        <picture src="ui/attrs/4.png" width={28} height={28} />
        <text name="txtZhanLi" bold width={110} sample="328.45万" shrink />
      </row>
    </row>
    <box width={592} height={276}>
      <picture src="zhuhun/forge.png" centerX={0} y={0} />
      <figure name="role" centerX={0} bottom={10} />
      <picture name="imgRole" centerX={0} bottom={10} visible={false} />
      <box name="boxEquips" x={0} y={0} width={592} height={276} />
      <Badge pos={1} x={0} y={102} />
      <Badge pos={2} x={493} y={102} />
      <Badge pos={3} x={0} y={242} />
      <Badge pos={4} x={493} y={242} />
    </box>
    <column ground="inset" width={592}>
      <attrs name="attrs" width={560} columns={2} count={4} />
    </column>
    <row name="boxSkills" ground="inset" width={592} height={118} gap={8} padding={[8, 10, 8, 10]}>
      <Skill name="preSkill" text="txtPre" note="txtPreNote" />
      <button name="btnSkillSwitch" src="zhuhun/switch.png" />
      <Skill name="nextSkill" text="txtNext" note="txtNextNote" />
    </row>
    <text name="txtNo" text="需要穿戴红色装备才能铸魂" color="red" width={560} align="center" shrink />
    <box name="boxUp" width={592} height={160}>
      <node type="LineGrids" name="grids" x={0} y={6} width={592} height={110} />
    </box>
    <box width={592} height={74}>
      <row centerX={0} gap={24} closes>
        <button name="btnReborn" kind="wood" label="重置" width={170} />
        <button name="btnUp" label="铸魂" width={200} />
        <button name="btnPre" kind="wood" label="预览" width={170} />
      </row>
    </box>
    <node type="RisingGains" name="boxFloat" x={342} y={300} width={1} height={1} />
  </dialog>,
);
