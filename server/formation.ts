import { type Attrs, addAttrs, attrList } from './attributes';

/** For so many heroes of one camp. */
const tiers = new Map<number, Attrs>([
  [1, { HP_RATE: 20 }],
  [2, { HP_RATE: 100 }],
  [3, { ATK_RATE: 150, HP_RATE: 150 }],
  [4, { ATK_RATE: 250, HP_RATE: 250 }],
  [5, { ATK_RATE: 400, HP_RATE: 400 }],
  [6, { ATK_RATE: 600, HP_RATE: 600 }],
]);

/** What each hero of a camp brings, from camp 1 on. */
const camps: readonly Attrs[] = [
  { ATK_RATE: 60, HP_RATE: 60 },
  { ATK_RATE: 50, HP_RATE: 70 },
  { ATK_RATE: 70, HP_RATE: 50 },
  { ATK_RATE: 60, HP_RATE: 60 },
  { ATK_RATE: 80, HP_RATE: 40 },
  { ATK_RATE: 40, HP_RATE: 80 },
];

/** What the camps of a line-up give to all who stand in it, in hundredths of a percent. */
export function formationOf(line: readonly { camp: number }[]): Attrs {
  const sum: Attrs = {};
  camps.forEach((own, i) => {
    const count = line.filter(({ camp }) => camp === i + 1).length;
    addAttrs(sum, tiers.get(count) ?? {});
    for (let hero = 0; hero < count; hero++) addAttrs(sum, own);
  });
  return sum;
}

/** Both tables as the line-up editor is told them. */
export const basicsAttr = [...tiers].map(([num, attrs]) => ({ num, attrs: attrList(attrs) }));
export const expandAttr = camps.map((attrs, i) => ({ camp: i + 1, attrs: attrList(attrs) }));
