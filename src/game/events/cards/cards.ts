import { type BuyItem, hear, type ItemData, type ServerFields } from '../../../net';
import { PanelDefine } from '../../../ui';
import { CardPage, enterCard } from './CardPage';
import { HELD, READY, UNSOLD } from './states';

const lifetime = {
  banner: 'BG_zhongshengka',
  text: '永久有效：建筑一键升级，离线收益延长12小时，悬赏与幕僚皆享特权',
};

/** A card for good. Those that serve one way to play have no daily reward. */
abstract class LastingCard extends CardPage {
  GC_LIFE_QUERY(
    itemListFirst: ItemData[],
    item: ItemData | undefined,
    buyItem: BuyItem[],
    activeNeed: number,
    vipExp: number,
    state: number,
  ): void {
    this.tellPart({ itemListFirst, item: item ? [item] : [], buyItem, activeNeed, vipExp, state });
  }
}

/** The lifetime card. */
export class LifeCardPanel extends LastingCard {
  static readonly instance = new LifeCardPanel();
  protected override readonly sparesAds = true;
  protected readonly banner = lifetime.banner;
  protected readonly text = lifetime.text;

  GC_LIFE_GET(): void {
    this.taken();
  }
}

/** The same under the number to which all links lead. A server may sell both, as events of their own. */
export class LifeTeQuanCardPanel extends CardPage {
  static readonly instance = new LifeTeQuanCardPanel();
  protected override readonly sparesAds = true;
  protected readonly banner = lifetime.banner;
  protected readonly text = lifetime.text;

  GC_LIFE_QUERY(
    id: number,
    itemListFirst: ItemData[],
    item: ItemData[],
    buyItem: BuyItem[],
    activeNeed: number,
    vipExp: number,
    state: number,
  ): void {
    this.tell({ id, itemListFirst, item, buyItem, activeNeed, vipExp, state });
  }
}

/** Gives recruitment orders every day. */
export class InfinitealCallPanel extends CardPage {
  static readonly instance = new InfinitealCallPanel();
  protected readonly banner = 'bg_wuxianzhaohuan';
  protected readonly text = '永久有效：每日皆有招募令，良将源源不绝';

  GC_INFINITE_QUERY({ status, reward, buyItem }: { status: number; reward: ItemData[]; buyItem: BuyItem }): void {
    this.tellPart({ state: status, item: reward, buyItem: [buyItem] });
  }

  /** The server's answer, in spite of its name. */
  CG_INFINITE_REWARD_GET(): void {
    this.taken();
  }
}

/** Gives materials for training heroes every day, for a month. */
export class TianxuanPanel extends CardPage {
  static readonly instance = new TianxuanPanel();
  protected readonly banner = 'bg_tianxuantequan';
  protected readonly text = '三十日内，每日一份练将之资';

  GC_TIANXUAN_QUERY(
    itemListFirst: ItemData[],
    item: ItemData[],
    buyItem: BuyItem[],
    vipExp: number,
    activeNeed: number,
    state: number,
  ): void {
    this.tellPart({ itemListFirst, item, buyItem, vipExp, activeNeed, state });
  }

  GC_TIANXUAN_GET(): void {
    this.taken();
  }

  GC_TIANXUAN_ACTIVE(): void {
    this.bought();
  }
}

/** Makes three sweeps of the campaign a day free. */
export class SdtequanPanel extends CardPage {
  static readonly instance = new SdtequanPanel();
  protected override isDaily = false;
  protected readonly banner = 'bg_kuaisusaodang';
  protected readonly text = '永久有效：征战每日可免费快速扫荡三次';

  GC_TEQUAN_SAODANGKA_QUERY(card: { buyItem: BuyItem; flag: number; vipexp: number; reward: ItemData[] }): void {
    this.tellPart({ buyItem: [card.buyItem], state: card.flag, vipExp: card.vipexp, itemListFirst: card.reward });
  }
}

/** Serves one way to play. Its state is not always known: then it is neither sold nor shown as bought. */
abstract class PlayCard extends LastingCard {
  protected override isDaily = false;

  protected override render(told: ServerFields['GC_LIFE_QUERY']): void {
    super.render(told);
    if (told.state === READY) this.ui.pay.visible = false;
  }
}

/** More ships of grain a day, more of the others' to intercept, and more goods. */
export class CaoyunPanel extends PlayCard {
  static readonly instance = new CaoyunPanel();
  protected readonly banner = 'bg_caoyun';
  protected readonly text = '永久有效：每日多运一船，多拦截两次，满载而归';
}

/** Fish are hauled in faster. */
export class HappyFishPrivilegePanel extends PlayCard {
  static readonly instance = new HappyFishPrivilegePanel();
  protected readonly banner = 'bg_diaogan';
  protected readonly text = '永久有效：金竿在手，收线更快，大鱼难逃';
}

/** Its states are not those of the other cards: not bought, a reward waits, it was claimed. */
const states = [UNSOLD, READY, HELD];

/** Gives ingots every day. */
export class LifeCardPanelFR extends CardPage {
  static readonly instance = new LifeCardPanelFR();
  protected readonly banner = 'bg_yuanbaoka';
  protected readonly text = '永久有效：每日皆有元宝入库';

  GC_LIFEYUANBAOKA2_QUERY(item: ItemData, state: number, buyItem: BuyItem): void {
    this.tellPart({ item: [item], buyItem: [buyItem], state: states[state] });
  }

  GC_LIFEYUANBAOKA_GET(): void {
    this.taken();
  }
}

enterCard(LifeCardPanel.instance, [PanelDefine.PANEL_ID_158]);
enterCard(LifeTeQuanCardPanel.instance, [PanelDefine.PANEL_ID_3074]);
enterCard(InfinitealCallPanel.instance, [PanelDefine.PANEL_ID_3069]);
enterCard(TianxuanPanel.instance, [PanelDefine.PANEL_ID_207]);
enterCard(SdtequanPanel.instance, [PanelDefine.PANEL_ID_90]);
enterCard(CaoyunPanel.instance, [PanelDefine.PANEL_ID_516]);
enterCard(HappyFishPrivilegePanel.instance, [PanelDefine.PANEL_ID_6001]);
enterCard(LifeCardPanelFR.instance, [PanelDefine.PANEL_ID_8060]);

// These cards have messages of their own.
hear('GC_TIANXUAN_GET', () => TianxuanPanel.instance.GC_TIANXUAN_GET());
hear('GC_TIANXUAN_ACTIVE', () => TianxuanPanel.instance.GC_TIANXUAN_ACTIVE());
hear('GC_LIFEYUANBAOKA2_QUERY', ({ item, state, buyItem }) =>
  LifeCardPanelFR.instance.GC_LIFEYUANBAOKA2_QUERY(item, state, buyItem),
);
hear('GC_LIFEYUANBAOKA_GET', () => LifeCardPanelFR.instance.GC_LIFEYUANBAOKA_GET());
