/*
 * Shows a short opening scene and leads on to the puzzle. Each time it opens, it builds the
 * figures anew from the cast list, fades the background in and then lets the first group run to
 * their places. Hiding destroys the figures, and the skip button closes the scene before it opens
 * the game.
 */
import { Action, MySoundManager } from '../../core';
import { Event, Tween, view } from '../../engine';
import { Figure, LoadingPanel, Panel } from '../../ui';
import { HRDGamePanel } from './HRDGamePanel';

/** Who stands where. The first three come running in. */
const cast = [
  { body: 105034, x: 280, y: 1050 },
  { body: 205011, x: 180, y: 900 },
  { body: 205012, x: 180, y: 1200 },
  { body: 305011, x: 510, y: 1050 },
  { body: 305012, x: 610, y: 900 },
  { body: 305008, x: 610, y: 1200 },
];
const RUNNERS = 3;
const RUN = { way: 450, ms: 3000 };

/** The opening scene of the sliding blocks: the leader and his men meet those who bar their way. */
export class HRDLoadPanel extends Panel {
  static readonly instance = new HRDLoadPanel();
  uiClass = view('hrdGame/HRDLoadPanel');
  override res = ['hrdGame'];

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    MySoundManager.stopSound(false);
    this.ui.btnSkip.on(Event.CLICK, this, this.onSkip);
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    const { bg, boxRole } = this.ui;
    const figures = cast.map(({ body, x, y }, i) => {
      const figure = new Figure();
      figure.body = body;
      figure.mirrored = i >= RUNNERS;
      // Runners start 450 px left of their place, the first at 280 - 450 = -170, and the same way
      // is added later to bring them back to 280.
      figure.x = i < RUNNERS ? x - RUN.way : x;
      figure.y = y;
      // Who stands lower is nearer.
      figure.zOrder = y;
      return boxRole.addChild(figure);
    });
    bg.alpha = 0;
    Tween.to(bg, { alpha: 1 }, 500, null, () => {
      for (const figure of figures.slice(0, RUNNERS)) {
        figure.play(Action.RUN);
        Tween.to(figure, { x: figure.x + RUN.way }, RUN.ms, null, () => figure.play(Action.STAND));
      }
    });
  }

  override onHide(): void {
    const { bg, boxRole } = this.ui;
    // Stops a fade still under way, whose end would set figures running that are destroyed next.
    Tween.clearAll(bg);
    // Goes through a copy, as destroying a figure can change the list of children.
    for (const figure of [...boxRole.children]) figure.destroy();
  }

  private onSkip(): void {
    this.close();
    HRDGamePanel.instance.show();
  }
}
