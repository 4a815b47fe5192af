/*
 * Shows who holds a seat and leads on to the fight for it. A call to show only asks the server: if
 * the answer brings the holder's team, the dialog opens with it. The seat is remembered when the
 * request goes out and handed to the team editor when the player fights. Stamina is read from
 * DragonLairData, so that has to be updated before this panel is told to redraw.
 */
import { CombatDefine, ItemDefine, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type ChatPlayInfo, DOUBLE_TAP, type HeroSimple, Msg, type RoleBase } from '../../net';
import { Panel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { DragonLairData } from './DragonLairData';

const { COMBAT_TYPE61: SEAT } = CombatDefine;
const PLACES = 6;
const SOME = '#3ab713';
const NONE = '#654d38';

/** Whoever sits where the player wants to. */
export class DragonLairTeamPanel extends Panel {
  static readonly instance = new DragonLairTeamPanel();
  uiClass = view('dragonlair/DragonLairTeamPanel');
  override res = ['dragonlair'];

  /** District, mine and seat. */
  private seat = '';
  private roleBase: RoleBase | null = null;
  private data: ChatPlayInfo | null = null;

  /** A free seat is the player's at once; for one that is taken the dialog opens. */
  show(index: number, id: number, subId: number): void {
    // Seat 4 of mine 2 in district 1 becomes 1|2|4; the fight later passes on the same string.
    const seat = [index, id, subId].join('|');
    askOnce(
      ['GC_LONGXUE_TARGET', 'GC_LONGXUE_INFO'],
      () => {
        // Set along with the request, so that the seat and the awaited answer belong together.
        this.seat = seat;
        this.request(() => Msg.CG_LONGXUE_TARGET(SEAT, seat));
      },
      DOUBLE_TAP,
    );
  }

  GC_LONGXUE_TARGET(roleBase: RoleBase, data: ChatPlayInfo): void {
    this.roleBase = roleBase;
    this.data = data;
    this.showAnswer();
  }

  GC_LONGXUE_INFO(): void {
    // Needs no drawing while closed, since onShow reads the stamina anew.
    if (this.inStage()) this.showStamina();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnFight.on(Event.CLICK, this, this.fight);
    Utils.setItemIcon(this.ui.imgTILi, ItemDefine.ITEM_LONGMAITILIICON);
  }

  override onShow(): void {
    const { ui, roleBase, data } = this;
    if (!data) return;
    ui.head.showPlayer(roleBase);
    ui.txtName.text = data.name;
    ui.txtId.text = `ID:${data.identity}`;
    ui.txtGuild.text = LangManager.getLang('联盟：') + data.unionName;
    ui.txtZdl.text = Utils.getZdlNum(data.zhandouli);
    const heroes = Array.from<HeroSimple | undefined>({ length: PLACES });
    // Places count from 1: index 2 fills heroes[1]. Id 0 is an empty place, and slice cuts off
    // what lies beyond the sixth.
    for (const hero of data.defenceList) if (hero.id !== 0 && hero.index >= 1) heroes[hero.index - 1] = hero;
    ui.team.show(heroes.slice(0, PLACES));
    this.showStamina();
  }

  private showStamina(): void {
    const { tiliCnt, tiliCntMax } = DragonLairData;
    this.ui.txtCnt.text = `${tiliCnt}/${tiliCntMax}`;
    this.ui.txtCnt.color = tiliCnt > 0 ? SOME : NONE;
  }

  private fight(): void {
    if (DragonLairData.tiliCnt > 0) ZZTeamShapePanel.instance.show(SEAT, this.seat);
    else askOnce('GC_LONGXUE_BUYCNT_QUERY', () => Msg.CG_LONGXUE_BUYCNT_QUERY());
  }
}
