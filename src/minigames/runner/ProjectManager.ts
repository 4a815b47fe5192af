import { Component, registerComponent } from '../../engine';
import type { FightPopWindow } from './FightPopWindow';
import type { FightWindow } from './FightWindow';
import type { StartWindow } from './StartWindow';

/** Whenever the game comes onto the stage, it begins with the chapters. */
export class ProjectManager extends Component {
  start: StartWindow | null = null;
  fight: FightWindow | null = null;
  result: FightPopWindow | null = null;

  override onEnable(): void {
    this.result!.close();
    this.fight!.close();
    this.start!.open();
  }
}

registerComponent('ProjectManager', ProjectManager);

declare global {
  interface SceneComponents {
    ProjectManager: ProjectManager;
  }
}
