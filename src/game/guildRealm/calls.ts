/*
 * Types alone: declares the realm's windows in the global Features, with the answers each must
 * take. The signatures are picked from the net's handlers, so they cannot drift apart from them.
 */
import type { Handlers } from '../../net';
import type { Screen, Shown } from '../features';

type Answers = Handlers['UnionTerrHandler'];

declare global {
  interface Features {
    FamilyMjMain: Shown & Screen & Pick<Answers, 'GC_UNION_TERR_QUERY'>;
    FamilyMjTreasurtDialog: Pick<Answers, 'GC_UNION_TERR_TREASURE_QUERY'>;
    FamilyMjTreasureReward: Pick<Answers, 'GC_UNION_TERR_TREASURE_REWARD'>;
    /** The relic, cell by cell. */
    FamilyMjTreasure: Shown & Pick<Answers, 'GC_UNION_TERR_RELIC_QUERY'> & { close(): void; clickClose(): void };
    FamilyMjStageReward: { show: Answers['GC_UNION_TERR_RELIC_NEXT_LAYER_REWARD'] };
    FamilyMjAutoManage: Pick<Answers, 'GC_UNION_TERR_RELIC_TURN_AUTO'>;
  }
}
