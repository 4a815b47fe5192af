import type { Handlers } from '../../../net';
import type { Screen, Shown } from '../../features';

type Answers = Handlers['UnionTerrHandler'];

declare global {
  interface Features {
    MonsterDialog: { show: Answers['GC_UNION_TERR_RELIC_MONSTER'] };
    FamilyMjSelectEvent: {
      show(curSy: number, needSy: number, gridId: number, mode: number, name: string): void;
      setSyCnt(count: number): void;
    };
    /** Also of those who need help: `gridID`, `uuID` and `type` say whose place it is. `type` is 1 for one who comes from the chat. */
    FamilyMjMonsterInfo: {
      show: Answers['GC_UNION_TERR_RELIC_BOSS_FIGHT_INFO'];
      show2: Answers['GC_UNION_TERR_RELIC_HELP_QUERY'];
      gridID: number;
      uuID: string;
      type: number;
    };
    /** Asks for the list anew when a reward has come. */
    FamilyMjAssistPanel: Screen & Pick<Answers, 'GC_UNION_TERR_RELIC_HELP_LIST'> & { GC_UNION_TERR_RELIC_REWARD_TIPS(): void };
    FamilyMjAssistMember: { show: Answers['GC_UNION_TERR_RELIC_HELP_UNION_QUERY'] };
    FamilyMjHeroAssistDialog: Shown & {
      show: Answers['GC_UNION_TERR_RELIC_HELP_SJ_QUERY'];
      close(): void;
      gridID: number;
      uuID: string;
    };
    FamilyMjHeroCollect: { show: Answers['GC_UNION_TERR_RELIC_SJ_QUERY'] };
    /** The shops below the secret realm. */
    FamilyMjShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'> & { show(shopType: number): void };
    FamilyMjRankListPanel: Screen;
  }
}
