/*
 * Runs the main screen of the hero war, which switches between two halves: the offers while a
 * squad is being chosen, and the totals of the run with its boxes, reset and matching. Opening it
 * hides both halves and asks how the run stands; the answers then decide which half appears. The
 * run and the line-up are stored even while the panel is off the stage, and drawn only when it is
 * on it. A choice goes to the server and comes back as a new line-up, which redraws the squad and
 * asks for the next offer.
 */
import { HelpDefine, LangManager, Utils } from '../../core';
import { Event, type Label, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type Handlers, HeroSimple, type ItemData, isAsked, Msg, type PET_BASE_INFO } from '../../net';
import { Alert, CenterBroadcast, ClaimState, CommonHelpPanel, type Figure, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { ExchangeShopPanel } from '../shop/ExchangeShopPanel';
import { FOG_SHOP } from '../shop/shopTypes';
import { FogMatchingPanel } from './FogMatchingPanel';
import { FogRankPanel } from './FogRankPanel';
import { FogRecordPanel } from './FogRecordPanel';
import { type Offered, Offers } from './Offers';

type Run = Parameters<Handlers['HeroWarHandler']['GC_HEROWAR_WINS_QUERY']>;

const SQUAD = 6;
const MOST_WINS = 8;
/** The answer to each choice. */
const LINE_UP = 'GC_HEROWAR_BUZHEN';
const MATCH = 'GC_HEROWAR_MATCH_ROLE';
const BAR = 670;
/** The better the box, the richer it looks. */
const looks = [1, 1, 2, 2, 3, 3, 4, 5];
/** Bit in `GC_HEROWAR_REDS`: a hero can be honoured. */
const HONOUR = 1 << 1;

/** The home of the hero war: the squad, below it the heroes to choose from or what the run has brought. */
export class FogBattleField extends Panel {
  static readonly instance = new FogBattleField();
  uiClass = view('fog/FogBattleField');
  override res = ['zhengzhan', 'fog', 'cn/fog'];

  /**
   * Pets of the current line-up. Exactly one of them makes a squad complete.
   */
  pets: readonly PET_BASE_INFO[] = [];
  /**
   * Index n - 1 belongs to the box with id n, which needs n wins.
   */
  winReward: Run[0] = [];
  winCnt = 0;
  losCnt = 0;
  /** 0 while the run goes on. */
  state = 0;
  /** The player, as others meet him in this war. */
  role: Run[4] | null = null;
  /**
   * Only the first entry is used as the price. An empty list once the run is over means that no
   * reset is offered.
   */
  reviveCost: readonly ItemData[] = [];

  /**
   * Kept because the message can come before the ui exists; `onFirst` passes it in again.
   */
  private flag = 0;
  private offers!: Offers;

  // What the server tells.

  GC_HEROWAR_WINS_QUERY(...[winReward, winCnt, losCnt, state, role, reviveCost]: Run): void {
    this.winReward = winReward;
    this.winCnt = winCnt;
    this.losCnt = losCnt;
    this.state = state;
    this.role = role;
    this.reviveCost = reviveCost;
    // Everything above is kept for later; what follows touches the ui.
    if (!this.inStage()) return;
    this.setData();
    // `onShow` hid both halves, so the first answer brings up the totals. An answer that comes
    // during a choice leaves the offers in view.
    this.ui.spTotal.visible ||= !this.ui.spTeam.visible;
  }

  /**
   * The line-up goes into `HeroData`, where the namesake check, the preview and the line-up editor
   * read it.
   */
  GC_HEROWAR_BUZHEN(heros: HeroSimple[], herosBench: HeroSimple[], pets: readonly PET_BASE_INFO[]): void {
    HeroData.fogBattleHero = heros;
    HeroData.benchHeros = herosBench;
    this.pets = pets;
    if (this.inStage()) this.onHeroBUZhen();
  }

  /**
   * Offers the heroes if there are some, otherwise the pets. An empty answer for an incomplete
   * squad still opens the choice, with an empty list.
   */
  GC_HEROWAR_CHOOSE_HERO_QUERY(heros: readonly HeroSimple[], pets: readonly PET_BASE_INFO[]): void {
    const offered = heros.length > 0 ? heros : pets;
    // With nobody to choose from, a complete squad has no way back from the choice to its battles.
    if (!this.inStage() || (offered.length === 0 && this.isComplete)) return;
    this.offers.show(offered);
    this.ui.spTeam.visible = true;
    this.ui.spTotal.visible = false;
  }

  /**
   * `id` counts from 1, and an id without a reward is ignored. The stored entry itself is changed,
   * so `setBox` greys the box and `reset` no longer counts it as unclaimed, without a new query.
   */
  GC_HEROWAR_BOX_GET(id: number): void {
    const box = this.winReward[id - 1];
    if (!this.inStage() || !box) return;
    box.state = ClaimState.TAKEN;
    this.setBox();
    CenterBroadcast.showItem(box.items);
  }

  /**
   * Flags 2 and 3 light the mark, flag 1 does not, as only the honour bit is looked at.
   */
  GC_HEROWAR_REDS(flag: number): void {
    this.flag = flag;
    if (this.initFlag) this.ui.redDiantang.visible = (flag & HONOUR) !== 0;
  }

  // The screen.

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.offers = new Offers(ui.listOffers, {
      lock: offered => this.hasNamesake(offered),
      chosen: offered => this.preview(offered),
      // The tutorial points at one who can be had.
      free: row => void Object.assign(ui, { 0: row }),
    });
    ui.btnSelectHero.on(Event.CLICK, this, this.askOffer);
    ui.btnGo.on(Event.CLICK, this, this.choose);
    ui.btnMatch.on(Event.CLICK, this, () =>
      askOnce(MATCH, () => FogMatchingPanel.instance.request(() => Msg.CG_HEROWAR_MATCH_ROLE())),
    );
    ui.btnReset.on(Event.CLICK, this, this.reset);
    ui.btn1.on(Event.CLICK, this, () => FogRankPanel.instance.request(() => Msg.CG_HEROWAR_HEROS_TOP3()));
    ui.lblLog.on(Event.CLICK, this, () => FogRecordPanel.instance.request(() => Msg.CG_HEROWAR_RECORD_QUERY(1)));
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_125));
    ui.btnShop.on(Event.CLICK, this, () => ExchangeShopPanel.instance.show(FOG_SHOP));
    this.GC_HEROWAR_REDS(this.flag);
  }

  /** Nothing can be done before the server has told how the run stands. */
  override onShow(): void {
    const { spTeam, spTotal } = this.ui;
    spTeam.visible = false;
    spTotal.visible = false;
    Msg.CG_HEROWAR_WINS_QUERY();
  }

  /**
   * Clearing the offers also stops a hold that is still being timed, so no card opens after the
   * panel has gone.
   */
  override onHide(): void {
    this.offers.clear();
    for (const place of this.figures.keys()) this.stand(place, '');
    this.ui.selfMoshou.body = '';
  }

  /**
   * Places 0 to 5 are the squad, 6 and 7 the bench. `numbers` keeps the same order, so that one
   * index serves both in `stand`.
   */
  private get figures(): Figure[] {
    const { grid1, grid2, grid3, grid4, grid5, grid6, grid7, grid8 } = this.ui;
    return [grid1, grid2, grid3, grid4, grid5, grid6, grid7, grid8];
  }

  /** The numbers on the ground. Each is hidden when somebody stands there. */
  private get numbers(): Label[] {
    const { index1, index2, index3, index4, index5, index6, index7, index8 } = this.ui;
    return [index1, index2, index3, index4, index5, index6, index7, index8];
  }

  // What the run has brought.

  private setData(): void {
    // Draws the totals from the stored fields. When the run is over and a price is known, the
    // reset button replaces `btnMatch`; without a price `btnMatch` stays, but disabled.
    const { ui, winCnt, losCnt, state, reviveCost } = this;
    const count = winCnt + losCnt;
    ui.lblTotalCnt.text = count;
    ui.lblCnt.text = winCnt;
    // 5 wins and 3 defeats give floor(500 / 8) = 62%. The check on `count` avoids 0 / 0 before the
    // first battle.
    ui.lblTotalRare.text = `${count > 0 ? Math.floor((winCnt * 100) / count) : 0}%`;
    // 4 wins fill half the bar: 670 * 4 / 8 = 335.
    ui.img.width = (BAR * winCnt) / MOST_WINS;
    // One flag for each defeat: after 2 defeats the first two show and the third stays hidden.
    [ui.imgFlag1, ui.imgFlag2, ui.imgFlag3].forEach((flag, i) => {
      flag.visible = i < losCnt;
      if (flag.visible) Utils.loadLangImage(flag, 'fog/scdj_bai_an.png');
    });
    const isOver = state !== 0;
    const [price] = reviveCost;
    const canReset = isOver && price !== undefined;
    ui.txtResetDesc.text = isOver ? verdictOn(winCnt) : '';
    ui.btnReset.visible = canReset;
    ui.txtNoReset.visible = isOver && !canReset;
    ui.btnMatch.visible = !canReset;
    ui.btnMatch.disabled = isOver;
    if (canReset) {
      ui.txtPrice.text = price.cnt;
      Utils.loadImage(ui.iconResetCost, `res/image/com/equipment/${price.icon}.png`);
    }
    this.setBox();
  }

  /**
   * Boxes beyond the end of `winReward` are hidden, so a shorter list is fine.
   */
  private setBox(): void {
    const { box1, box2, box3, box4, box5, box6, box7, box8 } = this.ui;
    [box1, box2, box3, box4, box5, box6, box7, box8].forEach((box, i) => {
      const reward = this.winReward[i];
      box.visible = reward !== undefined;
      if (!reward) return;
      const { state, items } = reward;
      const isTaken = state === ClaimState.TAKEN;
      // Box 7 has index 6 and thus look 4: `icon_box4_2.png` until it is taken, `icon_box4_1.png`
      // afterwards.
      const picture = `res/image/com/fog/icon_box${looks[i]}_${isTaken ? 1 : 2}.png`;
      box.show({ state, items, picture, need: i + 1 }, () => this.onBoxs(i + 1));
      box.gray = isTaken;
    });
  }

  private onBoxs(id: number): void {
    askOnce('GC_HEROWAR_BOX_GET', () => Msg.CG_HEROWAR_BOX_GET(id));
  }

  /**
   * Rewards that are ready must be claimed first. After that a reset with a price needs the
   * player's consent, and one without a price is sent at once.
   */
  private reset(): void {
    if (this.winReward.some(({ state }) => state === ClaimState.READY)) {
      CenterBroadcast.show(LangManager.getLang('请领取完奖励再进行重置'));
      return;
    }
    // The request waits for the state of the run, so the fresh run is drawn by the same method as
    // on opening.
    const revive = () => askOnce('GC_HEROWAR_WINS_QUERY', () => Msg.CG_HEROWAR_WINS_REVIVE_DO());
    const [price] = this.reviveCost;
    if (!price) {
      revive();
      return;
    }
    Alert.show(LangManager.getLangArg('是否要消耗 {1} x{2} 进行重置？', [price.name, price.cnt]), answer => {
      if (answer === Alert.CONFIRM) revive();
    });
  }

  // The squad.

  private get isComplete(): boolean {
    // Six heroes without a pet are full but not complete, because the pet is chosen last.
    return HeroData.fogBattleHero.length >= SQUAD && this.pets.length === 1;
  }

  /**
   * Picks the half for the stage of the line-up. With nothing chosen, the totals appear with
   * `btnSelectHero`; with a squad that has begun but lacks heroes, the offers. With six heroes and
   * no pet both halves are hidden here until the next offer arrives and opens the choice. A
   * complete squad gets the totals again.
   */
  private onHeroBUZhen(): void {
    const { ui, pets, reviveCost, state } = this;
    const count = HeroData.fogBattleHero.length;
    const isBegun = count > 0 || pets.length > 0;
    const isFull = count >= SQUAD;
    const { isComplete } = this;
    ui.btnGo.label = LangManager.getLang(isFull && pets.length === 0 ? '准备完毕' : '下一组');
    ui.spTeam.visible = isBegun && !isFull;
    ui.spTotal.visible = !isBegun || isComplete;
    ui.btnSelectHero.visible = !isBegun;
    // The part about the run is the same rule as in `setData`: no matching while a reset is on
    // offer. Here the squad must be complete as well.
    ui.btnMatch.visible = isComplete && (state === 0 || reviveCost.length === 0);
    this.drawSquad();
    // Sent for a complete squad too. Heroes in that answer are for the bench and go to
    // `FogFailHeroPanel`; an answer with nobody in it is ignored.
    if (isBegun) Msg.CG_HEROWAR_CHOOSE_HERO_QUERY();
  }

  /**
   * The squad is padded to six, so the bench keeps places 6 and 7 whatever its size. With 4
   * heroes, places 4 and 5 get an empty body and show their numbers.
   */
  private drawSquad(): void {
    const { fogBattleHero, benchHeros } = HeroData;
    const heroes = Array.from({ length: SQUAD }, (_, i) => fogBattleHero[i]);
    [...heroes, benchHeros[0], benchHeros[1]].forEach((hero, i) => this.stand(i, hero?.body ?? ''));
    this.ui.selfMoshou.body = this.pets[0]?.body ?? '';
  }

  private stand(place: number, body: string): void {
    this.figures[place].body = body;
    this.numbers[place].visible = body === '';
  }

  // Choosing a hero or pet.

  private hasNamesake(offered: Offered): boolean {
    // Versions of one hero share their `fatherID`. A pet is never a namesake.
    return offered instanceof HeroSimple && HeroData.fogBattleHero.some(({ fatherID }) => fatherID === offered.fatherID);
  }

  /** Where he would stand. */
  private preview({ body }: Offered): void {
    // With 3 heroes the preview stands at index 3, the next free place; once six stand, only the
    // pet is left to preview. Nothing is stored, so another selection or the next line-up simply
    // draws over it.
    const count = HeroData.fogBattleHero.length;
    if (count < SQUAD) this.stand(count, String(body));
    else this.ui.selfMoshou.body = body;
  }

  private askOffer(): void {
    askOnce(['GC_HEROWAR_CHOOSE_HERO_QUERY', LINE_UP], () => Msg.CG_HEROWAR_CHOOSE_HERO_QUERY(), DOUBLE_TAP);
  }

  private choose(): void {
    // The second tap of two was not meant for the next offer.
    if (isAsked(LINE_UP)) return;
    const { chosen } = this.offers;
    if (chosen) {
      // The message carries both ids, and 0 marks the one not meant: a hero goes out as (id, 0), a
      // pet as (0, petID).
      const [hero, pet] = chosen instanceof HeroSimple ? [chosen.id, 0] : [0, chosen.petID];
      // After the last choice the button that finds an opponent comes under the finger.
      askOnce([LINE_UP, MATCH], () => Msg.CG_HEROWAR_CHOOSE_HERO_DO(hero, pet), DOUBLE_TAP);
      return;
    }
    // Nobody is selected. The hint speaks of heroes until six stand, and of pets from then on.
    const isFull = HeroData.fogBattleHero.length >= SQUAD;
    CenterBroadcast.show(LangManager.getLang(isFull ? '请先选择一个上阵的神仙' : '请先选择一个上阵的武将'));
  }
}

/**
 * 7 wins or more earn the highest praise, 4 to 6 the middle one, 0 to 3 a consolation.
 */
function verdictOn(wins: number): string {
  if (wins > 6) return '将军智冠全场，所向披靡！';
  return wins > 3 ? '将军足智多谋，还不错哟！' : '将军别气馁哦，再接再厉！';
}

PanelManager.register([PanelDefine.PANEL_ID_4000], FogBattleField.instance);

declare global {
  interface Features {
    FogBattleField: FogBattleField;
  }
}

// `FogTeamPanel` reads the pets through this entry. Importing this module there would close a
// circle, since this one reaches it by way of `FogMatchingPanel`.
features.FogBattleField = FogBattleField.instance;
