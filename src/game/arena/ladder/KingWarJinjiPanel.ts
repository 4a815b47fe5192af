/*
 * Announces whether a promotion has succeeded, with an animation first and the tier's icon and
 * name 300 ms later. The tier is read from the main panel's last answer, while JinjiSuccess
 * chooses the animation, the name's colour and the picture that reveal uncovers.
 */
import { Action, GameUnit, type Magic, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { Panel } from '../../../ui';
import { features } from '../../features';

const DELAY = 300;
const RISEN = '10219';
const FAILED = '10218';

/** The player has risen to the next tier, or not. */
export class KingWarJinjiPanel extends Panel {
  static readonly instance = new KingWarJinjiPanel();
  uiClass = view('jingji/kingWar/KingWarJinjiPanel');

  JinjiSuccess = true;
  private title: Magic | null = null;

  override onFirst(): void {
    this.setDialog();
    this.ui.boxAll.on(Event.CLICK, this, this.close);
  }

  override onShow(): void {
    const { ui, JinjiSuccess } = this;
    // KingWarMainPanel imports this module, so it is reached through features instead of a direct
    // import back. Without an answer yet, tier 1 and no name are shown.
    const { lvIcon = 1, lvName = '' } = features.KingWarMainPanel?.data ?? {};
    Utils.loadImage(ui.imgLv, `res/image/com/jingji/kingWar/duanwei${lvIcon}.png`);
    ui.txtName.text = lvName;
    ui.txtName.color = JinjiSuccess ? '#854a1c' : '#6d5fa0';
    // Both outcome pictures are hidden as well, because reveal shows one of them and the other may
    // be left from an earlier showing.
    for (const part of [ui.imgLv, ui.boxName, ui.img1, ui.img2]) part.visible = false;
    const name = JinjiSuccess ? RISEN : FAILED;
    this.title?.dispose();
    this.title = Utils.playMagic(ui.boxEff, 0, 0, name, Action.DEFAULT, false, 1, 1, true, GameUnit.TYPE_LANG);
    this.title.autoDispose = false;
    timer.once(DELAY, this, this.reveal);
  }

  override onHide(): void {
    timer.clear(this, this.reveal);
    // The main panel opens this one while the flag is set, so it has to fall here or the
    // announcement would come again at the next showing.
    if (features.KingWarMainPanel) features.KingWarMainPanel.jinji_flag = false;
    this.title?.dispose();
    this.title = null;
  }

  private reveal(): void {
    const { ui, JinjiSuccess } = this;
    ui.imgLv.visible = ui.boxName.visible = true;
    (JinjiSuccess ? ui.img2 : ui.img1).visible = true;
  }
}

declare global {
  interface Features {
    KingWarJinjiPanel: KingWarJinjiPanel;
  }
}

features.KingWarJinjiPanel = KingWarJinjiPanel.instance;
