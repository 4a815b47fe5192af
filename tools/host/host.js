// Plays the host and the publisher that the address names, and shows what the game asks of them. `replies` says what is
// answered; every other function of their objects answers an empty success.

const { searchParams: given, origin } = new URL(location.href);
const pf = given.get('pf') ?? 'wx';
const platform = given.get('platform') ?? '';
const account = given.get('account') ?? 'test';
const system = given.get('system') ?? 'android';
// Some apps tell the device, others leave it to the browser.
Object.defineProperty(navigator, 'userAgent', { value: { android: 'Android', ios: 'iPhone' }[system] ?? system });
const { build, first, Global, readAddress } = await import(`./js/game.js?r=${Date.now()}`);

/** The objects that a host puts into its page. */
const hosts = {
  wx: ['wx'],
  QQminiGame: ['qq'],
  dyminiGame: ['tt'],
  KSminiGame: ['ks'],
  bilibiliGame: ['bl'],
  taobaoGame: ['bl'],
  AlipayGame: ['my'],
  miniGame: ['ks', 'mt', 'qg', 'swan', 'uc'],
};

/** The objects of publishers. They answer by promises. */
const publishers = [
  'nuvexSdk',
  'mini_sdk',
  'zv_mini_sdk',
  'vj_mini_sdk',
  'C5186SDK',
  'Fpgame',
  'QelInterRuntime',
  'bmrsdk',
  'cwsdk',
  'sdk',
  'treSdk',
];

/** A page of its own that is a host has functions in place of an object. */
const functions = {
  vellumor: [
    ...['getAdultState', 'getFocusState', 'showBindPhone', 'openShare', 'setShareBack', 'showVipService', 'showDownloadCLient'],
    ...['isShowVIP', 'showVIP', 'showShare', 'changeAccount', 'showCode', 'vlmReport', 'reportChat', 'pavChatContent'],
    ...['checkContent', 'checkCassovUic', 'loginError', 'showAdult', 'bindPhone', 'startMicroDownload', 'getEventMethod'],
    ...['openGov', 'playAd'],
  ],
};

/** The entry server takes what the host has been paid for as paid. */
const deliver = buyID => fetch(`game/pay.php?account=${Global.getAccount()}&payid=${buyID}`);

function sell(buyID) {
  deliver(buyID);
  return { code: 0 };
}

let isPhoneBound = false;

/** What a call answers or returns. A list is one value for each argument of a listener. */
const replies = {
  getSystemInfoSync: () => ({
    platform: system,
    system: `${system} 17`,
    SDKVersion: '12.18.200',
    screenWidth: innerWidth,
    screenHeight: innerHeight,
  }),
  getLaunchOptionsSync: () => ({ scene: given.get('scene') ?? '', query: Object.fromEntries(given) }),
  downloadFile: ({ url }) => ({ statusCode: 200, tempFilePath: url }),
  loadFont: path => {
    const family = path.replace(/.*\/|\.\w+$/g, '');
    document.fonts.add(new FontFace(family, `url("${path}")`));
    return family;
  },
  createInnerAudioContext: () => player(),
  getGameRecorderManager: () => recorder,
  requestMidasPayment({ prepayId, bizOrderNo }) {
    // What the entry server has ordered the game does not report again.
    if (prepayId ?? bizOrderNo) deliver(prepayId ?? bizOrderNo);
    return {};
  },

  // Each publisher names the product in his own way.
  pay: ({ game_ext, cp_ext, ext }) => sell(game_ext ?? cp_ext ?? ext),
  payment: ({ ext }) => sell(ext),
  payOrder: ({ attach }) => sell(attach),
  genOrder: ({ product_id }) => sell(product_id),
  sdkGenOrder: ({ product_id }) => sell(product_id),
  fpPay: ({ product_id }) => sell(product_id),
  h5_pay: ({ product_id }) => sell(product_id),
  toPay: ({ productID }) => sell(productID),
  charge: ({ mark }) => sell(mark.split('#').at(-1)),
  bqPay: ({ orderId }) => sell(orderId.split('.').at(-2)),
  userCheckpay: () => ({ data: { check: 1 } }),
  checkPay: ({ data }) => sell(data['order-product_id']),
  navigateToMiniProgram: ({ extraData }) => (extraData?.productid ? sell(extraData.productid) : {}),

  // What publishers find in a text.
  checkUic: ({ content }) => ({ data: { text: content, count: 0 } }),
  wxCheckWord: () => ({ code: 1, data: { label: 100 } }),
  fpMsgSecCheck: () => ({ status: 1001 }),
  contentCheck: () => ({ data: { pass: true } }),
  h5_content_check: () => ({ data: { risky: false } }),
  check: () => ({ status: 1, data: { data: { status: 1 } } }),

  getPhoneCode: () => ({ code: 200 }),
  bindPhone() {
    isPhoneBound = true;
    return { code: pf === 'vellumor' ? 0 : 200, state: true };
  },
  isBindPhone: () => isPhoneBound,
  isShowPay: () => ({ data: { show: 1 } }),
  isFromSidebar: () => ({ data: { flag: true } }),
  h5_show_ad: () => ({ status: 2 }),

  getAdultState: () => 1,
  getFocusState: () => 0,
  showBindPhone: () => 0,
  openShare: () => true,
  showVipService: () => [1, { vipText: 'VIP' }],
  showDownloadCLient: () => Number(given.get('downloaded')),
  isShowVIP: () => 1,
  checkContent: () => ({ data: { pass: true } }),
  checkCassovUic: () => ['', 1],
};

