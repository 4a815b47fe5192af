import { scene } from '#scene';

const WIDE = 660;

/** Who has fought on a side, and with whom. */
const Side = ({ side }: { side: 1 | 2 }) => {
  const parts = [
    <head name={`head${side}`} scaleX={0.6} scaleY={0.6} />,
    <text name={`txtName${side}`} size={22} bold width={118} align={side === 1 ? 'left' : 'right'} shrink />,
    <text name={`txtResult${side}`} size={30} bold color="cream" stroke={5} width={36} shrink sample="胜" />,
  ];
  return (
    <column width={250} gap={6}>
      <row gap={8}>{side === 1 ? parts : parts.reverse()}</row>
      <lineup name={`lineup${side}`} formation mirrored={side === 2} width={240} />
    </column>
  );
};

export default scene(
  'jingji/team/JJTeamFightDetailPanel',
  <dialog title="对战详情" width={724} padding={[64, 32, 36, 32]}>
    <list name="list" rows={3} gap={10} empty="暂无战报">
      <row ground="row" width={WIDE} height={286} gap={6} padding={[10, 10, 14, 10]}>
        <Side side={1} />
        <column gap={14} width={104}>
          <text name="txtChang" size={24} bold width={104} align="center" sample="队伍1" shrink />
          <text text="VS" kind="title" color="red" />
          <button name="btnVideo" small kind="wood" label="回放" width={100} />
        </column>
        <Side side={2} />
      </row>
    </list>
  </dialog>,
);
