import { Action, GameUnit } from '../../core';
import { type Sprite, view } from '../../engine';
import { Panel } from '../../ui';

const { TYPE_ROLE_UI: ROLE, TYPE_MAGIC: EFFECT } = GameUnit;
const GENERAL = '203012';

const figures: [type: number, body: string, action: string][] = [
  [EFFECT, '2001', Action.DEFAULT],
  [EFFECT, 'lieyan', Action.DEFAULT],
  [EFFECT, 'bingdong', Action.DEFAULT],
  [EFFECT, 'buff_tuteng', Action.DEFAULT],
  [EFFECT, 'xuanyun', Action.DEFAULT],
  [ROLE, GENERAL, Action.STAND],
  [ROLE, GENERAL, Action.RUN],
  [ROLE, GENERAL, Action.ATTACT1],
  [ROLE, GENERAL, Action.SKILL1],
  [ROLE, GENERAL, Action.HIT],
  [ROLE, '400012', Action.STAND],
  [ROLE, '800001', Action.STAND],
  [ROLE, '810001', Action.STAND],
  [ROLE, '900012', Action.STAND],
  [EFFECT, 'mount/baima', Action.STAND],
  [ROLE, '190006', Action.ATTACT1],
  [ROLE, '290006', Action.ATTACT1],
  [ROLE, '390006', Action.RUN],
  [ROLE, '490006', Action.ATTACT1],
  [ROLE, '90003', Action.STAND],
];

/** Generals in all that they do, soldiers, beasts and effects. */
export class FiguresGallery extends Panel {
  static readonly instance = new FiguresGallery();
  uiClass = view('gallery/FiguresGallery');

  override onFirst(): void {
    this.setFull();
    figures.forEach(([type, body, action], i) => {
      const place = this.ui.childNamed(`place${i}`) as Sprite;
      const figure = place.addChild(Object.assign(new GameUnit(), { type, body, action, x: 70, y: 190 }));
      figure.setScale(0.56);
      figure.showShadow();
      figure.show();
    });
  }
}
