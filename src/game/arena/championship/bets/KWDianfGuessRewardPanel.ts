/*
 * Announces the outcome of decided bets, one at a time. Each result joins a queue, and the panel
 * opens if it isn't on stage yet. `onShow` draws the first entry, `onHide` removes it, and `close`
 * opens the panel again while others remain. The panel must therefore open only with at least one
 * result waiting.
 */
import { LangManager, type Magic, Utils } from '../../../../core';
import { Event, view } from '../../../../engine';
import type { ItemData } from '../../../../net';
import { GridType, Panel, PanelLogic } from '../../../../ui';
import { getRoundName } from '../stages';

const saicheng = 'jingji/kingWarSaicheng/';
/**
 * Indexed by `isWin`: 0 is the lost look, 1 the won one.
 */
const looks = [
  {
    ground: `res/image/com/${saicheng}cm_bg_shibai.png`,
    frame: `res/image/com/${saicheng}cm_frame_maodi2.png`,
    title: `${saicheng}frame_title_jinengsj.png`,
    effect: 10213,
    text: '很遗憾，您在{1}竞猜中押注失败，您本次失去竞猜币',
    sign: '-',
    color: '#eb6453',
  },
  {
    ground: 'res/image/com/common/bg_alert4.png',
    frame: 'res/image/com/common/cm_frame_maodi.png',
    title: `${saicheng}frame_title_jingcaicg1.png`,
    effect: 10210,
    text: '恭喜您在{1}竞猜中押注成功',
    sign: '+',
    color: '#42b272',
  },
];

/** What has become of a bet. */
export class KWDianfGuessRewardPanel extends Panel {
  static readonly instance = new KWDianfGuessRewardPanel();
  uiClass = view('jingji/kingWar/KWDianfGuessRewardPanel');

  /** The first is shown, the others wait: several bets may be decided at once. */
  private results: { state: number; items: ItemData; isWin: number }[] = [];
  private effect: Magic | null = null;

  GC_KINGWAR_GOD_JINGCAI_WIN(state: number, items: ItemData, _jingcaiBi: number, isWin: number): void {
    this.results.push({ state, items, isWin });
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.box.on(Event.CLICK, this, this.close);
  }

  override onShow(): void {
    const { ui } = this;
    const [{ state, items, isWin }] = this.results;
    const { ground, frame, title, effect, text, sign, color } = looks[isWin];
    Utils.loadImage(ui.bg, ground);
    Utils.loadImage(ui.imgFrame, frame);
    Utils.loadImage(ui.imgTitle, LangManager.getPath(title));
    ui.txtState.text = LangManager.getLangArg(text, [getRoundName(state)]);
    // The amount comes without a sign, so the look supplies it: a lost 50 reads -50.
    ui.txtCoins.text = sign + items.cnt;
    ui.txtCoins.color = color;
    ui.cell.setType(GridType.ITEM1);
    ui.cell.setItemData(items);
    ui.cell.setCount(0);
    // The old effect goes before the next is played, so two never overlap in the box.
    this.effect?.dispose();
    this.effect = Utils.playMagic(ui.box, 365, 60, effect);
  }

  override close(): void {
    // Read before `super.close()`, which takes the panel off stage. With two results queued, the
    // first click removes one and reopens for the other; the second click ends it.
    const wasShown = this.inStage();
    super.close();
    if (wasShown && this.results.length > 0) this.open();
  }

  override onHide(manualClose: boolean): void {
    this.results.shift();
    // Put away with other screens, it has been seen.
    if (!manualClose) PanelLogic.remove(this);
    this.effect?.dispose();
    this.effect = null;
  }
}
