/*
 * Runs the dialog in which a spirit is fed. The way in is a round trip: show() keeps the place and
 * asks, and GC_QILING_UP_QUERY either shows the panel or reports that no level is left. From then
 * on the map of chosen counts is the shared state: onSelect and onOnekey change it, showHeld
 * redraws the list and calcExp works out the level and the price. onSure sends the choice, and the
 * answer brings the grown spirit and asks for its levels again.
 */
import { Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { askOnce, type ItemData, Msg, type QilingData, type QilingLvCond } from '../../net';
import {
  attrLines,
  CenterBroadcast,
  cellList,
  DataQiling,
  type GridData,
  GridType,
  Panel,
  type RapidScrollView,
  RewardCommonPanel,
  signals,
} from '../../ui';
import { BaoWuChoosePanel } from '../heroGrowth/artifact/BaoWuChoosePanel';
import { QiLingBagData } from './QiLingBagData';

/** So many kinds can be fed at once. */
const maxLen = 300;
/** Spirits above this rarity are never taken without being asked for. */
const COMMON = 4;

/** What one piece brings: a spirit its own, an item what the table says. */
const expOf = ({ id, source }: GridData) => source.addExp || QiLingBagData.getItemDataExp(id);

/** Feeds a spirit with items and with other spirits. */
export class ZhuLingPanel extends Panel {
  static readonly instance = new ZhuLingPanel();
  uiClass = view('heroSystem/qiling/ZhuLingPanel');

  /**
   * These four name the place of the spirit. They go out with both requests, and three of them
   * decide whether the answer to a feeding belongs to this dialog.
   */
  private heroID = 0;
  private heroIdx = 0;
  private subType = 0;
  private pos = 0;
  private curQiLing!: QilingData;
  /** From the next level to the highest. */
  private levels: readonly QilingLvCond[] = [];
  /** How many of each are to be fed, by id, in the order in which they were chosen. */
  private readonly chosen = new Map<number, number>();
  private list!: RapidScrollView<GridData>;

  /** Opens when the levels are there. */
  show(heroID: number, heroIdx: number, subType: number, pos: number, qiling: QilingData): void {
    this.heroID = heroID;
    this.heroIdx = heroIdx;
    this.subType = subType;
    this.pos = pos;
    this.curQiLing = qiling;
    this.ask();
  }

  private ask(): void {
    this.request(() => Msg.CG_QILING_UP_QUERY(this.heroID, this.heroIdx, this.subType, this.pos));
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.cellSpirit.setType(GridType.ITEM2);
    Utils.setItemIcon(ui.imgGold, ItemDefine.ITEM_GOLD);
    this.list = cellList(
      ui.panelItems,
      { type: GridType.ITEM2, paddingLeft: 9, spacingX: 30, spacingY: 14 },
      {
        GridBg: cell => cell.setClickCallFun((item: GridData, index: number) => this.onSelect(item, index)),
        // Reads the choice when a cell is drawn, so a change of the map shows after the next
        // updateView and not by itself.
        GridInfo: (cell, item: GridData) => {
          cell.setChoose(this.chosen.has(item.id));
          cell.showCountBg(true);
        },
        GridLabel: (cell, item: GridData) => {
          // Chosen against held: three of 20 pieces read 3/20, and a kind that is not in the map
          // reads 0/20.
          cell.setBottomText(`${this.chosen.get(item.id) ?? 0}/${Utils.numberFix(item.cnt)}`);
          if (item instanceof DataQiling) cell.setTopText(`+${item.source.lv}`);
        },
      },
    );
    ui.btnOnekey.on(Event.CLICK, this, this.onOnekey);
    ui.btnSure.on(Event.CLICK, this, this.onSure);
  }

  /**
   * An empty list means that there is no level ahead, so the dialog closes with a message. A
   * filled one must be stored before showAnswer, because calcExp reads its first entry.
   */
  GC_QILING_UP_QUERY(heroID: number, heroIdx: number, subType: number, pos: number, levels: readonly QilingLvCond[]): void {
    this.heroID = heroID;
    this.heroIdx = heroIdx;
    this.subType = subType;
    this.pos = pos;
    this.levels = levels;
    if (levels.length > 0) {
      this.showAnswer();
      return;
    }
    CenterBroadcast.show(LangManager.getLang('当前器灵已满级'));
    this.close();
  }

  override onShow(): void {
    const { ui, curQiLing } = this;
    // Choices are kept by id alone; without this, those made for an earlier spirit would be shown
    // and sent for this one.
    this.chosen.clear();
    ui.cellSpirit.setItemData(curQiLing);
    ui.cellSpirit.setCount(0);
    ui.txtName.text = curQiLing.name;
    ui.txtLv.text = `+${curQiLing.lv}`;
    this.list.toTop();
  }

  override showHeld(): void {
    // The list has to be refilled before calcExp runs, since the sum is taken over the list's
    // data. A chosen id that is no longer listed adds nothing to it.
    this.list.updateView(QiLingBagData.getList(QiLingBagData.ALL_REVERSE));
    this.calcExp();
  }

  // What is to be fed.

  private onSelect(item: GridData, index: number): void {
    // delete returns true if the id was chosen, so a second tap takes the kind back without asking
    // for a number. The limit counts kinds, not pieces, and a new kind enters the map when the
    // chooser calls back with its count.
    if (this.chosen.delete(item.id)) this.showHeld();
    else if (this.chosen.size >= maxLen) CenterBroadcast.show(LangManager.getLang('选定数量超出上限') + maxLen);
    else
      BaoWuChoosePanel.instance.show(item, index, (chosen, count) => {
        this.chosen.set(chosen.id, count);
        this.showHeld();
      });
  }

  /** Just enough for the next level, from the least precious on. */
  private onOnekey(): void {
    this.chosen.clear();
    // Without levels nothing is missing, and the loop below ends at its first step.
    let missing = this.levels[0]?.exp ?? 0;
    for (const item of this.list.getListData().slice(0, maxLen)) {
      if (missing <= 0) break;
      const exp = expOf(item);
      // A worth of 0 would make the division below infinite. addExp on the source marks a spirit,
      // so the rarity limit doesn't hold back ordinary items.
      if (exp === 0 || (item.source.addExp && item.rare > COMMON)) continue;
      // With 25 missing and three pieces worth 7, ceil(25 / 7) is 4, cut to the 3 held, which
      // leaves 4. A spirit worth 10 then gives ceil(4 / 10) = 1, and missing falls to -6, which
      // ends the loop.
      const count = Math.min(Math.ceil(missing / exp), item.cnt);
      this.chosen.set(item.id, count);
      missing -= count * exp;
    }
    this.list.toTop();
    this.showHeld();
  }

  /** How far it leads, and what that costs. */
  private calcExp(): void {
    const { ui, levels, curQiLing } = this;
    const exp = this.list.getListData().reduce((sum, item) => sum + expOf(item) * (this.chosen.get(item.id) ?? 0), 0);
    let need = 0;
    let gold = 0;
    let reached: QilingLvCond | null = null;
    // Each entry holds the experience of its own step, so need adds them up. With two steps of 25
    // experience and 60 gold, 31 passes 25 but not 50: the first level is reached and the price is
    // 60.
    for (const level of levels) {
      need += level.exp;
      if (exp < need) break;
      gold += level.jinbi;
      reached = level;
    }
    const first = levels[0].exp;
    // Bar and text measure the first step alone. 31/25 is shown as it is, while the bar stops at
    // full.
    ui.barExp.value = Math.min(exp / first, 1);
    ui.txtExp.text = `${exp}/${first}`;
    ui.boxNext.visible = reached !== null;
    ui.boxGold.visible = reached !== null;
    ui.attrs.setLines(attrLines(curQiLing.attrs, reached?.attrs, 'next'));
    // The texts below keep their old content in this case, which doesn't show because both boxes
    // have just been hidden.
    if (!reached) return;
    // reached is an entry of levels itself, so comparing identity is enough to know the highest
    // level.
    const isLast = reached === levels.at(-1);
    ui.txtNextLv.text = `+${reached.lv}${isLast ? `(${LangManager.getLang('满级')})` : ''}`;
    const held = Hero.getAttr(RoleAttr.JINBI);
    ui.txtGold.text = `${Utils.numberFix(gold)}/${Utils.numberFix(held)}`;
    ui.txtGold.color = gold <= held ? '#4a2c1a' : signals().bad;
  }

  // Feeding.

  private onSure(): void {
    // A Map gives keys and values in the same order of insertion, so each id stands at the index
    // of its count.
    const ids = [...this.chosen.keys()];
    const counts = [...this.chosen.values()];
    // Not again before the next levels are there.
    askOnce('GC_QILING_UP_QUERY', () => Msg.CG_QILING_UP_DO(this.heroID, this.heroIdx, this.subType, this.pos, ids, counts));
  }

  GC_QILING_UP_DO(
    _heroID: number,
    heroIdx: number,
    subType: number,
    pos: number,
    items: readonly ItemData[],
    qiling: QilingData,
  ): void {
    const isOurs = heroIdx === this.heroIdx && subType === this.subType && pos === this.pos;
    // The spirit is replaced even when the dialog is closed, but the effect and the new question
    // are for an open one. Otherwise the answer about the levels would concern a dialog that the
    // player has left.
    if (isOurs) this.curQiLing = qiling;
    if (isOurs && this.inStage()) {
      const { boxSpirit } = this.ui;
      Utils.playMagicOnce(boxSpirit, boxSpirit.width / 2, boxSpirit.height / 2, 10484, 'animation1', false, 0.9);
      this.ask();
    }
    if (items.length > 0) timer.after(500, RewardCommonPanel.instance, () => RewardCommonPanel.instance.show(items));
  }
}
