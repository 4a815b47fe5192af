import { AdPanel } from './AdPanel';
import { Alert } from './Alert';
import { CommonHelpPanel } from './CommonHelpPanel';
import { CommonTipPanel } from './CommonTipPanel';

export default {
  Alert: () => Alert.show("是否花费<span style='color:#c23a2e'>200元宝</span>刷新商店？", null, Alert.TWO, true),
  CommonHelpPanel: () => CommonHelpPanel.instance.show(14),
  CommonTipPanel: () => CommonTipPanel.instance.show('固若金汤', '每回合开始时，恢复自身12%的生命，持续3回合。'),
  AdPanel: () => AdPanel.instance.open(),
};
