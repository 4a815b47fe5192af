import { LangManager, Utils } from '../../core';
import { Alert, type DataHero } from '../../ui';
import { features } from '../features';

const RED = '#c23a2e';

/** The line-up in which a hero stands, by its name. */
export function teamOf({ index }: DataHero): string | null {
  const { teamList = [], teamList1 = [] } = features.DianJiangTaiPanel ?? {};
  if (teamList.includes(index)) return '征战';
  return teamList1.includes(index) ? '竞技场' : null;
}

/** Asks a question in which one word stands out, and goes on if the player agrees. */
export function warn(question: string, word: string, goOn: () => void): void {
  const text = LangManager.getLangArg(question, [Utils.font(LangManager.getLang(word), RED, 26)]);
  Alert.show(text, answer => void (answer === Alert.CONFIRM && goOn()));
}

/** Goes on at once with a hero who stands in no line-up. */
export function passTeams(hero: DataHero, goOn: () => void): void {
  const team = teamOf(hero);
  if (team) warn('该武将已在{1}中上阵，是否选中？', team, goOn);
  else goOn();
}
