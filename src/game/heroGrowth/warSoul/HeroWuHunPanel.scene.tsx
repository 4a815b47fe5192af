/*
 * Lays out the 672 by 912 page: the figure of the war soul over a backdrop, and below it the
 * levels with the price of the next step. Elements that exclude each other share a place, and the
 * panel code switches their visibility. The pictures numbered 1 are starting skins, replaced by
 * those of the actual kind when the data is drawn.
 */
import { scene } from '#scene';
import { Figure, Levels } from './pieces';

/**
 * The names are the handles the panel reads, so boxNeed1 to boxNeed3 must match the three slots it
 * fills. These take 3 × 112 + 2 × 10 = 356, the button 220 and the padding 48, which is 624 of the
 * 672 there are and leaves room for the gap of 20.
 */
export default scene(
  'heroSystem/HeroWuHunPanel',
  <page on="sheet" width={672} height={912}>
    <column fill gap={10}>
      <box name="boxSky" fill clip>
        <picture name="imgBg" src="wuhun/image_wuhunbg1.jpg" centerX={0} centerY={0} />
        <picture src="wuhun/frame.png" sizeGrid="30,30,30,30" x={0} right={0} y={0} bottom={0} />
      </box>
      <column name="boxNode" width={672} height={338} gap={10}>
        <Levels />
        <box fill>
          <row name="boxWoke" fill justify="between" gap={20} padding={[0, 24, 0, 24]}>
            <row gap={10}>
              {[1, 2, 3].map(i => (
                <column name={`boxNeed${i}`} gap={2} width={112}>
                  <cell name={`cell${i}`} scaleX={0.9} scaleY={0.9} />
                  <text name={`txtNeed${i}`} size={22} bold width={112} align="center" shrink sample="1200/1200" />
                </column>
              ))}
            </row>
            <button name="btnWoke" label="觉醒" width={220}>
              <dot name="redWoke" visible={false} />
            </button>
          </row>
          <text name="txtStatus" kind="heading" centerX={0} centerY={0} width={640} align="center" shrink />
        </box>
      </column>
    </column>
    <Figure centerX={0} y={22} />
    <box name="boxEffect" centerX={0} y={280} width={1} height={1} />
    <row name="boxName" x={14} y={14} gap={10}>
      <picture name="imgIcon" src="wuhun/icon_wuhun1.png" />
      <text name="txtName" kind="heading" color="cream" stroke={4} width={180} shrink />
    </row>
    <button name="btnHelp" src="common/btn_wenhao.png" right={12} y={12} />
    <button name="btnHun" src="wuhun/raise.png" right={12} y={84}>
      <text text="升级" size={22} bold stroke={4} color="cream" x={-6} y={60} width={84} align="center" shrink />
      <dot name="redHun" visible={false} />
    </button>
    <column name="boxLock" centerX={0} y={90} gap={20}>
      <picture name="imgLogo" src="wuhun/logo1.png" width={320} height={320} />
      <button name="btnLock" label="唤醒武魂" width={260} />
    </column>
    <node type="RisingGains" name="boxFloat" x={336} y={300} width={1} height={1} />
  </page>,
);
