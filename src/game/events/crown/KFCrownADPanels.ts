import { GameEvent, GameEventManager, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { CenterBroadcast, countdown, Panel, PanelDefine, PanelLogic, PanelManager } from '../../../ui';
import { KFCrownEnterPanel } from './KFCrownEnterPanel';

type Told = Parameters<Handlers['KfExtActHandler']['GC_KFEXTACT_QUERY']>;

/** How the crown stands: the moment to which it counts, and what the server says of its time. */
abstract class CrownEntry extends Panel {
  protected deadline = 0;
  protected desc = '';

  protected keep([, , , , desc, leftTime]: Told): void {
    this.desc = desc;
    this.deadline = Date.now() + leftTime * 1000;
  }
}

/** Before the crown begins. */
export class KFCrownADPrePanel extends CrownEntry {
  static readonly instance = new KFCrownADPrePanel();
  uiClass = view('yuying/kfcrown/KFCrownADPrePanel');

  /** Opens if the crown has not begun yet. */
  show(): void {
    this.request(() => Msg.CG_KFEXTACT_QUERY());
  }

  GC_KFEXTACT_QUERY(...told: Told): void {
    this.keep(told);
    this.showAnswer();
  }

  override onFirst(): void {
    const { btnClose, btnGoFight } = this.ui;
    this.setFull();
    btnClose.on(Event.CLICK, this, this.leave);
    btnGoFight.on(Event.CLICK, this, this.onBtnGoFight);
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    this.ui.txt_openTime.text = this.desc;
    this.onTimer();
  }

  onBtnGoFight(): void {
    CenterBroadcast.show(LangManager.getLang('稍等一下，活动马上开始了'));
  }

  /** Shows how long it is until the start. */
  onTimer(): void {
    const { txtTimeDesc, txtTime } = this.ui;
    txtTimeDesc.text = '开始倒计时：';
    // The screen below asks again when it comes back, so this one doesn't close before a second has passed.
    countdown(txtTime, this.deadline, { box: txtTimeDesc, end: () => this.close() });
  }

  /** If the hub came back now, it would only bring this screen back. */
  private leave(): void {
    PanelLogic.remove(KFCrownEnterPanel.instance);
    this.close();
  }
}

/** The first page of the crown: how long it runs, and the way to where it is fought. */
export class KFCrownADFightPanel extends CrownEntry {
  static readonly instance = new KFCrownADFightPanel();
  uiClass = view('yuying/kfcrown/KFCrownADFightPanel');
  private openPanelID = 0;

  GC_KFEXTACT_QUERY(...told: Told): void {
    this.keep(told);
    [, , this.openPanelID] = told;
    if (this.inStage()) this.draw();
  }

  override onFirst(): void {
    this.ui.btnGoFight.on(Event.CLICK, this, this.onBtnGoFight);
  }

  override onShow(): void {
    this.draw();
    // Before the crown begins, the countdown takes the place of this page.
    KFCrownADPrePanel.instance.show();
  }

  /** An answer that comes now is not to cover what the player has gone on to. */
  override onHide(): void {
    KFCrownADPrePanel.instance.callOff();
  }

  /** Leads to where the crown is fought, once the server has told it. */
  onBtnGoFight(): void {
    if (this.openPanelID > 0) PanelManager.open(this.openPanelID);
  }

  private draw(): void {
    this.ui.txt_openTime.text = this.desc;
    this.onTimer();
  }

  /** Shows how long the crown still runs. */
  onTimer(): void {
    const { txtTimeDesc, txtTime } = this.ui;
    txtTimeDesc.text = '活动剩余时间：';
    countdown(txtTime, this.deadline, { box: txtTimeDesc });
  }
}

const { PANEL_ID_4101 } = PanelDefine;
PanelManager.register([PANEL_ID_4101], KFCrownADFightPanel.instance, () => KFCrownEnterPanel.instance.showPage(PANEL_ID_4101));
