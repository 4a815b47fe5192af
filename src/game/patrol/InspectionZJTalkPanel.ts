import type { PatrolLove } from '../../net';
import { features } from '../features';
import { TalkPanel } from './TalkPanel';

/** A confidant whom the player has met on his tour. What else it has brought is told afterwards. */
export class InspectionZJTalkPanel extends TalkPanel {
  static readonly instance = new InspectionZJTalkPanel();
  private data!: PatrolLove;

  show(data: PatrolLove): void {
    this.data = data;
    this.open();
  }

  override onShow(): void {
    this.ui.figure.body = '';
    this.ui.imgHero.skin = `res/image/com/confidant/heroLH/${this.data.icon}.png`;
    this.speak(this.data);
  }

  override onHide(isClosed: boolean): void {
    super.onHide(isClosed);
    features.InspectionPanel?.showReward();
  }
}
