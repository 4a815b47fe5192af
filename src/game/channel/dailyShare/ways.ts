/*
 * Names a way to open the share panel through its query.
 */
import { SimpleSharePanel } from './SimpleSharePanel';

export default {
  SimpleSharePanel: () => SimpleSharePanel.instance.show(),
};
