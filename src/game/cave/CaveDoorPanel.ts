/*
 * Lists the caves and keeps track of the one being played. Each showing asks the server for the
 * list; the answer fills list and playCopy, and drawList then hands the rows to the renderer. A
 * tap either explains why a cave is closed or requests its details, which CaveDoorDetailDialog
 * shows.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../core';
import { Handler, type Row, view } from '../../engine';
import { type CaveCopyNet, Msg } from '../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';

const LOCKED = 0;
const OPEN = 1;
const PASSED = 2;
const COMING = 3;

/** All caves, one below the other. */
export class CaveDoorPanel extends Panel {
  static readonly instance = new CaveDoorPanel();
  uiClass = view('cave/CaveDoorPanel');
  override res = ['cave'];

  /** The cave in which an adventure has begun and not ended; 0 for none. */
  playCopy = 0;
  private list: readonly CaveCopyNet[] = [];

  GC_CAVE_COPY_LIST(list: readonly CaveCopyNet[], playCopy: number): void {
    // Both fields must be set before drawing, because draw and choose look caves up in them by row
    // index.
    this.list = list;
    this.playCopy = playCopy;
    this.showAnswer(() => this.drawList());
  }

  override onFirst(): void {
    this.setFull();
    this.ui.list.renderHandler = new Handler(this, this.draw);
    this.ui.list.selectHandler = new Handler(this, this.choose);
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    Msg.CG_CAVE_COPY_LIST();
  }

  private drawList(): void {
    const { list, playCopy } = this;
    this.ui.list.array = [...list];
    // An adventure under way takes precedence over the first open cave. With playCopy 0 and states
    // 2, 2, 1, 0, next is 2 and the list scrolls to row 1. Without a match it is -1 and the
    // position stays.
    const next = list.findIndex(({ copyID, state }) => (playCopy ? copyID === playCopy : state === OPEN));
    // Leaves the cave before it visible as well.
    if (next >= 0) this.ui.list.scrollTo(Math.max(next - 1, 0));
  }

  private draw(row: Row<'cave/CaveDoorPanel', 'list'>, index: number): void {
    const { copyID, name, bg, state, desc } = this.list[index];
    Utils.loadImage(row.bgPage, `res/image/com/cave/cavebg_${bg}.png`);
    row.txtName.text = name;
    row.boxLock.visible = state === LOCKED;
    if (state === LOCKED) row.txtLv.text = desc;
    row.fontPass.visible = state === PASSED;
    row.imgBattle.visible = copyID === this.playCopy;
    // The tutorial points at the one that comes next.
    if (index === this.list.findIndex(cave => cave.state === OPEN)) Object.assign(this.ui, { 0: row });
  }

  private choose(index: number): void {
    const cave = this.list[index];
    // An index of -1 finds no cave, so a call caused by clearing the selection ends here.
    if (!cave) return;
    // Clearing the selection lets the same row be chosen again.
    this.ui.list.selectedIndex = -1;
    if (cave.state === LOCKED) CenterBroadcast.show(cave.desc);
    else if (cave.state === COMING) CenterBroadcast.show(LangManager.getLang('敬请期待'));
    else Msg.CG_CAVE_COPY_DETAIL(cave.copyID);
  }
}

declare global {
  interface Features {
    CaveDoorPanel: CaveDoorPanel;
  }
}

features.CaveDoorPanel = CaveDoorPanel.instance;
// A reset is answered with a fresh list too, which brings playCopy up to date.
CaveDoorPanel.instance.answersTo('CG_CAVE_COPY_LIST', 'CG_CAVE_COPY_RESET');
PanelManager.register([PanelDefine.PANEL_ID_8055], CaveDoorPanel.instance);
