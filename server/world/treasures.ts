// What players collect beside their heroes: each list from the plain to the best.

export const mounts = [
  ['黄骠马', 'huangma'],
  ['青骢', 'qingma'],
  ['乌骓', 'heima'],
  ['照夜白', 'baima'],
  ['赤焰驹', 'chima'],
  ['踏雪', 'xuema'],
].map(([name, body], i) => ({ id: i + 1, name, body, icon: String(i + 1), rare: i + 2 }));

export const curios = [
  '青铜爵',
  '竹简',
  '漆耳杯',
  '陶俑',
  '虎符',
  '博山炉',
  '编钟',
  '错金剑',
  '玉琮',
  '和氏璧',
  '长信灯',
  '传国玺',
].map((name, i) => ({ id: i + 1, name, icon: 111 + (i % 8), rare: 2 + Math.floor(i / 3) }));
