import { view } from '../../engine';
import { LoadingPanel, Panel } from '../../ui';
import { enlargeExit, offerExit } from '../hub/exit';
import './FightBuffItem';
import './FightBulletItem';
import './FightMonsterItem';
import './FightPopWindow';
import './FightWindow';
import { ParkourConfig } from './ParkourConfig';
import './ProjectManager';
import './StartWindow';

/** A hero runs up a road and shoots his way through four chapters. Three windows in one scene take turns. */
export class ParkourMainPanel extends Panel {
  static readonly instance: ParkourMainPanel = new ParkourMainPanel();

  uiClass = view('MiniGame/Parkour/Main');
  override res = ['MiniGame/Parkour/ArtAssets/FightWindow', 'MiniGame/Parkour/ArtAssets/StartWindow'];

  show(): void {
    ParkourConfig.init();
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    enlargeExit(this.ui.btnSkip);
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    offerExit(this, this.ui.btnSkip);
  }
}

/** The same game with other pictures. */
export class ParkourMainPanel2 extends ParkourMainPanel {
  static override readonly instance = new ParkourMainPanel2();

  override uiClass = view('MiniGame/Parkour2/Main');
  override res = ['MiniGame/Parkour2/ArtAssets/FightWindow', 'MiniGame/Parkour2/ArtAssets/StartWindow'];
}
