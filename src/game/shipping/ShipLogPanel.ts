/*
 * Shows the log of the player's shipping as sentences, each with its age and some with a button
 * for another fight. The server's list is stored and then drawn; told picks the words by the kind
 * of news and takes the ship's name from ShipData.
 */
import { CombatDefine, LangManager, Utils } from '../../core';
import { escapeMarkup, view } from '../../engine';
import type { CaoyunLogNet } from '../../net';
import { Log, type LogEntry, Panel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { News } from './News';
import { ShipData } from './ShipData';

/** What has happened to the player's ships, and to those that he wanted. */
export class ShipLogPanel extends Panel {
  static readonly instance = new ShipLogPanel();
  uiClass = view('ship/ShipLogPanel');

  list: readonly CaoyunLogNet[] = [];
  /** The red dot, until the player has opened the log. */
  isRed = true;

  private log!: Log;

  GC_CAOYUN_LOG(list: readonly CaoyunLogNet[]): void {
    this.isRed = false;
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    // The time of an entry is in seconds, so the local clock is cut down to seconds too. An entry
    // of this very second, or one ahead of the local clock, counts as 1 second old.
    this.log.show(
      this.list.map(entry => ({
        ...told(entry),
        age: Utils.toClockHMSBefore(Math.max(Math.floor(Date.now() / 1000) - entry.logTime, 1)),
      })),
    );
  }
}

function told({ logType, quality, itemDesc: goods, svrName, name, uuid, id }: CaoyunLogNet): LogEntry {
  const ship = ShipData.shipConf.get(quality)?.name ?? '';
  // Players choose their names, and the line is read as markup: unescaped, a name could change how
  // the sentence is shown.
  const other = escapeMarkup(`[${svrName}]${name}`);
  const say = (words: string, ...args: string[]) => ({ text: LangManager.getLangArg(words, args) });
  // The label and what a click does; the team panel opens at the click and not while the log is
  // drawn.
  const fight = (label: string, type: number, param: string): LogEntry['button'] => [
    LangManager.getLang(label),
    () => ZZTeamShapePanel.instance.show(type, param),
  ];
  switch (logType) {
    case News.ARRIVED:
      return say('您的{1}，完好无损抵达目的地，获得了{2}。', ship, goods);
    case News.ROBBED:
      return say('您的{1}，抵达目的地，获得了{2}。（被拦截后无额外奖励）。', ship, goods);
    case News.TAKEN:
      return say('您拦截了{1}的{2}，对方实力不济，扯旗投降，您获得了{3}', other, ship, goods);
    case News.REPELLED:
      return {
        ...say('您拦截了{1}的{2}，对方实力强横，没占到什么便宜，仅获得了{3}', other, ship, goods),
        button: fight('再次拦截', CombatDefine.COMBAT_TYPE54, String(id)),
      };
    case News.LOST:
      // Revenge is aimed at a player and not at a ship: uuid 7 and quality 3 give "7|3". Without a
      // uuid there is nobody to aim at, and the button is left out.
      return {
        ...say('{1}拦截了您的{2}，一番激战过后未能击退来敌！', other, ship),
        button: uuid ? fight('点击复仇', CombatDefine.COMBAT_TYPE56, `${uuid}|${quality}`) : undefined,
      };
    case News.HELD:
      return say('{1}拦截了您的{2}，一番激战过后成功击退来敌，您的部队毫发无损。', other, ship);
    // LEFT comes here, as does any kind without a case of its own.
    default:
      return say('您护卫了{1}，进入河道开始运输', ship);
  }
}
