/*
 * Describes the game's screens as trees of layout elements, one scene for each path under the
 * shared folder. Three small item scenes come first, and the pages place them again and again
 * through nodes that give the item's path as their type. The name on an element is the handle by
 * which the controls and the tests reach it, so renaming one here breaks code elsewhere without
 * any change to the picture. Popups are part of their page and start invisible; the page's control
 * has to show them. Lists hold a single cell as a template, and their contents are filled in at
 * run time.
 */
import { scene } from '#scene';
import { folder, Money, Skip, Within } from './parts';

/**
 * The star row at the foot of a hero's picture, written as a list with one template cell, so that
 * the number of stars is decided by whoever fills it. The first argument is the step from star to
 * star, the second the size of the star itself, and the two need not agree. With 19 and 22 each
 * star reaches 3 pixels into the next cell, which packs them closely on the small item; with 38
 * and 34 there are 4 pixels to spare. Five stars, the most a hero has, take 95 of 116 pixels there
 * and 190 of 200 on the card.
 */
const stars = (size: number, height: number) => (
  <list name="starList" horizontal gap={0} height={height} centerX={0} bottom={6}>
    <box width={size} height={height}>
      <picture src="common/icon_xingxing.png" width={height} height={height} />
    </box>
  </list>
);

/** One of the ways that lead from home. */
const Way = ({ name, of, label }: { name: string; of: string; label: string }) => (
  <column width={150} gap={2}>
    <button name={name} src={`${folder}/home/${of}.png`} />
    <text text={label} bold outlined width={150} align="center" shrink />
  </column>
);

/**
 * Shows an amount of ingots beside their icon, above a button that spends them. The number is only
 * printed: nothing is charged from here, so a new price has to be changed in the code that takes
 * the ingots as well, or the page will promise something else than it takes. The tests hold the
 * same two amounts, 220 for one hero and 2000 for ten, and expect exactly those to leave the
 * balance. Ten single draws would come to 2200, so the larger button saves 200. The amount is
 * turned into a string because the text element is given strings throughout.
 */
const Price = ({ cost }: { cost: number }) => (
  <row gap={6}>
    <picture src={`${folder}/home/ingot.png`} width={36} height={36} />
    <text text={String(cost)} bold />
  </row>
);

/**
 * Later children lie over earlier ones, and several scenes rely on it: the popups stand after the
 * content of their page, and the cover of a hero card after its face, which also starts invisible.
 * The node types spell out the folder's path instead of using the constant, so both must change
 * together if the folder moves. Names with a number at the end, such as star1 to star3, wBtn1 to
 * wBtn4 and cost1 to cost4, are built in loops that count from one, while list cells are counted
 * from zero. The guide plates of the fight ignore the mouse because they cover part of the board.
 */
