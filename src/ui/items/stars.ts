/** Stars of heroes, pets and divine weapons begin anew in another colour from 6 and from 10 on. */
export function starsOfTier(stars: number): number {
  return stars < 6 ? stars : stars < 10 ? stars - 5 : stars - 9;
}

/** The grade of what is known by its stars alone. */
export function gradeOfStars(stars: number): number {
  return stars >= 10 ? 6 : Math.min(stars, 5);
}
