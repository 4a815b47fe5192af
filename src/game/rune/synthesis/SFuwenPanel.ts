/*
 * Runs the melting page from choosing runes to showing what came of them. Every change of the
 * choice goes through `select`, which wipes the old result and terms. `choose` then asks the
 * server, and its answer sets `newFuwen`, without which `melt` sends nothing. Success and failure
 * both end in `end`, which empties the slots and plays the flash. Server answers may arrive when
 * the page is closed, so the handlers check `inStage` before they touch the screen.
 */
import { GameEvent, GameEventManager, HelpDefine, ItemDefine, LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, isAsked, Msg } from '../../../net';
import {
  CenterBroadcast,
  CommonHelpPanel,
  type DataFuwen,
  FuwenData,
  GridLogic,
  GridType,
  Panel,
  RewardCommonPanel,
  showCost,
  writeProgress,
} from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { FuwenPrePanel } from '../FuwenPrePanel';
import { FuwenSkillPanel } from '../FuwenSkillPanel';
import { FuwenSelectPanel } from './FuwenSelectPanel';

const LEAST = 2;
const MOST = 5;
/** Tiers that are filled in by themselves, the plainest first. */
const tiers = [1, 2, 3, 4, 5, 6];
/**
 * A melt is answered by one of these two, so both are watched together.
 */
const answers = ['GC_FUWEN_HECHENG_SUCCESS', 'GC_FUWEN_HECHENG_FAIL'] as const;
/** What the furnace must hold for a rune in exchange. */
const EXCHANGE = 1000;

/** Melts runes of one tier into a better one. It may fail, and takes them all the same. */
export class SFuwenPanel extends Panel {
  static readonly instance = new SFuwenPanel();
  uiClass = view('smithy/SFuwenPanel');

  /** By their index in the bag, in the order in which they were chosen. */
  private selectFuwenArr: readonly number[] = [];
  /** An example of the rune that they may become. */
  private newFuwen: ItemData | null = null;
  /**
   * Kept even while the page is closed, and handed to the reward panel when that is opened.
   */
  private accountSmeltVal = 0;

  constructor() {
    super();
    // Registered once for the singleton, so the event also arrives while the page is closed;
    // `choose` ignores it then.
    GameEventManager.on(GameEvent.OPEN_FUWENSELECT, this, this.choose);
  }

