import { LangManager } from '../../core';
import { timer } from '../../engine';
import { askOnce, Msg } from '../../net';
import { Alert, CenterBroadcast, MoneyItem } from '../../ui';
import { features } from '../features';
import { autoOptions, cntDataList } from './autoOptions';
import { ConsultantFirstGetPanel } from './candidates/ConsultantFirstGetPanel';
import { ConsultantFirstPanel } from './candidates/ConsultantFirstPanel';
import { ConsultantGoodPanel } from './candidates/ConsultantGoodPanel';
import { Hall } from './Hall';
import { ConsultantXueShiPanel } from './learning/ConsultantXueShiPanel';
import { isWanted, verdictsOn } from './verdicts';

const DELAY = 800;
const FAST_DELAY = 300;
const FAST = 3;

/** Invites advisors, and leads from one decision to the next: by hand, or by the player's rules, also while the hall is closed. */
export class Recruiting {
  static isAutoStatus = false;
  /** Those on whom the rules have decided, until the server no longer lists them. */
  private static decided: readonly number[] = [];

  static start(): void {
    if (Recruiting.isAutoStatus) Recruiting.stopAuto();
    if (Hall.tempList.length > 0) Recruiting.showGetHero();
    else if (Hall.detail.canUp !== 1) Recruiting.selectbegin(0);
    else
      Alert.show(LangManager.getLang('可升级学识，是否升级后再进行选拔？'), answer => {
        if (answer === Alert.CONFIRM) ConsultantXueShiPanel.instance.show();
        // A tap beside the question spends nothing.
        else if (answer === Alert.CANCEL) Recruiting.selectbegin(0);
      });
  }

  /** Whether by hand or by rule: what has just arrived is to be decided. */
  static goOn(): void {
    if (Recruiting.isAutoStatus) Recruiting.autoSelect();
    else Recruiting.showGetHero();
  }

  static startAuto(): void {
    Recruiting.isAutoStatus = true;
    features.ConsultantPanel?.playAutoAni();
    Recruiting.autoSelect();
  }

  static stopAuto(): void {
    Recruiting.isAutoStatus = false;
    features.ConsultantPanel?.stopAutoAni();
  }

  static selectbegin(tier: number): void {
    const cost = cntDataList[tier];
    if (MoneyItem.getValue(MoneyItem.JUXIANQI) < cost) {
      CenterBroadcast.show(LangManager.getLang('聚贤旗不足!'));
      Recruiting.stopAuto();
      return;
    }
    const isFast = Recruiting.isAutoStatus && autoOptions.isAddSpeed;
    // The last candidates have to arrive before the next ones are invited.
    askOnce('GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST', () => {
      timer.after(isFast ? FAST_DELAY : DELAY, Recruiting, () => Msg.CG_BUSINESS_ADVISOR_DO(tier + 1));
      features.ConsultantPanel?.playDraw(cost, isFast ? FAST : 1);
    });
  }

  /** Opens the next decision for the player; one that comes while the hall is closed waits for it. */
  static showGetHero(): void {
    const [bond] = Hall.bondList;
    const [advisor] = Hall.tempList;
    const offersBond = !Recruiting.isAutoStatus && Hall.detail.noSend === 1 && bond !== undefined;
    if (!offersBond && !advisor) return;
    features.ConsultantPanel?.stopAutoAni();
    if (!features.ConsultantPanel?.inStage()) return;
    if (offersBond) ConsultantFirstGetPanel.instance.show(bond);
    else if (Hall.seatedAt(advisor.place)) ConsultantGoodPanel.instance.show(advisor);
    else ConsultantFirstPanel.instance.show(advisor);
  }

  /** Decides on all whom the rules leave to it, then shows the others to the player, then invites more. */
  static autoSelect(): void {
    const { tempList } = Hall;
    Recruiting.decided = Recruiting.decided.filter(known => tempList.some(({ index }) => index === known));
    // The answer is under way: nobody is decided on twice.
    if (!Recruiting.isAutoStatus || Recruiting.decided.length > 0) return;
    const others = tempList.filter(advisor => !isWanted(advisor));
    if (others.length > 0) {
      Recruiting.decided = others.map(({ index }) => index);
      Msg.CG_BUSINESS_ADVISOR_COVER([...Recruiting.decided], verdictsOn(others));
    } else if (tempList.length > 0) Recruiting.showGetHero();
    else Recruiting.selectbegin(autoOptions.isSelectCnt ? autoOptions.selectOnceCnt : 0);
  }

  /** What a lost connection has swallowed is decided anew. */
  static forget(): void {
    Recruiting.decided = [];
  }

  /** The answer that would have led on was lost with the connection. */
  static resume(): void {
    Recruiting.forget();
    if (Recruiting.isAutoStatus) Msg.CG_BUSINESS_ADVISOR_QUERY();
  }
}
