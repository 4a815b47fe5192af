import { Msg } from '../../net';
import { BillboardDefine } from './BillboardDefine';
import { BillboardMainPanel } from './BillboardMainPanel';
import { PromotionRankDetailPanel } from './PromotionRankDetailPanel';

const main = BillboardMainPanel.instance;

export default {
  BillboardMainPanel: () => main.show(BillboardDefine.ROLE_ZHANLI),
  'BillboardMainPanel:heroes': () => main.show(BillboardDefine.ROLE_HERO),
  'BillboardMainPanel:guilds': () => main.show(BillboardDefine.ROLE_UNION),
  ShilianRankPanel: () => Msg.CG_BILLBOARD_QUERY(BillboardDefine.ROLE_TYPE_SHILIAN_TOWER),
  InspectionRankPanel: () => Msg.CG_BILLBOARD_QUERY(BillboardDefine.XUNSHI),
  PromotionRankDetailPanel: () => PromotionRankDetailPanel.instance.show(BillboardDefine.ROLE_EPOCH1),
};
