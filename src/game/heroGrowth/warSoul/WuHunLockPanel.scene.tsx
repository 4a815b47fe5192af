/*
 * Lays out the page that presents a sleeping war soul, with logo, figure and plate in one box
 * around the middle.
 */
import { scene } from '#scene';
import { Figure } from './pieces';

/**
 * txtClose and btnLock share one spot, and the panel shows one at a time. The button stands
 * outside boxMain, whose click closes the page.
 */
export default scene(
  'heroSystem/WuHunLockPanel',
  <page>
    <box name="boxMain" fill mouseEnabled>
      <box name="boxHun" centerX={0} centerY={-60} width={640} height={520}>
        <picture name="imgBg" src="wuhun/halo.png" centerX={0} centerY={0} />
        <picture name="imgLogo" src="wuhun/logo1.png" x={92} y={-30} />
        <Figure x={0} y={0} width={640} height={520} />
        <row name="boxPlate" ground="plate" centerX={0} y={-110} height={76} gap={14}>
          <picture name="imgIcon" src="wuhun/icon_wuhun1.png" />
          <text name="txtName" kind="title" width={220} align="center" shrink />
        </row>
      </box>
      <text name="txtClose" text="点击任意处继续" color="cream" stroke={4} centerX={0} centerY={330} />
    </box>
    <button name="btnLock" label="唤醒武魂" width={300} centerX={0} centerY={330} />
  </page>,
);
