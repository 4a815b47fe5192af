/*
 * Maps names to functions that each bring up one screen with sample data. Most entries show
 * another player, made from the hero's own record with a few fields replaced; the `own` and `none`
 * entries pass a plain copy of that record. `RoleInfoDetailPanel` is the exception in its order of
 * calls: the card must be open and its detail button visible before the panel is shown.
 */
import { Hero } from '../../../core';
import { AdvisorAttrNet, AdvisorNet, Attr, RoleBase } from '../../../net';
import { opened } from '../../../ui';
import { ConsultantDetailPanel } from '../../advisor/ConsultantDetailPanel';
import { RoleFengDiPanel } from './details/RoleFengDiPanel';
import { RoleHongYanPanel } from './details/RoleHongYanPanel';
import { RoleInfoDetailPanel } from './details/RoleInfoDetailPanel';
import { RoleMuLiaoPanel } from './details/RoleMuLiaoPanel';
import { RoleShenXianPanel } from './details/RoleShenXianPanel';
import { RoleWuJiangPanel } from './details/RoleWuJiangPanel';
import { RoleZuoQiPanel } from './details/RoleZuoQiPanel';
import { HeroInfoDialog } from './HeroInfoDialog';

const card = HeroInfoDialog.instance;
/**
 * Each call fills a new `RoleBase`, so the fields that `rival` overwrites do not reach
 * `Hero.roleBase`. The copy is shallow: nested objects are still shared.
 */
const own = () => Object.assign(new RoleBase(), Hero.roleBase);
const rival = () => Object.assign(own(), { uuid: 'rival-8', lv: 153, head: 405010, body: '405010', epoch: 14 });
const pages = {
  RoleWuJiangPanel,
  RoleHongYanPanel,
  RoleShenXianPanel,
  RoleZuoQiPanel,
  RoleFengDiPanel,
  RoleMuLiaoPanel,
};

const attr = (key: number, value: number) => Object.assign(new AdvisorAttrNet(), { attr: new Attr(key, value) });
const advisor = Object.assign(new AdvisorNet(), {
  name: '主公',
  body: '400021',
  place: 2,
  type: 1,
  lv: 12,
  suLv: 13,
  list: [attr(22, 300), attr(23, 450)],
});

export default {
  HeroInfoDialog: () => card.show(rival()),
  'HeroInfoDialog:own': () => card.show(own()),
  RoleInfoDetailPanel: async () => {
    card.show(rival());
    await opened(card);
    // Waiting on a timer in each round gives other work a chance to run and make the button
    // visible; a bare loop would block it.
    while (!card.ui.btnDetail.visible) await new Promise(done => setTimeout(done));
    RoleInfoDetailPanel.instance.show();
  },
  ...Object.fromEntries(Object.entries(pages).map(([name, { instance }]) => [name, () => instance.show(rival())])),
  ConsultantDetailPanel: () => ConsultantDetailPanel.instance.show(advisor),
  'RoleFengDiPanel:none': () => RoleFengDiPanel.instance.show(own()),
};
