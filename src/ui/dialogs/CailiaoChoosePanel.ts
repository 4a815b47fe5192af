import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import type { HeroSimple } from '../../net';
import { cellList, GridType } from '../grids';
import { DataHero } from '../items';
import type { RapidScrollView } from '../list';
import { CenterBroadcast } from '../notices';
import { Panel } from '../Panel';
import { stack } from './stack';

type Candidate = HeroSimple | DataHero;

/** Lets the player choose heroes to be used up. */
export class CailiaoChoosePanel extends Panel {
  static readonly instance = new CailiaoChoosePanel();
  uiClass = view('dianjiangtai/CailiaoChoosePanel');

  private cnt = 1;
  private canSelectHero: Candidate[] = [];
  private selectHero: Candidate[] = [];
  private index = 0;
  private callback: ((chosen: any[], index: number) => void) | null = null;
  private selectCondion: ((chosen: any[], hero: any) => boolean) | null = null;
  private isShowJD = 0;
  private lockAry: readonly { bagIndex: number }[] | null = null;
  private list!: RapidScrollView<Candidate>;

  /**
   * At most `cnt` of the candidates; `index` goes back to the caller with the choice. `selectCondion` may refuse a hero.
   * `isShowJD` shows how many are chosen. `lockAry` names the locked heroes in place of their own marks.
   */
  show<Hero extends Candidate>(
    cnt: number,
    canSelectHero: Hero[],
    selectHero: readonly Hero[],
    index: number,
    callback: (chosen: Hero[], index: number) => void,
    selectCondion: ((chosen: Hero[], hero: Hero) => boolean) | null = null,
    isShowJD: number | boolean = 0,
    lockAry: readonly { bagIndex: number }[] | null = null,
  ): void {
    Object.assign(this, { cnt, index, callback, selectCondion, isShowJD, lockAry });
    this.canSelectHero = canSelectHero.toSorted((a, b) => a.weightLv - b.weightLv);
    this.selectHero = [...selectHero];
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { heroPanel, btnSure, btnBack } = this.ui;
    const layout = { type: GridType.HERO2, paddingTop: 10, paddingLeft: 5, itemHeight: 150, spacingX: 10, spacingY: 20 };
    this.list = cellList(heroPanel, layout, {
      GridBg: cell => cell.setClickCallFun((hero: Candidate) => this.pick(hero)),
      GridInfo: (cell, hero: Candidate) => {
        cell.setLock(this.isLocked(hero));
        cell.setChoose(this.isChosen(hero));
      },
      GridLabel: (cell, hero) => {
        if (hero instanceof DataHero) cell.setName(LangManager.getLang(hero.source.name), '#68646c', 22, 18);
        cell.setTopText(String(hero.lv));
      },
    });
    btnSure.on(Event.CLICK, this, this.confirm);
    btnBack.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const { box, imgCnt, heroPanel, boxButtons } = this.ui;
    imgCnt.visible = !!this.isShowJD;
    stack(box, [imgCnt, heroPanel, boxButtons], 16);
    this.list.updateView(this.canSelectHero, 'top');
    this.showCount();
  }

  override onHide(): void {
    this.selectHero = [];
  }

  private showCount(): void {
    this.ui.txtCur.text = this.selectHero.length;
    this.ui.txtNeed.text = `/${this.cnt}`;
  }

  private isLocked(hero: Candidate): boolean {
    return this.lockAry ? this.lockAry.some(({ bagIndex }) => bagIndex === hero.index) : hero.isLock === 1;
  }

  private isChosen(hero: Candidate): boolean {
    return this.selectHero.some(chosen => chosen.index === hero.index);
  }

  private pick(hero: Candidate): void {
    const { selectHero, cnt } = this;
    if (this.isLocked(hero)) {
      CenterBroadcast.show(LangManager.getLang('该武将已被锁定'));
      return;
    }
    if (this.selectCondion && !this.selectCondion(selectHero, hero)) return;
    if (this.isChosen(hero)) this.selectHero = selectHero.filter(({ index }) => index !== hero.index);
    else if (cnt <= 1) this.selectHero = [hero];
    else if (selectHero.length < cnt) this.selectHero = [...selectHero, hero];
    else {
      CenterBroadcast.show(LangManager.getLang('选择数量已达上限'));
      return;
    }
    this.list.updateView(this.canSelectHero);
    this.showCount();
  }

  private confirm(): void {
    this.callback?.(this.selectHero, this.index);
    this.close();
  }
}
