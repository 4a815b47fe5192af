import { features, LangManager, MySoundManager } from '../../../core';
import { Event, view } from '../../../engine';
import { PlatformManager } from '../../../platform';
import { Panel } from '../../../ui';
import type { Screen } from '../../features';

const { isBiliGame, isDYRUD8, isDYPAV } = PlatformManager;

/** What the player looks for depends on the app, and on the name that the game bears there. */
const guides: readonly [test: () => boolean, step: string, picture: string][] = [
  [isBiliGame, '2.在【最近】栏目中即可找到最近使用的小程序', 'rud14.png'],
  [isDYRUD8, '2.点击Pellowind', 'rud8.jpg'],
  [isDYPAV, '2.点击Brindlemark', 'pav.png'],
  [() => true, '2.点击游戏图标，即可再次进入', 'pav.png'],
];

/** Shows how to find the game again among those that were played last. */
export class DyRecommendPanel extends Panel {
  static readonly instance = new DyRecommendPanel();
  uiClass = view('platform/DyRecommendPanel');

  override onFirst(): void {
    this.setDialog();
    this.ui.btnConfirm.on(Event.CLICK, this, this.lead);
  }

  override onShow(): void {
    const [, step, picture] = guides.find(([test]) => test())!;
    this.ui.txtStep.text = LangManager.getLang(step);
    this.ui.imgGuide.skin = `res/image/cn/dySideBar/${picture}`;
  }

  private lead(): void {
    MySoundManager.playOnClickSound();
    PlatformManager.showGameRecommend();
    this.close();
  }
}

declare global {
  interface Features {
    DyRecommendPanel: Screen;
  }
}

features.DyRecommendPanel = DyRecommendPanel.instance;
