import { registerNode, view } from '../../engine';
import { Widget } from './Widget';

/** How many there are of each camp. */
export class CampStat extends view('component/CampStat', Widget) {
  data: Readonly<Record<number, number>> | null = null;

  /** By camp, from 1 on. Without counts all stays as it is. */
  init(counts: Readonly<Record<number, number>> | null): void {
    if (!counts) return;
    this.data = counts;
    for (let camp = 1; camp <= 5; camp++) {
      const count = counts[camp] ?? 0;
      this[`spCamp${camp}`].visible = count !== 0;
      this[`labCampNum${camp}`].text = count;
    }
  }
}

registerNode('component/CampStat', CampStat);

declare global {
  interface SceneClasses {
    'component/CampStat': CampStat;
  }
}
