/*
 * Runs the dungeon screen, with fights started by hand or one after another by an automatic run.
 * Server messages are stored in fields, and refresh redraws everything from them, so the same
 * state can be shown again at any time. A fight by hand goes from onBattle through the strike
 * animation to begin. A run circles through nextBattle, fightOn and begin, and GC_COMBAT_FINISH
 * closes the circle until the run gets stuck, is stopped or has nobody left to fight. The run
 * outlives the hiding of the screen, but its timers don't, so onShow sets it going again.
 */
import { Action, CombatDefine, GameUnit, Global, HelpDefine, LangManager, type Magic, MySoundManager, Utils } from '../../core';
import { clock, Event, timer, view } from '../../engine';
import {
  type CombatFinishData,
  type DilaoHeroNet,
  type DilaoShopNet,
  DOUBLE_TAP,
  type Handlers,
  type ItemData,
  Msg,
} from '../../net';
import {
  CommonBuyPanel,
  CommonHelpPanel,
  countdown,
  Panel,
  PanelDefine,
  PanelManager,
  RewardCommonPanel,
  UIManager,
} from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { BillboardDefine } from '../ranking/BillboardDefine';
import { AutoRun, potionFor } from './AutoRun';
import { filled } from './DiLaoHeroItem';
import { DiLaoTeamPanel } from './DiLaoTeamPanel';
import { DilaoBoxPanel } from './DilaoBoxPanel';
import { DilaoMonsterPrePanel } from './DilaoMonsterPrePanel';
import { DilaoTipPanel } from './DilaoTipPanel';
import { askToBuy } from './goods';
import { Opponent } from './Opponent';

type Told = Handlers['DilaoHandler'];

const { COMBAT_TYPE6 } = CombatDefine;
const STAGES = ['虎牢关', '官渡', '长坂坡', '赤壁'];
const LAST_STAGE = '定军山';
/**
 * Stands in diff once every stage is won.
 */
const CLEARED = -1;
/** Result of a fight in which the monster has survived. */
const HELD = 2;
/**
 * The width of hpBar and mBar in the scene.
 */
const FULL_BAR = 150;
/** Between two fights of a run, and for how long the merchant stands in it. */
const PAUSE = 1000;
const GLOW_DELAY = 500;
/** How long to wait for the result of a fight, in ms. */
const PATIENCE = 6000;
const GLOW = 10420;
const slots = [1, 2, 3] as const;
const cells = [1, 2, 3, 4, 5] as const;

/** Five heroes, one at a time, against a chain of monsters: wounds last from fight to fight. */
export class DiLaoPanel extends Panel {
  static readonly instance = new DiLaoPanel();
  uiClass = view('copy/dilao/DiLaoPanel');
  override res = ['dilao'];

  private id = 1;
  private diff = 1;
  /**
   * The end of the day as a local time in ms, not the seconds that the server sends.
   */
  private coolTime = 0;
  private heroList: readonly DilaoHeroNet[] = [];
  private hpItem: readonly ItemData[] = [];
  private bufferItem: Parameters<Told['GC_DILAO_QUERY']>[5] = [];
  private monsterList: Parameters<Told['GC_DILAO_QUERY']>[7] = [];
  private isQuickFight = 0;

  /** Of the last fight. */
  private result = -1;
  /** The kind of merchant who came after it. */
  private type = 0;
  private shopItem: readonly DilaoShopNet[] = [];
  private isShowShoper = false;
  private boxCnts: readonly number[] = [];
  /** Items of a sweep that are still to be shown. */
  private sdItem: readonly ItemData[] = [];

