import type { Sprite } from '../engine';
import type { GetWayShop, LevelUpData, sysOderList } from '../net';
import type { GridData } from '../ui';

/**
 * What features call in the start, and in other features whether these are there or not. Each enters itself as it loads;
 * an empty place does nothing.
 */
export interface Features {
  GameWorld: { load(): void; connect(): void };

  KeyboardManager: { init(): void };
  MySoundManager: { init(): void; playLoginMusic(): void };
  TipLogic: { init(): void };

  LoginPanel: { open(): void };
  ServerMainPanel: { open(): void };
  ServerData: { query(): void; sendLogin2php(serverIndex: number): void };
  /** The hub of the stand-alone mini games. */
  RodaRozeVovuvir: {
    /** Opens the build's own game, unless it was shown before; that game connects when it ends. */
    getStandAloneGames(): boolean;
    openZavoGame(): void;
  };

  BattleManager: { state: number; readonly STATE_STOP: number; enterCity(): void };
  BuildMapPanel: {
    readonly initFlag: boolean;
    readonly ui: { imgCaijizhe: Sprite };
    moveMapToTarget(target: Sprite): void;
    updateCaiJiZhe(): void;
  };
  RoleLvupPanel: { GC_LEVEL_UP(data: LevelUpData): void };
  SystemGuideManager: { readonly list: readonly unknown[] };
  GuideManager: { readonly curStep: number };
  /** What the server has opened, and what it tells of single features. */
  PlayRecommendDialog: { Show(id: number): void };
  MainPanel: { showFirstCharge(index: number): void };
  MailWritePanel: { open(): void };
  ItemInfoPanel: { isOpenQianghua(): void };
  SmithyPanel: { isOpenQianghua(isOpen: boolean): void };
  RoleFuncData: { GC_ROLESYSTEM_QUERY(closed: readonly number[]): void };
  UpPlayListPanel: { GC_SYSORDER_LIST_QUERY(list: readonly sysOderList[]): void };

  WxFirstSharePanel: { show(): void };
  /** The count dialogs of items in use and of offers of shops. */
  BagUsePanel: { show(item: GridData): void };
  CommonShopBuyPanel: { show(offer: GetWayShop): void };
  HappyFishLoginTipPanel: { isComplete: boolean; emit(type: 'city_complete'): void };
}

export const features: Partial<Features> = {};
