import { Hero, LangManager, Utils } from '../../core';

/** What somebody has won. */
export type DrawRecord = Readonly<{ desc: string }>;

interface Look {
  /** The colour of the player's name. Without one the name is left out. */
  player?: string;
  /** What stands between a prize and how many there are. */
  times: 'x' | '*';
  /** On paper the server's colours are darker. */
  onPaper?: boolean;
}

/**
 * As rich text. Most records are "name|what he did|prize*count|colour". The name comes from a player, and may hold the same
 * signs; the rest has a fixed number of parts.
 */
export function recordText({ desc }: DrawRecord, { player, times, onPaper = false }: Look): string {
  const parts = desc.split('|');
  if (parts.length < 3) return desc;
  const [what, prize, colour = ''] = parts.length === 3 ? parts.slice(1) : parts.slice(-3);
  const name = parts.length === 3 ? parts[0] : parts.slice(0, -3).join('|');
  const [item, count] = prize.split('*');
  const won = LangManager.getLang(item) + (count ? LangManager.gap + times + count : '');
  return (
    (player ? Utils.font(LangManager.getLang(name), player) + Utils.SPACE : '') +
    LangManager.getLang(what) +
    Utils.SPACE +
    Utils.font(won, Utils.replaceColor(colour, Number(onPaper)))
  );
}

export const isOwnRecord = ({ desc }: DrawRecord): boolean => desc.startsWith(`${Hero.roleBase.name}|`);
