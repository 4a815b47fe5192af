// The later features: what each is for, told by somebody who knows, and the way from the city to its first deed.

import { CITY, type GuideStep, hand, maybe, repeated, step } from './guideSteps';
import { heroOf } from './heroes';

/**
 * The number that contest hands to play, just as other tours hand over 246 or 515. It leads to
 * JingJiDoor, where the contests part ways.
 */
const GATES = 13;

/**
 * The two lists join end to end: the road stops with the tap that leads to the screen where the
 * steps begin. In fiefFight the road ends on btnExpedition, and the steps start in
 * FiefExpeditionPanel. The steps therefore must not count on anything said on the road, which is
 * left out on later visits. Order matters in both, as each entry names the screen it belongs to.
 * Some steps are generated: heroWar flattens seven pairs of choosing and confirming into fourteen
 * steps, and dungeon follows place 0 with places 1 to 4 for its five fighters.
 */
interface Tour {
  /** What the player hears and taps on his way there, the first time. */
  road: readonly GuideStep[];
  /** What he taps when he is there. */
  steps: readonly GuideStep[];
}

/** One of the heroes says it. */
function says(hero: number, text: string): GuideStep {
  // Figure and name are looked up by the hero's number, so a tour only gives the number and the
  // words. This happens while the table of tours is built, on loading, and not when the words are
  // shown.
  const { body, name } = heroOf(hero);
  // The three parts travel as one string, in the order of words, figure, name. A "|" within the
  // text would shift the other two, so the words must not contain one. A remark is a copy of this
  // step with its conditions replaced by a JSON string; for HappyFishPanel that is
  // [["inStage",["HappyFishPanel"]]]. Changes made here therefore reach remarks as well.
  return step('showTalk', [], { content: [text, body, name].join('|'), role: 3 });
}

/** The same, as soon as a screen is there. */
const remark = (screen: string, hero: number, text: string): GuideStep => ({
  ...says(hero, text),
  conditions: JSON.stringify([['inStage', [screen]]]),
});

// The ways that start in the city.

const shelf = (button: string, text: string) => [hand(CITY, button, text)];
/**
 * The icon's name is put together from the number: 320 becomes icon320, on the city screen. Like
 * shelf, this gives a list of one, so that a road can spread it just as it spreads the longer
 * ways.
 */
const event = (screen: number, text: string) => [maybe(CITY, `icon${screen}`, text)];
/**
 * Two taps: the first and its words are the same for whoever comes this way, and the text given
 * belongs to the second, on the card. Tours may share a card and part only in their steps:
 * imgRongLu leads to both refine and ornament, which then tap item2 and item3 in SmithyPanel.
 */
const growth = (card: string, text: string) => [
  hand('MenuPanel', 'btnUp', '养成之道都在这里'),
  hand('UpPlayListPanel', card, text),
];
/**
 * Built like growth, but by way of ZhengZhanPanel, with a button's name for the second tap. The
 * text again goes with that second tap.
 */
const camp = (button: string, text: string) => [
  hand('MenuPanel', 'btnZhengZhan', '去营中看看'),
  hand('ZhengZhanPanel', button, text),
];
/**
 * The second tap is found by a number and not by a button's name. Two tours may give the same
 * number and part later: climb and trial both pass 246, then add their own tap in
 * HuanjingMainPanel, imgTower for one and btnShilian for the other. Such a further tap has to
 * follow the spread list, since it belongs to the screen that opens next.
 */
const play = (screen: number, text: string) => [
  hand('MenuPanel', 'btnCopy', '各种玩法都在这里'),
  maybe('GamePlayListPanel', screen, text),
];
/**
 * Three taps in all: btnCopy in the menu, the entry numbered GATES, then the button in JingJiDoor.
 * The text goes with the last one. As the first two come from play, a change there moves the
 * contests too.
 */
const contest = (button: string, text: string) => [...play(GATES, '群雄在此相会'), hand('JingJiDoor', button, text)];

/**
 * The screen where teams are drawn up. The three steps below differ only in the button they point
 * to and in their words. Each is a single object that many tours share, and lordArena even lists
 * one twice in a row, so a step must be copied, as remark does, and never altered in place.
 */
