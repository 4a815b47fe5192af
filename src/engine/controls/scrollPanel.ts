import type { SceneNode } from '../scene/format';
import { ScrollArea } from './scrollArea';

/** A window onto children that are larger than it. */
export class ScrollPanel extends ScrollArea {
  /** What the scene says of the rows of a virtual list on this panel: one node for each layer. */
  rowLayers: SceneNode[] | null = null;

  /** Follows the children until it is written. */
  get contentWidth(): number {
    return this.content.width;
  }

  set contentWidth(value: number | undefined) {
    this.content.width = value;
  }

  get contentHeight(): number {
    return this.content.height;
  }

  set contentHeight(value: number | undefined) {
    this.content.height = value;
  }

  /** At once; a running scroll ends. */
  scrollTo(x = 0, y = 0): void {
    this.halt();
    if (this.hScrollBar !== null) this.hScrollBar.value = x;
    if (this.vScrollBar !== null) this.vScrollBar.value = y;
  }

  /** Brings the content back into its range now, not at the end of the step. */
  refresh(): void {
    this.refreshBars();
  }
}
