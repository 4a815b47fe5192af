/*
 * Builds the layout of the main screen out of four small pieces, which turn their props into named
 * pictures, texts, dots and buttons. Those names tie the layout to `MainPanel`, which reads them
 * from `ui` and fills in texts, bar widths and visibility. Many are put together from a prefix and
 * a prop, so `lockShop` or `peopleCount` stands nowhere in full, and renaming a prop value renames
 * several controls at once. The sample texts and hidden pictures here are just the starting state;
 * what the player sees is set when the screen shows.
 */
import { scene } from '#scene';
import { TaskBox } from './taskPiece';

/**
 * A gauge has two names, since `MainPanel` handles its parts and its tap separately: `name` serves
 * the parts inside, `box` the whole.
 */
interface FullnessProps {
  /**
   * Names the bar itself and, with an ending, the count and the sign for full: `people` gives
   * `people`, `peopleCount` and `peopleFull`. It also picks the bar's colour, blue for `people`
   * and jade otherwise.
   */
  name: 'people' | 'land';
  /**
   * The control that takes the tap: `btnKry` and `boxLand` each get a click handler in
   * `MainPanel.onFirst`.
   */
  box: string;
  /**
   * A whole path with its ending, unlike the `src` of a `Feature`, which gets `main/` and `.png`
   * added.
   */
  icon: string;
  /**
   * Left edge within `boxHead`. A gauge is 140 wide, so the one at 438 ends at 578, just over the
   * start of the next at 576, and that one ends at 716 on a screen of 720.
   */
  x: number;
}

/** How full the city is of something. The filling is 133 wide when there is no room left. */
const Fullness = ({ name, box, icon, x }: FullnessProps) => (
  <box name={box} x={x} y={62} width={140} height={64}>
    <component type="ScaleButton" />
    <bar name={name} kind={name === 'people' ? 'blue' : 'jade'} x={5} y={6} width={133} height={28} />
    <picture src={icon} x={-6} y={-4} width={40} height={40} />
    <text name={`${name}Count`} x={32} y={7} width={104} align="center" size={20} bold sample="0" shrink />
    <picture name={`${name}Full`} src="main/full.png" sizeGrid="0,12,0,12" x={94} y={-10} width={46} visible={false}>
      <text text="已满" size={20} y={-2} width={46} align="center" stroke={0} />
    </picture>
  </box>
);

/** A compartment of the shelf over the menu. */
const Feature = ({ name, src, label, width }: { name: string; src: string; label: string; width: number }) => (
  <button name={`btn${name}`} kind="wood" src="main/shelf.png" sizeGrid="0,30,0,30" width={width} height={84}>
    <picture name={`icon${name}`} src={`main/${src}.png`} y={6} centerX={0} />
    <text text={label} size={20} bold y={52} width={width} align="center" shrink />
    <picture name={`lock${name}`} src="ui/lock.png" centerX={16} y={24} scaleX={0.6} scaleY={0.6} visible={false} />
    <dot name={`red${name}`} right={4} y={3} visible={false} />
  </button>
);

/**
 * Both buttons lie at the same spot in the box, so they are meant to take turns; the layout itself
 * doesn't choose which one shows.
 */
interface ToggleProps {
  /**
   * Keeps the names of the two toggles apart on one page: left out it gives `boxToggle` and
   * `btnIconHide`, with 1 it gives `boxToggle1` and `btnIcon1Hide`.
   */
  n?: 1;
  /**
   * Counted from the corner box around it. In `topRight`, 48 plus the width of 64 makes 112, the
   * full width of that box, so the toggle ends flush with the screen's right edge.
   */
  x: number;
  /**
   * A bare picture name: `left` becomes `main/left.png`. The toggle at the right swaps the
   * pictures of `hide` and `show`.
   */
  hide: string;
  show: string;
  /**
   * The dot's full name, to which `n` adds nothing, so each toggle has to bring its own. The dot
   * is a child of the show button and disappears along with it.
   */
  red: string;
}

