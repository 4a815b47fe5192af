/*
 * Draws one hero's card in the handbook and animates the orbs he has to give. setData fills the
 * card from a HeroBook entry, with piecesOf deciding what the player's fragments allow. The
 * flights work on temporary copies in the mask layer, so the card's own orbs only mark where they
 * start.
 */
import { Global, Utils } from '../../core';
import { Ease, Event, Picture, type Point, registerNode, stage, Tween, view } from '../../engine';
import type { HeroBook } from '../../net';
import { BagData, HeroStars, signals, Widget } from '../../ui';

const ORB = 'res/image/com/grid/xinghun.png';
const SMALL = 0.2;
const FLIGHT = 250;
const APART = 100;
const TOGETHER = 500;
const DEEP = 15;
const BOB = 2000;

/** What the player's fragments of a hero are good for right now. */
export function piecesOf({ itemList: [needed], hero: { isget } }: HeroBook) {
  // An empty itemList means no further star can be bought: need is then 0, and all three flags are
  // false whatever the bag holds. With 60 pieces of 50 needed, a hero already owned can rise and
  // one not owned can be activated.
  const have = needed ? BagData.getCountByID(needed.id) : 0;
  const need = needed?.cnt ?? 0;
  const enough = need > 0 && have >= need;
  return { have, need, enough, canActivate: !isget && enough, canRise: isget > 0 && enough };
}

/** The card of a hero in the handbook. */
export class HeroBookGrid extends view('heroSystem/HeroBookGrid', Widget) {
  data: HeroBook | null = null;
  private readonly stars = this.boxStar.addChild(new HeroStars());

  constructor() {
    super();
    this.stars.setSpace(8);
    this.on(Event.DISPLAY, this, this.bob);
  }

  setData(entry: HeroBook): void {
    this.data = entry;
    const { hero, getExp } = entry;
    const { have, need, enough, canActivate, canRise } = piecesOf(entry);
    Utils.loadImage(this.imgIcon, `res/image/com/heroImg/${hero.body}.png`);
    Utils.loadImage(this.imgBg, `res/image/com/grid/image_heroKuang_${hero.rating}.png`);
    this.imgRare.visible = hero.rating === 4;
    this.txtName.text = hero.name;
    this.stars.setCount(hero.star, 0.6);
    this.txtCnt.text = need > 0 ? `${have}/${need}` : '已满星';
    this.txtCnt.color = enough ? signals().good : '#4a2c1a';
    this.barCnt.value = need > 0 ? Math.min(have / need, 1) : 1;
    this.imgCanGet.visible = getExp > 0;
    this.txtCanGetNum.text = `+${getExp}`;
    // Waiting experience comes first: the tag for a new star stays hidden until it has been
    // collected.
    this.imgCanUpStar.visible = canRise && getExp === 0;
    this.imgCanActive.visible = canActivate;
    this.box.gray = !hero.isget;
    this.boxCnt.gray = !hero.isget && have === 0;
    this.showOrbs();
  }

  /** What he brings goes to the target, star by star. */
  flyOrbs(target: Point, done: () => void): void {
    const flying = this.orbs.slice(0, this.expCnt);
    flying.forEach((orb, i) => {
      // The flights last equally long and start 100 apart, so the last orb also lands last. Three
      // orbs land at 250, 350 and 450, and only then do the card's orbs return and done run.
      const isLast = i === flying.length - 1;
      fly(orb, target, FLIGHT, i * APART, () => {
        if (!isLast) return;
        this.showOrbs();
        done();
      });
      orb.visible = false;
    });
  }

  flyOne(target: Point): void {
    fly(this.orb0, target, TOGETHER);
  }

  private get orbs(): Picture[] {
    return [this.orb0, this.orb1, this.orb2, this.orb3, this.orb4];
  }

  private get expCnt(): number {
    const { rating } = this.data!.hero;
    // Ratings 1 to 4 show as many orbs, 5 shows four, and anything else shows five. The count is
    // never 0, which flyOrbs needs, as done would otherwise never be called.
    return rating >= 1 && rating <= 5 ? Math.min(rating, 4) : 5;
  }

  private showOrbs(): void {
    this.orbs.forEach((orb, i) => {
      orb.visible = i < this.expCnt;
    });
  }

  private bob(): void {
    const { boxGain } = this;
    // Ends a swing still running, so that showing the card again does not start a second chain.
    // Each swing starts the next until the card has left the stage.
    Tween.clearAll(boxGain);
    if (this.onStage) Tween.to(boxGain, { y: boxGain.y === 0 ? DEEP : 0 }, BOB, Ease.linear, () => this.bob());
  }
}

function fly(from: Picture, target: Point, duration: number, delay = 0, done = () => {}): void {
  const { x, y } = Utils.getChildPos(from, stage);
  const orb = Global.maskLayer.addChild(Object.assign(new Picture(ORB), { x, y, mouseEnabled: false }));
  // The arrow looks arrive up only when the flight ends. Passing arrive itself would throw here,
  // because the constant is declared further down.
  Tween.to(orb, { x: target.x, y: target.y, scaleX: SMALL, scaleY: SMALL }, duration, Ease.linear, () => arrive(), delay);
  const arrive = () => {
    orb.destroy();
    done();
  };
}

registerNode('heroSystem/HeroBookGrid', HeroBookGrid);

declare global {
  interface SceneClasses {
    'heroSystem/HeroBookGrid': HeroBookGrid;
  }
}
