import { Hero, LangManager } from '../../../core';
import type { PanelOf, Row } from '../../../engine';
import type { ItemData } from '../../../net';
import { type RapidScrollView, rapidList } from '../../../ui';

/** What some places of a ranking across servers bring. */
export interface CrossTier {
  minRank: number;
  /** -1 where it is the first place alone. */
  maxRank: number;
  /** What it takes to be among them. */
  value: number;
  items: readonly ItemData[];
}

type TierRow = Row<'yuying/kfcrown/KFCrownBoardPanel', 'itemParent'>;

export function crossTiers(
  panel: PanelOf<TierRow>,
  words: { needs: boolean; range(low: number, high: number): string },
): RapidScrollView<CrossTier> {
  return rapidList(
    panel,
    { spacingY: 8 },
    {
      ItemText: ({ ranks }, { minRank, maxRank }: CrossTier) => {
        const high = lastOf({ minRank, maxRank });
        ranks.visible = minRank > 0;
        ranks.setRange(minRank, high, high > minRank ? words.range(minRank, high) : '');
      },
      ItemRewards: ({ rewards }, { items }) => rewards.show(items),
      ItemButton: ({ txtNeed }, { value }) => void (txtNeed.text = words.needs ? needText(value) : ''),
    },
  );
}

export const lastOf = ({ minRank, maxRank }: Pick<CrossTier, 'minRank' | 'maxRank'>): number =>
  maxRank === -1 ? minRank : maxRank;

/** Where prices are not to be shown, experience stands for money. */
const needText = (value: number) =>
  LangManager.getLangArg(Hero.showPriceType === 0 ? '充值{1}元以上可上榜' : '需获得VIP经验≥{1}', [value]);
