/*
 * Lays out the hero's card: head, name and marks on top, then attributes and skills from the
 * shared hero parts. The names given here are those by which the panel's code fills the nodes.
 */
import { scene } from '#scene';
import { MainAttributes, MainSkills } from '../hero/cardParts';

export default scene(
  'heroSystem/HeroInfoSimple',
  <dialog title="武将信息">
    <row gap={22} width={576}>
      <cell name="heroHead" />
      <column align="start" gap={8} fill>
        <row gap={12}>
          <text name="txtName" size={30} bold sample="青龙偃月" />
          <picture name="weightLv" width={44} height={36} />
          <picture name="iconCamp" width={40} height={40} />
        </row>
        <power name="txtZdl" />
        <node type="LineStars" name="pinJieBox" width={400} height={26} />
      </column>
    </row>
    <MainAttributes />
    <heading text="技能" />
    <MainSkills />
  </dialog>,
);
