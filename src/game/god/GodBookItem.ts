import { LangManager, Utils } from '../../core';
import { Event, registerNode, timer, view } from '../../engine';
import type { PetInfo, PetTujian } from '../../net';
import { type Figure, Widget } from '../../ui';
import { GodAttrTipPanel } from './GodAttrTipPanel';
import { attrsText, isActive, levelOf, nameOf, ownedOf } from './sets';

const slots = [1, 2, 3, 4, 5] as const;
/** In frames. By then a figure has taken its pose. Gods that the player does not have are frozen in it. */
const POSED = 10;

/** Gods who belong together, and what they bring. */
export class GodBookItem extends view('god/GodBookItem', Widget) {
  setData(set: PetTujian): void {
    const { txtName, txtAttrs, txtHint, txtLv, btnInfo } = this;
    const level = levelOf(set);
    const active = isActive(set);
    txtName.text = nameOf(set);
    slots.forEach((slot, i) => {
      this[`boxGod${slot}`].visible = i < set.petList.length;
      if (i < set.petList.length) this.drawGod(slot, set.petList[i]);
    });
    txtAttrs.text = attrsText(set.petAttr[level]?.attrs ?? []);
    txtAttrs.color = active ? '#2f7a52' : '#7b6a5a';
    txtHint.visible = !active;
    txtHint.innerHTML = LangManager.getLangArg("集齐此图鉴神仙后激活<span color='#e76969'>({1}/{2})</span>", [
      ownedOf(set),
      set.petList.length,
    ]);
    txtLv.text = active ? LangManager.getLangArg('{1}级', [level + 1]) : '';
    btnInfo.on(Event.CLICK, GodAttrTipPanel.instance, GodAttrTipPanel.instance.show, [set, level]);
  }

  private drawGod(slot: (typeof slots)[number], { rare, body, status, name, star }: PetInfo): void {
    const figure = this[`figure${slot}`];
    const stars = this[`stars${slot}`];
    const isOwned = status === 1;
    Utils.loadImage(this[`imgRare${slot}`], `res/image/com/god/niche${rare}.png`);
    figure.body = body;
    figure.play('stand');
    this[`boxFigure${slot}`].gray = !isOwned;
    timer.clearAll(figure);
    if (!isOwned) timer.frameOnce(POSED, figure, pose, [figure]);
    this[`txtGod${slot}`].text = LangManager.getLang(name);
    stars.setCount(star, 0.6);
    stars.visible = isOwned;
  }
}

/** Its drawing may still be on its way. One that is stopped would only begin anew. */
function pose(figure: Figure): void {
  if (figure.role?.skeleton) figure.role.skeleton.pause();
  else if (figure.role) timer.frameOnce(POSED, figure, pose, [figure]);
}

registerNode('god/GodBookItem', GodBookItem);

declare global {
  interface SceneClasses {
    'god/GodBookItem': GodBookItem;
  }
}
