import { Event, pointer, Rect, Tween } from '../../engine';
import type { MainView } from './mainView';
import { YunyingIcon } from './YunyingIcon';
import { YunyingLogic } from './YunyingLogic';

const LINE_CNT = 5;
/** So many stand one below the other before they reach the reward for staying. */
const COLUMN_CNT = 6;
/** So many of the grid are always there; the others wait behind a button, and leave the city in view. */
const FIRST = 3;
const GAP = 10;
/** Where the grid rests. Its icons begin to the left of that. */
const GRID_X = 57;

/** In the grid. The names of the later ones lie below the pictures of the earlier ones. */
function placeOf(index: number): { x: number; y: number; zOrder: number } {
  let column = index;
  let row = 0;
  while (column >= lengthOf(row)) column -= lengthOf(row++);
  return { x: column * (YunyingIcon.WIDTH + 25) - 45, y: row * (YunyingIcon.HEIGHT + GAP), zOrder: 999 - index };
}

/** Further down the lines are shorter: there the second column at the right can reach. */
const lengthOf = (row: number) => (row < 2 ? LINE_CNT : LINE_CNT - 1);

/** The event icons of the main screen: a grid at the left and a column at the right, which the player can push aside. */
export class EventIcons {
  private icons: YunyingIcon[] = [];
  /** Those behind the button. */
  private others: YunyingIcon[] = [];
  /** Which lot of them is seen: 0 for none. */
  private lot = 0;

  constructor(private readonly ui: MainView) {
    ui.btnIconShow.on(Event.CLICK, this, this.showLeft, [true]);
    ui.btnIconHide.on(Event.CLICK, this, this.showLeft, [false]);
    ui.btnIcon1Show.on(Event.CLICK, this, this.showRight, [true]);
    ui.btnIcon1Hide.on(Event.CLICK, this, this.showRight, [false]);
    // With its name, which lies below the picture.
    ui.btnMore.hitArea = new Rect(0, 0, YunyingIcon.WIDTH, YunyingIcon.HEIGHT);
    // Each tap shows the next ones, until all were seen.
    ui.btnMore.on(Event.CLICK, this, () => {
      // An event may take the button's place.
      pointer.spendDoubleTap();
      this.unfold(this.hasMore ? this.lot + 1 : 0);
    });
    this.showLeft(true);
  }

  draw(actType: number): void {
    const datas = YunyingLogic.getDatas();
    // The player may have his finger on one: it stays, or the tap would be lost.
    const kept = new Map(this.icons.map(icon => [icon.getData(), icon]));
    for (const [data, icon] of kept) if (!data || !datas.includes(data)) icon.dispose();
    this.icons = [];
    this.others = [];
    const { WIDTH, HEIGHT } = YunyingIcon;
    const { boxYyIcons, boxSubyy1 } = this.ui;
    let left = 0;
    let right = 0;
    for (const data of datas) {
      const icon = kept.get(data) ?? YunyingIcon.getInstance();
      icon.visible = true;
      this.icons.push(icon);
      icon.name = `icon${data.panelID}`;
      if (data.pos === YunyingLogic.POS_RIGHT) {
        // A second column begins at the foot of the first, where the grid does not reach.
        const column = Math.floor(right / COLUMN_CNT);
        const row = right % COLUMN_CNT;
        const place = { x: -column * (WIDTH + 25), y: (column > 0 ? COLUMN_CNT - 1 - row : row) * (HEIGHT + GAP), zOrder: 0 };
        boxSubyy1.addChild(Object.assign(icon, place));
        right++;
      } else {
        boxYyIcons.addChild(icon);
        if (left < FIRST) Object.assign(icon, placeOf(left));
        else this.others.push(icon);
        left++;
      }
      icon.setData(data, actType);
    }
    this.fold();
    this.ui.boxToggle.visible = left > 0;
    this.ui.boxToggle1.visible = right > 0;
    this.showRight(true);
    this.refreshRed();
  }

  refresh(): void {
    for (const icon of this.icons) icon.refresh();
    this.refreshRed();
  }

  clear(): void {
    for (const icon of this.icons) icon.dispose();
    this.icons = [];
    this.others = [];
  }

  bringIntoView(name: string | number): void {
    const icon = this.icons.find(icon => icon.name === name);
    if (!icon) return;
    if (!icon.visible) this.unfold(1 + Math.floor(this.others.indexOf(icon) / this.room));
    this.showLeft(true);
    this.showRight(true);
  }

  private unfold(lot: number): void {
    this.lot = lot;
    this.fold();
    this.refreshRed();
  }

  private get hasMore(): boolean {
    return this.lot * this.room < this.others.length;
  }

  /** So many find room above the main task, beside the first ones and the button. */
  private get room(): number {
    const { boxYyIcons, boxTaskGuide } = this.ui;
    const rows = Math.floor((boxTaskGuide.toStage().y - boxYyIcons.toStage().y) / (YunyingIcon.HEIGHT + GAP));
    let places = 0;
    for (let row = 0; row < rows; row++) places += lengthOf(row);
    return Math.max(places - FIRST - 1, 1);
  }

  /** One alone needs no button in its place. */
  private fold(): void {
    const { others, room } = this;
    const { btnMore, txtMore } = this.ui;
    btnMore.visible = others.length > 1;
    if ((this.lot - 1) * room >= others.length) this.lot = 0;
    const first = (this.lot - 1) * room;
    let shown = 0;
    for (const [i, icon] of others.entries()) {
      icon.visible = !btnMore.visible || (i >= first && i < first + room);
      if (icon.visible) Object.assign(icon, placeOf(FIRST + shown++));
    }
    Object.assign(btnMore, placeOf(FIRST + shown));
    txtMore.text = this.hasMore ? '更多' : '收起';
  }

  showLeft(show: boolean): void {
    const { btnIconHide, btnIconShow, boxYyIcons } = this.ui;
    btnIconHide.visible = show;
    btnIconShow.visible = !show;
    Tween.to(boxYyIcons, { x: show ? GRID_X : -boxYyIcons.width - GRID_X }, 200);
  }

  showRight(show: boolean): void {
    const { btnIcon1Hide, btnIcon1Show, boxSubyy1 } = this.ui;
    btnIcon1Hide.visible = show;
    btnIcon1Show.visible = !show;
    boxSubyy1.mouseEnabled = show ? undefined : false;
    Tween.to(boxSubyy1, { x: show ? 0 : boxSubyy1.width + 100 }, 200);
  }

  private refreshRed(): void {
    const isRed = (side: number) => YunyingLogic.getDatas().some(({ pos, red }) => pos === side && red === 1);
    this.ui.redLeft.visible = isRed(YunyingLogic.POS_LEFT);
    this.ui.redMore.visible = this.others.slice(this.lot * this.room).some(icon => icon.getData()?.red === 1);
    this.ui.redRight.visible = isRed(YunyingLogic.POS_RIGHT);
  }
}
