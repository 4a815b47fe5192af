/*
 * Passes the server's messages about the realm to the screens registered in features; a screen
 * that is not registered is passed over. Some messages meet a check first: isMet() holds back what
 * was met in the relic once the player has moved on, and the closed phases shut the relic screen.
 * Loading the module registers the whole object with handle(), and satisfies makes the compiler
 * demand an entry for each message.
 */
import { Hero, ItemDefine, LangManager, RoleAttr } from '../../core';
import { type Handlers, handle, Msg } from '../../net';
import { CenterBroadcast, CommonBuyPanel, Panel, RewardCommonPanel } from '../../ui';
import { features, type Shown } from '../features';
import { openScreen } from '../openScreen';
import { RelicData } from './relic/RelicData';

type Answers = Handlers['UnionTerrHandler'];

const FOR_THE_DIALOG = 2;
const EXPLORATION = 1;
/** The phases in which nobody explores any more: the contest, and its end. */
const CLOSED = [2, 3];
const TAKES_PART = 1;
const REFUSED = 2;
const TOO_EARLY = 3;
const rewardNotes: Record<number, string> = { 1: '获得宝箱奖励', 2: '获得支援奖励' };

/**
 * For messages that need no reaction but must have an entry.
 */
const ignore = () => {};
const toast = (text: string) => CenterBroadcast.show(LangManager.getLang(text));
/** Whether what the player has met in the relic is still to come up: not elsewhere, nor over what he has gone on to there. */
const isMet = (dialog: Shown | undefined): boolean => {
  // True without a relic screen registered, while that screen is up and the player has not gone on
  // since RelicData.click, or when the dialog is already open and just gets newer data.
  const relic = features.FamilyMjTreasure;
  return !relic || (relic.inStage() && !Panel.hasGoneOn(RelicData.click)) || dialog?.inStage() === true;
};

