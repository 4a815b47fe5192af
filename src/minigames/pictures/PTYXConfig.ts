import { Global } from '../../core';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';

const looks: Record<number, string> = {
  [RodaRozeVovuvir.PTYX_GAME]: 'ptyx',
  [RodaRozeVovuvir.PTYX_GAME2]: 'ptyx2',
};

/** Where the pictures lie of the look that the build has chosen, and the atlas that they come in. */
export class PTYXConfig {
  static replacePath = '';
  static res: string[] = [];

  static init(): void {
    const look = looks[Global.SMALL_GAME_ID];
    if (!look) return;
    PTYXConfig.replacePath = `res/image/com/MiniGame/${look}/`;
    PTYXConfig.res = [`MiniGame/${look}`];
  }
}