export default [
  scene(
    `${folder}/item/HeroItem`,
    <box width={116} height={140}>
      <picture name="heroBg" src={`${folder}/common/img_item_bg.png`} x={4} y={0} />
      <picture name="heroIcon" x={8} y={4} width={100} height={100} />
      <picture name="eleIcon" x={0} y={-4} width={36} height={36} />
      <text name="heroNum" size={22} bold outlined right={12} y={78} width={60} align="right" />
      {stars(19, 22)}
    </box>,
  ),
  scene(
    `${folder}/item/HeroCardItem`,
    <box width={200} height={290} mouseEnabled>
      <box name="cardBox" width={200} height={290} anchorX={0.5} anchorY={0} centerX={0} y={0} visible={false}>
        <picture src={`${folder}/common/card.png`} x={0} y={0} />
        <picture name="heroIcon" x={12} y={14} width={176} height={200} />
        <picture name="eleIcon" x={14} y={16} />
        <text name="heroName" bold color="text" stroke={0} width={176} align="center" centerX={0} y={212} shrink />
        {stars(38, 34)}
      </box>
      <picture name="cardNull" src={`${folder}/common/cover.png`} x={0} y={0} />
    </box>,
  ),
  scene(
    `${folder}/item/ChapterItem`,
    <box ground="row" width={212} height={262} mouseEnabled>
      <picture name="land" src={`${folder}/chapter/land1.png`} x={10} y={10} />
      <text name="level" size={40} bold outlined x={22} y={14} width={70} />
      <row gap={6} x={0} y={198} width={212} justify="center">
        {[1, 2, 3].map(star => (
          <picture name={`star${star}`} src="common/icon_xingxing.png" width={44} height={44} />
        ))}
      </row>
    </box>,
  ),

  scene(
    `${folder}/pages/Login`,
    <page>
      <picture src={`${folder}/start/bg.jpg`} centerX={0} centerY={0} />
      <column fill justify="between" padding={[170, 40, 190, 40]}>
        <column gap={16}>
          <text text="招贤立业" size={92} bold outlined stroke={10} width={680} align="center" shrink />
          <text text="招英雄，治封地，除妖魔" size={28} bold outlined width={640} align="center" shrink />
        </column>
        <button name="startBtn" label="开始游戏" width={300} height={92} />
      </column>
    </page>,
  ),

  scene(
    `${folder}/pages/Home`,
    <page>
      <picture src={`${folder}/home/bg.jpg`} centerX={0} centerY={0} />
      <column fill padding={[20, 24, 30, 24]} justify="between">
        <row width={672} height={64} justify="start" gap={12}>
          <Money name="ingotNum" of="ingot" />
          <Money name="copperNum" of="copper" />
          <box fill height={64} />
          <button name="btnSkip" kind="wood" small label="跳过" width={120} visible={false} />
          <button name="helpBtn" src="common/btn_wenhao.png" />
        </row>
        <row width={672} justify="end">
          <Way name="libateBtn" of="libate" label="每日祭酒" />
        </row>
        <column gap={0}>
          <picture src={`${folder}/home/heroes.png`} />
          <column ground="dialog" width={640} gap={18} padding={[36, 40, 40, 40]}>
            <text text="招贤榜" kind="heading" size={34} />
            <text text="抽到的武将可以出征" color="soft" width={540} align="center" shrink />
            <row gap={24}>
              <column gap={8}>
                <Price cost={220} />
                <button name="oneBtn" kind="jade" label="招一位" width={250} />
              </column>
              <column gap={8}>
                <Price cost={2000} />
                <button name="tenBtn" label="招十位" width={250} />
              </column>
            </row>
          </column>
        </column>
        <row width={672} justify="between">
          <Way name="bagBtn" of="bag" label="武将" />
          <Way name="expeditionBtn" of="expedition" label="远征" />
          <Way name="manorBtn" of="manor" label="封地" />
          <Way name="chapterBtn" of="chapter" label="除妖" />
        </row>
      </column>

      <Within name="libateBox" top={0}>
        <frame title="每日祭酒" close={false} width={560} gap={24}>
          <text text="敬天一杯酒，今日得" width={460} align="center" shrink />
          <row gap={20}>
            <row gap={6}>
              <picture src={`${folder}/home/ingot.png`} />
              <text text="2000" kind="heading" />
            </row>
            <row gap={6}>
              <picture src={`${folder}/home/copper.png`} />
              <text text="50000" kind="heading" />
            </row>
          </row>
          <button name="startLibateBtn" kind="jade" label="领取" />
        </frame>
      </Within>
      <Within name="helpBox" top={0}>
        <frame title="玩法" close="closeBtn" width={640} gap={20}>
          {[
            ['bag', '用元宝招募武将，越稀有星越多。'],
            ['expedition', '派武将远征，十分钟后带回元宝。'],
            ['manor', '封地每分钟产出铜钱和元宝，越高越多。'],
            ['chapter', '推着妖怪打，花费越少，星越多。'],
          ].map(([of, text]) => (
            <row gap={18} width={540}>
              <picture src={`${folder}/home/${of}.png`} width={88} height={88} />
              <text text={text} fill lines={2} valign="middle" />
            </row>
          ))}
        </frame>
      </Within>
      <Within name="bg2" top={0}>
        <fragment />
      </Within>
      <box name="oneBox" x={0} y={0} right={0} bottom={0} visible={false}>
        <node
          type="MiniGame/hangUpGame/item/HeroCardItem"
          name="oneItem"
          width={200}
          height={290}
          anchorX={0.5}
          anchorY={0.5}
          scaleX={1.6}
          scaleY={1.6}
          centerX={0}
          centerY={-60}
        />
        <text text="点牌翻开" size={28} bold outlined centerX={0} centerY={-350} />
        <box name="awardBox" width={300} height={90} centerX={0} centerY={280} visible={false}>
          <button name="oneOkBtn" kind="jade" label="收入麾下" />
        </box>
      </box>
      <box name="tenBox" x={0} y={0} right={0} bottom={0} visible={false}>
        <text text="点牌翻开" size={28} bold outlined centerX={0} centerY={-440} />
        <box name="heroBox" width={720} height={760} centerX={0} centerY={-20}>
          {Array.from({ length: 10 }, (_, i) => {
            // Ten cards do not fit side by side, so they stand in rows of three, four and three.
            // Indexes 0 to 2 belong to row 0, 3 to 6 to row 1, and 7 to 9 to row 2. The row also
            // gives the height, at 252 pixels for each. A card of 290 scaled by 0.82 is about 238
            // high, which leaves some 14 pixels between rows, and the last one ends near 742 in a
            // box of 760. The cards must remain the only children of heroBox, because its children
            // are walked through as the ten cards, in this order.
            const row = i < 3 ? 0 : i < 7 ? 1 : 2;
            // The card's position within its row, counted from zero: its index less the index of
            // the first card in that row. Card 5 is in row 1, which starts at 3, so its place is
            // 2, the third from the left. Card 7 opens the last row and gets 0. The three starting
            // indexes repeat the limits used for the row above and the sums of the counts below
            // (0, then 3, then 3 + 4), so another arrangement means changing all three lines
            // together. If one of them is forgotten, cards land on top of each other or outside
            // the box.
            const place = i - [0, 3, 7][row];
            // How many cards share the row, needed to centre it. Each card gets 174 pixels, so a
            // row starts 87 for every card left of 360, the middle of the box. A scaled card is
            // 164 wide, and the 5 added to x is half of the 10 that remain. Three cards start at
            // 360 - 261 + 5 = 104, then 278 and 452, and end at 616, with 104 free on both sides.
            // Four cards start at 17 and end at 703, with 17 free on both sides. This holds as
            // long as the cards scale from their left edge, so they are given no anchor.
            const count = [3, 4, 3][row];
            return (
              <node
                type="MiniGame/hangUpGame/item/HeroCardItem"
                width={200}
                height={290}
                scaleX={0.82}
                scaleY={0.82}
                x={360 - count * 87 + place * 174 + 5}
                y={row * 252}
              />
            );
          })}
        </box>
        <box name="tenAwardBox" width={300} height={90} centerX={0} centerY={440} visible={false}>
          <button name="tenOkBtn" kind="jade" label="收入麾下" />
        </box>
      </box>
    </page>,
  ),

  scene(
    `${folder}/pages/Bag`,
    <fullscreen title="武将" close="backBtn" padding={0}>
      <folder tabs={<tabs name="bagTab" labels="全部" />}>
        <list name="heroList" columns={5} gap={14} width={636} fill empty="还没有武将，先去招贤榜招募">
          <node type="MiniGame/hangUpGame/item/HeroItem" />
        </list>
      </folder>
      <Skip />
    </fullscreen>,
  ),

  scene(
    `${folder}/pages/Expedition`,
    <fullscreen title="远征" close="backBtn">
      <list name="expeditionList" width={664} fill gap={16}>
        <box ground="row" width={664} height={170} mouseEnabled>
          <picture name="itemBg" x={10} y={8} />
          <text name="boutText" size={22} bold outlined x={30} y={22} width={200} />
          <text name="nameText" size={32} bold outlined x={30} y={54} width={400} shrink />
          <row x={30} y={104} gap={6} height={40}>
            <picture src={`${folder}/home/copper.png`} width={34} height={34} />
            <text name="copperNum" size={24} bold outlined width={260} />
          </row>
          <column x={514} y={8} width={140} height={150} gap={8} justify="center">
            <text name="timeText" kind="heading" color="jade" width={140} align="center" />
            <text name="timeTips" size={22} bold width={138} height={60} align="center" lines={2} valign="middle" shrink />
          </column>
        </box>
      </list>
      <Skip />
      <Within name="eAwardBox">
        <frame title="远征归来" close="eCloseBtn" width={520} gap={20}>
          <picture name="tipText" src={`${folder}/expedition/img_box.png`} width={225} height={195} />
          <button name="eOkBtn" kind="jade" label="领取" />
        </frame>
      </Within>
      <Within name="dispatchBox">
        <frame title="派遣武将" close="closeBtn" width={700} gap={14} padding={[64, 30, 34, 30]}>
          <list name="disHeroList" width={620} height={140} columns={5} gap={10}>
            <node type="MiniGame/hangUpGame/item/HeroItem" />
          </list>
          <column ground="inset" width={640} padding={[16, 10, 10, 10]}>
            <list name="heroList" columns={5} gap={8} width={612} height={440} empty="没有空闲的武将，先去招贤榜招募">
              <node type="MiniGame/hangUpGame/item/HeroItem" />
            </list>
          </column>
          <button name="expditionBtn" label="出征" />
        </frame>
      </Within>
    </fullscreen>,
  ),

  scene(
    `${folder}/pages/Manor`,
    <fullscreen title="封地" close="backBtn">
      <list name="manorList" width={664} fill gap={16}>
        <row ground="row" width={664} height={170} gap={18}>
          <picture name="itemIcon" width={150} height={130} />
          <column fill gap={8} align="start">
            <text name="lvText" kind="heading" width={280} shrink />
            <column name="tipBox" gap={4} align="start">
              <text name="copperTip" color="soft" width={280} shrink />
              <text name="goldTip" color="soft" width={280} shrink />
            </column>
          </column>
          <box width={160} height={120}>
            <text name="tipText" kind="heading" color="jade" width={160} align="center" centerX={0} centerY={0} shrink />
            <button name="clickItem" kind="jade" small label="解锁" width={150} centerX={0} centerY={0} />
            <picture name="lock" src={`${folder}/common/lock.png`} centerX={0} centerY={0} />
          </box>
        </row>
      </list>
      <Skip />
      <Within name="unlockBox">
        <frame title="解锁封地" close="closeBtn" width={560} gap={22}>
          <picture name="lvIcon" width={225} height={195} />
          <text name="desText" width={460} align="center" lines={2} />
          <button name="okBtn" label="确认" />
        </frame>
      </Within>
    </fullscreen>,
  ),

  scene(
    `${folder}/pages/Chapter`,
    <fullscreen title="除妖" close="backBtn">
      <list name="chapterList" columns={3} width={664} fill gap={14}>
        <node type="MiniGame/hangUpGame/item/ChapterItem" />
      </list>
      <Skip />
    </fullscreen>,
  ),
  scene(
    `${folder}/pages/Fight`,
    <fullscreen title="除妖" close="backBtn" gap={10} padding={[12, 24, 20, 24]}>
      <row width={672} height={48} justify="between">
        <text name="level" size={30} bold outlined width={190} />
        <text name="tips" size={22} bold outlined width={470} align="right" shrink />
      </row>
      <box width={652} height={652} ground="plate">
        <list name="mapList" columns={7} gap={0} x={11} y={11} width={630} height={630}>
          <picture name="imgCell" width={90} height={90} />
        </list>
        <column
          name="guideDlg"
          ground="plate"
          x={11}
          y={11}
          width={440}
          height={100}
          anchorX={0.5}
          anchorY={1}
          padding={[4, 14, 6, 14]}
          mouseEnabled={false}
          visible={false}
        >
          <row gap={8}>
            <column gap={6}>
              <text name="guide1" size={22} width={264} align="center" shrink />
              <text name="guide2" size={22} bold width={264} align="center" shrink />
            </column>
            <picture name="guide3" width={135} height={90} />
          </row>
        </column>
        <row name="guideTop" ground="pill" width={560} height={80} centerX={0} y={270} mouseEnabled={false} visible={false}>
          <text name="guide4" size={32} bold width={500} align="center" shrink />
        </row>
      </box>
      <row gap={10} width={672}>
        {[1, 2, 3, 4].map(weapon => (
          <button name={`wBtn${weapon}`} src="ui/plate.png" sizeGrid="18,18,18,18" width={160} height={148}>
            <picture src={`${folder}/fight/img_weapon_${weapon}.png`} centerX={0} y={8} />
            <row gap={4} centerX={0} y={106}>
              <picture src={`${folder}/home/ingot.png`} width={32} height={32} />
              <text name={`cost${weapon}`} bold width={44} sample="50" />
            </row>
          </button>
        ))}
      </row>
      <box width={672} fill>
        <button name="refreshBtn" src={`${folder}/fight/refresh.png`} x={20} centerY={0} />
        <button name="upBtn" src={`${folder}/fight/up.png`} centerX={0} centerY={-52} />
        <button name="downBtn" src={`${folder}/fight/down.png`} centerX={0} centerY={52} />
        <button name="leftBtn" src={`${folder}/fight/left.png`} centerX={-112} centerY={0} />
        <button name="rightBtn" src={`${folder}/fight/right.png`} centerX={112} centerY={0} />
      </box>
      <Skip />
    </fullscreen>,
  ),

  scene(
    `${folder}/pages/Result`,
    <dialog title="战果" close={false} width={640} gap={16}>
      <row gap={10}>
        <text name="allText" kind="heading" width={190} align="right" shrink />
        <picture src={`${folder}/home/ingot.png`} />
        <text name="allCost" kind="heading" color="red" width={90} sample="500" />
      </row>
      {[1, 2, 3].map(star => (
        <row name={`box${star}`} ground="row" width={540} height={86} gap={10}>
          <row width={150} gap={2} justify="start">
            {Array.from({ length: star }, () => (
              <picture src="common/icon_xingxing.png" width={44} height={44} />
            ))}
          </row>
          <text name={`starText${star}`} width={180} align="right" shrink />
          <text name={`starCost${star}`} bold width={70} sample="500" />
          <box width={50} height={50}>
            <picture name={`hook${star}`} src="grid/image_gou.png" centerX={0} centerY={0} />
          </box>
        </row>
      ))}
      <row gap={16}>
        <button name="exitBtn" kind="wood" label="返回" width={170} />
        <button name="refreshBtn" kind="jade" label="再战" width={170} />
        <button name="nextBtn" label="下一回" width={170} />
      </row>
    </dialog>,
  ),
];
