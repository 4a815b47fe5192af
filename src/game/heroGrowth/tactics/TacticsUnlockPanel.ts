/*
 * Collects the heroes that are given up to open a tactic slot. The query's answer brings the gains
 * and the condition; onShow draws them, works out who may be given and begins with nobody chosen.
 * The choosing panel hands its result back to setSelectInfo, which keeps it and redraws the
 * counter. The unlock button sends the choice only when there are enough.
 */
import { LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type Attr, askOnce, HeroSimple, Msg, type UpStarCond } from '../../../net';
import { CailiaoChoosePanel, CenterBroadcast, type DataHero, Grid, Panel } from '../../../ui';
import { HeroData } from '../../hero/HeroData';

/** Stands for any hero. */
const ANYBODY = 801005;

/** Opens a slot for a tactic: other heroes are given up for it. */
export class TacticsUnlockPanel extends Panel {
  static readonly instance = new TacticsUnlockPanel();
  uiClass = view('heroSystem/tactics/TacticsUnlockPanel');

  private ind = 0;
  private pos = 0;
  private attr: readonly Attr[] = [];
  /**
   * Set by the query's answer and read in onShow, so the answer must come before the panel is
   * shown.
   */
  private cond!: UpStarCond;
  private canSelect: DataHero[] = [];
  private selectArr: readonly DataHero[] = [];
  /**
   * One object is filled again at each showing: it describes the hero wanted in the cell, not one
   * in the bag.
   */
  private readonly material = new HeroSimple();

  GC_ZHANFA_LOCK_QUERY(ind: number, pos: number, attr: readonly Attr[], cond: UpStarCond): void {
    this.ind = ind;
    this.pos = pos;
    this.attr = attr;
    this.cond = cond;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { cellHero, btnLock } = this.ui;
    cellHero.setType(Grid.GRID_TYPE3 + Grid.GRID_TYPE9);
    cellHero.setClick(new Handler(this, this.choose));
    btnLock.on(Event.CLICK, this, this.unlock);
  }

  override onShow(): void {
    const { ui, cond } = this;
    const { id, icon, camp, star, cnt, name } = cond;
    ui.attrs.setAttrs(this.attr.slice(0, 4));
    this.material.id = id;
    this.material.icon = icon || ANYBODY;
    this.material.camp = camp;
    this.material.star = star;
    this.material.cnt = cnt;
    this.material.name = name;
    ui.cellHero.setItemData(this.material);
    ui.txtHero.text = name || LangManager.getLangArg('同系{1}星', [star]);
    this.canSelect = this.candidates();
    // A choice from an earlier slot must not carry over, as its heroes may not fit this condition.
    this.setSelectInfo([]);
  }

  /** He himself is never his own material. */
  private candidates(): DataHero[] {
    const { id, camp, star } = this.cond;
    const others = (hero: DataHero) => hero.index !== this.ind;
    // An id other than 0 names one hero: camp and stars are not compared here, and the highest
    // level comes first.
    if (id !== 0)
      return HeroData.getActiveHerosByID(id, false)
        .filter(others)
        .sort((a, b) => b.lv - a.lv);
    // Without an id the stars must match exactly: where 5 are wanted, a hero with 6 is left out.
    // Camp 0 admits heroes of any camp.
    return HeroData.getActiveHerosInHeroBag(false).filter(
      hero => others(hero) && hero.star === star && (camp === 0 || hero.camp === camp),
    );
  }

  private choose(): void {
    CailiaoChoosePanel.instance.show(this.cond.cnt, this.canSelect, this.selectArr, 0, chosen => this.setSelectInfo(chosen));
  }

  private setSelectInfo(chosen: readonly DataHero[]): void {
    this.selectArr = chosen;
    const { cellHero } = this.ui;
    const { cnt } = this.cond;
    const isEnough = chosen.length >= cnt;
    const isLeft = this.canSelect.length > chosen.length;
    cellHero.setTopText(`${chosen.length}/${cnt}`, isEnough ? '#84ff95' : '#ffffff');
    cellHero.showRedPoint(!isEnough && isLeft);
    // With 2 wanted, 1 chosen and 3 to choose from, the cell is grey with a red point. If that 1
    // is the only candidate, both are off, since nothing more can be added. With nobody chosen and
    // nobody to choose, it is grey without the point.
    cellHero.setGray3(!isEnough && (isLeft || chosen.length === 0));
  }

  private unlock(): void {
    const { ind, pos, selectArr, cond } = this;
    // Nobody is given up for half a price.
    if (selectArr.length < cond.cnt) {
      CenterBroadcast.show(LangManager.getLang('材料不足'));
      return;
    }
    // Both lists come from the same array, so the first id and the first index belong to the same
    // hero.
    const ids = selectArr.map(hero => hero.id);
    const indexes = selectArr.map(hero => hero.index);
    askOnce('GC_ZHANFA_LOCK_DO', () => Msg.CG_ZHANFA_LOCK_DO(ind, pos, ids, indexes));
  }
}
