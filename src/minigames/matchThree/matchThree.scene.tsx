/*
 * Lays out the card and the five screens as named trees. The code reaches the parts by those
 * names: `this.ui.parentBox` in a panel, or `childNamed('icon')` within a button, so a name
 * changed here must change there too. Several sizes are tied to numbers elsewhere: the card to
 * CARD, the tray to seven card widths, and the pictures to the sizes they are drawn in. Some
 * labels repeat rules of the code as plain text, such as the 12 stamina for a start and the three
 * cards moved out by a revival.
 */
import { scene } from '#scene';

/**
 * Part of each scene's name as well as of the picture paths. The panels ask for their view by the
 * same prefix, which ThreeEliminatePage exports, so the two must stay equal or a panel won't find
 * its scene.
 */
const folder = 'MiniGame/threeEliminate';

/**
 * Hidden at first: onShow in ThreeEliminatePage hands it to offerExit together with the time at
 * which the start screen was built. The page type requires a btnSkip in its view, so a new screen
 * built on that class needs one as well. Where it is used it sits in a box of 120 by 64, which
 * keeps its place in the row while the button is hidden. The result dialog is a plain Panel and
 * has none.
 */
const Skip = () => <button name="btnSkip" kind="wood" small label="跳过" width={120} x={0} y={0} visible={false} />;

/**
 * One of the three prop buttons under the tray. The name goes to the button itself, which the game
 * panel reads as item1 to item3; the picture and the number inside carry the same names in all
 * three, so showState looks them up from their own button. The measures follow the drawn plate of
 * 196 by 100: the icon covers 16 to 88, and the texts go from there to 182, just inside the gold
 * frame that ends at 187.
 */
const Prop = ({ name, label }: { name: string; label: string }) => (
  <button name={name} src={`${folder}/Game/prop.png`}>
    <picture name="icon" x={16} y={14} width={72} height={72} />
    <text text={label} bold outlined x={88} y={16} width={94} align="center" shrink />
    <text name="num" size={28} bold color="#ffe27a" stroke={4} x={88} y={48} width={94} align="center" shrink sample="0" />
  </button>
);

/**
 * In the card the mask comes last and so dims both the face and its icon, and the face is anchored
 * at its middle, so that it swells evenly. On the game screen boardArea takes the height that is
 * left, and init sizes parentBox from it, so the 850 given there is only a start. selectBox is 665
 * wide, seven cards of 95, and its socket follows the board, so a card in flight passes above the
 * others. In the shop the names inside a row are those that the render handler fills.
 */
