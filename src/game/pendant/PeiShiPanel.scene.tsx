/*
 * Lays out the page of one hero's ornament: the strip of heroes, the crystal, five holes joined by
 * four cords, and below them the attributes and a space for the current step. Holes and cords are
 * made from one table of positions, so moving a hole moves its cords too. Their names, `peishi1`
 * to `peishi5` and `line1` to `line4`, are put together here and looked up the same way by the
 * panel. The tabs, the step boxes and the suit, reset and smelting buttons start hidden until the
 * state of the ornament is known.
 */
import { scene } from '#scene';

// The holes lie in a shallow bow on the carpet, below the crystal.
const holes = [
  [8, 268],
  [144, 306],
  [281, 318],
  [418, 306],
  [554, 268],
] as const;

/**
 * boxOpen, boxLevel, boxStrength and boxEmpty fill the same space, and the panel makes one visible
 * at most. Within boxLevel the heading imgFullLv lies over boxLevelUp, so one of these two must be
 * hidden as well.
 */
export default scene(
  'smithy/peishi/PeiShiPanel',
  <page on="sheet" width={672} height={1076}>
    <strip name="strip" x={6} y={-6} />
    <slot name="cellCrystal" centerX={0} y={126} />
    <row ground="pill" centerX={0} y={246} width={300} height={44} justify="center">
      <rich name="txtPeishiLv" width={250} align="center" size={22} />
    </row>
    {[0, 1, 2, 3].map(i => {
      // A cord hangs midway between a hole and the next, moved by 35 and 46 from the mean of their
      // positions. For the first, (8 + 144) / 2 + 35 gives x 111 and (268 + 306) / 2 + 46 gives y
      // 333. There are four steps, since the last hole has no next one to read.
      const [x, y] = holes[i];
      const [nextX, nextY] = holes[i + 1];
      return <picture name={`line${i + 1}`} src="smithy/cord.png" x={(x + nextX) / 2 + 35} y={(y + nextY) / 2 + 46} />;
    })}
    {holes.map(([x, y], i) => (
      <slot name={`peishi${i + 1}`} x={x} y={y} />
    ))}
    <button name="btnSuit" kind="wood" small label="套装" x={16} y={128} width={140} visible={false} />
    <button name="btnReset" kind="wood" small label="重置" right={16} y={128} width={140} visible={false} />
    <column x={16} right={16} y={470} bottom={0} gap={14}>
      <box width={640} height={64}>
        <tabs name="tab" kind="subtab" x={0} width={410} labels="佩饰升级,佩玉强化" visible={false} />
        <button name="btnMix" kind="wood" small label="熔炼" right={68} width={144} visible={false} />
        <button name="btnHelp" src="common/btn_wenhao.png" right={0} />
      </box>
      <column ground="inset" width={640} height={128} justify="center">
        <scroll width={600} height={88}>
          <attrs name="attrs" columns={2} count={4} width={600} />
        </scroll>
      </column>
      <box width={640} fill>
        <column name="boxOpen" fill justify="around" visible={false}>
          <text text="开启后可镶嵌佩玉" kind="note" align="center" width={600} />
          <costs name="costOpen" width={600} />
          <button name="btnUnlock" kind="red" label="开启佩饰" width={320}>
            <dot name="redUnlock" visible={false} />
          </button>
        </column>
        <column name="boxLevel" fill justify="around" visible={false}>
          <box width={600} height={190}>
            <column name="boxLevelUp" fill justify="around">
              <costs name="costLevel" width={600} />
              <button name="btnUpgrade" kind="red" label="升级" width={320}>
                <dot name="redUpgrade" visible={false} />
              </button>
            </column>
            <text name="imgFullLv" kind="heading" text="佩饰已满级" color="gold" centerX={0} centerY={0} visible={false} />
          </box>
        </column>
        <column name="boxStrength" fill justify="around" visible={false}>
          <row gap={12}>
            <text text="强化等级" kind="note" width={150} align="right" shrink />
            <text name="txtLv" kind="heading" width={150} sample="10/20" />
          </row>
          <box width={600} height={44}>
            <costs name="costStrength" width={600} />
            <text name="imgFullStrength" kind="heading" text="佩玉已满级" color="gold" visible={false} />
          </box>
          <row gap={24}>
            <button name="btnChange" kind="wood" label="更换" width={240} />
            <button name="btnStrength" kind="red" label="强化" width={320}>
              <dot name="redStrength" visible={false} />
            </button>
          </row>
        </column>
        <column name="boxEmpty" fill justify="around" visible={false}>
          <text text="此孔位尚未镶嵌佩玉" kind="note" align="center" width={600} />
          <button name="btnPut" kind="jade" label="镶嵌" width={320} />
        </column>
      </box>
    </column>
  </page>,
);
