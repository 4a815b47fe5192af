/*
 * Connects the game to the page object `treSdk`, whose methods answer with promises.
 * `getShareWord` fetches the share text into the module variable `shared`, and the function given
 * to `sharing` reads it when a card is needed. A payment is a chain of awaited requests, each sent
 * only after the one before has succeeded. Reports and payments build their role fields from the
 * same two helpers.
 */
import { Global, Hero } from '../../core';
import { publishers } from '../adapters';
import { priceOf } from '../purchase';
import { drawCard, forget, fromPage, openServiceApp, regionalOrderNumber, sharing } from './common';

interface Shared {
  title: string;
  images: string;
  state: string;
}

type Ask<Data = unknown> = (question: { data: object }) => Promise<{ data?: Data }>;

interface Sdk {
  getShareInfo: Ask<Shared>;
  userCheckpay: Ask<{ check: number }>;
  checkPay: Ask;
  mpPayQuery: Ask;
  updateRole: Ask;
}

const sdk = () => fromPage<Sdk>('treSdk');
/**
 * Holds the latest answer. Until one has come, or after one without data, the plain card is
 * shared.
 */
let shared: Shared | undefined;

/**
 * Kept apart from `role` because the check before a payment takes these fields without the names.
 */
function rank() {
  return {
    'role-server_id': Global.GLOBAL_SERVER_ID,
    'role-role_id': Hero.uuid,
    'role-role_level': Hero.roleBase.lv,
    'role-role_vip': Hero.vipLv,
  };
}

function role() {
  return { ...rank(), 'role-server_name': Global.GLOBAL_SERVER_NAME, 'role-role_name': Hero.roleBase.name };
}

function dqReport(event: number): void {
  forget(sdk()?.updateRole({ data: { 'role-event': event, ...role(), 'role-combat_num': Hero.roleBase.zhandouli } }));
}

function getShareWord(): void {
  forget(
    sdk()
      ?.getShareInfo({ data: {} })
      .then(({ data }) => void (shared = data)),
  );
}

publishers.TressomLogic = {
  ...sharing(() => {
    const card = drawCard();
    // Of the drawn card only the query survives, with the state added: `a=1` and state `x` give
    // `a=1&state=x`.
    return shared ? { title: shared.title, imageUrl: shared.images, query: `${card.query}&state=${shared.state}` } : card;
  }),

  getShareWord,
  onShow: getShareWord,

  pay(item) {
    const page = sdk();
    if (!page) return;
    // Made once and used twice: the query after the payment must carry the same number as the
    // order.
    const number = { 'order-cp_order_id': regionalOrderNumber(item) };
    const order = {
      'order-currency': 'CNY',
      ...number,
      'order-product_price': priceOf(item),
      'order-product_id': item.buyID,
      'order-product_cnt': 1,
      'order-product_name': item.name,
      'order-product_desc': item.desc,
      'order-ext': '',
      'role-event': '5',
      ...role(),
    };
    const buy = async () => {
      const { data } = await page.userCheckpay({ data: { ...rank(), 'role-combat_num': Hero.roleBase.zhandouli } });
      // Only 1 and 2 let the purchase go on. Any other value, or a reply without data, ends it
      // before an order is sent.
      if (data?.check !== 1 && data?.check !== 2) return;
      await page.checkPay({ data: order });
      await page.mpPayQuery({ data: number });
    };
    forget(buy());
  },

  dqReport,
  reportLogin: () => dqReport(1),
  reportCreate: () => dqReport(2),
  reportLevelUp: () => dqReport(3),
  platCustomerService: openServiceApp,
};
