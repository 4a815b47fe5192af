import { features, type GameUnit, Global, type Load, type Magic } from '../../core';
import { type Sprite, timer } from '../../engine';
import type {
  CombatBufferConf,
  CombatBufferNet,
  CombatCmdConf,
  CombatFrameNet,
  CombatHeroNet,
  CombatPetBeginNet,
  CombatShenBingConf,
  CombatSkillConf,
  CombatSkillData,
  CombatSkillSkinConf,
} from '../../net';
import { Role } from '../../ui';
import type { buffFire, buffState } from './buffs';
import type { addMagicToMap, addMagicToTop, addMagicToUI, onUIMagicEnd, release } from './effects';
import type {
  attackFire4Fun,
  attactFire,
  attactFire8Fun,
  attactFire12Fun,
  attactFire13Fun,
  attactFire15Fun,
  attactFireCommonFun,
} from './fire';
import { GameUnitManager } from './GameUnitManager';
import type { HeroFrightShow } from './HeroFrightShow';
import type { attactHit } from './hits';
import type { getMaskAlpha, getRoleBottomLayer, openMask, showMaskRole } from './mask';
import { type Place, rolePosDic } from './positions';
import type { loadSrc, onLoadSrcOver } from './preloading';
import type { splashScreenEffect } from './splash';
import type { convertSkinConfig, getSkillConfig } from './stepping';

/** The one battle that can run: its state, and what the server told of it. */
export class BattleManager {
  static readonly STATE_STOP = 0;
  static readonly STATE_LOADING = 1;
  static readonly STATE_PLAYING = 2;

  static state = BattleManager.STATE_STOP;
  /** The scene is entered. */
  static isLoad = false;
  static loadTime = 0;
  static isReceiveFrame = false;
  static frames: CombatFrameNet[] = [];
  static nowFrame: CombatFrameNet | undefined;
  /** Frames taken so far. */
  static nowFrameIndex = 0;
  /** Fighters and pets at the beginning. */
  static roleNumber = 0;

  static readonly skills = new Map<number, CombatSkillConf>();
  static readonly buffs = new Map<number, CombatBufferConf>();
  static readonly cmds = new Map<number, CombatCmdConf>();
  static skins: readonly CombatSkillSkinConf[] = [];
  static petList: readonly CombatPetBeginNet[] = [];
  static shenbingList: readonly CombatShenBingConf[] = [];

  static readonly rolePosDic = rolePosDic;
  /** The same on the present screen. */
  static rolePosDicNow: Record<number, Place> = {};
  static isInitRolePos = false;
  static DEFAULT_POS_OFFSET = 0;
  static DEFAULT_POS_CENTER_Y = 0;
  static teamCenterOffset = 0;

  /** As the player chose it: 1, 2 or 4. */
  static playSpeed = 1;
  /** Below 1 in slow motion. */
  static speedRatio = 1;

  /** Both sides, as the server has told them. */
  static heros: readonly CombatHeroNet[] = [];
  /** From the server's start message to the end, pauses included. */
  static isFighting = false;
  /** All frames are there. */
  static isComplete = false;
  /** The next step could not be taken yet. */
  static isStepDue = false;
  /** The server has told how this battle ends. */
  static hasResult = false;

  static battleFirstRes: Load[] = [];
  static battleRes: Load[] = [];
  static loaderSrcList: Load[] = [];
  /** Effects above the battlefield. */
  static readonly magicsInUI: Magic[] = [];

  /** The moment at which the camera has done all that a skill wants. */
  static cameraEndTime = 0;
  static skillEffectSp: HeroFrightShow | null = null;
  /** The field is white, and the user of the skill above it. */
  static isMovieMode = false;
  static UIRole: Role | null = null;
  static movieMask: Sprite | null = null;

  // Each of these is set by the file that holds it, as that loads.
  declare static initBattleHero: (
    heros: readonly CombatHeroNet[],
    pets: readonly CombatPetBeginNet[],
    skills: readonly CombatSkillConf[],
    buffs: readonly CombatBufferConf[],
    cmds: readonly CombatCmdConf[],
    skins: readonly CombatSkillSkinConf[],
  ) => void;
  declare static enterBattle: (heros: readonly CombatHeroNet[], pets: readonly CombatPetBeginNet[], delay?: number) => void;
  declare static start: () => void;
  static enterCity: () => void = () => {};
  declare static endBattle: (showEnd?: boolean) => void;
  declare static getLoadNextSrc: (index: number) => void;
  declare static loadNextSrc: (index?: number) => void;
  declare static attactStart: (unit: Role, conf: CombatSkillConf, use: CombatSkillData) => void;
  declare static shenbingSkillStart: (unit: Role, conf: CombatSkillConf | undefined) => void;
  declare static buffStart: (unit: Role, conf: CombatBufferConf | undefined, event: CombatBufferNet) => void;
  declare static getBJEffect: (conf: CombatSkillConf, use: CombatSkillData, kind: number) => string;
  declare static checkAttackBJ: (use: CombatSkillData) => boolean;
  declare static removeMask: (unit?: Role | null, positions?: readonly number[]) => void;
  declare static stopMovieEffect: (unit: Role | null) => void;
  declare static disposeAllMagicsInUI: () => void;