/** Each message goes to the screen that it is for, which keeps what it needs. */
export const UnionTerrHandler = {
  GC_UNION_TERR_QUERY(...state: Parameters<Answers['GC_UNION_TERR_QUERY']>): void {
    const [, , , , phase] = state;
    // The main panel goes first, as it stores the new phase in RealmData; what follows may then
    // rely on it.
    features.FamilyMjMain?.GC_UNION_TERR_QUERY(...state);
    if (phase === EXPLORATION) features.FamilyMjTreasureFight?.prepareNext();
    // Only a player still in the relic is sent out and told why; for others phases 2 and 3 change
    // nothing more here.
    if (!CLOSED.includes(phase) || !features.FamilyMjTreasure?.inStage()) return;
    features.FamilyMjTreasure.clickClose();
    toast('遗迹探索活动已结束！');
  },

  GC_UNION_TERR_TREASURE_QUERY(type, ...treasure): void {
    // Answers to queries with another type are not for the dialog.
    if (type === FOR_THE_DIALOG) features.FamilyMjTreasurtDialog?.GC_UNION_TERR_TREASURE_QUERY(type, ...treasure);
  },
  GC_UNION_TERR_TREASURE_REWARD: list => features.FamilyMjTreasureReward?.GC_UNION_TERR_TREASURE_REWARD(list),

  GC_UNION_TERR_BUY_TICKET_QUERY(type, item, price): void {
    const owned = Hero.getAttr(RoleAttr.ZUANSHI);
    const currency = `res/image/com/equipment/${ItemDefine.ITEM_ZUANSHI}.png`;
    const buy = (count: number) => {
      if (count > 0) Msg.CG_UNION_TERR_BUY_TICKET(type, count);
      else CenterBroadcast.show(LangManager.getLangArg('{1}不足', [LangManager.getLang('元宝')]));
    };
    // With 250 owned at a price of 100 the most is 2; with 50 owned it is 0, and a count of 0 ends
    // in the notice above.
    CommonBuyPanel.instance.setMaxCnt(Math.floor(owned / price));
    CommonBuyPanel.instance.show(item, currency, price, owned, buy, 1, false, false, false);
  },
  GC_UNION_TERR_BUY_TICKET: curSy => features.FamilyMjSelectEvent?.setSyCnt(curSy),

  // The relic.
  GC_UNION_TERR_RELIC_QUERY: (...layer) => features.FamilyMjTreasure?.GC_UNION_TERR_RELIC_QUERY(...layer),
  GC_UNION_TERR_RELIC_NEXT_LAYER_REWARD: (...reward) => features.FamilyMjStageReward?.show(...reward),
  GC_UNION_TERR_RELIC_TURN_AUTO: (...found) => features.FamilyMjAutoManage?.GC_UNION_TERR_RELIC_TURN_AUTO(...found),
  GC_UNION_TERR_RELIC_MONSTER(...monsters): void {
    // meet() comes first, so it runs for each of these messages, even when isMet() then keeps the
    // dialog shut.
    if (RelicData.meet() && isMet(features.MonsterDialog)) features.MonsterDialog?.show(...monsters);
  },
  GC_UNION_TERR_RELIC_BOSS_INFO(curSy, needSy, name, gridId, mode): void {
    // All that follows is about the statue, whatever was tapped since.
    RelicData.curLevelID = gridId;
    if (isMet(features.FamilyMjSelectEvent)) features.FamilyMjSelectEvent?.show(curSy, needSy, gridId, mode, name);
  },
  GC_UNION_TERR_RELIC_BOSS_FIGHT_INFO(...statue): void {
    if (isMet(features.FamilyMjMonsterInfo)) features.FamilyMjMonsterInfo?.show(...statue);
  },
  GC_UNION_TERR_RELIC_SJ_QUERY(...wanted): void {
    if (isMet(features.FamilyMjHeroCollect)) features.FamilyMjHeroCollect?.show(...wanted);
  },

  GC_UNION_TERR_RELIC_REWARD_TIPS(type, reward): void {
    // Types other than 1 and 2 have no note and show only the reward.
    if (rewardNotes[type]) toast(rewardNotes[type]);
    RewardCommonPanel.instance.show(reward);
    if (features.FamilyMjHeroAssistDialog?.inStage()) features.FamilyMjHeroAssistDialog.close();
    features.FamilyMjAssistPanel?.GC_UNION_TERR_RELIC_REWARD_TIPS();
  },

  // Help among the members.
  GC_UNION_TERR_RELIC_HELP_LIST: list => features.FamilyMjAssistPanel?.GC_UNION_TERR_RELIC_HELP_LIST(list),
  // The messages about help are not held back by isMet(), so they reach their screens wherever the
  // player is.
  GC_UNION_TERR_RELIC_HELP_QUERY: (...statue) => features.FamilyMjMonsterInfo?.show2(...statue),
  GC_UNION_TERR_RELIC_HELP_UNION_QUERY: (...members) => features.FamilyMjAssistMember?.show(...members),
  GC_UNION_TERR_RELIC_HELP_SJ_QUERY: (...wanted) => features.FamilyMjHeroAssistDialog?.show(...wanted),
  GC_UNION_TERR_RELIC_HELP_INDEX_QUERY: ignore,

  // The contest.
  GC_UNION_TERR_WAR_QUERY: (...state) => features.FamilyMjTreasureFight?.GC_UNION_TERR_WAR_QUERY(...state),
  GC_UNION_TERR_WAR_ONLINE_MSG: (...duels) => features.FamilyMjTreasureFight?.GC_UNION_TERR_WAR_ONLINE_MSG(...duels),
  GC_UNION_TERR_WAR_ALL_WAY_QUERY: teams => features.FamilyMjTeamPanel?.GC_UNION_TERR_WAR_ALL_WAY_QUERY(teams),
  GC_UNION_TERR_WAY_QUERY: (...way) => features.FamilyMjRoardListDialog?.GC_UNION_TERR_WAY_QUERY(...way),
  GC_UNION_TERR_WAR_LOGBUCH_QUERY: (...way) => features.FamilyMjWarSituationPanel?.GC_UNION_TERR_WAR_LOGBUCH_QUERY(...way),
  GC_UNION_TERR_WAR_RECORD_QUERY: (...records) => features.MjFightDetail?.GC_UNION_TERR_WAR_RECORD_QUERY(...records),

  /** The answer to who follows the call in the chat. He may have gone on from there. */
  GC_UNION_TERR_WAR_GET_INVITE(type, str): void {
    // The reason is shown even to a player who has gone on from the chat, but only one who has
    // stayed is taken to another screen.
    if (type === REFUSED || type === TOO_EARLY) toast(str);
    if (features.ChatPanel?.hasGoneOn()) return;
    if (type === TAKES_PART && features.FamilyMjTreasureFight) {
      // Set before show(), so that the flag is in place when the screen comes up.
      features.FamilyMjTreasureFight.isOpenArmy = true;
      features.FamilyMjTreasureFight.show();
    }
    if (type === TOO_EARLY) openScreen(features.FamilyMjMain);
  },

  GC_UNION_TERR_REWARD_QUERY: ignore,
  GC_UNION_TERR_MAIN_BUTTON: ignore,
} satisfies Answers;

handle('UnionTerrHandler', UnionTerrHandler);
