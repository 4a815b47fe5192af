import { LangManager, MySoundManager } from '../../../core';
import { Handler } from '../../../engine';
import { askOnce, Msg, type ServerFields, type SevenDayGift } from '../../../net';
import { build } from '../../../platform';
import { PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { SevenDays, type Week } from './SevenDays';

const { PANEL_ID_102, PANEL_ID_180, PANEL_ID_509 } = PanelDefine;
const HOST = 405010;

const LOGIN = 0;
/** The groups of the login gifts, and of both kinds of packs. */
const groups = [PANEL_ID_102, PANEL_ID_509, PANEL_ID_180];
const heads = [
  { picture: 'h_frame_bg_qrdl', title: '七日登录', note: '每日登录，皆有好礼' },
  { picture: 'h_frame_bg_qrdl', title: '每日特惠', note: '每日一份，价值翻倍' },
  { picture: 'h_frame_bg_xslb', title: '超值特惠', note: '每日一份，价值三倍' },
];

/** The first seven days: a gift for each login, or two kinds of packs to buy, one of each a day. */
export class SevenPresentPanel extends SevenDays {
  static readonly instance = new SevenPresentPanel();
  protected type = LOGIN;
  /** The kind of packs that the server was asked for: its answer doesn't name it. */
  private askedType = LOGIN;

  protected override get group(): number {
    return groups[this.type];
  }

  override show(type = LOGIN): void {
    this.type = type;
    super.show();
  }

  override ask(): void {
    this.askedType = this.type;
    // Once the player has changed the tab, the details of the event would be those of the other packs.
    const isOther = this.type !== LOGIN && this.mainPanelID !== this.group;
    if (this.type === 1 || isOther) Msg.CG_SEVENDAYGIFT_QUERY(this.actID, this.type);
    else super.ask();
  }

  tellLogins(logins: Week['logins']): void {
    if (this.type === LOGIN) this.tell({ logins, gifts: [], today: 0, body: HOST });
  }

  tellGifts({ today, giftMsg, heroId }: ServerFields['GC_SEVENDAYGIFT_QUERY']): void {
    // Of the two panels one is never used, and has asked for nothing.
    if (this.type === LOGIN || this.askedType === LOGIN) return;
    // The player has gone to the other tab before the answer came.
    if (this.askedType !== this.type) this.askGifts();
    else this.tell({ logins: [], gifts: giftMsg.sort((a, b) => a.id - b.id), today, body: heroId });
  }

  override onFirst(): void {
    super.onFirst();
    this.ui.tab.selectHandler = new Handler(this, this.onTab);
  }

  protected override render(week: Week): void {
    const { tab } = this.ui;
    tab.visible = this.type !== LOGIN;
    tab.selectedIndex = this.type - 1;
    super.render(week);
  }

  protected override headOf() {
    return heads[this.type];
  }

  protected override canTake(state: number): boolean {
    return state < 2;
  }

  protected override isRed({ status }: SevenDayGift, day: number, today: number): boolean {
    return status === 0 && day <= today;
  }

  protected override showPack(gift: SevenDayGift): void {
    super.showPack(gift);
    this.ui.txtExp.text = LangManager.getLangArg('+{1}VIP经验', [gift.giftVipExp]);
  }

  private onTab(index: number): void {
    const type = index + 1;
    if (type === LOGIN || type === this.type) return;
    this.type = type;
    this.isFirst = true;
    MySoundManager.playUISound('page');
    this.askGifts();
  }

  private askGifts(): void {
    askOnce('GC_SEVENDAYGIFT_QUERY', () => {
      this.askedType = this.type;
      Msg.CG_SEVENDAYGIFT_QUERY(this.actID, this.type);
    });
  }
}

/** The packs alone, for builds that give them a look of their own. */
export class SevenPresent2Panel extends SevenPresentPanel {
  static override readonly instance = new SevenPresent2Panel();
  protected override type = 1;

  override show(): void {
    super.show(1);
  }

  override onFirst(): void {
    super.onFirst();
    this.ui.role.shadow = false;
  }

  protected override headOf() {
    return { ...super.headOf(), picture: 'sjjx_bg' };
  }

  protected override showPack(gift: SevenDayGift): void {
    super.showPack(gift);
    this.ui.txtExp.text = '';
  }
}

const logins = SevenPresentPanel.instance;
enterPage(
  logins,
  [PANEL_ID_102],
  {
    GC_PRESENT_SEVENDAY_LOGIN_QUERY: ({ list }) => logins.tellLogins(list),
    GC_PRESENT_SEVENDAY_LOGIN_GIFT: ({ day }) => logins.claimed(day),
  },
  () => logins.show(),
);
for (const panel of [logins, SevenPresent2Panel.instance]) {
  const isInUse = (panel !== logins) === build.hasSecondDayPacks;
  enterPage(
    panel,
    isInUse ? [PANEL_ID_509, PANEL_ID_180] : [],
    {
      GC_SEVENDAYGIFT_QUERY: told => panel.tellGifts(told),
      GC_SEVENDAYGIFT_UPDATE: ({ data }) => panel.update(data),
    },
    panelID => panel.show(panelID === PANEL_ID_180 ? 2 : 1),
  );
}
