import { Hero, LangManager, RoleAttr, Utils } from '../../core';
import type { Label } from '../../engine';
import { askOnce, CopyList, type JJCActNet, Msg } from '../../net';
import { countdown, PanelDefine } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { BillboardDefine } from '../ranking/BillboardDefine';

const SEASONAL = 2;
const RUNS = 1;
const OPENS = 2;

/** What the server tells of the arenas and challenges. */
export class PlayData {
  static list: readonly JJCActNet[] = [];
  static copyList: readonly CopyList[] = [];
  private static toldAt = 0;

  static take(list: readonly JJCActNet[], copyList: readonly CopyList[]): void {
    PlayData.list = list;
    PlayData.copyList = copyList;
    PlayData.toldAt = Date.now();
  }

  static getItemData(panelID: number): JJCActNet | CopyList | undefined {
    return [...PlayData.list, ...PlayData.copyList].find(play => play.panelID === panelID);
  }

  /** Writes how long the season or the opening lasts, or how long it is until the next one. */
  static showTime(label: Label, play: JJCActNet | CopyList | undefined): void {
    const [words, seconds] = play ? timeOf(play) : ['', 0];
    const until = seconds > 0 ? PlayData.toldAt + seconds * 1000 : 0;
    // Several seasons end at the same time.
    countdown(label, until, { words, end: () => askOnce('GC_JJC_ACT_LIST', () => Msg.CG_JJC_ACT_LIST()) });
  }

  /** Whether a season has ended and the next one not begun, as far as the client has been told. */
  static isBetweenSeasons(panelID: number): boolean {
    const { state, leftTime } = PlayData.list.find(play => play.panelID === panelID) ?? {};
    return state === OPENS && PlayData.toldAt + leftTime! * 1000 > Date.now();
  }

  /** What its countdown says now. */
  static timeText(play: JJCActNet | CopyList | undefined): string {
    const [words, seconds] = play ? timeOf(play) : ['', 0];
    const left = PlayData.toldAt + seconds * 1000 - Date.now();
    return seconds > 0 && left > 0 ? LangManager.getLangArg(words, [Utils.toDateTwo(Math.floor(left / 1000))]) : '';
  }

  static rankText({ rank }: JJCActNet): string {
    return LangManager.getLang('我的排名：') + (rank || '——');
  }

  static powerText({ zlType, zhandouli }: JJCActNet): string {
    return LangManager.getLang(zlType === 1 ? '防守战力：' : '队伍战力：') + (zhandouli ? Utils.getZdlNum(zhandouli) : '——');
  }

  /** The ranking of an activity. */
  static openRank({ boardType }: JJCActNet): void {
    if (boardType === 9) features.JunZhuRankPanel?.show(boardType);
    else if (boardType === 8) features.JJTeamLastRankPanel?.show(boardType);
    else if (boardType === 7) openScreen(features.BillboardMainPanel, BillboardDefine.DIANFENG_NORMAL);
  }
}

/** What its countdown says, and how many seconds it has; 0 for none. */
export function timeOf(play: JJCActNet | CopyList): [words: string, seconds: number] {
  if (play instanceof CopyList) {
    const { lv, state, startLefTime } = play;
    const words = { [RUNS]: '结束倒计时:  {1}', [OPENS]: '开启倒计时:  {1}' }[state];
    return words && Hero.getAttr(RoleAttr.LEVEL) >= lv ? [words, startLefTime] : ['', 0];
  }
  const { panelID, actType, state, leftTime } = play;
  if (actType !== SEASONAL || state === 0) return ['', 0];
  if (panelID === PanelDefine.PANEL_ID_515) return [state === RUNS ? '排行重置倒计时：{1}' : '开始倒计时：{1}', leftTime];
  return [state === RUNS ? '赛季结束倒计时：{1}' : '新赛季开始倒计时：{1}', leftTime];
}
