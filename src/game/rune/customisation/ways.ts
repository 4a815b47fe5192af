/*
 * Opens each dialog of the design directly for item 963; the two choosers start at place 1, which
 * the messages count as 2.
 */
import { BagData } from '../../../ui';
import { FuwenAttrSelect } from './FuwenAttrSelect';
import { FuwenCustomizePanel } from './FuwenCustomizePanel';
import { FuwenSkillSelect } from './FuwenSkillSelect';

const CASE = 963;

export default {
  FuwenCustomizePanel: () => FuwenCustomizePanel.instance.show(BagData.getGridDataByID(CASE)!),
  FuwenAttrSelect: () => FuwenAttrSelect.instance.show(CASE, 1),
  FuwenSkillSelect: () => FuwenSkillSelect.instance.show(CASE, 1),
};
