import { Hero } from '../../../core';
import { OpenActChongBangNet, type RoleBase } from '../../../net';
import { PanelManager } from '../../../ui';
import { OpenActRankRewardPanel } from './OpenActRankRewardPanel';

const place = (rank: number) =>
  new OpenActChongBangNet(rank, rank === 2 ? [] : [Hero.roleBase as RoleBase], 0, '虚位以待', 60 / rank);

export default {
  OpenActZLBPPanel: () => PanelManager.open(3763),
  OpenActRankRewardPanel: () => OpenActRankRewardPanel.instance.show(3760, '', [1, 2, 3, 4, 5].map(place)),
};
