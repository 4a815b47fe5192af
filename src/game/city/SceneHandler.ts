import { Debug, GameEvent, GameEventManager, Global, Hero, LangManager, MassLoader, RoleAttr } from '../../core';
import { Handler, timer } from '../../engine';
import { type Handlers, handle, listen, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { DisconnectPanel, FcmPanel, LoadingPanel, OrderOpenLogic, PanelManager, UIManager } from '../../ui';
import { features } from '../features';
import { inQuiet } from '../main/NewsPanel';
import { MapManager } from './MapManager';
import { BuildMapPanel } from './map/BuildMapPanel';

/** Panels that offer a privilege card, by the level that opens them. */
const cardOffers: Record<number, number> = { 8: 3073, 15: 3074 };
/** The codes of the play-time limits: the server closes the connection itself. */
const playTimeOver = [10, 11];
const ELSEWHERE = 4;

/** Tells the publisher of the login and of what the player owns. Until the server has told the latter, it waits here. */
let report: (() => void) | undefined;

/** The city entry, and the messages that keep the player's record current. */
export const SceneHandler = {
  GC_ENTER_CITY(): void {
    SceneHandler.showMain();
    Msg.CG_MAINTASK_QUERY();
  },

  showMain(): void {
    // A new connection may enter while the first entry is still loading, whose end serves both.
    if (MapManager.cityRes?.length) return;
    if (!MapManager.isInCity) {
      MapManager.isInCity = true;
      const battle = features.BattleManager;
      if (battle) battle.state = battle.STATE_STOP;
      if (!MapManager.cityRes) {
        OrderOpenLogic.handup(true);
        LoadingPanel.instance.tip = LangManager.getLang('正在加载场景数据');
        MapManager.cityRes = [
          { url: 'res/image/com/buildMap/bg.jpg', type: 'image' },
          { url: 'res/sound/bgm/main.mp3', type: 'sound' },
        ];
        const complete = Handler.create(null, SceneHandler.onCityComplete);
        MassLoader.load(MapManager.cityRes, complete, new Handler(null, SceneHandler.onProgress));
        return;
      }
    }
    SceneHandler.onCityComplete();
  },

  onProgress(value: number): void {
    // Most of the city is still to come.
    LoadingPanel.instance.progValue = value / 4;
  },

  onCityComplete(): void {
    MapManager.cityRes = [];
    features.BattleManager?.enterCity();
    UIManager.enterCity();
    features.WxFirstSharePanel?.show();
    // Beneath the cover nobody would see them.
    LoadingPanel.instance.closeWhenLoaded(OrderOpenLogic.open);
    const invitation = features.HappyFishLoginTipPanel;
    if (invitation) {
      invitation.isComplete = true;
      invitation.emit('city_complete');
    }
    // The loading may end while the connection is lost; the next one has its own entry.
    if (Global.isFirst || !Msg.isConnect) return;
    Global.isFirst = true;
    Msg.CG_ENTER_CITY_OK();
    features.LimitHeroPreView?.announce();
    timer.once(1000, SceneHandler, offerMiniGame);
    PlatformManager.enterCity();
    features.PlatKFPanel?.show(false);
  },

  GC_ZZ_HUMAN_INFO(
    roleBase,
    identity,
    bannerID,
    unionName,
    unionIdentity,
    unionFrame,
    vipLv,
    debug,
    noCharge,
    towerLv,
    _dayNight,
    createTimeTS,
    projectName,
    showPriceType,
    isNew,
    serverOpenTime,
    serverOpenDay,
  ): void {
    Hero.vipLv = vipLv;
    Hero.towerLv = towerLv;
    Hero.createTimeTS = createTimeTS;
    Hero.projectName = projectName;
    Hero.showPriceType = showPriceType;
    Global.noCharge = PlatformManager.isShowChargeAdd(Global.getPlatform()) ? 0 : noCharge;
    Debug.setDebug(debug);
    Global.GLOBAL_ISNEW = isNew;
    features.ServerData?.sendLogin2php(Global.GLOBAL_SERVER_ID);
    Hero.GC_ZZ_HUMAN_INFO(roleBase, identity, bannerID, unionName, unionIdentity, unionFrame, serverOpenTime, serverOpenDay);
    report = () => {
      report = undefined;
      if (isNew) {
        PlatformManager.reportCreate();
        PlatformManager.reportEnterCreate();
      }
      // One family of channels counts a login from level 2 on.
      if (!PlatformManager.isCassovReport() || roleBase.lv > 1) PlatformManager.reportLogin();
      PlatformManager.isshowService();
    };
    if (Hero.getAttr(RoleAttr.LEVEL)) report();
  },

  GC_LEVEL_UP(data): void {
    const { newLv, towerLv } = data;
    Hero.towerLv = towerLv;
    const offer = cardOffers[newLv];
    if (offer && (Global.noCharge === 0 || PlatformManager.isIOS())) inQuiet(() => PanelManager.open(offer));
    const map = BuildMapPanel.instance;
    if (newLv === 10 && map.initFlag) map.moveMapToTarget(map.ui.imgCaijizhe);
    const inTutorial = !!features.SystemGuideManager?.list.length || (features.GuideManager?.curStep ?? 0) > 0;
    if (!inTutorial) features.RoleLvupPanel?.GC_LEVEL_UP(data);
    map.updateCaiJiZhe();
    Hero.roleBase.lv = newLv;
    if (newLv === 2 && PlatformManager.isCassovReport()) PlatformManager.reportLogin();
    PlatformManager.reportLevelUp();
  },

  GC_UPDATE_ENTER(monthCard, finalCard, firstCharge): void {
    Hero.monthCard = monthCard === 1;
    Hero.finalCard = finalCard === 1;
    Hero.firstCharge = firstCharge === 1;
    GameEventManager.event(GameEvent.BUILD_QUICK_UP);
    GameEventManager.event(GameEvent.CARD_STATE_UPATE);
  },

  GC_DISCONNECT(code): void {
    Global.disconnectCode = code;
    if (playTimeOver.includes(code)) {
      FcmPanel.instance.openAnew();
      return;
    }
    Msg.websocket?.close();
    // The end of a connection takes a while, in which the notice must not take it for a new one and go on as usual.
    Msg.isConnect = false;
    if (code === ELSEWHERE && !PlatformManager.isRUD12()) PlatformManager.onLoginError();
    DisconnectPanel.instance.show();
  },

  GC_NOTICE_DADIAN(): void {},
  GC_HEART_BEAT(): void {},
  GC_FIRST_ENTER(): void {},
} satisfies Handlers['SceneHandler'] & Record<string, unknown>;

/** A tutorial goes first: its talks would lie over the game. */
function offerMiniGame(): void {
  if (features.SystemGuideManager?.list.length) timer.once(1000, SceneHandler, offerMiniGame);
  else features.RodaRozeVovuvir?.openZavoGame();
}

handle('SceneHandler', SceneHandler);
listen('RoleHandler', { GC_ROLE_ATTR: () => report?.() });
