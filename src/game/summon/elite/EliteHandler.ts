/*
 * Hands the server's answers about elite summons to the page, the choice of heroes and the rules;
 * it registers when imported.
 */
import { handle } from '../../../net';
import { AbsHeroDetailPanel } from './AbsHeroDetailPanel';
import { LimitHeroPanel } from './LimitHeroPanel';
import { LimitHeroSelectPanel } from './LimitHeroSelectPanel';

// Instances are looked up when an answer comes, not at registration.
handle('AbsActHandler', {
  GC_ABS_ACT_SUMMON_ELITE_QUERY: (...answer) => LimitHeroPanel.instance.GC_ABS_ACT_SUMMON_ELITE_QUERY(...answer),
  GC_ABS_ACT_SUMMON_ELITE_XINYI: (...guests) => LimitHeroSelectPanel.instance.GC_ABS_ACT_SUMMON_ELITE_XINYI(...guests),
  GC_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY: (heros, details) =>
    AbsHeroDetailPanel.instance.GC_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY(heros, details),
});
