import type { Session } from '../../../../../server';
import { ownPower } from '../../../../../server/roster';
import { PLAYERS, type Rival, rival } from '../../../../../server/world';
import { pointsOf } from '../../server';

// The teams of the other players. Out of each five that follow one another in strength three have a team in the season;
// the other two look for one, or for somebody who joins theirs.

export interface Team {
  id: number;
  name: string;
  /** The first one leads it. */
  members: Rival[];
  /** What joining takes. */
  joinZdl: number;
}

const FIVE = 5;
const BLOCKS = Math.floor(PLAYERS / FIVE);
const IN_SEASON = 1000;
const FORMING = 2000;

const names = [
  '青锋三友',
  '踏雪同盟',
  '长歌小队',
  '惊鸿铁骑',
  '破阵义士',
  '归云三友',
  '听涛同盟',
  '逐日小队',
  '望岳铁骑',
  '饮马义士',
  '采薇三友',
  '折柳同盟',
  '渡江小队',
  '弯弓铁骑',
  '执戟义士',
  '煮酒三友',
  '围炉同盟',
  '守夜小队',
  '凌霄铁骑',
  '负剑义士',
  '松风三友',
  '沧浪同盟',
  '晓月小队',
  '玄甲铁骑',
  '横刀义士',
];
const nameOf = (block: number) => names[block % names.length];

const playerOf = (block: number, place: number) => rival((block - 1) * FIVE + place);
const blocks = Array.from({ length: BLOCKS }, (_, i) => i + 1);

/** Those of the season, the strongest first. */
export const rankedTeams: readonly Team[] = blocks.map(block => ({
  id: IN_SEASON + block,
  name: nameOf(block),
  members: [1, 2, 3].map(place => playerOf(block, place)),
  joinZdl: 1,
}));

/** Those in which there are places left. */
export const formingTeams: readonly Team[] = blocks
  .filter(block => block % 3 < 2)
  .map(block => {
    const members = (block % 3 === 0 ? [4, 5] : [4]).map(place => playerOf(block, place));
    return { id: FORMING + block, name: nameOf(block + 7), members, joinZdl: Math.round(members[0].power / 2) };
  });

/** Players without any team. */
export const loners: readonly Rival[] = blocks.flatMap(block =>
  block % 3 === 0 ? [] : (block % 3 === 1 ? [5] : [4, 5]).map(place => playerOf(block, place)),
);

export const teamPoints = ({ members }: Team, round: number): number =>
  Math.round(members.reduce((sum, member) => sum + pointsOf(member, round), 0) / members.length);

/** The team of the season in which he fights, or the one next to him. */
export const teamNear = ({ number }: Rival): Team => rankedTeams[Math.min(Math.ceil(number / FIVE), BLOCKS) - 1];

/** Those without a team who are about as strong as the player, the closest first. */
export const nearby = (session: Session): Rival[] => {
  const power = ownPower(session);
  return [...loners].sort((a, b) => Math.abs(a.power - power) - Math.abs(b.power - power)).slice(0, 10);
};
