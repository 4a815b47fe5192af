/*
 * Shows the monsters of a cell with their rewards, and lets the player fight them or call a guild
 * member to do so. show keeps the answer and opens the panel anew, and onShow draws it. Both
 * buttons work on the cell in RelicData at the moment of the press, since the answer kept here
 * does not name one.
 */
import { CombatDefine, Global, LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { askOnce, type HeroSimple, type ItemData, Msg } from '../../../../net';
import { CenterBroadcast, GridType, Panel } from '../../../../ui';
import { GRID_TYPE7 } from '../../../../ui/grids/GridType';
import { features } from '../../../features';
import { RelicData } from '../../relic/RelicData';
import { FamilyMjAssistMember } from './FamilyMjAssistMember';

const ALL_DEAD = 1;

/** Monsters that the player has met in the relic. */
export class MonsterDialog extends Panel {
  static readonly instance = new MonsterDialog();
  uiClass = view('familyMj/MonsterDialog');

  private monsterList: readonly HeroSimple[] = [];
  private rewards: readonly ItemData[] = [];
  private statu = 0;

  show(monsterList: readonly HeroSimple[], rewards: readonly ItemData[], statu: number): void {
    this.monsterList = monsterList;
    this.rewards = rewards;
    this.statu = statu;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnHelp, btnFight, monsters } = this.ui;
    monsters.line.setGridType(GridType.HERO2 + GRID_TYPE7);
    monsters.line.setExpSkin('res/image/com/ui/track-red$bar.png', 'res/image/com/ui/track-red.png');
    // The member list is asked for first, and its panel appears with the answer. The handler is
    // bound once but reads the cell at each press.
    btnHelp.on(Event.CLICK, this, () =>
      FamilyMjAssistMember.instance.request(() => Msg.CG_UNION_TERR_RELIC_HELP_UNION_QUERY(RelicData.curLevelID)),
    );
    btnFight.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    const { monsterList, ui } = this;
    // A statue won with tokens leaves this flag on, so it is cleared before a fight can start from
    // here.
    Global.IsQuickBattle = false;
    ui.monsters.show(monsterList);
    ui.rewards.show(this.rewards);
    // There are always three places. With a single monster, places 2 and 3 fall back to no body,
    // so that no figure from an earlier meeting stays in this shared dialog.
    for (const place of [1, 2, 3] as const) ui[`figure${place}`].body = monsterList[place - 1]?.body ?? '';
  }

  private fight(): void {
    // A fallen team is turned away here without a message to the server. Otherwise askOnce lets
    // two quick presses send one request.
    if (this.statu === ALL_DEAD) CenterBroadcast.show(LangManager.getLang('您的所有武将已被击杀,不能继续战斗'));
    else askOnce('GC_COMBAT_BEGIN', () => Msg.CG_COMBAT_BEGIN(String(RelicData.curLevelID), CombatDefine.COMBAT_TYPE24));
  }
}

declare global {
  interface Features {
    MonsterDialog: MonsterDialog;
  }
}

features.MonsterDialog = MonsterDialog.instance;
