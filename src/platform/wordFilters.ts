import { Global } from '../core';
import { timer } from '../engine';
import { callHost, type PublisherName, publishers } from './adapters';
import { type Answer, type Checked, refuse } from './answer';
import { build } from './build';
import { chatFilter6152, chatFilterDorn7, chatFilterVJ, commentFilter, NO_REPLY } from './filterServices';
import { channels } from './ids';
import { inKwFamily, predicates } from './predicates';

/** Where a message is to be read: in the chat, in a mail, or in a mail to all of a guild. */
export type Place = 'chat' | 'mail' | 'union';

/** What a text is for, as some filters want to know it. */
type Kind = number | string;
type Filter = (text: string, answer: Answer, kind: Kind) => void;

/** Longer than that of a request, which tells by itself that it has failed. */
const patience = 12000;

const by =
  (name: PublisherName): Filter =>
  (text, answer, kind) =>
    publishers[name]?.checkWords?.(text, answer, kind);

const byKw = by('KWLogic');

const byPav: Filter = (text, answer, kind) => {
  if (predicates.isApp('PAV_MT_APPID')) by('MTLogic')(text, answer, kind);
  else if (predicates.isApp('PAV_ALIPAY_APPID')) byKw(text, answer, kind);
  else by('PAVLogic')(text, answer, kind);
};

const { KW, KW_PA, KW_RE, KW_RE2, KW_QQ, KW_KSDY, KW_XYX, KW_VRE, KW_VRE2, KW_MO, KW_TO } = channels;
const { PAV, RUD3, RUD4, RUD6, RUD7, RUD8, RUD10, RUD11, RUD13 } = channels;
const shared = (filter: Filter, ...ids: string[]) => Object.fromEntries(ids.map(id => [id, filter]));

const ofChannels: Partial<Record<string, Filter>> = {
  ...shared(byKw, KW, KW_PA, KW_RE, KW_RE2, KW_QQ, KW_KSDY, KW_XYX, KW_VRE, KW_VRE2, KW_MO, KW_TO),
  ...shared(byPav, PAV, RUD3, RUD4, RUD6, RUD7, RUD8, RUD10, RUD11, RUD13),
  [channels.VJ]: chatFilterVJ,
  [channels.BMRX]: by('BmrLogic'),
  [channels.GQ]: by('GQLogic'),
  [channels.FPWX]: by('FpLogic'),
  [channels.RB]: by('RBLogic'),
  [channels._5186]: by('belk_5186Logic'),
  [channels.WZ]: by('WZLogic'),
};

const none: Filter = (text, answer) => answer({ text });
const ofChannel: Filter = (text, answer, kind) => (ofChannels[Global.GAME_PLATFORM ?? ''] ?? none)(text, answer, kind);

/** The filter that the build brings along, whatever its channel. */
function ofBuild(): Filter | undefined {
  const { textFilter } = publishers;
  if (!textFilter) return build.wordFilters.chatFilter6152 && chatFilter6152;
  return (text, answer, place) => {
    const judge = (cleaned: string, code: number) => answer({ text: cleaned, count: code === 1 ? 0 : 1 });
    textFilter(text, judge, Global.GLOBAL_SERVER_ID, place === 'union' ? 3 : 1);
  };
}

/** The first filter that there is for a message. */
function ofMessage(place: Place): Filter {
  const { checkMinGamePlatform, isNeedCheckChat, isDorn7, isKWKS, isKWXYX, isKWUC, isCheckCassovContent, isPav } = predicates;
  const isChat = place === 'chat';
  const kind = isPav() && !isChat ? 1 : 2;
  if (checkMinGamePlatform()) return (text, answer) => ofChannel(text, answer, kind);
  if (isNeedCheckChat()) return (text, answer) => callHost('pavCheckChatContent', text, answer, kind);
  if (isChat && isDorn7()) return chatFilterDorn7;
  if (inKwFamily() || isKWKS() || isKWXYX() || isKWUC()) return ofBuild() ?? byKw;
  if (isCheckCassovContent()) return (text, answer) => callHost('checkCassovUic', text, place, answer);
  return (isChat && ofBuild()) || none;
}

/** For names, whose kind is 1. Calls back with what may be shown; if nothing, the player learns why. */
export function checkWords(text: string, callback: (result: Checked) => void, kind: Kind = ''): void {
  run(ofChannel, text, kind, callback);
}

/** For messages. Calls back with the text to send; if it may not be sent, the player learns why. */
export function checkMessage(text: string, place: Place, send: (text: string) => void): void {
  run(ofMessage(place), text, place, result => {
    // The chat shows what the filter has left; a mail goes as it was written, or not at all.
    if (place === 'chat') send(result.text);
    else if (Number(result.count) > 0) refuse();
    else send(text);
  });
}

/** For what players write of heroes. Calls back with the text as it may be read. */
export function checkComment(text: string, send: (text: string) => void): void {
  run(commentFilter, text, '', result => send(result.text));
}

/** A filter that never answers must not swallow the text without a word. */
function run(filter: Filter, text: string, kind: Kind, pass: (result: Checked) => void): void {
  let waiting = true;
  const answer: Answer = result => {
    if (!waiting) return;
    waiting = false;
    timer.clear(null, giveUp);
    if (result) pass(result);
  };
  const giveUp = () => refuse(answer, NO_REPLY);
  timer.once(patience, null, giveUp);
  filter(text, answer, kind);
}
