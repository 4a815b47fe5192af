/*
 * Offers a rest, lists the heroes with the life each has left, and tells the server when the
 * player confirms. `show` asks for the squad and opens at once, so the list is first drawn from
 * what `CaveSquad` already holds and again when its `CHANGE` arrives.
 */
import { Event, view } from '../../engine';
import { Msg } from '../../net';
import { type DataHero, Panel, type RapidScrollView } from '../../ui';
import { CavePanel } from './CavePanel';
import { byWorth, CaveSquad, squadList, stands } from './CaveSquad';

/** Helps the fallen as well. */
const DEW = 6;

/** A rest that does the heroes good. */
export class CaveReaDialog extends Panel {
  static readonly instance = new CaveReaDialog();
  uiClass = view('cave/CaveReatDialog');
  override res = ['cave'];

  private reId = 0;
  private content = '';
  private reType = 0;
  private list!: RapidScrollView<DataHero>;

  show(id: number, content: string, type: number): void {
    this.reId = id;
    this.content = content;
    this.reType = type;
    Msg.CG_CAVE_HERO_LIST(CavePanel.instance.mapID);
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = squadList(this.ui.scroll);
    this.ui.btnFight.on(Event.CLICK, this, this.confirm);
    // Subscribed once and kept after closing, hence the check that the window is on stage.
    CaveSquad.on(Event.CHANGE, this, () => {
      if (this.inStage()) this.draw();
    });
  }

  override onShow(): void {
    this.ui.txtTitle.text = this.reType === DEW ? '杨枝甘露' : '大盘烤鸡';
    this.ui.txtDes.innerHTML = this.content;
    this.draw();
  }

  private draw(): void {
    const heroes = CaveSquad.all.filter(hero => this.reType === DEW || stands(hero));
    // The fallen come first: fallen against standing gives 0 - 1 = -1. Equals are sorted by worth.
    heroes.sort((a, b) => Number(stands(a)) - Number(stands(b)) || byWorth(a, b));
    this.list.updateView(heroes, 'top');
  }

  private confirm(): void {
    Msg.CG_CAVE_SURE_SET(this.reId, 1);
    this.close();
  }
}