  override onFirst(): void {
    const { ui } = this;
    for (const slot of this.slots) {
      slot.setType(GridType.ITEM1);
      // Only an empty slot opens the chooser, which starts from the runes already in place.
      slot.on(Event.CLICK, this, () => void (!slot.getData() && FuwenSelectPanel.instance.show(this.selectFuwenArr)));
    }
    ui.cellNew.setType(GridType.ITEM2);
    ui.cellNew.on(Event.CLICK, this, this.preview);
    ui.fuwenStepper.setChangeSpeed(200);
    ui.btnAutoAdd.on(Event.CLICK, this, this.autoAdd);
    ui.btnFuwenHecheng.on(Event.CLICK, this, this.melt);
    ui.btnSkillPre.on(Event.CLICK, this, () => FuwenSkillPanel.instance.show(FuwenSkillPanel.instance.FUWEN));
    ui.btnReward.on(Event.CLICK, this, () => reach(features.SmithyRewardPanel, panel => panel.show(this.accountSmeltVal)));
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_58));
  }

  override onShow(): void {
    this.ui.fuwenStepper.setMinCount(LEAST);
    this.ui.fuwenStepper.setMaxCount(MOST);
    this.select([]);
    Msg.CG_FUWEN_SMELT_VAL_QUERY();
  }

  override onHide(): void {
    this.ui.fuwenStepper.stopAddReduceOne();
  }

  private get slots() {
    const { slot0, slot1, slot2, slot3, slot4 } = this.ui;
    return [slot0, slot1, slot2, slot3, slot4];
  }

  /** What comes of them, and for how much, the server tells. */
  private select(indexes: readonly number[]): void {
    // The result and terms of the previous choice must go at once, or the player could melt the
    // new runes on the strength of the old answer.
    this.selectFuwenArr = indexes;
    this.newFuwen = null;
    this.showTerms(0, 0);
    this.draw();
  }

  private showTerms(successRate: number, costJinbi: number): void {
    const { txtFuwenSucc, txtFuwenPrice } = this.ui;
    txtFuwenSucc.text = LangManager.getLangArg('成功率：{1}%', [successRate]);
    const cost = { id: ItemDefine.ITEM_GOLD, cnt: costJinbi };
    showCost(txtFuwenPrice, cost, { alone: true, format: count => Utils.numberFix(count) });
  }

  private draw(): void {
    const { cellNew, txtWenHao, btnAutoAdd } = this.ui;
    this.slots.forEach((slot, i) => {
      // Beyond the end of the choice the index is undefined, which finds no rune and leaves the
      // slot empty.
      slot.setSlot(FuwenData.getGridDataByIndex(this.selectFuwenArr[i])?.source);
    });
    cellNew.setSlot(this.newFuwen, { hint: '' });
    txtWenHao.visible = this.newFuwen === null;
    btnAutoAdd.label = this.selectFuwenArr.length > 0 ? '一键卸下' : '一键添加';
  }

  private choose(indexes: readonly number[]): void {
    if (!this.inStage()) return;
    // The runes are shown even when they are too few. A single one brings a warning and no
    // question to the server; none at all passes in silence.
    this.select(indexes);
    if (indexes.length >= LEAST) this.ask();
    else if (indexes.length === 1) this.warn('合成材料数量未达到最低数量要求');
  }

  private ask(): void {
    // All chosen runes share a tier, so the id of the first and their number are enough for the
    // question.
    const [first] = this.selectFuwenArr;
    Msg.CG_FUWEN_HECHENG_QUERY(FuwenData.getGridDataByIndex(first)!.id, this.selectFuwenArr.length);
  }

  /** The player may have taken all off again meanwhile. */
  GC_FUWEN_HECHENG_QUERY(successRate: number, costJinbi: number, newFuwen: ItemData): void {
    if (!this.inStage() || this.selectFuwenArr.length < LEAST) return;
    this.newFuwen = newFuwen;
    this.showTerms(successRate, costJinbi);
    this.draw();
  }

  private autoAdd(): void {
    // The same button takes everything off when something is chosen.
    if (this.selectFuwenArr.length > 0) {
      this.select([]);
      return;
    }
    const count = this.ui.fuwenStepper.getCount();
    // Takes the lowest tier that can fill the whole count by itself. For a count of 3, with two
    // runes of tier 1 and four of tier 2, it uses the first three of tier 2 and does not mix.
    const runes = tiers.map(tier => FuwenData.getDatasByRare(tier)).find(({ length }) => length >= count);
    if (runes) this.choose(runes.slice(0, count).map(({ index }) => index));
    else this.warn('材料不足');
  }

  /** The second of two quick taps would complain of the places that the first has emptied. */
  private melt(): void {
    if (answers.some(isAsked)) return;
    if (this.selectFuwenArr.length < LEAST) this.warn('合成材料数量未达到最低数量要求');
    else if (this.newFuwen) askOnce(answers, () => Msg.CG_FUWEN_HECHENG([...this.selectFuwenArr]), DOUBLE_TAP);
  }

  GC_FUWEN_HECHENG_SUCCESS(fuwen: ItemData): void {
    this.end('animation1', 500, () => RewardCommonPanel.instance.show([fuwen]));
  }

  GC_FUWEN_HECHENG_FAIL(accountSmeltVal: number): void {
    // Comes before the check for the open page, so that the new furnace value is kept in any case.
    this.GC_FUWEN_SMELT_VAL_QUERY(accountSmeltVal);
    if (this.inStage()) this.warn('合成失败');
    this.end('animation2', 200);
  }

  /** The places are empty at once; what was to come stays for as long as the flash lasts, unless others are chosen. */
  private end(action: string, ms: number, then?: () => void): void {
    if (!this.inStage()) return;
    // Held here because `select` clears it, and put back so that the cell still shows it during
    // the flash.
    const { newFuwen } = this;
    Utils.playMagicOnce(this.ui.fuwenEff, 0, 0, '10484', action);
    this.select([]);
    this.newFuwen = newFuwen;
    this.draw();
    timer.after(ms, this, () => {
      // Clears the cell only if nothing was chosen in the meantime; otherwise the terms of the new
      // choice stay. `then` runs either way, so the reward is still shown.
      if (this.selectFuwenArr.length === 0) this.select([]);
      then?.();
    });
  }

  GC_FUWEN_SMELT_VAL_QUERY(accountSmeltVal: number): void {
    this.accountSmeltVal = accountSmeltVal;
    if (!this.inStage()) return;
    const { barSmelt, txtSmelt, redReward } = this.ui;
    // A value of 1250 fills the bar and no more, while the text beside it is given the full
    // number.
    barSmelt.value = Math.min(accountSmeltVal / EXCHANGE, 1);
    writeProgress(txtSmelt, accountSmeltVal, EXCHANGE);
    redReward.visible = accountSmeltVal >= EXCHANGE;
  }

  private preview(): void {
    // There is nothing to preview until the server has told what the runes may become.
    if (this.newFuwen) FuwenPrePanel.instance.show(GridLogic.create(this.newFuwen) as DataFuwen);
  }

  private warn(text: string): void {
    CenterBroadcast.show(LangManager.getLang(text));
  }
}

declare global {
  // Declared where the panel is, so that the shared type lists it without the registry naming this
  // class.
  interface Features {
    SFuwenPanel: SFuwenPanel;
  }
}

// Runs when the module loads; from then on other screens can reach the panel through `features`,
// without importing it.
features.SFuwenPanel = SFuwenPanel.instance;