/** What is needed at once, also from those who answer everything else later. */
const returns = {
  exportFn: () => fake('exportFn()'),
  createGameClubButton: () => fake('clubButton'),
  getTimestamp: () => Date.now(),
};

const ways = {
  'at once': call => call(),
  late: call => setTimeout(call, 5000),
  twice: call => [call(), call()],
  'with an error': (_, fail) => fail(),
  never: () => {},
};

const panel = document.createElement('div');
panel.id = 'host';
panel.tabIndex = 0;
panel.innerHTML = '<label>Answer <select></select></label><div class="events"></div><ol></ol>';
const [choice, events, log] = ['select', '.events', 'ol'].map(name => panel.querySelector(name));
choice.append(...Object.keys(ways).map(way => new Option(way)));
choice.value = given.get('answer') ?? 'at once';
document.body.append(panel);

function show(text) {
  const line = document.createElement('li');
  line.textContent = text;
  log.prepend(line);
}

const write = value =>
  value === undefined ? '' : JSON.stringify(value, (_, part) => (part instanceof Function ? undefined : part));

/** What the host reports by itself happens when its button is pressed. */
function offer(name, listener) {
  const button = document.createElement('button');
  button.textContent = name;
  button.onclick = () => show(`${name}: ${write(listener(replies.getLaunchOptionsSync()))}`);
  for (const old of [...events.children]) if (old.textContent === name) old.remove();
  events.append(button);
}

/** Answers by the callbacks among the arguments: `success` and `fail` of a record, or plain functions. */
function answer(name, args, byPromise) {
  if (returns[name]) return returns[name]();
  const [request] = args;
  const { success, fail, complete, callback } = Object(request);
  const callbacks = [...args, callback].filter(arg => arg instanceof Function);
  const reply = () => replies[name]?.(...args) ?? { code: 0, errMsg: 'ok' };
  if (!callbacks.length && !success && !fail && !complete) return byPromise ? promise(name, reply) : replies[name]?.(...args);
  const end = (call, value) => {
    show(`${name} answers ${write(value)}`);
    call?.(value);
    complete?.(value);
    for (const callback of callbacks) callback(...(Array.isArray(value) ? value : [value]));
  };
  ways[choice.value](
    () => end(success, reply()),
    () => end(fail, { code: -1, errNo: 21105, errMsg: 'failed' }),
  );
}

