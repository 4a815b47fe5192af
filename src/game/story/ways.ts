/*
 * Opens screens of the story directly with example data, each under a name; the part after a colon
 * marks another state of the same panel.
 */
import { DefetInfoPanel } from './DefetInfoPanel';
import { NpcBattlePanel } from './NpcBattlePanel';
import { QuestionPanel } from './QuestionPanel';
import { VidePanel } from './VidePanel';

export default {
  QuestionPanel: () =>
    QuestionPanel.instance.show(['城中粮草将尽，主公可愿开仓济民？', '开仓，与百姓共渡难关', '再等等，敌军未退'].join('|')),
  'DefetInfoPanel:early': () => {
    DefetInfoPanel.instance.isCanBegin = false;
    DefetInfoPanel.instance.show();
  },
  NpcBattlePanel: () => NpcBattlePanel.instance.show(105002),
  VidePanel: () => VidePanel.instance.show('1'),
};
