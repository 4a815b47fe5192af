/*
 * Opens the result panel on its own, with a sample result.
 */
import { HRDResultPanel } from './HRDResultPanel';

export default {
  HRDResultPanel: () => HRDResultPanel.instance.show({ result: '第3关  已用时间：00:01:24', startGame() {} }),
};
