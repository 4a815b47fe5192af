/*
 * Sends up fireworks and shows how many were made, the powder held and the reward tiers. A button
 * asks the server through `make`; the answer comes in by `tell`, and `render` updates texts and
 * tiers before `celebrate` compares the new total with `seen`. Thus rockets rise on the server's
 * answer and not on the tap.
 */
import { ItemDefine, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, Msg, type ServerFields } from '../../../net';
import { BagData, CenterBroadcast, CommonHelpPanel, countdown } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { toFestival } from '../homes';
import { ownPages } from '../numbers';
import './FireworksItem';
import type { FireworksItem } from './FireworksItem';

type Told = ServerFields['GC_ABS_ACT_CAKE_QUERY'];

/**
 * As many as the scene has nodes for, `item0` to `item5`.
 */
const TIERS = 6;
/**
 * This and `WORDS` are numbers of help texts, which the event's server code holds under 96 and 97.
 */
const RULES = 96;
const WORDS = 97;
const ROCKET = 'activity/yanhua';
/** So many rise at once. */
const MOST = 5;

/** Fireworks made of powder. The more have risen, the better the rewards. */
export class FireworksPanel extends EventPage<Told> {
  static readonly instance = new FireworksPanel();
  uiClass = view('nationday/FireworksPanel');
  /** So many have been seen to rise. */
  private seen = 0;

  override onFirst(): void {
    const { ui } = this;
    ui.btnOne.on(Event.CLICK, this, this.make, [1]);
    ui.btnTen.on(Event.CLICK, this, this.make, [10]);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(RULES));
    ui.txtDesc.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(WORDS));
    ui.itemBg.on(Event.CLICK, this, () => this.told && ItemDefine.CG_ITEM_PATH(this.told.itemDel.id));
  }

  override onShow(): void {
    // No total exceeds infinity, so the first render after opening only records how many there
    // are. Starting from 0 would celebrate all earlier fireworks again.
    this.seen = Number.POSITIVE_INFINITY;
    super.onShow();
  }

  protected override claims({ absActScores }: Told) {
    return absActScores.map(({ id, status, item }) => ({ id, state: status, items: item }));
  }

  protected override render({ absActScores, itemDel, itemAdd, leftTime }: Told): void {
    const { ui } = this;
    // The total is read from the first tier, and is 0 if the answer has no tiers.
    const made = absActScores[0]?.nowScore ?? 0;
    ui.txtMakeCnt.text = made;
    this.showHeld();
    for (const icon of [ui.iconItem, ui.iconCallOne, ui.iconCallTen]) Utils.setItemIcon(icon, itemDel.icon);
    ui.txtCostOne.text = itemDel.cnt;
    ui.txtCostTen.text = itemDel.cnt * 10;
    // An entry beyond the sixth would find no node to show it.
    absActScores.slice(0, TIERS).forEach((entry, i) => {
      (ui.find(`item${i}`) as FireworksItem).setData(this.actID, entry.id, entry);
    });
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', over: null, end: () => this.over() });
    this.celebrate(made, itemAdd);
  }

  override showHeld(): void {
    if (this.told) this.ui.txtCnt.text = BagData.getCountByID(this.told.itemDel.id);
  }

  private make(count: number): void {
    askOnce('GC_ABS_ACT_CAKE_QUERY', () => Msg.CG_ABS_ACT_COMPOUND_CAKE(this.actID, count), count > 1 ? DOUBLE_TAP : 0);
  }

  /** What has just been made rises over the whole sky, and brings something each time. */
  private celebrate(made: number, gift: ItemData): void {
    const { boxSky } = this.ui;
    // With 12 seen and 22 made, a gift of 3000 is shown as 30000, while `MOST` holds the rockets
    // to 5. An answer with an unchanged total, as after claiming a reward, shows nothing.
    if (made > this.seen && gift.id > 0) CenterBroadcast.showItem([{ ...gift, cnt: gift.cnt * (made - this.seen) }]);
    // Right after opening the difference is minus infinity, so the loop doesn't run.
    const rockets = Math.min(made - this.seen, MOST);
    for (let i = 0; i < rockets; i++)
      Utils.playMagicOnce(boxSky, Utils.random(-260, 260), Utils.random(-60, 160), ROCKET, `animation${Utils.random(1, 3)}`);
    // Recorded last, because the steps above need the former total.
    this.seen = made;
  }
}

const page = FireworksPanel.instance;
enterPage(page, [ownPages.fireworks], { GC_ABS_ACT_CAKE_QUERY: told => page.tell(told) }, toFestival);
