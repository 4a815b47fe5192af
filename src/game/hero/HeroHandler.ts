import { handle } from '../../net';
import { HeroBagPanel } from './HeroBagPanel';
import { HeroData } from './HeroData';

// The store learns of a change before the screens.
handle('HeroHandler', {
  GC_HERO_BAG_LIST: HeroData.GC_HERO_BAG_LIST,
  GC_HERO_BAG_ADD: HeroData.GC_HERO_BAG_ADD,
  GC_HERO_BAG_DELETE: HeroData.GC_HERO_BAG_DELETE,

  GC_HERO_BAG_DOTS(list): void {
    HeroData.GC_HERO_BAG_DOTS(list);
    HeroBagPanel.instance.GC_HERO_BAG_DOTS(list);
  },

  GC_HERO_BAG_STATIC: HeroData.GC_HERO_BAG_STATIC,
});

handle('CombatHandler', {
  GC_COMBAT_POS_QUERY: HeroData.GC_COMBAT_POS_QUERY,

  GC_COMBAT_POS_QUERY_INDEX(bagIndex, dot): void {
    HeroBagPanel.instance.GC_COMBAT_POS_QUERY_INDEX(bagIndex, dot);
  },
});
