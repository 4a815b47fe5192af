/** The generals of the world: five to each camp, from the plain to the best, and for each his troop type. */
const camps: readonly (readonly (readonly [name: string, army: number])[])[] = [
  [
    ['石破军', 4],
    ['柳穿云', 1],
    ['秦横槊', 2],
    ['马啸川', 3],
    ['燕孤鸿', 1],
    ['铁无衣', 4],
  ],
  [
    ['高望北', 2],
    ['梁截江', 4],
    ['温碧箫', 1],
    ['贺兰朔', 3],
    ['楚惊澜', 2],
    ['沈问天', 3],
  ],
  [
    ['雷千钧', 4],
    ['苗小燕', 1],
    ['卓横野', 3],
    ['顾长枪', 2],
    ['白鹿儿', 1],
    ['霍惊霆', 3],
  ],
  [
    ['陶大斧', 4],
    ['花照影', 1],
    ['庞镇岳', 2],
    ['齐踏雪', 3],
    ['谢流霜', 2],
    ['独孤城', 4],
  ],
  [
    ['胡三刀', 2],
    ['黎青鸾', 1],
    ['申屠烈', 3],
    ['闻人策', 4],
    ['萧夜阑', 3],
    ['苍梧君', 2],
  ],
];

export const heroes = camps.flatMap((people, i) =>
  people.map(([name, army], j) => {
    const camp = i + 1;
    const id = camp * 100_000 + 1000 + (j + 1) * 10 + army;
    return { id, name, army, camp, rating: Math.min(1 + Math.floor(j * 0.8), 4), body: String(id), icon: id };
  }),
);
