/*
 * Draws one floor of the tower and answers taps on it. The list calls setData whenever it fills a
 * row, and the two floor numbers kept there decide later what a tap does. Only the floor to fight
 * next carries the two animations, which the row owns and has to dispose of.
 */
import { CombatDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { CenterBroadcast, Widget } from '../../../ui';
import { features } from '../../features';

/** A floor of the timed climb. */
export class FLCtFloorItem extends view('huanjing/taiping/FLCtFloorItem', Widget) {
  static readonly TYPE1 = 1;

  private lv = 0;
  private tarLv = 0;
  private magic: Magic | null = null;
  private effectXuanwo: Magic | null = null;

  constructor() {
    super();
    this.magicPA.on(Event.CLICK, this, this.onClick);
    // A row taken off the stage gives up its animations; they come back only with the next
    // setData.
    this.on(Event.UNDISPLAY, this, this.dropEffects);
  }

  /** `tarLv` is the floor that the player has come to. */
  setData(_type: number, { lv }: { lv: number }, tarLv: number): void {
    this.lv = lv;
    this.tarLv = tarLv;
    // Rows are used again for other floors, so the animations of the former floor must go before
    // the early return below.
    this.dropEffects();
    this.txtFloor.text = LangManager.getLangArg('第{1}层', [lv]);
    this.imgLock.visible = lv > tarLv;
    if (lv !== tarLv) return;
    const { width, height } = this.magicPA;
    // Placed from the middle of the box: at 200 by 130 this one stands at (100, 85) and the next
    // at (100, 25).
    this.effectXuanwo = Utils.playMagic(this.magicPA, width / 2, height / 2 + 20, '10221', 'idle', true);
    this.magic = Utils.playMagic(this.magicPA, width / 2, height / 2 - 40, 10051, undefined, true);
  }

  private dropEffects(): void {
    this.magic?.dispose();
    this.effectXuanwo?.dispose();
    this.magic = null;
    this.effectXuanwo = null;
  }

  private onClick(): void {
    const { lv, tarLv } = this;
    // The floor travels as text and comes back to the server as the fight's param. Until the team
    // panel has been registered, the tap does nothing.
    if (lv === tarLv) features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE60, String(lv));
    else if (lv > tarLv) CenterBroadcast.show(LangManager.getLang('当前关卡未开启'));
    else if (lv < tarLv - 1) CenterBroadcast.show(LangManager.getLang('已通关'));
  }
}

registerNode('huanjing/taiping/FLCtFloorItem', FLCtFloorItem);

declare global {
  interface SceneClasses {
    'huanjing/taiping/FLCtFloorItem': FLCtFloorItem;
  }
}
