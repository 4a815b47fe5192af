import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type TianfuSubNet } from '../../../net';
import { Panel } from '../../../ui';
import { HeroTalentPanel } from './HeroTalentPanel';

const options = [1, 2, 3] as const;

/** Opens a row of talents, with what there will be to choose from. */
export class HeroTalentUnlock extends Panel {
  static readonly instance = new HeroTalentUnlock();
  uiClass = view('heroSystem/talent/HerotalentUnlock');

  private heroIndex = 0;
  private id = 0;
  private subList: readonly TianfuSubNet[] = [];
  private items: readonly ItemData[] = [];

  GC_TIANFU_LOCK_QUERY(heroIndex: number, id: number, subList: readonly TianfuSubNet[], items: readonly ItemData[]): void {
    this.heroIndex = heroIndex;
    this.id = id;
    this.subList = subList;
    this.items = items;
    this.showAnswer();
  }

  GC_TIANFU_LOCK_DO(): void {
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    for (const option of options)
      this.ui[`img${option}`].on(Event.CLICK, this, () => Msg.CG_TIANFU_PREVIEW(this.heroIndex, this.id, option));
    this.ui.btnUnlock.on(Event.CLICK, this, this.unlock);
  }

  private unlock(): void {
    if (this.isEcho) return;
    const send = () => Msg.CG_TIANFU_LOCK_DO(this.heroIndex, this.id);
    askOnce('GC_TIANFU_LOCK_DO', () => HeroTalentPanel.instance.request(send));
  }

  override onShow(): void {
    const { ui, subList, items } = this;
    subList.slice(0, options.length).forEach(({ icon, name, desc }, i) => {
      Utils.loadImage(ui[`imgSkill${options[i]}`], `res/image/com/ui/talent/${icon}.png`);
      ui[`txtName${options[i]}`].text = name;
      ui[`txtDesc${options[i]}`].text = desc;
    });
    ui.costs.setCosts(items);
    ui.costs.visible = items.length > 0;
  }
}
