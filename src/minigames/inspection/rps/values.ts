const folder = 'res/image/com/subGame/subGame_rps';

/** Each has its picture at its number. */
export const HAND_TYPES = { ROCK: 0, SCISSORS: 1, PAPER: 2 } as const;
export const HAND_IMAGES = [0, 1, 2].map(kind => `${folder}/hand${kind}.png`);
/** 3, 2, 1 and off. */
export const COUNTDOWN_IMAGES = [0, 1, 2, 3].map(step => `${folder}/count${step}.png`);

/** So many hands won are a match won. */
export const MAX_SCORE = 2;
export const WIN_SCORE = 100;
/** Whoever has begun a match gets at least this. */
export const LOSE_SCORE = 60;

/** In ms. */
export const DURATIONS = {
  HAND_SLIDE: 600,
  HAND_FLOAT: 900,
  BUTTON_FLOAT: 1100,
  BUTTON_SHOW: 300,
  BUTTON_HIDE: 180,
  BUTTON_STAGGER: 50,
  /** The hands are swung once with each number: in three parts. */
  COUNTDOWN_SHOW: 240,
  COUNTDOWN_HIDE: 180,
  COUNTDOWN_SHAKE: 140,
  GO_SHOW: 220,
  GO_DELAY: 120,
  ENEMY_CHOICE: 220,
  HAND_APPROACH: 260,
  APPROACH_PAUSE: 450,
  HAND_RETURN: 260,
  ICON_ANIMATION: 500,
  /** From the judging to the next hand, and to the end of the match. */
  RESET_DELAY: 1300,
  RESULT_DELAY: 1500,
};

/** In px. */
export const DISTANCES = {
  HAND_SLIDE: 500,
  HAND_FLOAT: 8,
  HAND_SHAKE: 44,
  HAND_APPROACH: 125,
  BUTTON_FLOAT: 6,
  BUTTON_HIDE: 90,
  ICON_DROP: 160,
};

export const SCALES = {
  COUNTDOWN_SMALL: 0.3,
  COUNTDOWN_LARGE: 1.25,
  COUNTDOWN_MID: 0.9,
  GO_LARGE: 1.4,
  BUTTON_SMALL: 0.4,
  ICON_SMALL: 0.2,
  ICON_EXTRA_LARGE: 2.2,
};

/** How far hands are turned when they meet. */
export const ROTATION_ANGLE = 8;
