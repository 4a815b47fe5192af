import { Event, Handler, type Label, type List, type Press, pointer, type Sprite, timer } from '../../engine';
import { type HeroSimple, Msg, PET_BASE_INFO } from '../../net';
import { type Grid, GridType } from '../../ui';
import { FogInfoPanel } from './FogInfoPanel';

/** How long a finger must rest on somebody to open his card, in ms. */
const HOLD = 800;

export type Offered = HeroSimple | PET_BASE_INFO;

interface Row extends Sprite {
  cell: Grid;
  txtName: Label;
  spview: Sprite;
}

/** Heroes or pets, of whom the player chooses one. Holding a cell, or a tap on its lens, opens the card. */
export class Offers {
  /** `lock` marks those who have a namesake in the squad. They can be chosen all the same. */
  constructor(
    private readonly list: List,
    private readonly rules: {
      lock?: (offered: Offered) => boolean;
      chosen?: (offered: Offered) => void;
      free?: (row: Row) => void;
    } = {},
  ) {
    list.renderHandler = new Handler(this, this.draw);
    list.selectHandler = new Handler(this, this.select);
  }

  get chosen(): Offered | undefined {
    return this.list.array[this.list.selectedIndex];
  }

  show(offered: readonly Offered[]): void {
    this.list.selectedIndex = -1;
    this.list.array = [...offered];
  }

  clear(): void {
    this.release();
    this.show([]);
  }

  private select(): void {
    const { chosen } = this;
    if (chosen) this.rules.chosen?.(chosen);
  }

  private draw(row: Row, index: number): void {
    const offered: Offered = this.list.array[index];
    row.cell.setType(GridType.HERO2);
    row.cell.setItemData(offered);
    const isLocked = this.rules.lock?.(offered) === true;
    row.cell.setLock(isLocked);
    if (!isLocked) this.rules.free?.(row);
    row.cell.setChoose(index === this.list.selectedIndex);
    row.txtName.text = offered.name;
    row.on(Event.MOUSE_DOWN, this, this.hold, [offered]);
    row.on(Event.MOUSE_UP, this, this.release);
    row.on(Event.MOUSE_OUT, this, this.release);
    row.spview.on(Event.CLICK, this, this.look, [offered]);
  }

  private hold(offered: Offered): void {
    timer.once(HOLD, this, this.held, [offered]);
  }

  private release(): void {
    timer.clear(this, this.held);
  }

  private held(offered: Offered): void {
    pointer.callOffClick();
    openCard(offered);
  }

  private look(offered: Offered, press: Press): void {
    press.stop();
    openCard(offered);
  }
}

function openCard(offered: Offered): void {
  if (offered instanceof PET_BASE_INFO) FogInfoPanel.instance.show(offered);
  else Msg.CG_HEROWAR_HEROS_DYNAMIC_QUERY(offered.id);
}
