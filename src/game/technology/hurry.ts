import { LangManager, Utils } from '../../core';
import { type Button, type Label, type Sprite, Tween } from '../../engine';
import { askOnce, Msg } from '../../net';
import { CommonGetPanel, MoneyItem, signals } from '../../ui';
import { features } from '../features';
import { A_CARD, TechData } from './TechData';
import { TechUseSpeedCardPanel } from './TechUseSpeedCardPanel';

/** The cards in the bag, and those that the rest of the research takes. */
export function showCards(label: Label, seconds: number): void {
  const held = MoneyItem.getValue(MoneyItem.SPEEDCARD);
  label.text = `${Utils.numberFix(held)}/${Math.ceil(seconds / A_CARD)}`;
  label.color = signals(label)[held >= seconds / A_CARD ? 'good' : 'bad'];
}

/** Uses cards, or tells where there are some. False when the player has none. */
export function useCards(): boolean {
  const { curTeach, lowerNum, leftTimeValue } = TechData;
  const hasCards = MoneyItem.getValue(MoneyItem.SPEEDCARD) > 0;
  if (hasCards && curTeach) TechUseSpeedCardPanel.instance.show(curTeach);
  else CommonGetPanel.instance.show(Object.assign({ ...lowerNum }, { cnt: Math.ceil(leftTimeValue / A_CARD) }));
  return hasCards;
}

/** The time can be cut only now and then. */
export function showCut(button: Button, clock: Label): void {
  const { leftTime } = TechData;
  button.disabled = clock.visible = leftTime > 0;
  clock.text = Utils.toClockHMS(Math.floor(leftTime));
}

export function askForHelp(): void {
  const { curTeach } = TechData;
  if (!curTeach) return;
  askOnce('GC_BUSINESS_TECH_QUERY', () => features.TechPanel?.request(() => Msg.CG_BUSINESS_TECH_HELP(curTeach.id)));
}

/** The guild is asked once; until then the button wants attention. */
export function showHelp(button: Sprite, label: Label, isAsked: boolean): void {
  Tween.clearAll(button);
  button.rotation = 0;
  button.disabled = isAsked;
  label.text = LangManager.getLang(isAsked ? '已求助' : '联盟求助');
  // It is wide: more would carry its ends over what is beside it.
  if (!isAsked) Utils.playRotatoAni(button, 3);
}
