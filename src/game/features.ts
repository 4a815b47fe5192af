import type { Sprite } from '../engine';
import type {
  BuildingInfo,
  Collect,
  GetWayShop,
  Handlers,
  LevelUpData,
  MainTaskNet,
  PatrolNet,
  RoleBase,
  sysOderList,
  TaskGuide,
} from '../net';
import type { DataHero, GridData } from '../ui';
import { type Upper, upper } from '../ui/upper';
import type { Camera } from './city/Camera';

type Business = Handlers['BusinessHandler'];

interface Shown {
  inStage(): boolean;
}

interface Bar extends Shown {
  readonly ui: { visible: boolean };
}

/** Whoever a mail can go to. */
export type Addressee = Pick<RoleBase, 'identity' | 'svrIndex'>;

/** One that has no `show` is just opened. */
export interface Screen {
  open(): void;
  show?(tab?: number): void;
}

/** What a tab of the menu leads to. */
export type TabScreen = Shown & Screen;

interface Naming extends Shown {
  readonly heroName: string;
  close(): void;
  GC_ROLE_RANDOM_NAME(surname: string, name: string): void;
}

/** What features call in the start, and in other features whether these are there or not. */
export type Features = Upper & {
  GameWorld: { load(): void; connect(): void };

  KeyboardManager: { init(): void };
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

  BattleManager: { state: number; enterCity(): void };
  /** The details of a building, and the dialogs around it. */
  BuildInfoPanel: {
    readonly ui: { boxUpLevel: Sprite };
    readonly buildingInfo: BuildingInfo;
    addOrRemoveHero(id: number, index: number): void;
    /** Whether buildings are raised by many levels in one go. */
    getQuickUpStatu(): boolean;
    GC_BUSINESS_INFO(building: BuildingInfo): void;
    GC_BUSINESS_LV_UP_RESULT(...result: Parameters<Business['GC_BUSINESS_LV_UP_RESULT']>): void;
  };
  buildUpLevelSuccessPanel: Pick<Business, 'GC_BUSINESS_LV_UP_RESULT'>;
  BuildRepairArmyPanel: Shown & Pick<Business, 'GC_BUSINESS_ARMY_QUERY'>;
  BuildConscriptionPanel: Shown & Pick<Business, 'GC_BUSINESS_ARMY_QUERY'>;
  BuildSpeedTipsPanel: Shown & Pick<Business, 'GC_BUSINESS_ATTR_PREVIEW'>;
  BuildPeopleMoveSpeedTipsPanel: Shown & Pick<Business, 'GC_BUSINESS_ATTR_PREVIEW'>;
  BuildArmyTipsPanel: Shown & Pick<Business, 'GC_BUSINESS_ATTR_PREVIEW'>;
  /** The dialog of the gatherer, who works at the first of these places. */
  BuildCollectPanel: Screen & { collect: Collect[] };
  /** The bars above and below the screens. */
  MenuPanel: Bar;
  HeroHeadPanel: Bar;
  /** The camera of battles, and the utility that shakes it. */
  MapView: new () => Camera;
  Shake: { stop(): void };
  HeroBagPanel: TabScreen & { readonly HERO: number };
  HeroBookListPanel: Screen;
  /** One hero, and the list through which the player pages on from him; `army` is the troop type of that list, or 0. */
  HeroMainPanel: { readonly TRAIN: number; show(hero: DataHero, list: readonly DataHero[], tab: number, army: number): void };
  TechPanel: TabScreen & { techXZ: number; showPNC(): void };
  HeroTrainPanel: { techHeroOneKeyUp: number };
  ZhengZhanPanel: TabScreen & { techAutoBattle: number };
  FamilyPanel: TabScreen;
  GamePlayListPanel: TabScreen;
  /** Tours of inspection: the screen, what they bring, and the visitors who want to talk. */
  InspectionPanel: Bar & Screen;
  InspectionRewardPanel: { show(): void };
  InspectionTaskTalkPanel: { show(npc: PatrolNet): void };
  /** The opening story. */
  ArgueInfoPanel: { show(): void };
  NpcBattlePanel: { show(body: number): void };
  DefetInfoPanel: { show(): void };
  GuidePanel: { next(): void };
  RoleLvupPanel: { GC_LEVEL_UP(data: LevelUpData): void };
  FirePanel: Shown & { show(isStart: boolean): void; close(): void };
  /** The tutorial of the main task, with its loaded steps. */
  GuideManager: {
    readonly curStep: number;
    taskData: MainTaskNet | null;
    /** `isAuto`: the player has not asked for it. */
    setData(steps: readonly TaskGuide[], isAuto: boolean): void;
  };
  /** What the server has opened, and what it tells of single features. */
  PlayRecommendDialog: { Show(id: number): void };
  MainPanel: {
    /** It has been shown since the start. */
    readonly isOpen: boolean;
    /** Where collected goods fly to. */
    readonly ui: { btnJingJi: Sprite };
    showFirstCharge(index: number): void;
    showCaijiBox(): void;
    setGuideUI(isGuideMap: boolean): void;
    updateEpochInfo(): void;
  };
  /** The player's own looks and name; the name is the one that stands in the input. */
  ChangeHeadPanel: Pick<Handlers['RoleHandler'], 'GC_ROLE_HEAD_QUERY' | 'GC_CHENGHAO_QUERY'> & {
    updateHeroHead(): void;
    updateHeroBody(): void;
  };
  ChangeNamePanel: Naming & { setChangeNamePrice(price: number): void };
  ChangeName1st: Naming;
  RoleInfoPanel: { heroName: string };
  HeroData: { updataHeroZdl(list: readonly { index: number; zhandouli: number }[]): void };
  /** Where the main screen leads to. */
  PromotionPanel: Screen;
  DailyTaskPanel: Screen;
  FiefPanel: Screen & { checkLevelUp(): void };
  ConsultantPanel: Screen;
  ZahuopuPanel: Screen;
  BillboardMainPanel: Screen;
  FriendPanel: Screen;
  MailPanel: Screen;
  OnlineRewardPanel: Screen;
  /** The blessings that the player has received today, and how many there can be. */
  WishPanel: Screen & { readonly wishFdCnt: number; readonly wishFdMax: number };
  BuildProductPanel: Screen;
  BuildPeopleFullPanel: Screen;
  OffLinePanel: Screen & { readonly list: readonly unknown[] };
  H5DownloadPanel: { show(status: number): void };
  DyRecommendPanel: Screen;
  GamerecommendPanel: { onMainPanelOpen(): void };
  /** Writes to the player that it was given. */
  MailWritePanel: { toData: Addressee | null; open(): void };
  ItemInfoPanel: { isOpenQianghua(): void };
  SmithyPanel: { isOpenQianghua(isOpen: boolean): void };
  RoleFuncData: { GC_ROLESYSTEM_QUERY(closed: readonly number[]): void };
  UpPlayListPanel: { GC_SYSORDER_LIST_QUERY(list: readonly sysOderList[]): void };

  WxFirstSharePanel: { show(): void };
  /** The count dialogs of items in use and of offers of shops. */
  BagUsePanel: { show(item: GridData): void };
  CommonShopBuyPanel: { show(offer: GetWayShop): void };
  HappyFishLoginTipPanel: { isComplete: boolean; emit(type: 'city_complete'): void };
};

/** The table that lower rooms know as `upper`. Whoever is called enters itself once, as it loads; an empty place does nothing. */
export const features = upper as Partial<Features>;
