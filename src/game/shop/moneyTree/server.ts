/*
 * Keeps the money tree on the local server. Shakes are counted as daily deeds, one name for each
 * tier, so what is left follows from the table and needs no state of its own. Tiers count from 0
 * here and from 1 in the request.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';

/** What a tier brings, and how often a day. */
const tiers = [
  { silver: 5_000, ingots: 0, times: 3 },
  { silver: 24_000, ingots: 20, times: 10 },
  { silver: 130_000, ingots: 100, times: 5 },
];

const deedOf = (tier: number) => `moneyTree${tier}`;
const leftOf = (session: Session, tier: number) => tiers[tier].times - done(session, deedOf(tier), 'today');

function tell(session: Session): void {
  session.push('GC_JINBI_EXCHANGE_QUERY', {
    jinbiCnt: tiers.map(({ silver }) => silver),
    leftExchange: tiers.map((_, tier) => leftOf(session, tier)),
    needItemCnt: tiers.slice(1).map(({ ingots }) => ingots),
  });
}

export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID402]: session => leftOf(session, 0) > 0 };

export const answers: Answers = {
  CG_JINBI_EXCHANGE_QUERY: tell,

  CG_JINBI_EXCHANGE_DO(session, { type }) {
    const tier = type - 1;
    // Unknown tiers and used-up ones are ignored without an answer.
    if (!tiers[tier] || leftOf(session, tier) <= 0) return;
    const { silver, ingots } = tiers[tier];
    // Payment comes before counting, so a player short of ingots loses no shake.
    if (!charge(session, [[ItemDefine.ITEM_ZUANSHI, ingots]])) return;
    did(session, deedOf(tier));
    give(session, [[ItemDefine.ITEM_GOLD, silver]]);
    announce(session, ['摇钱树落下银两{1}', silver].join(SEPARATOR));
    tell(session);
  },
};
