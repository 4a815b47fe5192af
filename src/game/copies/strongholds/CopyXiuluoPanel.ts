/*
 * Drives the map of the strongholds and the sheet beneath it. Every view of a stronghold is a
 * question to the server: ask sends its number, the answer becomes the state, and onShow draws the
 * way and the chosen stronghold from it. Two numbers guide the drawing: nowLv, how far the player
 * has come, and lv, the stronghold being looked at. The panel owns the effects on the map and
 * disposes of them before drawing anew and on hiding. The answers for the two dialogs are passed
 * on from here as well.
 */
import { CombatDefine, HelpDefine, ItemDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, type Sprite, view } from '../../../engine';
import { type Handlers, handle, type ItemData, Msg } from '../../../net';
import {
  BagData,
  CenterBroadcast,
  CommonHelpPanel,
  CXSweepCntDailog,
  countdown,
  GridType,
  Panel,
  PanelDefine,
  PanelManager,
} from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { RewardSuccessPanel } from '../../summon/reveal/RewardSuccessPanel';
import { CXiuluoDiffPanel } from './CXiuluoDiffPanel';
import { CXiuluoRewardPanel } from './CXiuluoRewardPanel';
import { places } from './places';

type Answer = Parameters<Handlers['WeekActHandler']['GC_WEEKACT_POSUI_QUERY']>;

const { ITEM_SHIKONGCHIP: TICKET } = ItemDefine;
const { COMBAT_TYPE9 } = CombatDefine;
const numbers = [1, 2, 3, 4, 5, 6, 7] as const;
/**
 * One less than the strongholds: way 3 leads from 3 to 4.
 */
const ways = [1, 2, 3, 4, 5, 6] as const;
const difficulties: Record<number, string> = { 1: '先锋难度', 2: '精锐难度', 3: '无双难度', 4: '修罗难度' };
/**
 * The width of imgBar in the scene; both have to change together.
 */
const FULL_BAR = 416;
/** How far a name stands below the ground of its stronghold, and the mark of the present one above it. */
const NAME = 24;
const ABOVE = -100;
const EMBERS = 10496;
const HERE = 10495;
const ONWARD = 10522;
/** Where the ticket's sweep tells its rewards. */
const { PANEL_ID_85 } = PanelDefine;

/**
 * Gives names to the answer's values, which come by position, so their order here must be that of
 * the message. leftSec is a moment in milliseconds, not a span: an endTime of 60 becomes the time
 * 60,000 ms from now.
 */
const stateOf = (...[diff, lv, nowLv, free, endTime, hp, maxHp, monster, reward, useItem]: Answer) => ({
  diff,
  lv,
  nowLv,
  free,
  leftSec: Date.now() + endTime * 1000,
  hp,
  maxHp,
  monster,
  reward,
  useItem,
});

/** The week's seven strongholds, one behind the other. Only the last one that was reached can be fought. */
export class CopyXiuluoPanel extends Panel {
  static readonly instance = new CopyXiuluoPanel();
  uiClass = view('copy/xiuluo/CopyXiuluoPanel');
  override res = ['xiuluo'];

  /**
   * Unset until the first answer, which comes before the first onShow.
   */
  private state!: ReturnType<typeof stateOf>;
  private effects: Magic[] = [];

  /** Opens when the answer comes, on the stronghold that is to be fought. The answer may be the choice of a difficulty. */
  show(): void {
    // The same question is requested for both panels, as either of them may get the answer.
    CXiuluoDiffPanel.instance.request(() => this.ask(0));
  }

  GC_WEEKACT_POSUI_QUERY(...answer: Answer): void {
    // Must be set before showing, since onShow reads it.
    this.state = stateOf(...answer);
    this.showAnswer();
  }

