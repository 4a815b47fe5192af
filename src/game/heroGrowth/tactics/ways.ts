/*
 * Lists, by name, how to bring up each tactics panel in the local world. Each way opens the hero
 * panel on its tactics tab; those for dialogs then send a real request or hand the panel its data
 * directly.
 */
import { Msg, SkillNet } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { GraspSuccessPanel } from './GraspSuccessPanel';
import { TacticsUnlockSuccess } from './TacticsUnlockSuccess';
import { TacticsUpPanel } from './TacticsUpPanel';

const main = HeroMainPanel.instance;
const heroes = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);

/** The strongest hero knows one tactic and has a free slot; the others have none. */
const tab = (place: number) => () => {
  main.show(heroes()[place], heroes(), main.ZHANFA);
  return opened(main, () => {});
};

const over = (show: (ind: number) => void) => async () => {
  await tab(0)();
  show(main.herIndex);
};
/**
 * Slots 1, 2 and 3 lead to raising, learning and unlocking. The third gets an answer only if the
 * hero has eight stars.
 */
const slot = (pos: number) => over(ind => Msg.CG_ZHANFA_GRID_QUERY(ind, pos));

/**
 * The text agrees with the server's table: 450 a level, times 5, is 22.5%.
 */
const skill = Object.assign(new SkillNet(), { id: 509, icon: '509', name: '破釜沉舟', lv: 5, desc: '攻击提升22.5%' });

export default {
  HeroTacticsPanel: tab(0),
  'HeroTacticsPanel:locked': tab(30),
  TacticsUpPanel: slot(1),
  'TacticsUpPanel:highest': over(ind => TacticsUpPanel.instance.GC_ZHANFA_UP_QUERY(ind, 1, [skill], [])),
  TacticsGraspPanel: slot(2),
  TacticsUnlockPanel: slot(3),
  TacticsUnlockSuccess: over(ind => TacticsUnlockSuccess.instance.GC_ZHANFA_LOCK_DO(ind, 2)),
  GraspSuccessPanel: over(ind => GraspSuccessPanel.instance.GC_ZHANFA_JIHUO_DO(ind, 2, skill)),
  TacticsResetPanel: over(ind => Msg.CG_ZHANFA_RESET_QUERY(ind, 1)),
};
