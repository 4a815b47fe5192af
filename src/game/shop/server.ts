import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { give, pay } from '../../../server/bag';
import { did, done } from '../../../server/deeds';
import { samples } from '../../../server/plausible';
import { ItemDefine } from '../../core/ids/ItemDefine';
import type { BuyItem } from '../../net';
import { SEPARATOR } from '../../net/separators';

type Product = Pick<BuyItem, 'buyID' | 'name' | 'cost'> & Partial<BuyItem>;

interface Offer {
  item: Product;
  deliver(session: Session): void;
  /** Whether he has it already, or as often as he may. */
  isSold(session: Session): boolean;
}

const products = new Map<number, Offer>();

/** Ingots for each unit of money. */
const RATE = 10;

/** Puts something on sale for real money, and returns the record of it for the messages of the feature that shows it. */
export function sell(item: Omit<Product, 'buyID'>, deliver: Offer['deliver'], isSold: Offer['isSold'] = () => false): Product {
  const numbered = { ...item, buyID: products.size + 1 };
  products.set(numbered.buyID, { item: numbered, deliver, isSold });
  return numbered;
}

const diamonds = [6, 30, 68, 128, 328, 648].map(cost =>
  sell({ name: ['{1}元宝', cost * RATE].join(SEPARATOR), cost, icon: ItemDefine.ITEM_ZUANSHI }, session => {
    give(session, [[ItemDefine.ITEM_ZUANSHI, cost * RATE]]);
  }),
);

// Screens whose feature sells nothing itself yet can be tried with these.
samples.BuyItem = position => diamonds[position % diamonds.length];

/** Who is in the game, by the account that he has logged in with. */
const players = new Map<string, Session>();
/** What they have paid for while they were away. */
const waiting = new Map<string, number[]>();

function deliver(session: Session, buyID: number): void {
  const product = products.get(buyID);
  if (!product) return;
  if (done(session, 'charge', 'today') === 0) did(session, 'chargeDay');
  did(session, 'charge', product.item.cost);
  // Two orders may have been on their way at once: the money of the second one is not lost.
  if (product.isSold(session)) give(session, [[ItemDefine.ITEM_ZUANSHI, product.item.cost * RATE]]);
  else product.deliver(session);
}

/** Apps say so themselves. Elsewhere the goods would come without a word. */
const thank = (session: Session) => announce(session, '支付成功');

/** The page's order is as good as paid. Whoever has lost his connection meanwhile gets it at his next login. */
export function takeOrder(order: URLSearchParams): void {
  const account = order.get('account') ?? '';
  const buyID = Number(order.get('payid'));
  const session = players.get(account);
  if (session?.name) {
    deliver(session, buyID);
    thank(session);
    session.save();
  } else if (session) waiting.set(account, [...(waiting.get(account) ?? []), buyID]);
}

export const helps: Feature['helps'] = {
  74: () => ['以符文币换取奇珍，每样皆限量供应。'],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session, { account }) {
    players.set(account, session);
    for (const buyID of waiting.get(account) ?? []) deliver(session, buyID);
    waiting.delete(account);
  },

  CG_BUY_CHECK(session, { buyID }) {
    const product = products.get(buyID);
    if (product?.isSold(session)) announce(session, '已售罄');
    else if (product) session.push('GC_BUY_CHECK', { item: product.item });
  },

  CG_BUY_VOUCHER(session, { buyID }) {
    const product = products.get(buyID);
    if (!product || product.item.noCash || product.isSold(session)) return;
    if (!pay(session, [[ItemDefine.ITEM_DJQ, product.item.cost]])) return;
    product.deliver(session);
    thank(session);
  },

  /** An app has taken the money. */
  CG_TENCENT_BUY: (session, { buyID }) => deliver(session, buyID),

  /** Whoever tries out the game buys by chat, and pays nothing. */
  CG_CHAT(session, { content }) {
    const [, buyID] = content.match(/^buy (\d+)$/) ?? [];
    if (!buyID || !session.isDebug) return;
    deliver(session, Number(buyID));
    thank(session);
  },
};
