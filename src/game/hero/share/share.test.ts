/*
 * Tests the dialog that shares a hero and the card that shows one. The first two tests work
 * without a login, reading what was sent or feeding in messages made by hand; the third logs in
 * and waits for the answers to its own requests. Both panels are single instances, so what one
 * test leaves in them is still there for the next.
 */
import { afterEach, expect, test } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { Global, Hero, RoleAttr } from '../../../core';
import { Msg } from '../../../net';
import { HeroData } from '../HeroData';
import { HeroSharePanel } from './HeroSharePanel';
import { HeroShareTipPanel } from './HeroShareTipPanel';
import '../HeroHandler';

const card = HeroShareTipPanel.instance;
const dialog = HeroSharePanel.instance;

afterEach(() => pass(5000));

test('a hero is shown to the world, and to the guild only by its members', async () => {
  await open(dialog, () => dialog.show(4));
  tap('btnWorld');
  expect(sent()).toEqual([['CG_CHAT_HERO_SHARE', { msg_type: 1, bagIndex: 4 }]]);
  await open(dialog, () => dialog.show(4));
  tap('btnGonghui');
  pass(100);
  // Nothing was sent, the notice is up, and the dialog has closed all the same.
  expect([sent(), texts(Global.broadcastLayer), dialog.inStage()]).toEqual([[], ['你还没有加入联盟'], false]);
  Hero.unionName = '听雨楼';
  await open(dialog, () => dialog.show(4));
  tap('btnGonghui');
  expect(sent()).toEqual([['CG_CHAT_HERO_SHARE', { msg_type: 4, bagIndex: 4 }]]);
  // Hero is shared by the tests, and a name left here would keep the player in a guild for those
  // that follow.
  Hero.unionName = '';
});

test('each piece lies in its place with its own level, and the next card replaces the first', async () => {
  const skill = (id: number) => ({ id, name: `技${id}`, icon: '101' });
  // The id follows from the kind: 1 gives 21201, 3 gives 23201. Kind 9 has no cell on the card and
  // must do no harm.
  const piece = (subType: number) => ({ id: 20_201 + subType * 1000, subType, mainType: 2, equip: [{}] });
  await open(card, () =>
    receive('GC_HERO_SHARE_DATA', {
      heroSimple: { id: 405010, icon: 405010 },
      heroStatic: { name: '铁无衣' },
      heroDynamic: { skillID: skill(1), beSkill: [skill(2)], poliSkill: [], attrs: [{ key: RoleAttr.HP, value: 99.6 }] },
      equipData: [piece(3), piece(1), piece(9)],
      strengthenLvs: [7, 0, 5],
      fuWens: [{ pos: 2, fuwen: { id: 70002, fuwen: [{}] } }],
    }),
  );
  const { ui } = card;
  // The pieces came as 3, 1, 9 but lie by kind, with equip2 left free.
  expect([ui.equip1, ui.equip2, ui.equip3].map(cell => cell.getData()?.id)).toEqual([21201, undefined, 23201]);
  // Level 7 belongs to the first piece in the list, which is kind 3. A level of 0 is not written.
  expect([ui.equip1, ui.equip3].map(cell => cell.txtCount.text)).toEqual(['', '+7']);
  expect([ui.fuwen1, ui.fuwen2].map(cell => cell.getData()?.id)).toEqual([70002, undefined]);
  // Two main skills fill two cells and the third is hidden; so is fu1, as poliSkill is empty.
  expect([ui.skill1, ui.skill2, ui.skill3, ui.fu1].map(({ visible }) => visible)).toEqual([true, true, false, false]);
  // 99.6 is shown as 100, and an attribute that the message lacks leaves its text empty.
  expect([ui.txtAttr3.text, ui.txtAttr1.text]).toEqual(['100', '']);
  // This message brings just a name, so the piece in equip3 and its "+7" must go.
  receive('GC_HERO_SHARE_DATA', { heroStatic: { name: '马啸川' } });
  await settle();
  expect([ui.txtName.text, ui.equip3.txtCount.text, ui.equip3.getData()]).toEqual(['马啸川', '', null]);
});

test('own heroes and those of others have their cards', async () => {
  await logIn();
  const [hero] = HeroData.getActiveHeros();
  // The player's own uuid is no rival's, so this card is read from his roster; the request further
  // down takes the other way, through cardOf.
  await open(card, () => Msg.CG_HERO_SHARE_DATA(0, Hero.uuid, hero.index));
  expect(card.heroDynamic.zhandouli).toBe(hero.zhandouli);
  card.close();
  await open(card, () => Msg.CG_HERO_SHARE_DATA(1, 'rival-3', 2));
  expect([card.heroSimple.index, card.equipData.length]).toEqual([2, 4]);
});
