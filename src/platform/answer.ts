import { toast } from './toast';

/** A text that may be shown. Some filters have put others in the place of words, and tell how many. */
export interface Checked {
  text: string;
  count?: number;
}

/** What a word filter ends with: the text, or nothing when it has refused it and told the player. */
export type Answer = (result?: Checked) => void;

export function refuse(answer?: Answer, why = '包含敏感词'): void {
  toast(why);
  answer?.();
}
