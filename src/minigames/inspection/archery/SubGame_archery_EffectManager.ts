/*
 * Draws the short-lived pictures and words over the field: a burst where an arrow lands, damage
 * numbers, the boss message and the plate for a treasure. The burst follows `Evt_MonsterHit`,
 * while monsters call the other methods directly. Each effect is a new child of the owner and
 * destroys itself when its animation or last tween ends. `bars` is the exception: it stays, and
 * monsters hang their health bars into it.
 */
import { Component, Ease, Event, Label, registerComponent, Skeleton, Sprite, Tween } from '../../../engine';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { type Place3D, placeAt, worldToScreen } from './SubGame_Coordinate3D';

const address = 'res/image/com/subGame/subGame_archery/spineboy/SoldierDie_1.sk';

/** What is seen over the field for a moment. */
export class SubGame_archery_EffectManager extends Component {
  /** Of the monsters' health, behind all effects. */
  readonly bars = new Sprite();

  override onAwake(): void {
    this.owner.addChild(this.bars);
  }

  override onEnable(): void {
    sys.EventNode.on(sys.Evt_MonsterHit, this, this.onMonsterHit);
  }

  override onDisable(): void {
    sys.EventNode.offOwner(this);
  }

  private onMonsterHit({ position }: { position: Place3D }): void {
    this.playHitEffect(position);
  }

  clearAllEffects(): void {
    // Walks over a copy, since destroying a child changes the list of children. `bars` is spared
    // because living monsters still have their health bars in it.
    for (const effect of [...this.owner.children]) if (effect !== this.bars) effect.destroy();
  }

  playHitEffect(place: Place3D): void {
    const effect = this.owner.addChild(new Skeleton(address));
    const scale = placeAt(effect, place);
    effect.scaleX = effect.scaleY = scale;
    effect.once(Event.STOPPED, effect, effect.destroy);
    effect.play(0, false);
  }

  showDamage(place: Place3D, damage: number, isCritical: boolean): void {
    const text = this.write(`-${damage}`, isCritical ? 28 : 24, isCritical ? '#FF0000' : '#FF6655');
    const { x, y } = worldToScreen(place);
    // Scattered so that numbers from several arrows don't cover each other: with x at 300 the text
    // lands between 290 and 310, and 20 to 40 above the place.
    text.x = x + 10 - 20 * Math.random();
    text.y = y - 20 - 20 * Math.random();
    Tween.to(text, { scaleX: 1.5, scaleY: 1.5 }, 300, Ease.backOut);
    Tween.to(text, { y: text.y - 30 - 20 * Math.random() }, 800, Ease.backOut, () => text.destroy());
  }

  showBossKill(place: Place3D): void {
    const text = this.write('Boss击杀!', 30, '#FF0000');
    placeAt(text, place);
    text.y -= 80;
    Tween.from(text, { scaleX: 1.5, scaleY: 1.5 }, 400, Ease.backOut);
    Tween.to(text, { y: text.y - 60, alpha: 0 }, 1200, Ease.quadIn, () => text.destroy());
  }

  /** The name of what a treasure gave, on a plate that stays a while, and within the screen. */
  showTreasure(place: Place3D, name: string): void {
    const popup = this.owner.addChild(new Sprite());
    placeAt(popup, place);
    // The plate reaches 30 above its middle, so at 60 its upper edge is still 30 below the top.
    popup.y = Math.max(popup.y - 100, 60);
    // `write` hangs the label on the owner; here it moves onto the plate, to fade and shrink with
    // it.
    const text = popup.addChild(this.write(name, 26, '#FFD700'));
    const half = text.width / 2 + 20;
    popup.drawing.rect(-half, -30, 2 * half, 60, '#000000cc', '#FFD700', 2, 12);
    // Keeps 10 free at either side: a text 160 wide gives a half of 100, so on an owner 750 wide x
    // stays between 110 and 640.
    popup.x = Math.min(Math.max(popup.x, half + 10), this.owner.width - half - 10);
    const leave = () =>
      Tween.to(popup, { y: popup.y - 80, alpha: 0, scaleX: 0.8, scaleY: 0.8 }, 500, Ease.sineOut, () => popup.destroy(), 1700);
    // `leave` waits for the end of this tween, as both change alpha and scale.
    Tween.from(popup, { alpha: 0, scaleX: 0.5, scaleY: 0.5 }, 300, Ease.backOut, leave);
  }

  /**
   * Anchored in its middle, so it grows about its centre. The caller has to place it and see to
   * its end.
   */
  private write(words: string, size: number, color: string): Label {
    const text = this.owner.addChild(new Label(words));
    text.fontSize = size;
    text.color = color;
    text.bold = true;
    text.stroke = 4;
    text.strokeColor = '#000000';
    text.anchorX = 0.5;
    text.anchorY = 0.5;
    return text;
  }
}

registerComponent('SubGame_archery_EffectManager', SubGame_archery_EffectManager);

declare global {
  interface SceneComponents {
    SubGame_archery_EffectManager: SubGame_archery_EffectManager;
  }
}