  /**
   * Null when no run is under way; the controls and the handling of results depend on this.
   */
  private run: AutoRun | null = null;
  private restsUntil = 0;
  /** The result of a run that has ended with the last hero waits for that of its last fight. */
  private isDefeated = false;
  /**
   * Set in onFirst, because it needs the finished ui.
   */
  private opponent!: Opponent;
  private glow: Magic | null = null;
  private triumph: Magic | null = null;

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.opponent = new Opponent(ui);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_14));
    ui.btnRank.on(Event.CLICK, this, () => openScreen(features.BillboardMainPanel, BillboardDefine.ROLE_DILAO));
    ui.btnDetail.on(Event.CLICK, this, () => DilaoMonsterPrePanel.instance.show(this.monsterList));
    ui.btnFight.on(Event.CLICK, this, this.onBattle);
    ui.btnStopAuto.on(Event.CLICK, this, this.onAuto);
    ui.btnSkip.on(Event.CLICK, this, this.onSkip);
    ui.btnBox.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      DilaoBoxPanel.instance.show(DilaoBoxPanel.LOW);
    });
    ui.btnShoper.on(Event.CLICK, this, this.onShoper);
    ui.btnPause.on(Event.CLICK, this, this.onGet);
    // Names count from 1 and the lists from 0: grid1 hands over index 0.
    cells.forEach((cell, i) => ui[`grid${cell}`].on(Event.CLICK, this, this.putInFront, [i]));
    slots.forEach((slot, i) => {
      ui[`hpItem${slot}`].on(Event.CLICK, this, this.explainPotion, [i]);
      ui[`item${slot}`].on(Event.CLICK, this, this.explainBuff, [i]);
    });
  }

  override onShow(): void {
    this.refresh();
    Msg.CG_DILAO_SHOP_CNTS();
    // Another screen has covered a run.
    this.goOn();
  }

  /**
   * Stops whatever could still act on a hidden screen. The run itself is kept, with its loot, for
   * onShow to continue.
   */
  override onHide(): void {
    const { ui } = this;
    timer.clearAll(this);
    // Otherwise a strike cut short here could still begin a battle.
    ui.sp1.role?.setEndFunc(null);
    ui.sp1.body = null;
    this.opponent.showMonster('');
    ui.ani1.stop(0);
    ui.btnSkip.selected = false;
    // With the result forgotten, the next answer for the same monster doesn't count as a stall.
    this.result = -1;
    if (this.run) this.run.stalls = 0;
    this.dropGlow();
    this.dropTriumph();
  }

  // What the server tells.

  GC_DILAO_QUERY(
    ...[, coolTime, id, diff, hpItem, bufferItem, heroList, monsterList, , isQuickFight]: Parameters<Told['GC_DILAO_QUERY']>
  ): void {
    // Has to come before id is overwritten, as it compares the old monster with the new one. After
    // a fight with result 2, the same id adds a stall and another id sets the count back to 0. The
    // tenth stall in a row makes the run stuck.
    this.run?.count(id === this.id && this.result === HELD);
    this.id = id;
    this.diff = diff;
    // Seconds left become a point in time: 3600 gives now plus 3,600,000 ms.
    this.coolTime = Date.now() + coolTime * 1000;
    this.hpItem = hpItem;
    this.bufferItem = bufferItem;
    this.heroList = heroList;
    this.monsterList = monsterList;
    this.isQuickFight = isQuickFight;
    this.showAnswer(() => this.refresh());
  }

  /**
   * Only stores the outcome and reports the loot. The next fight of a run waits for
   * GC_COMBAT_FINISH.
   */
  GC_DILAO_FIGHT_RESULT(...[result, type, items, , shopItem]: Parameters<Told['GC_DILAO_FIGHT_RESULT']>): void {
    this.result = result;
    this.type = type;
    this.shopItem = shopItem;
    // Without goods an open purchase has nothing left to sell.
    if (shopItem.length === 0 && CommonBuyPanel.instance.inStage()) CommonBuyPanel.instance.close();
    // A type without goods means that the merchant has left.
    this.isShowShoper = type >= 1 && type <= slots.length;
    if (this.run) {
      // The run keeps these very item objects and later raises their cnt, so the message's items
      // must not be reused afterwards. The result panel gets the sum of the run, not the loot of
      // this fight.
      this.run.gather(items);
      BattleEndPanel.instance.GC_DILAO_FIGHT_RESULT(result, type, this.run.loot);
    } else if (result !== HELD && this.isQuickFight !== 0) this.showReward(items);
    // A battle that is played shows them at its end.
  }

  GC_DILAO_UPDATE_FIGHT(pos: number): void {
    if (!this.inStage()) return;
    // pos is the hero's own index, not his place in heroList. Resetting the flag on all the others
    // leaves one hero in front.
    for (const hero of this.heroList) hero.isFight = Number(hero.heroSimple.index === pos);
    this.showHeroes();
  }

  /**
   * The numbers are new totals, not differences, and replace what is stored. An unknown hero or
   * item is passed over.
   */
  GC_DILAO_ITEM_CHANGE(id: number, cnt: number, pos: number, hp: number, mp: number): void {
    if (!this.inStage()) return;
    const hero = this.heroList.find(({ heroSimple }) => heroSimple.index === pos);
    if (hero) {
      hero.heroSimple.hp = hp;
      hero.mp = mp;
    }
    const potion = this.hpItem.find(item => item.id === id);
    if (potion) potion.cnt = cnt;
    this.showHeroes();
    this.showItems();
  }

  GC_DILAO_SHOP_CNTS(cnts: readonly number[]): void {
    // Stored even when the screen is hidden; only the glow needs it open.
    this.boxCnts = cnts;
    if (!this.inStage()) return;
    if (this.hasBoxes) timer.once(GLOW_DELAY, this, this.showGlow);
    else this.dropGlow();
  }

  GC_DILAO_SHOP_BUY(): void {
    if (!this.inStage() || this.run) return;
    // It may have been the last one in the boxes: the server is asked anew.
    this.boxCnts = [];
    // Works together with the emptied counts: onGet asks the server only while no box is known to
    // hold anything.
    this.onGet();
  }

  GC_DILAO_SAODANG(items: readonly ItemData[]): void {
    // Kept until the screen is open: refresh shows what came too early.
    this.sdItem = items;
    if (this.inStage()) this.showSweep();
  }

  GC_COMBAT_POS_QUERY(combatType: number, isQuick: number): void {
    if (!this.inStage() || combatType !== COMBAT_TYPE6) return;
    this.isQuickFight = isQuick;
    this.ui.btnSkip.selected = isQuick === 1;
  }

  /** Comes after every battle of the game. An automatic run begins its next fight here. */
  GC_COMBAT_FINISH({ type, ret }: CombatFinishData): void {
    // A run depends on quick fights, since with isQuickFight at 0 nothing below is reached.
    if (type !== COMBAT_TYPE6 || !this.inStage() || this.isQuickFight === 0) return;
    // The run is already over here. endRun left this mark so that the result panel opens only now,
    // after the last fight.
    if (this.isDefeated) {
      this.isDefeated = false;
      BattleEndPanel.instance.open();
      return;
    }
    // The player has not left: there is nothing to lead him back to.
    UIManager.lastPanels = [];
    if (!this.run) return;
    // Three ways on: a ret of 0 ends the run, a merchant holds it up for a second, and otherwise
    // the next fight is prepared.
    if (ret === 0) this.stopBattle();
    else if (this.isShowShoper) {
      this.showRewardShoper();
      timer.once(PAUSE, this, this.passShoper);
    } else this.goOn();
  }

  // The screen.

  private get front(): DilaoHeroNet | undefined {
    // A fallen hero doesn't count, even if he is still marked as fighting, so this may be
    // undefined while others live.
    return this.heroList.find(({ isFight, heroSimple }) => isFight === 1 && heroSimple.hp > 0);
  }

  private get isWipedOut(): boolean {
    // Also true for an empty list, so fighting stays disabled until heroes have arrived.
    return this.heroList.every(({ heroSimple }) => heroSimple.hp === 0);
  }

  private get hasBoxes(): boolean {
    return this.boxCnts.some(count => count > 0);
  }

  /**
   * Redraws everything from the stored fields. The run is ended before setControls, which reads
   * it.
   */
  private refresh(): void {
    const { ui, isWipedOut } = this;
    const isCleared = this.diff === CLEARED;
    // An answer has come or the wait is over: either way the fallback set by block is no longer
    // needed.
    timer.clear(this, this.refresh);
    countdown(ui.txtTime, this.coolTime, {
      words: '结束倒计时：{1}',
      format: Utils.toClockHMS,
      end: () => {
        // What they show is gone with the day.
        for (const dialog of [CommonBuyPanel, DilaoBoxPanel, DilaoMonsterPrePanel, DilaoTipPanel]) dialog.instance.close();
        // Closing comes first, and the loot of the run is shown after it.
        this.close();
        // It must not go on with the team of another day.
        this.endRun(true);
      },
    });
    this.showSweep();
    this.showItems();
    if (isCleared) this.isShowShoper = false;
    // When all is won the loot is shown at once. When all have fallen it is left to the result
    // panel, which already has it.
    if (isWipedOut || isCleared) this.endRun(isCleared);
    this.showHeroes();
    this.setControls();
    ui.txtFallen.visible = isWipedOut && !isCleared;
    if (this.isShowShoper && !isWipedOut) this.showRewardShoper();
    else this.showMonster();
    ui.txtZhen.text = LangManager.getLangArg('第{1}阵', [this.id]);
    // diff counts from 1: 1 gives the first name and 4 the fourth. 5 finds nothing and falls back
    // to the last stage, and so does -1, which looks up index -2.
    ui.txtDiff.text = STAGES[this.diff - 1] ?? LAST_STAGE;
    ui.boxAllPass.visible = isCleared;
    if (isCleared) this.showTriumph();
    else this.dropTriumph();
  }

  /**
   * Derives every control from the state alone, and so also undoes what block has switched off.
   */
  private setControls(): void {
    const { ui, run } = this;
    const isOver = this.isWipedOut || this.diff === CLEARED;
    const isRunning = run !== null;
    ui.boxMask.visible = isRunning;
    ui.btnClose.disabled = isRunning;
    ui.btnFight.disabled = isRunning || isOver;
    ui.btnSkip.disabled = isRunning || this.isWipedOut;
    ui.btnSkip.selected = this.isQuickFight === 1;
    ui.btnStopAuto.disabled = isOver;
    ui.txtAuto.text = isRunning ? '停止' : '自动破阵';
    // Started only if it isn't turning yet, or each refresh would throw it back to the first
    // frame.
    if (!isRunning) ui.ani1.stop(0);
    else if (!ui.ani1.playing) ui.ani1.play(0, true);
  }

  /** Until the answer comes nothing else can be done. */
  private block(): void {
    const { ui } = this;
    ui.boxMask.visible = true;
    for (const button of [ui.btnFight, ui.btnClose, ui.btnStopAuto, ui.btnSkip]) button.disabled = true;
    // If no answer comes within six seconds, refresh gives the controls back.
    timer.once(PATIENCE, this, this.refresh);
  }

  private showHeroes(): void {
    const { ui, heroList, front } = this;
    cells.forEach((cell, i) => {
      const item = ui[`grid${cell}`];
      item.visible = heroList[i] !== undefined;
      if (heroList[i]) item.setData(heroList[i]);
    });
    ui.boxHp.visible = front !== undefined;
    const body = front?.heroSimple.body ?? '';
    // Another hero takes the place, so the old figure's strike must no longer begin a battle.
    if (ui.sp1.body !== body) ui.sp1.role?.setEndFunc(null);
    ui.sp1.body = body;
    if (!front) return;
    const { hp, hpMax, job } = front.heroSimple;
    ui.txtName.text = front.name;
    // Half of the life left gives 75 of 150.
    ui.hpBar.width = FULL_BAR * filled(hp, hpMax);
    ui.mBar.width = FULL_BAR * filled(front.mp, front.maxMp);
    ui.imgCamp.skin = `res/image/com/grid/icon_job${job}.png`;
  }

  private showItems(): void {
    const { ui } = this;
    slots.forEach((slot, i) => {
      const potion = this.hpItem[i];
      const buff = this.bufferItem[i];
      ui[`hpItem${slot}`].visible = potion !== undefined;
      ui[`item${slot}`].visible = buff !== undefined;
      if (potion) {
        ui[`icon_hpItem${slot}`].skin = `res/image/com/equipment/${potion.icon}.png`;
        ui[`txtHpItem${slot}`].text = potion.cnt;
      }
      if (buff) {
        ui[`icon_item${slot}`].skin = `res/image/com/equipment/${buff.item.icon}.png`;
        ui[`html${slot}`].text = `${buff.item.cnt}/${buff.maxCnt}`;
      }
    });
  }

  private showMonster(): void {
    this.opponent.showMonster(this.diff === CLEARED ? '' : (this.monsterList[0]?.heroSimple.body ?? ''));
  }

  private showRewardShoper(): void {
    if (this.opponent.showMerchant(this.type) && !this.hasBoxes) Msg.CG_DILAO_SHOP_CNTS();
  }

  private showReward(items: readonly ItemData[]): void {
    if (items.length > 0) RewardCommonPanel.instance.show(items);
  }

  private showSweep(): void {
    const items = this.sdItem;
    // Emptied first, so that the same items are not shown again by the next refresh.
    this.sdItem = [];
    this.showReward(items);
  }

  private showGlow(): void {
    this.dropGlow();
    // 40, 40 is the middle of the box of 80 by 80.
    this.glow = Utils.playMagic(this.ui.spEffect, 40, 40, GLOW, undefined, true, 0.8);
  }

  private dropGlow(): void {
    // The glow may still be waiting for its delay; without this it would appear after having been
    // dropped.
    timer.clear(this, this.showGlow);
    this.glow?.dispose();
    this.glow = null;
  }

  private showTriumph(): void {
    // refresh comes here often, and the entrance should not start over each time.
    if (this.triumph) return;
    const { allPassEffect } = this.ui;
    const title = Utils.playMagic(allPassEffect, 0, 0, 'DiLao_ShiTou', Action.ENTER, false, 1, 1, true, GameUnit.TYPE_LANG);
    // The effect has to survive the end of its entrance, because the idle loop is played on the
    // same object. dropTriumph disposes of it.
    title.autoDispose = false;
    title.setEnd(this, () => title.play(Action.IDLE, true));
    this.triumph = title;
  }

  private dropTriumph(): void {
    this.triumph?.dispose();
    this.triumph = null;
  }

  // What the player does.

  private putInFront(index: number): void {
    const hero = this.heroList[index];
    // Only asks. The tiles change when GC_DILAO_UPDATE_FIGHT arrives.
    if (hero) Msg.CG_DILAO_UPDATE_FIGHT(hero.heroSimple.index);
  }

  private explainPotion(index: number): void {
    MySoundManager.playOnClickSound();
    DilaoTipPanel.instance.show(this.hpItem[index]);
  }

  private explainBuff(index: number): void {
    // Relies on showItems hiding slots without a buff: a missing entry would throw here.
    const { item, maxCnt } = this.bufferItem[index];
    MySoundManager.playOnClickSound();
    DilaoTipPanel.instance.show(item, maxCnt);
  }

  private onSkip(): void {
    MySoundManager.playOnClickSound();
    // isQuickFight is left alone here and follows with the server's next word.
    Msg.CG_COMBAT_POS_UPDATE(COMBAT_TYPE6, '', Number(this.ui.btnSkip.selected), '');
  }

  private onShoper(): void {
    const [offer] = this.shopItem;
    if (this.isShowShoper && offer) askToBuy(offer, this.type);
  }

  /** The merchant goes. */
  private onGet(): void {
    // Before refresh, which would otherwise put the merchant back on the field.
    this.isShowShoper = false;
    this.refresh();
    if (!this.hasBoxes) Msg.CG_DILAO_SHOP_CNTS();
  }

  private onBattle(): void {
    const { role } = this.ui.sp1;
    // The battle hangs on the end of the strike, so without a loaded figure nothing may be
    // blocked.
    if (!role || !this.front) return;
    this.block();
    role.setEndFunc(() => {
      // Taken off first, so that a later animation of the same figure doesn't begin another
      // battle.
      role.setEndFunc(null);
      this.begin();
    });
    role.play(Action.ATTACT1, false);
  }

  private begin(): void {
    // A battle that is watched shows its own result at the end.
    Global.IsQuickBattle = false;
    Msg.CG_COMBAT_BEGIN('', COMBAT_TYPE6);
  }

  // A run.

  private onAuto(): void {
    // A second tap would undo the first.
    if (!clock.reached(this.restsUntil)) return;
    this.restsUntil = clock.now + DOUBLE_TAP;
    if (this.run) {
      this.stopBattle();
      return;
    }
    // The order counts: setControls starts the turning picture but also enables btnStopAuto, which
    // block then disables until the first answer.
    this.run = new AutoRun();
    this.setControls();
    this.block();
    Global.IsQuickBattle = false;
    // Switches quick fights on, without which GC_COMBAT_FINISH would not carry the run on.
    Msg.CG_COMBAT_POS_UPDATE(COMBAT_TYPE6, '', 1, '');
    this.nextBattle();
  }

  private nextBattle(): void {
    this.ui.sp1.role?.play(Action.ATTACT1, false);
    // Timed rather than tied to the end of the strike, so the run goes on even if the figure isn't
    // loaded.
    timer.once(PAUSE, this, this.fightOn);
  }

  /**
   * Sends up to three messages in a fixed order: change of hero, potion, battle. The potion's
   * message names no hero, so the change has to go out before it.
   */
  private fightOn(): void {
    const hero = this.front ?? this.heroList.find(({ heroSimple }) => heroSimple.hp > 0);
    if (!hero) {
      this.stopBattle();
      return;
    }
    // The one in front has fallen, and nobody has taken his place.
    if (hero !== this.front) Msg.CG_DILAO_UPDATE_FIGHT(hero.heroSimple.index);
    // With 150 of 1000 life, potions 2, 1 and 0 are tried in that order and the first in stock is
    // taken. With exactly half, only potion 0 comes into question, and from 80% on none.
    const potion = potionFor(hero.heroSimple, this.hpItem);
    if (potion) Msg.CG_ITEM_USE(potion.id, 1);
    this.begin();
  }

  private passShoper(): void {
    // A stuck run leaves the merchant standing, so the player can still buy from him once goOn has
    // stopped it. onGet may itself end the run through refresh; goOn then does nothing.
    if (!this.run?.isStuck) this.onGet();
    this.goOn();
  }

  /**
   * Does nothing without a run, so onShow can call it every time.
   */
  private goOn(): void {
    if (this.run?.isStuck) this.stopBattle();
    else if (this.run) this.nextBattle();
  }

  private stopBattle(): void {
    // Taken before the run is dropped, to be shown at the very end.
    const loot = this.run?.loot ?? [];
    this.run = null;
    // A fight or a farewell to the merchant may already be due, and neither may happen after the
    // stop.
    for (const next of [this.fightOn, this.passShoper]) timer.clear(this, next);
    // With run already null, refresh frees the controls and doesn't end the run a second time.
    this.refresh();
    this.showReward(loot);
  }

  /** All is won, or all have fallen, or the time is up. */
  private endRun(showsLoot: boolean): void {
    // Called from within refresh, so it must not call refresh itself. Without a run it does
    // nothing, which makes repeated calls harmless.
    const { run } = this;
    if (!run) return;
    this.run = null;
    for (const next of [this.fightOn, this.passShoper]) timer.clear(this, next);
    if (showsLoot) this.showReward(run.loot);
    else if (this.result === HELD) {
      // Cleared so that the first answer of a later run isn't taken for a stall.
      this.result = -1;
      this.isDefeated = true;
    }
  }
}

// Whoever has no team yet is answered with the choice of one.
PanelManager.register([PanelDefine.PANEL_ID_7], DiLaoPanel.instance, () =>
  DiLaoTeamPanel.instance.request(() => DiLaoPanel.instance.request(() => Msg.CG_JUMP_ICON(PanelDefine.PANEL_ID_7))),
);
