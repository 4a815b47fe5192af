/** The refined runes, each of which bears one mark more than the one before. */
const marked = [80006, 80007, 80008];

export const marksOf = (id: number): boolean[] => marked.map(from => id >= from);

export const markPicture = (isLit: boolean) => `res/image/com/fuwen/fwjl_jlcg_${isLit ? 'on' : 'off'}.png`;

export const SPARE = 80006;
export const LAST = 80009;
