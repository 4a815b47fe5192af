/*
 * Plays the announcement of a great skill and reports back when it is over. show starts the two
 * effects and slides the portrait in; the name follows letter by letter, and after LASTS finish
 * cleans up and calls onOver. dispose stops everything without that call. The pictures and letters
 * are kept, so one object can serve one announcement after another.
 */
import { GameUnit, Global, LangManager, type Magic, Utils } from '../../core';
import { Ease, type Label, Picture, Sprite, Tween, timer } from '../../engine';
import { LoadResImage } from './LoadResImage';

/** Whatever the pace of the battle. */
export const LASTS = 1000;
/**
 * In degrees. It sets both the tilt of the letters and the rise of the line they stand on.
 */
const SLANT = 7;
const FIRST_SIZE = 68;
const SIZE = 52;

export const portraitOf = ({ bodyID }: GameUnit) => `res/image/com/battleSkillHero/${bodyID}.png`;

/** Announces a great skill: its hero slides in, and its name flies in after him, letter by letter. */
export class HeroFrightShow extends Sprite {
  dy = 0;
  private readonly spEffB = this.addChild(new Sprite());
  private readonly bg = this.addChild(new Picture());
  private readonly portrait = this.addChild(new Picture('res/image/com/common/blank.png'));
  /**
   * Grows to the longest name shown so far; shorter names use the first letters and leave the rest
   * hidden.
   */
  private readonly textList: Label[] = [];
  private magicB: Magic | null = null;
  private magicF: Magic | null = null;
  private onOver: (() => void) | null = null;

  static initFont(): void {}

  static getShowFont(): boolean {
    return LangManager.checkChinese() || LangManager.checkTWCN();
  }

  constructor() {
    super();
    this.bg.width = Global.STAGE_WIGTH;
    this.bg.height = Global.STAGE_HEIGHT;
    // The y of the portrait is that of its lower edge, whatever the height of the picture.
    this.portrait.anchorY = 1;
    // The same picture node shows many heroes, so each portrait has to be remembered for release
    // and not just the first.
    this.portrait.addComponent(LoadResImage).isChangeEvent = true;
    this.setDY();
  }

  /**
   * Half the difference between visible and stage height. With 1480 against 1280, dy is 100 and
   * the portrait rests at y 813. It has to be called again when the sight height changes.
   */
  setDY(): void {
    this.dy = (Global.SIGHT_HEIGHT - Global.STAGE_HEIGHT) / 2;
    Object.assign(this.portrait, this.rest());
  }

  private rest() {
    return { x: 70, y: 713 + this.dy };
  }

  show(hero: GameUnit, _offX: number, _offY: number, skillName: string, onOver: () => void): void {
    const play = (parent: Sprite, name: string) =>
      Utils.playMagic(parent, 355, 640 + this.dy, name, undefined, true, 1, 1, false, GameUnit.TYPE_SKILL);
    this.magicB = play(this.spEffB, 'Skill_B');
    this.magicF = play(this, 'Skill_F');
    this.alpha = 1;
    Utils.loadImage(this.portrait, portraitOf(hero));
    this.portrait.x = 755;
    this.portrait.y = 562 + this.dy;
    // The name starts only when the portrait has arrived, after about 133 ms.
    Tween.to(this.portrait, this.rest(), 133.3, Ease.quadOut, () => this.flyName(skillName));
    this.onOver = onOver;
    timer.once(LASTS, this, this.finish);
  }

  /** Makes way for the next one: whoever is shown strikes now. */
  finish(): void {
    // dispose clears the field, so the callback is taken out first. It is called last, when this
    // object is free to show the next skill.
    const { onOver } = this;
    this.dispose();
    onOver?.();
  }

  dispose(): void {
    // A tween left running would start the next stage of a letter after the announcement has gone.
    for (const node of [this, this.portrait, ...this.textList]) Tween.clearAll(node);
    timer.clearAll(this);
    this.onOver = null;
    this.magicB?.dispose();
    this.magicF?.dispose();
    this.magicB = this.magicF = null;
    for (const letter of this.textList) letter.visible = false;
    this.removeSelf();
  }

  private flyName(name: string): void {
    if (!HeroFrightShow.getShowFont()) return;
    let x = 286;
    let y = 614 + this.dy;
    // Spreading the string splits it by code points, so a rare character made of two units stays
    // whole.
    [...LangManager.getLang(name)].forEach((character, i) => {
      // The larger first letter needs more room. After it each step goes 52 right and 6 up, as 52
      // * tan(7°) is about 6.4. With dy 0 the letters stand at 286/614, 359/620, 411/614 and
      // 463/608.
      if (i === 1) [x, y] = [x + 73, y + 6];
      else if (i > 1) [x, y] = [x + SIZE, y - Math.round(SIZE * Math.tan((SLANT * Math.PI) / 180))];
      this.flyLetter(i, character, x, y);
    });
  }

  private flyLetter(i: number, character: string, x: number, y: number): void {
    const letter = (this.textList[i] ??= this.addChild(newLetter()));
    letter.text = character;
    letter.fontSize = i === 0 ? FIRST_SIZE : SIZE;
    letter.visible = true;
    letter.x = 720;
    letter.y = 780 + this.dy;
    letter.scaleX = 2.5;
    letter.scaleY = 2.5;
    const to = (end: Record<string, number>, ms: number, delay = 0, then?: () => void) =>
      Tween.to(letter, end, ms, Ease.quartOut, then, delay);
    const settle = () => to({ y, scaleX: 1, scaleY: 1 }, 66);
    // Each letter starts 100 ms after the one before, lands 15 too low, swings 15 too high and
    // then settles: 199 ms in all. With the portrait's 133 ms, the seventh letter settles at about
    // 932 ms; an eighth would be cut off by LASTS.
    to({ x, y: y + 15, scaleX: 0.98, scaleY: 0.98 }, 100, 100 * i, () => to({ y: y - 15 }, 33, 0, settle));
  }
}

function newLetter(): Label {
  const letter = Utils.getNewText(1);
  return Object.assign(letter, { color: '#ffffff', stroke: 5, strokeColor: '#555093', rotation: -SLANT, zOrder: 1 });
}
