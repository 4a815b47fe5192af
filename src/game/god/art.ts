import { cell, picture, rarity, rule } from '#art';

/** Behind the heads of gods, by how rare they are. */
rule('com/god/sx_txbg_{rare:1-8}.png', ({ rare }) => picture(112, 112, () => cell(112, rarity[Math.min(Number(rare) - 1, 6)])));
