/*
 * Shows one layer of the relic and turns the player's taps into requests. The server's answer goes
 * into RelicData first, and then decides what is seen: the line-up when there is no team, the open
 * layer drawn afresh, the panel opened, or nothing if the player has gone. A tap comes from the
 * cell node to clickAreaLevel, which notes it in RelicData and keeps its place on the stage. The
 * next answer uses both to let the picked-up thing fly from there to the heroes or to the stamina.
 * So the tap has to be noted before the request goes out.
 */
import { CombatDefine, Global, HelpDefine, Hero, ItemDefine, LangManager, Utils } from '../../../core';
import { Event, Point, pointer, type Sprite, Tween, view } from '../../../engine';
import { askOnce, type Handlers, type HeroSimple, Msg, type TerrRelicGrid } from '../../../net';
import {
  Alert,
  CenterBroadcast,
  CommonHelpPanel,
  countdown,
  Grid,
  Panel,
  PanelDefine,
  PanelLogic,
  PanelManager,
} from '../../../ui';
import { features } from '../../features';
import { FamilyPanel } from '../../guild/FamilyPanel';
import { openScreen, reach } from '../../openScreen';
import { ExchangeShopPanel } from '../../shop/ExchangeShopPanel';
import { HUFU_SHOP, SHOP_TYPE_UNION_TERR_RELIC_1 } from '../../shop/shopTypes';
import { FamilyMjMain } from '../FamilyMjMain';
import { RealmData } from '../RealmData';
import { CellState, kindOf } from './cells';
import './MjAreaMapItem';
import type { MjAreaMapItem } from './MjAreaMapItem';
import { MjFightAutoPanel } from './MjFightAutoPanel';
import { RelicData } from './RelicData';

type Layer = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_RELIC_QUERY']>;

/**
 * The flag of an answer that holds the full layer. With another flag the cells are changes to the
 * layer that is already known.
 */
const WHOLE = 0;
const STAMINA = 1;
const PLACES = [1, 2, 3, 4, 5, 6] as const;
/**
 * Width of a life bar at full life: 50 of 100 gives 46.
 */
const FULL_BAR = 92;
/** Where the map is scrolled to. */
const MIDDLE = 220;
/** Where healing flies to when nobody is hurt. */
const ANY_PLACE = 2;
/**
 * The keys are values of `leaves` in the cell kinds, so leave() can look its question up directly.
 */
const questions = {
  item: '您还有道具未拾取，确定进入下一层？',
  unexplored: '当前还有未探索的区域，此时离开可能会造成损失？',
};
const flying = (status: number) => `res/image/com/familyMj/map_modules_${status}.png`;

/** The relic: the player turns its cells one by one, down to the third layer. */
export class FamilyMjTreasure extends Panel {
  static readonly instance = new FamilyMjTreasure();
  uiClass = view('familyMj/FamilyMjTreasure');

  /** Where on the stage the cell lies that was tapped last, until something has flown from there. */
  private startPos: Point | null = null;
  /** The heroes as they are seen. */
  private team: readonly HeroSimple[] = [];
  /** The player has gone since: what comes of his last turn does not bring him back. */
  private isLeft = false;
  /** The number of the click with which he has asked for it, until the answer comes. */
  private asked = Number.POSITIVE_INFINITY;

  /** Opens when the server has told how the relic stands. */
  checkShow(): void {
    askOnce('GC_UNION_TERR_RELIC_QUERY', () => {
      this.asked = pointer.clicks;
      Msg.CG_UNION_TERR_RELIC_QUERY();
    });
  }

