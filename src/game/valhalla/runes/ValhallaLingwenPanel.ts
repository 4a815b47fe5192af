/*
 * Shows the levels of all six runes and the state of their master, as a tab that a hub opens. The
 * hub calls ask, which sends two queries; the answer with the list decides whether the tab is
 * entered or refused. Both answers are stored even while the panel is off stage, and onShow draws
 * whatever has arrived. Clicking a seal asks for the detail of that rune on behalf of the detail
 * dialog.
 */
import { Global, LangManager, MySoundManager, RoleSystemId, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, type CampRune, Msg } from '../../../net';
import { attrLines, Panel, signals, type TabHub } from '../../../ui';
import { features } from '../../features';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { ValHallaLingwenDetailDialog } from './ValHallaLingwenDetailDialog';

const camps = [1, 2, 3, 4, 5, 6] as const;

interface Master {
  masterLv: number;
  isMax: number;
  /** The level that all runes need for its next stage. */
  nextLingWenLv: number;
  attrsNow: readonly Attr[];
  attrsNext: readonly Attr[];
}

/** The runes of the six camps: a tab of the hall, and of the divine weapons. */
export class ValhallaLingwenPanel extends Panel {
  static readonly instance = new ValhallaLingwenPanel();
  uiClass = view('valhalla/ValhallaLingwenPanel');

  private list: readonly CampRune[] = [];
  /**
   * Null until the first master answer; drawMaster hides the sheet until then.
   */
  private master: Master | null = null;
  /** Where the tab was chosen last. */
  private host: { hub: TabHub; tab: number } | null = null;

  /** A hub calls this when the tab of the runes is chosen. The answer enters the tab, or refuses it. */
  ask(hub: TabHub, tab: number): void {
    // Stored before the queries go out, because the list's answer reads it to know which tab to
    // enter or refuse.
    this.host = { hub, tab };
    Msg.CG_VALHALLA_LINGWEN_BASE_QUERY();
    Msg.CG_VALHALLA_LINGWEN_MASTER_QUERY();
  }

  GC_VALHALLA_LINGWEN_BASE_QUERY(list: CampRune[], _masterLv: number, isOpen: number): void {
    this.list = list;
    // On stage the answer is just a refresh, for example after a breakthrough. Off stage it
    // settles the hub's question by isOpen.
    if (this.inStage()) this.drawCamps();
    else if (isOpen) this.host?.hub.enter(this.host.tab);
    else if (this.host) {
      RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID10045, true, false);
      this.host.hub.refuse(this.host.tab);
    }
  }

  GC_VALHALLA_LINGWEN_MASTER_QUERY(
    masterLv: number,
    isMax: number,
    nextLingWenLv: number,
    attrsNow: Attr[],
    attrsNext: Attr[],
  ): void {
    this.master = { masterLv, isMax, nextLingWenLv, attrsNow, attrsNext };
    if (this.inStage()) this.drawMaster();
  }

  override onFirst(): void {
    for (const camp of camps) this.ui[`boxCamp${camp}`].on(Event.CLICK, this, this.openRune, [camp]);
  }

  override onShow(): void {
    this.drawCamps();
    this.drawMaster();
  }

  private drawCamps(): void {
    // The cast only satisfies the type of the key. At run time the real id is used, so camp 4
    // writes to txtCampLv4.
    for (const { campID, lv } of this.list) this.ui[`txtCampLv${campID as 1}`].text = LangManager.getLangArg('{1}级', [lv]);
  }

  private drawMaster(): void {
    const { ui, master } = this;
    ui.boxMaster.visible = master !== null;
    if (!master) return;
    const { masterLv, isMax, nextLingWenLv, attrsNow, attrsNext } = master;
    const level = (lv: number) => LangManager.getLangArg(Global.isTessaly() ? '起源大师{1}级' : '{1}级', [lv]);
    ui.txtLv.text = level(masterLv);
    ui.txtNextLv.text = level(masterLv + 1);
    // At the last stage there is no next level, so the number written above is hidden along with
    // the arrow.
    ui.imgArrow.visible = ui.txtNextLv.visible = !isMax;
    ui.attrs.setLines(attrLines(attrsNow, isMax ? [] : attrsNext, 'next'));
    const need = isMax ? LangManager.getLang('已满级') : LangManager.getLangArg('{1}级', [nextLingWenLv]);
    ui.txtNeed.innerHTML = LangManager.getLang('下一阶段大师需要等级:') + Utils.font(need, signals()[isMax ? 'good' : 'bad'], 24);
  }

  private openRune(camp: number): void {
    // Relies on the list being in camp order from 1, as the server builds it. Before the list
    // arrives there is no rune, and the click does nothing.
    const rune = this.list[camp - 1];
    if (!rune) return;
    MySoundManager.playUISound('click');
    ValHallaLingwenDetailDialog.instance.request(() => Msg.CG_VALHALLA_LINGWEN_DETAIL_QUERY(rune.campID));
  }
}

declare global {
  interface Features {
    ValhallaLingwenPanel: ValhallaLingwenPanel;
  }
}

// Runs when the module is loaded, so the panel is found in features only after something has
// imported it. The declaration above gives the entry its type.
features.ValhallaLingwenPanel = ValhallaLingwenPanel.instance;
