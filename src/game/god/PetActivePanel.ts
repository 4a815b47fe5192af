/*
 * Plays the hatching of an egg in three steps, WAITING, OPENING and SHOWN. A tap on the egg or the
 * button starts the shell's animation and a timer; the timer or a second tap then calls emerge,
 * which shows the god and tells the server. Nothing is sent before that, so closing the panel
 * earlier leaves the egg as it was.
 */
import { Global, LangManager, type Magic, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { Msg, type PET_BASE_INFO } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';

const EGG = 10082;
const HATCHES = 1400;
const WAITING = 1;
const OPENING = 2;
const SHOWN = 3;
/** Of an egg that nobody has told about. */
const FIRST = { petID: 1, body: 90000 };

/** The egg of a god, which a tap opens. */
export class PetActivePanel extends Panel {
  static readonly instance = new PetActivePanel();
  uiClass = view('pet/PetActivePanel');

  private petID = 0;
  private petBody = 0;
  private step = WAITING;
  private egg: Magic | null = null;

  show(pet: Pick<PET_BASE_INFO, 'petID' | 'body'> | null = null): void {
    const { petID, body } = pet ?? FIRST;
    this.petID = petID;
    this.petBody = body;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(false);
    for (const way of [this.ui.boxEgg, this.ui.btnGuide]) way.on(Event.CLICK, this, this.hatch);
  }

  override onShow(): void {
    const { txtTip, btnClose, btnGuide, figure } = this.ui;
    figure.body = '';
    this.step = WAITING;
    this.playEgg('idle');
    txtTip.text = LangManager.getLang(Global.isTessaly() ? '点击守护蛋召唤守护' : '点击仙灵蛋召唤仙灵');
    btnClose.visible = false;
    btnGuide.visible = true;
  }

  override onHide(): void {
    // Without this, a panel closed while the shell opens would still hatch the egg when the timer
    // runs out.
    timer.clear(this, this.emerge);
    this.ui.figure.body = '';
    this.egg?.dispose();
    this.egg = null;
    // The list below still has the egg.
    if (this.step === SHOWN && features.GodPanel?.inStage()) Msg.CG_PET_QUERY();
  }

  private playEgg(action: string, loop = true): void {
    this.egg?.dispose();
    const { boxEffect } = this.ui;
    this.egg = Utils.playMagic(boxEffect, boxEffect.width / 2, boxEffect.height / 2 + 100, EGG, action, loop, 1.6, 1, false);
  }

  /** A second tap does not wait for the shell to fall. */
  private hatch(): void {
    // emerge sets SHOWN, so the next check ends this call, and a third tap does nothing.
    if (this.step === OPENING) this.emerge(0.75);
    if (this.step !== WAITING) return;
    this.step = OPENING;
    this.playEgg('open', false);
    this.ui.txtTip.text = '';
    this.ui.btnGuide.visible = false;
    timer.once(HATCHES, this, this.emerge, [1]);
  }

  private emerge(size: number): void {
    // After an early second tap the timer is still pending; left alone it would send CG_PET_ACTIVE
    // again.
    timer.clear(this, this.emerge);
    this.step = SHOWN;
    this.playEgg('idle2');
    const { figure, btnClose } = this.ui;
    figure.size = size;
    figure.body = this.petBody;
    btnClose.visible = true;
    Msg.CG_PET_ACTIVE(this.petID);
  }
}

declare global {
  interface Features {
    PetActivePanel: PetActivePanel;
  }
}

features.PetActivePanel = PetActivePanel.instance;
