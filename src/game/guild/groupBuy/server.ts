/*
 * Works out the price of the day's pack, records the player's bargain and purchase, and reports
 * both to the client. What the other members have cut is not stored: it is computed from each
 * one's number, the day and the time, so the price falls as the day goes on. The player's own part
 * comes from the day's deeds. A bargain or purchase that succeeds ends in `tell`, which sends the
 * whole state again.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, give, records } from '../../../../server/bag';
import { DAY, now, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { awayFor } from '../../../../server/others';
import { ownRole } from '../../../../server/player';
import { type Rival, roleOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { fellows, Guild, guildDots, note } from '../members/server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_ZHUNATOU } = ItemDefine;
const PRICE = 980;

/** A new one each day. */
const packs: readonly Pieces[] = [
  [
    [ITEM_ZHAOJINLIN, 5],
    [ITEM_JINJIEGUO, 50],
    [ITEM_ZHUNATOU, 20],
  ],
  [
    [125, 3],
    [ITEM_YINGHUN, 300],
    [ITEM_ZHUNATOU, 20],
  ],
  [
    [126, 3],
    [404, 10],
    [ITEM_JINJIEGUO, 30],
    [ITEM_ZHUNATOU, 10],
  ],
];
/** The day whose pack the player has seen last. */
class Shown {
  day = today();
}
/**
 * The packs take turns by day number: with three of them, day 7 gives index 1.
 */
const packNow = () => packs[today() % packs.length];

/** By luck, which is the same all day. */
const cutBy = (number: number) => 20 + ((number * 37 + today() * 11) % 50);
/**
 * Each member has a fixed threshold below 1. Number 3 gets 0.91 and so has bargained once more
 * than 0.66 of the day is gone; after three quarters of it everyone has.
 */
const hasCut = ({ number }: Rival) => ((number * 97) % 100) / 100 < 0.25 + (now() % DAY) / DAY;
const ownCut = (session: Session) => done(session, 'guildBargain', 'today') > 0;

/**
 * The player counts as number 0, so his cut depends on the day alone: on day 7 it is 20 + 77 % 50
 * = 47.
 */
function cutsOf(session: Session) {
  const others = fellows(session).filter(hasCut);
  const cuts = others.map(fellow => ({ role: { ...roleOf(fellow), svrName: '本地' }, price: cutBy(fellow.number) }));
  return ownCut(session) ? [{ role: ownRole(session), price: cutBy(0) }, ...cuts] : cuts;
}

const priceOf = (session: Session) =>
  Math.max(
    cutsOf(session).reduce((left, { price }) => left - price, PRICE),
    0,
  );

function tell(session: Session): void {
  if (!session.state(Guild).id) return;
  // Has to go with every price sent, because a purchase is only accepted for the day noted here.
  session.state(Shown).day = today();
  session.push('GC_UNION_GALMORETE_QUERY', {
    price: PRICE,
    curPrice: priceOf(session),
    isEnd: 1,
    item: records(packNow()),
    list: cutsOf(session),
    isCut: Number(!ownCut(session)),
    isBuy: Number(done(session, 'guildPack', 'today') === 0),
  });
}

guildDots.groupBuyDot = session => !ownCut(session);

export const deeds: Feature['deeds'] = { guildBargain: ['参与联盟议价{1}次', 24, 1] };

export const answers: Answers = {
  CG_UNION_GALMORETE_QUERY: tell,

  CG_UNION_GALMORETE_CUT(session) {
    // A repeated request is ignored, so one day brings one cut.
    if (!session.state(Guild).id || ownCut(session)) return;
    did(session, 'guildBargain');
    note(session, '{1} {2}为礼包议去{3}元宝', ownRole(session).name, cutBy(0));
    tell(session);
  },

  CG_UNION_GALMORETE_BUY(session) {
    if (!session.state(Guild).id || done(session, 'guildPack', 'today') > 0) return;
    // At midnight another one takes its place, at the full price.
    if (session.state(Shown).day !== today()) {
      tell(session);
      return;
    }
    const price = priceOf(session);
    // A price of 0 skips the charge. A charge that fails ends here, before the purchase is
    // recorded or the pack given.
    if (price > 0 && !charge(session, [[ITEM_ZUANSHI, price]])) return;
    did(session, 'guildPack');
    give(session, packNow());
    // Sent after the deed is recorded, so `isBuy` is now 0, which the open dialog takes as the
    // sign to show the reward.
    tell(session);
  },

  CG_UNION_GALMORETE_NOT_CUT(session) {
    const others = fellows(session).filter(fellow => !hasCut(fellow));
    const members = others.map(fellow => ({ roleBase: roleOf(fellow), lastLogoutTime: awayFor(fellow) }));
    // The player heads the list until he has bargained himself.
    const own = ownCut(session) ? [] : [{ roleBase: ownRole(session) }];
    session.push('GC_UNION_GALMORETE_NOT_CUT', { unionMember: [...own, ...members] });
  },
};
