import { LangManager } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type gardenBuild, type gardenBuildInfo, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { Plot } from '../estate';
import { FiefData } from '../FiefData';
import { showIn } from './pictures';

/** Costs that have room. */
const COSTS = 2;

const isFree = ({ have, max }: gardenBuildInfo) => have < max;

/** Lets the player choose what is to be built on an empty plot. */
export class FiefCreatePanel extends Panel {
  static readonly instance = new FiefCreatePanel();
  uiClass = view('fief/FiefCreatePanel');

  private _data: gardenBuild | null = null;
  private _type: number = Plot.GARDEN_BUILD;
  private chosen = -1;

  show(data: gardenBuild, type: number): void {
    this._data = data;
    this._type = type;
    this.openAnew();
  }

  GC_GARDEN_BUILD_INFO(type: number, list: readonly gardenBuildInfo[]): void {
    if (!this.inStage() || type !== this._type) return;
    this.ui.list.array = [...list];
    this.onItemClick(list.findIndex(isFree));
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnCreate } = this.ui;
    list.selectEnable = false;
    list.renderHandler = new Handler(this, this.draw);
    btnCreate.on(Event.CLICK, this, this.create);
  }

  override onShow(): void {
    // What stands there is of the plot before.
    this.ui.list.array = [];
    this.onItemClick(-1);
    Msg.CG_GARDEN_BUILD_INFO(this._type);
  }

  private draw(row: Row<'fief/FiefCreatePanel', 'list'>, index: number): void {
    const info: gardenBuildInfo = this.ui.list.array[index];
    const [about, value = ''] = LangManager.getLang(info.desc).split('：');
    row.txtCount.text = `${info.have}/${info.max}`;
    row.txtName.text = info.name;
    row.txtAbout.text = LangManager.getLang(about);
    row.txtValue.text = value.replace('/天', LangManager.getLang('/天'));
    row.imgChosen.visible = index === this.chosen;
    row.gray = !isFree(info);
    showIn(row.imgIcon, info.body);
    row.offAll(Event.CLICK);
    if (isFree(info)) row.on(Event.CLICK, this, this.onItemClick, [index]);
  }

  /** -1 chooses none. */
  private onItemClick(index: number): void {
    const { list, costs, btnCreate } = this.ui;
    this.chosen = index;
    list.refresh();
    const info: gardenBuildInfo | undefined = list.array[index];
    costs.setCosts(info?.need.slice(0, COSTS) ?? []);
    btnCreate.disabled = !info;
  }

  private create(): void {
    const info: gardenBuildInfo | undefined = this.ui.list.array[this.chosen];
    if (!info || !this._data) return;
    Msg.CG_GARDEN_BUILD(info.id, this._type, this._data.index);
    FiefData.buildingIndex = this._data.index;
    FiefData.buildingType = this._type;
    this.close();
  }
}
