/*
 * Builds small scenes of known colours on the stage, draws them through the real display and reads
 * single pixels back from its WebGL canvas, one letter for each point. One canvas, context and
 * display serve all tests: only the stage is emptied in between, while the textures of the loader
 * and the pixels of the last frame stay. A test therefore also draws over what the one before it
 * left. Where the number of draw calls is checked, it is read right after a drawing, before
 * another frame can run.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ScrollPanel } from '../controls/scrollPanel';
import { ColourFilter } from '../filters';
import { loader } from '../loader';
import { Picture } from '../picture';
import { setPorts } from '../ports';
import { Sprite } from '../sprite';
import { stage } from '../stage';
import { StillLayer } from '../stillLayer';
import { Label } from '../text/label';
import { type Display, startDisplay } from './display';

let canvas: HTMLCanvasElement;
let gl: WebGL2RenderingContext;
let display: Display;

beforeAll(async () => {
  setPorts({ picture: async () => bordered() });
  canvas = document.body.appendChild(document.createElement('canvas'));
  display = await startDisplay(canvas);
  // Asked for after the display has started, since the first call for a canvas settles the
  // attributes of its context. Later calls return that same context, so pixels are read from, and
  // spies are set on, what the renderer itself uses.
  gl = canvas.getContext('webgl2')!;
  stage.layout(720, 1280, 1);
  loader.texture('bordered.png').fill(bordered());
});

beforeEach(() => stage.removeChildren());

/** 30 px square, a blue border of 10 around red. */
function bordered() {
  const picture = new OffscreenCanvas(30, 30);
  const pen = picture.getContext('2d')!;
  pen.fillStyle = '#0000ff';
  pen.fillRect(0, 0, 30, 30);
  pen.fillStyle = '#ff0000';
  pen.fillRect(10, 10, 10, 10);
  return { width: 30, height: 30, source: picture.transferToImageBitmap() };
}

