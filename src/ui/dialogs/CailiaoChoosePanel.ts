/*
 * Offers a list of heroes and gives the chosen ones back through a callback. `show` stores its
 * arguments and reopens the panel. One `HeroPicker`, built in `onFirst`, serves all openings: its
 * rules read the stored fields when asked, so each caller's conditions take effect without
 * building it again.
 */
import { Event, view } from '../../engine';
import type { HeroSimple } from '../../net';
import type { DataHero } from '../items';
import { Panel } from '../Panel';
import { HeroPicker } from '../widgets/HeroPicker';

type Candidate = HeroSimple | DataHero;

/** Lets the player choose heroes to be used up. */
export class CailiaoChoosePanel extends Panel {
  static readonly instance = new CailiaoChoosePanel();
  uiClass = view('dianjiangtai/CailiaoChoosePanel');

  private cnt = 1;
  private canSelectHero: Candidate[] = [];
  private selectHero: readonly Candidate[] = [];
  private index = 0;
  private callback: ((chosen: any[], index: number) => void) | null = null;
  /**
   * Typed loosely because the kind of hero may differ from one `show` to the next; the signature
   * of `show` keeps the candidates and both functions in agreement.
   */
  private selectCondion: ((chosen: any[], hero: any) => boolean) | null = null;
  private isShowJD = 0;
  private lockAry: readonly { bagIndex: number }[] | null = null;
  private picker!: HeroPicker<Candidate>;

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
    this.cnt = cnt;
    this.index = index;
    this.callback = callback;
    this.selectCondion = selectCondion;
    this.isShowJD = Number(isShowJD);
    this.lockAry = lockAry;
    // Lowest `weightLv` first: 30, 10, 20 become 10, 20, 30. `toSorted` makes a new array, so the
    // caller's list keeps its order.
    this.canSelectHero = canSelectHero.toSorted((a, b) => a.weightLv - b.weightLv);
    this.selectHero = [...selectHero];
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { heroPanel, btnSure } = this.ui;
    this.picker = new HeroPicker<Candidate>(heroPanel, {
      // Gives the reason as text for a locked hero, and false for one that is free.
      lock: hero => this.isLocked(hero) && '该武将已被锁定',
      // Only an explicit false refuses. Without a `selectCondion` the call gives undefined, so the
      // hero is allowed. The condition gets a copy, so it cannot alter the picker's own list.
      refuse: (hero, chosen) => this.selectCondion?.([...chosen], hero) === false,
      changed: () => this.showCount(),
    });
    btnSure.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    const { imgCnt } = this.ui;
    imgCnt.visible = !!this.isShowJD;
    // The picker outlives an opening, so its limit has to be renewed each time.
    this.picker.rules.most = this.cnt;
    this.picker.show(this.canSelectHero, this.selectHero);
    this.showCount();
  }

  private showCount(): void {
    this.ui.txtCur.text = this.picker.chosen.length;
    this.ui.txtNeed.text = `/${this.cnt}`;
  }

  private isLocked(hero: Candidate): boolean {
    // A given `lockAry` decides alone, even when empty: then no hero is locked, whatever its
    // `isLock` says.
    return this.lockAry ? this.lockAry.some(({ bagIndex }) => bagIndex === hero.index) : hero.isLock === 1;
  }

  private confirm(): void {
    // The caller gets a copy of the choice before the panel closes. The number is not checked
    // against `cnt` here, so it may be smaller.
    this.callback?.([...this.picker.chosen], this.index);
    this.close();
  }
}
