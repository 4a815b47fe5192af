/** Heroes or pets, of whom the player chooses one. */
export const Offered = ({ name }: { name: string }) => (
  <list name={name} width={636} height={176} columns={4} gap={12}>
    <box width={150} height={176}>
      <cell name="cell" x={2} y={12} />
      <text name="txtName" size={22} color="text" x={-10} y={142} width={134} align="center" shrink />
      <button name="spview" src="zhengzhan/search.png" x={106} y={34} width={44} height={44} />
    </box>
  </list>
);
