import type { Label, Picture } from '../../engine';
import type { BuyItem, GiftBadge, ItemData } from '../../net';
import { Alert, type PayButton, type Rewards } from '../../ui';
import { features } from '../features';

interface Tier {
  name: string;
  items: readonly ItemData[];
  product: BuyItem;
  isBought: boolean;
  badges?: readonly GiftBadge[];
  /** All packs together cost less, as long as none has been bought alone: the player is asked first. */
  warns: boolean;
}

const WARNING = '一键购买所有礼包可享折扣优惠<br/>是否坚持购买单个礼包？<br/>（购买任一礼包后优惠将会消失）';

/** Fills a row of `<Tiers>`. The cheapest pack stands first. */
export function showTier(
  row: { imgBadge: Picture; txtName: Label; rewards: Rewards; pay: PayButton },
  index: number,
  { name, items, product, isBought, badges = [], warns }: Tier,
): void {
  row.imgBadge.skin = `res/image/com/center/mslb_icon${index + 1}.png`;
  row.txtName.text = name;
  row.rewards.line.setLRIcons(badges, true);
  row.rewards.show(items, isBought);
  const buy = () => features.ShopDefine?.payItem(product);
  const ask = () => Alert.show(WARNING, answer => void (answer === Alert.CONFIRM && buy()));
  row.pay.show(product, isBought, warns ? ask : buy);
}
