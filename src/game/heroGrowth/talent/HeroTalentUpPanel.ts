import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type TianfuSubNet } from '../../../net';
import { Panel } from '../../../ui';
import { HeroTalentPanel } from './HeroTalentPanel';

type Terms = [heroIndex: number, id: number, subId: number, tianfuSub: readonly TianfuSubNet[], items: readonly ItemData[]];

/** Raises the level of a talent. */
export class HeroTalentUpPanel extends Panel {
  static readonly instance = new HeroTalentUpPanel();
  uiClass = view('heroSystem/talent/HeroTalentUp');

  private heroIndex = 0;
  private id = 0;
  private subId = 0;
  /** As it is, and as it will be; at its highest level there is only the first. */
  private tianfuSub: readonly TianfuSubNet[] = [];
  private items: readonly ItemData[] = [];

  GC_TIANFU_UP_QUERY(...terms: Terms): void {
    this.take(terms);
    this.showAnswer();
  }

  /** Closed meanwhile, it stays closed. */
  GC_TIANFU_UP_DO(...terms: Terms): void {
    this.take(terms);
    if (this.inStage()) this.openAnew();
  }

  private take([heroIndex, id, subId, tianfuSub, items]: Terms): void {
    this.heroIndex = heroIndex;
    this.id = id;
    this.subId = subId;
    this.tianfuSub = tianfuSub;
    this.items = items;
  }

  override onFirst(): void {
    this.setDialog();
    const { img, btnUp } = this.ui;
    img.on(Event.CLICK, this, () => Msg.CG_TIANFU_PREVIEW(this.heroIndex, this.id, this.subId));
    btnUp.on(Event.CLICK, this, this.raise);
  }

  override onShow(): void {
    const { ui } = this;
    const [now, next] = this.tianfuSub;
    ui.txtName.text = now?.name ?? '';
    ([0, 1] as const).forEach(at => {
      const level = this.tianfuSub[at];
      ui[`box${at}`].visible = level !== undefined;
      if (!level) return;
      Utils.loadImage(ui[`imgSkill${at}`], `res/image/com/ui/talent/${level.icon}.png`);
      ui[`txtLv${at}`].text = `Lv.${level.lv}`;
      ui[`txtDesc${at}`].text = level.desc;
    });
    const canRise = next !== undefined;
    ui.imgArrow.visible = ui.img.visible = ui.btnUp.visible = canRise;
    ui.txtMax.visible = !canRise;
    ui.costs.visible = canRise;
    ui.costs.setCosts(this.items);
  }

  override showHeld(): void {
    this.ui.redUp.visible = this.ui.costs.enough;
  }

  private raise(): void {
    if (this.isEcho) return;
    const send = () => Msg.CG_TIANFU_UP_DO(this.heroIndex, this.id, this.subId);
    askOnce('GC_TIANFU_UP_DO', () => HeroTalentPanel.instance.request(send));
  }
}