  // What the actions of a battle are made of, for other features as well.
  declare static getSkillConfig: typeof getSkillConfig;
  declare static convertSkinConfig: typeof convertSkinConfig;
  declare static loadSrc: typeof loadSrc;
  declare static onLoadSrcOver: typeof onLoadSrcOver;
  declare static attactFire: typeof attactFire;
  declare static attactFireCommonFun: typeof attactFireCommonFun;
  declare static attackFire4Fun: typeof attackFire4Fun;
  declare static attactFire8Fun: typeof attactFire8Fun;
  declare static attactFire12Fun: typeof attactFire12Fun;
  declare static attactFire13Fun: typeof attactFire13Fun;
  declare static attactFire15Fun: typeof attactFire15Fun;
  declare static attactHit: typeof attactHit;
  declare static buffState: typeof buffState;
  declare static buffFire: typeof buffFire;
  declare static addMagicToMap: typeof addMagicToMap;
  declare static addMagicToUI: typeof addMagicToUI;
  declare static addMagicToTop: typeof addMagicToTop;
  declare static onUIMagicEnd: typeof onUIMagicEnd;
  declare static recycleFlyEffect: typeof release;
  declare static getRoleBottomLayer: typeof getRoleBottomLayer;
  declare static getMaskAlpha: typeof getMaskAlpha;
  declare static openMask: typeof openMask;
  declare static showMaskRole: typeof showMaskRole;
  declare static splashScreenEffect: typeof splashScreenEffect;

  static fitPositions(): void {
    const dy = (Global.SIGHT_HEIGHT - 1280) / 2 - Global.mapLayer.y;
    const now = Object.fromEntries(Object.entries(rolePosDic).map(([pos, { x, y }]) => [pos, { x, y: y + dy }]));
    BattleManager.rolePosDicNow = now;
    BattleManager.DEFAULT_POS_OFFSET = BattleManager.DEFAULT_POS_CENTER_Y = (now[1].y + now[2].y) / 2;
    BattleManager.teamCenterOffset = (now[1].x + now[4].x) / 2;
    BattleManager.isInitRolePos = true;
  }

  static getTeamCenterOffset(side = 1): number {
    const { teamCenterOffset } = BattleManager;
    return side > 0 ? teamCenterOffset : Global.STAGE_WIGTH - teamCenterOffset;
  }

  static get speed(): number {
    return BattleManager.playSpeed;
  }

  static set speed(value: number) {
    BattleManager.changeFrightSpeed(value);
  }

  static changeFrightSpeed(speed: number): void {
    BattleManager.playSpeed = speed;
    const pace = speed * BattleManager.speedRatio;
    if (pace === Global.playSpeed) return;
    Global.playSpeed = pace;
    BattleManager.setSpeed();
  }

  static setSpeedRatio(ratio: number): void {
    BattleManager.speedRatio = ratio;
    BattleManager.changeFrightSpeed(BattleManager.playSpeed);
  }

  /** Everything that moves takes the present pace. */
  static setSpeed(): void {
    const { playSpeed } = Global;
    for (const unit of GameUnitManager.unitList.values()) {
      if (unit.skeleton) unit.skeleton.playbackRate = playSpeed;
      if (unit instanceof Role) unit.setMagicRate(playSpeed);
    }
    for (const effect of BattleManager.magicsInUI) effect.setPlaySpeed(playSpeed);
  }

  static onResize(): void {
    BattleManager.isInitRolePos = false;
    BattleManager.skillEffectSp?.setDY();
  }

  /** What has begun goes on to its end; no new step follows. */
  static paused(): void {
    BattleManager.state = BattleManager.STATE_STOP;
    for (const unit of GameUnitManager.unitList.values()) unit.skeleton?.pause();
  }

  static resume(): void {
    // The question whether to leave also ends when the city puts it away.
    if (!BattleManager.isFighting) return;
    BattleManager.state = BattleManager.isComplete ? BattleManager.STATE_PLAYING : BattleManager.STATE_LOADING;
    for (const unit of GameUnitManager.unitList.values()) if (!isHeld(unit)) unit.skeleton?.resume();
    if (BattleManager.isStepDue) BattleManager.start();
  }

  static dispose(): void {
    BattleManager.state = BattleManager.STATE_STOP;
    // Figures in the city move at this pace as well.
    BattleManager.speedRatio = 1;
    BattleManager.speed = 1;
    BattleManager.stopMovieEffect(BattleManager.UIRole);
    timer.clearAll(BattleManager);
    BattleManager.disposeAllMagicsInUI();
  }

  /** Skills of this type send nothing through the air. */
  static attactFire18Fun(): void {}

  /** The line-up editor has places of its own. */
  static setRolePosDic(_nodes: unknown, _kind: unknown): void {}
}

/** Frozen ones and those of stone stay as they are. */
const isHeld = (unit: GameUnit) =>
  unit instanceof Role && (unit.state === Role.STATE_BINGDONG || unit.state === Role.STATE_SHIHUA);

declare global {
  interface Features {
    BattleManager: typeof BattleManager;
  }
}

features.BattleManager = BattleManager;
