/*
 * Maps screen names to the steps that lead there: showing the dungeon panel, pressing one of its
 * buttons, or sending a query.
 */
import { Msg } from '../../../net';
import { opened } from '../../../ui';
import { FamilyFubenPanel } from './FamilyFubenPanel';

const dungeon = FamilyFubenPanel.instance;
const beside = (button: 'btnReward' | 'btnRank') => async () => {
  // The button belongs to the dungeon panel, which must be open before the click.
  await opened(dungeon, () => dungeon.show());
  dungeon.ui[button].emit('click');
};

export default {
  FamilyFubenPanel: () => dungeon.show(),
  FamilyFubenCntBuyDialog: () => Msg.CG_UNION_COPY_BUY_QUERY(),
  FamilyFubenRewardDialog: beside('btnReward'),
  FamilyDamageRankDialog: beside('btnRank'),
  FamilyMjMenshenDialog: () => Msg.CG_UNION_LING_DI_BOSS_QUERY(),
};
