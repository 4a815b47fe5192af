/** What is to be chosen in this game: times in ms, places in px of the window. */

/** Then the first chapter begins by itself. Nobody is still reading by then. */
export const START_WAIT = 120_000;
/** In seconds: then the result leads back. */
export const RESULT_TIME = 10;

export const CHAPTERS = 4;
/** So long things come in the first chapter; in the second twice as long, and so on. */
export const CHAPTER_TIME = 20_000;
/** From the last of them to the gate. */
export const FINISH_DELAY = 1500;
export const ITEM_INTERVAL = 850;

/** Where the two lanes are. */
export const LEFT_LANE = 245;
export const RIGHT_LANE = 475;

/** In px for each step. What stands on the road comes nearer as fast as the road does. */
export const ROAD_SPEED = 5;
export const BOLT_SPEED = (ROAD_SPEED * 20) / 6;
export const HERO_SPEED = 16;

/** Between two volleys, at the lowest rate. */
export const VOLLEY_INTERVAL = 180;
export const BOLT_WIDTH = 16;
/** Bolts fly so much farther with each gain in range. */
export const RANGE_GAIN = 40;
