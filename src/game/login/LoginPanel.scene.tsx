/*
 * Lays out the login: a background, a logo and a dialog with account, language, region, address
 * and the button to enter. LoginPanel.ts reaches the parts by their names. Both rows of tabs must
 * keep the order of its languages array, as the index alone says what was chosen: index 2 is "hk"
 * in one and "HK" in the other. Address and port have boxes of their own, so that both can be
 * hidden.
 */
import { scene } from '#scene';

export default scene(
  'login/LoginPanel',
  <page>
    <picture name="imgBg" centerX={0} centerY={0} width={720} height={1700} />
    <column fill width={720} justify="center" gap={10}>
      <picture name="imgLogo" width={480} height={260} />
      <column ground="dialog" width={660} gap={18} padding={[44, 42, 36, 42]}>
        <row gap={16}>
          <text text="账号" width={60} />
          <input name="inputName" prompt="请输入账号" maxChars={32} fill />
        </row>
        <text kind="note" color="soft" text="账号以“new”开头，便从零开始" />
        <heading text="语言" />
        <tabs name="tabLang" kind="subtab" gap={2} labels="简体,台湾,香港,美国,越南,韩国,俄国,英文" />
        <heading text="地区" />
        <tabs name="tabRegion" kind="subtab" gap={2} labels="大陆,台湾,香港,美国,越南,韩国,俄国,国际" />
        <text kind="note" color="soft" text="语言在下次启动时生效" />
        <row gap={16}>
          <row name="boxIp" gap={16} fill>
            <text text="地址" width={60} />
            <input name="inputIp" maxChars={64} fill />
          </row>
          <row name="boxPort" gap={12} width={180}>
            <text text="端口" />
            <input name="inputPort" maxChars={5} restrict="0-9" fill />
          </row>
        </row>
        <button name="btnEnter" label="进入游戏" width={300} />
      </column>
    </column>
  </page>,
);
