/*
 * Routes the server's messages about settings, bug reports and help: the word of switches goes to
 * Settings, texts and receipts go to the panel concerned, and the rest is dropped. The table is
 * registered when the module is loaded, so an import for that effect alone is enough to have the
 * messages answered.
 */
import { type Handlers, handle } from '../../net';
import { CommonHelpPanel } from '../../ui';
import { BugReportPanel } from './BugReportPanel';
import { GameHelpPanel } from './GameHelpPanel';
import { Settings } from './Settings';

/** For what no screen shows. */
const ignore = () => {};

export const SettingHandler = {
  GC_SETTING_SYSTEM: flag => Settings.OnSettings(flag),
  GC_BUG_REPORT: () => BugReportPanel.instance.GC_BUG_REPORT(),
  GC_STRATEGY_QUERY: list => GameHelpPanel.instance.GC_STRATEGY_QUERY(list),
  GC_EXPLAIN_DETAIL: (id, title, content) => GameHelpPanel.instance.GC_EXPLAIN_DETAIL(id, title, content),
  GC_HELP_MISC_QUERY: (id, title, content) => CommonHelpPanel.instance.GC_HELP_MISC_QUERY(id, title, content),

  GC_RESOURCE_QUERY: ignore,
  GC_NOTICE_QUERY: ignore,
  GC_FAQ_QUERY_BASE: ignore,
  GC_FAQ_QUERY_DETAIL: ignore,
  GC_HELP_MISC_NEW_YEAR_QUERY: ignore,
  GC_HELP_MISC_QINGRENJIE_QUERY: ignore,
  GC_HELP_MISC_CHUNJIE_QUERY: ignore,
  GC_HELP_MISC_MAYI_QUERY: ignore,
} satisfies Handlers['SettingHandler'];

handle('SettingHandler', SettingHandler);
