/** Stars of heroes, pets and divine weapons begin anew in another colour from 6 and from 10 on. */
export function starsOfTier(stars: number): number {
  return stars < 6 ? stars : stars < 10 ? stars - 5 : stars - 9;
}

export function starPicture(stars: number): string {
  const tier = stars < 6 ? '' : stars < 10 ? 2 : stars - 7;
  return `res/image/com/grid/image_xingxing${tier}.png`;
}

/** The grade of what is known by its stars alone. */
export function gradeOfStars(stars: number): number {
  return stars >= 10 ? 6 : Math.min(stars, 5);
}
