/*
 * Presents an enemy group and starts the battle against it. The server's message fills the fields
 * and opens the window, and `onShow` draws from them. `fight` then leads either to the line-up
 * panel or to a quick battle without it, depending on the server's flags and the player's tick.
 * The heroes offered for the line-up come from `CaveSquad`, which is asked for afresh at each
 * showing. A listener at the end closes the window when a battle finishes.
 */
import { CombatDefine, Global, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type HeroSimple, listen, Msg } from '../../net';
import { Alert, type DataHero, GridType, Panel } from '../../ui';
import { GRID_TYPE7 } from '../../ui/grids/GridType';
import { features } from '../features';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { CavePanel } from './CavePanel';
import { CaveSquad, stands } from './CaveSquad';

const { COMBAT_TYPE64 } = CombatDefine;

/** By the rank of the enemy, from 1 on. */
const ranks = [
  { name: '普通', title: '敌军小兵', colour: '#2e8b5b' },
  { name: '精英', title: '敌军精英', colour: '#7c29be' },
  { name: '首领', title: '敌军首领', colour: '#af1741' },
] as const;

/** An enemy in a cave, before the fight. */
export class CaveMonsterDialog extends Panel {
  static readonly instance = new CaveMonsterDialog();
  uiClass = view('cave/CaveMonsterDialog');
  override res = ['cave'];

  private id = 0;
  private list: readonly HeroSimple[] = [];
  private zhandouli = 0;
  private monsterType = 1;
  private desc = '';
  private canQuick = false;
  /** The line-up has free places: a quick battle asks first. */
  private posTip = false;
  /** The line-up has to be changed first. */
  private toPos = false;
  /** Whether the player wants to see the result alone. */
  private passState = false;

  /** Who can fight: the player's own heroes, and those who have joined him. */
  get heroList(): DataHero[] {
    // `filter` makes a new array, so sorting it leaves the order in `CaveSquad` alone.
    return CaveSquad.own.filter(canFight).sort(byPower);
  }

  get helpheros(): DataHero[] {
    return CaveSquad.lent.filter(canFight).sort(byPower);
  }

  GC_CAVE_MONSTER_LIST(
    id: number,
    list: readonly HeroSimple[],
    zhandouli: number,
    monsterType: number,
    desc: string,
    canQuick: number,
    posTip: number,
    toPos: number,
  ): void {
    this.id = id;
    this.list = list;
    this.zhandouli = zhandouli;
    this.monsterType = monsterType;
    this.desc = desc;
    this.canQuick = canQuick !== 0;
    this.posTip = posTip !== 0;
    this.toPos = toPos !== 0;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { gridsEnemy, box, btnPass, btnFight } = this.ui;
    gridsEnemy.setGridType(GridType.HERO2 + GRID_TYPE7);
    gridsEnemy.setCenterX(box.width / 2);
    gridsEnemy.setSpaceX(-10);
    btnPass.on(Event.CLICK, this, () => this.setPass(!this.passState));
    btnFight.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    const { gridsEnemy, fontType, txtType, txtTitle, txtZdl, txtDes, boxPass } = this.ui;
    // The answer goes to `CaveSquad`, from which `heroList` and `helpheros` are worked out at each
    // reading.
    Msg.CG_CAVE_HERO_LIST(CavePanel.instance.mapID);
    gridsEnemy.setDatas(this.list);
    // Ranks count from 1: 2 gives `ranks[1]`, the elite. A number outside the table, such as 0 or
    // 4, falls back to the first entry.
    const { name, title, colour } = ranks[this.monsterType - 1] ?? ranks[0];
    Utils.loadImage(fontType, `res/image/com/cave/font_dijunti_${this.monsterType}.png`);
    txtType.text = name;
    txtType.strokeColor = colour;
    txtTitle.text = title;
    txtZdl.text = this.zhandouli;
    txtDes.text = this.desc;
    boxPass.visible = this.canQuick;
    // Without a quick battle `passState` keeps its value from an earlier enemy, which is why
    // `fight` checks `canQuick` as well.
    if (this.canQuick) this.setPass(true);
  }

  private setPass(on: boolean): void {
    this.passState = on;
    this.ui.btnPass.selected = on;
    // Ticking does not raise the global flag; `fightQuickly` does so when the battle really
    // starts. Unticking clears it at once.
    if (!on) Global.IsQuickBattle = false;
  }

  private fight(): void {
    // `toPos` goes before `posTip`: a line-up that must be changed leads to the panel even when
    // the tick is set.
    if (!this.canQuick || !this.passState || this.toPos) ZZTeamShapePanel.instance.show(COMBAT_TYPE64, String(this.id));
    else if (this.posTip) {
      const question = LangManager.getLang('当前参战阵容不足6人，是否继续战斗？');
      // Any answer but the confirmation leaves the window open and starts nothing.
      Alert.show(question, answer => answer === Alert.CONFIRM && this.fightQuickly());
    } else this.fightQuickly();
  }

  private fightQuickly(): void {
    askOnce('GC_COMBAT_FINISH', () => {
      // Raised before the messages go out, because `CavePanel.pause` reads it to decide whether
      // the cave stays visible behind the result.
      Global.IsQuickBattle = true;
      Msg.CG_CAVE_BATTLE_QUICK(this.id, 1);
      Msg.CG_COMBAT_BEGIN(String(this.id), COMBAT_TYPE64);
    });
  }
}

const canFight = (hero: DataHero) => stands(hero) && hero.isPuppet === 0;
/**
 * Stars decide first, and `zhandouli` only between equals: 5 stars with 1000 come before 4 stars
 * with 9000.
 */
const byPower = (a: DataHero, b: DataHero) => b.star - a.star || b.zhandouli - a.zhandouli;

declare global {
  interface Features {
    CaveMonsterDialog: CaveMonsterDialog;
  }
}

features.CaveMonsterDialog = CaveMonsterDialog.instance;

listen('CombatHandler', {
  GC_COMBAT_FINISH() {
    // Nothing else closes it after a quick battle, and the result would lie over it.
    if (CaveMonsterDialog.instance.inStage()) CaveMonsterDialog.instance.close();
  },
});
