import { GameEvent, GameEventManager, HelpDefine, Utils } from '../../core';
import { Event, view } from '../../engine';
import { PlatformManager } from '../../platform';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager, showTabs, TabHub } from '../../ui';
import { features } from '../features';

const { PANEL_ID_7003 } = PanelDefine;
/** By which the server and other screens name the hall. */
const HALL = 320;
/** The bits of the tabs' red dots. */
const bits = [1, 2, 3, 9];
const PICTURES = 'res/image/com/valhalla/';

/** The hall of those who have fallen: a statue, seats of resonance, camp runes and the pavilion of curios. */
export class ValhallaMainPanel extends Panel {
  static readonly SHENGXIANG = 0;
  static readonly GONGMING = 1;
  static readonly LINGWEN = 2;
  static readonly ZHENQIGE = 3;
  static readonly instance = new ValhallaMainPanel();
  uiClass = view('valhalla/ValhallaMainPanel');

  /** The hall opens with the answer about the statue, which is on its way. */
  isopen = false;
  redFlag = 0;
  /** Where the pavilion begins next: 1 with the curios of one hero. */
  extPara = 0;
  private curType = ValhallaMainPanel.SHENGXIANG;
  private hub!: TabHub;

  /** -1 is the tab of the last visit. */
  show(idx = -1, extPara = 0): void {
    if (idx >= 0) this.curType = idx;
    this.extPara = extPara;
    this.openAnew();
  }

  GC_VALHALLA_RED_FLAG(redFlag: number): void {
    this.redFlag = redFlag;
    if (this.inStage()) this.iconRedShow();
  }

  GC_VALHALLA_SHENGXIANG_QUERY(): void {
    this.open();
  }

  isRed(tab: number): boolean {
    const isClosed = tab === ValhallaMainPanel.ZHENQIGE && PlatformManager.isInCloseList(PANEL_ID_7003);
    return !isClosed && (this.redFlag & (1 << bits[tab])) !== 0;
  }

  iconRedShow(): void {
    const { iconRed1, iconRed2, iconRed3, iconRed4 } = this.ui;
    [iconRed1, iconRed2, iconRed3, iconRed4].forEach((dot, tab) => {
      dot.visible = this.isRed(tab);
    });
  }

  override onFirst(): void {
    this.setFull();
    const { tab, boxPanel, btnRule } = this.ui;
    this.hub = new TabHub(this, {
      bar: tab,
      box: boxPanel,
      page: index =>
        [
          features.ValhallaShengxiangPanel,
          features.ValhallaGongmingPanel,
          features.ValhallaLingwenPanel,
          features.ValhallaQWZPanel,
        ][index],
      choose: index => this.prepare(index),
    });
    btnRule.on(Event.CLICK, this, this.onRule);
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    showTabs(this.ui.tab, [true, true, true, !PlatformManager.isInCloseList(PANEL_ID_7003)]);
    this.iconRedShow();
    this.hub.select(this.curType);
  }

  onTab(index: number): void {
    this.hub.select(index);
  }

  /** The runes wait for the server. */
  private prepare(index: number): boolean {
    this.curType = index;
    const isPavilion = index === ValhallaMainPanel.ZHENQIGE;
    Utils.loadImage(this.ui.imgBg, `${PICTURES}${isPavilion ? 'img_zqg' : 'img_shenxiang'}.jpg`);
    if (isPavilion && this.extPara) {
      features.ValhallaQWZPanel!.extPara = this.extPara;
      this.extPara = 0;
    }
    if (index !== ValhallaMainPanel.LINGWEN) return true;
    this.hub.clear();
    features.ValhallaLingwenPanel!.ask(this.hub, index);
    return false;
  }

  onRule(): void {
    const { HELP_MISC_108, HELP_MISC_109, HELP_MISC_110, HELP_MISC_183 } = HelpDefine;
    CommonHelpPanel.instance.show([HELP_MISC_108, HELP_MISC_109, HELP_MISC_110, HELP_MISC_183][this.curType]);
  }
}

PanelManager.register([HALL], ValhallaMainPanel.instance);
