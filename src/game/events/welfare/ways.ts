/*
 * Leads two names to panels 408 and 8071 of page 110.
 */
import { eventPage } from '../ways';

export default {
  QMFuLiPanel: eventPage(110, 408),
  'QMFuLiPanel:targets': eventPage(110, 8071),
};
