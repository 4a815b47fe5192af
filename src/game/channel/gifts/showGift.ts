import { type Button, Event, type Label, type Picture } from '../../../engine';
import type { ItemData } from '../../../net';
import type { Rewards } from '../../../ui';

interface GiftView {
  imgBanner: Picture;
  txtDesc: Label;
  rewards: Rewards;
  btnStep: Button;
  imgTaken: Picture;
}

/** What a host or publisher gives, and for what. */
interface Gift {
  /** One of those in `art.ts`. */
  picture: string;
  /** One sentence that says what is to be done. */
  text: string;
  items?: readonly ItemData[];
  label: string;
  act(): void;
  /** The stamp stands in place of the button. */
  isTaken?: boolean;
}

/** Fills a view with the layout of `GiftDialog.scene.tsx`. */
export function showGift(ui: GiftView, { picture, text, items = [], label, act, isTaken = false }: Gift): void {
  const { imgBanner, txtDesc, rewards, btnStep, imgTaken } = ui;
  imgBanner.skin = `res/image/com/channel/${picture}.jpg`;
  txtDesc.text = text;
  rewards.visible = items.length > 0;
  rewards.show(items, isTaken);
  btnStep.label = label;
  btnStep.visible = !isTaken;
  btnStep.offAll(Event.CLICK);
  btnStep.on(Event.CLICK, null, act);
  imgTaken.visible = isTaken;
}
