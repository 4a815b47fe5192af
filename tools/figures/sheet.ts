// `npx tsx tools/figures/sheet.ts hero/205012 [--play run,attack1] [--frames 10] [--scale 0.5] [--out shots/figures.png]`
// Frames of the animations of one or more skeletons, one animation a row. Without --play: each skeleton once, side by side.
import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { puppetFor } from '../../art/figure';
import { Pose } from '../../src/engine/skeleton/pose';
import { Rig } from '../../src/engine/skeleton/rig';
import { drawPose, newSheet, readPage, saveSheet } from './raster';
import { buildSkeleton } from './skeleton';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    play: { type: 'string' },
    frames: { type: 'string', default: '10' },
    scale: { type: 'string', default: '0.5' },
    out: { type: 'string', default: 'shots/figures.png' },
    cell: { type: 'string', default: '420x460' },
    ground: { type: 'string', default: '0.8' },
    back: { type: 'string', default: '#9db98a' },
  },
});
const scale = Number(values.scale);
/**
 * The cell is given at full size: 420x460 at scale 0.5 makes 210 by 230 pixels, with the ground
 * 184 pixels down at the default 0.8.
 */
const [width, height] = values.cell.split('x').map(side => Number(side) * scale);
const ground = height * Number(values.ground);
const back = [1, 3, 5].map(i => Number.parseInt(values.back.slice(i, i + 2), 16) / 255);

const skeletons = await Promise.all(
  positionals.map(async name => {
    const { skeleton, picture } = await buildSkeleton(puppetFor(`res/spine/${name}.sk`));
    // A Buffer may be a window into a larger block of memory, so only its own bytes are copied out
    // for the rig.
    const bytes = skeleton.buffer.slice(skeleton.byteOffset, skeleton.byteOffset + skeleton.length) as ArrayBuffer;
    return { rig: new Rig(bytes), page: await readPage(picture) };
  }),
);
/**
 * One pose serves all drawings, because `show` draws it before the next is taken.
 */
const pose = new Pose();
/**
 * With `all`, animations that share the same tracks appear once, under the first name. The list
 * comes from the first skeleton alone.
 */
const names =
  values.play === 'all'
    ? [...new Set(skeletons[0].rig.animations.map(each => each.tracks))].map(
        tracks => skeletons[0].rig.animations.find(each => each.tracks === tracks)!.name,
      )
    : values.play?.split(',');
/**
 * The number of columns: without names, ten skeletons fill eight columns and two rows.
 */
const frames = names ? Number(values.frames) : Math.min(skeletons.length, 8);
const rows = names ? skeletons.length * names.length : Math.ceil(skeletons.length / frames);
const sheet = newSheet(Math.round(width * frames), Math.round(height * rows), back);
skeletons.forEach(({ rig, page }, s) => {
  const show = (name: string, time: number, column: number, row: number) => {
    // A skeleton without an animation of this name shows its first one instead.
    const animation = rig.animations.find(each => each.name === name) ?? rig.animations[0];
    pose.take(rig, animation, time * animation.duration).settle(rig);
    drawPose(sheet, rig, pose, page, { x: (column + 0.5) * width, y: row * height + ground, scale });
  };
  if (!names) show('stand', 0, s % frames, Math.floor(s / frames));
  names?.forEach((name, row) => {
    // Time runs from 0 up to but not including 1: ten frames show 0 to 0.9 of the duration. The
    // second skeleton's rows follow all those of the first.
    for (let i = 0; i < frames; i++) show(name, i / frames, i, s * names.length + row);
  });
});
await mkdir(dirname(values.out), { recursive: true });
await saveSheet(sheet, values.out);
