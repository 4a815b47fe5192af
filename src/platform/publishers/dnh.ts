import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Global, LangManager } from '../../core';
import { callHost, publishers, type ShareMessage } from '../adapters';
import { askEntry, askJson } from '../askEntry';
import { type AppName, build } from '../build';
import { predicates } from '../predicates';
import { priceOf } from '../purchase';
import { anyOf, drawCard, messagingHost, sharing } from './common';

/** A card that the publisher has written, and counts. */
interface Material {
  content: string;
  cdnurl: string;
  materialID: string | number;
}

interface Launch {
  query?: Record<string, string | undefined>;
  scene?: number;
  referrerInfo?: { appId?: string };
}

/** Starts from a card that somebody has shared. */
const sharedScenes = [1007, 1008, 1044, 1096];

/** Where the orders of single apps are signed. */
const signers: Partial<Record<AppName, string>> = {
  DNH2_APP_ID: 'dnhwx2',
  DNH3_APP_ID: 'dnhwx3',
  DNH4_APP_ID: 'dnhwx4',
  DNH5_APP_ID: 'dnhwx5',
  DNHXX_APP_ID: 'dnhwx',
};

let materials: Material[] = [];

function askDurnhollow(
  path: string,
  values: Record<string, string | number | undefined>,
  answer?: (reply: any) => void,
  method?: 'post',
): void {
  const address = build.durnhollow?.address;
  if (address) askJson(address + path, { values, method }, answer);
}

function getShareWord(): void {
  askDurnhollow('/material/getMaterials', { appid: Global.GLOBAL_APPID }, ({ data }) => {
    if (Array.isArray(data?.[1])) materials = data[1];
  });
}

function reportShare(index: number): void {
  const material = materials[index];
  if (material) askDurnhollow('/material/reportShare', { appid: Global.GLOBAL_APPID, materialID: material.materialID });
}

function onReportClickLink(): void {
  const { ownerMaterialID, GLOBAL_ACCOUNT } = Global;
  if (!ownerMaterialID) return;
  const click = { appid: build.durnhollow?.clickApp, materialID: ownerMaterialID, uid: GLOBAL_ACCOUNT };
  askDurnhollow('/material/reportClick', click);
}

/** The card counts as shared when it is made: the host doesn't tell what becomes of it. */
function card(): ShareMessage {
  const material = anyOf(materials);
  if (!material) return drawCard();
  const { content, cdnurl, materialID } = material;
  reportShare(materials.indexOf(material));
  return { title: content, imageUrl: cdnurl, query: `${Global.getShareQuery()}&materialID=${materialID}` };
}

/** Hosts before 2.2.0 can't lead to another game. */
function canLeave(): boolean {
  const [major = 0, minor = 0] = (messagingHost()?.getSystemInfoSync().SDKVersion ?? '').split('.').map(Number);
  return major > 2 || (major === 2 && minor >= 2);
}

function explainPayment(): void {
  messagingHost()?.showModal({
    title: LangManager.getLang('充值教程'),
    content: LangManager.getLang('即将跳转官方【会话】充值，回复“1”获取充值连接'),
    showCancel: false,
    confirmText: LangManager.getLang('充值'),
    success: ({ confirm }) => confirm && callHost('openCustomerService'),
  });
}

publishers.DnhLogic = {
  ...sharing(card),
  getShareWord,
  reportShare,
  onReportClickLink,

  /** Learns from where the player has come. */
  onShow(launch) {
    const { query = {}, scene = 0, referrerInfo } = (launch ?? {}) as Launch;
    getShareWord();
    Global.GLOBAL_CHANNELID = query.from || (sharedScenes.includes(scene) ? 'share' : 'dnh001');
    if (referrerInfo?.appId) Global.GLOBAL_PLATID = referrerInfo.appId;
    if (!query.weixinadinfo) return;
    Global.GLOBAL_AID = query.weixinadinfo.split('.')[0];
    Global.GLOBAL_GDT_VID = query.gdt_vid;
    Global.GLOBAL_WEIXINADINFO = query.weixinadinfo;
  },

  onOpenID() {
    const values = {
      ac: Global.GLOBAL_ACCOUNT,
      aid: Global.GLOBAL_AID,
      platid: Global.GLOBAL_PLATID,
      channel: Global.GLOBAL_CHANNELID,
      gdt_vid: Global.GLOBAL_GDT_VID,
      weixinadinfo: Global.GLOBAL_WEIXINADINFO,
    };
    askEntry('game/ad.php', { values, method: 'post' });
    onReportClickLink();
  },

  reportLogin() {
    const appid = Global.GLOBAL_APPID;
    const sign = bytesToHex(md5(utf8ToBytes(`appid=${appid}&uid=${build.durnhollow?.signing}`)));
    askDurnhollow('/friend/cp_reportLogin', { appid, uid: Global.GLOBAL_ACCOUNT, sign }, undefined, 'post');
  },

  /** The publisher names a mini program that takes the money, and the entry server signs what it is to take. */
  weixinPayIos(item) {
    const { payId = '', payIds = {} } = build.durnhollow ?? {};
    const apps = predicates.isWxgame() ? (Object.keys(signers) as AppName[]) : [];
    const app = apps.find(name => predicates.isApp(name));
    const order = {
      amount: priceOf(item),
      channelid: Global.GLOBAL_CHANNELID,
      extdata: 'payment',
      openid: Global.GLOBAL_OPENID,
      productid: item.buyID,
      productname: item.name,
      roleid: Global.getAccount(),
      serverid: Global.GLOBAL_SERVER_ID,
      payid: (app && payIds[app]) ?? payId,
    };
    askDurnhollow('/appPay/getAppPayInfo', { payid: order.payid }, (programs: { appid: string; path: string }[]) => {
      const program = anyOf(programs);
      if (!program) return explainPayment();
      const signer = (app && signers[app]) ?? 'dnhwx';
      askEntry(`${signer}/sign.php`, { body: order, method: 'post' }, ({ cporderid, sign, amount }) =>
        messagingHost()?.navigateToMiniProgram({
          appId: program.appid,
          path: program.path,
          extraData: { ...order, cporderid, sign, amount },
          envVersion: 'release',
          fail: () => callHost('openCustomerService'),
        }),
      );
    });
  },

  listGames(show) {
    askDurnhollow('/adc/getAdexpInfo', { appid: Global.GLOBAL_APPID }, ({ adexpList }) => show(adexpList ?? []), 'post');
  },

  openGame({ jmpid, parm, share }) {
    const showCode = () => share && messagingHost()?.previewImage({ urls: [share], current: share });
    if (canLeave())
      messagingHost()?.navigateToMiniProgram({ appId: jmpid, path: parm, extraData: {}, envVersion: '', fail: showCode });
    else showCode();
  },
};
