/*
 * Lays out two service dialogs. The first shows what the player has paid towards a sum and how to
 * reach the service; both panels built on ServiceCard share it and fill its named nodes in onShow.
 * There txtCharge lies centred over the bar in one box, so the numbers are read on the bar itself.
 * The second is little more than one picture, which PlatKFPanel replaces with the card for the
 * code it was given.
 */
import { scene } from '#scene';

/**
 * These names are the ones that ServiceCard and PlatKFPanel pass to view(), so a name changed here
 * has to change there too.
 */
export default [
  scene(
    'platform/vellumor/VipServicePanel',
    <dialog title="VIP专属客服" width={700} gap={16}>
      <box width={628} height={250}>
        <picture name="imgAgent" src="channel/service.jpg" x={0} y={0} width={628} height={250} />
        <column x={24} y={24} width={330} gap={14} align="start">
          <text text="专属服务" size={28} bold outlined color="#ffe27a" />
          <text text="1对1贴心服务，优先解决您的疑问和需求" size={22} outlined width={330} lines={2} shrink />
          <text text="专属礼包" size={28} bold outlined color="#ffe27a" />
          <text text="立即赠送高价值大礼包，尽享更多特权" size={22} outlined width={330} lines={2} shrink />
        </column>
      </box>
      <row width={628} gap={16} justify="center">
        <money type="JINBI" />
        <money type="ZUANSHI" />
      </row>
      <row ground="row" width={628} justify="between">
        <text name="txtRole" fill shrink />
        <text name="txtAccount" kind="note" color="soft" width={280} align="right" shrink />
      </row>
      <text name="txtNeed" bold width={600} align="center" shrink />
      <box width={450} height={40}>
        <progress name="bar" width={450} height={32} />
        <text name="txtCharge" size={22} bold outlined centerX={0} centerY={0} width={430} align="center" shrink />
      </box>
      <row ground="row" width={628} justify="between">
        <text text="客服联系方式" shrink />
        <text name="txtQQ" bold color="red" width={380} align="right" shrink />
      </row>
      <text text="温馨提示：请添加对应专属客服，领取对应礼包" kind="note" width={600} align="center" shrink />
      <button name="btnCharge" label="前往充值" kind="gold" width={300} />
    </dialog>,
  ),
  scene(
    'platform/vjkf/VjKFPanel',
    <dialog title="VIP专属客服" width={700} gap={18}>
      <picture name="imgCard" src="cn/vjkf/1.png" width={628} height={640} />
      <text text="温馨提示：请添加对应专属客服，领取对应礼包" width={600} align="center" shrink />
    </dialog>,
  ),
];
