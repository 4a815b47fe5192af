import { LangManager, type Magic, Utils } from '../../../core';
import { Ease, Event, Tween, timer, view } from '../../../engine';
import { type KingBattleRoleNet, Msg } from '../../../net';
import { Panel } from '../../../ui';

const ENTRY = 200;
/** Without a battle after it, the match has been called off. */
const PATIENCE = 10_000;
/** Where the two sides come from, and where they end. */
const RED = [-540, 0];
const BLUE = [722, 182];

/** Whom the player has been matched with. The match begins at a tap, or by itself. */
export class KingWarMatchPanel extends Panel {
  static readonly instance = new KingWarMatchPanel();
  uiClass = view('jingji/kingWar/KingWarMatchPanel');

  private me!: KingBattleRoleNet;
  private target!: KingBattleRoleNet;
  private left = 0;
  private frames: Magic[] = [];

  start(me: KingBattleRoleNet, target: KingBattleRoleNet): void {
    this.me = me;
    this.target = target;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(false, 0.9);
    this.setMaskEffect(false);
    this.ui.boxAll.on(Event.CLICK, this, this.begin);
  }

  override onShow(): void {
    const { ui, me, target } = this;
    for (const [{ roleBase, lvIcon, lvName }, head, name, lv, tier, tierName, power] of [
      [target, ui.headRed, ui.txtNameRed, ui.txtLvRed, ui.imgLvRed, ui.txtTierRed, ui.txtPowerRed],
      [me, ui.headBlue, ui.txtNameBlue, ui.txtLvBlue, ui.imgLvBlue, ui.txtTierBlue, ui.txtPowerBlue],
    ] as const) {
      head.setRoleBase(roleBase);
      head.setLv(-1);
      name.text = roleBase.name;
      lv.text = `Lv.${roleBase.lv}`;
      Utils.loadImage(tier, `res/image/com/jingji/kingWar/duanwei${lvIcon}.png`);
      tierName.text = lvName;
      power.text = Utils.getZdlNum(roleBase.zhandouli);
    }
    this.dropFrames();
    this.frames = [ui.frameRed, ui.frameBlue].map((box, i) => Utils.playMagic(box, 0, 0, `toukuanghou${i + 1}`, undefined, true));
    this.enter();
    this.left = 3;
    this.writeLeft();
    this.whileShown(1000, this.tick);
  }

  override onHide(): void {
    timer.clear(this, this.close);
    Tween.clearAll(this);
    this.dropFrames();
  }

  private enter(): void {
    const { boxRed, boxBlue, imgVS } = this.ui;
    imgVS.visible = false;
    imgVS.scaleX = imgVS.scaleY = 3;
    boxRed.x = RED[0];
    boxBlue.x = BLUE[0];
    Tween.to(boxRed, { x: RED[1] }, ENTRY, Ease.expoIn);
    Tween.to(boxBlue, { x: BLUE[1] }, ENTRY, Ease.expoIn, () => {
      imgVS.visible = true;
      Tween.to(imgVS, { scaleX: 1, scaleY: 1 }, ENTRY, Ease.expoIn);
    });
  }

  private tick(): void {
    this.left--;
    this.writeLeft();
    if (this.left <= 0) this.begin();
  }

  private writeLeft(): void {
    const { txtTips } = this.ui;
    if (this.left > 0) txtTips.text = LangManager.getLangArg('点击屏幕立即开始\n{1}秒后自动进入', [this.left]);
    else txtTips.text = '点击屏幕立即开始';
  }

  private begin(): void {
    timer.clear(this, this.tick);
    Msg.CG_KINGBATTLE_MATCH_OK();
    if (!timer.has(this, this.close)) timer.once(PATIENCE, this, this.close);
  }

  private dropFrames(): void {
    for (const frame of this.frames) frame.dispose();
    this.frames = [];
  }
}
