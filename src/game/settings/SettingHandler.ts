import { type Handlers, handle } from '../../net';
import { CommonHelpPanel } from '../../ui';

export const SettingHandler = {
  GC_HELP_MISC_QUERY(id: number, title: string, content: string): void {
    CommonHelpPanel.instance.GC_HELP_MISC_QUERY(id, title, content);
  },
} satisfies Partial<Handlers['SettingHandler']>;

handle('SettingHandler', SettingHandler);
