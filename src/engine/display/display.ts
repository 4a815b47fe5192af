import { WebGLRenderer } from 'pixi.js';
import { Event } from '../event';
import { runFrame } from '../frameLoop';
import { Matrix } from '../geometry';
import { Skeleton } from '../skeleton/skeleton';
import { stage } from '../stage';
import { fonts } from '../text/fonts';
import { TextNode } from '../text/textNode';
import { Batch } from './batch';
import { listenToInput } from './browserInput';
import { keepFitted } from './fitting';
import { frame } from './frame';
import { glyphs } from './glyphs';
import { drawWith } from './ink';
import { Painter } from './painter';
import { QuadRenderer } from './quadRenderer';
import { SkeletonInk } from './skeletonInk';
import { offerTextField } from './textField';
import { TextInk } from './textInk';
import { letGoOfUndrawn } from './uploads';

drawWith(TextNode, node => new TextInk(node));
drawWith(Skeleton, node => new SkeletonInk(node));

export interface Display {
  /** Draws the stage as it is now. */
  draw(): void;
  /** Of the last drawing. */
  readonly drawCalls: number;
}

/** Shows the stage on a canvas, and keeps the game running, unless the caller does both by hand. */
export async function startDisplay(canvas: HTMLCanvasElement, running = true): Promise<Display> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    // Until the stage covers it, the page shows its own picture.
    backgroundAlpha: 0,
    // Only what changes is drawn.
    preserveDrawingBuffer: true,
    skipExtensionImports: true,
    gcActive: false,
  });
  const quads = new QuadRenderer(renderer);
  const batch = new Batch();
  const painter = new Painter(batch);

  const display = {
    drawCalls: 0,
    draw() {
      frame.wanted = false;
      glyphs.dropIfFull();
      batch.begin({ x: 0, y: 0, width: canvas.width, height: canvas.height });
      painter.paint(stage, new Matrix(frame.scale, 0, 0, frame.scale), 1);
      for (const page of glyphs.pages) page.flush();
      display.drawCalls = quads.draw(batch);
      painter.letGoOfUnseen();
      letGoOfUndrawn();
    },
  };

  keepFitted(canvas, (width, height) => {
    renderer.resize(width, height);
    quads.forget();
  });

  const renewTexts = () => {
    glyphs.drop();
    frame.wanted = true;
  };
  fonts.hook(Event.CHANGE, display, renewTexts);
  canvas.addEventListener('webglcontextrestored', () => {
    quads.forget();
    painter.forget();
    renewTexts();
  });

  addEventListener('focus', () => stage.emit(Event.FOCUS));
  document.addEventListener('visibilitychange', () => {
    stage.pageVisible = !document.hidden;
    frame.wanted = true;
  });
  listenToInput(canvas);
  const followInput = offerTextField(canvas);

  const onFrame = (now: number) => {
    requestAnimationFrame(onFrame);
    runFrame(now);
    // The canvas keeps what it shows: a still picture costs nothing.
    const changed = stage.takeChanges().length > 0;
    frame.wanted ||= changed;
    if (!frame.wanted || renderer.context.isLost) return;
    display.draw();
    followInput();
  };
  if (running) requestAnimationFrame(onFrame);
  return display;
}
