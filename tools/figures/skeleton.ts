/*
 * Draws a puppet's parts onto one page, then writes its joints, the slots from that drawing and
 * its baked motions into the skeleton that goes with it.
 */
import type { Puppet } from '../../art/figure/puppet';
import { writeSkeleton } from '../../src/engine/skeleton/file';
import { encode } from '../resources/draw';
import { bakeMotion } from './movement';
import { drawPage } from './page';

/** A puppet as the two files that the client loads. */
export async function buildSkeleton(puppet: Puppet): Promise<{ skeleton: Buffer; picture: Buffer }> {
  const { page, slots } = await drawPage(puppet);
  // Parents become positions in the list of joints, -1 where none is found. Rest values are
  // rounded to thousandths.
  const skeleton = writeSkeleton({
    blend: puppet.blend,
    bones: puppet.joints.map(({ name, parent, x, y, turn = 0, scale = 1 }) => ({
      name,
      parent: puppet.joints.findIndex(joint => joint.name === parent),
      rest: [turn, x, y, scale, scale].map(value => Math.round(value * 1000) / 1000),
    })),
    slots,
    animations: puppet.motions.map(motion => bakeMotion(puppet, motion)),
  });
  // A single glowing part decides the encoding of the whole page.
  const soft = puppet.parts.some(part => part.glow);
  return { skeleton: Buffer.from(skeleton), picture: await encode(page, soft ? 'png' : 'few colours') };
}
