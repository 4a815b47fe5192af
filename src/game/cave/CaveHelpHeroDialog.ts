/*
 * Lets the player pick one of the heroes who offer to join. The offer is stored, the dialog opens
 * anew, and onShow fills one place per hero. A place, its hero and the selection share one index
 * from 0 to 3, which ties the click handlers, the marking and the final request together.
 * Confirming sends the choice and closes the dialog.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type HeroSimple, Msg } from '../../net';
import { CenterBroadcast, type DataHero, GridLogic, GridType, Panel } from '../../ui';
import { features } from '../features';
import { HeroBookPanel } from '../heroBook/HeroBookPanel';

const NOBODY = -1;

/** Up to four heroes offer their help. One of them can join for this adventure. */
export class CaveHelpHeroDialog extends Panel {
  static readonly instance = new CaveHelpHeroDialog();
  uiClass = view('cave/CaveHelpHeroDialog');

  /** The numbers with which to ask for their details. */
  listID: readonly number[] = [];
  private caveID = 0;
  private heros: readonly HeroSimple[] = [];
  /**
   * Counts from 0, or is NOBODY while no hero is chosen.
   */
  private selecrIndex = NOBODY;

  GC_CAVE_HELP_HERO_QUERY(id: number, heros: readonly HeroSimple[], listID: readonly number[]): void {
    this.caveID = id;
    this.heros = heros;
    this.listID = listID;
    this.openAnew();
  }

  /**
   * The order matters: the place at index 2 shows heros[2]. The array is built anew on each
   * access, but the controls in it are the same.
   */
  private get places() {
    const { box1, hero1, txtZL1, btnCheck1, box2, hero2, txtZL2, btnCheck2 } = this.ui;
    const { box3, hero3, txtZL3, btnCheck3, box4, hero4, txtZL4, btnCheck4 } = this.ui;
    return [
      { box: box1, cell: hero1, txtPower: txtZL1, btnCheck: btnCheck1 },
      { box: box2, cell: hero2, txtPower: txtZL2, btnCheck: btnCheck2 },
      { box: box3, cell: hero3, txtPower: txtZL3, btnCheck: btnCheck3 },
      { box: box4, cell: hero4, txtPower: txtZL4, btnCheck: btnCheck4 },
    ];
  }

  override onFirst(): void {
    this.setDialog();
    const text = (words: string, colour: string) => Utils.font(LangManager.getLang(words), colour, 20);
    this.ui.txtDes.innerHTML = [
      `&nbsp;&nbsp;${text('战役中遇到的侠义之士，希望加入你的队伍一起在乱世闯荡', '#8a4e26')}<br/>`,
      `&nbsp;&nbsp;${text('效果：', '#8a4e26')}<br/>`,
      `&nbsp;&nbsp;${text('选择一名临时武将', '#449b15')}`,
      text('加入队伍（仅在本次经典战役内生效）', '#8a4e26'),
    ].join('');
    this.places.forEach(({ cell, btnCheck }, index) => {
      cell.setType(GridType.HERO2);
      // The index is bound once, so the handlers look up the current hero when clicked and need no
      // renewal for a new offer.
      cell.on(Event.CLICK, this, this.choose, [index]);
      btnCheck.on(Event.CLICK, this, this.look, [index]);
    });
    this.ui.btnFight.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    // The instance is reused, so a choice from the previous offer would otherwise still be
    // selected.
    this.selecrIndex = NOBODY;
    this.places.forEach(({ box, cell, txtPower }, index) => {
      const hero = this.heros[index];
      // With two heroes, places 0 and 1 are filled and places 2 and 3 are hidden.
      box.visible = hero !== undefined;
      if (!hero) return;
      cell.setItemData(hero);
      txtPower.text = Utils.getZdlNum(hero.zhandouli);
    });
    this.mark();
  }

  private choose(index: number): void {
    // A second tap on the chosen hero takes the choice back: with 2 selected, tapping 2 gives
    // NOBODY, while tapping 0 moves the choice to 0.
    this.selecrIndex = this.selecrIndex === index ? NOBODY : index;
    this.mark();
  }

  private mark(): void {
    // Goes through all the places, so the mark on the former choice is removed in the same pass.
    this.places.forEach(({ cell }, index) => cell.setChoose(index === this.selecrIndex));
  }

  private look(index: number): void {
    const book = HeroBookPanel.instance;
    // The whole offer goes along with the chosen hero, and looking at a hero does not change the
    // selection.
    book.show(GridLogic.create(this.heros[index]) as DataHero, this.heros, false, book.CAVE);
  }

  private confirm(): void {
    // The dialog stays open here, so the player can still choose.
    if (this.selecrIndex === NOBODY) {
      CenterBroadcast.show(LangManager.getLang('您还未选择助战武将'));
      return;
    }
    // The server counts from 1, so the hero in the second place, index 1, is sent as 2.
    Msg.CG_CAVE_HELP_HERO_DO(this.caveID, this.selecrIndex + 1);
    this.close();
  }
}

declare global {
  interface Features {
    CaveHelpHeroDialog: CaveHelpHeroDialog;
  }
}

// Lets other modules reach the dialog through features without importing this one.
features.CaveHelpHeroDialog = CaveHelpHeroDialog.instance;
