import { Utils } from '../../../core';
import { view } from '../../../engine';
import type { TianfuSubNet } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';

/** What a talent becomes, level by level. */
export class HeroTalentPrevive extends Panel {
  static readonly instance = new HeroTalentPrevive();
  uiClass = view('heroSystem/talent/HeroTalentPreview');

  private tianfuSub: readonly TianfuSubNet[] = [];
  private levels!: RapidScrollView<TianfuSubNet>;

  GC_TIANFU_PREVIEW(_heroIndex: number, _id: number, _subID: number, tianfuSub: readonly TianfuSubNet[]): void {
    this.tianfuSub = tianfuSub;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.levels = rapidList(
      this.ui.panelLevels,
      { spacingX: 7, spacingY: 10 },
      {
        ItemIcon: ({ icon0 }, { icon }: TianfuSubNet) => Utils.loadImage(icon0, `res/image/com/ui/talent/${icon}.png`),
        ItemLabel: (row, { name, desc, lv }) => {
          row.txtSkillName.text = name;
          row.txtSkillDesc.text = desc;
          row.txtLv0.text = lv;
        },
      },
    );
  }

  override onShow(): void {
    this.levels.updateView([...this.tianfuSub], 'top');
  }
}
