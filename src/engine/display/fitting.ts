import { Event } from '../event';
import { stage } from '../stage';
import { frame } from './frame';

/** Keeps the stage as large as the browser lets it be, in the middle of the page. */
export function keepFitted(canvas: HTMLCanvasElement, resize: (width: number, height: number) => void): void {
  stage.hook(Event.RESIZE, canvas, () => {
    const { browserWidth, browserHeight, pixelRatio } = stage;
    frame.scale = Math.fround(stage.canvasScale * pixelRatio);
    frame.wanted = true;
    resize(Math.round(stage.width * frame.scale), Math.round(stage.height * frame.scale));
    // In whole pixels of the screen, or the browser would blur it.
    const middle = (room: number, pixels: number) => `${Math.round((room * pixelRatio - pixels) / 2) / pixelRatio}px`;
    Object.assign(canvas.style, {
      position: 'absolute',
      width: `${canvas.width / pixelRatio}px`,
      height: `${canvas.height / pixelRatio}px`,
      left: middle(browserWidth, canvas.width),
      top: middle(browserHeight, canvas.height),
    });
  });
  const layOut = () => {
    // A phone's keyboard takes height from the page: the stage stays as it is behind it.
    const keyboard = stage.focus !== null && innerWidth === stage.browserWidth;
    if (!keyboard) stage.layout(innerWidth, innerHeight, devicePixelRatio);
  };
  addEventListener('resize', layOut);
  layOut();
}
