/*
 * Opens by name the pass at its levels or tasks, or the paid tier's dialog after the pass has
 * opened.
 */
import { opened } from '../../../ui';
import { ThemeQOBPanel } from './ThemeQOBPanel';
import { ThemeTokenPanel } from './ThemeTokenPanel';

const pass = (type: number) => async () => {
  ThemeTokenPanel.instance.show(type);
  await opened(ThemeTokenPanel.instance);
};

export default {
  ThemeTokenPanel: pass(0),
  'ThemeTokenPanel:tasks': pass(1),
  ThemeQOBPanel: async () => {
    await pass(0)();
    ThemeQOBPanel.instance.show(0);
  },
};
