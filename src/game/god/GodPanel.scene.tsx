/*
 * Lays out the full screen of the gods: a folder with three tabs and, inside it, three boxes that
 * lie over one another. The order of the tab labels must match the tab numbers in the code, which
 * shows one box at a time and hides the others.
 */
import { scene } from '#scene';

/**
 * Just boxGod is visible at first. The gift, the one-key star button, the free prayer and the red
 * dot of the souls also start hidden and wait for the code to show them. boxLotus and boxMist are
 * empty because effects are played into them. In listGod four columns of 150 with gaps of 20 fill
 * the width of 660. A GodItem of 120 by 122 grows by 1.25 to 150 by 152.5, and from y 8 it ends at
 * 160.5, inside the cell height of 162.
 */
export default scene(
  'god/GodPanel',
  <fullscreen title="神仙" close="btnBack" help="btnHelp" padding={0} gap={0}>
    <folder padding={0} tabs={<tabs name="btnTab" width={640} labels="神仙,祈愿,图鉴" />}>
      <box fill>
        <column name="boxGod" fill gap={14} padding={[12, 24, 20, 24]}>
          <box width={700} height={330} clip>
            <picture src="god/pond.jpg" x={0} y={0} />
            <box name="boxLotus" x={-10} y={60} width={720} height={270} />
            <row ground="pill" x={16} y={14} closes>
              <text name="txtCount" size={24} bold sample="神仙 （12/12）" />
            </row>
            <button name="btnGift" src="heroSystem/gift.png" x={24} y={96} visible={false}>
              <text name="txtGift" size={20} bold x={-6} y={46} width={76} align="center" shrink />
            </button>
            <button name="btnSoul" src="god/soul.png" right={24} y={96}>
              <text text="神魂" size={20} bold x={-26} y={46} width={116} align="center" shrink />
              <dot name="redSoul" right={-4} y={-4} visible={false} />
            </button>
          </box>
          <list name="listGod" width={660} columns={4} gap={20} fill empty="暂无神仙" enter="below">
            <box width={150} height={162}>
              <node type="god/GodItem" name="item" x={0} y={8} scaleX={1.25} scaleY={1.25} />
            </box>
          </list>
          <box width={300} height={74}>
            <button name="btnOneKey" kind="jade" label="一键升星" width={300} x={0} y={0} visible={false} />
          </box>
        </column>

        <box name="boxPray" fill visible={false}>
          <picture name="imgPray" src="god/shrine.jpg" x={0} y={2} />
          <box name="boxMist" x={0} y={470} width={720} height={640} />
          <button name="btnRates" src="summon/odds.png" right={24} y={24} />
          <money name="money" x={24} y={28} />
          <column x={24} right={24} bottom={28} gap={18}>
            <row ground="pill" gap={10} width={640}>
              <check name="btnTen" label="十连祈愿" width={200} />
              <costs name="costs" width={180} />
              <text name="txtFree" size={24} bold outlined width={190} align="center" sample="免费3/3次" shrink />
            </row>
            <row gap={24} closes>
              <button name="btnAd" kind="jade" label="免费祈愿" width={250} visible={false} />
              <button name="btnPray" kind="red" label="祈愿" width={300} />
            </row>
          </column>
        </box>

        <column name="boxBook" fill padding={[24, 20, 20, 20]} visible={false}>
          <list name="listBook" width={680} gap={14} fill empty="暂无图鉴" enter="below">
            <box width={680} height={318}>
              <node type="god/GodBookItem" name="item" x={0} y={0} />
            </box>
          </list>
        </column>
      </box>
    </folder>
  </fullscreen>,
);
