import type { Motion, Puppet } from './puppet';

interface Placing {
  puppet: Puppet;
  x: number;
  y: number;
  scale?: number;
  /** A joint of the first puppet that carries this one. */
  on?: string;
  /** Which of its motions goes with one of the first puppet's. */
  motion?: (names: string[]) => string;
  without?: (joint: string) => boolean;
}

/** Several puppets as one, the later ones in front; they move as the first one does. */
export function together(first: Puppet, ...others: Placing[]): Puppet {
  const result: Puppet = { ...first, joints: [...first.joints], parts: [...first.parts], limbs: [...first.limbs] };
  const moves: Record<string, Motion['moves'][string]>[] = first.motions.map(motion => ({ ...motion.moves }));
  others.forEach(({ puppet, x, y, scale = 1, on = null, motion = names => names[0], without = () => false }, i) => {
    const own = (name: string) => `${name}_${i}`;
    result.joints.push(
      ...puppet.joints.map(joint =>
        joint.parent === null
          ? { ...joint, name: own(joint.name), parent: on, x: joint.x + x, y: joint.y + y, scale: (joint.scale ?? 1) * scale }
          : { ...joint, name: own(joint.name), parent: own(joint.parent) },
      ),
    );
    result.parts.push(
      ...puppet.parts
        .filter(part => !without(part.joint))
        .map(part => ({
          ...part,
          joint: own(part.joint),
          name: part.name && own(part.name),
          bend: part.bend?.map(own),
          carried: part.carried?.map(([height, joint]): [number, string] => [height, own(joint)]),
        })),
    );
    result.limbs.push(
      ...puppet.limbs.map(limb => ({
        ...limb,
        upper: own(limb.upper),
        lower: own(limb.lower),
        reach: limb.reach.map(own),
        hold: own('hold'),
      })),
    );
    first.motions.forEach(({ names, ticks }, m) => {
      const wanted = motion(names);
      const partner = puppet.motions.find(each => each.names.includes(wanted)) ?? puppet.motions[0];
      // A shorter loop goes round within the longer one.
      const turns = partner.loops ? Math.max(1, Math.round(ticks / partner.ticks)) : 1;
      const pace = partner.loops ? (turns * partner.ticks) / ticks : 1;
      for (const [channel, curve] of Object.entries(partner.moves)) {
        const [name, rest] = channel.split('.');
        moves[m][rest ? `${own(name)}.${rest}` : own(name)] = tick => curve(partner.loops ? (tick * pace) % partner.ticks : tick);
      }
    });
  });
  return { ...result, motions: first.motions.map((motion, m) => ({ ...motion, moves: moves[m] })) };
}

/** The same puppet `times` as large, drawn from as many px. The way that others fly is no part of its body. */
export function enlarged({ density, joints, ...rest }: Puppet, times: number, y = 0): Puppet {
  return {
    ...rest,
    density: density / times,
    joints: [
      { name: 'large', parent: null, x: 0, y, scale: times },
      ...joints.map(joint => (joint.parent === null && joint.name !== 'bone_fly' ? { ...joint, parent: 'large' } : joint)),
    ],
  };
}
