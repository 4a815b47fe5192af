/*
 * Exchanges codes for gifts, which arrive by mail. CG_CDK looks up the typed code, checks it
 * against those the player has used, and tells him the outcome in a notice.
 */
import type { Answers, Feature, Pieces } from '../../../../server';
import { announce } from '../../../../server/announce';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { send } from '../../mail/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD } = ItemDefine;

/** A player can use each code once. The welcome mail names the first. */
const codes = new Map<string, Pieces>([
  [
    'WANGCHENG',
    [
      [ITEM_ZUANSHI, 200],
      [ITEM_ZHAOJINLIN, 5],
      [ITEM_GOLD, 20_000],
    ],
  ],
  [
    'QUNXIONG',
    [
      [ITEM_ZHAOJINLIN, 5],
      [ITEM_SPEEDCARD, 5],
    ],
  ],
]);

class Codes {
  static readonly kept = 'giftCodes';
  /**
   * Holds the codes in their normalised form, as they stand in the map.
   */
  used: string[] = [];
}

/**
 * The page needs no details, so tell sends nothing.
 */
export const events: Feature['events'] = {
  84001: { group: PanelDefine.PANEL_ID_43, screen: PanelDefine.PANEL_ID_84, name: '兑换码', tell() {} },
};

export const answers: Answers = {
  CG_CDK(session, { code }) {
    // The codes are stored in capitals, so " wangcheng " finds WANGCHENG. The same form is used
    // for the check below, and other spellings do not count as new codes.
    const key = code.trim().toUpperCase();
    const gift = codes.get(key);
    const { used } = session.state(Codes);
    if (!gift) announce(session, '兑换码无效');
    else if (used.includes(key)) announce(session, '兑换码已使用过');
    else {
      used.push(key);
      send(session, '兑换码礼包', '主公所兑之礼，已随信送到。', gift);
      announce(session, '兑换成功，礼包已寄往邮箱');
    }
    // Answers in all three cases, because the client holds back further requests while it waits
    // for this message.
    session.push('GC_CDK', {});
  },
};
