/*
 * Lets the player set the rules of automatic recruiting and starts it. Opening the panel asks the
 * server for the classes on offer; until the answer comes the start button stays disabled, and the
 * answer also stops any automatic run. The options live in the shared `autoOptions`, from which
 * the labels and boxes are drawn. The choice buttons share one pop-up list, whose rows each carry
 * the action that applies them. Learning and the final card decide what may be changed.
 */
import { Hero, LangManager, Utils } from '../../core';
import { Event, Handler, type Row, view } from '../../engine';
import { Msg } from '../../net';
import { CenterBroadcast, Panel, signals } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { HeroData } from '../hero/HeroData';
import { autoOptions, cntDataList, type Flag, loadOptions, setOption, setWanted } from './autoOptions';
import { Hall } from './Hall';
import { classAt } from './looks';
import { Recruiting } from './Recruiting';

/** The learning that opens the finer rules, and the larger draws. */
const FINE = 10;
/**
 * The learning each tier of `cntDataList` needs, by the same index, so both must keep the same
 * length and order.
 */
const tierLevels = [0, 0, 0, 8, 10, 12, 16];
const EMPTY = '#aba28f';
const PRODUCT = '#ffd87f';

/**
 * Ties each check box to its flag. The click handlers and the drawing both walk this table, and
 * the names must exist in the scene.
 */
const boxes = {
  btnStop1: 'curStop1Statu',
  btnStop2: 'curStop2Statu',
  btnCnt: 'isSelectCnt',
  btnSpeed: 'isAddSpeed',
  btnHero: 'isSelectHero',
  btnBuild: 'isSelectBuild',
  btnPer: 'isSelectPer',
} as const satisfies Record<string, Flag>;
type Box = keyof typeof boxes;

/**
 * Positions in the saved lists; the nodes of the scene are numbered one higher.
 */
const heroSlots = [0, 1, 2, 3] as const;
const buildSlots = [0, 1] as const;

/**
 * A row of the pop-up list, whatever it offers.
 */
interface Choice {
  text: string;
  colour: string;
  /** The learning that is missing. */
  lock?: number;
  /**
   * Applies the choice and redraws its label; runs only after the lock has been checked.
   */
  take: () => void;
}

