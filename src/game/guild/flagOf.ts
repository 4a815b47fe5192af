/** The picture of a guild's banner, by its number. */
export const flagOf = (banner: number): string => `res/image/com/familyFlag/${banner}.png`;
