/*
 * Shows the handbook of heroes and the resonance level their experience raises. Opening the panel
 * or changing the tab sends a query; the answer comes in pages, and when the last has arrived the
 * entries are sorted and drawn. A tap on a card collects experience, opens the hero, activates him
 * or shows his page, depending on his entry. Collected experience is stored at once but drawn only
 * after the orbs have landed, by way of the HERO_UPSTAR event. The handlers at the end pass the
 * server's messages to the single instance.
 */
import { GameEvent, GameEventManager, LangManager, RoleSystemId, Utils } from '../../core';
import { Event, Handler, Point, pointer, stage, timer, view } from '../../engine';
import { type Attr, askOnce, type HeroBook, HeroNiceNet, type HeroSimple, handle, listen, Msg, Pages } from '../../net';
import { Alert, type DataHero, GridLogic, NodeEffectConfig, Panel, RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { HeroBagPanel } from '../hero/HeroBagPanel';
import { HeroData } from '../hero/HeroData';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { bonusLine } from './bonusLine';
import { type HeroBookGrid, piecesOf } from './HeroBookGrid';
import { HeroBookPanel } from './HeroBookPanel';
import { HeroShareLevelRewardPanel } from './HeroShareLevelRewardPanel';
import { HeroRecommendPanel } from './recommended/HeroRecommendPanel';

/** The troop type that takes all. */
const ALL = 0;

const ListView = view('heroSystem/HeroBookListPanel');
type Row = InstanceType<typeof ListView>['listPanel']['cells'][number];

/** Everybody there is: whom the player has, whom he can have, and what his collection brings. */
export class HeroBookListPanel extends Panel {
  static readonly instance = new HeroBookListPanel();
  uiClass = ListView;

  /** The troop types, in the order of their tabs. */
  readonly subArmy: readonly number[] = [1, 2, 3, 4, ALL];
  /** The resonance of all heroes. */
  curLv = 0;
  private exp = 0;
  private expMax = 0;
  /**
   * Holds the entries in the order shown. Cells are drawn by index from here, so it may be sorted
   * only together with a redraw of the list.
   */
  private datas: HeroBook[] = [];
  private readonly entries = new Pages<HeroBook>();
  private readonly risen = new Pages<HeroSimple>();
  private isNewOpen = false;
  /** The player has called him, and he is on his way. */
  private called = 0;
  /** Others let heroes rise as well, and are told by the same message. */
  private isRising = false;

  /**
   * Marks a fresh opening, which goes back to the tab of all troops and plays the entrance. Coming
   * back from another panel runs onShow without the mark.
   */
  show(): void {
    this.isNewOpen = true;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { byArmy, listPanel, boxGetLv, btnLineUps, btnUpStar } = this.ui;
    byArmy.on(Event.CHANGE, this, this.query);
    boxGetLv.on(Event.CLICK, this, this.onLevel);
    btnUpStar.on(Event.CLICK, this, this.onRise);
    btnLineUps.on(Event.CLICK, this, () => HeroRecommendPanel.instance.open());
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
    GameEventManager.on(GameEvent.HERO_UPSTAR, this, this.collect);
    Utils.initList(listPanel);
    listPanel.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    const { byArmy } = this.ui;
    this.refreshRed();
    if (this.isNewOpen) {
      this.isNewOpen = false;
      this.datas = [];
      timer.once(50, this, this.enter);
      if (byArmy.chosen !== ALL) {
        // Changing the tab fires the change event, which already sends the query; without the
        // return it would be sent twice.
        byArmy.choose(ALL);
        return;
      }
    }
    // Back from a hero, the player finds the list where he left it.
    this.ask();
  }

  override onHide(): void {
    this.called = 0;
    if (HeroBagPanel.instance.inStage()) HeroBagPanel.instance.onMainTypeChange(HeroBagPanel.instance.HERO);
  }

  private refreshRed(): void {
    this.ui.redLineUps.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID208);
  }

  // What the server tells.

  GC_HERO_BOOK_QUERY(
    camp: number,
    list: HeroBook[],
    attrs: Attr[],
    lv: number,
    exp: number,
    expMax: number,
    isEnd: number,
  ): void {
    // The order matters: army reads the interface, which does not exist before the first showing.
    // An answer for a tab the player has since left is dropped, and add gives nothing until the
    // last page is in.
    const all = this.initFlag && camp === this.army && this.entries.add(list, isEnd, camp);
    if (!all) return;
    this.datas = all;
    this.curLv = lv;
    this.exp = exp;
    this.expMax = expMax;
    // The numbers above are kept even while the panel is hidden; only the drawing is skipped.
    if (!this.inStage()) return;
    this.refresh();
    this.drawLevel(attrs);
  }

  GC_HERO_BOOK_GET_EXP(entry: HeroBook, exp: number): void {
    this.exp = exp;
    const { id } = entry.hero;
    const index = this.datas.findIndex(({ hero }) => hero.id === id);
    // The entry is replaced where it stands, without sorting, so the card keeps its place while
    // its orbs fly.
    if (index >= 0) this.datas[index] = entry;
    GameEventManager.event(GameEvent.HERO_UPSTAR, id);
  }

  GC_HERO_BOOK_GET_LV(attrs: Attr[], lv: number, exp: number, expMax: number): void {
    this.curLv = lv;
    this.exp = exp;
    this.expMax = expMax;
    HeroShareLevelRewardPanel.instance.tellGain(lv);
    if (!this.inStage()) return;
    this.drawLevel(attrs);
    // Now it opens the list of rewards, which the second half of a double tap was not meant for.
    if (!this.canLevel) pointer.spendDoubleTap(this.ui.boxGetLv);
  }

  GC_HERO_JUEXING_ONEKEY(isEnd: number, heroes: HeroSimple[]): void {
    // Pages are gathered only while the player's own request is running; the flag falls with the
    // last page, so later messages of this kind are ignored here.
    const all = this.isRising && this.risen.add(heroes, isEnd);
    if (!all) return;
    this.isRising = false;
    this.ask();
    // The id 0 stands for all heroes: one orb flies from each card in the list, shortly after the
    // reward window calls back.
    const fly = () => GameEventManager.event(GameEvent.HERO_UPSTAR, 0);
    RewardCommonPanel.instance.show(all, undefined, '', () => timer.once(20, this, fly));
  }

  GC_HERO_BAG_ADD(hero: HeroSimple): void {
    // Heroes are added in other ways too. Only the one called from this panel gets the grand
    // entrance, and clearing the mark keeps it to one.
    if (hero.id !== this.called) return;
    this.called = 0;
    const shown = Object.assign(new HeroNiceNet(), { weightLv: 1, body: hero.body, heroSimple: [hero] });
    features.NiceHeroPanel?.show(shown);
  }

  // The list.

  private get army(): number {
    return this.ui.byArmy.chosen;
  }

  /** The chosen tab; -1 before the first showing. */
  get subIndex(): number {
    return this.initFlag ? this.subArmy.indexOf(this.army) : -1;
  }

  private get cells(): HeroBookGrid[] {
    return this.ui.listPanel.cells.map(({ grid }) => grid);
  }

  private query(): void {
    this.ui.listPanel.scrollTo(0);
    this.ask();
  }

  private ask(): void {
    this.entries.clear();
    Msg.CG_HERO_BOOK_QUERY(this.army);
  }

  private enter(): void {
    const { listPanel } = this.ui;
    listPanel.getComponent(NodeEffectConfig)?.startEffect(listPanel);
  }

  private refresh(): void {
    // What the fragments allow is worked out once per entry, before sorting, so the comparisons
    // need not ask the bag again.
    const sorted = this.datas.map(entry => ({ entry, ...piecesOf(entry) }));
    // Each line counts only if those above it are equal: first those who can be activated, then
    // those owned, those with enough fragments, waiting experience, rating and stars.
    sorted.sort(
      (a, b) =>
        Number(b.canActivate) - Number(a.canActivate) ||
        Number(b.entry.hero.isget > 0) - Number(a.entry.hero.isget > 0) ||
        Number(b.enough) - Number(a.enough) ||
        b.entry.getExp - a.entry.getExp ||
        b.entry.hero.rating - a.entry.hero.rating ||
        b.entry.hero.star - a.entry.hero.star,
    );
    this.datas = sorted.map(({ entry }) => entry);
    this.showHeld();
  }

  /** In the same order: the player may be about to tap the next card. */
  override showHeld(): void {
    // Raising all at once is offered only from two heroes on; a single one is raised on his own
    // page.
    this.ui.btnUpStar.visible = this.datas.filter(entry => piecesOf(entry).canRise).length > 1;
    this.ui.listPanel.array = this.datas;
  }

  private draw({ grid }: Row, index: number): void {
    grid.setData(this.datas[index]);
    // The card itself is passed and its data read at the tap, so a cell that now shows another
    // hero acts for that one.
    grid.on(Event.CLICK, this, this.choose, [grid]);
    // Tutorials point at the cards by their numbers.
    Object.assign(this.ui, { [index]: grid });
  }

  private choose({ data }: HeroBookGrid): void {
    const { hero, getExp } = data!;
    const { canActivate, canRise } = piecesOf(data!);
    // Waiting experience is collected before anything else, so an owned hero opens only on the
    // next tap.
    if (hero.isget && getExp > 0) Msg.CG_HERO_BOOK_GET_EXP(hero.id);
    else if (hero.isget) this.openHero(hero, canRise);
    else if (canActivate) {
      const isCalled = askOnce('GC_HERO_BOOK_QUERY', () => Msg.CG_HERO_BOOK_ACTIVE(hero.id, this.army));
      // Remembered only if the request really went out, so that a refused second tap does not mark
      // a hero nobody asked for.
      if (isCalled) this.called = hero.id;
    } else HeroBookPanel.instance.show(GridLogic.create(hero) as DataHero);
  }

  private openHero({ index }: HeroSimple, canRise: boolean): void {
    const heroes = HeroData.getActiveHerosInHeroBag();
    const { instance } = HeroMainPanel;
    // If the hero is not among those in the bag, the first one opens instead. The tab is that of
    // stars when he can rise, otherwise training.
    const hero = heroes.find(each => each.index === index) ?? heroes[0];
    instance.show(hero, heroes, canRise ? instance.STAR : instance.TRAIN, this.army);
  }

  private onRise(): void {
    Alert.show('是否确认一键升星？', answer => {
      if (answer !== Alert.CONFIRM) return;
      // Set only after the player has confirmed. Pages left from an earlier round are cleared
      // before the request, or they would mix with the new answer.
      this.isRising = true;
      this.risen.clear();
      Msg.CG_HERO_JUEXING_ONEKEY();
    });
  }

  // Resonance.

  updateExp(): void {
    if (!this.inStage()) return;
    this.drawExp();
    this.showHeld();
  }

  private drawExp(): void {
    const { exp, expMax, ui } = this;
    // An expMax of 0, as before the first answer, gives an empty bar instead of a division by
    // zero. Experience beyond the maximum fills the bar but no more, while the text shows the true
    // numbers: 120/100 stays as it is.
    ui.imgPro.value = expMax > 0 ? Math.min(exp / expMax, 1) : 0;
    ui.txtProgress.text = `${exp}/${expMax}`;
    ui.redExp.visible = this.canLevel;
  }

  private drawLevel(attrs: readonly Attr[]): void {
    this.ui.txtLevel.text = LangManager.getLangArg('共鸣{1}级', [this.curLv]);
    this.ui.attrs.setLines(attrs.slice(0, 4).map(bonusLine));
    this.drawExp();
  }

  /** As far as the server has told. */
  private get canLevel(): boolean {
    return this.expMax > 0 && this.exp >= this.expMax;
  }

  private onLevel(): void {
    if (!this.canLevel) {
      HeroShareLevelRewardPanel.instance.show();
      return;
    }
    // The animation plays only when the request was sent, so tapping again while the answer is
    // awaited does not restart it.
    if (askOnce('GC_HERO_BOOK_GET_LV', () => Msg.CG_HERO_BOOK_GET_LV())) this.playGetExpAni();
  }

  /** Where all that is collected goes. */
  private get target(): Point {
    const { boxGetLv } = this.ui;
    const { x, y } = Utils.getChildPos(boxGetLv, stage);
    return new Point(x + boxGetLv.width / 2, y + boxGetLv.height / 2);
  }

  /** What a hero brings flies to the resonance; with 0, that of all. */
  private collect(id: number): void {
    if (!this.inStage()) return;
    if (id === 0) {
      // Only cells the list currently holds take part; entries without a cell have nowhere to fly
      // from.
      for (const cell of this.cells) cell.flyOne(this.target);
      return;
    }
    const cell = this.cells.find(({ data }) => data?.hero.id === id);
    // Without a card on screen there is no flight to wait for, so the new experience is drawn at
    // once.
    if (!cell) {
      this.updateExp();
      return;
    }
    cell.flyOrbs(this.target, () => this.updateExp());
    this.playGetExpAni();
  }

  playGetExpAni(): void {
    if (!this.inStage()) return;
    const { boxAni, mascot } = this.ui;
    mascot.play('animation2');
    Utils.playMagicOnce(boxAni, 60, 70, 'drawCard/effect/wawa');
    // The mascot goes back to its usual animation after a second. If the panel is closed
    // meanwhile, this changes only the figure.
    timer.once(1000, this, this.calmDown);
  }

  private calmDown(): void {
    this.ui.mascot.play('animation');
  }
}

declare global {
  interface Features {
    HeroBookListPanel: HeroBookListPanel;
  }
}

features.HeroBookListPanel = HeroBookListPanel.instance;

const panel = HeroBookListPanel.instance;
handle('HeroHandler', {
  GC_HERO_BOOK_QUERY: (...state) => panel.GC_HERO_BOOK_QUERY(...state),
  GC_HERO_BOOK_GET_EXP: (hero, exp) => panel.GC_HERO_BOOK_GET_EXP(hero, exp),
  GC_HERO_BOOK_GET_LV: (...state) => panel.GC_HERO_BOOK_GET_LV(...state),
  GC_HERO_JUEXING_ONEKEY: (isEnd, heroes) => panel.GC_HERO_JUEXING_ONEKEY(isEnd, heroes),
});
listen('HeroHandler', { GC_HERO_BAG_ADD: hero => panel.GC_HERO_BAG_ADD(hero) });
