/*
 * Takes the server's battle messages and leads the client from the loading screen to the field and
 * the result. GC_COMBAT_BEGIN resets BattleManager and loads the fighters' figures;
 * onBattleFirstComplete places the units, waits for the first frames and loads the rest;
 * onBattleComplete then shows the field. Frames come in by their own messages meanwhile, and both
 * strands meet in the flags of BattleManager. Loaders and timers can outlast their battle, so each
 * step first checks that its battle is still the current one.
 */
import {
  CombatDefine,
  features,
  GameEvent,
  GameEventManager,
  Global,
  LangManager,
  MassLoader,
  ResManager,
  Utils,
} from '../../core';
import { Handler, timer } from '../../engine';
import {
  type Attr,
  type CampBonus,
  type CombatBufferConf,
  type CombatCmdConf,
  type CombatFinishData,
  type CombatFrameNet,
  type CombatHeroNet,
  type CombatPetBeginNet,
  type CombatPosDefend,
  type CombatPosQueryData,
  type CombatShenBingConf,
  type CombatSkillConf,
  type CombatSkillSkinConf,
  type CombatVideoData,
  type FormationBonus,
  type Handlers,
  type HeroSimple,
  handle,
} from '../../net';
import { CenterBroadcast, figureFiles, LoadingPanel, OrderOpenLogic, Panel, PanelDefine, Role, UIManager } from '../../ui';
import { MapManager } from '../city/MapManager';
import { SceneHandler } from '../city/SceneHandler';
import { tellTeams } from '../lineup/tellTeams';
import './Attack';
import { BattleManager } from './BattleManager';
import { BattleResults } from './BattleResults';
import { BattleRt } from './BattleRt';
import { BattleTop } from './BattleTop';
import { onResult } from './ending';
import { BattleData } from './formation/BattleData';
import { ZhenFaPanel } from './formation/ZhenFaPanel';
import { ZhenFaSevenPanel } from './formation/ZhenFaSevenPanel';
import { GameUnitManager } from './GameUnitManager';
import './buffs';
import './placing';
import './preloading';
import './stepping';
import { BattleDataDetailDialog } from './result/BattleDataDetailDialog';
import { BattleEndPanel } from './result/BattleEndPanel';

/**
 * What the loading steps hand on to each other as arguments of handlers and timers. The order must
 * match the parameter lists that take it apart.
 */
type Sides = [
  mapID: number,
  heros: CombatHeroNet[],
  pets: CombatPetBeginNet[],
  skills: CombatSkillConf[],
  buffs: CombatBufferConf[],
  cmds: CombatCmdConf[],
];

/** The loading screen stays at least so long, and longer between the bouts of a series. */
const SHORTEST = 1200;
/**
 * In milliseconds, like the other times here, and counted from loadTime.
 */
const BETWEEN_BOUTS = 2200;
/** Without its fighters a battle cannot begin: a slow connection is given so long. */
const PATIENCE = 45000;
/**
 * After this time onBattleComplete is tried even if the loader has not reported.
 */
const LONGEST = 15000;
/**
 * Pause between two looks for the first frames.
 */
const POLL = 50;
const C = CombatDefine;

