/*
 * Shows the guardians of a statue with their rewards and starts the fight against them, for the
 * player himself or for an ally. show opens the player's own statue, show2 that of an ally; both
 * fill the same fields, and leftCnt tells onShow and fight which case holds. The own fight takes
 * its cell from RelicData, while the ally's place comes from gridID, uuID and type, which must be
 * set by whoever leads here before the fight button is pressed.
 */
import { CombatDefine, Global, LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { type HeroSimple, type ItemData, Msg } from '../../../../net';
import { CenterBroadcast, Panel } from '../../../../ui';
import { features } from '../../../features';
import { showGuardian } from '../../../guild/dungeon/showGuardian';
import { reach } from '../../../openScreen';
import { RelicData } from '../../relic/RelicData';
import { HelpCall } from '../help/HelpCall';
import { FamilyMjSelectEvent } from './FamilyMjSelectEvent';

const STATUE = 1;
const ALL_DEAD = 1;
/**
 * Kept apart from 0, which means that an ally's statue is shown but no help is left today.
 */
const OWN = -1;

/** Who guards a statue: that of the player, or that of somebody of his guild whom he helps. */
export class FamilyMjMonsterInfo extends Panel {
  static readonly instance = new FamilyMjMonsterInfo();
  uiClass = view('familyMj/FamilyMjMonsterInfo');

  // Of the one who asks for help, from whoever leads here: his place, his request, and whether it stood in the chat (1)
  // or in the list of requests (2).
  gridID = 0;
  uuID = '';
  type = 0;

  private monsters: readonly HeroSimple[] = [];
  private rewards: readonly ItemData[] = [];
  private status = 0;
  /** How often the player can still help today; -1 at his own statue. */
  private leftCnt = OWN;

  show(monsters: readonly HeroSimple[], rewards: readonly ItemData[], status: number): void {
    this.monsters = monsters;
    this.rewards = rewards;
    this.status = status;
    // The instance is shared, so a count left over from an ally's statue has to be cleared, or the
    // player's own would offer the wrong buttons.
    this.leftCnt = OWN;
    this.openAnew();
  }

  /**
   * Leaves status as it was: only fightAlone reads it, and that runs only at the player's own
   * statue.
   */
  show2(monsters: readonly HeroSimple[], rewards: readonly ItemData[], leftCnt: number): void {
    this.monsters = monsters;
    this.rewards = rewards;
    this.leftCnt = leftCnt;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnHelp, btnFight, txtTime } = this.ui;
    // Made once for the shared panel, so its wait goes on while the dialog is closed. The cell is
    // read when the call is sent, not here, so it fits whichever statue is shown then.
    const help = new HelpCall(txtTime, () => Msg.CG_UNION_TERR_RELIC_HELP(STATUE, RelicData.curLevelID, 0));
    btnHelp.on(Event.CLICK, help, help.call);
    btnFight.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    const { leftCnt, ui } = this;
    showGuardian(ui, this.monsters);
    ui.rewards.show(this.rewards);
    const isOwn = leftCnt === OWN;
    ui.btnHelp.visible = isOwn;
    ui.txtNote.visible = ui.txtLeft.visible = !isOwn;
    ui.txtLeft.text = LangManager.getLangArg('剩余助战次数：{1}', [leftCnt]);
  }

  private fight(): void {
    if (this.leftCnt === OWN) this.fightAlone();
    else if (this.leftCnt === 0) CenterBroadcast.show(LangManager.getLang('您今日的助战次数已经用完'));
    else {
      const { uuID, gridID, type } = this;
      // An ally is helped with a team chosen in the editor, which gets request, cell and origin in
      // one text, such as "r|3|2" for a request from the list.
      reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE26, `${uuID}|${gridID}|${type}`));
    }
  }

  private fightAlone(): void {
    if (this.status === ALL_DEAD) {
      CenterBroadcast.show(LangManager.getLang('您的所有武将已全部阵亡，战斗无法开启'));
      return;
    }
    // The dialogs that led here are closed before the combat is asked for. FamilyMjTreasure may
    // not be registered, hence the optional call.
    this.close();
    FamilyMjSelectEvent.instance.close();
    features.FamilyMjTreasure?.close();
    // A win by tokens sets this flag to true, so it has to be cleared for a fight that is really
    // fought.
    Global.IsQuickBattle = false;
    Msg.CG_COMBAT_BEGIN(String(RelicData.curLevelID), CombatDefine.COMBAT_TYPE24);
  }
}

declare global {
  interface Features {
    FamilyMjMonsterInfo: FamilyMjMonsterInfo;
  }
}

features.FamilyMjMonsterInfo = FamilyMjMonsterInfo.instance;
