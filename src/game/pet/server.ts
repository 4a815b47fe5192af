/*
 * Keeps the pets that a session has woken and builds two views of them: the record that describes
 * a pet, and the pet as it fights. Both take level and star from the session's Pets state and pass
 * them to petAttack, so the power shown and the strength in battle rest on the same growth.
 */
import type { Session } from '../../../server';
import type { Pet as FightingPet } from '../../../server/battle';
import { type Pet, petAttack, pets, TALENT, talentsOf } from '../../../server/world';
import { SEPARATOR } from '../../net/separators';

interface Growth {
  lv: number;
  star: number;
}

/** The pets that the player has woken. */
export class Pets {
  static readonly kept = 'pets';
  woken = new Map<number, Growth>();

  begin({ isNew }: Session): void {
    if (isNew) return;
    // A rarer pet starts lower: rare 2 gives level 40 and star 4, rare 3 gives level 30 and star
    // 3. Pets after the first eight stay asleep.
    for (const { id, rare } of pets.slice(0, 8)) this.woken.set(id, { lv: 60 - rare * 10, star: 6 - rare });
  }
}

const asleep: Growth = { lv: 1, star: 1 };
/** The pictures of what they do are those of heroes' skills. */
const FIRST_PICTURE = 101;

export function petRecord(session: Session, pet: Pet) {
  const growth = session.state(Pets).woken.get(pet.id);
  const { lv, star } = growth ?? asleep;
  const { id, name, rare, order, skill, body } = pet;
  const attack = petAttack(pet, lv, star);
  return {
    ...{
      petID: id,
      order,
      status: Number(growth !== undefined),
      name,
      lv,
      star,
      rare,
      body: id,
      head: id,
      zhandouli: attack * 3,
    },
    skill: {
      id,
      name: skill,
      lv,
      icon: String(FIRST_PICTURE + order),
      desc: ['怒气满时攻击敌方全体，造成约{1}点伤害。', attack].join(SEPARATOR),
      type: 1,
    },
    beSkills: talentsOf(star).map((name, i) => {
      const desc = ['绝技伤害提高{1}%。', TALENT].join(SEPARATOR);
      // The index keeps the ids of one pet's talents apart: body 12 gives 120, 121 and so on,
      // which holds for up to ten talents.
      return { id: Number(body) * 10 + i, name, lv: 1, icon: String(FIRST_PICTURE + 12 + i), desc, type: 2 };
    }),
    activeItem: { rare: rare + 2 },
  };
}

/** As it fights. Without a choice of the player's the strongest does. */
export function fightingPet(session: Session, chosen = 0): (FightingPet & { id: number }) | undefined {
  const { woken } = session.state(Pets);
  const able = pets.flatMap(pet => {
    const growth = woken.get(pet.id);
    const { id, camp } = pet;
    return growth ? { id, body: id, head: id, camp, atk: petAttack(pet, growth.lv, growth.star) } : [];
  });
  // An id that is 0 or not woken falls through to the highest attack. Sorting in place is harmless
  // because flatMap made a new array. With no pet woken the result is undefined.
  return able.find(({ id }) => id === chosen) ?? able.sort((a, b) => b.atk - a.atk)[0];
}
