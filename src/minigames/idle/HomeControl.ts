/*
 * Opens the other screens, hands out the daily gift and sells draws of heroes. Both kinds of draw
 * run through the same methods, told apart by a Draw that names their boxes, cards and cost. A
 * draw is paid for and stored first, and the cards are turned over afterwards just for show. The
 * amounts on the screen follow the UPDATE notice that GameData sends, and a timer started here
 * gives the beat by which manors pay.
 */
import { type Box, type Button, Event, timer, view } from '../../engine';
import { CenterBroadcast } from '../../ui';
import { BagControl } from './BagControl';
import { CEventDis } from './CEventDis';
import { ChapterControl } from './ChapterControl';
import { ExpeditionControl } from './ExpeditionControl';
import { GameData } from './GameData';
import { GamePage } from './GamePage';
import { GameUtils } from './GameUtils';
import './HeroCardItem';
import type { HeroCardItem } from './HeroCardItem';
import { ManorControl } from './ManorControl';
import { TextTable } from './TextTable';

const GIFT = { ingot: 2000, copper: 50_000 };

/** How many of a hundred draws bring a hero of each weight. */
const weights = [40, 27, 18, 10, 5];

interface Draw {
  box: Box;
  cards: HeroCardItem[];
  /** Shown once all cards lie open. */
  award: Box;
  ok: Button;
  cost: number;
}

/** The home of the game: leads everywhere, and draws heroes. */
export class HomeControl extends GamePage {
  static readonly instance = new HomeControl();
  uiClass = view('MiniGame/hangUpGame/pages/Home');
  // The title has closed: without this screen the player would have nowhere to go.
  override essential = true;
  /**
   * Loading a save refills this same object, so the reference stays good although it is taken
   * before the save is read.
   */
  private readonly data = GameData.getInstance();

  override onFirst(): void {
    super.onFirst();
    const { ui, data } = this;
    ui.bagBtn.on(Event.CLICK, this, () => BagControl.instance.open());
    ui.expeditionBtn.on(Event.CLICK, this, () => ExpeditionControl.instance.open());
    ui.manorBtn.on(Event.CLICK, this, () => ManorControl.instance.open());
    ui.chapterBtn.on(Event.CLICK, this, () => ChapterControl.instance.open());
    ui.libateBtn.on(Event.CLICK, this, () => (ui.libateBox.visible = true));
    ui.startLibateBtn.on(Event.CLICK, this, this.onLibate);
    ui.helpBtn.on(Event.CLICK, this, () => (ui.helpBox.visible = true));
    ui.closeBtn.on(Event.CLICK, this, () => (ui.helpBox.visible = false));
    const one = { box: ui.oneBox, cards: [ui.oneItem], award: ui.awardBox, ok: ui.oneOkBtn, cost: 220 };
    // Each child has to be a HeroCardItem, and their number decides how many heroes the larger
    // draw brings.
    const cards = ui.heroBox.children as HeroCardItem[];
    const ten = { box: ui.tenBox, cards, award: ui.tenAwardBox, ok: ui.tenOkBtn, cost: 2000 };
    this.offer(ui.oneBtn, one);
    this.offer(ui.tenBtn, ten);

    this.updateData();
    CEventDis.AddNotice(data.UPDATE, this, this.updateData);
    GamePage.initGameTime = GameUtils.getInstance().getTimes();
    // The beat runs from the first opening of this screen; ManorControl counts it only after
    // produce has signed on.
    timer.loop(1000, data.manorTimer, CEventDis.Emit, [data.M_SECOND]);
    // A manor that was paid for goes on paying.
    if (data.g_manorLv > 0) ManorControl.instance.produce();
  }

  updateData(): void {
    if (!this.initFlag) return;
    this.ui.copperNum.text = String(this.data.Copper);
    this.ui.ingotNum.text = String(this.data.Ingot);
  }

  private onLibate(): void {
    const { data } = this;
    const text = TextTable.Instance;
    this.ui.libateBox.visible = false;
    if (GameUtils.getInstance().compareTimestamp()) {
      CenterBroadcast.show('今天已领取！');
      return;
    }
    CenterBroadcast.show(`${text.getString('gold')} x${GIFT.ingot}`);
    CenterBroadcast.show(`${text.getString('coin')} x${GIFT.copper}`);
    // libateTime is kept with the house, so saveHouse must follow, while the setters of Copper and
    // Ingot save the role themselves.
    data.libateTime = GameUtils.getInstance().getTimes();
    data.saveHouse();
    data.Copper += GIFT.copper;
    data.Ingot += GIFT.ingot;
  }

  private offer(button: Button, draw: Draw): void {
    const { box, cards, award, ok } = draw;
    button.on(Event.CLICK, this, this.onDraw, [draw]);
    for (const card of cards) card.on(Event.CLICK, this, this.reveal, [card, draw]);
    ok.on(Event.CLICK, this, () => {
      // The award has to be hidden here, because onDraw does not do it and the next draw would
      // begin with it showing.
      award.visible = box.visible = this.ui.bg2.visible = false;
    });
  }

  private onDraw({ box, cards, cost }: Draw): void {
    const { data } = this;
    if (data.Ingot < cost) {
      CenterBroadcast.show(TextTable.Instance.getString('not_enough_gold'));
      return;
    }
    // The heroes are his from now on, even if he leaves before he has seen them.
    const heroes = cards.map(() => this.getHero());
    data.Ingot -= cost;
    data.addBag(heroes.map(({ id }) => Number(id)));
    for (const [i, card] of cards.entries()) {
      card.setData(heroes[i]);
      card.hideHero();
    }
    box.visible = this.ui.bg2.visible = true;
  }

  private reveal(card: HeroCardItem, { cards, award }: Draw): void {
    // A card that already lies open ignores further clicks.
    if (!card.cardNull.visible) return;
    card.showHero();
    award.visible = cards.every(({ cardNull }) => !cardNull.visible);
  }

  getHero(): Record<string, string> {
    const utils = GameUtils.getInstance();
    let rest = Math.random() * 100;
    // Takes the weights off one by one until rest falls below zero. A rest of 70 becomes 30, then
    // 3, then -15, which picks 18. The weights add up to 100, so each is also its chance in
    // percent.
    const weight = weights.find(weight => (rest -= weight) < 0) ?? weights[0];
    const ids = utils.getXmlByArr('heroDJT', weight);
    // The same number selects the rows of heroDJT, so each weight needs at least one hero there.
    return utils.getXmlById('heroDJT', ids[Math.floor(Math.random() * ids.length)])!;
  }
}

// Gives these screens their way back: goBack closes them and opens their former.
for (const { instance } of [BagControl, ExpeditionControl, ManorControl, ChapterControl]) instance.former = HomeControl.instance;