/** Pushes event icons aside, and brings them back. */
const Toggle = ({ n, x, hide, show, red }: ToggleProps) => (
  <box name={`boxToggle${n ?? ''}`} x={x} y={-8} width={64} height={64} mouseThrough>
    <button name={`btnIcon${n ?? ''}Hide`} src={`main/${hide}.png`} x={0} y={0} />
    <button name={`btnIcon${n ?? ''}Show`} src={`main/${show}.png`} x={0} y={0}>
      <dot name={red} right={4} y={4} visible={false} />
    </button>
  </box>
);

/** A value of the player with its sign. */
const Value = ({ name, icon, y }: { name: string; icon: string; y: number }) => (
  <fragment>
    <picture src={`commonpanel/${icon}.png`} x={181} y={y} width={28} height={28} />
    <text name={name} x={211} y={y} size={20} bold width={72} color="#ffe27a" sample="1" shrink />
  </fragment>
);

/**
 * Positions add up through the parents: `boxTop` starts at 126 and `boxHead` at -126 inside it,
 * which puts the head at the very top of the screen. The shelf over the menu is two boxes that
 * must meet: 83 + 83 + 82 + 82 fills the 330 of `boxLeft`, five times 78 fills the 390 of
 * `boxRight`, and together they make 720. A further `Feature` means sharing out these widths
 * again, and its name must match an entry of `entrances`, from which `MainPanel` derives the
 * button, icon, lock and dot.
 */
