/*
 * Shows the entries to the contests and leads into them. On showing, the screen places its lower
 * boxes and asks the server for the list; the answer comes back through GC_JJC_ACT_LIST, which
 * files the entries by slot in one map and has the views drawn from it. Taps carry a slot number,
 * and the handlers look up the entry in the same map, so a button whose entry has not arrived does
 * nothing or shows a notice. The slot constants, the slots table and the order of the first two
 * list entries have to agree.
 */
import { CombatDefine, GameEventManager, Hero, LangManager, RoleAttr } from '../../core';
import { Event, type Label, type Sprite, view } from '../../engine';
import { type JJCActNet, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { CenterBroadcast, Panel, PanelDefine, PanelManager, RewardPanel } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { PlayData } from '../playList/PlayData';
import { ExchangeShopPanel } from '../shop/ExchangeShopPanel';
import { SPORTS_SHOP } from '../shop/shopTypes';
import { QunYingJJPanel } from './local/QunYingJJPanel';
import { JunZhuJJPanel } from './lord/JunZhuJJPanel';
import { JingjiTeamPanel } from './team/JingjiTeamPanel';

const { PANEL_ID_13, PANEL_ID_37, PANEL_ID_46, PANEL_ID_47, PANEL_ID_48 } = PanelDefine;
const { PANEL_ID_288, PANEL_ID_515, PANEL_ID_5010, PANEL_ID_6000 } = PanelDefine;

/** Where the last four boxes stand, whichever of them there are. */
const itemYList = [754, 958, 1170, 1385];

/** The place of each activity among the entries, by its panel. The first two entries have theirs by their order. */
const slots: Record<number, number> = {
  [PANEL_ID_48]: 3,
  [PANEL_ID_288]: 4,
  [PANEL_ID_515]: 5,
  [PANEL_ID_47]: 6,
  [PANEL_ID_5010]: 7,
  [PANEL_ID_6000]: 8,
};
/**
 * The slots. 0 and 1 are given by the order of the list, 3 to 8 by the slots table, and the
 * numbers here must match that table. None of the table's values may become 0, because updateItem
 * takes a falsy slot for an unknown panel.
 */
const ARENA = 0;
const THRONE = 1;
const TEAMS = 3;
const LADDER = 4;
const SHIPS = 5;
const LORDS = 6;
const LAIR = 7;
const FISHING = 8;

/** Whose rewards are asked for. */
const OF_LAIR = 1;
/**
 * onReward compares with OF_LAIR alone, so every other value leads to the fishing rewards.
 */
const OF_FISHING = 2;

/** Leads to all contests with other players. */
export class JingJiDoor extends Panel {
  static readonly instance = new JingJiDoor();
  uiClass = view('jingji/JingJiDoor');

  /**
   * The latest entry for each slot. Views and tap handlers read from here, never from the message
   * itself.
   */
  private readonly entries = new Map<number, JJCActNet>();

  /**
   * Takes the first two entries by position and the rest by panel. With panels 46, 37 and 48 in
   * the list, the first two go to slots 0 and 1 and the third to slot 3. If one of the first two
   * is missing, its slot is emptied, so that no old entry answers a tap.
   */
  GC_JJC_ACT_LIST(list: readonly JJCActNet[]): void {
    const [arena, throne, ...others] = list;
    for (const [slot, entry] of [
      [ARENA, arena],
      [THRONE, throne],
    ] as const)
      if (entry) this.entries.set(slot, entry);
      else this.entries.delete(slot);
    // What follows writes to the parts of the screen, so it waits until the screen is on stage.
    // Entries from the third on are filed below this line too, and onShow asks for the list again.
    if (!this.inStage()) return;
    this.showQYView();
    this.showWzView();
    for (const entry of others) this.updateItem(entry);
  }

  getData(index: number): JJCActNet | undefined {
    return this.entries.get(index);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    GameEventManager.on('close_JingJiDoor', this, this.close);
    ui.btnShop.on(Event.CLICK, this, this.onShop);
    // The slot travels with the listener as its argument, which lets one handler serve all eight
    // buttons.
    for (const [button, index] of [
      [ui.btnQy, ARENA],
      [ui.btnWz, THRONE],
      [ui.btnZd, TEAMS],
      [ui.btnDfzz, LADDER],
      [ui.btnCy, SHIPS],
      [ui.btnJz, LORDS],
      [ui.btnLm, LAIR],
      [ui.btnFish, FISHING],
    ] as const)
      button.on(Event.CLICK, this, this.onJingJi, [index]);
    for (const [button, index] of [
      [ui.btnZdRank, TEAMS],
      [ui.btnDfzzRank, LADDER],
      [ui.btnCyRank, SHIPS],
      [ui.btnJzslRank, LORDS],
    ] as const)
      button.on(Event.CLICK, this, this.onRank, [index]);
    ui.btnLmReward.on(Event.CLICK, this, this.onReward, [OF_LAIR]);
    ui.btnFishReward.on(Event.CLICK, this, this.onReward, [OF_FISHING]);
  }

  /**
   * The boxes are placed before the request goes out, so their order does not depend on when the
   * answer comes.
   */
  override onShow(): void {
    this.arrange();
    Msg.CG_JJC_ACT_LIST();
  }

  /** The last ones lie below the first screen. */
  override bringIntoView(button: string | number): void {
    // The given name is that of a button; its parent is the box whose height in the list is
    // scrolled to. An unknown name leaves the list where it is.
    const box = this.ui.find(String(button))?.parent;
    if (box) this.ui.listPanel.scrollTo(0, box.y);
  }

  /**
   * Closes the gaps that hidden boxes would leave. With panels 515 and 6000 on the close list,
   * boxCy is hidden and place stays at 1, so boxLm moves up to itemYList[1] = 958.
   */
  private arrange(): void {
    const { boxDfzz, boxCy, boxLm, boxFish } = this.ui;
    // Counts the places already taken: 1 if the first of the four boxes is visible, otherwise 0.
    let place = Number(boxDfzz.visible);
    for (const [box, panelID] of [
      [boxCy, PANEL_ID_515],
      [boxLm, PANEL_ID_5010],
      [boxFish, PANEL_ID_6000],
    ] as const) {
      box.visible = !PlatformManager.isInCloseList(panelID);
      // A hidden box gets a position as well, but does not use it up, since place moves on for
      // visible boxes alone. The index cannot pass 3, the last in the list.
      box.y = itemYList[place];
      if (box.visible) place++;
    }
  }

  /**
   * Without an entry the texts stay as they are. The shop button depends on titleID being 1, the
   * description on actType being 1.
   */
  showQYView(): void {
    const { ui } = this;
    const arena = this.getData(ARENA);
    if (!arena) return;
    ui.btnShop.visible = arena.titleID === 1;
    ui.txtQyRank.text = PlayData.rankText(arena);
    ui.txtQyZdl.text = PlayData.powerText(arena);
    if (arena.actType === 1) ui.txtQyDesc.text = arena.desc;
  }

  showWzView(): void {
    const throne = this.getData(THRONE);
    if (throne?.actType === 1) this.ui.txtWzDesc.text = throne.desc;
  }

  /** Puts an entry from the third on into its place, and shows it there. */
  updateItem(entry: JJCActNet): void {
    // A panel that the table does not know gives undefined, and its entry is dropped without being
    // stored.
    const slot = slots[entry.panelID];
    if (!slot) return;
    this.entries.set(slot, entry);
    if (slot === TEAMS) this.showZdView();
    else if (slot === LADDER) this.showDfzzView();
    else if (slot === SHIPS) this.showCyView();
    else if (slot === LORDS) this.showJzslView();
    else if (slot === LAIR) this.showLmzzView();
    else this.showFishView();
  }

  showZdView(): void {
    const { txtZdRank, txtZdZdL, txtZdDesc, btnZdRank } = this.ui;
    const teams = this.getData(TEAMS);
    if (!teams) return;
    txtZdRank.text = PlayData.rankText(teams);
    txtZdZdL.text = PlayData.powerText(teams);
    this.showSeason(TEAMS, txtZdDesc, btnZdRank);
  }

  showDfzzView(): void {
    this.showSeason(LADDER, this.ui.txtDfzzDesc, this.ui.btnDfzzRank);
  }

  showCyView(): void {
    this.showSeason(SHIPS, this.ui.txtCyDesc, this.ui.btnCyRank);
  }

  showJzslView(): void {
    this.showSeason(LORDS, this.ui.txtJzDesc, this.ui.btnJzslRank);
  }

  showLmzzView(): void {
    this.ui.txtLmDesc.text = this.getData(LAIR)?.desc ?? '';
  }

  showFishView(): void {
    this.ui.txtFishDesc.text = this.getData(FISHING)?.desc ?? '';
  }

  /**
   * Shared by the four entries that run on a countdown. The ranking button shows when boardType is
   * above 0.
   */
  private showSeason(index: number, time: Label, board: Sprite): void {
    const entry = this.getData(index);
    if (!entry) return;
    PlayData.showTime(time, entry);
    board.visible = entry.boardType > 0;
  }

  /** Writes the countdowns anew. They also run by themselves. */
  onTimer(): void {
    // The lair and the fishing contest show a plain description without a countdown, so they are
    // not written again here.
    this.showZdView();
    this.showDfzzView();
    this.showCyView();
    this.showJzslView();
  }

  /** What the countdown of an activity says. */
  getDesc(entry: JJCActNet | undefined): string {
    return PlayData.timeText(entry);
  }

  onShop(): void {
    ExchangeShopPanel.instance.show(SPORTS_SHOP);
  }

  /**
   * The level is checked before anything else: an entry with lv 99 tells a player of level 50
   * '99级开启', whatever its state. Panels 46 and 37 have screens of their own, 47 and 48 go through
   * enter, and the other panels in the slots table are opened by their id.
   */
  onJingJi(index: number): void {
    const entry = this.getData(index);
    if (!entry) return;
    const { panelID, lv } = entry;
    if (Hero.getAttr(RoleAttr.LEVEL) < lv) CenterBroadcast.show(LangManager.getLangArg('{1}级开启', [lv]));
    else if (panelID === PANEL_ID_46) QunYingJJPanel.instance.show();
    else if (panelID === PANEL_ID_37) openScreen(features.KingJJPanel);
    else if (panelID === PANEL_ID_47 || panelID === PANEL_ID_48) this.enter(entry);
    else if (slots[panelID]) PanelManager.open(panelID);
  }

  /** Who has not drawn up his defence yet does so first; the editor leads on. */
  private enter({ panelID, state, args, actType }: JJCActNet): void {
    // The order decides what the player sees: a contest that is not running gives a notice even if
    // the defence is missing. With state 1 and args[0] equal to 0 the editor opens, with the
    // combat type that belongs to the contest.
    const isTeams = panelID === PANEL_ID_48;
    if (state !== 1) CenterBroadcast.show(LangManager.getLang('活动未开始'));
    else if (args[0] === 0)
      features.ZZTeamShapePanel?.show(isTeams ? CombatDefine.COMBAT_TYPE13 : CombatDefine.COMBAT_TYPE10, '');
    else if (isTeams) JingjiTeamPanel.instance.show(actType);
    else JunZhuJJPanel.instance.show();
  }

  onRank(index: number): void {
    const entry = this.getData(index);
    if (entry) PlayData.openRank(entry);
  }

  onReward(type: number): void {
    const entry = this.getData(type === OF_LAIR ? LAIR : FISHING);
    if (entry) RewardPanel.instance.show(entry.reward);
    else CenterBroadcast.show(LangManager.getLang('暂无奖励'));
  }
}

// Ties the panel id to this instance, so that PanelManager can open the screen by number.
PanelManager.register([PANEL_ID_13], JingJiDoor.instance);