  GC_WEEKACT_POSUISWEEP(reward: readonly ItemData[]): void {
    RewardSuccessPanel.instance.show(PANEL_ID_85, reward, 0, 0, '');
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    for (const number of numbers) ui[`bg${number}`].on(Event.CLICK, this, this.choose, [number]);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_27));
    ui.btnSweep.on(Event.CLICK, this, this.sweep);
    ui.btnFight.on(Event.CLICK, this, () => reach(features.ZZTeamShapePanel, editor => editor.show(COMBAT_TYPE9, '')));
    ui.btnAdd.on(Event.CLICK, this, this.buy);
    ui.btnReward.on(Event.CLICK, this, () => CXiuluoRewardPanel.instance.show(CXiuluoRewardPanel.XIANFENG));
    ui.itemBg.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(TICKET));
    ui.boxCenter.setGridType(GridType.HERO2);
    // The middle of the 640 wide box around it, so 320.
    ui.boxCenter.setCenterX(ui.boxCenter.parent!.width! / 2);
  }

  override onShow(): void {
    const { ui, state } = this;
    Utils.setItemIcon(ui.icon, TICKET);
    this.updataCnt();
    this.showWay();
    this.showStronghold();
    // When the time is up it asks with 0, as at opening, and not for the stronghold in view.
    countdown(ui.txtTime, state.leftSec, { words: '下个难度刷新：{1}', end: () => this.ask(0) });
  }

  override onHide(): void {
    this.dropEffects();
  }

  /** There are free fights again. */
  protected override onNewDay(): void {
    // Asks for the stronghold in view, so the new day does not move the player elsewhere.
    this.ask(this.state.lv);
  }

  /** Tickets in the bag. */
  updataCnt(): void {
    if (this.inStage()) this.ui.txtCnt.text = Utils.formatNumber(BagData.getCountByID(TICKET));
  }

  /** How far the player has come. */
  private showWay(): void {
    const { ui, state } = this;
    const { nowLv, lv } = state;
    for (const number of numbers) {
      // Includes the present one, which is reached but not yet taken.
      const isReached = number <= nowLv;
      const name = ui[`txtName${number}`];
      ui[`bg${number}`].skin = `res/image/com/xiuluo/icon_${isReached ? 'xuanguo' : 'weixuan'}.png`;
      name.color = isReached ? '#fff38b' : '#ffffff';
      // The picture of one that is still far is smaller.
      name.y = places[number - 1][1] + (isReached ? NAME : NAME - 15);
    }
    // A way is lit once the stronghold at its start is taken: with nowLv 3, ways 1 and 2 are lit
    // and 3 to 6 gray.
    for (const way of ways) ui[`imgLine${way}`].gray = way >= nowLv;
    ui.imgChosen.visible = lv <= nowLv;
    putAt(ui.imgChosen, lv);
    // The old effects go first; otherwise each new answer would lay another set over them.
    this.dropEffects();
    this.effects.push(Utils.playMagic(ui.bgTxBox, 360, 310, EMBERS, undefined, true));
    // Past the last stronghold nowLv is 8, for which places has no entry, so putAt must not be
    // called.
    ui.spCurIndex.visible = nowLv <= numbers.length;
    if (ui.spCurIndex.visible) {
      putAt(ui.spCurIndex, nowLv);
      this.effects.push(Utils.playMagic(ui.spCurIndex, 0, ABOVE, HERE, undefined, true));
    }
    // From the seventh no way leads on, and there is no imgLine7 to take the rotation from.
    ui.spNext.visible = nowLv < numbers.length;
    if (ui.spNext.visible) {
      putAt(ui.spNext, nowLv);
      // Turned like the way itself, so that the effect points along it. The cast is for the type
      // only; nowLv can be 1 to 6 here.
      ui.spNext.rotation = ui[`imgLine${nowLv as 1}`].rotation;
      this.effects.push(Utils.playMagic(ui.spNext, 90, 0, ONWARD, undefined, true));
    }
  }

  private dropEffects(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  private showStronghold(): void {
    const { ui, state } = this;
    const { diff, lv, nowLv, free, hp, maxHp, monster, reward } = state;
    const isPassed = lv < nowLv;
    // Without a garrison maxHp is 0, and dividing would give NaN for text and bar.
    const left = maxHp > 0 ? hp / maxHp : 0;
    ui.txtDiff.text = difficulties[diff] ?? '';
    // Rounded down, so 100% means unhurt: 999 of 1000 shows 99%. The bar keeps the fraction; at
    // three quarters it is 312 wide.
    ui.txtJD.text = `${Math.floor(left * 100)}%`;
    ui.imgBar.width = FULL_BAR * left;
    ui.boxCenter.setDatas(monster);
    ui.boxCenter.setGray(isPassed);
    ui.listpanel.show(reward);
    ui.txtFreeCnt.text = free > 0 ? LangManager.getLangArg('(剩余免费挑战次数：{1} )', [free]) : '';
    // A stronghold that was taken can be looked at, but neither fought nor swept again.
    ui.btnSweep.disabled = ui.btnFight.disabled = isPassed;
  }

  private choose(number: number): void {
    // Passed strongholds and the present one may be opened; those beyond are refused here without
    // asking the server.
    if (number > this.state.nowLv) CenterBroadcast.show(LangManager.getLang('需要通关前一据点'));
    else this.ask(number);
  }

  private ask(number: number): void {
    this.request(() => Msg.CG_WEEKACT_POSUI_QUERY(number));
  }

  private sweep(): void {
    const { free } = this.state;
    // Free fights count like tickets: 2 tickets and 3 free ones allow 5 sweeps. free is also
    // handed over by itself.
    const most = BagData.getCountByID(TICKET) + free;
    if (most > 0) CXSweepCntDailog.instance.show(TICKET, most, COMBAT_TYPE9, '', free);
    else CenterBroadcast.show(LangManager.getLang('道具不足，无法使用'));
  }

  private buy(press: { stop(): void }): void {
    // btnAdd lies inside itemBg, whose own click would otherwise open the item's path too.
    press.stop();
    const { useItem } = this.state;
    if (useItem) Msg.CG_ITEM_COMMON_BUY_QUERY(useItem.id);
  }
}

/** The middle of a node to the ground of a stronghold. */
function putAt(node: Sprite, number: number): void {
  // Takes numbers from 1 to 7. A node of 150 by 60 on stronghold 1 at [100, 450] comes to x 25 and
  // y 420.
  const [x, y] = places[number - 1];
  node.x = x - node.width! / 2;
  node.y = y - node.height! / 2;
}

// The dialogs register no handlers of their own, so their two messages are routed here.
handle('WeekActHandler', {
  GC_WEEKACT_POSUI_QUERY: (...state) => CopyXiuluoPanel.instance.GC_WEEKACT_POSUI_QUERY(...state),
  GC_WEEKACT_POSUISWEEP: reward => CopyXiuluoPanel.instance.GC_WEEKACT_POSUISWEEP(reward),
  GC_WEEKACT_POSUI_DIFF_CHOOSE: list => CXiuluoDiffPanel.instance.GC_WEEKACT_POSUI_DIFF_CHOOSE(list),
  GC_WEEKACT_POSUI_REWARD_QUERY: list => CXiuluoRewardPanel.instance.GC_WEEKACT_POSUI_REWARD_QUERY(list),
});
PanelManager.register([PANEL_ID_85], CopyXiuluoPanel.instance);

declare global {
  interface Features {
    CopyXiuluoPanel: CopyXiuluoPanel;
  }
}

// CXiuluoDiffPanel reaches the map through features; importing it there would close a circle, as
// this file imports that dialog.
features.CopyXiuluoPanel = CopyXiuluoPanel.instance;
