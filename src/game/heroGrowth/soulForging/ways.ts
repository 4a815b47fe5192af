/*
 * Maps the names of the soul forging panels to functions that bring them up directly. The heroes
 * are sorted by zhandouli, highest first, and the first one is used; the success panel gets a
 * ready-made skill instead.
 */
import { SkillNet } from '../../../net';
import { opened } from '../../../ui';
import { HeroGear } from '../../hero/gear/HeroGear';
import { HeroData } from '../../hero/HeroData';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { EquipSoulPanel } from './EquipSoulPanel';
import { EquipSoulPreviewPanel } from './EquipSoulPreviewPanel';
import { EquipSoulSuccess } from './EquipSoulSuccess';

const main = HeroMainPanel.instance;
const panel = EquipSoulPanel.instance;
const heroes = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);

const skill = Object.assign(new SkillNet(), { id: 521, icon: '521', name: '剑气纵横', lv: 1, desc: '攻击提升3%' });

/**
 * The hero screen is opened and awaited first. equipList is read inside the second callback, so
 * not before that screen is up.
 */
const soul = async () => {
  main.show(heroes()[0], heroes());
  await opened(main, () => {});
  await opened(panel, () => panel.show(HeroGear.equipList));
};

export default {
  EquipSoulPanel: soul,
  EquipSoulPreviewPanel: () => EquipSoulPreviewPanel.instance.show(heroes()[0].id, heroes()[0].index, 1),
  EquipSoulSuccess: () => EquipSoulSuccess.instance.show([skill]),
};