const EDITOR = 'ZZTeamShapePanel';
/**
 * Stands last wherever it is used, since the deed is done once the battle begins. With three teams
 * it follows two taps on btnNextTeam, one between the first and second team and one between the
 * second and third.
 */
const fight = hand(EDITOR, 'btnChallange', '列阵出战');
/** Three teams are drawn up one after the other. */
const next = hand(EDITOR, 'btnNextTeam', '再列下一队');
/**
 * Saves a team without starting a battle, so more steps come after it. In lordArena two taps on
 * btnNextTeam lead up to it, and the same two come again before the fight, because the teams for
 * defence and for attack are drawn up separately. In ladder it stands between two taps on
 * btnStart: the first leads to the editor, the second looks for an opponent once the team is
 * saved.
 */
const guard = hand(EDITOR, 'btnSave', '先布下守阵');

/** By the deed. */
export const tours: Record<string, Tour> = {
  copy: {
    road: [
      says(405011, '主公缺银两，缺进阶果，还是缺武将碎片？四处副本各有所藏，每日都可去取。'),
      ...play(8050, '去副本看看'),
      maybe('CopyDoor', 1, '先从这一处开始'),
    ],
    steps: [hand('CopyDailyPanel', 0, '这一层正合适'), fight],
  },
  climb: {
    road: [
      says(204018, '城外那座通天塔，一层一敌。银两可练兵，英魂可唤醒武将的武魂，塔里层层都有。'),
      ...play(246, '去塔下看看'),
      hand('HuanjingMainPanel', 'imgTower', '从这里登塔'),
    ],
    steps: [hand('HuanjingTowerPanel', 'btnSkip', '塔中有人把守，击败他'), fight],
  },
  loveGift: {
    road: [
      says(102021, '莲塘边的沈青荷托我捎来信物，想与主公结为知己。知己相助，弓兵更强，城里的收成也更好。'),
      ...growth('imgHongYan', '知己都在这里'),
    ],
    steps: [hand('ConfidantPanel', 'confidantItem1', '去见见她'), hand('ConfidantDetailPanel', 'btnUp', '送上一份薄礼')],
  },
  fiefBuild: {
    road: [
      says(402022, '朝廷赏下一片封地！矿场日夜出产金银，再开几间作坊，城里各样物资也产得更快。'),
      ...shelf('btnFengDi', '去封地看看'),
    ],
    steps: [
      step('showFief', [1, 'CG_Mineral_1'], { content: '这里可以动工' }, ['FiefPanel']),
      hand('FiefCreatePanel', 'btnCreate', '备齐物资，便可建造'),
    ],
  },
  fiefFight: {
    road: [
      says(403023, '封地外的水面上来了流寇。他们船上有红泥，封地的建筑要升级，正缺这个。'),
      ...shelf('btnFengDi', '去封地看看'),
      hand('FiefPanel', 'btnExpedition', '从这里出征'),
    ],
    steps: [hand('FiefExpeditionPanel', 0, '就拿这一船开刀'), hand('FiefEnemyPanel', 'btnFight', '登船'), fight],
  },
  guildDonate: {
    road: [
      says(402022, '盟友们正在添砖加瓦，头一份力不花分文！建设得越好，联盟越兴旺，换来的联盟币能买不少东西。'),
      hand('MenuPanel', 'btnFamily', '去联盟看看'),
    ],
    steps: [hand('FamilyPanel', 'btnBuild', '大家都在这里出力'), hand('FamilyBuildPanel', 'btnDonate', '也算上主公一份')],
  },
  drill: {
    road: [says(305011, '过关斩将，一路不歇，伤势也不会自愈。闯过的关越多，斩将币越多，可换稀罕货物。'), ...play(86, '去闯一闯')],
    steps: [hand('GuoguanPanel', 0, '下一关就在眼前'), hand('GuanqiaInfoPanel', 'btnFight'), fight],
  },
  tour: {
    road: [
      says(102022, '主公许久没有出门走走了。巡视城池，总能带些东西回来；路上有人求助，帮了他们，自有酬谢。'),
      ...shelf('btnXunShi', '备马，出巡'),
    ],
    steps: [repeated(hand('InspectionPanel', 'btnStart', '去看看民间疾苦'))],
  },
  caveFight: {
    road: [
      says(405010, '有些战役，说书人讲了千百遍。主公何不亲自走一遭？沿途的宝箱，都是武将用得着的东西。'),
      ...camp('btnCave', '经典战役在此'),
    ],
    steps: [
      hand('CaveDoorPanel', 0, '从这一战开始'),
      hand('CaveDoorDetailDialog', 0, '头顶有叹号的便是敌人，走上前去'),
      hand('CaveMonsterDialog', 'btnFight', '拿下他们'),
      fight,
    ],
  },
  mount: {
    road: [
      says(302022, '好马配英雄！主公的坐骑每长一级，随行的武将个个受益。我带了几副马掌来。'),
      ...growth('imgZuoQi', '去马厩看看'),
    ],
    steps: [hand('MountPanel', 'btnUpLv', '给它换上新马掌')],
  },
  stronghold: {
    road: [says(504007, '修罗军占了七处据点，一处比一处难攻。攻下来，武将进阶用的果子便不愁了。'), ...play(85, '去修罗战场')],
    steps: [hand('CXiuluoDiffPanel', 'btnChoose', '先选一档难度'), hand('CopyXiuluoPanel', 'btnFight', '攻打这处据点'), fight],
  },
  wakeWeapon: {
    road: [
      says(605026, '剑有灵，只认明主。唤醒一件神兵，交给最得力的武将，他在阵前便如虎添翼。'),
      ...growth('imgShenBing', '去看看神兵'),
    ],
    steps: [hand('ShenbingPanel', 'btnActive', '唤醒沉睡的神兵')],
  },
  weapon: {
    road: [says(605026, '神兵已醒，锋芒却还未全露。好磨石我带来了，主公亲手磨上一磨。'), ...growth('imgShenBing', '去磨剑')],
    steps: [hand('ShenbingPanel', 'btnMain', '看看怎样精炼'), hand('ShenbingPanel', 'btnLvUp', '越磨越利')],
  },
  lairSeat: {
    road: [says(505011, '地底有龙脉，占得一席，坐着也有进项。盟友越多，产出越丰。'), ...contest('btnLm', '前往龙脉')],
    steps: [guard, hand('DragonLairMainPanel', 0, '这里还有空位'), hand('DragonLairListPanel', 0, '坐下便是主公的')],
  },
  general: {
    road: [says(405035, '天下名将轮番在城外搦战。胜了他们，便可得其碎片，集齐之日，名将来投。'), ...play(270, '去会会他')],
    steps: [hand('MJFightPanel', 'btnFight', '应战'), fight],
  },
  statue: {
    road: [says(604007, '英灵殿落成了。众将的敬意会化作英灵值，雕像每升一级，全军都更强一分。'), ...event(320, '入殿看看')],
    steps: [hand('ValhallaMainPanel', 'btnUp', '为雕像注入英灵')],
  },
  ladder: {
    road: [
      says(205011, '各地主公都在打巅峰之战。赢一场升一分，歇着也能积攒赛币，换来稀罕的货物。'),
      ...contest('btnDfzz', '去打一场'),
    ],
    steps: [
      hand('KingWarMainPanel', 'btnStart', '开始匹配'),
      guard,
      hand('KingWarMainPanel', 'btnStart', '阵容已定，再来匹配'),
      hand('KingWarMatchPanel', 'boxAll', '开战'),
    ],
  },
  lordArena: {
    road: [says(405011, '君主争锋，一人带三队，三局两胜。武将多了，正好都有用武之地。'), ...contest('btnJz', '去下战书')],
    steps: [
      next,
      next,
      guard,
      hand('JunZhuJJPanel', 'btnChallenge', '看看有谁应战'),
      hand('JunZhuEnemyPanel', 'btnFight', '挑一个对手'),
      next,
      next,
      fight,
    ],
  },
  joinTeam: {
    road: [
      says(402021, '一个好汉三个帮！三位主公结成一队，各出一阵，赢两阵便算胜。咱们也找支队伍去。'),
      ...contest('btnZd', '去寻队友'),
    ],
    steps: [guard, hand('JingjiTeamPanel', 'btnTeamHall', '队伍都在大厅'), hand('JJTeamHallPanel', 0, '这支队伍正缺人')],
  },
  heroWar: {
    road: [says(505027, '沙场点将，不比谁的兵强，只比谁会挑人。军中送来什么武将，便用什么武将。'), ...event(4000, '去点将')],
    steps: [
      hand('FogBattleField', 'btnSelectHero', '开始挑选'),
      ...Array.from({ length: 7 }, () => [
        hand('FogBattleField', 0, '选他如何？'),
        hand('FogBattleField', 'btnGo', '定下了'),
      ]).flat(),
      hand('FogBattleField', 'btnMatch', '人齐了，找个对手'),
      hand('FogMatchingPanel', 'boxAll'),
      hand('FogTeamPanel', 'btnChallange', '开战'),
    ],
  },
  warTown: {
    road: [says(305008, '全民战役开始了。攻下一座城，便能往下一座去，城城都有占领的奖赏。'), ...play(191, '去看看地图')],
    steps: [hand('WorldWarPanel', 0, '从这座城开始'), hand('CommonTownPanel', 'btnFight', '攻城'), fight],
  },
  dungeon: {
    road: [says(205012, '五个人，三十阵，一次只上一个。带谁去，先让谁上，全看主公眼光。银两管够！'), ...play(7, '去破阵')],
    steps: [
      hand('DiLaoTeamPanel', 0, '他打头阵'),
      ...[1, 2, 3, 4].map(place => hand('DiLaoTeamPanel', place)),
      hand('DiLaoTeamPanel', 'btnSave', '五人齐了，出发'),
      hand('DiLaoPanel', 'btnFight', '上前破阵'),
    ],
  },
  ship: {
    road: [says(403024, '河道通了，粮食可以卖到别处去。派一艘船，靠岸时便有银两和进阶果。'), ...play(515, '去码头看看')],
    steps: [
      hand('ShipPanel', 'btnYunshu', '装船'),
      hand('TransportListPanel', 'btnSend', '这艘船不收钱'),
      hand('Alert', 'btnConfirm', '扬帆'),
    ],
  },
  intercept: {
    road: [says(203023, '河上来来往往的，可不止咱们的船。拦下一艘，赢了，船上的货便分主公一份。'), ...play(515, '去码头看看')],
    steps: [
      hand('ShipPanel', 'btnLanjie', '看看有谁路过'),
      hand('ShipPlayerListPanel', 'spot', '就是这一艘'),
      hand('ShipPlayerListPanel', 'btnLanjie', '拦住它'),
      fight,
    ],
  },
  trial: {
    road: [
      says(204015, '通天塔旁还有一座试炼塔，守塔的一队接一队。过得漂亮，塔里的商人会拿出好东西。'),
      ...play(246, '去塔下看看'),
      hand('HuanjingMainPanel', 'btnShilian', '试炼塔在这边'),
    ],
    steps: [hand('ShilianTowerPanel', 'btnSkip', '挑战这一层'), fight],
  },
  siege: {
    road: [
      says(404025, '边关告急！城里养的兵该派上用场了：派一支部队，配上武将，把据点一处处夺回来。'),
      ...camp('btnBaye', '去战场'),
    ],
    steps: [
      remark('BattlefieldMainPanel', 404025, '刀剑闪光之处，便是下一处据点。主公点它即可。'),
      hand('BattlefieldMonsterPanel', 'btnBattle', '就打这里'),
      hand('BattlefieldArmyPanel', 'btnBattle', '出兵'),
    ],
  },
  fish: {
    road: [says(604025, '老夫在河边占了个好位置，主公来坐坐？鱼竿自己会钓，钓来的鱼能换东西。'), ...play(6000, '去渔场')],
    steps: [remark('HappyFishPanel', 604025, '竿已经甩出去了。主公稍坐，片刻便有鱼上钩。')],
  },
  hatch: {
    road: [
      says(605004, '山中拾得一枚仙灵蛋，近来总有响动。神仙若肯下凡，便会与武将一同上阵。'),
      ...growth('imgShenXian', '去看看'),
    ],
    steps: [hand('GodPanel', 0, '蛋里好像有动静'), hand('PetActivePanel', 'btnGuide')],
  },
  refine: {
    road: [
      says(305011, '武将到了八星，身上的宝物便可回炉再炼。炼得越精，威力越大，还能嵌上宝石。'),
      ...growth('imgRongLu', '去熔炉'),
    ],
    steps: [hand('SmithyPanel', 'item2', '炼宝在这一页'), hand('LianbaoPanel', 'btnUnlock', '开炉')],
  },
  rune: {
    road: [
      says(402022, '主公行囊里的那枚兵符，可不是摆设。升了级，佩在武将身上，便能号令三军。'),
      hand(CITY, 'btnBag', '取出来看看'),
    ],
    steps: [
      hand('BagPanel', 'item4', '兵符收在这一格'),
      hand('BagPanel', 80001, '就是这一枚'),
      hand('FuWenPanel', 'item1', '看看怎样升级'),
      hand('FuWenLvPanel', 'btnUp', '残片备齐了'),
    ],
  },
  stock: {
    road: [
      says(403024, '三国商票，价格每个整点一变。低时兑入，高时兑出，银两便会生银两。'),
      ...shelf('btnQianZhuang', '去钱庄看看'),
    ],
    steps: [hand('StockPanel', 'btnIn', '先兑入一张'), hand('CountDialog', 'btnSure', '成交')],
  },
  throne: {
    road: [says(405035, '群英联赛前六十名，便有资格挑战王座。坐上去，全军都添一分威风！'), ...contest('btnWz', '去看看王座')],
    steps: [hand('KingJJPanel', 'btnThrone6', '这一席最容易下手'), hand('KingDetailPanel', 'btnFight', '挑战守座之人'), fight],
  },
  ornament: {
    road: [
      says(605011, '十星的武将，当配美玉。先为他开启佩饰，日后寻得佩玉，便可一枚枚镶上。'),
      ...growth('imgRongLu', '去熔炉'),
    ],
    steps: [hand('SmithyPanel', 'item3', '佩饰在这一页'), hand('PeiShiPanel', 'btnUnlock', '开启佩饰')],
  },
  spirit: {
    road: [
      says(604007, '好兵器用久了，便会引来器灵。主公行囊里就有一枚，为武将镶上吧。'),
      hand('MenuPanel', 'btnHero', '去看看武将'),
    ],
    steps: [
      hand('HeroBagPanel', 'item0', '看看麾下的武将'),
      hand('HeroBagPanel', 0, '就选最强的这一位'),
      hand('HeroMainPanel', 'gear1', '就是这件兵器'),
      hand('ItemInfoPanel', 'btnQiling', '器灵住在这里'),
      hand('QiLingPanel', 'btnChange', '请它进来'),
      hand('QiLingSelectPanel', 'btnPut', '镶上'),
    ],
  },
  pray: {
    road: [says(605010, '焚一道通灵符，天上便会降下仙缘。诚心多祈几回，总能请动更多神仙。'), ...growth('imgShenXian', '去祈愿')],
    steps: [hand('GodPanel', 'btnPray', '心诚则灵')],
  },
  curio: {
    road: [
      says(602022, '我在海外得了两件一样的珍奇，都送与主公。一件摆着看，一件拿来升星，全军都沾光。'),
      ...event(320, '珍奇收在英灵殿中'),
    ],
    steps: [
      hand('ValhallaMainPanel', 'item3', '珍奇在这边'),
      hand('ValhallaQWZ', 0, '就是这一件'),
      hand('QwzUpStar', 'btnUp', '升星'),
    ],
  },
  campRune: {
    road: [says(605011, '六大阵营，各有一枚灵纹。点亮哪一枚，哪一营的武将便更强。'), ...event(320, '灵纹藏在英灵殿中')],
    steps: [
      hand('ValhallaMainPanel', 'item2', '灵纹在这边'),
      hand('ValhallaLingwenPanel', 'boxCamp1', '先选一个阵营'),
      hand('ValhallaLingwenDetailDialogUI', 'btnUp', '点亮灵纹'),
    ],
  },
};
