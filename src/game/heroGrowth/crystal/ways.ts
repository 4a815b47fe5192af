/*
 * Each entry brings one crystal dialog up with the same made-up item, without the player having to
 * own a crystal. A key names the dialog, and a part after the colon another state of it. Most
 * entries show the dialog directly; others send a request or call the method that takes a server
 * answer. The wearer is looked up again at each call, so the entries need at least one active
 * hero.
 */
import { RoleAttr } from '../../../core';
import { Equip, ItemData, Msg } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { ShuiJingChange } from './ShuiJingChange';
import { ShuiJingSuess } from './ShuiJingSuess';
import { ShuiJingTip } from './ShuiJingTip';
import { ShuiJingUpPanel } from './ShuiJingUpPanel';

const { HP_RATE, ATK_RATE, DEF_RATE } = RoleAttr;

/**
 * The attributes come out as 480, 640 and 800, in the order HP, attack, defence.
 */
const details = Object.assign(new Equip(), {
  rare: 4,
  level: 1,
  args: [0, 0, 0, 0],
  zhanli: '2880',
  attr: [HP_RATE, ATK_RATE, DEF_RATE].map((key, i) => ({ key, value: 480 + i * 160 })),
});
const crystal = Object.assign(new ItemData(), {
  id: 25401,
  icon: 25401,
  cnt: 1,
  name: '史诗护心晶',
  rare: 4,
  mainType: 2,
  subType: 5,
  equip: [details],
});

/** The strongest hero wears one. */
const wearer = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli)[0];
const tip = ShuiJingTip.instance;

export default {
  ShuiJingTip: () => tip.show(tip.TYPE_CHANGE, crystal, wearer().id, wearer().index),
  'ShuiJingTip:seen': () => tip.show(tip.TYPE_SURE, crystal),
  ShuiJingUpPanel: () => ShuiJingUpPanel.instance.show(crystal, wearer().id, wearer().index),
  ShuiJingChange: () => ShuiJingChange.instance.show(crystal, wearer().id, wearer().index),
  'ShuiJingChange:changed': async () => {
    // The request waits until the dialog is open.
    await opened(ShuiJingChange.instance, () => ShuiJingChange.instance.show(crystal, wearer().id, wearer().index));
    Msg.CG_SHUIJING_TRANS_DO(wearer().id, wearer().index);
  },
  ShuiJingFinal: () => Msg.CG_SHUIJING_BEST_QUERY(wearer().id, wearer().index, 0),
  // Calls the answer's method directly, so the server isn't asked.
  ShuiJingSuess: () => ShuiJingSuess.instance.GC_SHUIJING_UPLV_DO(wearer().id, wearer().index, crystal),
};
