/*
 * Routes hero and combat messages to three workshop panels. Their instances are taken once, when
 * the module loads, and the callbacks keep using those same objects. Most callbacks pass their
 * arguments on unchanged.
 */
import { handle, listen } from '../../net';
import { DianJiangTaiBackPanel } from './DianJiangTaiBackPanel';
import { DianJiangTaiPanel } from './DianJiangTaiPanel';
import { DianJiangTaiRetirePanel } from './DianJiangTaiRetirePanel';
import { DianJiangTaiUpPanel } from './DianJiangTaiUpPanel';

const up = DianJiangTaiUpPanel.instance;
const back = DianJiangTaiBackPanel.instance;
const retire = DianJiangTaiRetirePanel.instance;

handle('HeroHandler', {
  GC_HERO_JUEXING_ONEKEY_QUERY: () => up.onkeyUp(),
  GC_HERO_REBORN_QUERY: (...preview) => back.GC_HERO_REBORN_QUERY(...preview),
  GC_HERO_REBORN: (...returns) => back.GC_HERO_REBORN(...returns),
});

listen('HeroHandler', {
  GC_HERO_BAG_STATIC: data => up.GC_HERO_BAG_STATIC(data),
  GC_HERO_BAG_LOCK: (...lock) => retire.GC_HERO_BAG_LOCK(...lock),
  GC_HERO_JUEXING_ONEKEY: (...risen) => up.GC_HERO_JUEXING_ONEKEY(...risen),
  // Reorders the arguments: the simple pair goes before the data pair, old before new in each.
  // While the hub is off the stage, nothing is passed on.
  GC_HERO_JUEXING_DO(_id, _index, dataOld, dataNew, oldSimple, newSimple, _skill, items): void {
    if (DianJiangTaiPanel.instance.inStage()) up.GC_HECHENG_DO(oldSimple, newSimple, dataOld, dataNew, items);
  },
});

listen('CombatHandler', { GC_COMBAT_POS_QUERY: () => retire.GC_COMBAT_POS_QUERY() });
