/*
 * Shows two tabs over one shared list: the ranking of hunters by points, and the damage done to
 * the player's own boss. Opening or changing the tab leads to onMainTypeChange, which arranges the
 * dialog, empties the list and sends the query for that tab. The matching GC_ method fills the
 * list when the answer comes, provided that its tab is still chosen.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { Handler, view } from '../../../engine';
import { type BillBoardGroup, type BossHurtNet, Msg, type RoleBase } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { BillboardData } from '../../ranking/BillboardData';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { placeOf } from '../../ranking/Board';
import { showBoards } from '../../ranking/boards';

interface Hunter {
  rank: number;
  role: RoleBase;
  score: string;
}

const HEIGHT = 800;
/**
 * The row of the player's own place takes the missing 124 from the list.
 */
const HEIGHT_WITH_OWN = 676;
const points = (value: number) => LangManager.getLangArg('积分：{1}', [Utils.formatNumber(value)]);

/** The best hunters of bosses, and who has done how much against the player's own. */
export class FriendDamageRankDialog extends Panel {
  static readonly RANKING = 0;
  static readonly DAMAGE = 1;
  static readonly instance = new FriendDamageRankDialog();
  uiClass = view('friend/FriendDamageRankDialog');

  private openType = FriendDamageRankDialog.RANKING;
  private list!: RapidScrollView<Hunter>;

  show(type: number): void {
    this.openType = type;
    this.open();
  }

  GC_BILLBOARD_QUERY(type: number, _lists: readonly BillBoardGroup[], ownParam: BillBoardGroup): void {
    // Both answers fill the same list, so one that comes after a change of tab would put points
    // among the damages.
    if (!this.inStage() || this.ui.btnMainType.selectedIndex !== FriendDamageRankDialog.RANKING) return;
    // The rows come from what BillboardData holds for this type, not from the message's own lists;
    // groups without a place drop out.
    const places = BillboardData.getBillboardDataByType(type).flatMap(group => placeOf(group) ?? []);
    this.list.updateView(
      places.map(({ rank, role, value }) => ({ rank, role, score: points(value) })),
      'top',
    );
    const { medalOwn, headOwn, txtNameOwn, txtScoreOwn } = this.ui;
    // Without a place the player still gets his row, with rank 0 and 0 points.
    const own = placeOf(ownParam);
    medalOwn.setRank(own?.rank ?? 0);
    headOwn.showPlayer(own?.role ?? (Hero.roleBase as RoleBase));
    txtNameOwn.text = LangManager.getLang('我');
    txtScoreOwn.text = points(own?.value ?? 0);
  }

  GC_FRIEND_BOSS_BOARD(_ownUuid: string, list: readonly BossHurtNet[]): void {
    if (!this.inStage() || this.ui.btnMainType.selectedIndex !== FriendDamageRankDialog.DAMAGE) return;
    const score = (hurt: number) => LangManager.getLangArg('伤害：{1}', [Utils.formatNumber(hurt)]);
    // Ranks follow the order of the message, which is not sorted here: the first entry gets 1.
    this.list.updateView(
      list.map(({ roleBase: role, hurt }, i) => ({ rank: i + 1, role, score: score(hurt) })),
      'top',
    );
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnMainType.selectHandler = new Handler(this, this.onMainTypeChange);
    this.list = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, role }: Hunter) => {
          medal.setRank(rank);
          head.showPlayer(role);
        },
        ItemText: ({ txtName, txtScore }, { role, score }) => {
          txtName.text = role.name;
          txtScore.text = score;
        },
      },
    );
  }

  override onShow(): void {
    const { btnMainType } = this.ui;
    // If the wanted tab is already chosen, the index does not change, so the handler is called
    // directly to get fresh data.
    if (btnMainType.selectedIndex === this.openType) this.onMainTypeChange(this.openType);
    else btnMainType.selectedIndex = this.openType;
  }

  private onMainTypeChange(type: number): void {
    const { txtTitle, boxOwn, panelRanks } = this.ui;
    const isRanking = type === FriendDamageRankDialog.RANKING;
    txtTitle.text = isRanking ? '排行榜' : '伤害统计';
    boxOwn.visible = isRanking;
    panelRanks.height = isRanking ? HEIGHT_WITH_OWN : HEIGHT;
    // Rows of the other tab must not stand under the new title while the answer is awaited.
    this.list.updateView([], 'top');
    if (isRanking) Msg.CG_BILLBOARD_QUERY(BillboardDefine.ROLE_FRIEND_BOSS);
    else Msg.CG_FRIEND_BOSS_BOARD(Hero.uuid);
  }
}

showBoards([BillboardDefine.ROLE_FRIEND_BOSS], FriendDamageRankDialog.instance);
