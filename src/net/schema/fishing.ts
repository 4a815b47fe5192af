/*
 * Defines the fishing event's requests and the replies that HappyFishHandler receives.
 * GC_HAPPYFISH_QUERY brings the whole screen at once, with leaders, log, timers and catch, while
 * the narrower replies bring a single part such as the record or the board. The records for ranks,
 * log lines and targets are shared between these replies.
 */
import { schema } from './format';

/**
 * FishBoardNet fills top3, the board's list and myRank. Since myRank is a single record and not a
 * list, it is present even for a player without a place, and rank 0 has to be checked before it is
 * shown. The time in FishLogNet is an age and not a clock time: 90 means a minute and a half
 * before the reply was made, so the value goes stale while the screen stays open.
 */
export default schema({
  records: {
    FishRankNet: { id: 'i8', minRank: 'i32', maxRank: 'i32', needPoint: 'i32', items: 'ItemData[]' },
    FishBoardNet: { rank: 'i32', roleBase: 'RoleBase', jiFen: 'i32' }, // rank: 0 not ranked
    FishLogNet: { desc: 'string', time: 'i32' }, // time: seconds ago
    FishTargetNet: { roleBase: 'RoleBase', jiFen: 'i32', fish: 'ItemData[]' },
  },
  client: {
    CG_HAPPYFISH_QUERY: [2276, {}],
    CG_HAPPYFISH_LEAVE: [2275, {}],
    CG_HAPPYFISH_FIGHT_QUERY: [1740, { type: 'i8' }],
    CG_HAPPYFISH_FIGHT_RECORD_QUERY: [2274, {}],
    CG_HAPPYFISH_BOARD_QUERY: [2273, {}],
  },
  server: {
    // qiGanTime: until the rod is pulled up; isActTequan: 1 has the privilege
    GC_HAPPYFISH_QUERY: [
      8801,
      'HappyFishHandler',
      {
        top3: 'FishBoardNet[]',
        record: 'FishLogNet[]',
        fightCnt: 'i32',
        leftTime: 'i32',
        qiGanTime: 'i32',
        fishTime: 'i32',
        fishList: 'ItemData[]',
        isFish: 'i32',
        isActTequan: 'i32',
      },
    ],
    GC_HAPPYFISH_UP_QUERY: [8802, 'HappyFishHandler', { qiGanReward: 'string' }],
    GC_HAPPYFISH_FISH_GET: [8803, 'HappyFishHandler', { list: 'ItemData[]' }],
    GC_HAPPYFISH_OPEN_TIPS: [8804, 'HappyFishHandler', { showItem: 'ItemData[]' }],
    GC_HAPPYFISH_FINISH_TIPS: [8805, 'HappyFishHandler', { fishList: 'ItemData[]', rank: 'i32', jiFen: 'i32' }],
    GC_HAPPYFISH_FIGHT_QUERY: [8806, 'HappyFishHandler', { type: 'i32', list: 'FishTargetNet[]' }],
    GC_HAPPYFISH_FIGHT_RECORD_QUERY: [8807, 'HappyFishHandler', { record: 'FishLogNet[]' }],
    GC_HAPPYFISH_BOARD_QUERY: [
      8808,
      'HappyFishHandler',
      { list: 'FishBoardNet[]', myRank: 'FishBoardNet', dclist: 'FishRankNet[]' },
    ],
  },
});
