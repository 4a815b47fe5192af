import { clock, Event, view } from '../../../engine';
import { askOnce, handle, type ItemData, Msg } from '../../../net';
import { PlatformManager, toast } from '../../../platform';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { YunyingLogic } from '../../main/YunyingLogic';

const { PANEL_ID_291 } = PanelDefine;
/** In ms, before the same is asked again. */
const PAUSE = 3000;

/** The player binds his phone to the account by a code that is sent to it, and is rewarded for it. */
export class ZvBindPhonePanel extends Panel {
  static readonly instance = new ZvBindPhonePanel();
  uiClass = view('platform/zv/ZVBindPhoneView');
  isGet = 0;
  items: ItemData[] = [];
  private isOpenPanel = false;
  private isBind = false;
  private asked = '';
  private askedAt = -PAUSE;

  show(): void {
    this.isOpenPanel = true;
    PlatformManager.isBindPhone(bound => {
      this.isBind = bound;
      this.changed();
    });
    this.request(() => Msg.CG_BIND_PHONE_QUERY());
  }

  /** The phone may have been bound just now: then nothing more leads here. */
  checkOpen(): void {
    PlatformManager.isBindPhone(bound => {
      this.isBind = bound;
      if (bound) YunyingLogic.delSpecialData(PANEL_ID_291);
      else {
        YunyingLogic.addSpecialData(PANEL_ID_291, PANEL_ID_291, '绑定手机');
        YunyingLogic.updateRed(PANEL_ID_291, 1);
      }
    });
    this.isOpenPanel = false;
    Msg.CG_BIND_PHONE_QUERY();
  }

  GC_BIND_PHONE_QUERY(isGet: number, items: ItemData[]): void {
    this.isGet = isGet;
    this.items = items;
    if (this.inStage() || this.isOpenPanel) this.showAnswer();
    this.isOpenPanel = false;
  }

  /** The phone is bound. The reward is on its way. */
  showGameLink(): void {
    this.isBind = true;
    this.isGet = 1;
    this.changed();
  }

  override onFirst(): void {
    this.setDialog(false, 0.8);
    const { btnYzm, btnBind, btnGet } = this.ui;
    btnYzm.on(Event.CLICK, this, this.onGetYzm);
    btnBind.on(Event.CLICK, this, this.onBind);
    btnGet.on(Event.CLICK, this, this.onGetReward);
  }

  override onShow(): void {
    const { rewards, boxInput, btnGet, imgGet } = this.ui;
    const isTaken = this.isGet === 1;
    rewards.show(this.items, isTaken);
    boxInput.visible = !isTaken && !this.isBind;
    btnGet.visible = !isTaken && this.isBind;
    imgGet.visible = isTaken;
  }

  private changed(): void {
    if (this.inStage()) this.onShow();
  }

  private onGetYzm(): void {
    const phone = this.readPhone();
    if (phone) this.ask(phone, () => PlatformManager.getPhoneCode(phone));
  }

  private onBind(): void {
    const phone = this.readPhone();
    if (!phone) return;
    const code = this.ui.txtYzm.text;
    if (!code) {
      toast('请先输入验证码');
      return;
    }
    this.ask(phone + code, () => PlatformManager.bindPhoneWithYzm(phone, code));
    // On one channel the dialog shows what has come of it.
    if (!PlatformManager.isWxKWvre()) this.close();
  }

  /** A second tap would have another code sent, after which the first is no good, or the same code refused as used. */
  private ask(question: string, send: () => void): void {
    if (question === this.asked && !clock.reached(this.askedAt + PAUSE)) return;
    this.asked = question;
    this.askedAt = clock.now;
    send();
  }

  private onGetReward(): void {
    askOnce('GC_BIND_PHONE_QUERY', () => Msg.CG_BIND_PHONE_GET());
  }

  /** Tells the player what is wrong with his number. */
  private readPhone(): string | undefined {
    const phone = this.ui.txtPhone.text;
    if (/^1\d{10}$/.test(phone)) return phone;
    toast(phone ? '请输入正确的手机号' : '请先输入要绑定的手机号');
  }
}

PanelManager.register([PANEL_ID_291], ZvBindPhonePanel.instance, () => ZvBindPhonePanel.instance.show());

handle('PresentHandler', {
  GC_BIND_PHONE_QUERY: (isGet, items) => ZvBindPhonePanel.instance.GC_BIND_PHONE_QUERY(isGet, items),
});

declare global {
  interface Features {
    ZvBindPhonePanel: ZvBindPhonePanel;
  }
}

features.ZvBindPhonePanel = ZvBindPhonePanel.instance;
