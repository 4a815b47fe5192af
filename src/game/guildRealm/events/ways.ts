/*
 * Opens the panels of the relic events with made-up content, so that each can be seen without
 * playing up to it. The default export maps a name to a function that shows one panel; where a
 * panel has several looks, a suffix after the colon tells them apart. The monsters, rewards,
 * conditions and requests are built once here and shared by those functions.
 */
import { HeroSimple, ItemData, Msg, RoleBase, TerrHelpInfo, TerrSjCond } from '../../../net';
import { FamilyMjShopPanel } from './FamilyMjShopPanel';
import { FamilyMjMonsterInfo } from './guards/FamilyMjMonsterInfo';
import { FamilyMjSelectEvent } from './guards/FamilyMjSelectEvent';
import { MonsterDialog } from './guards/MonsterDialog';
import { FamilyMjAssistPanel } from './help/FamilyMjAssistPanel';
import { FamilyMjHeroAssistDialog } from './help/FamilyMjHeroAssistDialog';
import { FamilyMjHeroCollect } from './heroes/FamilyMjHeroCollect';

const statue = FamilyMjSelectEvent.instance;
const info = FamilyMjMonsterInfo.instance;

/**
 * Health falls by 220 from one to the next: 900, 680, 460, 240 and 20. The jobs run 1 to 4 and
 * then start again.
 */
const monsters = [900001, 90005, 900003, 90006, 900007].map((id, i) =>
  Object.assign(new HeroSimple(), {
    id,
    icon: id,
    body: String(id),
    lv: 48,
    star: 1,
    job: 1 + (i % 4),
    rating: 4,
    hp: 900 - i * 220,
    hpMax: 900,
  }),
);
const rewards = [101, 109, 102].map(id => Object.assign(new ItemData(), { id, icon: id, rare: 4, cnt: 4000, mainType: 1 }));
/**
 * The index is one below the type, as the type counts from one. `fields` comes last and so may
 * override any default, such as `oldStar`.
 */
const condition = (type: number, fields: Partial<TerrSjCond>) =>
  Object.assign(new TerrSjCond(), { type, index: type - 1, star: 3, oldStar: 3, ...fields });

/**
 * The grid travels as a JSON string inside the message, so it is encoded here as well.
 */
const request = (type: number, name: string, time: number, grid: object) =>
  Object.assign(new TerrHelpInfo(), {
    type,
    time,
    grid: JSON.stringify(grid),
    roleBase: Object.assign(new RoleBase(), { uuid: name, name, lv: 66, head: 405010, headFrame: 1 }),
  });

export default {
  MonsterDialog: () => MonsterDialog.instance.show(monsters, rewards, 0),
  FamilyMjSelectEvent: () => statue.show(12, 20, 9, 1, '雕像之令'),
  'FamilyMjSelectEvent:heroes': () => statue.show(120, 20, 9, 2, '雕像之令'),
  // `slice(4)` leaves only the last monster, the one with 20 of 900 health.
  FamilyMjMonsterInfo: () => info.show(monsters.slice(4), rewards, 0),
  'FamilyMjMonsterInfo:help': () => info.show2(monsters.slice(3), rewards, 3),
  // Nothing is shown directly here: the request is sent for cell 9, and the panel depends on the
  // answer.
  FamilyMjAssistMember: () => Msg.CG_UNION_TERR_RELIC_HELP_UNION_QUERY(9),
  'FamilyMjAssistPanel:requests': () => {
    FamilyMjAssistPanel.instance.open();
    // The three rows differ on purpose: a fight, a wish for a certain hero under a long name, and
    // a wish that names only a camp and so has no id.
    FamilyMjAssistPanel.instance.GC_UNION_TERR_RELIC_HELP_LIST([
      request(1, '白鹿', 0, { id: 900007, icon: 900007, camp: 1, lv: 60, star: 1 }),
      request(2, '一个名字很长的玩家', 4000, { id: 405010, icon: 405010, camp: 4, star: 4, type: 1 }),
      request(2, '折柳', 90, { camp: 3, star: 4, type: 2 }),
    ]);
  },
  FamilyMjHeroAssistDialog: () => FamilyMjHeroAssistDialog.instance.show([], condition(2, { camp: 4, oldStar: 5 }), rewards),
  FamilyMjHeroCollect: () =>
    FamilyMjHeroCollect.instance.show(
      [
        condition(1, { id: 405010, icon: 405010, camp: 4, father: 405010, status: 2 }),
        condition(2, { camp: 3 }),
        condition(3, { camp: 2 }),
      ],
      rewards,
      0,
      [],
    ),
  FamilyMjShopPanel: () => FamilyMjShopPanel.instance.show(13),
};
