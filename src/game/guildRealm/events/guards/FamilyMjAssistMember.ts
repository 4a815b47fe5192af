/*
 * Lists the members of the guild with how often each has fought for a cell, and starts a combat
 * with the one who is picked. An answer from the server comes in through show, which keeps the
 * cell and the list before the panel appears; onShow then fills the rows from them. The rows are
 * set up once in onFirst, so they read nothing that belongs to a single answer.
 */
import { CombatDefine } from '../../../../core';
import { Event, view } from '../../../../engine';
import { askOnce, type Handlers, Msg } from '../../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../../ui';
import { features } from '../../../features';

type Member = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_RELIC_HELP_UNION_QUERY']>[1][number];

/** Whom of the guild the player can send against the monsters of a cell. */
export class FamilyMjAssistMember extends Panel {
  static readonly instance = new FamilyMjAssistMember();
  uiClass = view('familyMj/FamilyMjAssistMember');

  private gridId = 0;
  private list: readonly Member[] = [];
  private rows!: RapidScrollView<Member>;

  show(gridId: number, list: readonly Member[]): void {
    this.gridId = gridId;
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.rows = rapidList(
      this.ui.panelMembers,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { unionMember: { roleBase } }: Member) => {
          head.showPlayer(roleBase);
          head.setTopLeftLv1(0);
        },
        ItemText: ({ txtName, txtLv }, { unionMember: { roleBase } }) => {
          txtName.text = roleBase.name;
          txtLv.text = `Lv ${roleBase.lv}`;
        },
        ItemButton: ({ txtCount, btnFight }, { unionMember, status }) => {
          // status doubles as the count of fights: 0 gives "0/1", 1 gives "1/1" and disables the
          // button, as each member fights once.
          txtCount.text = `${status}/1`;
          btnFight.disabled = status === 1;
          btnFight.on(Event.CLICK, this, this.fight, [unionMember.roleBase.uuid]);
        },
      },
    );
  }

  override onShow(): void {
    // The list is handed over as a copy, because the kept one is read-only.
    this.rows.updateView([...this.list], 'top');
  }

  private fight(uuid: string): void {
    // The parameter joins member and cell, for example "甲|7". askOnce keeps a quick second press
    // from starting another combat.
    askOnce('GC_COMBAT_BEGIN', () => Msg.CG_COMBAT_BEGIN(`${uuid}|${this.gridId}`, CombatDefine.COMBAT_TYPE27));
  }
}

declare global {
  interface Features {
    FamilyMjAssistMember: FamilyMjAssistMember;
  }
}

features.FamilyMjAssistMember = FamilyMjAssistMember.instance;
