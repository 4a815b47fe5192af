/*
 * Opens the two artifact screens with arguments that are ready to use. The level screen gets an
 * artifact built here, so the bag needn't hold one, though a hero must be active. Both ways into
 * the chooser take their item from the bag and go through `choose`, whose callback does nothing.
 */
import { ItemDefine } from '../../../core';
import { Equip, ItemData } from '../../../net';
import { BagData, type GridData, GridLogic } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { BaoWuChoosePanel } from './BaoWuChoosePanel';
import { BaoWuPanel } from './BaoWuPanel';

/** What the strongest hero wears. */
const details = Object.assign(new Equip(), { rare: 4, level: 1, args: [0, 0, 0, 0] });
const worn = GridLogic.create(
  Object.assign(new ItemData(), {
    id: 26401,
    icon: 26401,
    name: '史诗水晶球',
    rare: 4,
    mainType: 2,
    subType: 6,
    equip: [details],
  }),
)!;

const artifacts = () => BagData.getEquipsByPos(ItemDefine.EQUIP_SUBTYPE_SHENQI);
/**
 * Strongest first by `zhandouli`; with no active hero this is undefined.
 */
const wearer = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli)[0];
const choose = (item: GridData) => BaoWuChoosePanel.instance.show(item, 0, () => {});

export default {
  BaoWuPanel: () => BaoWuPanel.instance.show(worn, wearer().id, wearer().index),
  BaoWuChoosePanel: () => choose(BagData.getGridDataByID(ItemDefine.ITEM_SHENQI_EXP_ID2)!),
  'BaoWuChoosePanel:artifact': () => choose(artifacts()[0]),
};
