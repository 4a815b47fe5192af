import { scene } from '#scene';

const Attribute = ({ index }: { index: number }) => (
  <row ground="inset" height={56} padding={[0, 14, 0, 12]} gap={10} fill>
    <picture name={`iconAttr${index}`} width={34} height={34} />
    <text name={`txtAttr${index}`} size={26} bold fill align="right" shrink sample="12345" />
  </row>
);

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
    <row gap={12}>
      <Attribute index={1} />
      <Attribute index={2} />
    </row>
    <row gap={12}>
      <Attribute index={3} />
      <Attribute index={4} />
    </row>
    <heading text="技能" />
    <row gap={44} height={124} align="start">
      <skill name="skill1" />
      <skill name="skill2" />
      <skill name="skill3" />
      <skill name="skill4" />
    </row>
  </dialog>,
);
