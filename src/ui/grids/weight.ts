const grades = ['', 'S', 'SS', 'SSS', 'A', 'B', 'C'];

/** The class of a hero as letters; style 1 has them on a plate. */
export function weightPicture(weight: number, style = 0): string {
  return `res/image/com/grid/${grades[weight] || 'D'}${style === 1 ? 2 : ''}.png`;
}
