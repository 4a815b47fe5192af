import { Component, pointer } from '../../engine';

/** The chapters, the run or its result. Nothing in a closed window goes on. */
export class WindowBase extends Component {
  protected appear(): void {
    this.owner.visible = this.owner.active = true;
    // The second half of a double tap would choose a chapter.
    pointer.spendDoubleTap();
  }

  close(): void {
    this.owner.visible = this.owner.active = false;
  }
}
