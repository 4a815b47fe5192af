/*
 * Shows the rewards for staying online and claims them one at a time. Opening the panel sends a
 * query; the answer is stored and handed to the list, which calls draw() for each row. The data is
 * kept off stage too, as a claim's answer brings no item and is announced with the one stored.
 * When the running countdown ends, the state is asked for again.
 */
import { Utils } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import { askOnce, type Handlers, handle, type ItemData, listen, Msg } from '../../../net';
import { CenterBroadcast, countdown, GridType, Panel } from '../../../ui';
import { features } from '../../features';

type State = Parameters<Handlers['TaskHandler']['GC_ONLINE_REWARD_DATA']>;
type OnlineRewardNet = State[2][number];

const CLAIMED = 0;
const CLAIMABLE = 1;
const LOCKED = 2;
const GLOW = 10440;

/** What the player gets for staying, one thing after another. */
export class OnlineRewardPanel extends Panel {
  static readonly instance = new OnlineRewardPanel();
  uiClass = view('onlineReward/OnlineRewardPanel');

  /** What the main screen shows, and what a claim brings. */
  private item: ItemData | null = null;
  private allItem: readonly OnlineRewardNet[] = [];
  /** When the next one opens, in ms. */
  private timeStamp = 0;

  show(): void {
    this.open();
  }

  GC_ONLINE_REWARD_DATA(...[, item, allItem, leftTime]: State): void {
    this.item = item;
    this.allItem = allItem;
    this.timeStamp = Date.now() + leftTime * 1000;
    // Comes last, because draw() reads allItem by index and not the row's own data.
    if (this.inStage()) this.ui.list.array = [...allItem];
  }

  GC_ONLINE_GET_REWARD(): void {
    // The server sends this before the new state, so item is still the one just claimed.
    if (this.item) CenterBroadcast.show(this.item);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    Msg.CG_ONLINE_REWARD_QUERY();
  }

  /** Only the first one that is ready can be claimed. The others tell what they are. */
  private draw({ grid, txtTime }: Row<'onlineReward/OnlineRewardPanel', 'list'>, index: number): void {
    const { ID, item, status } = this.allItem[index];
    // Where nothing is claimable or locked, findIndex gives -1 and no row matches. With the states
    // 0, 1, 1, 2, 2 it is row 1 that can be claimed and row 3 that counts down.
    const isNext = index === this.allItem.findIndex(({ status }) => status === CLAIMABLE);
    const isUnlocking = index === this.allItem.findIndex(({ status }) => status === LOCKED);
    grid.setType(isNext ? GridType.ITEM2 : GridType.ITEM1);
    // The claim carries the server's ID, which starts at 1, and not the row's index.
    const claim = () => askOnce('GC_ONLINE_GET_REWARD', () => Msg.CG_ONLINE_GET_REWARD(ID));
    grid.setClick(isNext ? new Handler(null, claim) : null);
    grid.setItemData(item);
    grid.setChoose(status === CLAIMED);
    if (isNext) grid.playMagic(GLOW);
    // leftTime concerns just the first locked reward; the other rows get 0 as their end. When it
    // runs out, the query makes the server judge anew whether that reward has opened.
    countdown(txtTime, isUnlocking ? this.timeStamp : 0, { format: Utils.toClockHMS, end: () => Msg.CG_ONLINE_REWARD_QUERY() });
  }
}

const panel = OnlineRewardPanel.instance;

handle('TaskHandler', { GC_ONLINE_GET_REWARD: () => panel.GC_ONLINE_GET_REWARD() });
// The main screen shows the next one.
listen('TaskHandler', { GC_ONLINE_REWARD_DATA: (...state) => panel.GC_ONLINE_REWARD_DATA(...state) });

declare global {
  interface Features {
    OnlineRewardPanel: OnlineRewardPanel;
  }
}

features.OnlineRewardPanel = panel;
