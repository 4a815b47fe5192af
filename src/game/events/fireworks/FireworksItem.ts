/*
 * Shows one tier of the fireworks event and lets the player claim its reward. The panel calls
 * `setData` whenever it renders, which redraws score, marks and animation. A tap acts on the data
 * stored last: it claims a reward that is ready, and otherwise shows what the reward is.
 */
import { type Magic, Utils } from '../../../core';
import { Event, pointer, registerNode, view } from '../../../engine';
import { type AbsActScore, askOnce, Msg } from '../../../net';
import { ClaimState, RewardPanel, Widget } from '../../../ui';

const FIREWORK = 'activity/huanleqingdian-zzyh';
/** One for each tier, the first the smallest. */
const actions = ['animation-20', 'animation-60', 'animation-100', 'animation-200', 'animation-400', 'animation-600'];

/** A reward for so many fireworks, below a firework of its own. */
export class FireworksItem extends view('nationday/FireworksItem', Widget) {
  private actID = 0;
  private id = 0;
  private data: AbsActScore | null = null;
  private firework: Magic | null = null;

  constructor() {
    super();
    this.imgIcon.on(Event.CLICK, this, this.onTap);
  }

  setData(actID: number, id: number, data: AbsActScore): void {
    this.actID = actID;
    this.id = id;
    this.data = data;
    const { status, nowScore, needScore } = data;
    // Caps the score at the goal: 75 fireworks show as 20/20 in the first tier and as 75/100 in
    // the third.
    this.txtScore.text = `${Math.min(nowScore, needScore)}/${needScore}`;
    this.imgRed.visible = status === ClaimState.READY;
    this.imgGet.visible = status === ClaimState.TAKEN;
    // Whoever taps twice to take a reward isn't asking what it was.
    if (status === ClaimState.TAKEN) pointer.spendDoubleTap(this.imgIcon);
    // `setData` runs again with later answers, so the former animation has to go before a new one
    // starts on the same icon.
    this.firework?.dispose();
    // Ids count from 1, so id 3 plays `animation-100`.
    this.firework = Utils.playMagic(this.imgIcon, 50, 0, FIREWORK, actions[id - 1], true);
  }

  private onTap(): void {
    if (!this.data) return;
    if (this.data.status === ClaimState.READY)
      askOnce(['GC_ABS_ACT_GET', 'GC_ABS_ACT_CAKE_QUERY'], () => Msg.CG_ABS_ACT_GET(this.actID, this.id, 0, 0));
    else RewardPanel.instance.show(this.data.item);
  }
}

// The panel's scene names this type, so the class has to be registered before that scene is built.
// The panel imports this file for that effect.
registerNode('nationday/FireworksItem', FireworksItem);

declare global {
  interface SceneClasses {
    'nationday/FireworksItem': FireworksItem;
  }
}
