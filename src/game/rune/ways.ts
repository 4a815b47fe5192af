/*
 * Brings up rune panels by name, with the first rune or hero the player has. The entries are
 * functions, so runes and heroes are read when one is called, not when the module loads. Only the
 * panel in rune is taken at once, as its tab numbers go into the table.
 */
import { type DataFuwen, FuwenData, GridLogic } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { BagFuwenPanel } from './BagFuwenPanel';
import { FuWenListPanel } from './FuWenListPanel';
import { FuWenPanel } from './FuWenPanel';
import { FuwenPrePanel } from './FuwenPrePanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';

const runes = () => FuwenData.getDatasByType();
const rune = FuWenPanel.instance;
/**
 * Fixes the tab now and leaves runes() for the later call.
 */
const bag = (tab: number) => () => rune.show(runes()[0], runes(), 0, tab);
const heroTab = () => {
  const heroes = HeroData.getActiveHeros();
  const { instance } = HeroMainPanel;
  instance.show(heroes[0], heroes, instance.FUWEN);
};

export default {
  HeroFuWenPanel: heroTab,
  'HeroMainPanel:runes': heroTab,
  FuWenPanel: bag(rune.TYPE_DES),
  'FuWenPanel:level': bag(rune.TYPE_LV),
  FuWenDesPanel: bag(rune.TYPE_DES),
  FuWenLvPanel: bag(rune.TYPE_LV),
  FuWenListPanel: () => {
    // At least one hero must be active, or taking the first apart throws.
    const [{ id, index }] = HeroData.getActiveHeros();
    FuWenListPanel.instance.show(id, index, 2);
  },
  BagFuwenPanel: () => BagFuwenPanel.instance.show(runes()[0]),
  FuwenPrePanel: () => FuwenPrePanel.instance.show(GridLogic.create(runes()[0].source) as DataFuwen),
  FuwenSkillPanel: () => FuwenSkillPanel.instance.show(FuwenSkillPanel.instance.FUWEN, 3),
};
