/*
 * Shows one duel with both teams, their power, heroes and outcome, and starts its replay.
 * `setData` keeps type, id and index, and the video button later uses them to choose between two
 * messages, one for each kind of contest.
 */
import { Global, LangManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { type HeroSimple, type MonsterSimpleData, Msg, type RoleBase } from '../../../net';
import { Widget } from '../../../ui';
import { writeOutcome } from '../../arena/rows';
import { features } from '../../features';

interface Team {
  roleBase: RoleBase;
  heroList: readonly (HeroSimple | MonsterSimpleData)[];
  result: number;
}

interface Duel {
  ourTeam: Team;
  enemyTeam: Team;
}

const WON = 1;
/**
 * Serves two purposes: as an index it marks the duel that is going on, as a result a team whose
 * outcome is still open.
 */
const UNDECIDED = -1;

/** A duel of two teams, which can be seen again: in the guild battle, or in the contest for the realm's treasures. */
export class MjVsItem extends view('familyMj/MjVsItem', Widget) {
  static readonly BATTLE = 0;
  static readonly CONTEST = 1;

  private type = MjVsItem.BATTLE;
  private itemIndex = 0;
  private vestID = '';

  constructor() {
    super();
    this.btnVideo.on(Event.CLICK, this, this.onTeamVSDetail);
  }

  /** In the guild battle `index` counts from 0; the contest has its own numbers, and -1 for the duel that is going on. */
  setData(index: number, vestID: string, duel: Duel, type = MjVsItem.BATTLE): void {
    this.type = type;
    this.vestID = vestID;
    this.itemIndex = index;
    const isRunning = index === UNDECIDED;
    // Index 0 of the guild battle becomes 第1场, while number 3 of the contest stays 第3场.
    const number = type === MjVsItem.BATTLE ? index + 1 : index;
    this.txtIndex.text = isRunning ? LangManager.getLang('交战中') : LangManager.getLangArg('第{1}场', [number]);
    // A duel that is still going on has no replay to offer.
    this.btnVideo.visible = !isRunning;
    this.showTeam(1, duel.ourTeam);
    this.showTeam(2, duel.enemyTeam);
  }

  private showTeam(side: 1 | 2, { roleBase, heroList, result }: Team): void {
    this[`head${side}`].showPlayer(roleBase);
    this[`txtName${side}`].text = roleBase.name;
    this[`txtPower${side}`].text = Utils.getZdlNum(roleBase.zhandouli);
    // An undecided outcome is written below as if lost, but stays unseen.
    this[`txtResult${side}`].visible = result !== UNDECIDED;
    writeOutcome(this[`txtResult${side}`], result === WON);
    this[`lineup${side}`].show(heroList);
  }

  private onTeamVSDetail(): void {
    // Cleared for both kinds of replay, before the message goes out.
    Global.IsQuickBattle = false;
    if (this.type === MjVsItem.BATTLE) {
      // The message counts from 1, so the second duel, kept as index 1, is asked for as 2.
      Msg.CG_UNION_WAR_REPLAY_PLAY(this.vestID, this.itemIndex + 1);
      return;
    }
    if (features.FamilyMjTreasureFight) features.FamilyMjTreasureFight.isBattleBack = 1;
    // The contest's own number goes out unchanged; without the detail screen, 0 is sent as the
    // way.
    Msg.CG_UNION_TERR_WAR_RECORD_PLAY(features.MjFightDetail?.way ?? 0, this.itemIndex);
  }
}

registerNode('familyMj/MjVsItem', MjVsItem);

declare global {
  interface SceneClasses {
    'familyMj/MjVsItem': MjVsItem;
  }
}
