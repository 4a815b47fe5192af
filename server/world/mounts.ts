/** From the plain to the best, with the colour of their coats. */
export const mounts = [
  ['黄骠马', 'huangma', '#d6a04a'],
  ['青骢', 'qingma', '#8fa6b4'],
  ['乌骓', 'heima', '#4a4652'],
  ['照夜白', 'baima', '#f2eee4'],
  ['赤焰驹', 'chima', '#c8432f'],
  ['踏雪', 'xuema', '#a9c8e0'],
].map(([name, body, coat], i) => ({ id: i + 1, name, body, coat, icon: String(i + 1), rare: i + 2 }));
