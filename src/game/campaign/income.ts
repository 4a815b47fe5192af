import { Utils } from '../../core';

/** Rates are told by the minute. */
export const perFiveSeconds = (rate: number): string => `${Utils.formatNumber(Math.ceil(rate / 12))}/5s`;
