/*
 * Lays out the page for gift codes: picture, explanation, a field for up to 30 characters and the
 * button that sends them.
 */
import { scene } from '#scene';

export default scene(
  'yuying/welfare/CDKeyPanel',
  <page on="sheet" width={672} height={900} gap={30}>
    <picture src="giftCode/messenger.jpg" width={672} height={380} />
    <rich name="txtDesc" width={640} size={30} align="center" />
    <row width={600}>
      <input name="inputCDKey" prompt="请输入兑换码" maxChars={30} align="center" fill />
    </row>
    <button name="btnSend" kind="red" label="兑换" width={280} />
  </page>,
);
