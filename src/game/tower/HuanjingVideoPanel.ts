/*
 * Shows a list of fights in which others passed one floor, with a button to watch each. `show`
 * stores the floor and opens the panel, `onShow` asks the server about it, and the answer fills
 * the list that `onFirst` has built.
 */
import { Event, view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';

type Fights = Parameters<Handlers['HuanjingTowerHandler']['GC_HUANGJINGTOWER_QUERY_FIGHT_DATA']>[1];

/** How others have passed a floor. */
export class HuanjingVideoPanel extends Panel {
  static readonly instance = new HuanjingVideoPanel();
  uiClass = view('huanjing/HuanjingVideoPanel');
  override res = ['huanjing'];

  private lv = 0;
  private list!: RapidScrollView<Fights[number]>;

  show(lv: number): void {
    // Stored before the panel opens, because `onShow` sends it.
    this.lv = lv;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.listPanel,
      { spacingY: 5 },
      {
        ItemHead: ({ head }, { roleBase }: Fights[number]) => head.showPlayer(roleBase),
        ItemText: ({ txtName, txtLevel }, { roleBase }) => {
          txtName.text = roleBase.name;
          txtLevel.text = `Lv.${roleBase.lv}`;
        },
        ItemButton: ({ btnVideo }, { videoUuid }) => btnVideo.on(Event.CLICK, null, Msg.CG_COMBAT_LOOK_VIDEO, [videoUuid, 0]),
      },
    );
    this.ui.btnClost.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    Msg.CG_HUANGJINGTOWER_QUERY_FIGHT_DATA(this.lv);
  }

  GC_HUANGJINGTOWER_QUERY_FIGHT_DATA(lv: number, list: Fights): void {
    // An answer about another floor than the present one, or one that comes after the panel was
    // closed, is dropped.
    if (lv === this.lv && this.inStage()) this.list.updateView([...list], 'top');
  }
}
