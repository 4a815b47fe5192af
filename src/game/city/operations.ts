/** What `CG_BUSINESS_OP` asks for. From 4 on the numbers mean something else for each kind of building. */
export const BuildingOp = { ASK: 0, BUILD: 1, ASK_LEVEL_UP: 2, LEVEL_UP: 3 } as const;

/** Where goods are made. The speed is asked for with all that acts on it. */
export const ProductionOp = { RAISE_ASSET: 4, ADD_WORKERS: 5, APPOINT: 6, ASK_SPEED: 7 } as const;

export const ResidenceOp = {
  /** A paper brings people at once. */
  USE_PAPER: 4,
  SWITCH_RECRUITING: 5,
  ASK_BOOK: 6,
  /** A new kind of people settles. */
  WELCOME: 7,
  ASK_SPEED: 8,
  ASK_PUSH: 9,
  /** For a while people come much faster. */
  PUSH: 10,
  SWITCH_PAPERS: 11,
  ADD_PEOPLE: 12,
} as const;

export const BarracksOp = { ASK_LADDER: 4, TRAIN: 5, RECRUIT: 6, ASK_LIMIT: 8 } as const;

/** The gatherer, and the places on the map where he works. */
export const GathererOp = { COLLECT: 4, ASK: 5, WATCH_AD: 6, SWITCH: 7, TAKE_GOODS: 8 } as const;
