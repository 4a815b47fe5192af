import { EventSource } from '../../../engine';

/** What the scripts of the bubble game share. */
export const SubGame_bubble_game_sys = {
  /** In ms. */
  totalGameTime: 60_000,
  /** So many fill the time. */
  totalBubbles: 100,
  isGamePlaying: false,
  /** The bubbles burst, and at the end what came of it. */
  score: 0,
  poppedBubbles: 0,
  EventNode: new EventSource(),
  Evt_BubblePopped: 'bubblePopped',
  Evt_ShowStartUI: 'showStartUI',
  Evt_HideStartUI: 'hideStartUI',
  Evt_GameOver: 'gameOver',
};
