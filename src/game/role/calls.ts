/*
 * Declares the type of ComparisonPanel in Features, so callers can show it without importing it.
 */
import type { RoleBase } from '../../net';

declare global {
  interface Features {
    ComparisonPanel: { show(role: RoleBase): void };
  }
}
