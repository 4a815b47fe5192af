/*
 * Passes the server's answers about confidants on to the single instances of the three panels that
 * show them.
 */
import { handle } from '../../net';
import { ConfidantDetailPanel } from './ConfidantDetailPanel';
import { ConfidantPanel } from './ConfidantPanel';
import { ConfidantTaskPanel } from './ConfidantTaskPanel';

handle('BusinessHandler', {
  GC_BUSINESS_LOVELY_QUERY: list => ConfidantPanel.instance.GC_BUSINESS_LOVELY_QUERY(list),

  // The description is not used, but it must keep its place in the list, or the arguments after it
  // would shift.
  GC_BUSINESS_LOVELY_INFO(exp, expMax, lv, list, role, _desc, getWay, lvMax) {
    ConfidantDetailPanel.instance.GC_BUSINESS_LOVELY_INFO(exp, expMax, lv, list, role, getWay, lvMax);
  },

  GC_BUSINESS_LOVELY_GIVE: list => ConfidantTaskPanel.instance.GC_BUSINESS_LOVELY_GIVE(list),
});
