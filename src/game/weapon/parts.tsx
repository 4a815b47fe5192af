/** Up to three skills below one another, each as high as its text; `showSkills` fills them. */
export const Skills = ({ width }: { width: number }) => (
  <column closes gap={10} width={width} align="start">
    {[1, 2, 3].map(i => (
      <column name={`boxSkill${i}`} closes gap={4} width={width} align="start">
        <text name={`txtSkillName${i}`} bold color="gold" width={width} sample="霜刃" />
        <rich name={`txtDes${i}`} grows width={width} size={22} leading={4} />
      </column>
    ))}
  </column>
);
