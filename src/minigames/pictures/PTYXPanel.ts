import { Global } from '../../core';
import { LoadingPanel, Panel } from '../../ui';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { PTYXConfig } from './PTYXConfig';

/** A screen of the puzzle, which has two looks: the same scenes with other pictures. */
export abstract class PTYXPanel extends Panel {
  protected abstract readonly secondLook: this['uiClass'];

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onInit(): void {
    PTYXConfig.init();
    this.res = PTYXConfig.res;
    if (Global.SMALL_GAME_ID === RodaRozeVovuvir.PTYX_GAME2) this.uiClass = this.secondLook;
  }

  override onFirst(): void {
    this.setFull();
  }

  override onShow(): void {
    LoadingPanel.instance.close();
  }
}
