/*
 * Runs the campaign screen and the chain of fights behind it. An answer to CG_BATTLE_QUERY is
 * stored, drawn if the screen is on stage, and may start the next fight. An army fight is sent,
 * played out by timers and tweens, and closed by endFight, which queries again and so keeps an
 * automatic run going. That run also goes on while the screen is hidden, without the drawing. The
 * flags isFighting and isHealing and the pending offerBattle timer decide whether a new fight may
 * begin.
 */
import {
  CombatDefine,
  GameEvent,
  GameEventManager,
  Hero,
  LangManager,
  type Magic,
  MySoundManager,
  RoleSystemId,
  Utils,
} from '../../core';
import { Event, type Label, Picture, storage, Tween, timer, view } from '../../engine';
import { type Handlers, type HangFightArmy, HangFightNet, type ItemData, type LoveIcon, listen, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { CenterBroadcast, canCharge, Panel, PanelDefine, PanelManager, RewardCommonPanel } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { showTaskButton } from '../confidant/taskButton';
import { features } from '../features';
import { MenuPanel } from '../main/MenuPanel';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { BattlePassRewardPanel } from './BattlePassRewardPanel';
import { BoxPanel } from './BoxPanel';
import { March } from './March';
import { ZZOneKeyPanel } from './ZZOneKeyPanel';
import { ZzArmyTipsPanel } from './ZzArmyTipsPanel';
import { ZzDropPanel } from './ZzDropPanel';
import { ZzHangPanel } from './ZzHangPanel';
import { ZzSdPanel } from './ZzSdPanel';

/**
 * A tuple taken from the handler's parameters. It is unpacked by position, with gaps for unused
 * values, so a change in the handler's order shifts what every reader here gets.
 */
type State = Parameters<Handlers['BattleHandler']['GC_BATTLE_QUERY']>;

const CAMPAIGN = CombatDefine.COMBAT_TYPE1;
/**
 * Steps 1 to 5 of a stage are armies; this one is the boss.
 */
const BOSS = 6;
/**
 * With this many unopened boxes startFight refuses to go on.
 */
const FULL = 100;
/** The first stages show no more than where they lie. */
const FIRST_STAGES = 3;
/** Items of the city; all others are counted with the silver. */
const GOODS = 900;
/**
 * Full width of both soldier bars, the same as in the scene.
 */
const BAR = 272;
/** Of the bar with the steps, by step. */
const progress = [14, 87, 161, 235, 309, 382];
const AUTO_FIGHT = 'isAutoBattle';
/**
 * Milliseconds from the server's answer to the end of the fight. It must outlast settle, which
 * comes at 4500.
 */
const CLASH = 5000;
/**
 * Milliseconds to wait for the server before the fight is given up or the battle button comes
 * back.
 */
const ANSWER = 8000;
const mapOf = (land: number) => `res/image/com/tfcombat/map/${land}.jpg`;

/** The campaign: the army marches from stage to stage, strikes at five armies and then meets the boss. */
export class ZhengZhanPanel extends Panel {
  static readonly instance = new ZhengZhanPanel();
  /**
   * Width of one land picture, and so the distance between the two that scrollMap moves.
   */
  static readonly mapPW = 720;
  /** How fast the land goes by. */
  static mapMoveSpeed = 1;

  uiClass = view('zhengzhan/ZhengZhanPanel');
  /** With the land: without it the army stands on bare ground at first. */
  override res = ['zhengzhan', mapOf(1)];

  /** The stage that the player fights for; 0 before the server has told. */
  curBattleID = 0;
  /**
   * Step within the stage, from 1 to BOSS.
   */
  nowStateID = 0;
  lootBoxCnt = 0;
  /** Whether he has learnt to go on by himself. */
  techAutoBattle = 0;

  private monster = new HangFightNet();
  /**
   * The heroes in the line-up. While it is empty no fight starts, and the battle button leads to
   * the formation instead.
   */
  private attack: readonly { body: string }[] = [];
  private atkArmy: readonly HangFightArmy[] = [];
  private loveIcon: readonly LoveIcon[] = [];
  /**
   * Soldiers fit to fight. The injured are counted apart, so the whole army is the sum of both.
   */
  private totalArmy = 0;
  private totalInjured = 0;
  /** The rest of what the server told last. */
  private told: State | null = null;
  /** Shown with the screen. */
  private itemList: readonly ItemData[] = [];
  /** An army fight was sent, and is not over yet. */
  private isFighting = false;
  /** The wounded were healed, so that there may be enough soldiers. */
  private isHealing = false;
  /** Whose boss the army has met unseen. */
  private unseenStage = 0;
  /**
   * Built in onFirst, so refresh must not run before that.
   */
  private march!: March;
  /**
   * Two pictures, so that one fills the gap that the other leaves as it scrolls out.
   */
  private readonly maps = [new Picture(), new Picture()];
  private fightAni: Magic | null = null;

  /**
   * The items wait for onShow. An empty list does not wipe out those still waiting, and they are
   * also kept while ArguePanel prevents the opening.
   */
  show(items: readonly ItemData[] = []): void {
    if (items.length > 0) this.itemList = items;
    if (!features.ArguePanel?.inStage()) this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    this.setAutoFightBtnStatu(false);
    const { ui } = this;
    this.march = new March(ui.boxHero, ui.boxRole);
    for (const map of this.maps) ui.boxMap.addChild(Object.assign(map, { centerY: 0 }));
    ui.boxItemValue.visible = false;
    const formation = () => features.ZZTeamShapePanel?.show(CAMPAIGN, '');
    ui.btnFormation.on(Event.CLICK, this, formation);
    ui.btnBattle.on(Event.CLICK, this, () => {
      if (this.attack.length > 0) this.startFight();
      // Before the server has sent the line-up, it is not known whether it is empty.
      else if (this.told) formation();
    });
    ui.btnAutoFight.on(Event.CLICK, this, this.onAutoFight);
    ui.btnBox.on(Event.CLICK, this, () => BoxPanel.instance.show());
    ui.btnArms.on(Event.CLICK, this, () => openScreen(features.BuildConscriptionPanel));
    ui.btnFixArmy.on(Event.CLICK, this, () => openScreen(features.BuildRepairArmyPanel));
    ui.btnCave.on(Event.CLICK, this, () => openScreen(features.CaveDoorPanel));
    ui.btnBaye.on(Event.CLICK, this, () => {
      if (RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID10024)) PanelManager.open(PanelDefine.PANEL_ID_6010);
    });
    ui.btnPass.on(Event.CLICK, this, () => BattlePassRewardPanel.instance.open());
    ui.btnDrop.on(Event.CLICK, this, () => ZzDropPanel.instance.show(ZzDropPanel.DROP));
    ui.btnSd.on(Event.CLICK, this, () => ZzSdPanel.instance.open());
    ui.btnHang.on(Event.CLICK, this, () => ZzHangPanel.instance.collect());
  }

  override onShow(): void {
    // Tested again here, before any timer or music starts, since the screen can be opened by other
    // ways than show().
    if (features.ArguePanel?.inStage()) {
      this.close();
      return;
    }
    const { ui } = this;
    // The tick does not outlast a visit; the automatic fight of the month card is stored and does.
    ui.btnAuto.selected = false;
    ui.btnAuto.visible = this.techAutoBattle !== 0;
    ui.btnAutoFight.visible = canCharge();
    this.setAutoFightBtnStatu(this.getAutoFightBtnStatu());
    ui.btnCave.visible = !PlatformManager.isInCloseList(PanelDefine.PANEL_ID_5020);
    ui.btnBox.visible = ui.txtCount.visible = RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID10036, false);
    ZhengZhanPanel.mapMoveSpeed = 1;
    // Coming back ends the wait for a boss battle. Were the timer left, isBusy would hold up the
    // next fight for up to 8 seconds.
    timer.clear(this, this.offerBattle);
    timer.frameOnce(1, this, this.enter);
    this.whileShown(10, this.scrollMap);
    MySoundManager.playBattleLevelMusic();
    // Draws the last known state at once, so the screen is not blank until the answer to enter()
    // arrives.
    if (this.told) this.refresh(this.told);
    if (this.itemList.length > 0) RewardCommonPanel.instance.show(this.itemList);
    // Emptied, or the same reward would be shown again at the next visit.
    this.itemList = [];
  }

  private enter(): void {
    // Another screen may have opened above it at once.
    if (!this.inStage()) return;
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.ZZ]);
    Msg.CG_BATTLE_QUERY();
  }

  // What the server tells.

  GC_BATTLE_QUERY(...state: State): void {
    const [nowBattleID, , nowStateID, , , , , lootBoxCnt, , , attack, monster, atkArmy, loveIcon] = state;
    this.curBattleID = nowBattleID;
    this.nowStateID = nowStateID;
    this.lootBoxCnt = lootBoxCnt;
    this.attack = attack;
    this.monster = monster;
    this.atkArmy = atkArmy;
    this.loveIcon = loveIcon;
    this.told = state;
    // Barracks with 30 and 20 fit soldiers and 5 injured give a totalArmy of 50 and a totalInjured
    // of 5.
    this.totalArmy = atkArmy.reduce((sum, { num }) => sum + num, 0);
    this.totalInjured = atkArmy.reduce((sum, { injured }) => sum + injured, 0);
    ProductManager.setPower(this.totalArmy);
    if (this.totalArmy >= monster.army && ZzArmyTipsPanel.instance.inStage()) ZzArmyTipsPanel.instance.close();
    if (this.inStage()) this.refresh(state);
    // Without any soldiers the server is asked all the same: it may refuse.
    if (this.isFighting && this.totalArmy === 0 && monster.army > 0) this.lackSoldiers();
    // The stage is still the same, so that battle was lost: the automatic fight ends.
    if (this.unseenStage === nowBattleID) this.setAutoFightBtnStatu(false);
    // Reset after the comparison, so that one unseen boss fight is judged once and a later answer
    // for the same stage does not switch anything off.
    this.unseenStage = 0;
    // Fights do not start before the screen has been built once, nor while boxes are being opened.
    if (!this.initFlag || BoxPanel.instance.inStage()) return;
    // The fight that is under way leads on by itself.
    if (this.getIsAutoStatu() && !this.isBusy) this.startFight();
  }

  /** Soldiers recruited or healed on the way, and boxes among the income, count at once. */
  catchUp(): void {
    // Left out during a fight: endFight asks anyway, and an early answer would reset the bars in
    // the middle of the clash.
    if (this.inStage() && !this.isFighting) this.askState();
  }

  private refresh(state: State): void {
    const [, , , , mapName, bg, , , , , , , , , mountX, mountY, zhandouli, body] = state;
    const { ui, curBattleID, nowStateID, monster } = this;
    const isBoss = nowStateID === BOSS;
    ui.imgLand.skin = `res/image/com/tfcombat/land/${bg}.png`;
    for (const map of this.maps) map.skin = mapOf(bg);
    // The land stands still before the boss.
    ZhengZhanPanel.mapMoveSpeed = isBoss ? 0 : 1;

    ui.txtWave.text = ui.txtWave2.text = LangManager.getLangArg('第{1}关', [`${curBattleID}-${nowStateID}`]);
    ui.txtMapName.text = ui.txtMapName2.text = mapName;
    ui.imgMapInfo.visible = curBattleID > FIRST_STAGES;
    ui.boxMapName2.visible = !ui.imgMapInfo.visible;
    // Step 1 gives 14 and step 6 gives 382; a step outside the table leaves the bar empty.
    ui.imgPro.width = progress[nowStateID - 1] ?? 0;
    ui.txtSelfZL.text = Utils.getZdlNum(zhandouli);
    ui.txtEnemyZL.text = Utils.getZdlNum(monster.power);
    // Brings back the button that fightBoss hid.
    ui.btnBattle.visible = true;
    ui.btnBattle.label = isBoss ? '决战' : '征战';
    this.showSoldiers();
    this.showWays(state);
    // The foes' bodies come as one string, parted by bars, one for each column. A column without
    // an entry stays empty.
    this.march.show({
      armies: this.atkArmy,
      heroes: this.attack.map(hero => hero.body),
      foes: body.split('|'),
      boss: isBoss ? monster.body : '',
      mount: { x: mountX, y: mountY },
    });
  }

  /** The buttons around the road, and what there is to do behind them. */
  private showWays(state: State): void {
    const [, , , , , , canGetTongguan, , posDot, , , , , , , , , , caveOpenTip, caveHasNew] = state;
    const { ui, loveIcon } = this;
    ui.redFormation.visible = posDot > 0;
    ui.redBox.visible = this.lootBoxCnt > 0;
    ui.redPass.visible = canGetTongguan === 1;
    ui.txtCount.text = this.lootBoxCnt;
    ui.btnArms.visible = this.atkArmy.length > 0;
    // The old swing is stopped and the button set upright first, or each refresh would add another
    // tween to a button already tilted.
    Tween.clearAll(ui.boxFixArmy);
    ui.boxFixArmy.rotation = 0;
    ui.boxFixArmy.visible = this.totalInjured > 0;
    if (this.totalInjured > 0) Utils.playRotatoAni(ui.boxFixArmy);
    showTaskButton(ui, loveIcon);
    // The tip takes precedence; news of a battle is told when there is no tip.
    ui.txtCave.text = caveOpenTip || (caveHasNew === 1 ? '新战役解锁' : '');
    ui.txtCave.color = caveOpenTip ? '#fffeab' : '#45ef6a';
  }

  private showSoldiers(): void {
    const { ui, monster, totalArmy, totalInjured } = this;
    const whole = totalArmy + totalInjured;
    // The first armies have no soldiers yet.
    ui.boxHp.visible = this.nowStateID !== BOSS && monster.army > 0;
    ui.imgEnemyHp.width = BAR;
    // With 150 fit and 50 injured the bar is 272 * 150 / 200 = 204 wide. Without any soldiers it
    // is empty, which also avoids dividing by zero.
    ui.imgSelfHp.width = whole === 0 ? 0 : (BAR * totalArmy) / whole;
    ui.txtEnemyArmyPower.text = Utils.formatNumber(monster.army);
    ui.txtSelfArmyPower.text = Utils.formatNumber(totalArmy);
    ui.txtEnemyArmyTotalPower.text = `/${Utils.formatNumber(monster.army)}`;
    ui.txtSelfArmyTotalPower.text = `/${Utils.formatNumber(whole)}`;
  }

  private scrollMap(): void {
    const width = ZhengZhanPanel.mapPW;
    const [first, second] = this.maps;
    first.x -= 2 * ZhengZhanPanel.mapMoveSpeed;
    // A picture at -722 jumps to 718, and the other then lies at -2. The fastest step set here is
    // 30, so a single jump is enough.
    if (first.x < -width) first.x += 2 * width;
    second.x = first.x + (first.x >= 0 ? -width : width);
  }

  // Fighting.

  /** A fight is under way, or the boss has just been challenged. */
  private get isBusy(): boolean {
    // The unseen boss fight sets neither of the two, so the answer to its query can lead straight
    // on to the next fight.
    return this.isFighting || timer.has(this, this.offerBattle);
  }

  /**
   * Called by the battle button, by the automatic button and by each server answer during an
   * automatic run. The checks go from line-up to boxes to a running fight; after them the step
   * decides between boss and army.
   */
  startFight(): void {
    const { nowStateID, totalArmy, totalInjured, monster } = this;
    const isAuto = this.getAutoFightBtnStatu();
    if (this.attack.length === 0) return;
    if (this.lootBoxCnt >= FULL) {
      CenterBroadcast.show(LangManager.getLang('宝箱已满,快去开启宝箱吧！'));
      return;
    }
    if (this.isBusy) {
      CenterBroadcast.show(LangManager.getLang('正在战斗中。。。'));
      return;
    }
    timer.once(1200, this, this.closeRewards);
    // Off stage just the stored automatic fight goes on.
    if (!this.inStage() && !isAuto) return;
    if (nowStateID === BOSS) {
      this.fightBoss();
      return;
    }
    // Sent before the soldiers are compared, but the counts below are still those of the last
    // answer.
    if (isAuto) Msg.CG_BUSINESS_ARMY_HUIFU([], [], 1);
    // With 80 fit and 30 injured against 100, an automatic fight asks for the state once more, as
    // 110 would do. If the next answer still says 80, isHealing is set and lackSoldiers ends the
    // run, so it cannot ask for ever.
    if (totalArmy === 0 || totalArmy >= monster.army) this.sendArmy();
    else if (isAuto && !this.isHealing && totalArmy + totalInjured >= monster.army) {
      // With those who have just been healed they may be enough.
      this.isHealing = true;
      this.askState();
    } else this.lackSoldiers();
  }

  private lackSoldiers(): void {
    this.isFighting = this.isHealing = false;
    this.setAutoFightBtnStatu(false);
    if (!this.inStage()) return;
    // Otherwise getIsAutoStatu would remain true and the next answer would try again.
    this.ui.btnAuto.selected = false;
    ZzArmyTipsPanel.instance.show();
  }

  private closeRewards(): void {
    // Elsewhere, or from a box, the player has won them with something else.
    if (!this.inStage() || BoxPanel.instance.inStage()) return;
    if (RewardCommonPanel.instance.inStage()) RewardCommonPanel.instance.close();
  }

  /** Unseen, the server fights it out alone. */
  private fightBoss(): void {
    if (this.inStage()) {
      this.ui.btnBattle.visible = false;
      // On stage this opens a real battle, so no query follows here; the timer gives the button
      // back if nothing happens.
      Msg.CG_COMBAT_BEGIN('', CAMPAIGN);
      timer.once(ANSWER, this, this.offerBattle);
      return;
    }
    // Kept so that the next state can tell the outcome: the same stage means a defeat.
    this.unseenStage = this.curBattleID;
    Msg.CG_COMBAT_BEGIN('1', CAMPAIGN);
    timer.once(500, this, this.askState);
  }

  /** No battle has come of it. */
  private offerBattle(): void {
    this.ui.btnBattle.visible = true;
  }

  private askState(): void {
    Msg.CG_BATTLE_QUERY();
  }

  private sendArmy(): void {
    // Set before sending, so that a second click finds the fight under way.
    this.isFighting = true;
    // The next shortage may be healed again.
    this.isHealing = false;
    Msg.CG_BATTLE_HANG_FIGHT();
    // The answer may have been lost with the connection.
    timer.once(ANSWER, this, this.endFight);
  }

  private endFight(): void {
    // Cleared before the query, or its answer would find the panel busy and the automatic run
    // would stop.
    this.isFighting = false;
    Msg.CG_BATTLE_QUERY();
  }

  GC_BATTLE_HANG_FIGHT(total: number, reward: ItemData[]): void {
    // Scheduled before the stage check, so that a fight ends and leads on even when nobody
    // watches.
    timer.once(CLASH, this, this.endFight);
    // Unseen, it is not heard either.
    if (!this.inStage()) return;
    const { boxHero, boxRole } = this.ui;
    ZhengZhanPanel.mapMoveSpeed = 15;
    MySoundManager.playUISound('xingjun');
    // Times from here: dust at 600, slower land at 1000, the clash at 1500 for 3 seconds, settle
    // at 4500 and endFight at 5000.
    Tween.to(boxHero, { x: 100 }, 1500, null, () => this.clash(total));
    Tween.to(boxRole, { x: -400 }, 1000);
    timer.once(600, this, this.showDust);
    timer.once(1000, this, this.slowDown);
    timer.once(4500, this, this.settle, [reward]);
  }

  private showDust(): void {
    const { boxHero, boxRole, boxAni } = this.ui;
    this.fightAni?.dispose();
    // Both sides vanish in the dust until settle shows them again.
    boxHero.visible = boxRole.visible = false;
    this.fightAni = Utils.playMagic(boxAni, 360, 700, 'zhengzhan/qunjiayanwu', undefined, true);
  }

  private slowDown(): void {
    ZhengZhanPanel.mapMoveSpeed = 1;
  }

  private clash(total: number): void {
    const { ui, monster, totalArmy, totalInjured } = this;
    // The server's total is the loss. Of 150 fit and 50 injured, a loss of 30 leaves 120, and the
    // bar shrinks to 272 * 120 / 200 = 163.2.
    const left = Math.max(totalArmy - total, 0);
    MySoundManager.playUISound('fight');
    Tween.to(ui.imgEnemyHp, { width: 0 }, 3000);
    Tween.to(ui.imgSelfHp, { width: totalArmy === 0 ? 0 : (BAR * left) / (totalArmy + totalInjured) }, 3000);
    roll(ui.txtEnemyArmyPower, monster.army, 0);
    roll(ui.txtSelfArmyPower, totalArmy, left);
  }

  private settle(reward: readonly ItemData[]): void {
    const { ui } = this;
    // The clearing up comes before the stage check, so that a screen left during the fight does
    // not keep hidden or shifted troops.
    this.fightAni?.dispose();
    this.fightAni = null;
    for (const box of [ui.boxHero, ui.boxRole]) {
      box.x = 0;
      box.visible = true;
    }
    if (!this.inStage()) return;
    for (const item of reward) {
      Utils.playGetItemAnimation(ui.boxAni, item.id < GOODS ? ui.money : ui.product, item.icon);
      timer.after(1000, this, this.tellGain, [item]);
    }
    // The copy leaves the reward's own order alone. With one item, before is undefined and its
    // pill is hidden; with none, nothing is shown.
    const [last, before] = reward.toReversed();
    if (!last) return;
    // Starts 80 below its place in the scene and fades while it rises back to 420.
    ui.boxItemValue.y = 500;
    ui.boxItemValue.alpha = 1;
    ui.boxItemValue.visible = true;
    [last, before].forEach((item, i) => {
      const [bg, icon, text] = i === 0 ? [ui.bg1, ui.icon1, ui.txtNum1] : [ui.bg2, ui.icon2, ui.txtNum2];
      bg.visible = item !== undefined;
      if (!item) return;
      icon.skin = `res/image/com/equipment/${item.icon}.png`;
      text.text = Utils.formatNumber(item.cnt);
    });
    Tween.to(ui.boxItemValue, { y: 420, alpha: 0 }, 500, null, () => {
      ui.boxItemValue.visible = false;
    });
  }

  private tellGain(item: ItemData): void {
    CenterBroadcast.show(item);
  }

  // Fighting by itself.

  setAutoFightBtnStatu(isOn: boolean): void {
    // Before the screen is built there is no button to turn grey, and the stored choice stays as
    // it is.
    if (!this.initFlag) return;
    this.ui.btnAutoFight.gray = !isOn;
    storage.set(AUTO_FIGHT, isOn ? '1' : '0');
  }

  getAutoFightBtnStatu(): boolean {
    // Without the month card a stored '1' has no effect.
    return Hero.monthCard && storage.get(AUTO_FIGHT) === '1';
  }

  getIsAutoStatu(): boolean {
    // The tick carries the army through steps 1 to 5 and stops before the boss, whom the player
    // must then challenge himself.
    const goesOn = this.inStage() && this.ui.btnAuto.selected && this.nowStateID < BOSS;
    return this.getAutoFightBtnStatu() || goesOn;
  }

  private onAutoFight(): void {
    if (!Hero.monthCard) {
      ZZOneKeyPanel.instance.show();
      return;
    }
    const isOn = !this.getAutoFightBtnStatu();
    this.setAutoFightBtnStatu(isOn);
    // If a fight is still running, the answer after it picks up the new setting.
    if (isOn && !this.isBusy) this.startFight();
  }
}

/** Counts a number on a label down. */
function roll(label: Label, from: number, to: number): void {
  // The tween moves value, and its setter writes the rounded number on the label at each step.
  const count = {
    left: from,
    get value() {
      return this.left;
    },
    set value(value: number) {
      this.left = value;
      label.text = Utils.formatNumber(Math.round(value));
    },
  };
  Tween.to(count, { value: to }, 3000);
}

declare global {
  // Merged into the shared interface, so that other modules can reach the panel through features
  // without importing it.
  interface Features {
    ZhengZhanPanel: ZhengZhanPanel;
  }
}

features.ZhengZhanPanel = ZhengZhanPanel.instance;
// A change in the city's army refreshes the campaign if it is on stage and not fighting.
listen('BusinessHandler', { GC_BUSINESS_ARMY_QUERY: () => ZhengZhanPanel.instance.catchUp() });
PanelManager.register([PanelDefine.PANEL_ID_54], ZhengZhanPanel.instance, () => ZhengZhanPanel.instance.show());
