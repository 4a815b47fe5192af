import { stewardOf } from '../src/game/channel/service/server';

/** What publishers ask for, by the address or in JSON. */
type Reply = (asked: Record<string, string | null>) => object | string;

const done = () => '';
const accepted = () => ({ code: 0 });

// An order bears the number of its product, which comes back with the payment.
const familyOrder: Reply = ({ pay_id }) => ({ result: 0, data: { ext: pay_id } });
const signedOrder: Reply = ({ productid, amount }) => ({ cporderid: `order${productid}`, sign: 'trial', amount });

const games = ['bear', 'snake', 'tower'].map(jmpid => ({
  icon: 'res/image/com/yunying/main/1.png',
  jmpid,
  parm: 'index',
  share: 'res/image/com/yunying/main/2.png',
}));

/** The pages of the entry server that only publishers' builds ask, and those of one publisher's own server. */
const pages: Record<string, Reply> = {
  '/vre/pay.php': familyOrder,
  '/kwpa/pay.php': familyOrder,
  '/vre/getcode.php': accepted,
  '/vre/verifycode.php': accepted,
  '/corvenna/pay.php': ({ product_id }) => ({ code: 0, data: { ext: product_id } }),
  '/tiblo/getOrderInfo.php': ({ buyId }) => ({ code: 200, cpOrderSn: `order${buyId}`, attach: buyId }),
  '/game/ad.php': done,
  '/pav/chatLog.php': done,
  '/api/add_desktop_step.php': done,
  '/api/vipConfig.php': ({ account_name }) => ({ code: stewardOf(account_name ?? '') }),
  ...Object.fromEntries(['', 2, 3, 4, 5].map(app => [`/dnhwx${app}/sign.php`, signedOrder])),
  '/appPay/getAppPayInfo': () => [{ appid: 'shop', path: 'pay' }],
  '/material/getMaterials': () => ({ data: [0, [{ content: '王城等你来战！', cdnurl: 'images/0.jpg', materialID: 1 }]] }),
  '/material/reportShare': done,
  '/material/reportClick': done,
  '/friend/cp_reportLogin': done,
  '/adc/getAdexpInfo': () => ({ adexpList: games }),
};

export function answerPublisher({ pathname, searchParams }: URL, body: string): string | undefined {
  const reply = pages[pathname]?.({ ...Object.fromEntries(searchParams), ...(body ? JSON.parse(body) : {}) });
  return typeof reply === 'object' ? JSON.stringify(reply) : reply;
}