/** The rules by which advisors are received while the player does other things. */
export class ConsultantAutoSelectPanel extends Panel {
  static readonly instance = new ConsultantAutoSelectPanel();
  uiClass = view('consultant/ConsultantAutoSelectPanel');
  /** The classes that can be asked for. */
  private list: readonly { id: number }[] = [];

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    for (const name of Object.keys(boxes) as Box[]) ui[name].on(Event.CLICK, this, this.toggleOption, [name]);
    ui.btnBegin.on(Event.CLICK, this, this.start);
    ui.btnSelectLevel.on(Event.CLICK, this, this.offerClasses);
    ui.btnSelectCnt.on(Event.CLICK, this, this.offerTiers);
    for (const slot of heroSlots) ui[`btnSelectHero${slot + 1}`].on(Event.CLICK, this, this.offerHeroes, [slot]);
    for (const slot of buildSlots) ui[`btnSelectBuild${slot + 1}`].on(Event.CLICK, this, this.offerProducts, [slot]);
    // A refused click goes no further than the message that `isLearned` shows.
    ui.imgAnd.on(Event.CLICK, this, () => isLearned(FINE) && this.setAnd());
    ui.imgOr.on(Event.CLICK, this, () => isLearned(FINE) && this.setOr());
    ui.boxClose.on(Event.CLICK, this, this.closeChoices);
    ui.listChoice.renderHandler = new Handler(this, this.drawChoice);
    const dismissed = Utils.font(LangManager.getLang('遣散'), signals().bad);
    // Set as HTML because the inserted word carries its own colour.
    ui.txtHint.innerHTML = LangManager.getLangArg('不满足条件的幕僚将自动{1}', [dismissed]);
  }

  override onShow(): void {
    // A list left open at the last closing would otherwise still cover the dialog.
    this.closeChoices();
    // The answer ends what was begun before it.
    this.ui.btnBegin.disabled = true;
    Msg.CG_BUSINESS_ADVISOR_AUTO_QUERY();
  }

  /** Looking at the rules ends the receiving by them. */
  GC_BUSINESS_ADVISOR_AUTO_QUERY(list: readonly { id: number }[]): void {
    this.list = list;
    loadOptions();
    // The first class serves as the lowest one allowed: a saved 2 becomes 4 when the list begins
    // with 4. An empty list leaves the option alone.
    if (list.length > 0 && autoOptions.curSelectLevel < list[0].id) setOption('curSelectLevel', list[0].id);
    Recruiting.stopAuto();
    // The rules are brought up to date and the run is stopped even when the panel is gone by now;
    // only the drawing is skipped.
    if (!this.inStage()) return;
    this.ui.btnBegin.disabled = false;
    this.closeChoices();
    this.showOptions();
  }

  private showOptions(): void {
    const { ui } = this;
    const isFine = Hall.detail.sulv >= FINE;
    this.showLevel();
    ui.txtCurCnt.text = cntDataList[autoOptions.selectOnceCnt];
    for (const slot of heroSlots) this.showHero(slot);
    for (const slot of buildSlots) this.showProduct(slot);
    for (const name of Object.keys(boxes) as Box[]) ui[name].selected = autoOptions[boxes[name]];
    // Without the learning the join is fixed to 1, and `showType` with true then shows neither
    // tick.
    if (!isFine) autoOptions.curSelectType = 1;
    this.showType(!isFine);
    // Goes through the setters, so that a saved "and" falls back when neither stop condition is
    // on.
    if (isFine && autoOptions.curSelectType === 0) this.setAnd();
    else if (isFine) this.setOr();
    ui.imgSuoHero.visible = ui.imgSuoBuild.visible = ui.imgSuoPer.visible = !isFine;
    ui.imgSuoSpeed.visible = !Hero.finalCard;
  }

  private showLevel(): void {
    const { txtCurType } = this.ui;
    const { name, colour } = classAt(autoOptions.curSelectLevel);
    txtCurType.text = LangManager.getLangArg('{1}及以上', [LangManager.getLang(name)]);
    txtCurType.color = colour;
  }

  private showHero(slot: (typeof heroSlots)[number]): void {
    const hero = HeroData.getHeroDataByID(autoOptions.selectHeroList[slot]);
    // An id that no longer leads to a hero frees its slot, so `selectHeroEmpty` does not count it
    // as a wish.
    if (!hero) autoOptions.selectHeroList[slot] = 0;
    const label = this.ui[`txtCurHero${slot + 1}`];
    label.text = hero?.name ?? '空';
    label.color = hero ? Utils.getRareColor(hero.rating) : EMPTY;
  }

  private showProduct(slot: (typeof buildSlots)[number]): void {
    const product = ProductManager.getDataById(autoOptions.selectBuildList[slot]);
    if (!product) autoOptions.selectBuildList[slot] = 0;
    const label = this.ui[`txtCurBuild${slot + 1}`];
    label.text = product?.name ?? '空';
    label.color = product ? PRODUCT : EMPTY;
  }

  private toggleOption(name: Box): void {
    const flag = boxes[name];
    const box = this.ui[name];
    const isFine = name === 'btnHero' || name === 'btnBuild' || name === 'btnPer';
    // Only the check that applies is run, as each of them shows its own message when it refuses.
    const isAllowed = name === 'btnSpeed' ? hasFinalCard() : !isFine || isLearned(FINE);
    if (isAllowed) setOption(flag, !autoOptions[flag]);
    // Set from the flag even after a refusal, so that the box shows what really holds.
    box.selected = autoOptions[flag];
    // Changing either stop condition puts the join back to "or", and the ticks are drawn anew.
    if (name === 'btnStop1' || name === 'btnStop2') this.setOr();
  }

  // How the two reasons to stop are joined.

  setAnd(): void {
    const { curStop1Statu, curStop2Statu } = autoOptions;
    // With neither condition on there is nothing to join. One is enough to keep "and".
    if (!curStop1Statu && !curStop2Statu) this.setOr();
    else this.join(0, false);
  }

  setOr(): void {
    // Silent, unlike `isLearned`, because it also runs after a stop condition is toggled, which
    // needs no learning.
    if (Hall.detail.sulv < FINE) return;
    this.join(1, !autoOptions.curStop1Statu && !autoOptions.curStop2Statu);
  }

  private join(type: number, isOpen: boolean): void {
    setOption('curSelectType', type);
    this.showType(isOpen);
  }

  /** While there is nothing to join, neither looks chosen. */
  private showType(isOpen: boolean): void {
    const isAnd = autoOptions.curSelectType === 0;
    this.ui.imgGou1.visible = isAnd;
    this.ui.imgGou2.visible = isOpen ? isAnd : !isAnd;
  }

  // The lists to choose from.

  private offerClasses(): void {
    this.offer(
      this.list.map(({ id }) => {
        const { name, colour } = classAt(id);
        const take = () => {
          setOption('curSelectLevel', id);
          this.showLevel();
        };
        return { text: LangManager.getLangArg('{1}及以上', [LangManager.getLang(name)]), colour, take };
      }),
    );
  }

  private offerTiers(): void {
    this.offer(
      cntDataList.map((count, tier) => ({
        text: String(count),
        colour: '#fff4d8',
        lock: Hall.detail.sulv < tierLevels[tier] ? tierLevels[tier] : 0,
        take: () => {
          // Saves the position in `cntDataList`, not the count itself.
          setOption('selectOnceCnt', tier);
          this.ui.txtCurCnt.text = count;
        },
      })),
    );
  }

  private offerHeroes(slot: (typeof heroSlots)[number]): void {
    if (!isLearned(FINE)) return;
    // Leaves out heroes already in some slot, this one included, so none can be chosen twice.
    const heroes = HeroData.getActiveHeros().filter(({ id }) => !autoOptions.selectHeroList.includes(id));
    const choices = heroes.map(({ id, name, rating }) => ({ id, text: name, colour: Utils.getRareColor(rating) }));
    this.offerWanted('selectHero', slot, choices, () => this.showHero(slot));
  }

  private offerProducts(slot: (typeof buildSlots)[number]): void {
    if (!isLearned(FINE)) return;
    const products = ProductManager.productDataList.filter(
      ({ id, type, num }) => type === 1 && num > 0 && !autoOptions.selectBuildList.includes(id),
    );
    const choices = products.map(({ id, name }) => ({ id, text: name, colour: PRODUCT }));
    this.offerWanted('selectBuild', slot, choices, () => this.showProduct(slot));
  }

  /**
   * Shared by the hero and product slots. The added first row has id 0, which empties the slot.
   */
  private offerWanted(
    list: 'selectHero' | 'selectBuild',
    slot: number,
    choices: { id: number; text: string; colour: string }[],
    shown: () => void,
  ): void {
    this.offer(
      [{ id: 0, text: '空', colour: EMPTY }, ...choices].map(({ id, ...look }) => {
        const take = () => {
          setWanted(list, slot, id);
          // Comes after the saving, because it draws the label from the saved list.
          shown();
        };
        return { ...look, take };
      }),
    );
  }

  private offer(choices: Choice[]): void {
    const { boxChoice, listChoice } = this.ui;
    boxChoice.visible = true;
    listChoice.array = choices;
    // All choices share this list, which may still be scrolled from the one before.
    listChoice.scrollTo(0);
  }

  private drawChoice(row: Row<'consultant/ConsultantAutoSelectPanel', 'listChoice'>, index: number): void {
    const choice: Choice = this.ui.listChoice.array[index];
    row.txtChoice.text = choice.text;
    row.txtChoice.color = choice.colour;
    // Set for every row, so that a row without a lock hides the picture. Locked rows stay
    // clickable and tell what they need.
    row.imgSuo.visible = Boolean(choice.lock);
    row.on(Event.CLICK, this, this.choose, [choice]);
  }

  private choose({ lock = 0, take }: Choice): void {
    // A locked row shows the message and leaves the list open for another choice.
    if (!isLearned(lock)) return;
    take();
    this.closeChoices();
  }

  private closeChoices(): void {
    this.ui.boxChoice.visible = false;
  }

  /**
   * 0 marks a free slot.
   */
  get selectHeroEmpty(): boolean {
    return autoOptions.selectHeroList.every(id => id === 0);
  }

  get selectBuildEmpty(): boolean {
    return autoOptions.selectBuildList.every(id => id === 0);
  }

  start(): void {
    const { curStop1Statu, curStop2Statu, isSelectHero, isSelectBuild } = autoOptions;
    const lacksHero = isSelectHero && this.selectHeroEmpty;
    const lacksProduct = isSelectBuild && this.selectBuildEmpty;
    // A wish without a target matters only while a stop condition is on. With `curStop1Statu` and
    // `isSelectHero` on and four slots of 0, the player is asked for a hero and the panel stays
    // open.
    if ((curStop1Statu || curStop2Statu) && (lacksHero || lacksProduct)) {
      const what = lacksHero && lacksProduct ? '请选择想要的武将和资源' : lacksHero ? '请选择想要的武将' : '请选择想要的资源';
      CenterBroadcast.show(LangManager.getLang(what));
      return;
    }
    this.close();
    Recruiting.startAuto();
  }
}

/** Tells the player, if not. */
function isLearned(level: number): boolean {
  if (Hall.detail.sulv >= level) return true;
  CenterBroadcast.show(LangManager.getLangArg('学识{1}级解锁', [level]));
  return false;
}

/**
 * Like `isLearned`, it tells the player when the answer is no, so call it only in response to a
 * click.
 */
function hasFinalCard(): boolean {
  if (!Hero.finalCard) CenterBroadcast.show(LangManager.getLang('购买终身卡后解锁！'));
  return Hero.finalCard;
}
