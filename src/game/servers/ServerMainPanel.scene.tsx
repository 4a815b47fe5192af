/*
 * Lays out the entry screen that ServerMainPanel drives: background, logo, signs at the sides, and
 * a column at the bottom with the chosen server, the enter button, the consent row and the legal
 * text. The panel reaches the nodes by their names, so a name changed here must change there too.
 * Some values are only a start: the panel sets pictures, server name and visibility itself.
 */
import { scene } from '#scene';

/**
 * Whatever is left in place, here x and y, goes to the button; src is a bare file name under
 * server/.
 */
const Sign = ({ name, src, text, ...place }: { name: string; src: string; text: string; x?: number; y?: number }) => (
  <button name={name} kind="wood" src={`server/${src}.png`} {...place}>
    <text text={text} size={20} y={58} />
  </button>
);

/**
 * The y of the three signs in the right-hand box equals places in ServerMainPanel, which moves
 * them up when one is hidden.
 */
export default scene(
  'server/ServerMainPanel',
  <page>
    <picture name="imgBg" centerX={0} centerY={0} width={720} height={1700} />
    <picture name="imgLogo" centerX={0} y={120} width={480} height={260} />
    <box x={620} y={0} width={84} height={300}>
      <Sign name="btnNotice" src="btn_gonggao" text="公告" y={33} />
      <Sign name="btnAccount" src="btn_zhanghao" text="切换账号" y={122} />
      <Sign name="btnExit" src="btn_tuichu" text="退出" y={212} />
    </box>
    <Sign name="btnAge" src="btn_shiling" text="适龄提示" x={24} y={33} />

    <picture src="server/heroes.png" centerX={0} centerY={-5} />
    <column fill justify="end" gap={22} padding={[0, 40, 36, 40]}>
      <button name="btnSelect" kind="wood" src="ui/plate.png" sizeGrid="18,18,18,18" width={560} height={76}>
        <row fill gap={12} padding={[0, 120, 0, 24]}>
          <picture name="imgStatus" width={36} height={36} />
          <text name="txtName" size={26} fill shrink />
        </row>
        <text text="换区" size={22} color="#ffdf8e" right={24} centerY={0} />
      </button>
      <button name="btnEnter" label="进入游戏" width={320} height={86} />
      <row name="boxConsent" ground="plate" gap={4} closes>
        <check name="btnAgree" label="我已阅读并同意" />
        <text name="txtUser" text="《用户协议》" size={22} color="#ffdf8e" />
        <text text="和" size={22} />
        <text name="txtPrivate" text="《隐私政策》" size={22} color="#ffdf8e" />
      </row>
      <text
        name="txtLegal"
        size={20}
        color="text"
        stroke={0}
        lines={3}
        align="center"
        text="抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。"
      />
    </column>
  </page>,
);
