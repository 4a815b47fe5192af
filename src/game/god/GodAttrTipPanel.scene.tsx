/*
 * Lays out a row of five god cells above a scrolling list of tiers.
 */
import { scene } from '#scene';

/**
 * The code reaches the cells by name, cell1 to cell5. In a tier line the attributes start at 200
 * and take 370, which fills the width of 570.
 */
export default scene(
  'god/GodAttrTipPanel',
  <dialog title="图鉴" width={660}>
    <box width={610} height={140}>
      <row name="boxGods" centerX={0} y={0} gap={12} closes>
        {[1, 2, 3, 4, 5].map(i => (
          <cell name={`cell${i}`} />
        ))}
      </row>
    </box>
    <column ground="inset" width={610} padding={[10, 16, 10, 16]}>
      <list name="listTiers" width={570} height={400}>
        <box width={570} height={40}>
          <text name="txtTier" size={22} x={0} width={190} centerY={0} shrink />
          <text name="txtAttrs" size={22} bold x={200} width={370} centerY={0} shrink />
        </box>
      </list>
    </column>
  </dialog>,
);
