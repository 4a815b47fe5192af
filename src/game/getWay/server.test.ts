/*
 * Tests what the local server answers when asked how to get an item, and what cards and boxes then
 * turn into. Each test enters with an account and reads the answers to a request by their names.
 * Where cards are used, the order of requests matters, because the session remembers the item
 * asked about last.
 */
import { expect, test } from 'vitest';
import { countOf, give } from '../../../server/bag';
import { enter } from '../../../test/world';
import { exchangeShops } from '../shop/shopTypes';

const INGOTS = 102;
const MUD = 131;
const CARD = 320;

test('the coins of each shop can be won somewhere', async () => {
  const { ask } = await enter('collector');
  for (const { title, currency } of Object.values(exchangeShops))
    expect((await ask('CG_ITEM_GETWAY', { itemID: currency })).GC_ITEM_GETWAY.nomal, title).not.toEqual([]);
});

test('a place that is still closed says from which level on it opens', async () => {
  const place = async (account: string) =>
    (await (await enter(account)).ask('CG_ITEM_GETWAY', { itemID: MUD })).GC_ITEM_GETWAY.nomal[0];
  // The escape ends after four digits: the separator comes first, then 24, the level put in for
  // {1}.
  expect([(await place('collector')).panel, (await place('new collector')).desc]).toEqual([12, '{1}级解锁\u000124']);
});

test('a card becomes no more than it is worth', async () => {
  const { ask, session } = await enter('collector');
  give(session, [[CARD, 2]]);
  const before = countOf(session, INGOTS);
  const { GC_ITEM_GETWAY: precious } = await ask('CG_ITEM_GETWAY', { itemID: 122 });
  // A card is worth less than one of these, so heldBy rounds down to 0 and no card is offered.
  expect(precious.card).toEqual([]);
  // Asked about last, so this is what the cards become: one each, two in all, and no ingots.
  const { GC_ITEM_GETWAY: cheap } = await ask('CG_ITEM_GETWAY', { itemID: 123 });
  const had = countOf(session, 123);
  await ask('CG_ITEM_USE', { id: CARD, cnt: 2 });
  expect([cheap.card[0].value, countOf(session, 123) - had, countOf(session, INGOTS)]).toEqual([1, 2, before]);
});

test('goods come from the buildings that make them, built or not, and never from barracks', async () => {
  const weapons = 911;
  const smithy = 11;
  const { GC_ITEM_GETWAY } = await (await enter('general')).ask('CG_ITEM_GETWAY', { itemID: weapons });
  // The arg is the building's number. The exact match also rules out markets and other places for
  // these goods.
  expect(GC_ITEM_GETWAY.nomal.map(({ arg }) => arg)).toEqual([smithy]);
});

test('boxes are offered for what lies in them: no people, and no land', async () => {
  const { ask } = await enter('general');
  const [timber, people, land] = [901, 913, 918];
  // Type 1 leaves out the card that turns into anything, which has type 2.
  const boxesFor = async (itemID: number) =>
    (await ask('CG_ITEM_GETWAY', { itemID })).GC_ITEM_GETWAY.card.filter(({ type }) => type === 1).map(({ item }) => item.id);
  const [box] = await boxesFor(timber);
  const { list } = (await ask('CG_ITEM_USE', { id: box, cnt: 1 })).GC_BOX_QUERY;
  expect(list.map(({ id }) => id)).toContain(timber);
  expect([await boxesFor(people), await boxesFor(land)]).toEqual([[], []]);
});

test('a card used out of the bag is not lost', async () => {
  const { ask, session } = await enter('new collector');
  give(session, [[CARD, 2]]);
  // Nothing was asked about in this session, so the cards fall back to silver, 125,000 each.
  const { GC_SUIPIAN_SUMMON: gains } = await ask('CG_ITEM_USE', { id: CARD, cnt: 2 });
  expect(gains.list.map(({ id, cnt }) => [id, cnt])).toEqual([[101, 250_000]]);
});
