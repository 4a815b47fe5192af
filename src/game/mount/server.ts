/*
 * Plays the server's part for mounts in the local world. `Stable` holds the mounts of a session
 * with one tier and level for them all, while the one that is ridden is kept in `Player`. An
 * answer checks the request, takes the price, changes the state and then calls `tell`, which sends
 * the whole of it, so a refused request gets the unchanged state back. Bonuses, dots and the
 * comparison only read that state.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Attrs, addAttrs, attrList } from '../../../server/attributes';
import { affords, charge, pay, records } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { mountOf } from '../../../server/others';
import { Player } from '../../../server/player';
import { mounts } from '../../../server/world';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { IDTYPE } from '../role/others/comparison/categories';
import { tellRole } from '../roleSystem/server';

const SADDLE = 227;
const HORSESHOE = 228;
const BRIDLE = 229;
/** Levels of a tier. */
const TIER = 10;
const TIERS = 12;

/** The player's mounts. Their level is one for all. */
class Stable {
  static readonly kept = 'stable';
  owned = [1];
  star = 1;
  lv = 1;

  begin({ isNew }: Session): void {
    if (!isNew) {
      this.owned = [1, 2];
      this.star = 2;
      this.lv = 7;
    }
  }
}

/** All levels that lie behind him. */
const stepsOf = ({ star, lv }: Pick<Stable, 'star' | 'lv'>) => (star - 1) * TIER + lv;

/**
 * Counted in steps, so the values grow on across tiers: tier 2 level 7 is (2 - 1) * 10 + 7 = 17
 * steps, which gives ATK 510, DEF 170 and HP 5100.
 */
const levelAttrs = (steps: number): Attrs => ({ ATK: 30 * steps, DEF: 10 * steps, HP: 300 * steps });
const tierAttrs = (star: number): Attrs => ({ ATK_RATE: 100 * star, HP_RATE: 100 * star });
const mountAttrs = (id: number): Attrs => ({ ATK_RATE: 50 * id, HP_RATE: 50 * id });

/**
 * Follows the steps, not the level within the tier: 3 for the first rise, 19 at 17 steps.
 */
const levelCost = (own: Stable): Pieces => [[HORSESHOE, 2 + stepsOf(own)]];
const tierCost = ({ star }: Stable): Pieces => [[SADDLE, 2 * star]];
/**
 * Mount 1 has no price, as `owned` starts with it. Mount 2 costs 10, mount 3 costs 15.
 */
const tamingCost = (id: number): Pieces => (id === 1 ? [] : [[BRIDLE, 5 * id]]);

const isFull = ({ lv }: Stable) => lv >= TIER;
/**
 * At level 10 the next rise is a new tier, so this is false only at level 10 of tier 12.
 */
const mayRise = (own: Stable) => own.star < TIERS || !isFull(own);

function tell(session: Session): void {
  const own = session.state(Stable);
  const { star, lv, owned } = own;
  const steps = stepsOf(own);
  session.push('GC_BUSINESS_MOUNT_QUERY', {
    star,
    lv,
    upGradeLv: TIER,
    activeId: session.state(Player).ridden,
    curAttr: attrList(levelAttrs(steps)),
    netxAttr: attrList(levelAttrs(steps + 1)),
    baseAttr: attrList(tierAttrs(star)),
    upNeed: records(levelCost(own)),
    upGradeNeed: mayRise(own) ? records(tierCost(own)) : [],
    list: mounts.map(({ id, name, body, icon, rare }) => {
      const isOwned = owned.includes(id);
      const item = isOwned ? [] : records(tamingCost(id));
      // `needStar` repeats the rule in `canTame`: mount 3 needs tier 2. Both have to change
      // together, or the panel offers what the server refuses.
      return { id, name, body, icon, rare, attr: attrList(mountAttrs(id)), needStar: id - 1, status: Number(isOwned), item };
    }),
  });
}

/**
 * The id comes with the request, so one that `mounts` does not know is refused here. Refusing an
 * owned one keeps `owned` free of duplicates, whose bonus would count twice.
 */
const canTame = (session: Session, id: number) => {
  const { owned, star } = session.state(Stable);
  return mounts.some(mount => mount.id === id) && !owned.includes(id) && star >= id - 1 && affords(session, tamingCost(id));
};

/**
 * Each owned mount counts, ridden or not. At tier 2 with mounts 1 and 2, ATK_RATE is 200 + 50 +
 * 100 = 350.
 */
export const sharedBonuses: Feature['sharedBonuses'] = session => {
  const own = session.state(Stable);
  const attrs: Attrs = { ...levelAttrs(stepsOf(own)) };
  for (const more of [tierAttrs(own.star), ...own.owned.map(mountAttrs)]) addAttrs(attrs, more);
  return attrs;
};

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10029]: session => {
    const own = session.state(Stable);
    // The same choice of price as in `CG_BUSINESS_MOUNT_UP`, so that the dot and the request agree
    // on what can be afforded.
    const cost = isFull(own) ? tierCost(own) : levelCost(own);
    return (mayRise(own) && affords(session, cost)) || mounts.some(({ id }) => canTame(session, id));
  },
};
export const deeds: Feature['deeds'] = { mount: ['提升坐骑{1}次', 316] };
export const path: Feature['path'] = [[28, 'mount', 1, '换上新马掌，让坐骑更进一级', [[HORSESHOE, 10]]]];

/** The one that he rides, if any. */
export const ownMounts = (session: Session) => {
  const own = session.state(Stable);
  return mounts
    .filter(({ id }) => id === session.state(Player).ridden)
    .map(mount => {
      const { star, lv } = own;
      return { ...mount, star, lv, baseAttr: attrList(tierAttrs(star)), curAttr: attrList(levelAttrs(stepsOf(own))) };
    });
};

export const compared: Feature['compared'] = {
  [IDTYPE.ZUOJI]: {
    name: '坐骑',
    screen: 316,
    feature: RoleSystemId.ROLE_SYSTEM_ID10029,
    own: session => 100 * stepsOf(session.state(Stable)),
    other: rival => 100 * stepsOf(mountOf(rival)),
    // `ownMounts` is empty when no mount has the ridden id, hence the empty object.
    tell: (session, rival) => session.push('GC_ROLE_COMPARE_MOUNT', { self: ownMounts(session)[0] ?? {}, other: mountOf(rival) }),
  },
};

export const answers: Answers = {
  CG_BUSINESS_MOUNT_QUERY: tell,

  CG_BUSINESS_MOUNT_UP(session) {
    const own = session.state(Stable);
    if (mayRise(own) && charge(session, isFull(own) ? tierCost(own) : levelCost(own))) {
      // Level 10 of tier 1 is 10 steps and level 1 of tier 2 is 11, so a new tier is one step as
      // well and the level attributes do not drop when `lv` goes back to 1.
      if (isFull(own)) {
        own.star = own.star + 1;
        own.lv = 1;
      } else own.lv++;
      did(session, 'mount');
    }
    tell(session);
  },

  CG_BUSINESS_MOUNT_SET(session, { id }) {
    // `pay` runs only once `canTame` holds, so a refused id costs nothing.
    if (canTame(session, id) && pay(session, tamingCost(id))) session.state(Stable).owned.push(id);
    tell(session);
  },

  CG_BUSINESS_MOUNT_ACTIVE(session, { id }) {
    // An id that is not owned is passed over without an error, and both messages go out all the
    // same.
    if (session.state(Stable).owned.includes(id)) session.state(Player).ridden = id;
    tellRole(session);
    tell(session);
  },
};
