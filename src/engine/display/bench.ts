/*
 * Compares the script time of two renderings of the same kind of crowded scene, one made of the
 * engine's nodes and one of plain pixi.js objects. Both are built from one atlas bitmap and moved
 * by the same formulas, and each hides behind a `step` that updates and renders once. `bench` lets
 * them take turns, so that a slow spell of the machine hits both, and compares their medians; a
 * ratio below 1 means that the engine's nodes took less time. Draw calls are counted but not
 * carried out.
 */
import {
  BitmapFont,
  BitmapText,
  Container,
  ImageSource,
  Sprite as PlainSprite,
  Texture as PlainTexture,
  Rectangle,
  WebGLRenderer,
} from 'pixi.js';
import { loader } from '../loader';
import { Picture } from '../picture';
import { Sprite } from '../sprite';
import { stage } from '../stage';
import { Label } from '../text/label';
import { startDisplay } from './display';

const pictures = 2000;
const texts = 300;
/** Texts that change in every step, as countdowns do. */
const changing = 30;
const rounds = 40;
/**
 * Timed together and averaged, since a single step can be short against the resolution of the
 * clock.
 */
const stepsPerRound = 5;

interface Figures {
  /** Script time of a step: everything moves, some texts change, all is handed over for drawing. */
  ms: number;
  /**
   * Those of the last step alone, as each step starts counting from 0.
   */
  drawCalls: number;
}

/** One crowded scene through our nodes and through the renderer library alone, in turns. */
export async function bench(): Promise<{ ours: Figures; library: Figures; ratio: number }> {
  const page = atlasPage();
  const runs = [await ourScene(page), await libraryScene(page)];
  const times: number[][] = [[], []];
  // Runs on through both scenes: in the first round one gets steps 0 to 4, the other 5 to 9.
  let step = 0;
  for (let round = 0; round < rounds; round++)
    for (const [i, run] of runs.entries()) {
      const start = performance.now();
      for (let n = 0; n < stepsPerRound; n++) run.step(step++);
      times[i].push((performance.now() - start) / stepsPerRound);
      // Lies outside the timed stretch, so waiting for the next frame does not count.
      await new Promise(requestAnimationFrame);
    }
  const [ours, library] = runs.map((run, i) => ({ ms: middle(times[i]), drawCalls: run.drawCalls() }));
  return { ours, library, ratio: ours.ms / library.ms };
}

interface Scene {
  step(number: number): void;
  drawCalls(): number;
}

async function ourScene(source: ImageBitmap): Promise<Scene> {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const display = await startDisplay(canvas);
  // Only after the display has started: the canvas must already have its context, which is then
  // the one that gets changed.
  const drawCalls = withoutDrawing(canvas);
  const page = loader.texture('bench/page.png');
  page.fill({ width: source.width, height: source.height, source });
  for (let i = 0; i < 16; i++) loader.texture(`bench/${i}.png`).cut(page, { page: 0, ...frame(i), ox: 0, oy: 0, sw: 32, sh: 32 });
  const layer = stage.addChild(new Sprite());
  const nodes = Array.from({ length: pictures }, (_, i) => layer.addChild(new Picture(`bench/${i % 16}.png`)));
  const labels = Array.from({ length: texts }, (_, i) => layer.addChild(new Label(clockText(i))));
  return {
    step(number) {
      nodes.forEach((node, i) => {
        node.x = across(i, number);
        node.y = down(i, number);
      });
      labels.forEach((label, i) => {
        label.x = across(i, number);
        label.y = down(i, number);
        // The first 30 texts move on by a second in each step; the others keep their text and only
        // change place.
        if (i < changing) label.text = clockText(i + number);
      });
      stage.takeChanges();
      drawCalls.now = 0;
      display.draw();
    },
    drawCalls: () => drawCalls.now,
  };
}

async function libraryScene(source: ImageBitmap): Promise<Scene> {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, width: stage.width, height: stage.height, antialias: true });
  const drawCalls = withoutDrawing(canvas);
  const page = new ImageSource({ resource: source });
  const frames = Array.from({ length: 16 }, (_, i) => {
    const { x, y, w, h } = frame(i);
    return new PlainTexture({ source: page, frame: new Rectangle(x, y, w, h) });
  });
  const layer = new Container();
  const sprites = Array.from({ length: pictures }, (_, i) => layer.addChild(new PlainSprite(frames[i % 16])));
  // Digits and the colon are all that `clockText` yields, so no glyph has to be added during the
  // measurement.
  BitmapFont.install({ name: 'bench', style: { fontFamily: 'serif', fontSize: 22, fill: '#ffffff' }, chars: [['0', '9'], ':'] });
  const style = { fontFamily: 'bench', fontSize: 22 };
  const labels = Array.from({ length: texts }, (_, i) => layer.addChild(new BitmapText({ text: clockText(i), style })));
  return {
    step(number) {
      sprites.forEach((sprite, i) => {
        sprite.x = across(i, number);
        sprite.y = down(i, number);
      });
      labels.forEach((label, i) => {
        label.x = across(i, number);
        label.y = down(i, number);
        if (i < changing) label.text = clockText(i + number);
      });
      drawCalls.now = 0;
      renderer.render(layer);
    },
    drawCalls: () => drawCalls.now,
  };
}

/** Counts the draw calls instead of making them: the graphics card's time is not ours. */
function withoutDrawing(canvas: HTMLCanvasElement): { now: number } {
  const calls = { now: 0 };
  // For a canvas that already has a WebGL 2 context this returns that same object, so the renderer
  // meets the replaced method. It would be null if the canvas had a context of another kind.
  const gl = canvas.getContext('webgl2')!;
  gl.drawElements = () => void calls.now++;
  return calls;
}

function atlasPage(): ImageBitmap {
  const canvas = new OffscreenCanvas(128, 128);
  const pen = canvas.getContext('2d')!;
  for (let i = 0; i < 16; i++) {
    const { x, y, w, h } = frame(i);
    pen.fillStyle = `hsl(${i * 22} 80% 50%)`;
    pen.fillRect(x, y, w, h);
  }
  return canvas.transferToImageBitmap();
}

/**
 * Sixteen squares in rows of four fill the page of 128 × 128; number 6 lies at x 64, y 32.
 */
const frame = (i: number) => ({ x: (i % 4) * 32, y: (i >> 2) * 32, w: 32, h: 32 });
/**
 * Places wrap around, so nodes stay in range however long it runs: at step 0, number 20 gives 740
 * and lands at 40.
 */
const across = (i: number, step: number) => (i * 37 + step) % 700;
const down = (i: number, step: number) => (i * 61 + step * 2) % 1260;
/**
 * The time part of the ISO form, in UTC and eight characters long: 75 gives 00:01:15.
 */
const clockText = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 19);

/**
 * Sorts a copy. Of an even number of values it takes the upper of the two middle ones, here index
 * 20 of 40, and a few slow rounds hardly shift it.
 */
function middle(values: number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1];
}