/** What the canvas shows: r red, g green, b blue, w white, - grey, . nothing. */
function seen(...points: [x: number, y: number][]): string {
  display.draw();
  const pixel = new Uint8Array(4);
  return points
    .map(([x, y]) => {
      // WebGL counts rows from the bottom, the stage from the top: row 0 is read at canvas.height
      // - 1.
      gl.readPixels(x, canvas.height - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      const [red, green, blue] = pixel;
      // Alpha is not looked at, so solid black counts as nothing too.
      if (Math.max(red, green, blue) < 10) return '.';
      if (Math.max(red, green, blue) - Math.min(red, green, blue) < 10) return red > 245 ? 'w' : '-';
      // A colour must outweigh the other two together to be r or g. All the rest becomes b, even
      // yellow, so scenes should keep to plain colours.
      return red > green + blue ? 'r' : green > red + blue ? 'g' : 'b';
    })
    .join('');
}

function picture(props: Partial<Picture> = {}): Picture {
  return stage.addChild(Object.assign(new Picture('bordered.png'), props));
}

/**
 * Not added to the stage: the caller makes it a child or a mask.
 */
function shape(draw: (drawing: Sprite['drawing']) => void, props: Partial<Sprite> = {}): Sprite {
  const node = Object.assign(new Sprite(), props);
  draw(node.drawing);
  return node;
}

test('pictures stretch between borders that keep their size, and are cut where there is no room', () => {
  const grid = { sizeGrid: '10,10,10,10', height: 30 };
  picture({ ...grid, width: 100 });
  // Two borders of 10 do not fit into 15: they are cut, no red is left between them, and x = 12 is
  // still blue.
  picture({ ...grid, width: 15, y: 40 });
  picture({ ...grid, width: 0, y: 80 });
  picture({ ...grid, width: 0.5, y: 120 });
  expect(seen([5, 15], [11, 15], [88, 15], [92, 15], [101, 15])).toBe('brrb.');
  expect(seen([5, 55], [12, 55], [16, 55])).toBe('bb.');
  expect(seen([0, 95], [1, 135])).toBe('..');
});

test('atlas frames stand where their trimmed margins leave them', () => {
  const frame = loader.texture('trimmed.png');
  // The red middle alone, standing 20 from the left in a frame of 40 by 20: it shows from x = 20
  // to 30 and y = 0 to 10. At a width of 80 the margin stretches as well, and red runs from 40 to
  // 60.
  frame.cut(loader.texture('bordered.png'), { page: 0, x: 10, y: 10, w: 10, h: 10, ox: 20, oy: 0, sw: 40, sh: 20 });
  picture({ skin: 'trimmed.png' });
  picture({ skin: 'trimmed.png', y: 100, width: 80 });
  expect(seen([15, 5], [25, 5], [35, 5], [25, 15])).toBe('.r..');
  expect(seen([35, 105], [50, 105], [65, 105])).toBe('.r.');
});

test('masks cut by shape and by alpha, in the coordinates of what they mask', () => {
  const disc = shape(drawing => drawing.circle(15, 15, 15, '#ffffff'));
  picture({ mask: disc });
  // The same disc serves a second picture and grows with it: the canvas point (50, 30) is (5, 15)
  // within the picture, blue as in the first one.
  picture({ mask: disc, x: 40, scaleX: 2, scaleY: 2 });
  expect(seen([1, 1], [5, 15], [15, 15], [43, 3], [50, 30], [70, 30])).toBe('.br.br');

  // This mask is solid from x = 15 to 45. At 17 it is blue itself, yet red is expected: only its
  // alpha counts. At 35 the mask is solid, but the masked picture has ended at 30.
  const soft = shape(drawing => drawing.picture('bordered.png', 15, 0));
  picture({ mask: soft, y: 100 });
  expect(seen([12, 115], [17, 115], [35, 115])).toBe('.r.');

  const mask = shape(drawing => drawing.rect(0, 0, 12, 30, '#ffffff'));
  picture({ mask, y: 200 });
  expect(seen([11, 215], [13, 215])).toBe('r.');
  // The masked picture itself stays the same here; a change in its mask alone must lead to a new
  // drawing.
  mask.drawing.clear().rect(12, 0, 18, 30, '#ffffff');
  expect(seen([11, 215], [13, 215])).toBe('.r');
});

test('clipping cuts all below a node, turned ones as well', () => {
  const half = stage.addChild(Object.assign(new Sprite(), { x: 300, width: 15, height: 300, clip: true }));
  // Stretched to 600, the picture is blue down to 200 and red down to 400. The clip ends it at x =
  // 315 and y = 300.
  half.addChild(new Picture('bordered.png')).height = 600;
  expect(seen([305, 150], [311, 150], [311, 250], [314, 299], [315, 299], [311, 301])).toBe('bbrr..');

  for (const rotation of [0, 45]) {
    const window = stage.addChild(Object.assign(new Sprite(), { x: 100, y: 100, width: 20, height: 20, clip: true, rotation }));
    window.addChild(new Picture('bordered.png')).width = 300;
  }
  // The turned one reaches below the corner of the upright one.
  expect(seen([105, 105], [119, 105], [121, 105], [100, 115], [100, 131], [85, 110])).toBe('bb.b..');
});

test('content may stand out a little at the sides along which it does not scroll', () => {
  const panel: ScrollPanel = stage.addChild(new ScrollPanel());
  Object.assign(panel, { x: 100, y: 100, width: 100, height: 100, vScrollBarSkin: '' });
  // Covers 80 to 110 both ways, so all four points lie on it. Standing out by 5 is let through on
  // one axis, by 15 it is cut.
  panel.addChild(Object.assign(new Picture('bordered.png'), { x: -20, y: -20 }));
  const places = [
    [105, 105],
    [95, 105],
    [85, 105],
    [105, 95],
  ] as [number, number][];
  expect(seen(...places)).toBe('bb..');
  panel.vScrollBarSkin = null;
  panel.hScrollBarSkin = '';
  expect(seen(...places)).toBe('b..b');
});

test('colour filters reach pictures, texts and shapes below, and add up', () => {
  const outer = stage.addChild(new Sprite());
  outer.gray = true;
  const inner = outer.addChild(Object.assign(new Picture('bordered.png'), { disabled: true }));
  inner.addChild(shape(drawing => drawing.rect(40, 0, 20, 20, '#00ff00')));
  const plain = picture({ y: 100 });
  expect(seen([15, 15], [45, 10], [15, 115])).toBe('--r');
  outer.gray = false;
  inner.disabled = false;
  // The first matrix swaps red and blue, the second is applied on top of it.
  plain.filters = [new ColourFilter('0,0,1,0,0, 0,1,0,0,0, 1,0,0,0,0, 0,0,0,1,0'), ColourFilter.dim];
  expect(seen([15, 15], [45, 10], [15, 115], [5, 115])).toBe('rgbr');
  // Drawn apart first, it is filtered once as well.
  plain.mask = shape(drawing => drawing.circle(15, 15, 15, '#ffffff'));
  // Filtered twice, red and blue would have changed back and this would read 'rb'.
  expect(seen([15, 115], [5, 115])).toBe('br');
});

test('order of drawing follows zOrder, then the child list; a hidden node and its children are not drawn', () => {
  const red = stage.addChild(shape(drawing => drawing.rect(0, 0, 20, 20, '#f00')));
  const green = stage.addChild(shape(drawing => drawing.rect(0, 0, 20, 20, '#0f0')));
  expect(seen([5, 5])).toBe('g');
  red.zOrder = 1;
  expect(seen([5, 5])).toBe('r');
  red.visible = false;
  expect(seen([5, 5])).toBe('g');
  // Just above 1 must still be solid: 1.02 times 255 is 260, which would wrap round to 4 in a
  // single byte.
  green.alpha = 1.02;
  expect(seen([5, 5])).toBe('g');
  green.alpha = 0;
  expect(seen([5, 5])).toBe('.');
});

test('text is drawn where it was measured, with its outline around it', () => {
  const label = stage.addChild(
    Object.assign(new Label('—'), { fontSize: 100, color: '#ff0000', stroke: 12, strokeColor: '#0000ff' }),
  );
  label.x = 50;
  const { width, height } = label;
  // Each pixel down the middle of the label, through dash and outline. Blended edges read as r, b
  // or nothing, so the pattern needs no other letters.
  const column = Array.from({ length: Math.round(height) }, (_, y): [number, number] => [50 + Math.round(width / 2), y]);
  expect(seen(...column)).toMatch(/^\.+b+r+b+\.+$/);
  label.text = '';
  expect(seen(...column)).toMatch(/^\.+$/);
});

test('a crowd of pictures and texts, grey or cut off or not, takes two calls at most', () => {
  for (let i = 0; i < 300; i++) {
    picture({ x: i, gray: i % 2 === 0 });
    // Pictures and texts alternate, and filters and clips change from node to node. None of this
    // may start a call of its own, or 600 nodes would need hundreds.
    stage.addChild(Object.assign(new Label(i), { disabled: i % 3 === 0, overflow: 'hidden', width: 20 }));
  }
  display.draw();
  expect(display.drawCalls).toBeLessThan(3);
});

test('only what differs from the last frame is drawn, and it looks as if all had been', () => {
  const ground = picture({ width: 400, height: 400 });
  const mover = stage.addChild(shape(drawing => drawing.rect(0, 0, 10, 10, '#00ff00'), { x: 200, y: 200 }));
  const shade = stage.addChild(shape(drawing => drawing.rect(0, 0, 400, 400, '#000000'), { alpha: 0.2 }));
  const masked = picture({ x: 500, mask: shape(drawing => drawing.circle(15, 15, 15, '#ffffff')) });
  const inner = masked.addChild(shape(drawing => drawing.rect(10, 10, 10, 10, '#00ff00')));
  // The distinct byte values in the row y = 205. A shade of 0.2 takes 255 down to about 204;
  // falling twice on a redrawn tile it would leave about 163, a value not there before.
  const level = () => {
    const pixels = new Uint8Array(400 * 4);
    gl.readPixels(0, canvas.height - 206, 400, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    return [...new Set(pixels)];
  };
  expect(seen([205, 205], [225, 205], [515, 15])).toBe('grg');
  const before = level();
  mover.x = 220;
  inner.visible = false;
  expect(seen([205, 205], [225, 205], [515, 15])).toBe('rgr');
  // Nowhere has the shade fallen twice.
  expect(level()).toEqual(before);
  display.draw();
  expect(display.drawCalls).toBe(0);
  shade.removeSelf();
  ground.removeSelf();
  expect(seen([205, 205], [225, 205], [515, 15])).toBe('.gr');
});

test('what a solid picture hides is not drawn, and is there when the picture goes or lets it through', () => {
  const hidden = stage.addChild(shape(drawing => drawing.rect(0, 0, 50, 50, '#00ff00'), { x: 200, y: 200 }));
  const lid = picture({ width: 400, height: 400 });
  expect(seen([205, 205])).toBe('r');
  hidden.x = 180;
  // The green moved, but only behind an opaque picture: no tile looks different, so no call is
  // made.
  display.draw();
  expect(display.drawCalls).toBe(0);
  lid.alpha = 0.1;
  expect(seen([185, 205], [245, 205])).toBe('gr');
  lid.alpha = 1;
  expect(seen([185, 205])).toBe('r');
  // The last row makes alpha 0. A filtered picture may not count as a lid, or the green behind it
  // would stay undrawn.
  lid.filters = [new ColourFilter('1,0,0,0,0, 0,1,0,0,0, 0,0,1,0,0, 0,0,0,0,0')];
  expect(seen([185, 205], [245, 205])).toBe('g.');
});

test('a released picture comes back when it is shown again', async () => {
  const texture = loader.texture('bordered.png');
  const node = picture();
  expect(seen([15, 15])).toBe('r');
  node.removeSelf();
  texture.release();
  expect(texture.loaded).toBe(false);
  stage.addChild(node);
  // The first drawing finds no pixels yet. The picture port set at the start delivers them again
  // later, and each poll draws once more until they are there.
  expect(seen([15, 15])).toBe('.');
  await expect.poll(() => seen([15, 15])).toBe('r');
});

test('a picture that became part of an atlas while its screen was closed is drawn from there', () => {
  const [own, atlas] = ['own.png', 'atlas.png'].map(address => loader.texture(address).fill(bordered()));
  const node = picture({ skin: 'own.png' });
  expect(seen([15, 15])).toBe('r');
  node.removeSelf();
  // From now on the picture is the 10 by 10 corner of the atlas, all blue. (15, 15), red before,
  // lies outside it.
  own.cut(atlas, { page: 0, x: 0, y: 0, w: 10, h: 10, ox: 0, oy: 0, sw: 10, sh: 10 });
  stage.addChild(node);
  expect(seen([5, 5], [15, 15])).toBe('b.');
});

test('all is drawn again after the WebGL context was lost', async () => {
  picture();
  stage.addChild(Object.assign(new Label('■'), { fontSize: 60, x: 100, color: '#00ff00' }));
  const before = seen([15, 15], [130, 45]);
  expect(before).toBe('rg');
  const context = gl.getExtension('WEBGL_lose_context')!;
  const restored = new Promise(done => canvas.addEventListener('webglcontextrestored', done));
  context.loseContext();
  // The context may be restored only once the event of its loss has been handled, and that comes
  // in a later task.
  await new Promise(done => setTimeout(done, 50));
  context.restoreContext();
  await restored;
  expect(seen([15, 15], [130, 45])).toBe(before);
});

test('opening and closing screens leaves nothing behind in the graphics memory', () => {
  const made = (['Texture', 'Buffer', 'Framebuffer', 'Renderbuffer', 'VertexArray'] as const).map(
    kind => [vi.spyOn(gl, `create${kind}`), vi.spyOn(gl, `delete${kind}`)] as const,
  );
  // Objects made less objects deleted since the spies were set.
  const held = () => made.reduce((sum, [make, drop]) => sum + make.mock.calls.length - drop.mock.calls.length, 0);
  const openAndClose = () => {
    const texture = loader.texture('screen.png');
    texture.fill(bordered());
    const screen = stage.addChild(new Sprite());
    screen.addChild(new Picture('screen.png')).mask = shape(drawing => drawing.circle(15, 15, 15, '#fff'));
    screen.addChild(new Label('12:34'));
    display.draw();
    screen.destroy();
    texture.release();
    display.draw();
  };
  // The first round makes what is kept for good and clears what earlier tests left. Only after it
  // must the balance stay the same.
  openAndClose();
  const first = held();
  for (let i = 0; i < 20; i++) openAndClose();
  expect(held()).toBe(first);
});

test('a layer that keeps still shows its pictures wherever it is moved, and what becomes of them', () => {
  picture({ width: 720, height: 1280 });
  const layer = stage.addChild(new StillLayer());
  const child = layer.addChild(shape(drawing => drawing.rect(0, 0, 20, 20, '#00ff00')));
  expect(seen([5, 5], [600, 5])).toBe('gb');
  layer.x = 30;
  expect(seen([5, 5], [35, 5])).toBe('bg');
  // Moving the layer leaves its content alone, but this changes it: green now has to show at 30 +
  // 100 = 130, and the blue ground at its old place.
  child.x = 100;
  expect(seen([35, 5], [135, 5])).toBe('bg');
  child.removeSelf();
  expect(seen([135, 5])).toBe('b');
});
