import { WebGLRenderer } from 'pixi.js';
import { runFrame } from '../clock';
import { Event } from '../event';
import { Matrix } from '../geometry';
import { Skeleton } from '../skeleton/skeleton';
import { stage } from '../stage';
import { fonts } from '../text/fonts';
import { TextNode } from '../text/textNode';
import { Batch } from './batch';
import { listenToInput } from './browserInput';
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

/** Shows the stage on a canvas, and keeps the game running. */
export async function startDisplay(canvas: HTMLCanvasElement): Promise<Display> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    antialias: devicePixelRatio < 2,
    // iOS may forget what the canvas shows while nothing new is drawn.
    preserveDrawingBuffer: isIOS(),
    skipExtensionImports: true,
    gcActive: false,
  });
  const quads = new QuadRenderer(renderer);
  const batch = new Batch(renderer.limits.maxBatchableTextures, renderer.context.supports.msaa);
  const painter = new Painter(batch);
  const toCanvas = new Matrix();

  const display = {
    drawCalls: 0,
    draw() {
      frame.wanted = false;
      glyphs.dropIfFull();
      batch.begin({ x: 0, y: 0, width: canvas.width, height: canvas.height });
      painter.paint(stage, toCanvas, 1);
      for (const page of glyphs.pages) page.flush();
      display.drawCalls = quads.draw(batch);
      letGoOfUndrawn();
    },
  };

  const fit = () => {
    frame.scale = toCanvas.a = toCanvas.d = stage.canvasScale * stage.pixelRatio;
    frame.wanted = true;
    renderer.resize(Math.round(stage.width * frame.scale), Math.round(stage.height * frame.scale));
    const width = canvas.width / stage.pixelRatio;
    const height = canvas.height / stage.pixelRatio;
    Object.assign(canvas.style, {
      position: 'absolute',
      width: `${width}px`,
      height: `${height}px`,
      left: `${(stage.browserWidth - width) / 2}px`,
      top: `${(stage.browserHeight - height) / 2}px`,
    });
  };
  const layOut = () => {
    // A phone's keyboard takes height from the page: the stage stays as it is behind it.
    const keyboard = stage.focus !== null && innerWidth === stage.browserWidth;
    if (!keyboard) stage.layout(innerWidth, innerHeight, devicePixelRatio);
  };
  stage.hook(Event.RESIZE, display, fit);
  addEventListener('resize', layOut);
  layOut();

  const renewTexts = () => {
    glyphs.drop();
    frame.wanted = true;
  };
  fonts.hook(Event.CHANGE, display, renewTexts);
  canvas.addEventListener('webglcontextrestored', renewTexts);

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
  requestAnimationFrame(onFrame);
  return display;
}

function isIOS(): boolean {
  return /iPhone|iPad|iPod/.test(navigator.userAgent) || (navigator.userAgent.includes('Mac') && navigator.maxTouchPoints > 1);
}
