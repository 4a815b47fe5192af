/*
 * Puts a player's text before one of several word filters and turns the service's own kind of
 * reply into one `answer`: the text when it may go on, or a call of `refuse`, which shows a toast
 * and answers with nothing. Each filter builds its question and a judge for the raw reply, and
 * `ask` sends the one and feeds the other. A missing address and a failed request both end as a
 * refusal, so a text does not pass merely because the service is silent.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Global } from '../core';
import { HttpRequestManager, withQuery } from '../net';
import { type Answer, refuse } from './answer';
import { build } from './build';

export const NO_REPLY = '文字检查没有回应，请稍后再试';
const ODD_REPLY = '接口错误';

// Word filters that are asked over HTTPS. Where they lie is a setting of the build.

export function chatFilter6152(text: string, answer: Answer): void {
  const { address, app, secret = '' } = build.wordFilters.chatFilter6152 ?? {};
  // The hash covers the secret followed directly by the text, so `toCheck` must carry exactly the
  // same text.
  const sig = bytesToHex(md5(utf8ToBytes(secret + text)));
  const question = { app, byPinyin: 'false', sig, toCheck: text };
  // The reply is compared as a raw string: `{}` passes, and anything else, even `{ }` with a
  // space, is refused.
  ask(address, '/test/matchService.do', question, answer, reply => (reply === '{}' ? answer({ text }) : refuse(answer)));
}

export function chatFilterDorn7(text: string, answer: Answer): void {
  const judge = (reply: string) => {
    // "1" passes, "-1" is refused with the usual reason, and any other reply, such as an empty
    // one, is refused as an interface error.
    if (reply === '1') answer({ text });
    else refuse(answer, reply === '-1' ? undefined : ODD_REPLY);
  };
  askDorn7(text, judge, answer);
}

/** Calls back with what the service says: "1" for a text that may be sent, "-1" for one that may not. */
export function askDorn7(text: string, callback: (reply: string) => void, answer?: Answer): void {
  const { address } = build.wordFilters.chatFilterDorn7 ?? {};
  // When the request fails, `callback` is not called; the toast still appears, and `answer` hears
  // of it if it was given.
  ask(address, '/dornev/messageDetect.php', { uid: Global.GLOBAL_OPENID, msg: text }, answer, callback);
}

export function chatFilterVJ(text: string, answer: Answer): void {
  const { address } = build.wordFilters.chatFilterVJ ?? {};
  const question = { sub_gid: Global.SDK_CONF?.sub_gid, uid: Global.VJ_UID, msg: text };
  const judge = (reply: string) => {
    const { code, data } = parse(reply);
    // Two codes are nested here: the outer 200 says that the inner one counts. So code 200 with
    // data code 500 is a refused text, while an outer 500 is an odd reply.
    const verdict = code === 200 ? data?.code : undefined;
    if (verdict === 200) answer({ text });
    else refuse(answer, verdict === 500 ? undefined : ODD_REPLY);
  };
  ask(address, '/wxmini/program/msgSecCheck', question, answer, judge, 'post');
}

/** Returns the text as the filter allows it. The request names the player, so it must use HTTPS. */
export function commentFilter(text: string, answer: Answer): void {
  const { address, game, sign } = build.wordFilters.commentFilter ?? {};
  const question = {
    accounttype: 1,
    account: Global.GLOBAL_ACCOUNT,
    gameid: game,
    platid: 2,
    world: 1,
    busi_sign: sign,
    cmd: 2,
    callbackdata: 'test',
    textcategory: 4,
    text,
  };
  const judge = (reply: string) => {
    const msg = parse(reply).data?.msg;
    if (msg) answer({ text: msg });
    else refuse(answer, ODD_REPLY);
  };
  // An address without HTTPS is treated like a missing one: nothing is sent, and the text is
  // refused.
  ask(address?.startsWith('https:') ? address : undefined, '/uiccgi.cgi', question, answer, judge);
}

function ask(
  address: string | undefined,
  path: string,
  question: Record<string, string | number | undefined>,
  answer: Answer | undefined,
  judge: (reply: string) => void,
  method = 'get',
): void {
  const fail = () => refuse(answer, NO_REPLY);
  // Without an address the refusal comes at once, before `ask` returns; otherwise the answer waits
  // for the request.
  if (!address) fail();
  else HttpRequestManager.send(withQuery(address + path, question), (_, reply) => judge(reply), null, fail, null, method);
}

function parse(reply: string): { code?: number; data?: { code?: number; msg?: string } } {
  try {
    // The text "null" is valid JSON, so it too has to become an empty object before the judges
    // read fields from it.
    return JSON.parse(reply) ?? {};
  } catch {
    return {};
  }
}
