/*
 * Lays out the four screens of the local arena, each under the view name by which its panel loads
 * it. Most of the content comes from the shared parts, while the reward dialog is largely written
 * out here. Panels reach elements by their name attribute, so a name must be changed on both
 * sides.
 */
import { scene } from '#scene';
import { Wish } from '../../confidant/parts';
import { Arena, Opponents, Revenges, Tiers } from '../parts';

/**
 * In the reward dialog the order of the tab labels matters, because the panel derives the type
 * from the index. It shows boxDay for the first and txtSeason for the second.
 */
export default [
  scene(
    'jingji/QunYingJJPanel',
    <fullscreen title="竞技场" src="jingji/qunyingliansai_bg.jpg" help="btnHelp" padding={[12, 24, 20, 24]}>
      <Arena>
        <Wish src="jingji/confidant.png" size={72} />
      </Arena>
    </fullscreen>,
  ),
  scene('jingji/ChooseEnemyPanel', <Opponents title="选择对手" />),
  scene('jingji/QunYingRecordPanel', <Revenges tickets={1} />),
  scene(
    'jingji/QunYingRewardPanel',
    <dialog title="排名奖励" width={712} padding={[60, 36, 36, 36]} gap={14}>
      <tabs name="tabType" labels="每日奖励,赛季奖励" />
      <column name="boxOwn" ground="inset" width={640} gap={8} closes>
        <row name="boxDay" gap={10} width={600} justify="between" visible>
          <row gap={8} closes>
            <text text="最高排名" size={22} color="soft" />
            <text name="txtBest" bold width={120} sample="未上榜" shrink />
          </row>
          <row gap={8} closes>
            <text text="当前排名" size={22} color="soft" />
            <text name="txtRank" bold width={120} sample="未上榜" shrink />
          </row>
        </row>
        <text name="txtSeason" size={22} width={600} align="center" text="赛季结束根据排名发放奖励，规则如下" shrink />
        <row name="boxOwnTier" gap={14}>
          <text size={22} color="soft" text="可获奖励" />
          <rewards name="rewardsOwn" count={5} size={92} />
        </row>
      </column>
      <Tiers height={620} />
    </dialog>,
  ),
];
