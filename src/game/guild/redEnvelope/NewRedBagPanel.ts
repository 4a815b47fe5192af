import { Global, MySoundManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import type { UnionRedBagNet } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { RedEnvelopeDescPanel } from './RedEnvelopeDescPanel';

const EACH = 10_000;
/** The envelope waits for the grounds of the guild: how often it looks for them at most, and the ms from one look to the next. */
const TIMES = 20;
const PATIENCE = 500;
/** How often its place follows the screen below, in ms. */
const FOLLOWING = 200;
/** In a battle it hangs in the sky, off the fighters. */
const ABOVE_CITY = 380;
const ABOVE_BATTLE = 1030;
/** Other screens are full: there it is smaller, and only peeps in over their margin. */
const IN_CITY = { x: 67, scale: 1 };
const ELSEWHERE = { x: 8, scale: 0.6 };

/** Shakes above all screens, but below dialogs, while there are new envelopes, each for a while. */
export class NewRedBagPanel extends Panel {
  static readonly instance = new NewRedBagPanel();
  uiClass = view('familyRed/NewRedBagPanel');
  override showLoading = false;

  /** The oldest first. */
  private redBag: UnionRedBagNet[] = [];

  constructor() {
    super();
    this.setParent(Global.topuiLayer);
  }

  GC_UNION_REDBAG_NEW(envelope: UnionRedBagNet): void {
    this.redBag.push(envelope);
    this.open();
  }

  /** Somebody looked into it: the next one, please. */
  GC_UNION_REDBAG_CHECK(id: number): void {
    if (this.inStage() && this.redBag[0]?.id === id) timer.once(0, this, this.next);
  }

  override onFirst(): void {
    this.ui.btnRedBag.on(Event.CLICK, this, this.look);
  }

  override onShow(): void {
    this.dock();
    this.whileShown(FOLLOWING, this.dock);
    Utils.setShake(this.ui.btnRedBag, true);
    timer.once(EACH, this, this.next);
  }

  override onHide(): void {
    timer.clear(this, this.next);
    Utils.setShake(this.ui.btnRedBag, false);
    this.redBag = [];
  }

  private dock(): void {
    const { btnRedBag } = this.ui;
    btnRedBag.bottom = features.BattleManager?.isFighting ? ABOVE_BATTLE : ABOVE_CITY;
    const { x, scale } = features.MainPanel?.inStage() ? IN_CITY : ELSEWHERE;
    btnRedBag.x = x;
    btnRedBag.scaleX = scale;
    btnRedBag.scaleY = scale;
  }

  private next(): void {
    this.redBag.shift();
    if (this.redBag.length > 0) timer.once(EACH, this, this.next);
    else this.close();
  }

  private look(): void {
    MySoundManager.playUISound('click');
    const hub = features.FamilyPanel;
    // A battle is not left for it.
    const isAway = hub !== undefined && !hub.inStage() && !features.BattleManager?.isFighting;
    if (isAway) hub.show();
    timer.once(PATIENCE, this, this.lookInside, [this.redBag[0].id, isAway ? TIMES : 0]);
  }

  /** Not before the grounds are there: they would put it away. */
  private lookInside(id: number, times: number): void {
    if (times > 0 && !features.FamilyPanel?.inStage()) timer.once(PATIENCE, this, this.lookInside, [id, times - 1]);
    else RedEnvelopeDescPanel.instance.show(id);
  }
}
