/**
 * Turns a table of settlers, grouped by grade, into one flat list of records with a population
 * threshold on each. A row gives its name, figure, sex, text and bonus pairs; its grade and
 * threshold come only from where it stands in the table. Moving a row therefore changes when it
 * appears, and the three tables must stay in step.
 */
type Bonus = readonly [attribute: number, value: number];
/**
 * The open end lets a row carry no bonus, one or several; a row without any ends up with an empty
 * list, not undefined.
 */
type Row = readonly [name: string, figure: string, sex: '男' | '女', text: string, ...bonuses: Bonus[]];

/** Who moves to the city, four kinds for each grade. The figure is the name of a skeleton under `build/people/`. */
const rows: readonly (readonly Row[])[] = [
  [
    ['流民', 'refugee', '男', '背井离乡，只求一口热饭。'],
    ['佃农', 'farmer', '男', '租来半亩薄田，日出而作。', [16, 1]],
    ['采桑女', 'mulberryWoman', '女', '提篮采桑，歌声满陌。', [6, 200]],
    ['樵夫', 'axeman', '男', '一担柴，换一家温饱。', [17, 1]],
  ],
  [
    ['石匠', 'mason', '男', '一锤一凿，敲出青石大道。', [18, 1]],
    ['货郎', 'peddler', '男', '摇着拨浪鼓走遍四乡。', [7, 200]],
    ['渔家女', 'fisherWoman', '女', '小舟为家，风浪为伴。', [1, 200]],
    ['矿工', 'miner', '男', '灯火一点，深入山腹。', [19, 1], [4, 200]],
  ],
  [
    ['织娘', 'weaverWoman', '女', '机杼声声，织就云霞。', [6, 400]],
    ['铁匠', 'ironsmith', '男', '炉火映红了半条街。', [4, 300], [11, 300]],
    ['盐工', 'saltWorker', '男', '汗水与海水，一样的咸。', [7, 400]],
    ['里胥', 'wardClerk', '男', '登记户籍，一个不漏。', [21, 1]],
  ],
  [
    ['郎中', 'physician', '男', '望闻问切，药到病除。', [12, 400]],
    ['塾师', 'schoolmaster', '男', '三尺讲台，桃李满城。', [13, 400]],
    ['马倌', 'groom', '男', '懂得每一匹马的脾气。', [10, 400]],
    ['绣娘', 'needleWoman', '女', '指尖生花，一针不乱。', [6, 500], [22, 50]],
  ],
  [
    ['酒保', 'innkeeper', '男', '记得住每位客官的口味。', [8, 500]],
    ['镖师', 'escort', '男', '押货千里，从未失手。', [30, 300]],
    ['茶娘', 'teaWoman', '女', '两叶一芽，晨露未干。', [9, 500]],
    ['工师', 'craftsman', '男', '规矩在心，巧夺天工。', [23, 100]],
  ],
  [
    ['书吏', 'clerk', '男', '一支秃笔，写尽公文。', [13, 600]],
    ['乐师', 'musicWoman', '女', '一曲终了，满座无言。', [15, 400]],
    ['弓匠', 'bowyer', '男', '制一张好弓，要等三个春秋。', [28, 150]],
    ['商贾', 'merchant', '男', '货通南北，诚信为本。', [22, 100], [7, 500]],
  ],
  [
    ['画师', 'paintingWoman', '女', '笔下山河，栩栩如生。', [13, 700]],
    ['甲匠', 'armourer', '男', '千片甲叶，片片相扣。', [29, 200]],
    ['仓曹', 'granaryKeeper', '男', '斗斛分明，颗粒归仓。', [1, 800], [2, 800]],
    ['女医', 'healingWoman', '女', '采药名山，活人无数。', [12, 800], [15, 800]],
  ],
  [
    ['豪商', 'tycoon', '男', '富甲一方，乐善好施。', [22, 200]],
    ['剑客', 'duellist', '男', '十年磨一剑，霜刃未曾试。', [28, 300]],
    ['舞姬', 'dancingWoman', '女', '长袖善舞，翩若惊鸿。', [15, 800]],
    ['历算师', 'stargazer', '男', '夜观星象，推定农时。', [25, 200], [1, 1000]],
  ],
  [
    ['名士', 'sage', '男', '清谈半日，胜读十年书。', [13, 1200], [25, 300]],
    ['相马师', 'horseMaster', '男', '千里马常有，伯乐不常有。', [10, 1200], [29, 300]],
    ['才女', 'poetWoman', '女', '出口成章，满城传抄。', [22, 300]],
    ['武师', 'trainer', '男', '门下弟子，皆可上阵。', [24, 500], [28, 400]],
  ],
  [
    ['隐士', 'solitary', '男', '出山只为遇明主。', [25, 500], [22, 400]],
    ['国医', 'famousDoctor', '男', '妙手回春，名动天下。', [12, 2000], [29, 500]],
    ['郡主', 'nobleWoman', '女', '金枝玉叶，心系黎民。', [22, 300], [15, 1500]],
    ['异域使者', 'foreigner', '男', '万里来朝，献上奇珍。', [22, 500], [30, 800]],
  ],
];

/** People in the city before a kind settles; the first of a grade asks for none. */
const needed = [0, 1, 1.4, 2];
/**
 * One number for each grade, multiplied by the four factors above: 500 gives 0, 500, 700 and 1000.
 * Later grades overlap, as the last of grade 3 asks for 4000 but the second of grade 4 only 2600.
 * A grade without a number here would get NaN.
 */
const firstOfGroup = [60, 500, 2000, 2600, 3000, 3400, 3700, 4100, 4500, 5000];

/**
 * Flattening keeps the order of the table, so the kinds of a grade stay next to each other.
 */
export const people = rows.flatMap((row, i) =>
  row.map(([name, figure, sex, text, ...bonuses], j) => {
    // Grades count from 1, the index from 0. Rounding clears what floating point leaves behind
    // when multiplying by 1.4.
    return { group: i + 1, needPeople: Math.round(firstOfGroup[i] * needed[j]), name, figure, sex, text, bonuses };
  }),
);
