/*
 * Maps screen names to functions that open the forge's screens directly, filling in sample values
 * where a screen needs data. Several names share one function, because synthesis and strengthening
 * are two pages of the same panel.
 */
import { RoleAttr } from '../../core';
import { EQUIP_STRENGTHEN_DATA } from '../../net';
import { BagData } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { EquipHechengDialog } from './EquipHechengDialog';
import { SmithyPanel } from './SmithyPanel';
import { SQianghuaMasterDailog } from './SQianghuaMasterDailog';
import { SQianghuaMasterPanel } from './SQianghuaMasterPanel';

const forge = SmithyPanel.instance;
const synthesis = () => forge.show(forge.EQUIP);
/**
 * The current hero is set before the page is shown, and is the first of the active ones.
 */
const strengthening = () => {
  HeroData.curData = HeroData.getActiveHeros()[0];
  forge.show(forge.QIANGHUA);
};

export default {
  SmithyPanel: synthesis,
  'SmithyPanel:strengthening': strengthening,
  SHeChenPanel: synthesis,
  SEquipPanel: synthesis,
  EquipHechengDialog: () => EquipHechengDialog.instance.show(1),
  SQianghuaPanel: strengthening,
  // Builds the four levels by hand instead of asking the server; a place without a piece in the
  // bag is passed as undefined.
  SQianghuaMasterPanel: () => {
    const [{ id, index }] = HeroData.getActiveHeros();
    const places = [24, 22, 21, 19].map(lv => Object.assign(new EQUIP_STRENGTHEN_DATA(), { strengthenLvEquip: lv }));
    const pieces = [1, 2, 3].map(place => BagData.getEquipsByPos(place)[0]?.source);
    SQianghuaMasterPanel.instance.show(id, index, pieces, 200, places);
  },
  SQianghuaMasterDailog: () =>
    SQianghuaMasterDailog.instance.GC_EQUIP_STRENGTHEN_MASTER_ACTIVE(
      1,
      2,
      [{ key: RoleAttr.ATK_RATE, value: 100 }],
      [{ key: RoleAttr.ATK_RATE, value: 200 }],
    ),
};
