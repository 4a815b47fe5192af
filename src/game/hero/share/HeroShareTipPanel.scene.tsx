/*
 * Lays out the card of a hero: head, name and power on top, then his attributes, six pieces of
 * gear, two runes beside three smaller skills, and the main skills at the bottom. The attributes
 * and main skills come from shared card parts, so the panel finds their nodes in its `ui` next to
 * those named here.
 */
import { scene } from '#scene';
import { MainAttributes, MainSkills } from '../cardParts';

/** A cell somewhat smaller than usual. */
const Piece = ({ name }: { name: string }) => (
  <box width={90} height={90}>
    <cell name={name} x={0} y={0} scaleX={0.82} scaleY={0.82} />
  </box>
);

/**
 * The panel's code looks nodes up by name, so a new name here needs the same change there. The six
 * gear cells, from equip1 to shenqi, stand in the order of the kinds 1 to 6 by which the code
 * places the pieces.
 */
export default scene(
  'heroSystem/HeroShareTipPanel',
  <dialog title="武将信息">
    <row gap={22} width={576}>
      <cell name="heroHead" />
      <column align="start" gap={10} fill>
        <text name="txtName" size={30} bold width={260} shrink />
        <power name="txtZdl" />
      </column>
      <button name="btnCommen" src="heroSystem/comment.png" />
      <button name="btnAttr" src="heroSystem/attributes.png" />
    </row>
    <MainAttributes />
    <heading text="装备" />
    <row gap={7}>
      {['equip1', 'equip2', 'equip3', 'equip4', 'shuijing', 'shenqi'].map(name => (
        <Piece name={name} />
      ))}
    </row>
    <row gap={24} align="start">
      <column>
        <text kind="heading" text="兵符" width={190} align="center" shrink />
        <row gap={7}>
          <Piece name="fuwen1" />
          <Piece name="fuwen2" />
        </row>
      </column>
      <column fill>
        <text kind="heading" text="内政" width={330} align="center" shrink />
        <row gap={18} height={124} align="start" closes>
          <skill name="fu1" />
          <skill name="fu2" />
          <skill name="fu3" />
        </row>
      </column>
    </row>
    <heading text="技能" />
    <MainSkills />
  </dialog>,
);
