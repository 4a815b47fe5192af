/*
 * Lays out the dialog that raises the level: a clipped picture of the war soul on top, then the
 * step from level to level, the bonuses, and the price with its button. Twice two elements share a
 * place and the panel shows one of them: boxLv or txtMax, and boxCost or txtStatus. The boxes
 * around them have fixed heights, so a swap doesn't move the rest.
 */
import { scene } from '#scene';
import { Figure } from './pieces';

/**
 * The height of 88 for attrs goes with the two bonuses that the panel hands over at the most. The
 * panel reads the names as members of ui, so both must stay in step.
 */
export default scene(
  'heroSystem/WuHunLvUpPanel',
  <dialog title="武魂升级" gap={14}>
    <box name="boxMain" width={576} height={430} clip>
      <picture name="imgBg" src="wuhun/image_wuhunbg1.jpg" centerX={0} centerY={0} />
      <picture src="wuhun/frame.png" sizeGrid="30,30,30,30" x={0} right={0} y={0} bottom={0} />
      <Figure x={0} y={4} scaleX={0.8} scaleY={0.8} />
      <row x={12} y={12} gap={10}>
        <picture name="imgIcon" src="wuhun/icon_wuhun1.png" />
        <column align="start" gap={2}>
          <text name="txtName" kind="heading" color="cream" stroke={4} width={160} shrink />
          <text name="txtLevel" size={22} color="cream" stroke={4} width={160} />
        </column>
      </row>
    </box>
    <row height={36} width={576}>
      <box fill height={36}>
        <row name="boxLv" centerX={0} centerY={0} gap={20}>
          <text name="txtLv" kind="heading" width={70} align="right" />
          <picture src="ui/toward.png" />
          <text name="txtNextLv" kind="heading" color="jade" width={70} />
        </row>
        <text name="txtMax" kind="heading" centerX={0} centerY={0} width={400} align="center" />
      </box>
    </row>
    <column ground="inset" width={576}>
      <attrs name="attrs" width={520} height={88} />
    </column>
    <box width={576} height={176}>
      <column name="boxCost" fill gap={8}>
        <row gap={16}>
          <cell name="cellItem" scaleX={0.8} scaleY={0.8} />
          <text name="txtItem" bold width={190} sample="1200/1200" shrink />
          <cost name="costMoney" />
        </row>
        <button name="btnWoke" label="升级" width={300}>
          <dot name="redWoke" visible={false} />
        </button>
      </column>
      <text name="txtStatus" kind="heading" centerX={0} centerY={0} width={560} align="center" shrink />
    </box>
    <node type="RisingGains" name="boxFloat" x={330} y={420} width={1} height={1} />
  </dialog>,
);
