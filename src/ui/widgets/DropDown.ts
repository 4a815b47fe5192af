/*
 * Lets one of several captions be chosen from options laid over the whole stage. `open` moves
 * `boxOptions` from the widget to the stage and `hide` brings it back, so the two must stay
 * paired. A tapped option goes through `choose`, which hides the options and sets `selectedIndex`,
 * and that setter raises `CHANGE`.
 */
import { Event, Handler, Point, type Row, registerNode, stage, view } from '../../engine';
import { setKind } from './buttonKinds';
import { Widget } from './Widget';

const OPTION = 72;
const EDGE = 16;

/** One of several, like the order of a list. A choice raises `CHANGE` with its index. */
export class DropDown extends view('component/DropDown', Widget) {
  private captions: string[] = [];
  private index = 0;

  constructor() {
    super();
    this.btn.on(Event.CLICK, this, this.open);
    this.boxOptions.on(Event.CLICK, this, this.hide);
    this.list.renderHandler = new Handler(this, this.drawOption);
  }

  /** The captions, parted by commas. The first one is chosen. */
  set labels(labels: string) {
    this.captions = labels.split(',');
    this.index = 0;
    this.txt.text = this.captions[0];
    // Three captions give a list 208 high and a ground of 244.
    this.list.height = this.captions.length * OPTION - 8;
    this.ground.height = this.list.height + 2 * EDGE + 4;
  }

  get selectedIndex(): number {
    return this.index;
  }

  set selectedIndex(index: number) {
    // Taking the chosen option again raises nothing.
    if (index === this.index) return;
    this.index = index;
    this.txt.text = this.captions[index];
    this.emit(Event.CHANGE, index);
  }

  /** The options lie over all else until the next tap. */
  private open(): void {
    const { boxOptions, ground, list, arrow } = this;
    arrow.scaleY = -1;
    const { x, y } = this.toStage(new Point());
    stage.addChild(Object.assign(boxOptions, { visible: true, width: stage.width, height: stage.height }));
    const below = y + this.height + 4;
    // Goes above where there is no room below: at y 1200 and 50 high, a ground of 244 would end at
    // 1498, so on a stage of 1400 it starts at 952.
    ground.y = below + ground.height > stage.height ? y - ground.height - 4 : below;
    ground.x = Math.min(Math.max(x + (this.width - ground.width) / 2, 8), stage.width - ground.width - 8);
    list.x = ground.x + EDGE;
    list.y = ground.y + EDGE;
    list.array = this.captions;
  }

  private hide(): void {
    this.addChild(this.boxOptions).visible = false;
    this.arrow.scaleY = 1;
  }

  private drawOption({ btnOption }: Row<'component/DropDown', 'list'>, index: number): void {
    btnOption.label = this.captions[index];
    setKind(btnOption, index === this.index ? 'jade' : 'wood');
    btnOption.on(Event.CLICK, this, this.choose, [index]);
  }

  private choose(index: number): void {
    // Hidden first, so that listeners of `CHANGE` find the options closed.
    this.hide();
    this.selectedIndex = index;
  }

  protected override onUnstaged(): void {
    // Open options are a child of the stage and would stay behind when the widget leaves it.
    if (this.boxOptions.visible) this.hide();
  }
}

registerNode('component/DropDown', DropDown);

declare global {
  interface SceneClasses {
    'component/DropDown': DropDown;
  }
}
