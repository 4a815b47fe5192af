import { handle, listen } from '../../net';
import { HeroBagPanel } from './HeroBagPanel';

listen('HeroHandler', {
  GC_HERO_BAG_DOTS: list => HeroBagPanel.instance.GC_HERO_BAG_DOTS(list),
});

handle('CombatHandler', {
  GC_COMBAT_POS_QUERY_INDEX: (bagIndex, dot) => HeroBagPanel.instance.GC_COMBAT_POS_QUERY_INDEX(bagIndex, dot),
});
