/*
 * Opens each patrol panel with made-up data, without a server. The exported object maps a panel's
 * name to a function that either calls `show` or hands the panel's own message handler the values
 * a server message would bring. The helpers above it build the records that several of them need.
 */
import { BarTaskData, ItemData, MonsterSimpleData, PatrolLove, PatrolNet } from '../../net';
import { InspectionEventPanel } from './InspectionEventPanel';
import { InspectionHuntingPanel } from './InspectionHuntingPanel';
import { InspectionScoreRewardPanel } from './InspectionScoreRewardPanel';
import { InspectionTaskDetailPanel } from './InspectionTaskDetailPanel';
import { InspectionTaskTalkPanel } from './InspectionTaskTalkPanel';
import { InspectionZhenZaiPanel } from './InspectionZhenZaiPanel';
import { InspectionZJTalkPanel } from './InspectionZJTalkPanel';

/**
 * The name is needed for relief, whose buttons name the gift.
 */
const item = (id: number, cnt: number, name = '') =>
  Object.assign(new ItemData(id, cnt), { icon: id, rare: 4, mainType: 1, name });
/**
 * Each foe has 7000 of 10000, so the bar, which shows the mean, stands at 70%.
 */
const foe = (id: number) => ({
  monster: Object.assign(new MonsterSimpleData(), { id, icon: id, lv: 80, camp: 1 }),
  hpRate: 7000,
});
/**
 * The time left equals the time needed, as for an errand that hasn't begun.
 */
const errand = Object.assign(new BarTaskData(), {
  taskID: 8,
  name: '护送商队',
  leftTime: 120,
  needTime: 120,
  item: [item(307, 2)],
});

/**
 * The functions run when they are called, so loading this module opens no panel.
 */
export default {
  InspectionTaskTalkPanel: () =>
    InspectionTaskTalkPanel.instance.show(
      Object.assign(new PatrolNet(), {
        id: 8,
        type: 3,
        body: 'merchant',
        name: '商贾',
        content: '三十匹骆驼，满载西域香料。@只缺几位将军压阵，盗匪见了旗号，自会让路。',
      }),
    ),
  InspectionZJTalkPanel: () =>
    InspectionZJTalkPanel.instance.show(
      Object.assign(new PatrolLove(), { icon: '13', name: '裴明月', content: '这壶新茶，主公尝一口再走。@下回来，我还备着。' }),
    ),
  InspectionScoreRewardPanel: () => InspectionScoreRewardPanel.instance.show(),
  InspectionEventPanel: () =>
    InspectionEventPanel.instance.GC_BUSINESS_PATROL_FIGHT(
      ...([1, '山道劫镖', '强人占住山口，把镖车推进了寨子。趁他们分赃，一鼓作气。'] as const),
      [item(101, 48_000), item(123, 2)],
      [900001, 90005, 90003].map(foe),
    ),
  InspectionZhenZaiPanel: () =>
    InspectionZhenZaiPanel.instance.GC_BUSINESS_PATROL_SHOP(
      ...([4, '疫病将起', '病人挤满了祠堂，粮食或银两，都能救急。'] as const),
      [item(900, 3200, '粮食'), item(101, 16_000, '银两')],
    ),
  InspectionHuntingPanel: () =>
    InspectionHuntingPanel.instance.GC_BUSINESS_PATROL_GAME(5, '以武会友', '他的徒弟已在校场上站定，个个不像是来点到为止的。'),
  // The errand asks for one hero of camp 4 and one of camp 2, and the empty list means that nobody
  // is away.
  InspectionTaskDetailPanel: () => InspectionTaskDetailPanel.instance.GC_BARTASK_GET_QUERY(errand, [4, 2], []),
};
