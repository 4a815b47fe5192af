import { Component } from '../../engine';

/** The chapters, the run or its result. Nothing in a closed window goes on. */
export class WindowBase extends Component {
  protected appear(): void {
    this.owner.visible = this.owner.active = true;
  }

  close(): void {
    this.owner.visible = this.owner.active = false;
  }
}
