/*
 * Lists what has happened to the player's seats, one line for each entry, with a button where
 * revenge is still open. GC_LONGXUE_LOG keeps the server's list and has the panel shown; onShow
 * then turns each entry into a line through lineOf. The names of places come from
 * DragonLairData.baseListDatas, which has to be filled by then.
 */
import { CombatDefine, LangManager, Utils } from '../../core';
import { escapeMarkup, view } from '../../engine';
import type { LongxueLogNet } from '../../net';
import { Log, type LogEntry, Panel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { DragonLairData } from './DragonLairData';
import { News } from './News';

const COLOR = '#de764d';
const DONE = '#1f6340';
const SIZE = 24;

/** By kind: {1} is the other player, {2} the mine, {3} the town to which the player went back. */
const texts: Readonly<Record<number, string>> = {
  [News.LOST]: '{1}攻击你的{2}成功，退至{3}',
  [News.HELD]: '{1}攻击你的{2}失败',
  [News.WON]: '我占领{1}的{2}成功，开始挖掘',
  [News.BEATEN]: '我占领{1}的{2}失败',
  [News.FOUND]: '我占领{1}，开始挖掘',
  [News.AVENGED]: '我对{1}进行复仇，复仇成功，获得奖励',
  [News.NOT_AVENGED]: '我对{1}进行复仇，复仇失败',
};

/** What has happened to the player's seats, and on whom he may take revenge. */
export class DragonLairInfoPanel extends Panel {
  static readonly instance = new DragonLairInfoPanel();
  uiClass = view('dragonlair/DragonLairInfoPanel');

  private list: readonly LongxueLogNet[] = [];
  private log!: Log;

  GC_LONGXUE_LOG(list: readonly LongxueLogNet[]): void {
    // Stored first, because onShow builds the lines from this field.
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    this.log.show(this.list.map(entry => this.lineOf(entry)));
  }

  private lineOf({ logType, logTime, svrName, name, uuid, id, newId }: LongxueLogNet): LogEntry {
    const player = Utils.font(`[${LangManager.getLang(svrName)}]${LangManager.getLang(name)}`, COLOR, SIZE);
    const mine = Utils.font(`[${nameOf(id)}]`, COLOR, SIZE);
    // Fills {1}, {2} and {3} in this order. A mine that was found free had no opponent, so there
    // it takes {1} itself. The third has no colour and is escaped here instead of going through
    // Utils.font.
    const about = logType === News.FOUND ? [mine] : [player, mine, escapeMarkup(nameOf(newId))];
    // A kind without a text gives an empty line that still has its age.
    const text = texts[logType] ? LangManager.getLangArg(texts[logType], about) : '';
    // logTime is in seconds, so the clock is brought down from milliseconds before subtracting.
    const age = Utils.toClockHMSBefore(Math.floor(Date.now() / 1000) - logTime);
    if (logType !== News.LOST) return { text, age };
    // Only a lost seat can be avenged. Without a uuid there is nobody left to challenge, and the
    // entry is marked as done instead of getting a button.
    if (!uuid) return { text: `${text} ${Utils.font(LangManager.getLang('复仇成功'), DONE)}`, age };
    const revenge = () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE63, uuid);
    return { text, age, button: [LangManager.getLang('点击复仇'), revenge] };
  }
}

/** Empty for a place that the map doesn't have. */
const nameOf = (id: number) => LangManager.getLang(DragonLairData.baseListDatas.get(id)?.name ?? '');
