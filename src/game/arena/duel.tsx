/** Who has fought on a side, and with whom. */
export const DuelSide = ({ side }: { side: 1 | 2 }) => {
  // Listed from the outer edge inwards, so that both results end up next to the middle.
  const parts = [
    <head name={`head${side}`} scaleX={0.6} scaleY={0.6} />,
    <text name={`txtName${side}`} size={22} bold width={118} align={side === 1 ? 'left' : 'right'} shrink />,
    <text
      name={`txtResult${side}`}
      size={30}
      bold
      outlined
      stroke={5}
      width={50}
      align={side === 1 ? 'left' : 'right'}
      shrink
      sample="胜"
    />,
  ];
  // reverse() changes the array itself, which does no harm because parts is built anew on each
  // call.
  return (
    <column width={250} gap={6}>
      <row gap={8}>{side === 1 ? parts : parts.reverse()}</row>
      <lineup name={`lineup${side}`} formation mirrored={side === 2} width={240} />
    </column>
  );
};