function promise(name, reply) {
  return new Promise((done, fail) => {
    ways[choice.value](
      () => done(reply()),
      () => fail(new Error(`${name} failed`)),
    );
  });
}

/** An object that has every function. */
function fake(path, byPromise = false) {
  const call = (...args) => {
    const name = path.split('.').at(-1);
    show(`${path}(${args.map(write).join(', ')})`);
    if (/^on[A-Z]|^setShareBack$/.test(name) && args[0] instanceof Function) return offer(path, args[0]);
    return answer(name, args, byPromise);
  };
  const parts = {};
  return new Proxy(call, {
    get: (_, name) =>
      typeof name === 'symbol' || name === 'then' ? undefined : (parts[name] ??= fake(`${path}.${name}`, byPromise)),
    set: (_, name, value) => {
      parts[name] = value;
      return true;
    },
  });
}

function player() {
  const audio = new Audio();
  const play = audio.play.bind(audio);
  const heard = type => listener => audio.addEventListener(type, listener);
  return Object.assign(audio, {
    // The browser wants a touch first; apps don't.
    play: () => void play().catch(() => {}),
    stop() {
      audio.pause();
      audio.currentTime = 0;
      audio.dispatchEvent(new Event('stop'));
    },
    destroy: () => audio.removeAttribute('src'),
    onEnded: heard('ended'),
    onStop: heard('stop'),
    onCanplay: heard('canplay'),
    onError: heard('error'),
  });
}

const heard = {};
let began = 0;
const recorder = {
  onStart: listener => (heard.start = listener),
  onStop: listener => (heard.stop = listener),
  onError: listener => (heard.error = listener),
  start(request) {
    show(`recorder.start(${write(request)})`);
    began = Date.now();
    heard.start?.();
  },
  stop() {
    show('recorder.stop()');
    if (Date.now() - began < 3000) heard.error?.({ errNo: 21105 });
    else heard.stop?.({ videoPath: 'recorded.mp4' });
  },
};

for (const name of [...(hosts[pf] ?? []), ...(functions[pf] ?? [])]) globalThis[name] = fake(name);
if (platform) for (const name of publishers) globalThis[name] = fake(name, true);
if (/^(pav|rud)/.test(platform)) build.traits.push('isPAVSDK');
if (platform === 'kwks') build.traits.push('isDYXYX');
if (platform === 'durnhollow')
  build.durnhollow = { address: origin, signing: 'trial', clickApp: 'trial', payId: '1', payIds: {} };
Global.GLOBAL_ENTRY_DOMAIN = Global.GLOBAL_RESOURCE_HOST = `${origin}/`;
Global.GLOBAL_OPENID = account;
Global.GLOBAL_APPID = 'trial';
if (given.has('app')) build.appIds[given.get('app')] = Global.GLOBAL_APPID;
Global.CHANNEL_ID = Number(given.get('channel'));
Global.BUY_CODE = given.get('buy') ?? '0';
if (pf === 'ios' || pf === 'android') {
  const channel = platform || 'wz';
  build.nativeChannels[channel] = { serverUrl: `${origin}/`, authUrl: ['game/checkLogin.php?account={1}&token={3}'] };
  globalThis.nativeShell = { system: pf, setScreenOrientation() {} };
  globalThis.nativeClasses = { create: () => ({ call: shell }) };
  /** The player logs in to the shell itself, which then lets the game begin. */
  function shell(method, argument) {
    show(`${method} ${argument ?? ''}`);
    const start = { channel_num: channel, version: '1', appid: 'trial', gid: account, access_token: 'token' };
    if (method.startsWith('initedGameEngine')) setTimeout(() => globalThis.enterGame(JSON.stringify(start)));
    if (/^pay:?$/.test(method)) deliver(JSON.parse(argument).goods_id);
    return method.startsWith('initedGameEngine') ? channel : '';
  }
} else readAddress({ search: `${location.search || '?'}&host=${origin}&account=${account}&pf=${pf}`, origin });
first();
