/** Somebody or something on a floor. */
export interface Grid {
  gidID: number;
  body: number;
  zhandouli: number;
}

export interface Stage {
  /** The player's power at the start. */
  power: number;
  /** From the lowest floor up. */
  foes: Grid[];
  treasures: Grid[];
  /** Those who come when a foe has fallen, one each time. */
  later: { side: number; grid: Grid }[];
}

export const MAPS = 3;
export const STAGES = 10;
export const OWN_SIDE = 1;
export const FOE_SIDE = 2;

/** From the plain to the terrible. The last one of a stage is its lord. */
const bodies = [900001, 90005, 90003, 900002, 90006, 900003, 90007, 900004, 900005, 90008, 900006, 90009, 900008];
const lords = [900007, 90010, 900009];
const treasures = [50002, 50003, 50004, 50005, 50006, 50007];

/** The same stage for everybody. */
export function stageOf(mapID: number, number: number): Stage {
  const hardness = (mapID - 1) * STAGES + number - 1;
  let seed = hardness * 7919 + 17;
  const chance = () => {
    seed = (seed * 48271) % 2147483647;
    return seed / 2147483647;
  };
  let gidID = 1;
  const make = (body: number, zhandouli: number): Grid => ({ gidID: ++gidID, body, zhandouli });

  const power = 20 + 4 * hardness + Math.floor(chance() * 10);
  const count = Math.min(2 + Math.ceil(hardness / 2), 4) + Number(hardness > 3) + Number(hardness > 12);
  const gifts = Math.min(Math.ceil(hardness / 3), 4);
  const stage: Stage = { power, foes: [], treasures: [], later: [] };

  // One order in which the player can beat them all: each is a little weaker than he will be by then.
  let reached = power;
  let given = 0;
  for (let i = 0; i < count; i++) {
    const isLord = i === count - 1;
    let least = 0.45;
    // From the second foe on a treasure may be needed: without it the next one is too strong.
    if (i > 0 && given < gifts && (chance() < 0.7 || count - i <= gifts - given)) {
      const gift = make(treasures[Math.floor(chance() * treasures.length)], Math.ceil(reached * (0.25 + 0.2 * chance())));
      if (given < 2) stage.treasures.push(gift);
      else stage.later.push({ side: OWN_SIDE, grid: gift });
      least = (reached + 1) / (reached + gift.zhandouli);
      reached += gift.zhandouli;
      given++;
    }
    const most = Math.max(least, Math.min(0.7 + 0.01 * hardness, 0.96));
    const foe = make(
      isLord ? lords[mapID - 1] : bodies[Math.floor(chance() * Math.min(4 + hardness, bodies.length))],
      Math.min(Math.ceil(reached * (least + (most - least) * chance())), reached),
    );
    reached += foe.zhandouli;
    if (i < 4) stage.foes.splice(Math.floor(chance() * (stage.foes.length + 1)), 0, foe);
    else stage.later.push({ side: FOE_SIDE, grid: foe });
  }
  return stage;
}

/** What comes of a choice: nobody was there, he was too strong, or he was beaten and somebody else may come. */
export type Outcome = null | { isLost: true } | { isLost: false; next: Stage['later'][number] | undefined; isWon: boolean };

/** The player takes a treasure or fights a foe: whatever power was there becomes his. */
export function choose(stage: Stage, side: number, gidID: number): Outcome {
  const gridsOf = (side: number) => (side === OWN_SIDE ? stage.treasures : stage.foes);
  const grids = gridsOf(side);
  const grid = grids.find(grid => grid.gidID === gidID);
  if (!grid) return null;
  const isFoe = side !== OWN_SIDE;
  if (isFoe && grid.zhandouli > stage.power) return { isLost: true };
  grids.splice(grids.indexOf(grid), 1);
  stage.power += grid.zhandouli;
  const next = isFoe ? stage.later.shift() : undefined;
  if (next) gridsOf(next.side).push(next.grid);
  return { isLost: false, next, isWon: stage.foes.length === 0 && stage.later.every(({ side }) => side === OWN_SIDE) };
}
