/*
 * Brings up screens of this folder by key, where a key is a panel's name, with a suffix after a
 * colon for a second state of the same panel. The pet window is handed a pet built here from fixed
 * values, with one main skill and two passive ones.
 */
import { PET_BASE_INFO, SkillNet } from '../../net';
import { opened } from '../../ui';
import { PetInfoDailog } from './PetInfoDailog';
import { PetSelectPanel } from './PetSelectPanel';
import { ZZTeamShapePanel } from './ZZTeamShapePanel';

const editor = ZZTeamShapePanel.instance;
const skill = (id: number, name: string, desc: string) =>
  Object.assign(new SkillNet(), { id, icon: String(id), name, desc, lv: 30 });
const pet = Object.assign(new PET_BASE_INFO(), {
  petID: 90024,
  body: 90024,
  head: 90024,
  name: '白鹿',
  lv: 30,
  star: 4,
  status: 1,
  skill: skill(104, '灵泽', '怒气满时攻击敌方全体，造成约8200点伤害。'),
  beSkills: [skill(113, '利爪', '绝技伤害提高10%。'), skill(114, '怒吼', '绝技伤害提高10%。')],
});

export default {
  ZZTeamShapePanel: () => editor.show(1, ''),
  // Of the championship: others are closed between their seasons.
  'ZZTeamShapePanel:teams': () => editor.show(43, ''),
  // showType is not awaited itself; the function ends once the panel counts as opened.
  PetSelectPanel: async () => {
    PetSelectPanel.instance.showType(1, 1);
    await opened(PetSelectPanel.instance);
  },
  PetInfoDailog: () => PetInfoDailog.instance.show(pet),
};
