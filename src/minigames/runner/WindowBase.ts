import { Component } from '../../engine';

/** The chapters, the run or its result. Nothing in a closed window goes on. */
export class WindowBase extends Component {
  /** Whenever the game comes onto the stage. */
  OnCreate(): void {}
  /** With what the opening was given. */
  OnShow(_values: unknown[]): void {}
  OnClose(): void {}
}
