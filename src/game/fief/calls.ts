import type { Screen } from '../features';

declare global {
  interface Features {
    FiefPanel: Screen & { readonly violet: number; checkLevelUp(): void };
    // They show how many tickets there are.
    FiefBossPanel: { updateCnt(): void };
    FiefEnemyPanel: { updateCnt(): void };
    FiefChallengePanel: { updateCnt(): void };
  }
}
