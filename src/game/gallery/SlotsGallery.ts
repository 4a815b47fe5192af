/*
 * Shows gear slots in their various states, a strip of heroes and three line-ups. Strip and pager
 * drive each other: an arrow makes the strip show another index, and a change in the strip runs
 * choose, which writes the name and tells the pager the new position.
 */
import { Event, view } from '../../engine';
import type { HeroSimple } from '../../net';
import { Pager, Panel } from '../../ui';
import { hero, item } from './records';

const heroes = Array.from({ length: 13 }, (_, i) =>
  hero({ index: i, name: `武将${i + 1}`, icon: 200012 + i, job: (i % 4) + 1, rating: i % 5 }),
);

/** Places for gear, the strip of heroes with paging arrows, line-ups. */
export class SlotsGallery extends Panel {
  static readonly instance = new SlotsGallery();
  uiClass = view('gallery/SlotsGallery');

  private pager!: Pager;

  override onFirst(): void {
    this.setFull();
    const { strip, btnLeft, btnRight } = this.ui;
    this.pager = new Pager(btnLeft, btnRight, index => strip.show(heroes, index));
    strip.dotOf = ({ index }) => index === 3;
    strip.on(Event.CHANGE, this, this.choose);
  }

  override onShow(): void {
    const { slot0, slot1, slot2, slot3, slot4, strip, team, own, foe } = this.ui;
    slot0.setSlot(item({ icon: 21501 }), { chosen: true });
    slot1.setSlot(item({ icon: 22601, rare: 6 }), { dot: true });
    slot2.setSlot(null, { dot: true });
    slot3.setSlot(null, { hint: 'res/image/com/grid/image_equip3.png' });
    slot4.setSlot(null, { locked: '5星解锁' });
    strip.show(heroes, 6);
    // The null keeps the fifth place empty, so heroes[5] stands in the sixth.
    for (const each of [team, own, foe]) each.show([...heroes.slice(0, 4), null, heroes[5]]);
  }

  private choose(chosen: HeroSimple): void {
    this.ui.txtHero.text = chosen.name;
    // indexOf compares by identity, so the strip has to hand back the very object from `heroes`; a
    // copy would give -1.
    this.pager.set(heroes.indexOf(chosen), heroes.length);
  }
}
