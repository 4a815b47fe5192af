/*
 * Lets the player place six fighters from the squad and the bench, then starts the battle. The
 * line-up lives in the field component; the list only mirrors it and is redrawn when the field
 * reports a change. The message handler sets `attackInfo` and `targetInfo` before the panel opens.
 * `onShow` must collect the heroes first, because `showSelf` looks the squad up among them.
 */
import { CombatDefine, Global, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, CombatPosDefend, Msg } from '../../net';
import { CenterBroadcast, cellList, type DataHero, GridType, Panel, type RapidScrollView } from '../../ui';
import { BattleData } from '../battle/formation/BattleData';
import { BattleRestrainDialog } from '../battle/formation/BattleRestrainDialog';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import '../lineup/LineUpField';
import { PLACES, type Team } from '../lineup/team';

const BENCH = 2;

/** Which six of the squad and the bench fight, and where they stand. */
export class FogTeamPanel extends Panel {
  static readonly instance = new FogTeamPanel();
  uiClass = view('fog/FogTeamPanel');
  override res = ['zhengzhan', 'zhengzhan/team'];

  attackInfo = new CombatPosDefend();
  targetInfo = new CombatPosDefend();

  /** Those of the squad and the bench, the strongest first. */
  hasGetHeros: readonly DataHero[] = [];
  private list!: RapidScrollView<DataHero>;

  /**
   * Read from the field each time, so no second copy can fall out of step. Empty places are null.
   */
  private get team(): Team {
    return this.ui.field.team;
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.list = cellList<DataHero>(
      ui.scroll,
      { type: GridType.HERO2, itemWidth: 118, itemHeight: 118, paddingLeft: 10, spacingX: 15, spacingY: 10 },
      {
        GridBg: cell => {
          cell.setClickCallFun(this.heroClick);
          cell.setLongClickCallFun(null);
        },
        GridInfo: (cell, hero) => {
          const isChosen = this.team.includes(hero);
          cell.setChoose(isChosen);
          // A hero who stands matches his own `fatherID`, so he has to be excluded or he would be
          // locked as his own namesake.
          cell.setLock(!isChosen && this.checkOnTeam(hero.fatherID), 'res/image/com/grid/image_lock2.png', 2);
        },
      },
    );
    ui.field.on(Event.CHANGE, this, () => this.list.updateItem());
    ui.camps.on(Event.CHANGE, this, this.showHeroes);
    ui.rbtnSkip.on(Event.CLICK, this, this.onbtnSkipClick);
    ui.btnKeZhi.on(Event.CLICK, this, () => BattleRestrainDialog.instance.open());
    ui.btnChallange.on(Event.CLICK, this, this.onStartBattle);
  }

  override onShow(): void {
    this.hasGetHeros = HeroData.getFogBattleHeros().sort((a, b) => b.zhandouli - a.zhandouli);
    this.ui.rbtnSkip.selected = false;
    // Resets `Global.IsQuickBattle` along with the box, so that an earlier skip does not carry
    // over.
    this.onbtnSkipClick();
    this.showSelf(this.attackInfo);
    this.showTarget(this.targetInfo);
    this.onCampSelect(0);
  }

  /** The squad as it was chosen, with the pet of this line-up. */
  showSelf({ moshouBody }: CombatPosDefend): void {
    const { field } = this.ui;
    const squad = Array.from({ length: PLACES }, (_, i) => HeroData.fogBattleHero[i]);
    // Compares by identity: `source` must be the very object held in `HeroData`. A place without a
    // match becomes null and stays empty.
    const team = squad.map(hero => this.hasGetHeros.find(({ source }) => source === hero) ?? null);
    // Relies on `FogBattleField` having entered itself in `features`, which happens when its
    // module loads.
    field.petPower = features.FogBattleField!.pets.reduce((sum, { zhandouli }) => sum + zhandouli, 0);
    field.show(team, moshouBody ? String(moshouBody) : '', true);
  }

  showTarget(targetInfo: CombatPosDefend): void {
    // The formation of his heroes follows from them.
    BattleData.GC_COMBAT_POS_TARGET_QUERY([targetInfo]);
    this.ui.field.showFoes(targetInfo);
  }

  /** Lists the heroes of one camp; 0 lists all. */
  onCampSelect(camp: number): void {
    this.ui.camps.choose(camp);
    this.showHeroes();
  }

  /** Whether any version of this general stands there. */
  checkOnTeam(fatherID: number): boolean {
    return this.team.some(hero => hero?.fatherID === fatherID);
  }

  override onHide(): void {
    this.ui.field.clear();
    this.hasGetHeros = [];
  }

  private showHeroes(): void {
    this.list.updateView(
      this.hasGetHeros.filter(({ camp }) => this.ui.camps.takes(camp)),
      'top',
    );
  }

  /**
   * An arrow function, because it is handed to the cells without its object. Whether the hero
   * stands already is tested first; otherwise the namesake check would refuse to take him off.
   */
  heroClick = (hero: DataHero): void => {
    const { field } = this.ui;
    if (this.team.includes(hero)) field.takeOff(hero);
    else if (this.checkOnTeam(hero.fatherID)) refuse('该武将或同名武将已上阵');
    else if (!field.put(hero)) refuse('上阵数量已满');
  };

  onbtnSkipClick(): void {
    Global.IsQuickBattle = this.ui.rbtnSkip.selected;
  }

  onStartBattle(): void {
    // Empty places drop out here, so fewer than six ids means that there is a gap.
    const fighters = this.team.flatMap(hero => hero?.id ?? []);
    if (fighters.length < PLACES) {
      refuse('需上阵6名武将');
      return;
    }
    const bench = this.hasGetHeros.flatMap(({ id }) => (fighters.includes(id) ? [] : id));
    // Two bench ids are sent at least, with 0 for an empty seat: of 7 heroes 6 fight, so the bench
    // is the seventh id and one 0.
    while (bench.length < BENCH) bench.push(0);
    BattleEndPanel.instance.championIndex = 0;
    askOnce(['GC_COMBAT_BEGIN', 'GC_COMBAT_FINISH'], () => {
      // The battle mode and the line-up go out before the request to fight, which carries neither.
      Msg.CG_COMBAT_SET_QUICK(CombatDefine.COMBAT_TYPE52, Number(Global.IsQuickBattle));
      Msg.CG_HEROWAR_CHANGE_BUZHEN(fighters, bench);
      Msg.CG_HEROWAR_MATCH_DO();
    });
  }
}

const refuse = (reason: string) => CenterBroadcast.show(LangManager.getLang(reason));
