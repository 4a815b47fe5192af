/** One of two contestants. */
const Contestant = ({ side }: { side: 1 | 2 }) => (
  <column width={290} gap={4}>
    <row gap={10}>
      <box width={110} height={110}>
        <head name={`head${side}`} toned x={0} y={0} />
        <picture name={`imgWin${side}`} src="jingji/image_win.png" x={56} y={62} width={56} height={56}>
          <text text="胜" size={22} bold color="cream" stroke={4} centerX={0} centerY={-5} width={50} align="center" shrink />
        </picture>
      </box>
      <column align="start" gap={4}>
        <text name={`txtServer${side}`} size={20} color="soft" width={160} shrink />
        <text name={`txtName${side}`} size={24} bold width={160} shrink />
        <text name={`txtLv${side}`} size={20} color="soft" width={160} />
      </column>
    </row>
    <row gap={12}>
      <power name={`txtPower${side}`} width={150} />
      <row gap={6}>
        <picture src="jingji/kingWar/cheer.png" width={28} height={28} />
        <text name={`txtCheers${side}`} size={22} bold width={80} />
      </row>
    </row>
  </column>
);

/** Both of them, with one of their three teams each. */
export const Duel = () => (
  <column ground="paper" width={672} gap={12} padding={[20, 20, 26, 20]}>
    <row width={620} justify="between">
      <Contestant side={1} />
      <Contestant side={2} />
    </row>
    <tabs name="tabTeam" kind="subtab" labels="队伍1,队伍2,队伍3" />
    <row width={620} justify="between">
      <lineup name="lineup1" formation width={294} />
      <lineup name="lineup2" formation mirrored width={294} />
    </row>
  </column>
);
