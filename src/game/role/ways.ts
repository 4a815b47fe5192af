import { Hero } from '../../core';
import { RoleBase } from '../../net';
import { HeroInfoDialog } from './others/HeroInfoDialog';
import { PlayRecommendDialog } from './PlayRecommendDialog';

const own = () => Object.assign(new RoleBase(), Hero.roleBase);
const rival = () => Object.assign(own(), { uuid: 'rival-8', lv: 168, head: 405010, epoch: 14 });

export default {
  PlayRecommendDialog: () => PlayRecommendDialog.instance.Show(10031),
  HeroInfoDialog: () => HeroInfoDialog.instance.show(rival()),
  'HeroInfoDialog:own': () => HeroInfoDialog.instance.show(own()),
};
