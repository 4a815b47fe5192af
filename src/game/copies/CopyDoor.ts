/*
 * Lists the copies and opens the one that is tapped, or tells why it is still locked. The list
 * comes from the server and is kept, so coming back shows the old cards at once while a new list
 * is asked for. The time of its arrival is kept with it, because the copies only tell the seconds
 * left. The same function finds the locks for the cards and for the taps.
 */
import { Hero, LangManager, MySoundManager, RoleAttr } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type CopyList, Msg } from '../../net';
import { CenterBroadcast, countdown, Panel, PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';
import { timeOf } from '../playList/PlayData';

const LEVEL = 20;

/** By the kinds of copies. */
const looks: Record<number, [title: string, color: string]> = {
  1: ['日常副本', '#86490f'],
  2: ['过关斩将', '#2c6342'],
  3: ['修罗战场', '#5b4784'],
  4: ['全民战役', '#285f80'],
  5: ['单骑破阵', '#226461'],
};

/** The way to all copies. */
export class CopyDoor extends Panel {
  static readonly instance = new CopyDoor();
  uiClass = view('copy/CopyDoor');

  private listData: readonly CopyList[] = [];
  /**
   * When listData came. A copy with 90 seconds left ends at toldAt + 90000, no matter when its
   * card is drawn.
   */
  private toldAt = 0;
  /** A copy has taken the place of the door: what the player does there may put out its dot. */
  private isLeft = false;
  private list!: RapidScrollView<CopyList>;

  show(): void {
    // Level 19 gets the message and nothing is sent; level 20 passes.
    if (Hero.getAttr(RoleAttr.LEVEL) < LEVEL) CenterBroadcast.show(LangManager.getLang('等级达到20级解锁'));
    else this.request(() => Msg.CG_COPY_LIST_QUERY());
  }

  override onFirst(): void {
    this.setFull();
    this.list = rapidList(
      this.ui.listPanel,
      { spacingY: 14, paddingTop: 8, paddingBottom: 20 },
      {
        ItemBg: ({ imgBg }, copy: CopyList) => {
          imgBg.skin = `res/image/com/copy/image_bg${copy.bg}.png`;
          imgBg.on(Event.CLICK, this, this.enter, [copy]);
        },
        ItemText: ({ txtTitle, txtDes }, { id, desc }) => {
          const [title, color] = looks[id] ?? ['', '#4a2c1a'];
          txtTitle.text = title;
          txtTitle.color = color;
          txtDes.text = desc;
          txtDes.color = color;
        },
        ItemRewards: ({ lineGrid }, { showReward }) => lineGrid.show(showReward),
        ItemTime: ({ boxTime, txtTime, red, spot }, copy) => {
          const [words, seconds] = timeOf(copy);
          // Without seconds left the end is 0 and not toldAt, which would be a time already past.
          countdown(txtTime, seconds > 0 ? this.toldAt + seconds * 1000 : 0, { words, box: boxTime, end: () => this.askAgain() });
          red.visible = copy.isRed === 1;
          spot.on(Event.CLICK, this, this.enter, [copy]);
          // Tutorials point at the copies by their numbers. The whole picture would hide its texts when lifted.
          Object.assign(this.ui, { [copy.id]: spot });
        },
        ItemClosed: ({ boxLv, txtLv }, copy) => {
          const lock = locksOf(copy).at(-1) ?? '';
          // No lock gives an empty text, and the cover goes away.
          boxLv.visible = lock !== '';
          txtLv.text = lock;
        },
      },
    );
  }

  override onShow(): void {
    // Opened before any list has come, so it takes the usual way with its check of the level, and
    // the answer draws the cards.
    if (this.listData.length === 0) {
      this.show();
      return;
    }
    this.list.updateView([...this.listData]);
    if (this.isLeft) this.request(() => Msg.CG_COPY_LIST_QUERY());
  }

  override onHide(manualClose: boolean): void {
    // Closed by hand, the door is done with; hidden otherwise, it is expected back, and onShow()
    // then asks for fresh dots.
    this.isLeft = !manualClose;
  }

  /** Several end at midnight. */
  private askAgain(): void {
    // Each card that runs out calls this, but askOnce lets a single request through for them all.
    askOnce('GC_COPY_LIST_QUERY', () => this.request(() => Msg.CG_COPY_LIST_QUERY()));
  }

  GC_COPY_LIST_QUERY(list: readonly CopyList[]): void {
    this.listData = list;
    this.toldAt = Date.now();
    // Must come before the answer is shown: were the mark still set, onShow() would ask for the
    // same list again.
    this.isLeft = false;
    this.showAnswer(() => this.list.updateView([...list]));
  }

  private enter(copy: CopyList): void {
    MySoundManager.playOnClickSound();
    const [lock] = locksOf(copy);
    if (lock) {
      CenterBroadcast.show(lock);
      features.PlayRecommendDialog?.Show(copy.roleSystemID);
    } else PanelManager.open(copy.panelID);
  }
}

/** Why the player cannot enter yet. Of two reasons the card names the last one, and a tap the first. */
function locksOf({ lv, openDay, state }: CopyList): string[] {
  const locks: string[] = [];
  if (Hero.getAttr(RoleAttr.LEVEL) < lv) locks.push(LangManager.getLangArg('{1}级开启副本', [lv]));
  // The day counts only while state is 0: a copy with openDay 3 and state 2 is already open.
  if (openDay > 0 && state === 0) locks.push(LangManager.getLangArg('开服{1}天开启副本', [openDay]));
  return locks;
}

PanelManager.register([PanelDefine.PANEL_ID_8050], CopyDoor.instance);
