import { handle, Msg } from '../../net';
import { HeroData } from '../hero/HeroData';
import { FogBattleField } from './FogBattleField';
import { FogFailHeroPanel } from './FogFailHeroPanel';
import { FogMatchingPanel } from './FogMatchingPanel';
import { FogRankPanel } from './FogRankPanel';
import { FogRecordPanel } from './FogRecordPanel';
import { FogTeamPanel } from './FogTeamPanel';

const SQUAD = 6;
const field = FogBattleField.instance;

handle('HeroWarHandler', {
  GC_HEROWAR_WINS_QUERY: (...run) => field.GC_HEROWAR_WINS_QUERY(...run),
  GC_HEROWAR_BUZHEN: (...heroes) => field.GC_HEROWAR_BUZHEN(...heroes),
  GC_HEROWAR_BOX_GET: id => field.GC_HEROWAR_BOX_GET(id),
  GC_HEROWAR_REDS: flag => field.GC_HEROWAR_REDS(flag),

  /** Heroes for a squad that is complete are for the bench. Whoever has left the battlefield is asked when he comes back. */
  GC_HEROWAR_CHOOSE_HERO_QUERY(heros, pets) {
    if (!field.inStage()) return;
    if (HeroData.fogBattleHero.length >= SQUAD && heros.length > 0) FogFailHeroPanel.instance.GC_HEROWAR_CHOOSE_HERO_QUERY(heros);
    else field.GC_HEROWAR_CHOOSE_HERO_QUERY(heros, pets);
  },

  GC_HEROWAR_MATCH_ROLE(attacker, defender, role) {
    FogTeamPanel.instance.attackInfo = attacker;
    FogTeamPanel.instance.targetInfo = defender;
    // It would lead a player who has left on to the line-up.
    if (field.inStage()) FogMatchingPanel.instance.GC_HEROWAR_MATCH_ROLE(role);
  },

  /** The battle has been fought, and is to be seen now. */
  GC_HEROWAR_MATCH_DO: (_role, vestID) => Msg.CG_HEROWAR_COMBAT_REPEAT(vestID),

  GC_HEROWAR_HEROS_TOP3: heros => FogRankPanel.instance.GC_HEROWAR_HEROS_TOP3(heros),
  GC_HEROWAR_MOBAI: rank => FogRankPanel.instance.GC_HEROWAR_MOBAI(rank),
  GC_HEROWAR_RECORD_QUERY: record => FogRecordPanel.instance.GC_HEROWAR_RECORD_QUERY(record),
  GC_HEROWAR_BOARD() {},
});
