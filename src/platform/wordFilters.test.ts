/*
 * Tests which filter gets a text and what comes of it: the text is passed on, or the player sees a
 * notice. Both land in `heard`, where a passed text begins with `> `, so one comparison covers the
 * outcome and its order. HTTP requests get `reply` as their answer and are collected in `asked`;
 * publisher filters are stubs put into the shared `publishers` object. A test that causes a
 * request has to set `reply` first, since `beforeEach` doesn't reset it.
 */
import { createHash } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { pass, settle } from '../../test/harness';
import { answerHttp, type Reply } from '../../test/http';
import { features, Global } from '../core';
import { build, logics, PlatformManager, publishers } from '.';
import type { Answer } from './answer';
import type { Build, Trait } from './build';
import type { Place } from './wordFilters';

/** What the service says. */
let reply: Reply;
let asked: URL[];
let heard: string[];

beforeEach(() => {
  heard = [];
  // Given as a function, so that a test can still set `reply` after this has run.
  asked = answerHttp(() => reply);
  features.toast = text => heard.push(text);
  Object.assign(Global, { GLOBAL_PF: 'test', GAME_PLATFORM: '', GLOBAL_SERVER_ID: 3, GLOBAL_OPENID: 'o1' });
  Object.assign(build, { traits: [], wordFilters: {} });
  // The object is shared with the code under test, so it is emptied and not replaced. A stub left
  // behind could answer in the next test.
  for (const id in publishers) delete publishers[id as keyof typeof publishers];
  logics.test = {};
});

const send = (place: Place, text = '你好') => PlatformManager.checkMessage(text, place, sent => heard.push(`> ${sent}`));

const address = 'https://filter.example';
const services: Build['wordFilters'] = {
  chatFilter6152: { address, app: 'city', secret: '0123456789abcdef' },
  chatFilterDorn7: { address },
  chatFilterVJ: { address },
};
/**
 * Gives no `count`, so a mail is not refused and goes out in its original words, without the name
 * added here.
 */
const cleaned = (name: string) => (text: string, answer: Answer) => answer({ text: `${text} ${name}` });
const traits: Trait[] = ['isNeedCheckChat', 'isDorn7', 'isKWKS', 'isCheckCassovContent'];

// Each row has one filter less than the one above it. A mail goes as it was written, or not at all.
test.each([
  ['wx', traits, '> 你好 wz', '> 你好'],
  ['test', traits, '> 你好 pav', '> 你好'],
  ['test', traits.slice(1), '> 你好', '包含敏感词'],
  ['test', traits.slice(2), '> 你好 own31', '包含敏感词'],
  ['test', traits.slice(3), '> 你好 chat', '> 你好'],
  ['test', [], '> 你好 own31', '> 你好'],
])('the first filter decides: host "%s", traits %j', async (host, traits, chat, mail) => {
  Object.assign(Global, { GLOBAL_PF: host, GAME_PLATFORM: 'wz' });
  Object.assign(build, { traits, wordFilters: services });
  // Lets the chat through in the third row, where `isDorn7` comes first and asks its service.
  reply = '1';
  Object.assign(logics.test!, {
    pavCheckChatContent: cleaned('pav'),
    // The source is the place of the message, which is why that row expects `你好 chat`.
    checkCassovUic: (text: string, source: string, answer: Answer) => cleaned(source)(text, answer),
  });
  Object.assign(publishers, {
    WZLogic: { checkWords: cleaned('wz') },
    // Code 0 becomes a count of 1, so a mail is refused while the chat shows the changed text.
    // Server 3 and kind 1 make the ending `own31`.
    textFilter: (text: string, back: (text: string, code: number) => void, server: number, kind: number) =>
      back(`${text} own${server}${kind}`, 0),
  });
  for (const place of ['chat', 'mail'] as const) {
    send(place);
    // Waits for the chat's answer before the mail is sent, so that `heard` keeps this order.
    await settle();
  }
  expect(heard).toEqual([chat, mail]);
});

