import { GameEvent, GameEventManager, Hero, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { CopyList, JJCActNet, Msg } from '../../net';
import { CenterBroadcast, Panel, PanelManager, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';
import { MenuPanel } from '../main/MenuPanel';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { PlayData } from './PlayData';
import { plays } from './plays';

type Play = (typeof plays)[number];

/** The ways to play against others and for rewards. */
export class GamePlayListPanel extends Panel {
  static readonly instance = new GamePlayListPanel();
  uiClass = view('GamePlayList/GamePlayListPanel');

  private list!: RapidScrollView<Play>;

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
          imgPlay.on(Event.CLICK, this, this.openPanel, [play]);
        },
        ItemText: (row, play) => {
          const told = PlayData.getItemData(play.panelID);
          const ranked = play.hasRank && told instanceof JJCActNet ? told : null;
          row.txtTitle.text = play.title;
          row.txtDesc.text = told?.desc ?? '';
          row.txtRankNum.text = play.isTower ? floorText(told) : ranked ? PlayData.rankText(ranked) : '';
          row.txtZdl.text = ranked && play.hasPower ? PlayData.powerText(ranked) : '';
          PlayData.showTime(row.txtTime, told);
        },
        ItemRewards: ({ boxReword }, { panelID }) => {
          const told = PlayData.getItemData(panelID);
          boxReword.show((told instanceof CopyList ? told.showReward : told?.reward) ?? []);
        },
        ItemButton: ({ btnRank }, { panelID }) => {
          const told = PlayData.getItemData(panelID);
          btnRank.visible = told instanceof JJCActNet && told.boardType > 0;
          if (told instanceof JJCActNet) btnRank.on(Event.CLICK, PlayData, PlayData.openRank, [told]);
        },
        ItemTip: ({ joinItem, imgRed, spot }, play) => {
          imgRed.visible = RoleSystemData.isRed(play.feature);
          joinItem.setStatu(imgRed.visible);
          spot.on(Event.CLICK, this, this.openPanel, [play]);
          // Tutorials point at the ways to play by their screens. The whole picture would hide its texts when lifted.
          Object.assign(this.ui, { [play.panelID]: spot });
        },
        ItemClosed: ({ imgClosed, txtOpen }, { feature }) => {
          imgClosed.visible = !RoleSystemData.isOpen(feature, false, false);
          txtOpen.text = LangManager.getLangArg('{1}级解锁', [RoleSystemData.getData(feature)?.lv ?? 1]);
        },
      },
    );
    this.ui.btnTowerDoor.on(Event.CLICK, this, this.openPanel, [plays.find(({ isTower }) => isTower)]);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refresh);
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.PLAY]);
    Msg.CG_JJC_ACT_LIST();
    this.list.updateView([...plays]);
  }

  override bringIntoView(panelID: number): void {
    const index = plays.findIndex(play => play.panelID === panelID);
    this.list.toScrollPos(0, (this.list.rowsHeight * index) / plays.length);
  }

  GC_JJC_ACT_LIST(list: readonly JJCActNet[], copyList: readonly CopyList[]): void {
    PlayData.take(list, copyList);
    this.refresh();
  }

  private refresh(): void {
    if (this.inStage()) this.list.updateItem();
  }

  private openPanel({ panelID }: Play): void {
    const told = PlayData.getItemData(panelID);
    if (!told) return;
    if (told.lv > Hero.roleBase.lv) CenterBroadcast.show(LangManager.getLangArg('等级{1}级开启', [told.lv]));
    else PanelManager.open(panelID);
  }
}

const floorText = (told: JJCActNet | CopyList | undefined) =>
  LangManager.getLang('我的层数：') + ((told instanceof CopyList && told.arg) || '——');

declare global {
  interface Features {
    GamePlayListPanel: GamePlayListPanel;
  }
}

features.GamePlayListPanel = GamePlayListPanel.instance;
