/*
 * Offers a way to bring up each of the three spirit panels, by name. Each way goes through shrine
 * first, which waits for the hero panel and then the spirit panel, since the dialogs are opened on
 * top of them.
 */
import { RoleAttr } from '../../core';
import { QilingData } from '../../net';
import { opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { QiLingPanel } from './QiLingPanel';
import { QiLingSelectPanel } from './QiLingSelectPanel';
import { ZhuLingPanel } from './ZhuLingPanel';

const main = HeroMainPanel.instance;
const panel = QiLingPanel.instance;
const best = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);

/** The strongest hero wears what has room for spirits, and has put one into his weapon. */
const shrine = async () => {
  main.show(best()[0], best());
  await opened(main, () => {});
  panel.show(best()[0], 1);
  await opened(panel, () => {});
};

/**
 * The dialog draws its name and level from this object, while the levels ahead come from the
 * answer about the first place in slot 1 of the strongest hero.
 */
const spirit = Object.assign(new QilingData(), {
  id: 60105,
  icon: 1054,
  name: '白虹',
  rare: 5,
  lv: 1,
  cnt: 1,
  subTypeList: [1],
  qilingType: 1,
  attrs: [{ key: RoleAttr.ATK, value: 1000 }],
});

export default {
  QiLingPanel: shrine,
  QiLingSelectPanel: async () => {
    await shrine();
    QiLingSelectPanel.instance.show(best()[0].id, best()[0].index, 1, 1);
  },
  ZhuLingPanel: async () => {
    await shrine();
    ZhuLingPanel.instance.show(best()[0].id, best()[0].index, 1, 1, spirit);
  },
};
