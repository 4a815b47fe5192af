/*
 * Tests the wire format from both ends. Requests made through Msg land in the list of a fake
 * socket and are compared with hand-written bytes or decoded by the server's codec; incoming
 * frames go through MsgHandler.onMessage and are judged by what the handlers receive. The list is
 * emptied before each test, but the handlers, the language, the language packs and the random seed
 * are module state that outlives a test. A test that depends on one of these has to set it itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { decode, encode, split, type Values } from '../../server/wire';
import { loadSchema } from '../../tools/net/schema';
import { Global } from '../core/Global';
import { LangManager } from '../core/LangManager';
import { parseMarkup } from '../engine/text/markup';
import type { TextLook } from '../engine/text/textLayout';
import { CombatSkillData, handle, handlers, listen, Msg, MsgHandler } from '.';
import { readFrom } from './reader';
import type { Fields, FieldType } from './schema/format';

/**
 * Loaded once, before any test is registered. A server entry is [number, handler, fields] and a
 * client entry is [number, fields], so the tests look up message numbers by name where they build
 * frames.
 */
const schema = await loadSchema();
const sent: Buffer[] = [];

beforeEach(() => {
  sent.length = 0;
  Msg.isConnect = true;
  // The value 1 is the OPEN state of a WebSocket. Buffer.from copies the bytes, so a recorded
  // request stays as it was sent even if the sender writes into the same memory again.
  Msg.websocket = { readyState: 1, send: (bytes: Uint8Array) => sent.push(Buffer.from(bytes)) } as unknown as WebSocket;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Besides keeping the output quiet, this turns console.error into a mock, which the test of
  // refused requests needs in order to count the reports.
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

/**
 * The spaces only group the fields for the eye. They have to go, because Buffer stops decoding hex
 * at the first character that is not a digit of it.
 */
const hex = (text: string) => Buffer.from(text.replace(/\s/g, ''), 'hex');

/** Gives a frame to the client as a socket would. */
function receive(...frames: Buffer[]): void {
  // The copy into a new Uint8Array matters: a small Buffer may be a slice of a shared pool, and
  // its own buffer would then hold foreign bytes too. Several frames are joined into one event, so
  // the receiver has to part them by their length fields.
  MsgHandler.onMessage({ data: new Uint8Array(Buffer.concat(frames)).buffer });
}

/**
 * The header is two signed big-endian shorts, first the length of the body without the header,
 * then the message number. The length is taken from the body as given, so a body cut short still
 * gets a header that matches it.
 */
function frameOf(name: string, body: Buffer): Buffer {
  const header = Buffer.alloc(4);
  header.writeInt16BE(body.length, 0);
  header.writeInt16BE(schema.server.get(name)![0], 2);
  return Buffer.concat([header, body]);
}

/**
 * Reads a text without any frame around it: the bytes start with the short that holds the text's
 * length. The reader keeps its position afterwards, so a caller can go on reading what follows the
 * text.
 */
function readText(bytes: string): string {
  readFrom(new DataView(new Uint8Array(hex(bytes)).buffer));
  return MsgHandler.readString();
}

test('requests have the layout that the server knows', () => {
  Msg.CG_HERO_LEVEL_UP(1001, 5, 1);
  Msg.CG_CHAT_PLAYER_INFO('abc');
  // Characters outside the basic plane travel as two surrogate halves of three bytes each, not as
  // the four bytes of standard UTF-8. The text takes 2 + 3 + 6 = 11 bytes (000B), and with its own
  // length field the body has 13 (000D).
  Msg.CG_CHAT_PLAYER_INFO('é中😀');
  Msg.CG_CHAT_PLAYER_INFO('');
  // Numbers are cut to their field: -1.9 loses its fraction and becomes -1 (FFFFFFFF), 65537 keeps
  // its low 16 bits and becomes 1, and true is written as 1.
  Msg.CG_HERO_LEVEL_UP(-1.9, 65537, true);
  // Values that slip past the types still give a well-formed frame: 17 is sent as the text "17"
  // (3137) and null as an empty text.
  for (const untyped of [17, null]) Msg.CG_CHAT_PLAYER_INFO(untyped as never);
  expect(sent).toEqual([
    hex('0007 00F1 000003E9 0005 01'),
    hex('0005 0062 0003 616263'),
    hex('000D 0062 000B C3A9 E4B8AD EDA0BDEDB880'),
    hex('0002 0062 0000'),
    hex('0007 00F1 FFFFFFFF 0001 01'),
    hex('0004 0062 0002 3137'),
    hex('0002 0062 0000'),
  ]);
});

test('a request that its length field cannot hold is refused, and the next one is whole', () => {
  // The text's own length field counts towards the body: 32766 + 2 = 32768, one more than a signed
  // short can hold.
  Msg.CG_CHAT_PLAYER_INFO('a'.repeat(32766));
  // Three bytes a character make 120000, so the limit has to be checked on bytes and not on
  // characters.
  Msg.CG_CHAT_PLAYER_INFO('中'.repeat(40000));
  expect(sent).toEqual([]);
  expect(console.error).toHaveBeenCalledTimes(2);
  // The longest text that fits: 32765 + 2 = 32767, which is 7FFF in the header and 7FFD before the
  // text. It comes after two refusals to show that nothing of them is left in the next frame.
  Msg.CG_CHAT_PLAYER_INFO('a'.repeat(32765));
  expect(sent[0].length).toBe(4 + 32767);
  expect(sent[0].subarray(0, 7)).toEqual(hex('7FFF 0062 7FFD 61'));
});

// An emoji is accepted both as two surrogate halves and as four bytes: F0 9F 98 80 gathers 0, 31,
// 2008 and then 128512, which is 1F600 in hex. A zero byte ends the text although its length goes
// on, and C0 80 yields the code 0, which is dropped.
test.each([
  ['0000', ''],
  ['0006 EDA0BDEDB880', '😀'],
  ['0004 F09F9880', '😀'],
  ['0005 E4B8AD 00 61', '中'],
  ['0003 C080 61', 'a'],
])('the text %s is read as "%s"', (bytes, text) => {
  // The extra byte 07 shows where the reader stands afterwards. It must go on behind the declared
  // length even if a zero byte ended the text early, or the next field would be read from the rest
  // of the text.
  expect(readText(`${bytes} 07`)).toBe(text);
  expect(MsgHandler.readByte()).toBe(7);
});

test('texts arrive translated, templates with their arguments', () => {
  Global.GLOBAL_LANG = 'en';
  // The template is translated first, and its numbers then pick from the parts after it, so a
  // translation may change their order. Here {2} takes the second part, itself translated to Guan
  // Yu, and {3} has no part and becomes empty.
  LangManager.langPacks = { '{2}击败了{1}{3}': '{2} beat {1}{3}', 关羽: 'Guan Yu' };
  const text = ['{2}击败了{1}{3}', 'Lu', '关羽'].join(MsgHandler.SEPARATOR);
  expect(MsgHandler.stringFormat(text)).toBe('Guan Yu beat Lu');
  expect(MsgHandler.stringFormat('关羽')).toBe('Guan Yu');
  // The language is shared by all tests of the module, so it is set again for those that follow.
  Global.GLOBAL_LANG = 'cn';
});

test('what fills a template bears no markup, and makes no megabytes', () => {
  const fill = (...parts: string[]) => MsgHandler.stringFormat(parts.join(MsgHandler.SEPARATOR));
  // The tag of the template takes effect while the same kind of tag in an argument stays plain
  // text. An invisible U+2060 behind each < and & of the argument breaks the mark, and the next
  // line takes it out before comparing.
  const pieces = parseMarkup(fill('<b>{1}</b>', "<a href='x'>&lt;"), { bold: false } as TextLook).filter(({ text }) => text);
  expect(pieces.map(({ text, look }) => [text.replaceAll('\u2060', ''), look])).toEqual([["<a href='x'>&lt;", { bold: true }]]);
  // The template has 3000 characters, which leaves 32767 - 3000 = 29767 for what fills it. So 29
  // of the 1000 parts fit and the others become empty: 29000 characters instead of a million.
  expect(fill('{1}'.repeat(1000), 'x'.repeat(1000)).length).toBeLessThan(40000);
});

test('a message with nested records is read from its bytes', () => {
  let received: unknown[] = [];
  handlers.HeroHandler = { GC_HERO_JUEXING_QUERY: (...fields) => (received = fields) };
  // A record lies in the message field after field, with no mark of its own: id 101, icon "11", a
  // name of three bytes, type 5, an empty desc, need 2, needStar 6 and lv 1. A list puts a short
  // with its count in front, so 0000 alone is an empty list.
  const skill = '00000065 0002 3131 0003 E696A9 05 0000 02 06 00000001';
  const condition = '01 00000000 0000 00000000 03 05 02';
  const rates = '00000001 00000002 00000003 00000004 00000005 00000006 00000007 FFFFFFF8';
  receive(
    frameOf(
      'GC_HERO_JUEXING_QUERY',
      hex(`000003E9 0005 06 0064 0001 ${skill} 0000 0002 ${condition} ${condition} 01 0000 ${rates}`),
    ),
  );
  const need = { type: 1, id: 0, name: '', icon: 0, camp: 3, star: 5, cnt: 2 };
  expect(received).toEqual([
    ...[1001, 5, 6, 100],
    [{ id: 101, icon: '11', name: '斩', type: 5, desc: '', need: 2, needStar: 6, lv: 1 }],
    ...[[], [need, need], 1, []],
    ...[1, 2, 3, 4, 5, 6, 7, -8],
  ]);

  // The eight bytes from 40C3 on are the double 10000. On the wire the hits come right after mpNow
  // and the two empty lists after them; the order of keys in the expected object has no meaning
  // for toEqual.
  const hit = '02 04 01 40C3880000000000 0000000A 0000';
  readFrom(new DataView(new Uint8Array(hex(`0D 00000065 00000032 0001 ${hit} 0000 0000`)).buffer));
  expect(CombatSkillData.readData()).toEqual({
    attackPos: 13,
    skillID: 101,
    mpNow: 50,
    extraList: [],
    petList: [],
    hitList: [{ pos: 2, flag: 4, cmd: 1, hpNow: 10000, mpNow: 10, attrs: [] }],
  });
});

test('one bad message costs neither its neighbours nor the connection', () => {
  const received: unknown[] = [];
  handlers.SceneHandler = {
    GC_DISCONNECT(code, text) {
      if (code === 2) throw new Error('a screen failed');
      received.push([code, text]);
    },
  };
  const [id, , fields] = schema.server.get('GC_DISCONNECT')!;
  const good = (code: number) => encode(schema, id, fields, { code, msg: 'x' });
  // Header and last byte are taken off and a new header is put on, so the frame itself is sound.
  // The text inside still claims one byte that is no longer there, and reading it fails within
  // this message.
  const cut = frameOf('GC_DISCONNECT', good(8).subarray(4, -1));
  const unknown = hex('0001 7FFF 00');
  // The last piece announces 256 bytes and brings one. It has to stand at the end, since its
  // length would otherwise cover the frames behind it.
  receive(good(1), good(2), cut, unknown, good(3), hex('0100 0001 00'));
  expect(received).toEqual([
    [1, 'x'],
    [3, 'x'],
  ]);
  // F8 can begin no character, and the text in the next line claims two bytes where one is left.
  // Both must throw rather than return a part of the text.
  expect(() => readText('0001 F8')).toThrow('error');
  expect(() => readText('0002 61')).toThrow();
});

test('every message is the same for the client and for the server', () => {
  for (const [name, [id, handler, fields]] of schema.server) {
    const values = anyFields(fields);
    let received: unknown[] = [];
    // The handler takes whatever arguments arrive, so the comparison below covers their number and
    // order as well as their values.
    (handlers as Values)[handler] = { [name]: (...all: unknown[]) => (received = all) };
    receive(encode(schema, id, fields, values));
    expect(received, name).toEqual(Object.values(values));
  }
  for (const [name, [id, fields]] of schema.client) {
    if (name === 'CG_HEART_BEAT_M') continue;
    const values = anyFields(fields);
    // Arguments are passed by position in the order of the schema's fields; two fields swapped on
    // one side would show up here.
    (Msg as Values)[name](...Object.values(values));
    const [[sentId, body]] = split(sent.pop()!);
    expect([sentId, decode(schema, fields, body)], name).toEqual([id, values]);
  }
});

/**
 * A fixed seed gives the same values in each run, so a failure can be repeated. The product stays
 * below 2 ** 53 and is therefore exact, and the seed never becomes 0, which keeps the result
 * strictly between 0 and 1.
 */
let seed = 1;
function random(): number {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
}

/** Values from the whole range of each type; the lists of records in records in records are empty. */
function anyFields(fields: Fields, depth = 0): Values {
  return Object.fromEntries(Object.entries(fields).map(([name, type]) => [name, anyValue(type, depth)]));
}
/**
 * The checks depend on their order: a list written as [{...}] is no string, and the ending [] must
 * be seen before the plain names. Lists get two entries down to depth 3 and none below, which ends
 * records that contain themselves through a list. A plain record field has no such stop.
 */
function anyValue(type: FieldType, depth: number): unknown {
  const list = (item: () => unknown) => Array.from({ length: depth < 3 ? 2 : 0 }, item);
  if (typeof type !== 'string') return list(() => anyFields(type[0], depth + 1));
  if (type.endsWith('[]')) return list(() => anyValue(type.slice(0, -2) as FieldType, depth + 1));
  if (type === 'string') return ['', 'plain', 'é中', '😀'][Math.floor(random() * 4)];
  if (type === 'f64') return (random() - 0.5) * 1e15;
  if (type === 'u32') return Math.floor(random() * 2 ** 32);
  // An i8 gives 0 to 255 minus 128, so -128 to 127. A name that is not in this table is taken for
  // a record.
  const half = { i8: 2 ** 7, i16: 2 ** 15, i32: 2 ** 31 }[type as string];
  return half ? Math.floor(random() * 2 * half) - half : anyFields(schema.records.get(type)!, depth + 1);
}

test('a message has one feature that handles it; others listen, and hear it afterwards even when it fails', () => {
  const taken: string[] = [];
  const faults = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The listener is registered before the handler on purpose: the expected order, store before
  // screen, then cannot come from the order of registration.
  listen('RoleHandler', { GC_HERO_LIST_ZDL: list => void taken.push(`screen ${list.length}`) });
  handle('RoleHandler', {
    GC_HERO_LIST_ZDL(list) {
      taken.push(`store ${list.length}`);
      throw new Error('fault');
    },
  });
  const fields = schema.server.get('GC_HERO_LIST_ZDL')!;
  // Only index is given for the one entry, as the handlers look at nothing but the length of the
  // list.
  MsgHandler.onMessage({ data: new Uint8Array(encode(schema, fields[0], fields[2], { list: [{ index: 1 }] })).buffer });
  expect(taken).toEqual(['store 1', 'screen 1']);
  // The fault of the handler is reported under the name of the message and goes no further, which
  // is why the listener still got its turn.
  expect(faults).toHaveBeenLastCalledWith('GC_HERO_LIST_ZDL', new Error('fault'));
  expect(() => handle('RoleHandler', { GC_HERO_LIST_ZDL() {} })).toThrow('GC_HERO_LIST_ZDL is entered a second time');
  faults.mockRestore();
});
