/** What the city makes and counts. A product has one number, as a product, as an item in lists of costs, and as a picture. */
export const ProductId = {
  SHIWU: 900,
  MUCAI: 901,
  SHITOU: 902,
  TIEKUANG: 903,
  RENKOU: 913,
  LINGTU: 918,
  TONGKUANG: 921,
} as const;
