/*
 * Shows the statue's level, attributes and next cost, and sends the player's request to raise it
 * or to break through. Each answer to the query replaces state, and draw renders from it; while
 * state is null, neither draw nor a click does anything. A breakthrough uses the same cells as a
 * plain rise, with chosen heroes in place of points. Both requests go through askOnce with the
 * query's answer as their key, so quick taps do not ask twice for the same price.
 */
import { LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, askOnce, HeroSimple, type ItemData, Msg, type TuPoNet } from '../../../net';
import {
  CailiaoChoosePanel,
  CenterBroadcast,
  type DataHero,
  Grid,
  GridType,
  lacking,
  Panel,
  showCost,
  showNeed,
} from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import { ValhallaMainPanel } from '../ValhallaMainPanel';
import { ValhallaShengxiangGetItemDialog } from './ValhallaShengxiangGetItemDialog';

const hall = ValhallaMainPanel.instance;
/** Of somebody who is not chosen yet. */
const NOBODY = 801005;
const STATUE = 405010;
const HERO_CELL = Grid.GRID_TYPE2 + Grid.GRID_TYPE3;

interface State {
  lv: number;
  nowAttrs: readonly Attr[];
  nextAttrs: readonly Attr[];
  /** An item, and points of the statue. */
  upCost: readonly ItemData[];
  shengXiangValue: number;
  /** A breakthrough that is due. */
  tuPoData?: TuPoNet;
}

/** The tab of the hall with the statue, which makes all heroes stronger. */
export class ValhallaShengxiangPanel extends Panel {
  static readonly instance = new ValhallaShengxiangPanel();
  uiClass = view('valhalla/ValhallaShengxiangPanel');

  private state: State | null = null;
  private selectedHeros: readonly DataHero[] = [];
  /** What the heroes have earned, until the player has seen it. */
  private earned: [heroList: HeroSimple[], itemList: number[], item: ItemData] | null = null;
  private effect: Magic | null = null;
  /** Stands for the heroes that are asked for. */
  private readonly wanted = Object.assign(new HeroSimple(), { icon: NOBODY });

  GC_VALHALLA_SHENGXIANG_QUERY(
    lv: number,
    nowAttrs: Attr[],
    nextAttrs: Attr[],
    upCost: ItemData[],
    shengXiangValue: number,
    [tuPoData]: TuPoNet[],
  ): void {
    // tuPoData is the first entry of its list, so an empty list leaves it undefined and means a
    // plain rise.
    this.state = { lv, nowAttrs, nextAttrs, upCost, shengXiangValue, tuPoData };
    if (this.inStage()) this.draw();
  }

  GC_VALHALLA_SHENGXIANG_UP(): void {
    if (!this.inStage()) return;
    MySoundManager.playUISound('heroUp');
    CenterBroadcast.show(LangManager.getLang('升级成功'));
    // The effect of the last rise goes first, so that repeated rises do not pile up on the figure.
    this.effect?.dispose();
    const { roleUI } = this.ui;
    this.effect = Utils.playMagic(roleUI, roleUI.width / 2, roleUI.height, 10468);
  }

  GC_VALHALLA_SHENGXIANG_ITEM_GET(heroList: HeroSimple[], itemList: number[], item: ItemData): void {
    // Kept even while the tab is off stage; onShow presents it later. A second message before that
    // replaces the first.
    this.earned = [heroList, itemList, item];
    if (this.inStage()) this.showEarned();
  }

  override onFirst(): void {
    const { roleUI, btnUp, needItem, costItem } = this.ui;
    roleUI.body = STATUE;
    costItem.setType(GridType.ITEM1);
    btnUp.on(Event.CLICK, this, this.raise);
    needItem.on(Event.CLICK, this, this.choose);
  }

  override onShow(): void {
    // With isopen set, the hall was opened by an answer that is already in state, so the query is
    // spared. The flag is then cleared, and the next opening asks again.
    if (!hall.isopen) Msg.CG_VALHALLA_SHENGXIANG_QUERY();
    hall.isopen = false;
    this.draw();
    this.showEarned();
  }

  override onHide(): void {
    // Without this, the next opening would draw the old level and price until a new answer comes.
    this.state = null;
    this.effect?.dispose();
    this.effect = null;
  }

  private showEarned(): void {
    if (!this.earned) return;
    ValhallaShengxiangGetItemDialog.instance.show(...this.earned);
    this.earned = null;
  }

