// Each script enters itself under the name that the scenes call it by.
import './SceneControl';
import './GameUI';
import './GameOverUI';
import './PlayListUI';
import './LevelControl';
import './DogfaceControl';
import './HeroControl';
import type { Game } from '../hub/games';
import { SoundManager } from './SoundManager';
import { TFMainPanel } from './TFMainPanel';

export default {
  screens: [TFMainPanel.instance],
  end: () => SoundManager.end(),
} satisfies Game;
