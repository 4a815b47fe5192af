import { HelpDefine } from '../../core';
import { Event, view } from '../../engine';
import { type LoveIcon, type LoveLy, Msg } from '../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../ui';
import { offerGift } from '../events/offerGift';
import { ConfidantItem } from './ConfidantItem';
import { ConfidantTaskPanel } from './ConfidantTaskPanel';

/** The moment of the packs for those who lack gifts. */
const GIFT = 'onLoveLvUpFail';
const COLUMN = 296;
const ROW = 156;
const TAG = 56;

/** The confidants: those who have been won, and below them those who have not. */
export class ConfidantPanel extends Panel {
  static readonly instance = new ConfidantPanel();
  uiClass = view('confidant/ConfidantPanel');
  override res = ['res/image/com/config/confidant/ConfidantItem.json'];

  private list: readonly LoveLy[] = [];
  private readonly cards: ConfidantItem[] = [];

  show(): void {
    this.request(() => Msg.CG_BUSINESS_LOVELY_QUERY());
  }

  GC_BUSINESS_LOVELY_QUERY(list: readonly LoveLy[]): void {
    this.list = list;
    // Back from one of them, the player finds the list where he left it.
    this.showAnswer(() => this.refreshList());
  }

  override onFirst(): void {
    this.setDialog();
    const { troops, btnHelp, btnGift, btnWishes } = this.ui;
    troops.on(Event.CHANGE, this, this.onShow);
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_211));
    offerGift(btnGift, this.ui.txtGift, () => GIFT);
    btnWishes.on(Event.CLICK, this, () => ConfidantTaskPanel.instance.show(this.wishes[0]));
  }

  override onShow(): void {
    this.refreshList();
    this.ui.panelList.scrollTo(0, 0);
  }

  /** Of those who are still to be won. The fulfilled ones come first. */
  private get wishes(): LoveIcon[] {
    const icons = this.list.flatMap(({ status, loveIcon }) => (status === 0 ? loveIcon : []));
    return icons.sort((a, b) => Number(isFull(b)) - Number(isFull(a)));
  }

  private refreshList(): void {
    const { troops, imgTag, btnWishes, redWishes } = this.ui;
    const seen = this.list.filter(({ army }) => troops.takes(army));
    const won = seen.filter(({ status }) => status === 1).sort((a, b) => b.lv - a.lv);
    const others = seen.filter(({ status }) => status === 0).sort((a, b) => a.rating - b.rating);
    for (const card of this.cards) card.visible = false;
    imgTag.y = this.lay(won, 0, 0);
    imgTag.visible = others.length > 0;
    this.lay(others, won.length, imgTag.y + TAG);
    const [wish] = this.wishes;
    btnWishes.visible = wish !== undefined;
    redWishes.visible = wish !== undefined && isFull(wish);
  }

  /** In two columns from a height on. Returns where they end. */
  private lay(group: readonly LoveLy[], first: number, top: number): number {
    group.forEach((love, i) => {
      const card = (this.cards[first + i] ??= this.makeCard(first + i));
      card.setData(love);
      card.x = (i % 2) * COLUMN;
      card.y = top + Math.floor(i / 2) * ROW;
      card.visible = true;
    });
    return top + Math.ceil(group.length / 2) * ROW;
  }

  private makeCard(index: number): ConfidantItem {
    return this.ui.panelList.addChild(Object.assign(ConfidantItem.getInstance(), { name: `confidantItem${index + 1}` }));
  }
}

const isFull = ({ cur, max }: LoveIcon) => cur >= max;

PanelManager.register([PanelDefine.PANEL_ID_314], ConfidantPanel.instance);
