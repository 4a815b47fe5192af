/*
 * Opens the smithy reward panel with the fixed argument 1000.
 */
import { SmithyRewardPanel } from './SmithyRewardPanel';

export default { SmithyRewardPanel: () => SmithyRewardPanel.instance.show(1000) };
