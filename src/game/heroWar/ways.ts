/*
 * Puts the fog battle screens into chosen states, each under a key that names a panel and
 * sometimes a variant. Some entries send requests through Msg and leave it to the answers to fill
 * the screen; others hand built objects straight to a panel's message handler. The battlefield and
 * team entries share one field, and choosing goes on from what HeroData.fogBattleHero and
 * field.pets already hold.
 */
import { Hero } from '../../core';
import {
  CombatPosDefend,
  HEROWAR_HEROS_TOP3,
  HEROWAR_RECORD,
  HEROWAR_ROLE,
  type HeroSimple,
  ItemData,
  Msg,
  PET_BASE_INFO,
  RoleBase,
  SkillNet,
} from '../../net';
import { opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { FogBattleField } from './FogBattleField';
import { FogFailHeroPanel } from './FogFailHeroPanel';
import { FogInfoPanel } from './FogInfoPanel';
import { FogMatchingPanel } from './FogMatchingPanel';
import { FogRankPanel } from './FogRankPanel';
import { FogRecordPanel } from './FogRecordPanel';
import { FogTeamPanel } from './FogTeamPanel';

const field = FogBattleField.instance;
const skill = Object.assign(new SkillNet(), {
  id: 104,
  icon: '104',
  name: '灵泽',
  lv: 3,
  desc: '怒气满时攻击敌方全体，造成约8200点伤害。',
});
const pet = Object.assign(new PET_BASE_INFO(), { petID: 90024, body: 90024, head: 90024, name: '白鹿', lv: 100, star: 6, skill });
const rival = Object.assign(new RoleBase(), {
  uuid: 'rival-24',
  name: '云中白鹤',
  lv: 92,
  head: 405010,
  body: '405010',
  headFrame: 1,
});
/**
 * Built anew at each call, so Hero.roleBase is read when a screen is asked for and not when the
 * module loads.
 */
const sides = () => [
  Object.assign(new HEROWAR_ROLE(), { role: Hero.roleBase, svrName: '本地' }),
  Object.assign(new HEROWAR_ROLE(), { role: rival, svrName: 'S3' }),
];
const heroes = () => HeroData.getActiveHeros().map(({ source }) => source as HeroSimple);
const prize = Object.assign(new ItemData(), { id: 150, icon: 150, name: '沙场令', rare: 3, cnt: 60 });
const price = Object.assign(new ItemData(), { id: 102, icon: 102, name: '元宝', rare: 5, cnt: 50 });

/**
 * Looks every 20 ms and has no time limit: a condition that stays false keeps the caller waiting.
 */
async function until(isThere: () => boolean): Promise<void> {
  while (!isThere()) await new Promise(done => setTimeout(done, 20));
}

/** Takes whoever is offered first until so many have been chosen; the seventh is the pet. */
async function choose(count: number): Promise<void> {
  await opened(field);
  const { spTeam, spTotal, listOffers } = field.ui;
  const chosen = () => HeroData.fogBattleHero.length + field.pets.length;
  await until(() => spTeam.visible || spTotal.visible);
  // A fresh array is identical to no other, so the first round waits just for a list that is not
  // empty.
  let last: object[] = [];
  while (chosen() < count) {
    const before = chosen();
    // The query goes out while nobody is chosen; later rounds merely wait for the next list.
    if (before === 0) Msg.CG_HEROWAR_CHOOSE_HERO_QUERY();
    // Compared by identity: a new array means a new offer. Without this the next round could pick
    // from the offer already used.
    await until(() => listOffers.length > 0 && listOffers.array !== last);
    last = listOffers.array;
    const [first] = listOffers.array;
    if (first instanceof PET_BASE_INFO) Msg.CG_HEROWAR_CHOOSE_HERO_DO(0, first.petID);
    else Msg.CG_HEROWAR_CHOOSE_HERO_DO(first.id, 0);
    // The next round reads the count again, so it must have grown first, or the same step would be
    // repeated.
    await until(() => chosen() > before);
  }
}

async function run(wins: number, losses: number): Promise<void> {
  await choose(7);
  // With 4 wins, boxes 0 and 1 get state 2, boxes 2 and 3 state 1, and the other four state 0.
  const boxes = Array.from({ length: 8 }, (_, i) => ({ state: i >= wins ? 0 : i < 2 ? 2 : 1, items: [prize] }));
  const isOver = losses === 3;
  field.GC_HEROWAR_WINS_QUERY(boxes, wins, losses, Number(isOver), sides()[0], isOver ? [price] : []);
}

export default {
  FogBattleField: () => field.open(),
  'FogBattleField:choice': () => choose(3),
  'FogBattleField:run': () => run(4, 1),
  'FogBattleField:over': () => run(5, 3),
  FogInfoPanel: () => FogInfoPanel.instance.show(pet),
  FogFailHeroPanel: () => FogFailHeroPanel.instance.GC_HEROWAR_CHOOSE_HERO_QUERY(heroes().slice(10, 14)),
  FogMatchingPanel: () => FogMatchingPanel.instance.GC_HEROWAR_MATCH_ROLE(sides()),
  FogTeamPanel: async () => {
    // The team screen comes after seven choices, so this entry plays through the choosing first.
    await choose(7);
    const heros = heroes()
      .slice(20, 26)
      .map(({ body, camp }, i) => ({ pos: i + 1, body, camp }));
    // Both sides are set before open, so they are there when the panel is first drawn.
    FogTeamPanel.instance.attackInfo = Object.assign(new CombatPosDefend(), { moshouBody: 90024 });
    FogTeamPanel.instance.targetInfo = Object.assign(new CombatPosDefend(), { heros, zhandouli: 830_000, moshouBody: 90030 });
    FogTeamPanel.instance.open();
  },
  FogRankPanel: () => Msg.CG_HEROWAR_HEROS_TOP3(),
  'FogRankPanel:two': () =>
    FogRankPanel.instance.GC_HEROWAR_HEROS_TOP3(
      heroes()
        .slice(0, 2)
        .map((hero, i) => Object.assign(new HEROWAR_HEROS_TOP3(), { hero, totalWin: 860 - i, beiMoBai: 20, isMoBai: i })),
    ),
  FogRecordPanel: () => {
    // In seconds. The records come out 90 seconds, a little over an hour and 25 hours old, with
    // isWin 0, 1 and 0.
    const ts = Math.floor(Date.now() / 1000);
    FogRecordPanel.instance.GC_HEROWAR_RECORD_QUERY(
      [90, 4000, 90_000].map((ago, i) =>
        Object.assign(new HEROWAR_RECORD(), { target: sides()[1], isWin: i % 2, vestID: String(i), ts: ts - ago }),
      ),
    );
  },
};