test.each([
  ['vj', 'chatFilterVJ', '{"code":200,"data":{"code":200}}', '> 刀&x=1'],
  ['vj', 'chatFilterVJ', '{"code":200,"data":{"code":500}}', '包含敏感词'],
  ['vj', 'chatFilterVJ', '{"code":500}', '接口错误'],
  ['vj', 'chatFilterVJ', '<html>', '接口错误'],
  ['vj', 'chatFilterVJ', 502, '文字检查没有回应，请稍后再试'],
  ['kwh5', 'chatFilter6152', '{}', '> 刀&x=1'],
  ['kwh5', 'chatFilter6152', '{ }', '包含敏感词'],
  ['kwh5', 'chatFilter6152', null, '文字检查没有回应，请稍后再试'],
  ['', 'chatFilterDorn7', '-1', '包含敏感词'],
  ['', 'chatFilterDorn7', '', '接口错误'],
] as const)('channel "%s": %s replies %s', async (channel, service, said, outcome) => {
  build.wordFilters = { [service]: services[service] };
  Object.assign(Global, { GAME_PLATFORM: channel, GLOBAL_PF: channel === 'vj' ? 'wx' : '' });
  // Leaves the trait in the list for the empty channel only; the others get an empty list.
  build.traits = ['isDorn7'].filter(() => channel === '') as Trait[];
  // Replies go in as raw text, and that matters: `{}` passes and `{ }` is refused by the same
  // service, though both parse to the same object.
  reply = said;
  // The text holds `&` and `=` on purpose. Unescaped, it would arrive as `刀` and a separate
  // parameter `x`.
  send('chat', '刀&x=1');
  await settle();
  // Goes beyond the 12000 that a filter is given, so a timer that was not cleared would add a
  // second notice and fail the comparison.
  pass(20000);
  expect(heard).toEqual([outcome]);
  const [{ searchParams }] = asked;
  expect([...searchParams.values()]).toContain('刀&x=1');
  expect(String(searchParams)).not.toContain(services.chatFilter6152!.secret);
  // The signature is the MD5 of the secret followed directly by the text before escaping.
  if (service === 'chatFilter6152')
    expect(searchParams.get('sig')).toBe(createHash('md5').update('0123456789abcdef刀&x=1').digest('hex'));
});

test('a filter that stays silent is told of, and comes too late after that', () => {
  // Keeps the callbacks uncalled, so that the test decides when each filter answers.
  const answers: Answer[] = [];
  publishers.WZLogic = { checkWords: (_, answer) => answers.push(answer) };
  Global.GAME_PLATFORM = 'wz';
  const check = (name: string) => PlatformManager.checkWords(name, ({ text }) => heard.push(`> ${text}`), 1);
  check('子龙');
  pass(6000);
  check('云长');
  // At 13000 in all, the first check has passed its limit of 12000, while the second has waited
  // only 7000.
  pass(7000);
  expect(heard).toEqual(['文字检查没有回应，请稍后再试']);
  // This answer comes after the notice and must change nothing; the next one is in time and passes
  // its name.
  answers[0]({ text: '子龙' });
  answers[1]({ text: '云长' });
  pass(20000);
  expect(heard.slice(1)).toEqual(['> 云长']);
  Global.GAME_PLATFORM = 'ly';
  check('孟德');
  // No filter is found for this channel, so the name comes back at once, without any waiting.
  expect(heard.slice(2)).toEqual(['> 孟德']);
});

test.each([
  ['{}', ['> 刀', '{}', '接口错误']],
  ['{"code":200,"data":{"code":200}}', ['包含敏感词', '{"code":200,"data":{"code":200}}', '> 刀']],
])('each filter can be asked by its name, and hears %s', async (said, outcomes) => {
  build.wordFilters = services;
  reply = said;
  PlatformManager.chatFilter6152('刀', text => heard.push(`> ${text}`));
  // Hands over the service's reply as it came, whereas the other two give a text or a notice.
  PlatformManager.chatFilterDorn7('刀', verdict => heard.push(verdict));
  PlatformManager.chatFilterVJ('刀', ({ text }) => heard.push(`> ${text}`));
  await settle();
  expect(heard).toEqual(outcomes);
});
