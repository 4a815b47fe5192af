/** From the plain to the best. */
export const mounts = [
  ['黄骠马', 'huangma'],
  ['青骢', 'qingma'],
  ['乌骓', 'heima'],
  ['照夜白', 'baima'],
  ['赤焰驹', 'chima'],
  ['踏雪', 'xuema'],
].map(([name, body], i) => ({ id: i + 1, name, body, icon: String(i + 1), rare: i + 2 }));
