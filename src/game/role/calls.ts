import type { Handlers, RoleBase } from '../../net';
import type { Panel } from '../../ui';
import type { Shown } from '../features';

declare global {
  interface Features {
    /** The player's own looks. */
    ChangeHeadPanel: Pick<Handlers['RoleHandler'], 'GC_ROLE_HEAD_QUERY' | 'GC_CHENGHAO_QUERY'> & {
      updateHeroHead(): void;
      updateHeroBody(): void;
    };
    /** The name is the one that stands in the input. */
    ChangeNamePanel: Shown & {
      readonly heroName: string;
      close(): void;
      GC_ROLE_RANDOM_NAME(surname: string, name: string): void;
      setChangeNamePrice(price: number): void;
    };
    RoleInfoDetailPanel: { show(): void };
    ComparisonPanel: { show(role: RoleBase): void };
    RoleInfoPanel: Panel & { heroName: string };
  }
}
