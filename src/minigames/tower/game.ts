import './BattlePanel';
import './EndPanel';
import './TowerPanel';
