/*
 * Lists the pets for one type of combat and sends the player's choice to the server. `showType`
 * sets the type and opens the dialog, `onShow` asks for the pets, and the answers come in through
 * the handlers registered at the end. A choice changes nothing on screen by itself: only the
 * server's answer reaches `mark`, which sorts and redraws the list.
 */
import { LangManager } from '../../core';
import { Event, pointer, view } from '../../engine';
import { handle, Msg, type PET_BASE_INFO } from '../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../ui';
import { GRID_TYPE2 } from '../../ui/grids/GridType';
import { features } from '../features';
import { PetInfoDailog } from './PetInfoDailog';

/** Of what its skill does, in characters; words take more of them. */
const LONGEST = 24;
const LONGEST_IN_WORDS = 64;

/** Lets the player choose the pet that fights beside a line-up. */
export class PetSelectPanel extends Panel {
  static readonly instance = new PetSelectPanel();
  uiClass = view('zhengzhan/PetSelectPanel');
  override res = ['zhengzhan'];

  private curType = 0;
  private curFightPetID = 0;
  private petList: PET_BASE_INFO[] = [];
  private list!: RapidScrollView<PET_BASE_INFO>;

  /** Each line-up has one pet, so there is no second `index`. */
  showType(combatType: number, _index: number): void {
    this.curType = combatType;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelPets,
      { paddingTop: 2, paddingBottom: 2, spacingY: 11 },
      {
        ItemBg: ({ imgSearch }, pet: PET_BASE_INFO) =>
          void imgSearch.on(Event.CLICK, PetInfoDailog.instance, PetInfoDailog.instance.show, [pet]),
        ItemCell: ({ cell }, pet) => {
          cell.setType(GRID_TYPE2);
          cell.setItemData(pet);
          cell.on(Event.CLICK, PetInfoDailog.instance, PetInfoDailog.instance.show, [pet]);
        },
        ItemLabel: (row, { name, skill, lv, status }) => {
          row.txtName.text = name;
          row.txtSkill.text = `${skill.name}   Lv.${lv}`;
          const longest = LangManager.gap ? LONGEST_IN_WORDS : LONGEST;
          // With the limit at 24, a text of 30 characters keeps its first 24 and gets three dots;
          // one of exactly 24 stays whole.
          row.txtDesc.text = skill.desc.length > longest ? `${skill.desc.slice(0, longest)}...` : skill.desc;
          row.txtNoActive.visible = status !== 1;
        },
        ItemBtn: ({ btnFight, btnFightYet }, { petID, status }) => {
          const fights = petID === this.curFightPetID;
          btnFight.visible = status === 1 && !fights;
          btnFightYet.visible = status === 1 && fights;
          btnFight.on(Event.CLICK, this, this.choose, [petID]);
          btnFightYet.on(Event.CLICK, this, this.tellChosen);
        },
      },
    );
  }

  override onShow(): void {
    Msg.CG_PET_COMBAT_QUERY(this.curType, 1);
  }

  GC_PET_COMBAT_QUERY(
    combatType: number,
    _index: number,
    nowFightPetID: number,
    _nowHuanhuaID: number,
    list: PET_BASE_INFO[],
  ): void {
    // Drops an answer for a type the player has since left. `list` is made in `onFirst`, so `mark`
    // needs a dialog that has been opened.
    if (!this.inStage() || combatType !== this.curType) return;
    this.petList = list;
    this.mark(nowFightPetID);
  }

  GC_PET_COMBAT_SET(combatType: number, _index: number, petID: number): void {
    if (combatType !== this.curType) return;
    if (this.inStage()) {
      this.mark(petID);
      // Another one has come to lie under the finger: whoever taps twice has not chosen that.
      pointer.spendDoubleTap();
    }
    // Also when the player has closed the dialog right after his choice.
    const pet = this.petList.find(pet => pet.petID === petID);
    // Reached through `features` because the editor imports this module; importing it here would
    // close a circle.
    const { ZZTeamShapePanel: editor } = features;
    if (pet && editor?.inStage() && editor.curCombatType === combatType) editor.updateFightPet(String(pet.body), petID);
  }

  /** The one that fights comes first, those that sleep last. */
  private mark(fighting: number): void {
    this.curFightPetID = fighting;
    const rank = ({ petID, status }: PET_BASE_INFO) => (petID === fighting ? 2 : status);
    // Sorts `petList` in place, and equal ranks keep their order: from A (fighting), B, C, all
    // with status 1, choosing C gives C, A, B.
    this.list.updateView(
      this.petList.sort((a, b) => rank(b) - rank(a)),
      'top',
    );
  }

  private choose(petID: number): void {
    Msg.CG_PET_COMBAT_SET(this.curType, 1, petID);
  }

  private tellChosen(): void {
    CenterBroadcast.show(LangManager.getLang('该仙灵已上阵'));
  }
}

// Arrows instead of bare methods, so that `this` is the panel when they are called.
handle('PetHandler', {
  GC_PET_COMBAT_QUERY: (...fields) => PetSelectPanel.instance.GC_PET_COMBAT_QUERY(...fields),
  GC_PET_COMBAT_SET: (...fields) => PetSelectPanel.instance.GC_PET_COMBAT_SET(...fields),
});
