/*
 * Lays out a full screen with a banner, the purse upon it and shelves under two tabs. The banner
 * picture is 460 high in a box of 384, so its lower 76 reach behind the folder.
 */
import { scene } from '#scene';

export default scene(
  'welfare/RuneShopPanel',
  <fullscreen title="符文商店" help="btnHelp" padding={0} gap={0}>
    <box width={720} height={384}>
      <picture name="imgBg" width={720} height={460} x={0} y={0} />
      <row name="btnPath" ground="pill" width={200} height={46} right={20} y={18} padding={[0, 16, 0, 12]} gap={8}>
        <picture name="imgIcon" width={36} height={36} />
        <text name="txtCnt" bold fill shrink />
      </row>
    </box>
    <folder tabs={<tabs name="btnTab" width={320} labels="常备,珍藏" />}>
      <shelves name="list" fill />
    </folder>
  </fullscreen>,
);
