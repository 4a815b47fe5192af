/*
 * Shows what the player has offered and how long he must still wait. Each GC_ABS_ACT_CAISHEN_QUERY
 * goes through page.tell to render, which sets the whole page anew from that one message. Two
 * buttons open dialogs for the same actID, and the answers meant for those dialogs are received
 * here and handed on to them.
 */
import { Global, type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { countdown, GridType } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { toFair } from '../homes';
import { ownPages } from '../numbers';
import { CaishenRewardPanel, CaishenSelectPanel } from './dialogs';

type Told = ServerFields['GC_ABS_ACT_CAISHEN_QUERY'];

const GLOW = 10194;
const HAND = 10492;
const GOD = 'activity/tangyuan';

/** The player offers something to the god of wealth, who shows himself grateful after a while. */
export class CaishenMainPanel extends EventPage<Told> {
  static readonly instance = new CaishenMainPanel();
  uiClass = view('yuying/caishen/CaishenMainPanel');
  /**
   * The two animations now playing. They belong to this page, which must dispose of them before it
   * starts others or is hidden.
   */
  private effects: Magic[] = [];

  override onFirst(): void {
    const { grid, imgAdd, btnRewardPre } = this.ui;
    grid.setType(GridType.ITEM1);
    imgAdd.on(Event.CLICK, this, () => CaishenSelectPanel.instance.show(this.actID));
    btnRewardPre.on(Event.CLICK, this, () => CaishenRewardPanel.instance.show(this.actID));
  }

  override onHide(): void {
    this.stopEffects();
  }

  protected override render({ getLeftTime, addItem: [offered] }: Told): void {
    const { grid, imgAdd, txtTime, boxAnim, boxGlow } = this.ui;
    // render runs again with each answer, so without this the old animations would play on under
    // the new ones.
    this.stopEffects();
    grid.visible = offered !== undefined;
    imgAdd.visible = !offered;
    if (offered) grid.setItemData(offered);
    this.effects = [
      Utils.playMagic(boxAnim, 0, 0, GOD, 'animation', true),
      Utils.playMagic(boxGlow, 0, 0, offered ? GLOW : HAND, 'animation', true),
    ];
    // With no time left the deadline is set just into the past, so the countdown is over from the
    // start and asks for an offering.
    const until = getLeftTime > 0 ? this.deadline(getLeftTime) : Global.now - 1;
    countdown(txtTime, until, {
      words: '{1}后获得奖励',
      over: '请选择祈愿道具',
      // What was offered is gone then, and he may offer again.
      end: offered ? () => this.ask() : undefined,
    });
  }

  private stopEffects(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }
}

const page = CaishenMainPanel.instance;
enterPage(
  page,
  [ownPages.wealthPrayer],
  {
    GC_ABS_ACT_CAISHEN_QUERY: told => page.tell(told),
    GC_ABS_ACT_CAISHEN_ADD_QUERY: ({ items }) => CaishenSelectPanel.instance.GC_ABS_ACT_CAISHEN_ADD_QUERY(items),
    GC_ABS_ACT_CAISHEN_VIEW: ({ canAddItems }) => CaishenRewardPanel.instance.GC_ABS_ACT_CAISHEN_VIEW(canAddItems),
  },
  toFair,
);
