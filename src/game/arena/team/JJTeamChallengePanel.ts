/*
 * Lists opponents for the own team and starts a battle against the one picked. Opening the panel
 * or pressing refresh sends the same request, and its answer fills the list, the free challenges
 * left and the time until the next. Starting a fight closes the panel at once, without waiting for
 * an answer.
 */
import { CombatDefine, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_MEMBER_TEAM, Msg } from '../../../net';
import { countdown, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { ALLIES } from '../kinds';
import { JJTeamInfoPanel } from './JJTeamInfoPanel';
import { showMembers, showSeats } from './members';
import { OwnTeam } from './OwnTeam';

const { COMBAT_TYPE12 } = CombatDefine;

/** Teams that the player's own may challenge. */
export class JJTeamChallengePanel extends Panel {
  static readonly instance = new JJTeamChallengePanel();
  uiClass = view('jingji/team/JJTeamChallengePanel');

  private list!: RapidScrollView<JJC_CROSS_MEMBER_TEAM>;

  GC_JJC_CROSS_TEAM_TARGET_FIND(
    jjcType: number,
    targetList: JJC_CROSS_MEMBER_TEAM[],
    leftFreeCnt: number,
    leftFreeTime: number,
    isQuick: number,
  ): void {
    // Answers for other kinds of arena are passed over, as are those that come after the panel was
    // closed.
    if (!this.inStage() || jjcType !== ALLIES) return;
    const { ui } = this;
    ui.txtTili.text = leftFreeCnt;
    ui.txtZDL.text = Utils.getZdlNum(OwnTeam.power);
    ui.btnJump.selected = isQuick === 1;
    this.list.updateView(targetList, 'top');
    this.countDown(leftFreeTime);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.list = rapidList(
      ui.panelTeams,
      { spacingY: 10 },
      {
        ItemBg: (row, { member }: JJC_CROSS_MEMBER_TEAM) => showSeats(row, member),
        // The callback ignores which player was tapped: it opens the whole team.
        ItemHead: (row, { member, identityMax }) => showMembers(row, member, () => JJTeamInfoPanel.instance.show(identityMax)),
        ItemText: ({ txtName, txtSvrName, txtJiFen }, { teamName, svrName, jifen }) => {
          txtName.text = teamName;
          txtSvrName.text = svrName;
          txtJiFen.text = LangManager.getLang('积分：') + jifen;
        },
        ItemButton: ({ txtZdl, btnFight }, { zhandouli, identityMax }) => {
          txtZdl.text = Utils.getZdlNum(zhandouli);
          btnFight.on(Event.CLICK, this, this.fight, [identityMax]);
        },
      },
    );
    ui.btnRefresh.on(Event.CLICK, this, this.ask);
    ui.btnJump.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      // Number turns the toggle into 1 or 0, the coding that isQuick has in the answer.
      Msg.CG_COMBAT_SET_QUICK(COMBAT_TYPE12, Number(ui.btnJump.selected));
    });
  }

  override onShow(): void {
    // Clears the time left from an earlier opening until the answer sets a new one.
    this.countDown(0);
    this.ask();
  }

  private ask(): void {
    Msg.CG_JJC_CROSS_TARGET_FIND(ALLIES);
  }

  private countDown(seconds: number): void {
    const { txtTime, imgTime } = this.ui;
    // Turns a duration into a moment in milliseconds: 90 seconds become now + 90000. Nothing left
    // to wait for gives 0, not the present moment.
    const until = seconds > 0 ? Date.now() + seconds * 1000 : 0;
    countdown(txtTime, until, { format: Utils.toClockMS, words: '挑战次数增加：{1}', box: imgTime });
  }

  private fight(identityMax: number): void {
    Msg.CG_COMBAT_BEGIN(String(identityMax), COMBAT_TYPE12);
    this.close();
  }
}
