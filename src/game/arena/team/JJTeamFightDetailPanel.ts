/*
 * Shows the bouts of one fight and starts the replay of any of them. The two ways to open it store
 * an id, the kind of arena and whether it belongs to the ladder; onShow picks the request by
 * these. Two differently shaped answers are brought into one array of bouts, which draw keeps and
 * hands to the list. The rows and the replay then need not know which answer the data came from.
 */
import { CombatDefine } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type BoutResult, type BoutTeam, type JJC_CROSS_TEAM, Msg, type RoleBase } from '../../../net';
import { Panel } from '../../../ui';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { features } from '../../features';
import { LORDS } from '../kinds';
import { showHead, writeOutcome } from '../rows';

const { COMBAT_TYPE11, COMBAT_TYPE12, COMBAT_TYPE46, COMBAT_TYPE47 } = CombatDefine;

type Cell = Row<'jingji/team/JJTeamFightDetailPanel', 'list'>;

interface Bout {
  attacker: RoleBase;
  defender: RoleBase;
  objAtk: BoutTeam;
  objDef: BoutTeam;
  result: number;
}

/** A fight bout by bout, in the arenas of lords and of teams, and on the ladder. Each bout can be seen again. */
export class JJTeamFightDetailPanel extends Panel {
  static readonly instance = new JJTeamFightDetailPanel();
  uiClass = view('jingji/team/JJTeamFightDetailPanel');

  /**
   * A number from show, a string from show1; onShow converts it to what each request takes.
   */
  private teamID: number | string = 0;
  private jjType = LORDS;
  /** A series of the ladder. */
  private jjdianfeng = false;
  private bouts: Bout[] = [];

  show(teamID: number, jjType: number, jjdianfeng = false): void {
    this.teamID = teamID;
    this.jjType = jjType;
    this.jjdianfeng = jjdianfeng;
    this.open();
  }

  show1(series: string, jjType: number, jjdianfeng: boolean): void {
    this.teamID = series;
    this.jjType = jjType;
    this.jjdianfeng = jjdianfeng;
    this.open();
  }

  GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM(
    memberAtk: readonly JJC_CROSS_TEAM[],
    memberDef: readonly JJC_CROSS_TEAM[],
    objAtk: readonly BoutTeam[],
    objDef: readonly BoutTeam[],
    comBatRes: readonly BoutResult[],
  ): void {
    // The lists run in parallel: bout i is made of entry i of each. The attackers set the number
    // of bouts, so the other lists must be at least as long, or reading the missing entry throws.
    this.draw(
      memberAtk.map(({ roleBase: attacker }, i) => {
        return { attacker, defender: memberDef[i].roleBase, objAtk: objAtk[i], objDef: objDef[i], result: comBatRes[i].result };
      }),
    );
  }

  /** The same two players in all bouts. */
  GC_JJC_CROSS_RECORD_QUERY_LIST(
    _jjcType: number,
    attacker: RoleBase,
    defender: RoleBase,
    objAtk: readonly BoutTeam[],
    objDef: readonly BoutTeam[],
    comBatRes: readonly BoutResult[],
  ): void {
    this.draw(objAtk.map((team, i) => ({ attacker, defender, objAtk: team, objDef: objDef[i], result: comBatRes[i].result })));
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.drawBout);
  }

  override onShow(): void {
    // Empties the list first, so that the bouts of another fight do not stand there until the
    // answer comes.
    this.draw([]);
    if (this.jjdianfeng) Msg.CG_KINGBATTLE_LOG_QUERY(String(this.teamID));
    else Msg.CG_JJC_CROSS_RECORD_QUERY_LIST(this.jjType, Number(this.teamID));
  }

  private draw(bouts: Bout[]): void {
    // The field is assigned before the list's array, so drawBout finds the new bouts however early
    // the list draws its rows.
    if (this.inStage()) this.ui.list.array = this.bouts = bouts;
  }

  private drawBout(cell: Cell, index: number): void {
    const { attacker, defender, objAtk, objDef, result } = this.bouts[index];
    cell.txtChang.text = `队伍${index + 1}`;
    for (const [head, name, role] of [
      [cell.head1, cell.txtName1, attacker],
      [cell.head2, cell.txtName2, defender],
    ] as const) {
      showHead(head, role);
      if (this.jjdianfeng) head.setTopLeftLv1(0);
      name.text = role.name;
    }
    // A result of 0 goes to the defender and any other to the attacker, so the two labels of a
    // bout never agree.
    writeOutcome(cell.txtResult1, result !== 0);
    writeOutcome(cell.txtResult2, result === 0);
    cell.lineup1.show(objAtk.defence);
    cell.lineup2.show(objDef.defence);
    // Bouts count from 1 in the replay request, while rows count from 0.
    cell.btnVideo.on(Event.CLICK, this, this.replay, [index + 1]);
  }

  private replay(bout: number): void {
    const { jjType, jjdianfeng } = this;
    const isLords = jjType === LORDS;
    const arena = isLords ? COMBAT_TYPE11 : COMBAT_TYPE12;
    const ladder = isLords ? COMBAT_TYPE47 : COMBAT_TYPE46;
    // The combat type depends on both the arena and the ladder. The key joins id, bout and arena:
    // the third row of fight 57 gives "57|3|" and then the arena's number.
    Msg.CG_COMBAT_REPEAT(jjdianfeng ? ladder : arena, `${this.teamID}|${bout}|${jjType}`);
    // A series that the player has left must not go on after this replay.
    BattleEndPanel.instance.championIndex = 0;
    // What follows concerns the ladder alone.
    if (!jjdianfeng) return;
    BattleEndPanel.instance.dianfengFight = false;
    if (features.KingWarMainPanel) features.KingWarMainPanel.video_back_flag = true;
  }
}
