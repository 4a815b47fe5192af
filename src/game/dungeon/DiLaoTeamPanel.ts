/*
 * Lets the player pick up to five heroes and order them by places, then sends the team to the
 * server. Taps on the list, taps on a figure and drags change the one array of heroes, and
 * showTeam then draws figures, numbers and list marks from it. Nothing is kept between visits:
 * onShow starts with five empty places. The answer to saving arrives through DilaoHandler, which
 * closes this panel.
 */
import { Action, CombatDefine, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, Msg } from '../../net';
import { Alert, CenterBroadcast, cellList, type DataHero, type Figure, GridType, Panel, type RapidScrollView } from '../../ui';
import { BattleRestrainDialog } from '../battle/formation/BattleRestrainDialog';
import { HeroData } from '../hero/HeroData';
import { findAlike, ownText, type Team } from '../lineup/team';

/**
 * The figures getter and the labels in showTeam name the same five by hand, so these must change
 * together.
 */
const SIZE = 5;
/** Greatest distance from the middle of a place, across and down, at which a dragged hero is put there. */
const REACH = [40, 50];

/** Chooses the five who go into the dungeon. */
export class DiLaoTeamPanel extends Panel {
  static readonly instance = new DiLaoTeamPanel();
  uiClass = view('copy/dilao/DiLaoTeamPanel');
  override res = ['zhengzhan', 'zhengzhan/team'];

  /**
   * The active heroes, strongest first. Tabs filter a view of it and leave it whole.
   */
  private heroList: DataHero[] = [];
  /**
   * One entry for each place, null where nobody stands. Its length stays at five, because the
   * position in the array is the place.
   */
  private team: Team = [];
  /**
   * The corners where the figures first stood. Dragging moves the figures themselves, so showTeam
   * needs these to put them back.
   */
  private places: { x: number; y: number }[] = [];
  private list!: RapidScrollView<DataHero>;

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.places = this.figures.map(({ x, y }) => ({ x, y }));
    this.figures.forEach((figure, i) => {
      figure.on(Event.MOUSE_DOWN, this, this.lift, [figure]);
      figure.on(Event.CLICK, this, this.takeOff, [i]);
      figure.on(Event.DRAG_END, this, this.putDown, [i]);
    });
    this.list = cellList<DataHero>(
      ui.heroPanel,
      { type: GridType.HERO2, itemWidth: 118, itemHeight: 118, paddingLeft: 10, spacingX: 15, spacingY: 10 },
      {
        GridBg: (cell, _hero, place) => {
          // choose is an arrow field and keeps its own this, so it can be handed over unbound.
          cell.setClickCallFun(this.choose);
          // Tutorials point at the heroes by their places.
          Object.assign(ui, { [place]: cell });
        },
        GridInfo: (cell, hero) => {
          const isChosen = this.team.includes(hero);
          cell.setChoose(isChosen);
          // Locks a hero whose like already stands in the team, the same case that choose refuses.
          // A chosen hero is left out, as he would match himself.
          cell.setLock(!isChosen && findAlike(this.team, hero) !== null);
        },
      },
    );
    ui.btnSubTab.on(Event.CHANGE, this, this.showHeroes);
    ui.btnKeZhi.on(Event.CLICK, this, () => BattleRestrainDialog.instance.open());
    ui.btnSave.on(Event.CLICK, this, this.onSave);
  }

  override onShow(): void {
    this.heroList = HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);
    this.team = Array.from({ length: SIZE }, () => null);
    this.ui.btnSubTab.choose(0);
    this.showHeroes();
    this.showTeam();
  }

  override onHide(): void {
    // Lets go of the bodies while the panel is hidden; showTeam sets them anew at the next
    // opening.
    for (const figure of this.figures) figure.body = null;
  }

  private get figures(): Figure[] {
    const { role1, role2, role3, role4, role5 } = this.ui;
    return [role1, role2, role3, role4, role5];
  }

  private showHeroes(): void {
    const { btnSubTab } = this.ui;
    this.list.updateView(
      this.heroList.filter(({ army }) => btnSubTab.takes(army)),
      'top',
    );
  }

  private showTeam(): void {
    const { ui } = this;
    const labels = [ui.txtLoc1, ui.txtLoc2, ui.txtLoc3, ui.txtLoc4, ui.txtLoc5];
    this.figures.forEach((figure, i) => {
      const hero = this.team[i];
      figure.x = this.places[i].x;
      figure.y = this.places[i].y;
      figure.body = hero?.body ?? null;
      figure.visible = hero !== null;
      labels[i].visible = hero === null;
    });
    this.list.updateItem();
  }

  private choose = (hero: DataHero): void => {
    const { team } = this;
    const refuse = (reason: string) => CenterBroadcast.show(LangManager.getLang(reason));
    // The place he already holds, or else the first empty one. With [A, null, B, null, null],
    // tapping B gives 2 and tapping C gives 1; a full team gives -1 for a newcomer.
    const place = team.includes(hero) ? team.indexOf(hero) : team.indexOf(null);
    if (!team.includes(hero) && findAlike(team, hero)) refuse('同一队伍中不能上阵两个同名武将');
    else if (place < 0) refuse('出战队伍已满');
    else {
      // A hero found in his place steps out, while a newcomer enters an empty one, so one tap
      // undoes another.
      team[place] = team[place] ? null : hero;
      this.showTeam();
      // Comes after showTeam, which gives the figure its body, and is skipped when the hero has
      // just stepped out.
      if (team[place]) this.figures[place].role?.play(Action.JUMP1, false);
    }
  };

  private lift(figure: Figure): void {
    // Adding a child again moves it to the top, so the dragged figure passes in front of the
    // others.
    figure.parent!.addChild(figure);
    figure.startDrag();
  }

  private takeOff(place: number): void {
    this.team[place] = null;
    this.showTeam();
  }

  /** Whoever stands there changes places with him. */
  private putDown(from: number): void {
    const { team, places } = this;
    const { x, y } = this.figures[from];
    const [across, down] = REACH;
    // Looks for another place less than 40 across and 50 down from where he was dropped.
    // Neighbours lie 125 across and 110 down from one another, so no drop can match two places.
    const to = places.findIndex((place, i) => i !== from && Math.abs(place.x - x) < across && Math.abs(place.y - y) < down);
    // The other place may be empty; then null comes back and he simply moves.
    if (to >= 0) [team[from], team[to]] = [team[to], team[from]];
    // Needed also when no place was near enough: it returns the figure to where it came from.
    this.showTeam();
  }

  private onSave(): void {
    // None is refused, five are saved at once, and one to four need the player's consent first.
    const count = this.team.filter(Boolean).length;
    if (count === 0) CenterBroadcast.show(LangManager.getLang('至少上阵一个英雄'));
    else if (count === SIZE) this.save();
    else
      Alert.show(LangManager.getLang('当前仍有位置可上阵武将，是否直接开战？'), answer => {
        if (answer === Alert.CONFIRM) this.save();
      });
  }

  /** The dungeon opens in place of this screen when the server has taken the team. */
  private save(): void {
    askOnce('GC_DILAO_QUERY', () => Msg.CG_COMBAT_POS_UPDATE(CombatDefine.COMBAT_TYPE6, ownText(this.team), 0, ''));
  }
}
