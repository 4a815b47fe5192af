/*
 * Shows for one pass of the wall what each of its levels gives. The caller hands over the pass
 * through show, and opening clears the list and asks the server for the levels. They arrive in
 * parts that are gathered in pages and drawn once these yield a complete list. The level of the
 * pass decides which lines are highlighted.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { Msg, Pages, UnionBuiling, type UnionBuilingAttr } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { bonusLines } from './bonusLines';

const REACHED = '#38bd2e';
const AHEAD = '#e0ded6';

/** What each level of a pass gives. */
export class FamilyXccAttrPanel extends Panel {
  static readonly instance = new FamilyXccAttrPanel();
  uiClass = view('family/FamilyXccAttrPanel');

  private pass = new UnionBuiling();
  private readonly pages = new Pages<UnionBuilingAttr>();
  private list!: RapidScrollView<UnionBuilingAttr>;

  show(pass: UnionBuiling): void {
    // Set before opening, because onShow takes title and id from it.
    this.pass = pass;
    this.openAnew();
  }

  GC_UNION_BUILING_ATTR(isEnd: number, part: readonly UnionBuilingAttr[]): void {
    const all = this.pages.add(part, isEnd);
    if (all && this.inStage()) this.list.updateView(all, 'top');
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelLevels,
      { spacingY: 6 },
      {
        ItemText: ({ txtLevel }, level: UnionBuilingAttr) => {
          // For a pass at level 3, levels 1 to 3 are green and opaque, and those from 4 on pale
          // and at 0.7.
          const isReached = level.id <= this.pass.lv;
          const bonus = bonusLines(level).map(
            ({ name, value }) => `${LangManager.getLang(name)} <span color='${isReached ? REACHED : AHEAD}'>${value}</span>`,
          );
          txtLevel.innerHTML = LangManager.getLangArg('{1}级：', [level.id]) + bonus.join('&nbsp;&nbsp;');
          txtLevel.alpha = isReached ? 1 : 0.7;
        },
      },
    );
  }

  override onShow(): void {
    this.ui.txtTitle.text = LangManager.getLang(this.pass.name);
    this.list.updateView([], 'top');
    // Emptied before asking, so that parts left over from another pass do not mix with the new
    // ones.
    this.pages.clear();
    Msg.CG_UNION_BUILING_ATTR(this.pass.id);
  }
}
