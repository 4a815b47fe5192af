import { Global } from '../../core';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';

const looks: Record<number, string> = {
  [RodaRozeVovuvir.PARKOUR_GAME]: 'Parkour',
  [RodaRozeVovuvir.PARKOUR_GAME2]: 'Parkour2',
};

/** Where the pictures and the layouts lie of the look that the build has chosen. */
export class ParkourConfig {
  static replacePath = '';
  static replaceJosnPath = '';

  static init(): void {
    const look = looks[Global.SMALL_GAME_ID];
    if (!look) return;
    ParkourConfig.replacePath = `res/image/com/MiniGame/${look}/`;
    ParkourConfig.replaceJosnPath = `res/image/com/config/MiniGame/${look}/`;
  }
}
