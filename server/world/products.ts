import { ProductId } from '../../src/core/ids/ProductId';

/** What the city makes, by number. */
export const products: Readonly<Record<number, string>> = {
  [ProductId.SHIWU]: '粮食',
  [ProductId.MUCAI]: '木材',
  [ProductId.SHITOU]: '石料',
  [ProductId.TIEKUANG]: '铁矿',
  904: '布匹',
  905: '食盐',
  906: '美酒',
  907: '茶叶',
  910: '战马',
  911: '兵器',
  912: '铠甲',
  [ProductId.RENKOU]: '人口',
  914: '药材',
  917: '学识',
  [ProductId.LINGTU]: '领土',
  [ProductId.TONGKUANG]: '铜矿',
};