  /**
   * The data is stored even when nothing is shown, so that a later onShow can draw from it. An
   * answer with changes opens the panel unless the player has left; a whole layer opens it even
   * then, since it comes when he enters.
   */
  GC_UNION_TERR_RELIC_QUERY(...layer: Layer): void {
    const [flag, , , , , heroList] = layer;
    RelicData.GC_UNION_TERR_RELIC_QUERY(...layer);
    // Worked out before `asked` is reset, as it compares the click of the request with what the
    // player has done since.
    const hasGoneOn = !this.inStage() && Panel.hasGoneOn(this.asked);
    this.asked = Number.POSITIVE_INFINITY;
    if (hasGoneOn) this.isLeft = true;
    else if (flag === WHOLE && heroList.length === 0)
      reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE24, ''));
    else if (this.inStage()) this.showLayer();
    else if (flag === WHOLE || !this.isLeft) this.open();
  }

  /** With all that lies above it, back to the grounds of the guild. */
  clickClose(): void {
    // Set before the screens close, so that an update arriving afterwards finds it and does not
    // open the relic again.
    this.isLeft = true;
    for (const screen of PanelLogic.getLastPanels().reverse()) screen.close();
    FamilyPanel.instance.show();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    const tap = (node: Sprite, call: () => void) => node.on(Event.CLICK, this, call);
    tap(ui.btnClose, this.clickClose);
    tap(ui.btnHelp, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_46));
    tap(ui.btnBoxes, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_51));
    tap(ui.btnShop, () => ExchangeShopPanel.instance.show(HUFU_SHOP));
    tap(ui.btnAssist, () => openScreen(features.FamilyMjAssistPanel));
    tap(ui.btnAdd, () => Msg.CG_UNION_TERR_BUY_TICKET_QUERY(STAMINA));
    tap(ui.btnAuto, this.explore);
    Utils.setItemIcon(ui.imgStamina, ItemDefine.ITEM_TILI);
    for (const place of PLACES) {
      ui[`cellHero${place}`].setType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3 + Grid.GRID_TYPE9);
      // The nodes count from 1 and the team from 0.
      ui[`cellHero${place}`].on(Event.CLICK, this, this.showCard, [place - 1]);
    }
  }

  override onShow(): void {
    this.isLeft = false;
    // From here the way back does not lead through the realm.
    for (const screen of [FamilyMjMain.instance, FamilyPanel.instance]) PanelLogic.remove(screen);
    this.ui.panelMap.scrollTo(MIDDLE, 0);
    // When an answer has opened the panel, the layer is already stored and is drawn at once. Layer
    // 0 means that none has come yet.
    if (RelicData.curLayer > 0) this.showLayer();
    else Msg.CG_UNION_TERR_RELIC_QUERY();
  }

  override onHide(): void {
    this.startPos = null;
    // The cells forget what they hold, and so draw it again at the next opening even if it is the
    // same object.
    for (const cell of this.cells) cell.dispose();
    // The list is copied because destroying a picture takes it out of the children. Should healing
    // be cut off here, `team` still differs from the stored heroes, and the next showLayer shows
    // them without a flight.
    for (const picture of [...this.ui.boxFlying.children]) {
      Tween.clearAll(picture);
      picture.destroy();
    }
  }

  private get cells(): MjAreaMapItem[] {
    return this.ui.boxCells.children as MjAreaMapItem[];
  }

  private showLayer(): void {
    const { ui, cells } = this;
    const { curLayer, relicTiLi, staminaTime, ruinsLevelMsg, levelChangeAry } = RelicData;
    ui.txtTitle.text = LangManager.getLangArg('遗迹{1}层', [curLayer]);
    // Compared by identity: RelicData puts in a new list only when an answer brings news of the
    // heroes.
    if (RelicData.heroDataAry !== this.team) this.bringHealing();
    // Each cell learns how many changes name it: 0 for one that was not touched, and for all after
    // a whole layer, which therefore appears without flashes.
    ruinsLevelMsg.forEach((cell, place) => {
      cells[place]?.setItemData(cell, levelChangeAry.filter(({ id }) => id === cell.id).length);
    });
    // It is seen once, and not again when the player comes back from a shop.
    RelicData.levelChangeAry = [];
    this.bringStamina();
    ui.txtStamina.text = String(relicTiLi);
    // When the time is up, the server is asked for the new amount; nothing is added here.
    countdown(ui.txtTime, staminaTime, { format: Utils.toClockHMS, end: () => Msg.CG_UNION_TERR_RELIC_QUERY() });
  }

  // What was taken flies to where it belongs.

  private bringHealing(): void {
    // `team` still holds the heroes as they were before the healing, so the first one wounded but
    // alive is found here. With lives 100, 25 and 0 of 100 that is index 1, and the target is
    // cellHero2.
    const hurt = this.team.findIndex(({ hp, hpMax }) => hp > 0 && hp < hpMax);
    const target = PLACES[hurt < 0 ? ANY_PLACE : hurt] ?? PLACES[ANY_PLACE];
    // The heroes change when the picture arrives, or at once if none flies. showTeam reads the
    // store at that moment, so news that came during the flight is not overwritten by older news.
    if (!this.fly(CellState.HEALING, this.ui[`cellHero${target}`], () => this.showTeam())) this.showTeam();
  }

  private bringStamina(): void {
    const { imgStamina } = this.ui;
    this.fly(CellState.STAMINA, imgStamina, () => {
      const x = imgStamina.width / 2;
      const y = imgStamina.height / 2;
      Utils.playMagicOnce(imgStamina, x, y, 'yingxiongzhuangbei_uitx', 'animation_lan');
    });
  }

  /**
   * Tells whether a picture has set out. It does so only if the cell tapped last held this status
   * at the tap.
   */
  private fly(status: number, target: Sprite, arrived: () => void): boolean {
    const { startPos } = this;
    const { boxFlying } = this.ui;
    if (!startPos || RelicData.curLevelStatus !== status) return false;
    // One tap gives one flight; further answers to the same tap find no start.
    this.startPos = null;
    Utils.playFlyAnim(flying(status), boxFlying.fromStage(startPos), boxFlying.fromStage(target.toStage()), boxFlying, arrived);
    return true;
  }

  private showTeam(): void {
    this.team = RelicData.heroDataAry;
    for (const place of PLACES) {
      const hero = this.team[place - 1];
      const { ui } = this;
      ui[`cellHero${place}`].visible = ui[`boxLife${place}`].visible = hero !== undefined;
      ui[`boxNobody${place}`].visible = hero === undefined;
      if (!hero) continue;
      ui[`cellHero${place}`].setItemData(hero);
      ui[`cellHero${place}`].setGray(hero.hp <= 0);
      // A hero without a maximum counts as whole, and life above the maximum does not stretch the
      // bar.
      ui[`imgLife${place}`].width = FULL_BAR * Math.min(hero.hpMax > 0 ? hero.hp / hero.hpMax : 1, 1);
    }
  }

  /**
   * `place` counts from 0, and a hero has to stand there; showTeam hides the cells that have none.
   */
  private showCard(place: number): void {
    Msg.CG_HERO_SHARE_DATA(CombatDefine.COMBAT_TYPE24, Hero.uuid, this.team[place].index);
  }

  // Turning cells.

  clickAreaLevel(cell: TerrRelicGrid, node: Sprite): void {
    const { id, status } = cell;
    // Must come before any request: the answer is judged by what the cell held when it was tapped.
    RelicData.tap(cell);
    this.startPos = node.toStage(new Point());
    if (status === CellState.STAIRS) {
      this.leave(id);
      return;
    }
    if (status === CellState.INTRUDER) Global.IsQuickBattle = true;
    const { note } = kindOf(status);
    // A note does not end the tap. The gate and the strongbox tell what they need and are still
    // sent to the server.
    if (note) CenterBroadcast.show(LangManager.getLang(note));
    if (status === CellState.SHOP)
      reach(features.FamilyMjShopPanel, shop => shop.show(SHOP_TYPE_UNION_TERR_RELIC_1 + RelicData.curLayer - 1));
    else Msg.CG_UNION_TERR_RELIC_TURN(id);
  }

  /**
   * Goes down at once if nothing is left behind, else only after the player confirms.
   */
  private leave(id: number): void {
    const left = RelicData.ruinsLevelMsg.map(({ status }) => kindOf(status).leaves);
    // The order of the two names decides: with an item and a dark cell left, only the item is
    // asked about.
    const kind = (['item', 'unexplored'] as const).find(kind => left.includes(kind));
    if (!kind) {
      Msg.CG_UNION_TERR_RELIC_TURN(id);
      return;
    }
    Alert.show(LangManager.getLang(questions[kind]), answer => {
      if (answer === Alert.CONFIRM) Msg.CG_UNION_TERR_RELIC_TURN(id);
    });
  }

  private explore(): void {
    if (Hero.finalCard) {
      MjFightAutoPanel.instance.open();
      return;
    }
    CenterBroadcast.show(LangManager.getLang('开通终身卡解锁'));
    PanelManager.open(PanelDefine.PANEL_ID_3074);
  }
}

declare global {
  interface Features {
    FamilyMjTreasure: FamilyMjTreasure;
  }
}

// Cells reach the relic through `features`. Importing it there would close a circle, since this
// module imports theirs.
features.FamilyMjTreasure = FamilyMjTreasure.instance;
// After a battle the cells have changed, and the exploration may have ended.
PanelManager.register([PanelDefine.PANEL_ID_134], FamilyMjTreasure.instance, () => {
  if (RealmData.isClosed) FamilyPanel.instance.show();
  else FamilyMjTreasure.instance.checkShow();
});
