import { scene } from '#scene';

export default [
  scene(
    'guide/ArgueInfoPanel',
    <dialog title="舌战群儒" gap={18}>
      <box width={576} height={260}>
        <picture src="guide/square.png" x={0} y={0} />
        <box name="boxRole" x={0} y={0} width={576} height={260} />
      </box>
      <text text="城中百姓议论纷纷，各执一词。上前与他们辩上一辩，让众人心服口服吧！" width={560} lines={2} />
      <actions>
        <button name="btnBegin" label="开始舌战" />
      </actions>
    </dialog>,
  ),

  scene(
    'expedition/ExpeditionPanel',
    <fullscreen title="远征" close={false} padding={0}>
      <box fill>
        <scroll name="panelMap" x={0} y={0} right={0} bottom={-140}>
          <picture src="expedition/map.jpg" width={1440} height={1800} />
        </scroll>
        <row ground="plate" name="boxChat" x={20} bottom={20} width={460} height={64} gap={10} mouseEnabled>
          <text name="txtChannel" size={22} bold color="#ffe27a" width={60} text="世界" />
          <rich name="txtChat" width={350} size={22} />
        </row>
        <button name="btnGift" kind="gold" small label="礼包" right={130} bottom={20} width={100} />
        <button name="btnBack" src="common/btn_fanhui.png" right={24} bottom={20} />
      </box>
    </fullscreen>,
  ),

  scene(
    'expedition/ExpeditionGiftPanel',
    <dialog title="远征礼包" gap={18}>
      <picture src="expedition/gift.png" />
      <text text="暂无可购买的礼包" color="soft" />
    </dialog>,
  ),

  scene(
    'spectacle/SpectaclePanel',
    <fullscreen title="奇观" close={false} src="spectacle/bg.jpg" padding={[20, 0, 0, 0]}>
      <box fill>
        <button name="btnHelp" src="common/btn_wenhao.png" x={24} bottom={24} />
        <button name="btnBack" src="common/btn_fanhui.png" right={24} bottom={20} />
      </box>
    </fullscreen>,
  ),
];
