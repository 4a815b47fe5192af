import { features } from '../../game/features';
import { SubGameManager } from './SubGameManager';

declare global {
  interface Features {
    SubGame_rps_manager: SubGameManager;
    SubGame_bubble_manager: SubGameManager;
    SubGame_archery_manager: SubGameManager;
    SubGame_jump_manager: SubGameManager;
  }
}

features.SubGame_rps_manager = new SubGameManager('rps', 'subGame/SubGame_rps', 10);
features.SubGame_bubble_manager = new SubGameManager('bubble', 'subGame/subGame_bubble', 500);
features.SubGame_archery_manager = new SubGameManager('archery', 'subGame/SubGame_archery', 1000);
features.SubGame_jump_manager = new SubGameManager('jump', 'subGame/SubGame_jump', 100, 300);
