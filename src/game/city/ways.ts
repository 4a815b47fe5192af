import { BuildBodyListPanel } from './create/BuildBodyListPanel';
import { BuildCreatePanel } from './create/BuildCreatePanel';

/** A smithy that waits to be built, and a market that grows. */
const [SMITHY, MARKET] = [11, 8];

export default {
  BuildCreatePanel: () => BuildCreatePanel.instance.show(SMITHY),
  BuildBodyListPanel: () => BuildBodyListPanel.instance.show({ id: MARKET }),
};
