/*
 * Lays out the dialog with a row for each day's gift, a fixed row for the gift on purchase and two
 * buttons. WxToH5Panel reaches the nodes by the names given here and shows at most one of the
 * buttons, depending on the host.
 */
import { scene } from '#scene';

export default scene(
  'platform/WxToH5Panel',
  <dialog title="网页版有礼" width={700} gap={14}>
    <picture src="channel/move1.jpg" width={628} height={260} />
    <text name="txtDesc" size={24} width={600} lines={2} align="center" valign="middle" shrink />
    <list name="list" width={628} rows={3} gap={10}>
      <row ground="row" width={628} height={104} gap={12}>
        <text name="txtDay" bold width={96} align="center" shrink />
        <rewards name="rewards" width={330} height={80} />
        <claim name="claim" />
      </row>
    </list>
    <row name="item4" ground="row" width={628} height={104} gap={12}>
      <text text="充值即得" bold width={96} lines={2} align="center" valign="middle" shrink />
      <rewards name="charge" width={478} height={80} />
    </row>
    <button name="btnTiShen" kind="red" label="前往网页版" width={300} />
    <button name="btnCopy" kind="wood" label="复制公众号" width={300} />
  </dialog>,
);
