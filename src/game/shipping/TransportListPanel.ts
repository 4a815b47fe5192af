/*
 * Offers the kinds of ship for sending down the river, lowest quality first, each with its
 * duration, rewards and price. The answer GC_CAOYUN_YUNSHU_QUERY stores the counters before
 * calling showAnswer, and onShow draws the list and the countdown from them. A click on a row's
 * button leads to send, which asks for confirmation and ends in dispatch; the answer to that
 * closes the panel. The uuid is shared state: TransportSupportPanel writes the chosen friend into
 * it and uses the same dispatch.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type CaoyunShipConf, Msg } from '../../net';
import { Alert, countdown, Panel, type RapidScrollView, rapidList } from '../../ui';
import { ShipData } from './ShipData';
import { ShipLuckyPanel } from './ShipLuckyPanel';

const BEST = 5;
const HOUR = 3600;
const NONE_LEFT = '#dc1715';
const SOME_LEFT = '#f7ff29';

/** By quality, from 1 on. */
const shipName = ['商船', '走舸', '楼船', '门舰', '龙舰'];
/**
 * Both lists start at 0 while qualities start at 1, so readers subtract one: quality 3 takes the
 * entry at index 2.
 */
const shipNameStrColor = ['#429c48', '#4a77c4', '#8458c6', '#bd754d', '#bd654d'];

/**
 * Hands on what askOnce returns, which TransportSupportPanel reads to decide whether it may close.
 */
export const dispatch = (uuid: string, quality: number): boolean =>
  askOnce('GC_CAOYUN_YUNSHU_DO', () => Msg.CG_CAOYUN_YUNSHU_DO(uuid, quality));

/** The kinds of ships, one of which is sent down the river. */
export class TransportListPanel extends Panel {
  static readonly instance = new TransportListPanel();
  uiClass = view('ship/TransportListPanel');
  override res = ['ship'];

  /** The friend who is to guard the best ship. */
  uuid = '';
  quality = 0;
  yunshuCnt = 0;
  yunshuMax = 0;
  /** When another voyage becomes available, in ms. */
  yunshuCD = 0;
  lucky = 0;
  /** The player has not been told his luck yet. */
  effect = 0;

  private kinds!: RapidScrollView<CaoyunShipConf>;

  GC_CAOYUN_YUNSHU_QUERY(
    quality: number,
    yunshuCnt: number,
    yunshuMax: number,
    lucky: number,
    effect: number,
    yunshuCD: number,
  ): void {
    this.quality = quality;
    this.yunshuCnt = yunshuCnt;
    this.yunshuMax = yunshuMax;
    this.lucky = lucky;
    this.effect = effect;
    // The answer brings the seconds still to wait. Adding them to the clock fixes a point in time,
    // so 90 becomes now plus 90,000 ms and stays right however late the panel is drawn.
    this.yunshuCD = Date.now() + yunshuCD * 1000;
    this.showAnswer();
  }

  GC_CAOYUN_YUNSHU_DO(): void {
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    this.kinds = rapidList(
      this.ui.panelKinds,
      { spacingY: 10 },
      {
        ItemImage(row, { quality }: CaoyunShipConf) {
          row.imgBg.skin = `res/image/com/ship/bg_ship${quality}.png`;
          row.imgShip.skin = `res/image/com/ship/frame_ship${quality}.png`;
          row.imgMark.skin = `res/image/com/ship/cy_jiaobiao_${quality}.png`;
        },
        ItemLabel(row, { quality, sailTime }) {
          // From an hour on, whole hours are shown, rounded down: 5400 seconds read as 1 hour.
          // Below that, minutes are rounded up, so 90 seconds read as 2 minutes. The helper stands
          // below the class, which works because it is called only when a row is drawn.
          row.txtTime.text = voyage(sailTime);
          row.txtName.text = shipName[quality - 1];
          row.txtName.strokeColor = shipNameStrColor[quality - 1];
        },
        ItemRewards: ({ rewards }, { yunshuItems }) => rewards.show(yunshuItems),
        ItemBtn: ({ btnSend, imgCost }, kind) => {
          const [cost] = kind.yunshuCost;
          // Only the first cost counts. An empty cost list and a count of 0 both make the ship
          // free, which hides the price icon.
          const isFree = !cost?.cnt;
          btnSend.label = isFree ? LangManager.getLang('免费') : String(cost.cnt);
          imgCost.visible = !isFree;
          if (!isFree) Utils.setItemIcon(imgCost, cost.icon);
          btnSend.on(Event.CLICK, this, this.send, [kind]);
        },
      },
    );
  }

  override onShow(): void {
    this.uuid = '';
    // The values are spread into a new array, so sorting leaves the order of the shared map as it
    // is.
    this.kinds.updateView(
      [...ShipData.shipConf.values()].sort((a, b) => a.quality - b.quality),
      'top',
    );
    this.showCount();
    if (this.effect <= 0) return;
    // Cleared before the luck is shown, so that opening the panel again does not repeat it until
    // another answer sets it.
    this.effect = 0;
    ShipLuckyPanel.instance.show(this.lucky);
  }

  override onHide(): void {
    this.lucky = 0;
  }

  private showCount(): void {
    const { txtCount } = this.ui;
    const count = `${this.yunshuCnt}/${this.yunshuMax}`;
    txtCount.color = this.yunshuCnt <= 0 ? NONE_LEFT : SOME_LEFT;
    countdown(txtCount, this.yunshuCD, {
      words: `${count}  ${LangManager.getLang('次数恢复：{1}')}`,
      over: count,
      // Once the time is up the server is asked again, as the new count and the next waiting time
      // are known only from its answer.
      end: () => this.request(() => Msg.CG_CAOYUN_YUNSHU_QUERY()),
    });
  }

  private send({ quality, name }: CaoyunShipConf): void {
    // The best ship gets its own question: confirming sends it at once, cancelling asks for the
    // friends instead, and any other answer does nothing.
    if (quality === BEST) {
      Alert.show(
        '暂未选择好友助阵，是否亲自护卫？',
        answer => {
          if (answer === Alert.CONFIRM) dispatch(this.uuid, BEST);
          else if (answer === Alert.CANCEL) askOnce('GC_CAOYUN_FRIEND_QUERY', () => Msg.CG_CAOYUN_FRIEND_QUERY());
        },
        Alert.TWO,
        false,
        '',
        '好友助阵',
        '亲自护送',
      );
      return;
    }
    const kind = Utils.font(name, ShipData.colors[quality], 24);
    Alert.show(LangManager.getLangArg('已选择{1}，是否扬帆启航？', [kind]), answer => {
      if (answer === Alert.CONFIRM) dispatch(this.uuid, quality);
    });
  }
}

/** Servers differ in how long ships sail: of less than an hour the minutes are told. */
const voyage = (seconds: number) =>
  seconds >= HOUR
    ? LangManager.getLangArg('{1}小时', [Math.floor(seconds / HOUR)])
    : LangManager.getLangArg('{1}分钟', [Math.ceil(seconds / 60)]);
