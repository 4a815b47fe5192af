import type { Shown } from '../features';

declare global {
  interface Features {
    /** One pet, and how it grows. */
    GodUpPanel: Shown & { data: { petID: number } };
  }
}