  private draw(): void {
    const { state } = this;
    if (!state) return;
    const { txtLv, attrs, txtFull, btnUp, boxUp } = this.ui;
    txtLv.text = `${LangManager.getLang('Lv.')}${state.lv}`;
    attrs.setAttrs(state.nowAttrs, state.nextAttrs);
    // An empty upCost marks the last level, unless a breakthrough is still due.
    const isFull = !state.tuPoData && state.upCost.length === 0;
    txtFull.visible = isFull;
    boxUp.visible = !isFull;
    btnUp.label = state.tuPoData ? '突破' : '升级';
    if (!isFull) this.drawCosts(state);
  }

  private drawCosts({ tuPoData, upCost, shengXiangValue }: State): void {
    const { needItem, txtCnt, costItem, txtCost } = this.ui;
    // A breakthrough has a single cost; otherwise upCost[0] is the item and upCost[1] the points.
    const cost = tuPoData?.upCost ?? upCost[0];
    costItem.setItemData(cost);
    costItem.setCount(0);
    showCost(txtCost, cost, { format: Utils.numberFix });
    if (tuPoData) this.drawVictims(tuPoData);
    else {
      const [, points] = upCost;
      needItem.setType(GridType.ITEM1);
      needItem.setItemData(points);
      needItem.setCount(0);
      // Needed because drawVictims may have left this shared cell grey.
      needItem.setGray3(false);
      showNeed(txtCnt, shengXiangValue, points.cnt, Utils.numberFix);
    }
  }

  private drawVictims(due: TuPoNet): void {
    const { needItem, txtCnt } = this.ui;
    const alls = candidates(due);
    // Drops those who have left or no longer match the camp and star, by comparing the objects
    // themselves.
    this.selectedHeros = this.selectedHeros.filter(hero => alls.includes(hero));
    needItem.setType(HERO_CELL);
    // The one wanted object is changed in place for each camp and star.
    needItem.setItemData(Object.assign(this.wanted, { star: due.needStar, camp: due.camp, job: due.camp }));
    // This camp has given its hero already.
    if (due.campActState & (1 << due.camp)) {
      needItem.setGray3(false);
      txtCnt.text = '';
      return;
    }
    const count = this.selectedHeros.length;
    needItem.setGray3(count < due.needCnt);
    showNeed(txtCnt, count, due.needCnt);
    // Replaces the text that showNeed has just written, so it must come after it; one of two
    // chosen reads 同系2星 1/2.
    txtCnt.text = `${LangManager.getLangArg('同系{1}星', [due.needStar])} ${count}/${due.needCnt}`;
  }

  private choose(): void {
    const due = this.state?.tuPoData;
    if (!due) return;
    CailiaoChoosePanel.instance.show(
      ...([due.needCnt, candidates(due), this.selectedHeros, 0] as const),
      chosen => {
        this.selectedHeros = chosen;
        if (this.inStage()) this.draw();
      },
      null,
      true,
    );
  }

  private raise(): void {
    if (!this.state) return;
    const { tuPoData, upCost, shengXiangValue } = this.state;
    if (tuPoData) {
      // Who has left since he was chosen must not be named: his number may be somebody else's.
      const alls = candidates(tuPoData);
      const heroes = this.selectedHeros.filter(hero => alls.includes(hero));
      // Both lists come from the same filtered heroes, so entry i of each means the same hero.
      // Their number is not checked here; the server refuses a wrong count.
      const ids = heroes.map(({ id }) => id);
      const indexes = heroes.map(({ index }) => index);
      askOnce('GC_VALHALLA_SHENGXIANG_QUERY', () => Msg.CG_VALHALLA_SHENGXIANG_TUPO_DO(tuPoData.camp, ids, indexes));
      return;
    }
    const [item, points] = upCost;
    // Points are checked first: 49 of 50 names the points even if the item is short too. When both
    // suffice, lacking has no first entry and short stays undefined.
    const short = shengXiangValue < points.cnt ? points : lacking([item])[0];
    if (short) CenterBroadcast.show(LangManager.getLangArg('{1}不足', [short.name]));
    else askOnce('GC_VALHALLA_SHENGXIANG_QUERY', () => Msg.CG_VALHALLA_SHENGXIANG_UP());
    // The heroes may have earned more since he came.
    if (short === points) Msg.CG_VALHALLA_SHENGXIANG_QUERY();
  }
}

/** Those who may give themselves up. */
const candidates = ({ camp, needStar }: TuPoNet): DataHero[] =>
  HeroData.getActiveHerosInHeroBag(false).filter(hero => hero.camp === camp && hero.star === needStar);

declare global {
  interface Features {
    ValhallaShengxiangPanel: ValhallaShengxiangPanel;
  }
}

features.ValhallaShengxiangPanel = ValhallaShengxiangPanel.instance;
