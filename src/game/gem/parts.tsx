/** A thing that something costs; below it how much of it there is and is needed. */
export const CostCell = ({ cell, text }: { cell: string; text: string }) => (
  <column gap={4} width={200}>
    <cell name={cell} />
    <text name={text} bold width={200} align="center" sample="1000000/200" shrink />
  </column>
);
