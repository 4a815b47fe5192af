/*
 * Defines the pages that sell packs and enters each one under its panel numbers. They all take the
 * same message, which `packsOf` turns into the form that `PackPage` draws, so the classes differ
 * only in their banner and a few switches. Loading the module is enough to register them.
 */
import type { ServerFields } from '../../../net';
import { PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { PackPage, type Packs } from './PackPage';

const { PANEL_ID_115, PANEL_ID_309, PANEL_ID_310, PANEL_ID_311, PANEL_ID_3082, PANEL_ID_4303, PANEL_ID_4403 } = PanelDefine;
const { PANEL_ID_5002, PANEL_ID_5052, PANEL_ID_406, PANEL_ID_173, PANEL_ID_184, PANEL_ID_3094, PANEL_ID_3095 } = PanelDefine;

/** By its icon the server tells which holiday it is. */
const SPRING = 104002;
const MID_AUTUMN = 104012;
const NATIONAL_DAY = 104014;
const ALL_SAINTS = 104016;

/** The server says 1 while today's gift can be taken. */
const READY = 1;

/**
 * Marks come in a list of their own and are matched by pack id; a pack without an entry gets
 * undefined, which the page treats as no marks. `daily` is set in every case, even when the gift
 * has no items.
 */
function packsOf(told: ServerFields['GC_ABS_ACT_PREMIUM_GIFT_QUERY']): Packs {
  return {
    leftTime: told.premiumGiftLeftTime,
    daily: { isReady: told.status === READY, items: told.dayReward },
    list: told.premiumGiftMsg.map(({ id, item, cnt, buyMsg }) => ({
      id,
      name: buyMsg.name,
      items: item,
      left: cnt,
      product: buyMsg,
      badges: told.jiaoBiaos.find(badges => badges.id === id)?.jiaoBiao,
    })),
  };
}

/** The packs of most events. */
export class PremiumGiftPanel extends PackPage {
  static readonly instance = new PremiumGiftPanel();
  protected readonly banner = 'eventPacks';
  /**
   * Panel numbers and holiday icons are keys of the same object, so they must not coincide: a
   * later entry would replace an earlier one.
   */
  protected override readonly banners = {
    [PANEL_ID_115]: 'heroPacks',
    [PANEL_ID_3082]: 'heroPacks',
    [PANEL_ID_4303]: 'heroPacks',
    [PANEL_ID_4403]: 'heroPacks',
    [PANEL_ID_5002]: 'holidayPacks',
    [PANEL_ID_5052]: 'holidayPacks',
    [SPRING]: 'springPacks',
    [MID_AUTUMN]: 'moonPacks',
    [NATIONAL_DAY]: 'paradePacks',
    [ALL_SAINTS]: 'ghostPacks',
  };
}

/** The packs of a young server. */
export class KFPremiumGiftPanel extends PackPage {
  static readonly instance = new KFPremiumGiftPanel();
  protected readonly banner = 'openingPacks';
  /**
   * Since `packsOf` sets `daily` in every case, this keeps the box visible even when the gift list
   * is empty.
   */
  protected override readonly keepsBox = true;
}

/** The packs of a holiday. */
export class NDShopPanel extends PackPage {
  static readonly instance = new NDShopPanel();
  protected readonly banner = 'holidayPacks';
  protected override readonly keepsBox = true;
  protected override readonly atEnd = 'closes';
}

/** The packs of merged servers. */
export class MergeGiftPanel extends PackPage {
  static readonly instance = new MergeGiftPanel();
  protected readonly banner = 'mergePacks';
  /**
   * Sold packs go to the end, and within both halves the order is by id.
   */
  protected override readonly soldLast = true;
  protected override readonly atEnd = 'closes';
}

/** The packs beside the hunt in the palace. */
export class SGShopPanel extends PackPage {
  static readonly instance = new SGShopPanel();
  protected readonly banner = 'palacePacks';
}

const HUNTS = [PANEL_ID_309, PANEL_ID_310, PANEL_ID_311];
const SUMMONS = [PANEL_ID_115, PANEL_ID_3082, PANEL_ID_4303, PANEL_ID_4403];
const HOLIDAYS = [PANEL_ID_5002, PANEL_ID_5052];

/**
 * One page can serve many panel numbers; the messages carry the panel number that tells them
 * apart.
 */
const pages: readonly (readonly [PackPage, number[]])[] = [
  [PremiumGiftPanel.instance, [...HUNTS, ...SUMMONS, ...HOLIDAYS]],
  [KFPremiumGiftPanel.instance, [PANEL_ID_406]],
  [NDShopPanel.instance, [PANEL_ID_173]],
  [MergeGiftPanel.instance, [PANEL_ID_184, PANEL_ID_3094, PANEL_ID_3095]],
  [SGShopPanel.instance, [PanelDefine.PANEL_ID_204]],
];
// `page` is a new binding in each round, so every handler keeps its own page.
for (const [page, numbers] of pages)
  enterPage(page, numbers, { GC_ABS_ACT_PREMIUM_GIFT_QUERY: told => page.tell(packsOf(told)) });
