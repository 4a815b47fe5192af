/*
 * Shows the list of ways to play and opens the one that is tapped. The rows come from the fixed
 * table in plays, while their texts, rewards and times come from PlayData, which is filled when
 * the server's answer arrives. Opening the panel draws the rows with what is known so far and asks
 * for news, and the answer then draws them again. Every tap goes through enter, which checks the
 * level first.
 */
import { GameEvent, GameEventManager, Hero, LangManager } from '../../core';
import { Event, type Sprite, view } from '../../engine';
import { CopyList, JJCActNet, Msg } from '../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';
import { MenuPanel } from '../main/MenuPanel';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { PlayData } from './PlayData';
import { numbered, plays } from './plays';

type Play = (typeof plays)[number];

const P = PanelDefine;

/** The ways to play against others and for rewards. */
export class GamePlayListPanel extends Panel {
  static readonly instance = new GamePlayListPanel();
  uiClass = view('GamePlayList/GamePlayListPanel');

  /**
   * Set in onFirst, so nothing may use it before the panel has been opened once.
   */
  private list!: RapidScrollView<Play>;

  // Each draws one way to play anew.
  readonly showQunYing = this.drawing(P.PANEL_ID_46);
  readonly showWangZhe = this.drawing(P.PANEL_ID_37);
  readonly showTower = this.drawing(P.PANEL_ID_246);
  readonly showCaoYun = this.drawing(P.PANEL_ID_515);
  readonly showMingJiang = this.drawing(P.PANEL_ID_270);
  readonly showFish = this.drawing(P.PANEL_ID_6000);
  readonly showDanQi = this.drawing(P.PANEL_ID_7);
  readonly showGuoGuan = this.drawing(P.PANEL_ID_86);
  readonly showQuanMin = this.drawing(P.PANEL_ID_191);
  readonly showXiuLuo = this.drawing(P.PANEL_ID_85);

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setFull();
    this.list = rapidList(
      this.ui.panelList,
      { spacingY: 14, paddingTop: 8, paddingBottom: 20 },
      {
        ItemBg: ({ imgPlay }, play: Play) => {
          imgPlay.skin = `res/image/com/GamePlayList/play_${play.picture}.png`;
          imgPlay.on(Event.CLICK, this, this.enter, [play]);
        },
        ItemText: (row, play) => {
          const told = PlayData.getItemData(play.panelID);
          // Rank and power need both the flag in the table and an arena entry from the server.
          // Without either the lines stay empty.
          const ranked = play.hasRank && told instanceof JJCActNet ? told : null;
          row.txtTitle.text = play.title;
          row.txtDesc.text = told?.desc ?? '';
          row.txtRankNum.text = play.isTower ? floorText(told) : ranked ? PlayData.rankText(ranked) : '';
          row.txtZdl.text = ranked && play.hasPower ? PlayData.powerText(ranked) : '';
          PlayData.showTime(row.txtTime, told);
        },
        ItemRewards: ({ boxReword }, { panelID }) => {
          const told = PlayData.getItemData(panelID);
          // The two kinds of entry hold their rewards in different fields. Before the server has
          // answered there are none, and the empty list is shown.
          boxReword.show((told instanceof CopyList ? told.showReward : told?.reward) ?? []);
        },
        ItemButton: ({ btnRank }, { panelID }) => {
          const told = PlayData.getItemData(panelID);
          // Ways without a ranking hide the button, as do those of which nothing has been told
          // yet.
          btnRank.visible = told instanceof JJCActNet && told.boardType > 0;
          if (told instanceof JJCActNet) btnRank.on(Event.CLICK, PlayData, PlayData.openRank, [told]);
        },
        ItemTip: ({ joinItem, imgRed, spot }, play) => {
          imgRed.visible = RoleSystemData.isRed(play.feature);
          joinItem.setStatu(imgRed.visible);
          spot.on(Event.CLICK, this, this.enter, [play]);
          // Tutorials point at the ways to play by their screens. The whole picture would hide its texts when lifted.
          Object.assign(this.ui, { [play.panelID]: spot });
        },
        ItemClosed: ({ imgClosed, txtOpen }, { feature }) => {
          // The cover is shown while the feature is closed, and its text names the level of that
          // feature, or 1 when there is no data for it. This level is separate from the one that
          // enter checks.
          this.setMask(imgClosed, !RoleSystemData.isOpen(feature, false, false));
          txtOpen.text = LangManager.getLangArg('{1}级解锁', [RoleSystemData.getData(feature)?.lv ?? 1]);
        },
      },
    );
    // Hands over the tower's own entry, so the button obeys the same level check as the tower's
    // row.
    this.ui.btnTowerDoor.on(Event.CLICK, this, this.enter, [plays.find(({ isTower }) => isTower)]);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.showItemView);
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.PLAY]);
    Msg.CG_JJC_ACT_LIST();
    this.list.updateView([...plays]);
  }

  override bringIntoView(panelID: number): void {
    const index = plays.findIndex(play => play.panelID === panelID);
    // Takes all rows as equally high. With 13 ways and 2600 pixels of rows, the fifth way has
    // index 4 and lies at 800.
    this.list.toScrollPos(0, (this.list.rowsHeight * index) / plays.length);
  }

  GC_JJC_ACT_LIST(list: readonly JJCActNet[], copyList: readonly CopyList[]): void {
    // The news is kept even when the panel is not on stage, since the next opening draws from it.
    PlayData.take(list, copyList);
    this.showItemView();
  }

  /** Draws all ways to play anew. */
  showItemView(): void {
    if (this.inStage()) this.list.updateItem();
  }

  /**
   * Only makes the function and touches no list yet, because the fields above call it before
   * onFirst has run. The number must be that of a way in plays.
   */
  private drawing(panelID: number): () => void {
    return () => {
      if (this.inStage()) this.list.updateItemData(plays.find(play => play.panelID === panelID)!);
    };
  }

  /** Writes anew what counts down. It also does so by itself. */
  onTimer(): void {
    this.showCaoYun();
    this.showDanQi();
  }

  /** Covers a way to play that is still closed. */
  setMask(cover: Sprite, on: boolean): void {
    cover.visible = on;
  }

  getItemData(panelID: number): JJCActNet | CopyList | undefined {
    return PlayData.getItemData(panelID);
  }

  /** 0 for a number that none has. */
  getPanelId(index: number): number {
    return numbered[index]?.panelID ?? 0;
  }

  getDesc(activity: JJCActNet | undefined): string {
    return PlayData.timeText(activity);
  }

  getTime(copy: CopyList | undefined): string {
    return PlayData.timeText(copy);
  }

  openRank(index: number): void {
    const told = this.getItemData(this.getPanelId(index));
    // Only arena entries have a ranking. A copy, or a number that none has, does nothing.
    if (told instanceof JJCActNet) PlayData.openRank(told);
  }

  openPanel(index: number): void {
    if (numbered[index]) this.enter(numbered[index]);
  }

  private enter({ panelID }: Play): void {
    const told = PlayData.getItemData(panelID);
    // A tap before the server has told of this way does nothing, as its level is not known yet.
    if (!told) return;
    // A hero of level 35 gets a message for a way that needs 40, while one of exactly 40 enters.
    if (told.lv > Hero.roleBase.lv) CenterBroadcast.show(LangManager.getLangArg('等级{1}级开启', [told.lv]));
    else PanelManager.open(panelID);
  }
}

/**
 * Floor 12 reads 我的层数：12. A floor of 0 and a missing entry both show the dash.
 */
const floorText = (told: JJCActNet | CopyList | undefined) =>
  LangManager.getLang('我的层数：') + ((told instanceof CopyList && told.arg) || '——');

declare global {
  interface Features {
    GamePlayListPanel: GamePlayListPanel;
  }
}

features.GamePlayListPanel = GamePlayListPanel.instance;
