import { LimitHeroPreView } from './LimitHeroPreView';

export default {
  LimitHeroPreView: () => {
    LimitHeroPreView.instance.show([{ leftTime: 7300, body: 505027, panelID: 120, name: '冥月姬' }]);
    LimitHeroPreView.instance.open();
  },
};