export default [
  scene(
    `${folder}/ThreeEliminateCardItem`,
    <box width={95} height={100}>
      <box name="face" width={95} height={100} anchorX={0.5} anchorY={0.5} centerX={0} centerY={0}>
        <picture src={`${folder}/Game/card.png`} x={0} y={0} />
        <picture name="icon" width={76} height={76} anchorX={0.5} anchorY={0.5} x={9} y={7} />
        <picture name="maskImage" src={`${folder}/Game/mask.png`} x={0} y={0} />
      </box>
    </box>,
  ),

  scene(
    `${folder}/ThreeEliminateLoginPanel`,
    <page>
      <picture src={`${folder}/Login/login_bg.jpg`} centerX={0} centerY={0} />
      <column fill padding={[24, 24, 90, 24]} justify="between">
        <row width={672} height={64} justify="start" gap={12}>
          <row ground="pill" width={210} height={52} gap={8} padding={[4, 6, 4, 12]}>
            <picture src={`${folder}/Public/gold.png`} width={36} height={36} />
            <text name="dp_num" bold fill shrink sample="1200" />
            <button name="btn_add" src="ui/add.png" width={48} height={48} />
          </row>
          <row ground="pill" width={170} height={52} gap={8} padding={[4, 18, 4, 12]}>
            <picture src={`${folder}/Public/stamina.png`} width={36} height={36} />
            <text name="sp_num" bold fill shrink sample="1200" />
          </row>
          <box fill height={64} />
          <box width={120} height={64}>
            <Skip />
          </box>
        </row>
        <column gap={16}>
          <text text="叠牌三消" size={92} bold outlined stroke={10} width={680} align="center" shrink />
          <text text="三张相同，一起消失" size={28} bold outlined width={640} align="center" shrink />
        </column>
        <box height={360} width={10} />
        <column gap={26}>
          <column gap={6}>
            <button name="btn_login" label="开始游戏" width={300} height={92} />
            <text text="消耗12体力" size={24} bold outlined width={400} align="center" shrink />
          </column>
          <row gap={26}>
            <button name="btn_shop" kind="wood" label="商店" width={200} />
            <button name="btn_bag" kind="wood" label="背包" width={200} />
          </row>
        </column>
      </column>
    </page>,
  ),

  scene(
    `${folder}/ThreeEliminateGamePanel`,
    <page>
      <picture src={`${folder}/Game/game_bg.jpg`} centerX={0} centerY={0} />
      <column fill padding={[20, 10, 24, 10]} gap={12}>
        <row width={672} height={64} justify="between" zOrder={1}>
          <button name="btn_back" kind="wood" small label="返回" width={120} />
          <text name="txtLevel" size={34} bold outlined width={300} align="center" sample="第1关" />
          <box width={120} height={64}>
            <Skip />
          </box>
        </row>
        <box name="boardArea" width={695} fill>
          <text
            name="txtRule"
            text="点没有被盖住的牌，放入下面的牌槽，三张相同就会消失。牌槽满了就输了。"
            size={28}
            bold
            outlined
            width={600}
            align="center"
            lines={3}
            centerX={0}
            y={40}
          />
          <text
            name="txtCleared"
            text="全部消除！"
            size={64}
            bold
            outlined
            width={640}
            align="center"
            centerX={0}
            centerY={0}
            shrink
          />
          <box name="parentBox" x={0} y={0} width={695} height={850} />
        </box>
        <picture src={`${folder}/Game/socket.png`}>
          <box name="selectBox" x={15} y={15} width={665} height={102} />
        </picture>
        <row gap={20}>
          <Prop name="item1" label="移出" />
          <Prop name="item2" label="撤销" />
          <Prop name="item3" label="洗牌" />
        </row>
      </column>
    </page>,
  ),

  scene(
    `${folder}/ThreeEliminateResultPanel`,
    <dialog title="牌槽满了" close={false} width={560} gap={18}>
      <picture src={`${folder}/Game/loss.png`} />
      <text text="用一个复活丹，移出三张牌继续？" width={460} align="center" lines={2} valign="middle" />
      <row gap={8}>
        <picture src={`${folder}/Public/revive.png`} width={48} height={48} />
        <text name="txtCount" bold width={80} sample="×10" />
      </row>
      <row gap={24}>
        <button name="btn_cancel" kind="wood" label="放弃" width={200} />
        <button name="btn_confirm" kind="jade" label="复活" width={200} />
      </row>
    </dialog>,
  ),

  scene(
    `${folder}/ThreeEliminateShopPanel`,
    <fullscreen title="商店" close={false} src={`${folder}/Shop/shop_bg.png`} padding={[16, 24, 24, 24]} gap={14}>
      <row width={672} height={64} justify="start" gap={12}>
        <button name="btn_back" kind="wood" small label="返回" width={120} />
        <row ground="pill" width={170} height={52} gap={8} padding={[4, 18, 4, 12]}>
          <picture src={`${folder}/Public/gold.png`} width={36} height={36} />
          <text name="txtGold" bold fill shrink sample="1200" />
        </row>
        <box fill height={64} />
        <box width={120} height={64}>
          <Skip />
        </box>
      </row>
      <folder tabs={<tabs name="tab" width={200} labels="道具" />}>
        <list name="itemList" width={640} gap={12} fill enter="below">
          <row ground="row" width={640} height={150} gap={16} padding={[12, 18, 12, 18]}>
            <picture src={`${folder}/Shop/item_content.png`}>
              <picture name="icon" x={8} y={8} width={96} height={96} />
            </picture>
            <column fill gap={4} align="start">
              <text name="txtName" kind="heading" width={290} shrink sample="体力丹" />
              <text name="desc" size={22} width={290} lines={2} sample="增加" />
            </column>
            <column gap={6}>
              <row gap={6}>
                <picture src={`${folder}/Public/gold.png`} width={32} height={32} />
                <text name="title" bold width={60} sample="200" />
              </row>
              <button name="btnBuy" kind="jade" small label="购买" width={140} />
            </column>
          </row>
        </list>
      </folder>
    </fullscreen>,
  ),

  scene(
    `${folder}/ThreeEliminateBagPanel`,
    <fullscreen title="背包" close={false} src={`${folder}/Shop/shop_bg.png`} padding={[16, 24, 24, 24]} gap={14}>
      <row width={672} height={64} justify="between">
        <button name="btn_back" kind="wood" small label="返回" width={120} />
        <box width={120} height={64}>
          <Skip />
        </box>
      </row>
      <column ground="paper" width={672} padding={[28, 24, 28, 24]} gap={24}>
        <list name="list" width={588} rows={2} columns={4} gap={24}>
          <box width={129} height={128}>
            <picture src={`${folder}/Shop/item_content.png`} x={8} y={8} />
            <picture name="icon" x={16} y={16} width={96} height={96} />
            <picture name="imgChosen" src={`${folder}/Shop/chosen.png`} x={0} y={0} />
          </box>
        </list>
        <line width={600} />
        <box width={600} height={190}>
          <text name="txtEmpty" text="还没有道具，可在商店购买" width={560} align="center" centerX={0} y={60} lines={2} />
          <text name="itemName" kind="heading" width={400} align="center" centerX={0} y={0} shrink />
          <text name="itemDesc" width={560} align="center" centerX={0} y={44} lines={2} />
          <button name="btn_use" kind="jade" label="使用" width={220} centerX={0} bottom={0} />
        </box>
      </column>
      <box fill width={10} />
    </fullscreen>,
  ),
];
