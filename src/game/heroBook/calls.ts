/*
 * Adds only a type for features.HeroRecommendPanel; nothing here runs.
 */
import type { Screen } from '../features';

declare global {
  interface Features {
    HeroRecommendPanel: Screen;
  }
}
