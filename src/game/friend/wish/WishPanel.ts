import { LangManager, type Magic, Utils } from '../../../core';
import { Event, escapeMarkup, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type Handlers, isAsked, Msg, Pages, type RoleBase } from '../../../net';
import { AdPanel, CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import { WishTipPanel } from './WishTipPanel';

type State = Parameters<Handlers['FriendHandler']['GC_FRIEND_WISH_REFRESH']>;
type Entry = Parameters<Handlers['FriendHandler']['GC_FRIEND_WISH_QUERY']>[1][number];

const FULL_BAR = 581;
/** Whoever has been away longer has been so for three days. */
const LONGEST = 3 * 86_400;

/** Players bless one another, which makes their cities yield more for some hours. */
export class WishPanel extends Panel {
  static readonly instance = new WishPanel();
  uiClass = view('wish/WishPanel');

  private lv = 0;
  private exp = 0;
  private expMax = 0;
  /** Blessings received, and how many there can be. */
  wishCnt = 0;
  wishMax = 0;
  /** Those for ads: seen, and allowed. */
  wishFdCnt = 0;
  wishFdMax = 0;
  /** So many more players can be blessed today. */
  wishToCnt = 0;
  private attr: State[8] = [];
  /** Who has been blessed. */
  private wishList: State[9] = [];
  /** What one blessing adds, now and at the next level, and what it loses in an hour. */
  wishAdd = 0;
  wishNext = 0;
  wishFactor = 0;

  /** What to say when the server has taken a blessing. */
  private thanks: { isDue: () => boolean; text: string } | null = null;

  private readonly pages = new Pages<Entry>();
  private dataList: Entry[] = [];
  private list!: RapidScrollView<Entry>;
  private lantern: Magic | null = null;

  show(): void {
    this.openAnew();
  }

  /** What the blessings add at present. */
  get wishValue(): string {
    return this.attr.map(Utils.getSpeedValue).join('');
  }

  isWishUser(uuid: string): boolean {
    return this.wishList.some(blessed => blessed.uuid === uuid);
  }

  /** Blesses somebody, if the player has any blessings left. */
  bless({ uuid, name }: Pick<RoleBase, 'uuid' | 'name'>): void {
    if (this.wishToCnt <= 0) {
      CenterBroadcast.show(LangManager.getLang('您今日的祝福次数已用完'));
      return;
    }
    askOnce('GC_FRIEND_WISH_REFRESH', () => {
      const text = LangManager.getLangArg('你为{1}献上祝福', [escapeMarkup(name)]);
      this.thanks = { isDue: () => this.isWishUser(uuid), text };
      Msg.CG_FRIEND_WISH_DO(uuid, 0);
    });
  }

  GC_FRIEND_WISH_REFRESH(...state: State): void {
    const [lv, exp, expMax, wishCnt, wishMax, wishFdCnt, wishFdMax, wishToCnt, attr, wishList, wishAdd, wishNext, wishFactor] =
      state;
    this.lv = lv;
    this.exp = exp;
    this.expMax = expMax;
    this.wishCnt = wishCnt;
    this.wishMax = wishMax;
    this.wishFdCnt = wishFdCnt;
    this.wishFdMax = wishFdMax;
    this.wishToCnt = wishToCnt;
    this.attr = attr;
    this.wishList = wishList;
    this.wishAdd = wishAdd;
    this.wishNext = wishNext;
    this.wishFactor = wishFactor;
    if (this.thanks?.isDue()) {
      CenterBroadcast.show(this.thanks.text);
      this.thanks = null;
    }
    features.HeroInfoDialog?.updateWishBtn();
    features.MainPanel?.updateWishValue();
    if (this.inStage()) this.showState();
  }

  GC_FRIEND_WISH_QUERY(isEnd: number, part: readonly Entry[]): void {
    const all = this.pages.add(part, isEnd);
    if (!all) return;
    this.dataList = all.sort((a, b) => a.ts - b.ts);
    if (this.inStage()) this.list.updateView(this.dataList);
  }

  override onFirst(): void {
    this.setFull();
    const { btnHelp, btnAd, panelWish } = this.ui;
    btnHelp.on(Event.CLICK, this, () => WishTipPanel.instance.open());
    btnAd.on(Event.CLICK, this, this.watchAd);
    this.list = rapidList(
      panelWish,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { role }: Entry) => head.showPlayer(role),
        ItemText: ({ txtName, txtTime }, { role, ts }) => {
          txtName.text = role.name;
          txtTime.text = Utils.toClockHMSBefore(Math.min(ts, LONGEST));
        },
        ItemButton: ({ btnZufu }, { role }) => {
          btnZufu.label = `${LangManager.getLang('祝福')} ${this.wishToCnt}`;
          btnZufu.disabled = this.isWishUser(role.uuid);
          btnZufu.on(Event.CLICK, this, this.bless, [role]);
        },
      },
    );
  }

  override onShow(): void {
    this.lantern = Utils.playMagic(this.ui.boxAni, 0, 0, 'wish/zhufu', undefined, true, 1.8);
    this.showState();
    this.list.updateView(this.dataList, 'top');
    this.pages.clear();
    Msg.CG_FRIEND_WISH_QUERY();
  }

  override onHide(): void {
    this.lantern?.dispose();
  }

  private showState(): void {
    const { txtLv, txtWish, txtExp, imgExp, btnAd, txtAd, redAd, txtAttr } = this.ui;
    const { exp, expMax, wishFdCnt, wishFdMax } = this;
    txtLv.text = this.lv;
    txtWish.text = LangManager.getLangArg('收到祝福：   {1}/{2}', [this.wishCnt, this.wishMax]);
    txtExp.text = LangManager.getLangArg('经验：{1}/{2}', [exp, expMax]);
    imgExp.width = expMax > 0 ? FULL_BAR * Math.min(exp / expMax, 1) : 0;
    txtAd.text = `${wishFdMax - wishFdCnt}/${wishFdMax}`;
    redAd.visible = wishFdCnt < wishFdMax;
    btnAd.disabled = !redAd.visible;
    txtAttr.innerHTML = this.attr
      .map(
        attr =>
          `${LangManager.getLang(Utils.getBuildAttr(attr.key)?.[3].name ?? '')} ${Utils.getSpeedValue(attr)}&nbsp;&nbsp;&nbsp;&nbsp;`,
      )
      .join('');
    this.list.updateView(this.dataList);
  }

  private watchAd(): void {
    // Where there are no ads it is granted at once, and a second tap would use up the next one.
    if (isAsked('GC_FRIEND_WISH_REFRESH')) return;
    const bless = () => {
      const seen = this.wishFdCnt;
      this.thanks = { isDue: () => this.wishFdCnt > seen, text: LangManager.getLang('获得祝福+1') };
      Msg.CG_FRIEND_WISH_DO('', 1);
    };
    AdPanel.instance.show(LangManager.getLang('观看广告后，将获取免费的祝福，是否确定观看'), () => {
      askOnce('GC_FRIEND_WISH_REFRESH', bless, DOUBLE_TAP);
    });
  }
}

declare global {
  interface Features {
    WishPanel: WishPanel;
  }
}

features.WishPanel = WishPanel.instance;
