import { Event, Handler, view } from '../../../engine';
import { Msg, Pages, type QiwuSimple } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import './QWZListItem';

const COMMON = 1;
const EXCLUSIVE = 2;
const grades = [6, 5, 4, 3];
const camps = [3, 2, 1, 4, 5, 6, 7];

/** The pavilion of curios: a tab of the hall, and of the divine weapons. */
export class ValhallaQWZPanel extends Panel {
  static readonly instance = new ValhallaQWZPanel();
  uiClass = view('valhalla/ValhallaQWZ');

  /** The tab for the next showing: 0 for curios that serve all heroes, 1 for those of one. */
  extPara = 0;
  private curType = 0;
  /** Asked for again after a dialog, the list stays where the player has scrolled it. */
  private isAnew = true;
  private qiwuList: QiwuSimple[] = [];
  private readonly pages = new Pages<QiwuSimple>();
  private list!: RapidScrollView<QiwuSimple>;

  GC_VALHALLA_QIWU_QUERY(type: number, isEnd: number, page: QiwuSimple[], redState: number): void {
    // The player may have gone on to the other kind.
    if (type !== this.curType) return;
    const list = this.pages.add(page, isEnd, type);
    if (!list) return;
    this.qiwuList = list.sort((a, b) => b.isGet - a.isGet || a.order - b.order || a.id - b.id);
    if (!this.inStage()) return;
    this.ui.redSpec.visible = (redState & 2) !== 0;
    this.ui.redCommon.visible = (redState & 4) !== 0;
    this.draw(this.isAnew ? 'top' : null);
    this.isAnew = false;
  }

  refresh(): void {
    if (this.curType) this.ask();
  }

  override onFirst(): void {
    const { btnMainType, tabColor, tabCamp, panelCurios } = this.ui;
    btnMainType.selectHandler = new Handler(this, this.onMainType);
    tabColor.offer(grades);
    tabCamp.offer(camps);
    for (const filters of [tabColor, tabCamp]) filters.on(Event.CHANGE, this, this.draw, ['top']);
    this.list = rapidList(
      panelCurios,
      { spacingX: 36, spacingY: 14, paddingTop: 8, paddingBottom: 8 },
      {
        ItemBg: ({ curio }, data: QiwuSimple) => {
          curio.setData(data);
          // The tutorial points at one that can be raised.
          if (data.isRed) Object.assign(this.ui, { 0: curio });
        },
      },
    );
  }

  override onShow(): void {
    const { btnMainType } = this.ui;
    btnMainType.selectedIndex = -1;
    btnMainType.selectedIndex = this.extPara;
    this.extPara = 0;
  }

  private onMainType(index: number): void {
    if (index < 0) return;
    this.curType = index + 1;
    this.isAnew = true;
    const { tabColor, tabCamp } = this.ui;
    tabColor.visible = this.curType === COMMON;
    tabCamp.visible = this.curType === EXCLUSIVE;
    tabColor.choose(0);
    tabCamp.choose(0);
    this.ask();
  }

  private ask(): void {
    this.pages.clear();
    Msg.CG_VALHALLA_QIWU_QUERY(this.curType);
  }

  private draw(scroll: 'top' | null): void {
    const { tabColor, tabCamp } = this.ui;
    const fits = ({ rare, forHero: [hero] }: QiwuSimple) =>
      this.curType === COMMON ? tabColor.takes(rare) : tabCamp.takes(hero?.camp ?? -1);
    this.list.updateView(this.qiwuList.filter(fits), scroll);
  }
}

declare global {
  interface Features {
    ValhallaQWZPanel: ValhallaQWZPanel;
  }
}

features.ValhallaQWZPanel = ValhallaQWZPanel.instance;
