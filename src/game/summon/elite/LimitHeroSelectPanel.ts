/*
 * Lets the player pick one hero out of a list that the server sends, and reports the pick back.
 * `show` asks for the list, the answer handler stores it and hands over to `showAnswer`, and
 * `onShow` then offers the camps found in it. Changing the camp rebuilds the visible list and
 * drops the selection. Confirming sends the selected id together with the activity id that `show`
 * stored, then closes.
 */
import { GameEvent, GameEventManager, LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type Handlers, type HeroSimple, Msg } from '../../../net';
import { CenterBroadcast, cellList, Grid, Panel, type RapidScrollView } from '../../../ui';

type Guests = Parameters<Handlers['AbsActHandler']['GC_ABS_ACT_SUMMON_ELITE_XINYI']>;

/** The camps, in the order of their buttons. */
const CAMPS = [3, 2, 1, 4, 5, 6];
/** Without a level: nobody has them yet. */
const SHOWN = Grid.GRID_TYPE2 + Grid.GRID_TYPE3 + Grid.GRID_TYPE8;

/** The player says which of the guests he would like to have. */
export class LimitHeroSelectPanel extends Panel {
  static readonly instance = new LimitHeroSelectPanel();
  uiClass = view('limitHero/LimitHeroSelectPanel');

  private absId = 0;
  private list: readonly HeroSimple[] = [];
  private newHero: readonly number[] = [];
  private selectNet: HeroSimple | null = null;
  private heroes!: RapidScrollView<HeroSimple>;

  /** Opens when the server has named them. A second answer would take back what the player has chosen meanwhile. */
  show(absId: number): void {
    this.absId = absId;
    askOnce('GC_ABS_ACT_SUMMON_ELITE_XINYI', () => this.request(() => Msg.CG_ABS_ACT_SUMMON_ELITE_XINYI(absId)));
  }

  /**
   * Takes the second and fourth arguments only, and `filter` clears the selection on showing, so
   * the dialog opens with nobody selected.
   */
  GC_ABS_ACT_SUMMON_ELITE_XINYI(...[, heroItems, , newHero]: Guests): void {
    this.list = heroItems;
    this.newHero = newHero;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.heroes = cellList(
      ui.panelHeroes,
      { type: SHOWN, itemHeight: 142, spacingX: 7, spacingY: 10 },
      {
        GridBg: (cell, hero) => {
          cell.setClickCallFun(() => this.choose(hero));
          cell.setLongClickCallFun(() => GameEventManager.event(GameEvent.OPEN_TIP, hero));
        },
        GridInfo: (cell, hero) => {
          // Compares objects, not ids: a cell is marked when it holds the very object that was
          // clicked.
          cell.setChoose(hero === this.selectNet);
          cell.setLeftCorner(this.markOf(hero));
        },
        GridLabel: (cell, hero) => {
          cell.setName(hero.name);
          cell.setLeftCorner(this.markOf(hero));
        },
      },
    );
    ui.camps.on(Event.CHANGE, this, this.filter);
    ui.btnCancel.clickHandler = new Handler(this, this.close);
    ui.btnSure.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    const { camps } = this.ui;
    // A camp is offered only if somebody in the list belongs to it. Heroes of camps 1, 4 and 1
    // leave [1, 4], in the order of CAMPS.
    camps.offer(CAMPS.filter(camp => this.list.some(hero => hero.camp === camp)));
    camps.choose(0);
    this.filter();
  }

  private markOf({ id }: HeroSimple): string {
    return this.newHero.includes(id) ? LangManager.getLang('新') : '';
  }

  private filter(): void {
    // Without this, a hero hidden by the new camp could still be confirmed.
    this.selectNet = null;
    this.heroes.updateView(
      this.list.filter(({ camp }) => this.ui.camps.takes(camp)),
      'top',
    );
  }

  private choose(hero: HeroSimple): void {
    this.selectNet = hero;
    this.heroes.updateItem();
  }

  private confirm(): void {
    if (!this.selectNet) {
      CenterBroadcast.show(LangManager.getLang('请先选择心仪武将'));
      return;
    }
    Msg.CG_ABS_ACT_SUMMON_ELITE_CHOOSE(this.absId, this.selectNet.id);
    this.close();
  }
}
