import { Global } from '../../../core';
import { stage, timer, view } from '../../../engine';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { YunyingLogic } from '../../main/YunyingLogic';

const ENTERED = 200;

interface ClubButton {
  show(): void;
  hide(): void;
}

declare global {
  /** Of the publisher who runs the club. */
  var mini_sdk: { createGameClubButton?(look: object): ClubButton } | undefined;
}

/** Leads to the club that the app has for the game. Only a button of the app itself may open it: it lies unseen over ours. */
export class GameClubPanel extends Panel {
  static readonly instance = new GameClubPanel();
  uiClass = view('platform/GameClubPanel');

  private btn: ClubButton | undefined;

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    YunyingLogic.updateRed(PanelDefine.PANEL_ID_519, 0);
    // By then the dialog stands where it stays.
    timer.once(ENTERED, this, this.cover);
  }

  override onHide(): void {
    timer.clear(this, this.cover);
    this.btn?.hide();
  }

  private cover(): void {
    this.btn ??= globalThis.mini_sdk?.createGameClubButton?.({
      type: 'image',
      image: 'images/blank.png',
      icon: 'light',
      style: this.frame(),
    });
    this.btn?.show();
  }

  /** In points of the screen. */
  private frame() {
    const scale = stage.browserWidth / Global.STAGE_WIGTH;
    const { btnClub } = this.ui;
    const { x, y } = btnClub.toStage();
    return { left: x * scale, top: y * scale, width: btnClub.width * scale, height: btnClub.height * scale };
  }
}

PanelManager.register([PanelDefine.PANEL_ID_519], GameClubPanel.instance);
