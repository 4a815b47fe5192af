/*
 * Shows sixty made-up players as a ranking: a podium, a list and the player's own row. The records
 * are made once when the module loads; onFirst builds the list, and onShow fills all three parts.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { Panel, type RapidScrollView, rapidList } from '../../ui';
import { role } from './records';

const names = ['白鹿', '长庚', '折柳', '听雨', '南山', '铁衣', '归鸿', '青梅', '问剑', '望舒', '一个名字很长的玩家'];
/**
 * Names repeat after 11 and heads after 6, so rank 12 has the name of rank 1 but head 6. The power
 * is divided by the rank: 98765432 for the first, 49382716 for the second.
 */
const ranks = Array.from({ length: 60 }, (_, i) => ({
  rank: i + 1,
  roleBase: role({ name: names[i % 11], lv: 120 - i, head: (i % 6) + 1, zhandouli: 98765432 / (i + 1), svrName: `S${i + 1}` }),
}));

/** A ranking with its first three and the own place. */
export class RankingGallery extends Panel {
  static readonly instance = new RankingGallery();
  uiClass = view('gallery/RankingGallery');

  private list!: RapidScrollView<(typeof ranks)[number]>;

  override onFirst(): void {
    this.list = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase }: (typeof ranks)[number]) => {
          medal.setRank(rank);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName, txtServer }, { roleBase }) => {
          txtName.text = roleBase.name;
          txtServer.text = roleBase.svrName;
        },
        ItemButton: ({ txtPower }, { roleBase }) => void (txtPower.text = Utils.getZdlNum(roleBase.zhandouli)),
      },
    );
  }

  override onShow(): void {
    const { podium, medalOwn, headOwn, txtNameOwn, txtServerOwn, txtPowerOwn } = this.ui;
    const [first, second] = ranks;
    podium.show([
      { name: first.roleBase.name, note: 'S1', body: 405010 },
      { name: second.roleBase.name, note: 'S2', role: second.roleBase },
    ]);
    // Skipping three entries makes the list begin with rank 4, as the places before it belong to
    // the podium.
    this.list.updateView(ranks.slice(3), 'top');
    medalOwn.setRank(0);
    headOwn.showPlayer(role());
    txtNameOwn.text = '云中君';
    txtServerOwn.text = 'S7';
    txtPowerOwn.text = Utils.getZdlNum(345678);
  }
}
