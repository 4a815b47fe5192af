/*
 * Draws two skeletons of one template on a real WebGL canvas and checks single pixels. The
 * skeleton file is written in memory and handed out by the ports, together with a white page, so
 * each colour seen comes from a slot's tint alone. The steps build on one another: the second
 * skeleton is hidden in part, moved and put back before the template is destroyed.
 */
import { expect, test } from 'vitest';
import { startDisplay } from '../display/display';
import { setPorts } from '../ports';
import { stage } from '../stage';
import { writeSkeleton } from './file';
import { Skeleton } from './skeleton';
import { SkeletonTemplate } from './template';

const whole = [0, 0, 1, 1];

/** A white page of 8 px, worn by a red square, a blue strip that bends in its middle, and a green light over the square. */
const file = writeSkeleton({
  blend: 0,
  bones: [
    { name: 'root', parent: -1, rest: [0, 0, 0, 1, 1] },
    { name: 'upper', parent: 0, rest: [0, 100, 0, 1, 1] },
    { name: 'lower', parent: 1, rest: [0, 0, 40, 1, 1] },
  ],
  slots: [
    { bone: 0, displays: [{ place: [-20, -20, 20, 20], page: whole }], tint: [255, 0, 0] },
    { bone: 0, displays: [{ place: [0, -20, 20, 20], page: whole }], tint: [0, 255, 0], glow: true },
    {
      bone: 1,
      displays: [
        {
          place: [-10, 0, 10, 80],
          page: whole,
          lines: [
            [0, 1, 1, 0],
            [40, 1, 2, 0.5],
            [80, 2, 2, 0],
          ],
        },
      ],
      tint: [0, 0, 255],
    },
  ],
  animations: [
    { names: ['bend'], duration: 60, events: [], tracks: [{ of: 2, channel: 'rotation', times: [0], values: [-90] }] },
  ],
});

test('parts stand where their bones are, add light, bend, and hide for one skeleton alone', async () => {
  const page = new OffscreenCanvas(8, 8);
  const pen = page.getContext('2d')!;
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, 8, 8);
  setPorts({
    fetch: async () => file.slice().buffer as ArrayBuffer,
    picture: async () => ({ width: 8, height: 8, source: page.transferToImageBitmap() }),
  });
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const display = await startDisplay(canvas);
  const gl = canvas.getContext('webgl2')!;
  stage.layout(720, 1280, 1);

  const template = new SkeletonTemplate().load('page.sk');
  const [, right] = [100, 400].map(x => {
    const skeleton = stage.addChild(new Skeleton(template));
    skeleton.x = x;
    skeleton.y = 100;
    skeleton.play('bend');
    return skeleton;
  });
  right.showBone('root', false);
  // The page arrives asynchronously. From here on nothing awaits between drawing and reading, as
  // the browser may clear the canvas once it has shown it.
  await expect.poll(() => template.page).not.toBeNull();

  display.draw();
  const seen = (x: number, y: number) => {
    const pixel = new Uint8Array(4);
    // WebGL counts rows from the bottom, so y is turned over.
    gl.readPixels(x, canvas.height - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return [...pixel.subarray(0, 3)].map(value => (value > 200 ? 1 : 0)).join('');
  };
  // The square covers x from 80 to 120 and the light its right half, where red and green add up.
  expect([seen(90, 100), seen(110, 100), seen(130, 100)]).toEqual(['100', '110', '000']);
  // The strip hangs from (100, 0) and turns to the right at its joint.
  expect([seen(200, 110), seen(230, 140), seen(200, 170)]).toEqual(['001', '001', '000']);
  // Hiding the root takes its square away, but not the strip on a bone below it.
  expect([seen(390, 100), seen(500, 110)]).toEqual(['000', '001']);
  // It stands out of view, and reaches into it.
  right.x = -120;
  // The joint is now at x = -20, and the turned half runs 40 px right, to x = 20.
  display.draw();
  expect(display.drawCalls).toBe(1);
  expect(seen(10, 140)).toBe('001');
  // Back in view, so that black at (500, 110) below is due to the destroyed template.
  right.x = 400;

  template.destroy();
  display.draw();
  expect([seen(90, 100), seen(500, 110)]).toEqual(['000', '000']);
});
