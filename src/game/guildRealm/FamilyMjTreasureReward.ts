/*
 * Lists what each number of stars brings. Opening asks the server, and its answer fills the list;
 * the panel keeps no copy of its own, so each opening asks again.
 */
import { view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';

type Stars = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_TREASURE_REWARD']>[0];

const STARS = [1, 2, 3, 4] as const;
const GROUPS = [1, 2, 3] as const;

/** What the treasure is worth with each of its stars. */
export class FamilyMjTreasureReward extends Panel {
  static readonly instance = new FamilyMjTreasureReward();
  uiClass = view('familyMj/FamilyMjTreasureReward');

  private list!: RapidScrollView<Stars[number]>;

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelStars,
      { spacingY: 8 },
      {
        ItemStars(row, { id }: Stars[number]) {
          // A row with id 2 shows stars 1 and 2 and hides 3 and 4.
          for (const star of STARS) row[`imgStar${star}`].visible = star <= id;
        },
        ItemRewards(row, { reward }) {
          // With only two groups in the record, the third gets an empty list.
          for (const group of GROUPS) row[`rewards${group}`].show(reward[group - 1]?.node ?? []);
        },
      },
    );
  }

  override onShow(): void {
    Msg.CG_UNION_TERR_TREASURE_REWARD();
  }

  GC_UNION_TERR_TREASURE_REWARD(list: Stars): void {
    // The list exists only after onFirst(), so an answer that comes while the panel is shut is
    // dropped.
    if (this.inStage()) this.list.updateView(list, 'top');
  }
}

declare global {
  interface Features {
    FamilyMjTreasureReward: FamilyMjTreasureReward;
  }
}

features.FamilyMjTreasureReward = FamilyMjTreasureReward.instance;
