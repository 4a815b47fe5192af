/** What a promotion asks for, by the numbers that the server knows it by. */
export const Need = { KEJI: 1, JINGJI: 2, RENKOU: 3, LINGTU: 4, JUNSHI: 5 } as const;
