import type { Screen } from '../features';

declare global {
  interface Features {
    FiefPanel: Screen & { readonly violet: number; checkLevelUp(): void };
  }
}
