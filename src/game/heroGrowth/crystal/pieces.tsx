/** A crystal with its attributes: `showCrystal` fills them. */
export const Crystal = ({ side }: { side: 'Old' | 'New' }) => (
  <column ground="inset" width={262} height={366} gap={8} justify="start" padding={[14, 6, 14, 6]}>
    <cell name={`cell${side}`} />
    <text name={`txtName${side}`} bold width={230} align="center" shrink sample="神话护心晶" />
    <attrs name={`attrs${side}`} width={240} count={4} size={22} />
  </column>
);
