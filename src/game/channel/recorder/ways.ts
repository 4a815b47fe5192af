/*
 * Adds the trait without which open() does nothing, then opens the recorder.
 */
import { build } from '../../../platform';
import { GameMaskPanel } from './GameMaskPanel';

export default {
  GameMaskPanel: () => {
    build.traits.push('isDYXYX');
    GameMaskPanel.instance.open();
  },
};
