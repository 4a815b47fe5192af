/*
 * Opens the advice dialog for feature 10031 under its name.
 */
import { PlayRecommendDialog } from './PlayRecommendDialog';

export default {
  PlayRecommendDialog: () => PlayRecommendDialog.instance.Show(10031),
};
