/** The camp whose heroes may enter a tower. The numbers of camps 1 and 3 are exchanged. */
export const campOf = (tower: number): number => ({ 1: 3, 3: 1 })[tower] ?? tower;

/** The towers of the camps open to those who have left this floor of the tower of all camps behind. */
export const CAMPS_OPEN_ABOVE = 300;