export default scene(
  'main/MainPanel',
  <page mouseThrough>
    <picture src="main/shade.png" x={0} y={-140} width={720} height={400} mouseEnabled={false} />

    <box name="topLeft" x={0} y={124} width={600} height={290} mouseThrough>
      <box name="boxYyIcons" x={57} y={56} width={532} height={230} mouseThrough>
        <button name="btnMore" src="main/more.png" visible={false}>
          <picture src="main/nameplate.png" sizeGrid="0,12,0,12" centerX={0} y={83} width={64} />
          <text name="txtMore" width={106} centerX={0} y={82} size={20} bold align="center" sample="更多" shrink />
          <dot name="redMore" right={0} y={-4} />
        </button>
      </box>
      <Toggle x={0} hide="left" show="right" red="redLeft" />
    </box>
    <box name="topRight" x={608} y={124} width={112} height={680} mouseThrough>
      <box name="boxSubyy1" x={0} y={56} width={112} height={620} mouseThrough />
      <Toggle n={1} x={48} hide="right" show="left" red="redRight" />
    </box>

    <box name="boxTop" x={0} y={126} width={720} height={0} mouseThrough>
      <box name="boxHead" x={0} y={-126} width={720} height={120} mouseThrough>
        <picture src="main/wing.png" sizeGrid="30,30,38,30" x={44} y={4} width={260} height={110} />
        <head name="head" x={2} y={5} />
        <text name="txtHeroName" x={112} y={10} width={180} size={24} bold sample="主公" shrink />
        <button name="boxLevel" src="main/level.png" x={110} y={43}>
          <text name="txtLevel" size={20} bold x={5} y={17} width={58} align="center" sample="99" shrink />
        </button>
        <Value name="txtPower" icon="icon_zhangli" y={44} />
        <Value name="txtFlower" icon="icon_fangrong" y={74} />
        <picture src="main/wing.png" sizeGrid="30,30,38,30" x={416} y={4} width={300} height={110} />
        <money name="jinbi" type="ZUANSHI" x={440} y={10} />
        <box name="btnJingJi" x={582} y={0} width={130} height={64}>
          <component type="ScaleButton" />
          <picture src="common/yuanbao_bg.png" sizeGrid="0,30,0,30" x={0} y={10} width={130} height={44} />
          <picture src="main/output.png" x={-4} y={12} width={40} height={40} />
          <text name="txtTotalWorth" x={36} y={18} width={88} align="center" size={20} sample="0" shrink />
        </box>
        <Fullness name="people" box="btnKry" icon="equipment/913.png" x={438} />
        <Fullness name="land" box="boxLand" icon="equipment/918.png" x={576} />
      </box>
      <box name="btnPromotion" x={280} y={-122} width={160} height={164}>
        <component type="ScaleButton" />
        <picture src="main/crest.png" x={0} y={0} />
        <picture name="imgPromotionBar" src="main/progress.png" x={6} y={6} anchorX={0.5} anchorY={0.5} rotation={125} />
        <picture name="imgSex" x={30} y={28} width={100} height={100} />
        <picture src="main/rim.png" x={0} y={0} />
        <picture src="main/ribbon.png" x={-8} y={122}>
          <text name="txtName" y={6} width={176} align="center" size={20} bold sample="主公" />
        </picture>
        <dot name="imgPromotionRed" right={8} y={8} />
      </box>
    </box>

    <box name="boxCaiji" x={540} y={440} width={200} height={280} visible={false}>
      <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={200} height={280} />
      <column x={14} y={14} gap={8}>
        <stock type="SHIWU" />
        <stock type="TIEKUANG" />
        <stock type="MUCAI" />
        <stock type="TONGKUANG" />
        <stock type="SHITOU" />
      </column>
    </box>

    <box name="boxFoot" x={0} bottom={112} width={720} height={300} mouseThrough>
      <TaskBox x={8} bottom={158} />
      <node type="chat/ChatItem" name="boxChat" x={8} bottom={90} />

      <box name="onlineIconBox" x={620} bottom={188} width={92} height={104} visible={false}>
        <component type="ScaleButton" />
        <picture src="main/gift.png" x={4} y={0} />
        <box name="onlineEff" x={46} y={42} width={0} height={0} />
        <picture name="onlineIcon" x={20} y={16} width={52} height={52} />
        <text name="txtOnlineNum" x={6} y={52} width={74} align="right" size={20} bold sample="0" />
        <picture src="main/clock.png" sizeGrid="0,12,0,12" x={0} y={78} width={92} />
        <text name="txtTime" y={78} width={92} align="center" size={20} color="#bff3a4" sample="0" />
        <dot name="onlineRed" right={2} y={-2} />
      </box>
      <button name="btnWish" src="main/wishdisc.png" x={624} bottom={92}>
        <picture src="main/nameplate.png" sizeGrid="0,12,0,12" x={14} y={64} width={56} />
        <text text="祝福" size={20} bold y={62} width={84} align="center" />
        <dot name="redWish" right={2} y={-2} visible={false} />
      </button>
      <button name="btnBag" src="main/bagdisc.png" x={424} bottom={92}>
        <picture src="main/nameplate.png" sizeGrid="0,12,0,12" x={14} y={64} width={56} />
        <text text="背包" size={20} bold y={62} width={84} align="center" />
      </button>
      <button name="btnTuiJian" src="main/again.png" x={530} bottom={96} visible={false} />
      <button name="btnH5Download" src="main/download.png" x={436} bottom={184} visible={false} />
    </box>

    <box name="boxLeft" x={0} bottom={112} width={330} height={84} mouseThrough>
      <row gap={0} x={0} y={0}>
        <Feature name="Shop" src="shop" label="商城" width={83} />
        <Feature name="ChengJiu" src="tasks" label="任务" width={83} />
        <Feature name="FengDi" src="fief" label="封地" width={82} />
        <Feature name="XunShi" src="tour" label="巡察" width={82} />
      </row>
    </box>
    <box name="boxRight" x={330} bottom={112} width={390} height={84} mouseThrough>
      <row gap={0} x={0} y={0}>
        <Feature name="GuWen" src="advisors" label="幕僚" width={78} />
        <Feature name="QianZhuang" src="bank" label="钱庄" width={78} />
        <Feature name="Rank" src="rank" label="排行" width={78} />
        <Feature name="Friend" src="friends" label="好友" width={78} />
        <Feature name="Mail" src="mail" label="邮件" width={78} />
      </row>
    </box>
  </page>,
);
