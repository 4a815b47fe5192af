/*
 * Opens three panels with content, each way building on the one before: the hall, a single draw,
 * then a success panel showing the drawn heroes.
 */
import { Event } from '../../../engine';
import { opened } from '../../../ui';
import { QianChouRewardPanel } from './QianChouRewardPanel';
import { qianchouPanel } from './qianchouPanel';
import { qianchouSuccessPanel } from './qianchouSuccessPanel';
import { ThousandDraws } from './thousandDraws';

const hall = async () => {
  qianchouPanel.instance.show();
  await opened(qianchouPanel.instance);
};

const draw = async () => {
  await hall();
  qianchouPanel.instance.ui.btnDraw1.emit(Event.CLICK);
  await opened(QianChouRewardPanel.instance);
};

export default {
  qianchouPanel: hall,
  QianChouRewardPanel: draw,
  qianchouSuccessPanel: async () => {
    await draw();
    const { heroList } = QianChouRewardPanel.instance;
    // Copied, as reverse() works in place and would turn the reward panel's own heroList round.
    qianchouSuccessPanel.instance.show([{ heros: [...heroList] }, { heros: [] }, { heros: [...heroList].reverse() }], 1);
    ThousandDraws.server_data.status = 0;
  },
};
