/*
 * Lays out the two wheel pages and the record dialog as markup. Each scene is keyed by the path
 * that a panel passes to `view()`, and the names given here are fields which that panel reads from
 * its `ui`, so a name or path changed on one side has to change on the other. What the markup
 * shows is partly a first state: the panels set icons, texts, skins and visibility while they run.
 * `Way` and `Spin` are small pieces used inside the first scene.
 */
import { scene } from '#scene';
import type { Place } from '../../../../tools/scene/elements';
import { Records, SkipCover, WheelDisc } from './wheel';

/** A way to something else, with its name below. */
const Way = ({ name, src, label, ...place }: { name: string; src: string; label: string } & Place) => (
  <button name={name} src={`summon/wheel/${src}.png`} {...place}>
    <text text={label} size={20} bold x={-22} y={50} width={108} align="center" shrink />
  </button>
);

/**
 * `count` is only the ending of two names: "One" gives `imgOne` and `txtOne`, which `showCosts` of
 * XuyuanPanel fills with the coin's icon and the price, while `name` goes to the button unchanged.
 * The ending must therefore be One or Ten, spelled as there. The SGDraw scene does without this
 * piece, as its panel calls `init` and `updateMoney` on `moneyOne` and `moneyTen` instead.
 */
const Spin = ({ name, label, count }: { name: string; label: string; count: string }) => (
  <column gap={8} fill>
    <row gap={6}>
      <picture name={`img${count}`} width={40} height={40} />
      <text name={`txt${count}`} size={26} bold sample="10" />
    </row>
    <button name={name} kind="red" label={label} width={310} />
  </column>
);

/**
 * In the first scene `btnPutong` and `btnGaoji` lie on the same spot, because `showKind` leaves
 * just one of them visible. Its skins ending in _1 belong to the plain wheel; the panel puts the
 * kind in place of that number, so the better wheel gets image_bg_2.jpg. In SGDraw the background
 * and the skip cover reach 24 beyond each side of a page 672 wide, 720 in all, as wide as `imgBg`
 * above. Its disc is scaled to 0.88 with the anchor at 0.5, so it shrinks about its middle.
 */
export default [
  scene(
    'xuyuan/XuyuanPanel',
    <fullscreen close={false} padding={0}>
      <box fill>
        <picture name="imgBg" src="xuyuan/image_bg_1.jpg" centerX={0} centerY={0} width={720} height={1680} />
        <button name="btnBack" src="common/btn_fanhui.png" x={16} y={16} />
        <text
          name="txtKind"
          x={110}
          right={110}
          y={16}
          size={50}
          bold
          color="#ffe27a"
          stroke={9}
          align="center"
          sample="普通许愿"
          shrink
        />
        <button name="btnRule" src="common/btn_wenhao.png" right={16} y={18} />

        <row x={20} right={20} y={104} justify="between">
          <box name="boxClock" width={300} height={48}>
            <picture name="imgClock" src="xuyuan/djs_bg_1.png" x={0} y={0} width={300} height={48} />
            <text name="txtRefresh" x={10} width={280} centerY={0} align="center" size={24} bold shrink />
          </box>
          <row gap={10}>
            <row name="boxPrice" gap={4}>
              <picture src="equipment/102.png" width={36} height={36} />
              <text name="txtPrice" size={24} bold sample="1000" />
            </row>
            <button name="btnRefresh" small kind="wood" label="立即刷新" width={170} />
          </row>
        </row>

        <WheelDisc src="summon/wheel/disc.png" pointer="summon/wheel/pointer.png" centerX={0} centerY={-96} />

        <box name="boxSwitch" right={24} centerY={-350} width={64} height={84}>
          <Way name="btnPutong" src="plain" label="普通许愿" x={0} y={0} />
          <Way name="btnGaoji" src="better" label="高级许愿" x={0} y={0} />
          <dot name="redSwitch" right={-6} y={-6} visible={false} />
        </box>

        <row x={20} bottom={262} gap={24}>
          <Way name="btnRare" src="rare" label="稀有奖励" />
          <button name="btnShop" src="xuyuan/btn_duihuan_1.png">
            <text text="许愿商店" size={20} bold x={-16} y={50} width={96} align="center" shrink />
          </button>
          <Way name="btnSource" src="source" label="获取" />
        </row>
        <row right={20} bottom={284} gap={6} ground="pill">
          <picture name="imgOwned" width={44} height={44} />
          <text name="txtOwned" size={26} bold width={100} align="center" />
          <button name="btnAdd" src="ui/add.png" />
        </row>

        <Records line={32} x={20} right={20} bottom={144} />
        <row x={30} right={30} bottom={16} gap={40}>
          <Spin name="btnOne" label="许愿一次" count="One" />
          <Spin name="btnTen" label="许愿十次" count="Ten" />
        </row>
        <SkipCover x={0} right={0} />
      </box>
    </fullscreen>,
  ),

  scene(
    'yuying/shengong/draw/SGDraw',
    <page width={672} height={900}>
      <box fill>
        <picture src="zhuanpan/bg.jpg" x={-24} right={-24} y={-18} bottom={-16} />
        <row x={0} right={0} y={0} justify="between">
          <row gap={10}>
            <button name="btnRule" src="common/btn_wenhao.png" />
            <button name="btnInfo" src="summon/odds.png" />
          </row>
          <row ground="pill" gap={8}>
            <text text="剩余时间" size={22} />
            <text name="txtTime" size={22} bold color="#ffe27a" width={150} align="center" />
          </row>
          <row gap={10}>
            <button name="btnPreview" src="summon/wheel/rare.png" />
            <button name="btnRecord" src="summon/wheel/records.png" />
          </row>
        </row>
        <WheelDisc
          src="summon/wheel/moon.png"
          pointer="summon/wheel/arrow.png"
          centerX={0}
          centerY={-84}
          anchorX={0.5}
          anchorY={0.5}
          scaleX={0.88}
          scaleY={0.88}
        />
        <Records line={30} x={60} right={60} bottom={156} />
        <amount name="moneyOwned" right={0} bottom={256} />
        <row x={0} right={0} bottom={0} gap={30}>
          <column gap={8} fill>
            <amount name="moneyOne" />
            <button name="btnOne" kind="red" label="抽取一次" width={310} />
          </column>
          <column gap={8} fill>
            <amount name="moneyTen" />
            <button name="btnTen" kind="red" label="抽取十次" width={310} />
          </column>
        </row>
        <SkipCover x={-24} right={-24} />
      </box>
    </page>,
  ),

  scene(
    'xuyuan/XuyuanGetRecordDialog',
    <dialog title="抽奖记录">
      <log name="panelLog" width={574} height={560} empty="暂无记录" />
    </dialog>,
  ),
];
