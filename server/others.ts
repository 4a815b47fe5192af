import { type Hero, heroes, powerOf, type Rival, strengthOf } from './world';

/** So many more heroes than those of his line-up each of the others has. */
const MORE = 18;

/** Where the campaign leads, ten battles each. */
const lands = ['黄沙渡', '苍梧岭', '白狼原', '落雁滩', '虎牢道', '赤松关', '云梦泽', '铁壁城', '望江楼', '不归山'];

const simple = ({ id, name, icon, body, rating, camp, army, grade }: Hero, index: number, lv: number, star: number) => ({
  ...{ uuid: `hero-${index}`, id, fatherID: id, index, name, icon, body, rating, camp, job: army, isPhy: army % 2 },
  ...{ lv, star, quality: Math.ceil(lv / 20), isget: 1, zhandouli: powerOf(strengthOf({ grade, army }, lv, star)) },
});

/** Another player's heroes as he draws them up, numbered by their places. Those of the strongest players are known by rank. */
export const lineUpOf = ({ lineUp, number }: Rival) =>
  lineUp.map(({ hero, pos, lv, star }) => ({ ...simple(hero, pos, lv, star), rank: pos % 2 && number <= 20 ? number + pos : 0 }));

/** All his heroes: those who stay at home are weaker. */
export function heroesOf(rival: Rival) {
  const others = heroes.filter(hero => !rival.lineUp.some(each => each.hero === hero));
  const spare = Array.from({ length: MORE }, (_, i) => {
    const lv = Math.max(1, Math.round(rival.lv * (0.8 - i * 0.04)));
    return simple(others[(rival.number * 7 + i * 3) % others.length], 7 + i, lv, Math.max(1, 6 - Math.floor(i / 3)));
  });
  return [...lineUpOf(rival), ...spare];
}

/** What his city and his campaign have come to. */
export function standingOf({ lv, number }: Pick<Rival, 'lv' | 'number'>) {
  const battle = Math.max(1, lv * 3 - (number % 5));
  return { techCnt: Math.round(lv * 0.7), pop: lv * 52, eco: Math.round(12 * lv ** 2.1), terr: lv * 104, ...stageOf(battle) };
}

export const stageOf = (battle: number) => ({ battle, mapName: lands[Math.floor((battle - 1) / 10) % lands.length] });
