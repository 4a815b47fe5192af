import { opened } from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import { eventPage } from '../ways';

export default {
  QMFuLiPanel: eventPage(110, 408),
  'QMFuLiPanel:targets': () => {
    AbsActiviytPanel.instance.show(110, 8071);
    return opened(AbsActiviytPanel.instance);
  },
};
