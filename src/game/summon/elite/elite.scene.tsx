/*
 * Lays out three views of the elite summon: the page with the featured hero and the draw buttons,
 * the dialog for choosing a wished hero, and the dialog with the activity's details. Each scene is
 * registered under a path, which a panel passes to `view`, and each `name` becomes a field of that
 * panel's `ui`. A changed path or name therefore has to be changed in the panel as well. Texts and
 * pictures without content here, such as the hero's name or the prices, are left for the panels to
 * fill.
 */
import { scene } from '#scene';

/**
 * On the page, the background reaches past the edges on all sides: 672 + 24 + 24 makes it 720
 * wide, and 900 + 18 + 16 makes it 934 high. `txtFree` and `noFree` lie on top of each other in
 * one box of 310 by 44, so only one of them should be visible at a time; the box keeps its height
 * either way and the button below stays put. In the selection dialog, cells 142 high with gaps of
 * 10 need 3 × 142 + 2 × 10 = 446, so three full rows fit the scroll height of 470 and further ones
 * are reached by scrolling.
 */
export default [
  scene(
    'limitHero/LimitHeroPanel',
    <page width={672} height={900}>
      <box fill>
        <picture name="imgBg" src="limitHero/xssjl_bg.jpg" x={-24} right={-24} y={-18} bottom={-16} />
        <row x={0} right={0} y={0} justify="between">
          <row gap={10}>
            <button name="btnRule" src="common/btn_wenhao.png" />
            <button name="btnGailv" src="summon/odds.png" />
          </row>
          <row ground="pill" gap={8}>
            <text text="剩余时间" size={22} />
            <text name="txtTime" size={22} bold color="#ffe27a" width={150} align="center" />
          </row>
          <button name="btnShiwan" src="summon/try.png">
            <text text="试用" size={20} bold x={-8} y={48} width={80} align="center" shrink />
          </button>
        </row>

        <button name="btnWish" src="summon/wish.png" x={0} y={300}>
          <text text="心仪" size={20} bold x={-8} y={48} width={80} align="center" shrink />
        </button>

        <box name="rolePanel" x={96} right={96} y={150} bottom={250}>
          <picture src="heroSystem/platform.png" centerX={0} bottom={-40} />
          <figure name="roleLh" centerX={0} bottom={16} width={340} height={440} size={1.43} shadow={false} />
        </box>
        <box name="boxName" x={0} y={84} width={200} height={200}>
          <picture name="imgFrame" src="limitHero/zj_frame_ggdi.png" x={0} y={0} />
          <text name="txtName" x={4} y={18} width={180} align="center" size={38} bold color="#fff4d8" stroke={7} shrink />
          <row x={0} y={74} width={188} gap={8} justify="center">
            <picture name="imgJob" width={40} height={40} />
            <text name="txtCamp" size={30} bold sample="弓" />
          </row>
        </box>
        <column right={0} y={110} width={190} gap={6}>
          <text name="txtDes1" text="限时神将" size={28} bold width={190} align="center" shrink />
          <text name="txtDes2" text="十连必得" size={24} bold width={190} align="center" shrink />
          <text name="txtDes3" text="4星以上武将" size={24} bold width={190} align="center" shrink />
        </column>

        <row x={0} right={0} bottom={186} justify="between">
          <row gap={6} ground="pill" closes>
            <text text="必得此将还需" size={20} />
            <text name="txtCnt" size={26} bold color="#ffe27a" width={50} align="center" />
            <text text="次" size={20} />
          </row>
          <row name="cntBg" gap={8} ground="pill" mouseEnabled>
            <picture name="imgOwned" width={40} height={40} />
            <text name="txtOwned" size={26} bold width={90} align="center" />
          </row>
        </row>
        <row x={0} right={0} bottom={0} gap={30} align="end">
          <column gap={6} fill>
            <text name="txtFreeTime" size={22} bold width={300} align="center" />
            <box width={310} height={44}>
              <text name="txtFree" x={0} y={6} width={310} align="center" size={26} bold color="#8fe0ae" />
              <row name="noFree" x={0} y={0} width={310} gap={6} justify="center">
                <picture name="imgCostOne" width={42} height={42} />
                <text name="txtCostOne" size={26} bold sample="10" />
              </row>
            </box>
            <button name="btnCallOne" kind="red" label="招将1次" width={310} />
          </column>
          <column gap={6} fill>
            <row width={310} gap={6} justify="center">
              <picture name="imgCostTen" width={42} height={42} />
              <text name="txtCostTen" size={26} bold sample="10" />
            </row>
            <button name="btnCallTen" kind="red" label="招将10次" width={310} />
          </column>
        </row>
      </box>
    </page>,
  ),

  scene(
    'limitHero/LimitHeroSelectPanel',
    <dialog title="心仪武将" padding={[70, 40, 40, 40]} gap={16}>
      <row width={580} justify="start">
        <filters name="camps" by="camp" all strict />
      </row>
      <scroll name="panelHeroes" width={580} height={470} empty="暂无武将" />
      <actions width={560}>
        <button name="btnCancel" kind="wood" label="取消" width={220} />
        <button name="btnSure" kind="jade" label="确定" width={220} />
      </actions>
    </dialog>,
  ),

  scene(
    'limitHero/AbsHeroDetailPanel',
    <dialog title="活动详情">
      <box name="boxHeroes" width={574} height={130}>
        <node type="LineGrids" name="heros" x={0} y={6} width={110} height={110} />
      </box>
      <scroll width={574} height={420}>
        <rich name="txtDetails" grows width={570} leading={6} />
      </scroll>
    </dialog>,
  ),
];
