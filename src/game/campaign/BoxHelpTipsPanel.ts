/*
 * Shows a table of the bonus boxes with the points each one needs. Opening starts with a request;
 * the answer is kept, brings up the panel and fills the list.
 */
import { view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';

type List = Parameters<Handlers['BattleHandler']['GC_BUSINESS_ARMY_LOOTBOX_VIEW']>[0];

/** How many points each bonus box takes. */
export class BoxHelpTipsPanel extends Panel {
  static readonly instance = new BoxHelpTipsPanel();
  uiClass = view('zhengzhan/BoxHelpTipsPanel');

  private viewList: List = [];
  private list!: RapidScrollView<List[number]>;

  show(): void {
    this.request(() => Msg.CG_BUSINESS_ARMY_LOOTBOX_VIEW());
  }

  GC_BUSINESS_ARMY_LOOTBOX_VIEW(viewList: List): void {
    this.viewList = viewList;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelBoxes,
      { spacingY: 8 },
      {
        // The keys are the names of the layers in the scene's row template, and each function
        // fills the parts on its layer.
        ItemText: (row, { id, needPro }: List[number]) => {
          row.txtId.text = id;
          row.txtScore.text = needPro;
        },
        ItemIcon: ({ imgIcon }, { box }) => void (imgIcon.skin = `res/image/com/equipment/${box.icon}.png`),
      },
    );
  }

  override onShow(): void {
    // Starts from the first row again, wherever the list was scrolled to before.
    this.list.updateView(this.viewList, 'top');
  }
}
