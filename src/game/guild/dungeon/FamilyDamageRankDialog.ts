/*
 * Shows the guild's damage ranking, with the player's own line set apart from the list. `show`
 * keeps the entries and opens the dialog, `onFirst` builds the list view, and `onShow` fills both
 * parts. Ranks are simply positions, so the entries must arrive in ranked order.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { type RoleBase, UnionOneEctypeRankList } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';

const damageOf = ({ damage }: UnionOneEctypeRankList) => LangManager.getLangArg('伤害{1}', [Utils.numberFix(damage)]);
const nameOf = ({ roleBase: { name, svrName } }: UnionOneEctypeRankList) => Utils.nickConvert(name, svrName);

/** Who of the guild has hurt the boss how much. */
export class FamilyDamageRankDialog extends Panel {
  static readonly instance = new FamilyDamageRankDialog();
  uiClass = view('familyFuben/FamilyDamageRankDialog');

  private rankList: readonly UnionOneEctypeRankList[] = [];
  /**
   * Set in `onFirst`, which has to run before `onShow` uses it.
   */
  private list!: RapidScrollView<UnionOneEctypeRankList>;

  show(rankList: readonly UnionOneEctypeRankList[]): void {
    this.rankList = rankList;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRanks,
      { spacingY: 5 },
      {
        ItemHead: ({ medal, head }, { roleBase }: UnionOneEctypeRankList, index) => {
          medal.setRank(index + 1);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName, txtDamage }, entry) => {
          txtName.text = nameOf(entry);
          txtDamage.text = damageOf(entry);
        },
        ItemButton: ({ rewards }, { reward }) => rewards.show(reward),
      },
    );
  }

  override onShow(): void {
    const { rankList, ui } = this;
    // The view gets a copy, so the entries kept here stay as they came.
    this.list.updateView([...rankList], 'top');
    const place = rankList.findIndex(({ roleBase }) => roleBase.uuid === Hero.uuid);
    // For a player who isn't ranked the place is -1, which finds no entry. A blank one with the
    // player's own role then stands in, so the lines below need no second case.
    const own = rankList[place] ?? Object.assign(new UnionOneEctypeRankList(), { roleBase: Hero.roleBase as RoleBase });
    ui.txtOwnRank.text = place < 0 ? LangManager.getLang('未上榜') : place + 1;
    ui.headOwn.showPlayer(own.roleBase);
    ui.txtNameOwn.text = nameOf(own);
    ui.txtDamageOwn.text = damageOf(own);
    ui.rewardsOwn.show(own.reward);
  }
}