/** Battles as the server tells them: both sides, what happens, and how it ends. */
export const CombatHandler = {
  // Resets the state before any load starts, because the callbacks read it. The frame list and its
  // flags must be cleared here too, or frames of the previous battle would pass for those of this
  // one.
  GC_COMBAT_BEGIN(
    heros: CombatHeroNet[],
    pets: CombatPetBeginNet[],
    mapID: number,
    skillList: CombatSkillConf[],
    cmdList: CombatCmdConf[],
    bufferList: CombatBufferConf[],
    skinList: CombatSkillSkinConf[],
    speed: number,
    attrsAtk: Attr[],
    attrsDef: Attr[],
    shenBing: CombatShenBingConf[],
  ): void {
    // Ends a battle that is still running.
    BattleManager.enterCity();
    // A skipped battle has only an end: this one is to be watched.
    Global.IsQuickBattle = false;
    ResManager.clearAll();
    features.TuisongGiftPanel?.close();
    OrderOpenLogic.handup(true);
    LoadingPanel.instance.open();
    MapManager.isInCity = false;
    BattleManager.isLoad = false;
    BattleManager.loadTime = Global.now;
    BattleManager.state = BattleManager.STATE_LOADING;
    BattleManager.shenbingList = shenBing;
    // This very array also marks the battle: isAwaited compares it by identity, so it must be
    // passed on and not copied.
    BattleManager.heros = heros;
    BattleManager.isFighting = true;
    BattleManager.isComplete = false;
    BattleManager.isStepDue = false;
    BattleManager.hasResult = false;
    BattleManager.frames = [];
    BattleManager.isReceiveFrame = false;
    // The first load: the figures of both sides with their pets, and the music. A missing body
    // becomes an empty string before the files are looked up.
    BattleManager.battleFirstRes = [
      ...figureFiles([...heros, ...pets].map(({ body }) => String(body || ''))),
      { url: 'res/sound/bgm/battle.mp3', type: 'sound' },
    ];
    // The map layers are only listed here. They are loaded in the second step, but already count
    // in the progress of the first.
    BattleManager.battleRes = MapManager.battleBgImg.map(layer => ({
      url: `res/map/${mapID}/${layer}${Utils.getMapBg(mapID)}`,
      type: 'image',
    }));
    BattleTop.instance.pets = pets;
    GameEventManager.event(GameEvent.TF_ENTER_KP_COMBAT);
    const sides: Sides = [mapID, heros, pets, skillList, bufferList, cmdList];
    const placed = Handler.create(CombatHandler, CombatHandler.onBattleFirstComplete, [...sides, skinList]);
    MassLoader.load(BattleManager.battleFirstRes, placed, new Handler(CombatHandler, CombatHandler.onFirstProgress), null, 0);
    // The way in for slow loading. It calls the same method as the second loader, which clears
    // this timer when it comes first.
    timer.once(LONGEST, CombatHandler, CombatHandler.onBattleComplete, sides);
    BattleRt.instance.setSpeed(speed, false);
    // The head is taken only if the first pet stands in the attacker's place; -1 stands for none.
    BattleRt.petHead = pets[0]?.pos === Role.PET_POS_ATTACK ? pets[0].head : -1;
    BattleData.updateHeros(heros);
    BattleData.atrarr = attrsAtk;
    BattleData.targetAttr = attrsDef;
  },

  // Scales the first load to its share of all files. With 6 files now and 4 to follow, half of the
  // first load shows as 0.3.
  onFirstProgress(value: number): void {
    const { battleFirstRes, battleRes } = BattleManager;
    LoadingPanel.instance.progValue = (value * battleFirstRes.length) / (battleFirstRes.length + battleRes.length);
  },

  // The second load starts where the first ended. Its list has grown by then, which shrinks the
  // share of the first: 6 of 10 files gave 0.6, but 6 of 15 give 0.4. Taking the larger value
  // keeps the bar from running backwards.
  onProgress(value: number): void {
    const first = BattleManager.battleFirstRes.length;
    const second = BattleManager.battleRes.length;
    const panel = LoadingPanel.instance;
    panel.progValue = Math.max((value * second + first) / (first + second), panel.progValue);
  },

  /** Places both sides, and loads the rest when the first frames are there. */
  onBattleFirstComplete(
    ...[mapID, heros, pets, skills, buffs, cmds, skins]: [...Sides, CombatSkillSkinConf[], ...unknown[]]
  ): void {
    // Both the loader and the poll below come here, so a poll still pending is dropped first.
    timer.clear(CombatHandler, CombatHandler.onBattleFirstComplete);
    if (!isAwaited(heros)) return;
    // The units are placed on the first pass only; the repeated polls find the list filled.
    if (GameUnitManager.unitList.size === 0) BattleManager.initBattleHero(heros, pets, skills, buffs, cmds, skins);
    const sides: Sides = [mapID, heros, pets, skills, buffs, cmds];
    // The rest of the files depends on the frames, so it looks again every 50 ms. The polling ends
    // with the first frame message, or through isAwaited once the battle is over or already shown.
    if (!BattleManager.isReceiveFrame) {
      timer.once(POLL, CombatHandler, CombatHandler.onBattleFirstComplete, [...sides, skins]);
      return;
    }
    for (const index of [0, 1]) BattleManager.getLoadNextSrc(index);
    // The list is emptied after it is taken over, so that the same files are not added again
    // later.
    BattleManager.battleRes.push(...BattleManager.loaderSrcList);
    BattleManager.loaderSrcList = [];
    const entered = Handler.create(CombatHandler, CombatHandler.onBattleComplete, sides);
    MassLoader.load(BattleManager.battleRes, entered, new Handler(CombatHandler, CombatHandler.onProgress), null, 0);
  },

  /** Shows the field: when all is loaded and the loading screen has been up for a while, or else when it takes too long. */
  onBattleComplete(...[mapID, heros, pets, skills, buffs, cmds, carried]: [...Sides, unknown]): void {
    // The second loader, the LONGEST timer and the two waits below all lead here. Whichever comes
    // first removes a timer still pending.
    timer.clear(CombatHandler, CombatHandler.onBattleComplete);
    if (!isAwaited(heros)) return;
    // Nobody is placed yet, so the first load is still under way. It tries again every second and
    // gives up once more than 45 seconds have passed since loadTime.
    if (GameUnitManager.unitList.size === 0) {
      const isLate = Global.now - BattleManager.loadTime > PATIENCE;
      if (isLate) giveUp();
      else timer.once(1000, CombatHandler, CombatHandler.onBattleComplete, [mapID, heros, pets, skills, buffs, cmds]);
      return;
    }
    const shortest = isBetweenBouts() ? BETWEEN_BOUTS : SHORTEST;
    // Loaded after 500 ms with a minimum of 1200, it waits another 700.
    const wait = shortest - (Global.now - BattleManager.loadTime);
    if (wait > 0) {
      // The wait goes along as seventh argument. On the second pass enterBattle gets the minimum
      // less this wait, here 1200 - 700 = 500; without a wait it gets the full minimum.
      timer.once(wait, CombatHandler, CombatHandler.onBattleComplete, [mapID, heros, pets, skills, buffs, cmds, wait]);
      return;
    }
    UIManager.enterBattle();
    MapManager.enterBattle(mapID);
    // A loader ends with whether it was successful.
    BattleManager.enterBattle(heros, pets, shortest - (typeof carried === 'number' ? carried : 0));
    LoadingPanel.instance.close();
    // From here on isAwaited is false for this battle, so a late loader or timer cannot enter it
    // twice.
    BattleManager.isLoad = true;
  },

  GC_COMBAT_FRAME(isEnd: number, list: CombatFrameNet[]): void {
    // The player may have left before they came.
    if (!BattleManager.isFighting) return;
    // Lets the poll in onBattleFirstComplete go on. One part of the frames is enough for that.
    BattleManager.isReceiveFrame = true;
    BattleManager.frames.push(...list);
    // The frames may come in several messages; playing waits for the one marked 1.
    if (isEnd !== 1) return;
    BattleManager.isComplete = true;
    // Only a battle still in its loading state is moved on to playing.
    if (BattleManager.state !== BattleManager.STATE_LOADING) return;
    BattleManager.state = BattleManager.STATE_PLAYING;
    // If a step fell due before the frames were complete, nothing else is waited for and the
    // battle starts now.
    if (BattleManager.isStepDue) BattleManager.start();
  },

  // Stores the result for the panels that show it later. It does not end the battle on the field
  // itself.
  GC_COMBAT_FINISH(data: CombatFinishData): void {
    const { ret, type, self, target, items, param, isVideo, lookType, panelIDs, result } = data;
    UIManager.combateEndData = data;
    // A copy, so that changes to this list leave the message as it came.
    UIManager.lastPanels = [...panelIDs];
    if (panelIDs.includes(PanelDefine.PANEL_ID_5020)) features.CavePanel?.pause();
    BattleEndPanel.instance.setData(ret, type, self, target, items, param, isVideo, lookType, data);
    BattleRt.instance.showSkip();
    BattleDataDetailDialog.instance.setHurtData(result);
    BattleManager.hasResult = true;
    // A skipped battle has nothing to watch, so its result opens at once. The panel must have its
    // data by then, which is why setData stands above.
    if (Global.IsQuickBattle) BattleEndPanel.instance.open();
    BattleResults.keep(data, BattleEndPanel.instance.championIndex);
    onResult();
  },

  // Passes the line-up on as bag indexes, one list per team, and then hands the whole answer to
  // one panel.
  GC_COMBAT_POS_QUERY(data: CombatPosQueryData): void {
    const { teamType, list, isQuick } = data;
    tellTeams(
      teamType,
      list.map(({ netList }) => netList.map(({ bagIndex }) => bagIndex)),
    );
    const order = features.JunZhuAdjustPanel;
    // These two types belong to the adjusting panel, but only while it is on the stage. Otherwise
    // the answer goes to the general one below.
    if ((teamType === C.COMBAT_TYPE10 || teamType === C.COMBAT_TYPE11) && order?.inStage()) {
      order.GC_COMBAT_POS_QUERY(teamType, list, isQuick);
      return;
    }
    features.ZZTeamShapePanel?.GC_COMBAT_POS_QUERY(data);
  },

  // The values are stored before a dialog is told, as the dialog's method gets no arguments. Any
  // chaos bonus selects the panel for seven.
  GC_COMBAT_POS_ATTR_QUERY(basicsAttr: FormationBonus[], expandAttr: CampBonus[], chaosAttr: CampBonus[]): void {
    BattleData.basicsAttr = basicsAttr;
    BattleData.expandAttr = expandAttr;
    BattleData.chaosAttr = chaosAttr;
    const dialog = (chaosAttr.length > 0 ? ZhenFaSevenPanel : ZhenFaPanel).instance;
    // It asks again when it is built. By now the player may have closed it, or gone on to another screen.
    const isWanted = BattleData.isAwaited && !Panel.hasGoneOn(BattleData.click);
    // One request opens the dialog at most once. A later answer reaches it only while it is on the
    // stage.
    BattleData.isAwaited = false;
    if (isWanted || dialog.inStage()) dialog.GC_COMBAT_POS_ATTR_QUERY();
  },

  GC_COMBAT_POS_DEFEND_QUERY(targetInfo: CombatPosDefend[]): void {
    BattleData.GC_COMBAT_POS_TARGET_QUERY(targetInfo);
    features.ZZTeamShapePanel?.GC_COMBAT_POS_TARGET_QUERY(targetInfo);
  },

  // Accepts the message and does nothing with it.
  GC_COMBAT_POS_DEFEND_2_QUERY(): void {},

  GC_COMBAT_POS_HELP_LIST(combatType: number, heros: HeroSimple[], isFirst: number): void {
    features.ZZTeamShapePanel?.GC_COMBAT_POS_HELP_LIST(combatType, heros, isFirst);
  },

  GC_COMBAT_VIDEO_QUERY(list: CombatVideoData[]): void {
    features.GameHelpPanel?.GC_COMBAT_VIDEO_QUERY(list);
  },
} satisfies Partial<Handlers['CombatHandler']> & Record<string, unknown>;

/** What was asked for may arrive when its battle is over, or another one has begun. */
const isAwaited = (heros: readonly CombatHeroNet[]) =>
  BattleManager.isFighting && !BattleManager.isLoad && BattleManager.heros === heros;

/**
 * The last kept result must be of the series type, and at least two teams must take part. Before
 * any result is kept this is false, so a first bout gets the shorter minimum.
 */
const isBetweenBouts = () => BattleResults.last?.type === C.COMBAT_TYPE47 && (features.KingWarMainPanel?.data?.teamCnt ?? 0) >= 2;

/** Nobody has come to the field. */
function giveUp(): void {
  CenterBroadcast.show(LangManager.getLang('资源加载失败，请重试'));
  // Goes back to the city in the same way as if the server had sent the player there.
  SceneHandler.GC_ENTER_CITY();
}

// Registers the methods under the name by which the messages are addressed.
handle('CombatHandler', CombatHandler);
