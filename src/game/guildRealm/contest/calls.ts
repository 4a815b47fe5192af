import type { Handlers } from '../../../net';

type Answers = Handlers['UnionTerrHandler'];

declare global {
  interface Features {
    /**
     * The contest for the realm's treasures. `isOpenArmy` lets it ask for the line-up when it shows next, `isBattleBack` is 1
     * for who comes back from a duel that he has seen again.
     */
    FamilyMjTreasureFight: Pick<Answers, 'GC_UNION_TERR_WAR_QUERY' | 'GC_UNION_TERR_WAR_ONLINE_MSG'> & {
      isOpenArmy: boolean;
      isBattleBack: number;
    };
    FamilyMjTeamPanel: Pick<Answers, 'GC_UNION_TERR_WAR_ALL_WAY_QUERY'>;
    FamilyMjRoardListDialog: Pick<Answers, 'GC_UNION_TERR_WAY_QUERY'>;
    FamilyMjWarSituationPanel: Pick<Answers, 'GC_UNION_TERR_WAR_LOGBUCH_QUERY'>;
    /** The way whose duels are shown. */
    MjFightDetail: Pick<Answers, 'GC_UNION_TERR_WAR_RECORD_QUERY'> & { way: number };
  }
}
