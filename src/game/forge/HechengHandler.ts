/*
 * Registers what happens on each answer about making, strengthening and dismantling, and passes it
 * to the panel concerned. The smithy's panels are imported and called directly, while those for
 * heroes are looked up in features and skipped when absent. Nothing is kept here.
 */
import { handle } from '../../net';
import { features } from '../features';
import { EquipHechengDialog } from './EquipHechengDialog';
import { SEquipPanel } from './SEquipPanel';
import { SmithyPanel } from './SmithyPanel';
import { SQianghuaMasterDailog } from './SQianghuaMasterDailog';
import { SQianghuaMasterPanel } from './SQianghuaMasterPanel';
import { SQianghuaPanel } from './SQianghuaPanel';

/** That of the retiring heroes' items alone, which nothing shows. */
const SILENT = 6;

handle('HechengHandler', {
  GC_EQUIP_HECHENG_QUERY(pos, list): void {
    // The smithy is told first, then the recipes go to the page inside it.
    SmithyPanel.instance.openSpecial();
    SEquipPanel.instance.GC_EQUIP_HECHENG_QUERY(pos, list);
  },
  GC_EQUIP_HECHENG_DO: item => SEquipPanel.instance.GC_EQUIP_HECHENG_DO(item),
  GC_EQUIP_HECHENG_QUICK_QUERY: (...offer) => EquipHechengDialog.instance.GC_EQUIP_HECHENG_QUICK_QUERY(...offer),
  GC_EQUIP_HECHENG_QUICK_DO: items => EquipHechengDialog.instance.GC_EQUIP_HECHENG_QUICK_DO(items),

  // The panel takes neither the leading id nor the power, so the arguments are picked one by one;
  // the order here must follow the message.
  GC_EQUIP_STRENGTHEN_QUERY: (_id, index, needQueryEquip, equips, _power, masterLv, strengthenLvMax, dataList) =>
    SQianghuaPanel.instance.GC_EQUIP_STRENGTHEN_QUERY(index, needQueryEquip, equips, masterLv, strengthenLvMax, dataList),
  GC_EQUIP_STRENGTHEN_DO: (_id, index, _equipID, equipPos, attrsNow, attrsNext) =>
    SQianghuaPanel.instance.GC_EQUIP_STRENGTHEN_DO(index, equipPos, attrsNow, attrsNext),
  GC_EQUIP_STRENGTHEN_MASTER_QUERY: (...state) => SQianghuaMasterPanel.instance.GC_EQUIP_STRENGTHEN_MASTER_QUERY(...state),
  GC_EQUIP_STRENGTHEN_MASTER_ACTIVE: (...step) => SQianghuaMasterDailog.instance.GC_EQUIP_STRENGTHEN_MASTER_ACTIVE(...step),

  // Heroes are made of others on the general platform.
  GC_HECHENG_QUERY: (camp, list) => features.DianJiangTaiUpPanel?.GC_HECHENG_QUERY(camp, list),
  GC_HECHENG_REDS: (reds, redOnekey) => features.DianJiangTaiUpPanel?.GC_HECHENG_REDS(reds, redOnekey),
  // Type 6 ends at the comparison and reaches no panel. The void drops the false or the panel's
  // result, since handlers return nothing.
  GC_FENJIE: (type, items) => void (type !== SILENT && features.DianJiangTaiRetirePanel?.GC_FENJIE(type, items)),
});
