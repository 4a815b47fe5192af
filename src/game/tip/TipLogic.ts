import { GameEvent, GameEventManager, ItemDefine, MySoundManager } from '../../core';
import { HeroSimple, ItemData } from '../../net';
import {
  DataEquip,
  DataFuwen,
  DataHero,
  DataItem,
  DataQiling,
  DataSkill,
  DataSuiPian,
  DataYuPei,
  GridLogic,
  type Panel,
} from '../../ui';
import { features } from '../features';
import { reach } from '../openScreen';

type Item = DataItem | DataEquip | DataSuiPian | DataQiling | DataYuPei;
const itemKinds = [DataItem, DataEquip, DataSuiPian, DataQiling, DataYuPei];

/** Tells the player more of whatever he has tapped, in the pop-up that its kind has. */
export class TipLogic {
  static init(): void {
    GameEventManager.on(GameEvent.OPEN_TIP, TipLogic, TipLogic.show);
  }

  /** The last four arguments are for skills: whether it is locked, and where its cell stands. */
  static show(value: unknown, panel: Panel | null = null, locked = false, isWuHun = false, x = 0, y = 0): void {
    // The shared display data may be another item's before the player has read the tip.
    const data = value instanceof ItemData ? GridLogic.create(value) : value;
    const hero = data instanceof DataHero ? data.source : data;
    if (panel) tell(panel, tip => openWith(tip, data));
    else if (hero instanceof HeroSimple) tell(features.HeroInfoSimple, tip => tip.show(hero));
    else if (data instanceof DataSkill) tell(features.SkillTipPanel, tip => tip.show(data, locked, isWuHun, x, y));
    else if (data instanceof DataFuwen)
      tell(data.index > 0 ? features.BagFuwenPanel : features.FuwenPrePanel, tip => tip.show(data));
    else if (!isItem(data)) return;
    // It opens when the answer comes.
    else if (isCurio(data)) reach(features.QWZTip, tip => tip.showTip(data.id));
    else tell(features.ItemInfoPanel, tip => openWith(tip, data));
  }
}

function tell<Tip>(tip: Tip | undefined, show: (tip: Tip) => void): void {
  reach(tip, there => {
    show(there);
    MySoundManager.playUISound('tip');
  });
}

function openWith(panel: Pick<Panel, 'setTip' | 'open'>, data: unknown): void {
  panel.setTip(data);
  panel.open();
}

const isItem = (data: unknown): data is Item => itemKinds.some(kind => data instanceof kind);

const isCurio = ({ mainType, subType }: Item) =>
  mainType === ItemDefine.MAINTYPE_ITEM && subType === ItemDefine.ITEM_SUBTYPE_CURIO;

declare global {
  interface Features {
    TipLogic: typeof TipLogic;
  }
}

features.TipLogic = TipLogic;
