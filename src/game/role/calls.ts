import type { RoleBase } from '../../net';

declare global {
  interface Features {
    RoleInfoDetailPanel: { show(): void };
    ComparisonPanel: { show(role: RoleBase): void };
  }
}
