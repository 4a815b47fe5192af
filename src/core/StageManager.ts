/*
 * Builds the layer tree once, then keeps it fitted to the window and drives the frame. Resizing
 * first settles the visible height and the stage's offset, then tells the map, battle and screens.
 * Each frame renews the shared clock before it updates units, effects and resources, and ends with
 * the heartbeat to the server.
 */
import { clock, Event, setDefaultFont, stage, timer } from '../engine';
import { features } from './features';
import { Global } from './Global';
import { MassLoader } from './MassLoader';
import { Magic, ResManager } from './units';
import { playMagicOnce } from './utils/effects';

const heartbeatEvery = 30000;
/** Height to width from which a phone counts as tall: its content keeps to the middle. */
const tall = 2.05;

/** The stage, its layers and what happens on every frame. */
export class StageManager {
  static _engineStarted = false;
  static stagePosX = 0;
  static stagePosY = 0;
  static hearTime = 0;

  static startEngine(): void {
    // init calls this as well, so an earlier call from elsewhere does no harm.
    if (StageManager._engineStarted) return;
    StageManager._engineStarted = true;
    stage.scaleMode = Global.getScaleMode();
    console.log('browser size: ', stage.browserWidth, stage.browserHeight, stage.scaleMode);
  }

  static init(): void {
    StageManager.startEngine();
    stage.on(Event.RESIZE, StageManager, StageManager.onResize);
    // Gives a first layout shortly after the start, without waiting for the window to change.
    timer.once(1, StageManager, StageManager.onResize);
    timer.frame(StageManager, StageManager.update);
    stage.on(Event.MOUSE_DOWN, StageManager, StageManager.onMouseDown);
    stage.on(Event.VISIBILITY_CHANGE, StageManager, StageManager.onVisibility);
    const { shakeLayer } = Global;
    stage.addChild(shakeLayer).name = 'shakeLayer';
    if (features.Shake) features.Shake.startX = features.Shake.startY = 0;
    // These three hang under shakeLayer, so moving it moves the scene, while the layers added to
    // the stage below stay still.
    for (const name of ['mapLayer', 'unitLayer', 'unitMiddleLayer'] as const) shakeLayer.addChild(Global[name]).name = name;
    for (const name of [
      'unitTopLayer',
      'uiBottomLayer',
      'uiLayer',
      'topuiLayer',
      'dialogLayer',
      'broadcastLayer',
      'maskLayer',
    ] as const)
      stage.addChild(Global[name]).name = name;
    StageManager.stagePosX = stage.x;
    StageManager.stagePosY = stage.y;
    setDefaultFont(Global.font);
    Global.SIGHT_MASK.drawing.rect(0, 0, Global.STAGE_MAX_WIGTH, Global.STAGE_MAX_HEIGHT, '#000000');
  }

  static onResize(): void {
    const isTall = StageManager.isTall();
    // On a tall phone a stage height of 1600 gives a visible height of 1440 and an offset of 80,
    // or 135 with the host's 55. At 2000 the limit of 1680 applies. The height is stored before
    // the calls below, so whatever they read from Global is already new.
    Global.SIGHT_HEIGHT = Math.min(Global.STAGE_MAX_HEIGHT, isTall ? stage.height * 0.9 : stage.height);
    stage.y = (stage.height - Global.SIGHT_HEIGHT) / 2 + StageManager.hostOffset();
    features.MapManager?.onResize();
    features.BattleManager?.onResize();
    features.UIManager?.onResize();
    features.GameMap?.onResize();
    const mode = Global.getScaleMode();
    // The window's new shape may have crossed the ratio at which getScaleMode switches; the mode
    // is written only when it differs.
    if (stage.scaleMode !== mode) stage.scaleMode = mode;
  }

  static onMouseDown(): void {
    // Until MassLoader.init has run, a touch shows no effect.
    if (!MassLoader.isInit()) return;
    const y = stage.pointerY - stage.y + StageManager.hostOffset();
    playMagicOnce(Global.broadcastLayer, stage.pointerX, y, 'dianjitexiao', 'dianji');
  }

  static update(): void {
    const now = Date.now();
    // After a sleep every resource looks idle: let the screens touch theirs first.
    const maySweep = now - Global.now < 10000;
    // Must follow the maySweep test, which needs the previous frame's time. Set earlier, the gap
    // would be about 0 and the sweep would run even after a long sleep.
    Global.now = now;
    features.GameUnitManager?.update();
    Magic.update();
    if (maySweep) ResManager.update();
    StageManager.heartbeat();
  }

  private static heartbeat(): void {
    const { Msg } = features;
    // hearTime advances only when a beat is sent. After a longer break in the connection the next
    // frame with a connection therefore sends one at once.
    if (!Msg?.isConnect || clock.now - StageManager.hearTime <= heartbeatEvery) return;
    Msg.CG_HEART_BEAT();
    if (Msg.isConnectM) Msg.CG_HEART_BEAT_M();
    StageManager.hearTime = clock.now;
  }

  private static onVisibility(): void {
    // The event comes for hiding and for showing; only the return renews the stamp.
    if (stage.pageVisible) ResManager.stamp = Date.now();
  }

  private static isTall(): boolean {
    return stage.browserHeight / stage.browserWidth >= tall;
  }

  /** The mini-game hosts draw their own buttons over the top of tall phones. */
  private static hostOffset(): number {
    return StageManager.isTall() && features.PlatformManager?.checkMinGamePlatform() ? 55 : 0;
  }
}
