import { type DataFuwen, Panel } from '../../ui';

/** A tab of the rune screen: it shows one rune, of the bag or of a hero. */
export abstract class RuneTab extends Panel {
  protected curFuWen: DataFuwen | null = null;
  protected heroID = 0;
  protected heroIndex = 0;
  /** The place where the hero wears it; 0 for one of the bag. */
  protected fuwenPos = 0;

  show(curFuWen: DataFuwen | null, heroID = 0, heroIndex = 0, fuwenPos = 0): void {
    this.curFuWen = curFuWen;
    this.heroID = heroID;
    this.heroIndex = heroIndex;
    this.fuwenPos = fuwenPos;
    if (curFuWen) this.openAnew();
  }
}
