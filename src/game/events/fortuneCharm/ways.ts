import { AbsActiviytPanel } from '../AbsActiviytPanel';
import { FuliPanel } from '../containers';

export default {
  ZSCatPanel: () => AbsActiviytPanel.instance.show(501, 181),
  ChristmasZSCatPanel: () => FuliPanel.instance.show(3760, 222),
};
