/*
 * Sets a badge's picture and word from a rating; the words count from 0, so rating 1 gives 良友.
 */
import type { Label, Picture } from '../../engine';

const words = ['良友', '益友', '挚友', '知音'];

/** A confidant's worth, from 1 to 4. */
export function showRating(badge: Picture, text: Label, rating: number): void {
  badge.skin = `res/image/com/confidant/rating${rating}.png`;
  text.text = words[rating - 1];
}
