/*
 * Shows a row of talents and turns taps into requests. setData stores the row and draws what
 * depends on its status, then focus draws the option that is described, with its button. Taps use
 * the stored data, so setData has to run before the first one. While no option works a tap only
 * moves the focus; once one does, the focus stays on it.
 */
import { LangManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { Msg, type TianfuNet } from '../../../net';
import { setKind, Widget } from '../../../ui';

/**
 * Any status other than these two means that the row can be unlocked now.
 */
const LOCKED = 0;
const OPEN = 1;

const options = [1, 2, 3] as const;

/** A row of talents: of its three options one works. */
export class HeroTalentItem extends view('heroSystem/talent/HeroTalentItem', Widget) {
  private data!: TianfuNet;
  private heroIndex = 0;

  constructor() {
    super();
    for (const option of options) {
      this[`btn${option}`].on(Event.CLICK, this, this.activateSkill, [option]);
      this[`frame${option}`].on(Event.CLICK, this, this.talentPrevive, [option]);
    }
    this.boxLock.on(Event.CLICK, this, () => Msg.CG_TIANFU_LOCK_QUERY(this.heroIndex, this.data.id));
  }

  setData(data: TianfuNet, heroIndex: number): void {
    this.data = data;
    this.heroIndex = heroIndex;
    const { status, star, subList, choose } = data;
    for (const option of options) {
      // Options count from 1 and subList from 0. A row with fewer than three entries hides the
      // frames left over.
      const entry = subList[option - 1];
      this[`frame${option}`].visible = entry !== undefined;
      Utils.loadImage(this[`imgSkill${option}`], entry ? `res/image/com/ui/talent/${entry.icon}.png` : '');
      this[`txtLv${option}`].text = entry?.lv ?? '';
      this[`imgLv${option}`].visible = status === OPEN && choose === option;
    }
    this.boxLock.visible = status !== OPEN;
    this.boxText.visible = status === OPEN;
    this.txtLock.text = status === LOCKED ? LangManager.getLangArg('武将{1}星解锁', [star]) : '可解锁';
    // A choice of 0 means that none works yet, and then the first option is described.
    this.focus(choose || 1);
  }

  /** The option that is described. Only it has a button, and only while there is something to do. */
  private focus(chosen: number): void {
    const { status, choose, subList, isMaxLv, dot } = this.data;
    const isOpen = status === OPEN;
    // Done means that an option works and is at its highest level; the row then shows no button.
    const isDone = choose !== 0 && isMaxLv !== 0;
    for (const option of options) {
      const isChosen = isOpen && option === chosen;
      const button = this[`btn${option}`];
      const txtName = this[`txtName${option}`];
      this[`imgFrame${option}`].skin = `res/image/com/talent/frame_kuang0${isChosen ? 3 : 2}.png`;
      button.visible = isChosen && !isDone;
      button.label = choose === 0 ? '激活' : '升级';
      setKind(button, choose === 0 ? 'jade' : 'red');
      this[`red${option}`].visible = button.visible && dot === 1;
      // The name gives way to the button, which lies over the same place.
      txtName.visible = !button.visible;
      const isFull = isDone && option === choose;
      txtName.text = isFull ? '已满级' : (subList[option - 1]?.name ?? '');
      txtName.color = isFull ? '#b8560f' : isDone ? '#7d7264' : '#4a2c1a';
    }
    this.txtName.text = subList[chosen - 1]?.name ?? '';
    this.txtDesc.text = subList[chosen - 1]?.desc ?? '';
  }

  private activateSkill(option: number): void {
    const { id, choose } = this.data;
    // The button on the working option raises it. On another option, which has a button only while
    // none works, it asks to activate.
    if (option === choose) Msg.CG_TIANFU_UP_QUERY(this.heroIndex, id, option);
    else Msg.CG_TIANFU_ON_QUERY(this.heroIndex, id, option);
  }

  private talentPrevive(option: number): void {
    const { id, status, choose } = this.data;
    if (status !== OPEN) return;
    // With none working, a tap just describes the option. With option 2 working, a tap on 2 asks
    // for its preview and a tap on 3 asks to replace it.
    if (choose === 0) this.focus(option);
    else if (choose === option) Msg.CG_TIANFU_PREVIEW(this.heroIndex, id, option);
    else Msg.CG_TIANFU_ON_QUERY(this.heroIndex, id, option);
  }
}

registerNode('heroSystem/talent/HeroTalentItem', HeroTalentItem);

declare global {
  interface SceneClasses {
    'heroSystem/talent/HeroTalentItem': HeroTalentItem;
  }
}
