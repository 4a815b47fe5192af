/*
 * Lets a new player choose a sex and a name, and asks the server to set both. A random name is
 * requested on every opening and by the dice button, and the reply fills the input. On confirming,
 * the text passes faultOfName, then the platform's word check, and ask sends what that check hands
 * back. The chosen sex is kept from one opening to the next, while the wished name is cleared.
 */
import { Global, LangManager, type Magic, MySoundManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { CenterBroadcast, Panel, UIManager } from '../../ui';
import { features } from '../features';
import { faultOfName } from '../role/looks/ChangeNamePanel';

const MAN = 1;
const WOMAN = 2;
const bodies: Record<number, string> = { [MAN]: '800001', [WOMAN]: '810001' };
/** How word filters know a name. */
const NAME = 1;

/** A new player says who he is. */
export class ChangeName1st extends Panel {
  static readonly instance = new ChangeName1st();
  uiClass = view('guide/ChangeName1st');

  private curSex = MAN;
  /** The one that the server has been asked for: the filter may have changed what was typed. */
  private wished = '';
  private m_aniList: Magic[] = [];

  /**
   * Before a name has been asked for, this falls back to the input, which can be read only once
   * initFlag tells that the ui exists.
   */
  get heroName(): string {
    return this.wished || (this.initFlag ? this.ui.txtInput.text : '');
  }

  override onFirst(): void {
    this.setParent(Global.dialogLayer);
    const { txtInput, btnRadom, btnSure, boxNan, boxNv } = this.ui;
    Utils.initTextInput(txtInput);
    btnRadom.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      Msg.CG_ROLE_RANDOM_NAME();
    });
    btnSure.on(Event.CLICK, this, this.onConfirm);
    boxNan.on(Event.CLICK, this, this.selectSex, [MAN]);
    boxNv.on(Event.CLICK, this, this.selectSex, [WOMAN]);
  }

  override onShow(): void {
    this.wished = '';
    this.selectSex(this.curSex);
    Msg.CG_ROLE_RANDOM_NAME();
    UIManager.showMaskClick(false);
    // The list is about to be replaced, so effects still in it must be disposed first or nothing
    // could reach them again.
    this.endEffects();
    const { boxNiao, boxAni } = this.ui;
    this.m_aniList = [
      Utils.playMagic(boxNiao, 0, 0, 'createRole/niao', undefined, true),
      Utils.playMagic(boxAni, 0, 0, 'createRole/guangshu', undefined, true),
      Utils.playMagic(boxAni, 0, 0, 'createRole/shanguang', undefined, true),
    ];
  }

  override onHide(): void {
    this.endEffects();
  }

  private endEffects(): void {
    for (const effect of this.m_aniList) effect.dispose();
    this.m_aniList = [];
  }

  private selectSex(sex: number): void {
    this.curSex = sex;
    const { ui } = this;
    for (const each of [MAN, WOMAN] as const)
      ui[`imgSelect${each as 1 | 2}`].visible = ui[`imgGou${each as 1 | 2}`].visible = each === sex;
    ui.role.body = bodies[sex];
  }

  GC_ROLE_RANDOM_NAME(surname: string, name: string): void {
    // The reply may come after the screen has closed; it is then dropped.
    if (this.inStage()) this.ui.txtInput.text = LangManager.getLang(surname) + LangManager.gap + LangManager.getLang(name);
  }

  private onConfirm(): void {
    const { text } = this.ui.txtInput;
    const fault = faultOfName(text);
    if (fault) CenterBroadcast.show(LangManager.getLang(fault));
    else PlatformManager.checkWords(text, checked => this.ask(checked.text), NAME);
  }

  private ask(name: string): void {
    // An empty checked name sends nothing, and the wish is kept only if askOnce gives a truthy
    // result.
    if (name && askOnce('GC_ROLE_CHANGE_NAME', () => Msg.CG_ROLE_CHANGE_NAME(name, this.curSex))) this.wished = name;
  }
}

declare global {
  interface Features {
    ChangeName1st: ChangeName1st;
  }
}

features.ChangeName1st = ChangeName1st.instance;
