/*
 * Maps names to ways of bringing the summon panels into view, with a suffix after the colon for a
 * variant. Some open the hall and ask the server to draw; others build data from the player's own
 * heroes and items and hand them to `show`, or to the handler that takes a server answer. Heroes
 * and items are read when a way is called, not on import.
 */
import { type Button, Event } from '../../engine';
import { DrawCardNet, HeroNiceNet, type HeroSimple, ItemData, Msg } from '../../net';
import { BagData, opened, PanelDefine } from '../../ui';
import { eventPage } from '../events/ways';
import { HeroBagPanel } from '../hero/HeroBagPanel';
import { HeroData } from '../hero/HeroData';
import { OriginCallPanel } from './camp/OriginCallPanel';
import { OriginRewardPanel } from './camp/OriginRewardPanel';
import { OriginZhihuanPanel } from './camp/OriginZhihuanPanel';
import { AbsHeroDetailPanel } from './elite/AbsHeroDetailPanel';
import { LimitHeroSelectPanel } from './elite/LimitHeroSelectPanel';
import { DrawcardPanel } from './older/DrawcardPanel';
import { HeroWishPanel } from './recruit/HeroWishPanel';
import { RecruitPanel } from './recruit/RecruitPanel';
import { NiceHeroPanel } from './reveal/NiceHeroPanel';
import { RewardSuccessPanel } from './reveal/RewardSuccessPanel';
import { XuyuanBuyDialog } from './wheel/XuyuanBuyDialog';
import { XuyuanGetRecordDialog } from './wheel/XuyuanGetRecordDialog';
import { XuyuanPanel } from './wheel/XuyuanPanel';

const hall = async () => {
  HeroBagPanel.instance.show(HeroBagPanel.instance.DRAWCARD);
  await opened(RecruitPanel.instance);
};

/** The server is asked, so that it is one of its own results. */
const draw = (op: number) => async () => {
  await hall();
  // Set before the request, so that it already holds when the answer arrives.
  RecruitPanel.instance.ui.btnSkip.selected = true;
  Msg.CG_DRAWCARD_OP(1, op);
};

const heroes = () => HeroData.getActiveHeros().map(({ source }) => source as HeroSimple);
/**
 * `body` is read here, so a missing hero throws: NiceHeroPanel needs at least one active hero,
 * while an empty list merely maps to nothing.
 */
const drawn = (hero: HeroSimple) => Object.assign(new HeroNiceNet(), { heroSimple: [hero], body: hero.body });
const items = () => BagData.getDatasByBagMainIndex(0).map(({ source }) => source as ItemData);

export default {
  RecruitPanel: hall,
  HeroDrawCardRewardPanel: draw(2),
  'HeroDrawCardRewardPanel:one': draw(1),
  'HeroWishPanel:lineUps': async () => {
    await opened(HeroWishPanel.instance);
    HeroWishPanel.instance.ui.tab.selectedIndex = 1;
  },

  NiceHeroPanel: () => NiceHeroPanel.instance.show(drawn(heroes()[0])),
  // Takes indices 0, 8, 16 up to 72 of the first 80 heroes, so ten at most. As in SGDraw, the
  // arguments after the prizes are the item's icon and the number spent.
  RewardSuccessPanel: () =>
    RewardSuccessPanel.instance.show(
      PanelDefine.PANEL_ID_119,
      heroes()
        .slice(0, 80)
        .filter((_, i) => i % 8 === 0)
        .map(drawn),
      124,
      10,
      '',
    ),
  'RewardSuccessPanel:items': () => RewardSuccessPanel.instance.show(PanelDefine.PANEL_ID_10, items().slice(0, 4), 120, 10, ''),

  XuyuanPanel: () => XuyuanPanel.instance.show(XuyuanPanel.TYPE_PUTONG),
  'XuyuanPanel:better': () => XuyuanPanel.instance.show(XuyuanPanel.TYPE_GAOJI),
  // A price of 20 for each coin: a count of 3 asks for 60.
  XuyuanBuyDialog: () => XuyuanBuyDialog.instance.show(1, 20, items()[0]),
  XuyuanGetRecordDialog: () => XuyuanGetRecordDialog.instance.show(1),
  SGDraw: eventPage(110, 205),
  LimitHeroPanel: eventPage(110, 120),
  LimitHeroSelectPanel: () => LimitHeroSelectPanel.instance.show(120_001),
  AbsHeroDetailPanel: () => AbsHeroDetailPanel.instance.show(120_001),

  'OriginCallPanel:called': async () => {
    await opened(OriginCallPanel.instance);
    OriginCallPanel.instance.GC_XIANZHI_ZHAOHUAN_DO(heroes().slice(0, 3).map(drawn));
  },
  DrawcardPanel: () => {
    const token = items()[0];
    // Pool 2 gets a time of 120 and two copies of the token, with counts 1 and 10; copying leaves
    // the bag's own item at its count.
    const pool = (id: number) =>
      Object.assign(new DrawCardNet(), {
        id,
        time: 60 * id,
        items: [1, 10].map(cnt => Object.assign(new ItemData(), token, { cnt })),
      });
    DrawcardPanel.instance.GC_DRAWCARD_QUERY([1, 2, 3].map(pool), 1800, 25, 0);
  },
  OriginRewardPanel: () => OriginRewardPanel.instance.show(1),
  'OriginZhihuanPanel:candidate': async () => {
    await opened(OriginZhihuanPanel.instance);
    tapped(OriginZhihuanPanel.instance.ui.btnChange);
  },
};

/**
 * Declared below the export that uses it, which works because the way calls it only after the
 * module has been evaluated.
 */
const tapped = (button: Button) => button.emit(Event.CLICK);
