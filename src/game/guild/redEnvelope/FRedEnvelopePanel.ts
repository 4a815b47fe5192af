/*
 * Shows two lists behind two tabs, envelopes to grab and envelopes to send, and hands the server's
 * messages about envelopes to the screens concerned. Opening the panel and changing the tab both
 * end in `onTab`, which empties the lists and asks for the one shown; the answer comes in through
 * the `handle` table, is sorted and drawn. Later messages change the state of one entry and draw
 * its list again. A tap on an envelope leads on to `RedEnvelopeDescPanel`, whose request takes the
 * share, while sending is asked for here.
 */
import { HelpDefine, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, handle, type ItemData, Msg, Pages, type RedBagSendListNet, type UnionRedBagNet } from '../../../net';
import { CommonHelpPanel, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import { NewRedBagPanel } from './NewRedBagPanel';
import { RedEnvelopeDescPanel } from './RedEnvelopeDescPanel';

/**
 * States of the envelopes to grab. `byOffer` sorts by these numbers, so OPEN has to stay below
 * TAKEN.
 */
const NOT_OFFERED = 0;
const OPEN = 1;
const TAKEN = 2;
/** Of those that the player can send. A free one can be sent again. */
const NOT_YET = 0;
const READY = 1;
const SENT = 2;
const AGAIN = 5;

const pictureOf = ({ id }: ItemData) => `res/image/com/equipment/${id}.png`;

/** Envelopes with money: those of the other members, and those that the player can send. */
export class FRedEnvelopePanel extends Panel {
  /**
   * Both double as indexes of the tabs. They must stand above `instance`: statics are set from top
   * to bottom, and the field `type` reads GRAB while the instance is being made.
   */
  static readonly GRAB = 0;
  static readonly YUANBAO = 1;
  static readonly instance = new FRedEnvelopePanel();
  uiClass = view('familyRed/FRedEnvelopePanel');

  private type = FRedEnvelopePanel.GRAB;
  private readonly pages = new Pages<UnionRedBagNet>();
  private redBag: UnionRedBagNet[] = [];
  private yuanbaoList: RedBagSendListNet[] = [];
  private grabs!: RapidScrollView<UnionRedBagNet>;
  private sends!: RapidScrollView<RedBagSendListNet>;

  show(type = FRedEnvelopePanel.GRAB): void {
    this.type = type;
    this.open();
  }

  GC_UNION_REDBAG_QUERY(part: readonly UnionRedBagNet[], isEnd: number): void {
    if (!this.inStage()) return;
    // The list can come in parts; nothing is drawn until `add` hands out the whole.
    const all = this.pages.add(part, isEnd);
    if (!all) return;
    this.redBag = all.filter(({ state }) => state !== NOT_OFFERED).sort(byOffer);
    this.grabs.updateView(this.redBag, 'top');
  }

  GC_UNION_REDBAG_GET(id: number): void {
    const envelope = this.redBag.find(each => each.id === id);
    if (!this.inStage() || !envelope) return;
    envelope.state = TAKEN;
    // The taken one moves behind those still open: of the states 1, 1, 1 the first becomes 2, and
    // sorting puts it last.
    this.grabs.updateView(this.redBag.sort(byOffer));
  }

  GC_UNION_REDBAG_SEND_NORMAL_QUERY(list: readonly RedBagSendListNet[]): void {
    if (!this.inStage()) return;
    // Free ones have an empty `needItem` and so come first, then the number decides: numbers 1, 2,
    // 3 with 0, 1, 0 prices stand as 1, 3, 2. It sorts a copy, as the list is readonly.
    this.yuanbaoList = [...list].sort((a, b) => a.needItem.length - b.needItem.length || a.redBag.sendRedID - b.redBag.sendRedID);
    this.sends.updateView(this.yuanbaoList, 'top');
  }

  GC_UNION_REDBAG_SEND_DO(sendRedID: number, state: number): void {
    const entry = this.yuanbaoList.find(({ redBag }) => redBag.sendRedID === sendRedID);
    if (!this.inStage() || !entry) return;
    entry.redBag.state = state;
    this.sends.updateView(this.yuanbaoList);
  }

  /** There is a new one. */
  GC_UNION_REDBAG_NEW(): void {
    // Asks again for the whole list of the tab that is shown, so the new envelope itself is not
    // needed here.
    if (this.inStage()) this.onTab(this.ui.btnType.selectedIndex);
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_104));
    ui.btnType.selectHandler = new Handler(this, this.onTab);
    this.grabs = this.makeGrabs();
    this.sends = this.makeSends();
  }

  private makeGrabs(): RapidScrollView<UnionRedBagNet> {
    // The keys are the layers named in the scene's template; each function gets the elements of
    // its layer and the entry to show.
    return rapidList(
      this.ui.panelGrab,
      { spacingX: 10, spacingY: 10 },
      {
        ItemBg: ({ imgBg }, { id, state }: UnionRedBagNet) => {
          imgBg.skin = `res/image/com/familyRed/${state === OPEN ? 'gh_frame_hb2' : 'gh_frame_hb3'}.png`;
          imgBg.on(Event.CLICK, this, this.look, [id]);
        },
        ItemIcon: ({ cell }, { redBagItem, state }) => {
          cell.setItemData(redBagItem);
          // A taken one has its icon higher up, which leaves room for `btnSee` at y 190.
          cell.y = state === OPEN ? 118 : 70;
        },
        ItemText: ({ txtName, txtHint }, { roleBase: { name, svrName }, state }) => {
          txtName.text = Utils.nickConvert(name, svrName);
          txtName.color = state === OPEN ? '#fff7c1' : '#6a5853';
          txtHint.visible = state === OPEN;
        },
        ItemButton: ({ btnSee }, { id, state }) => {
          btnSee.visible = state !== OPEN;
          btnSee.on(Event.CLICK, this, this.look, [id]);
        },
      },
    );
  }

  private makeSends(): RapidScrollView<RedBagSendListNet> {
    return rapidList(
      this.ui.panelSend,
      { spacingY: 10 },
      {
        ItemIcon: ({ cell, imgGift }, { redBag: { redItem, sendItem } }: RedBagSendListNet) => {
          cell.setItemData(redItem);
          imgGift.visible = sendItem.length > 0;
          if (imgGift.visible) imgGift.skin = pictureOf(sendItem[0]);
        },
        ItemText: ({ txtName, txtDesc, txtCnt, txtGift }, { redBag: { name, desc, totalRedCnt, sendItem } }) => {
          txtName.text = name;
          txtDesc.text = desc;
          txtCnt.text = LangManager.getLang('发放红包个数：') + totalRedCnt;
          txtGift.text = sendItem[0]?.cnt ?? '';
        },
        ItemButton: ({ btnSend, imgPrice, txtPrice }, { needItem: [price], redBag: { sendRedID, state } }) => {
          // Whether it still looks like an offer, which is not the same as being enabled. NOT_YET
          // with a price shows the price on a disabled button; SENT shows '已发送', gray and
          // disabled; AGAIN without a price shows '发红包' and can be tapped.
          const isOpen = state === NOT_YET || state === READY || (!price && state === AGAIN);
          btnSend.label = !isOpen ? '已发送' : price ? '' : '发红包';
          btnSend.disabled = state === NOT_YET || state === SENT;
          btnSend.gray = !isOpen;
          imgPrice.visible = txtPrice.visible = isOpen && price !== undefined;
          if (imgPrice.visible) {
            imgPrice.skin = pictureOf(price);
            txtPrice.text = price.cnt;
          }
          btnSend.on(Event.CLICK, this, this.send, [sendRedID]);
        },
      },
    );
  }

  override onShow(): void {
    const { btnType } = this.ui;
    // `onTab` is otherwise called by the tab when its index changes. If the wanted tab is already
    // selected, it is called here, so that each opening asks for a fresh list.
    if (btnType.selectedIndex === this.type) this.onTab(this.type);
    else btnType.selectedIndex = this.type;
  }

  /** What the player has sent can be sent again. */
  protected override onNewDay(): void {
    Msg.CG_UNION_REDBAG_SEND_NORMAL_QUERY();
  }

  private onTab(index: number): void {
    const { ui } = this;
    const isGrab = index === FRedEnvelopePanel.GRAB;
    ui.boxGrab.visible = isGrab;
    ui.boxSend.visible = !isGrab;
    // Emptied before asking: parts of an unfinished answer would otherwise mix with the new one,
    // and messages about single entries find nothing to change until the new list is there.
    this.redBag = [];
    this.yuanbaoList = [];
    this.pages.clear();
    if (isGrab) Msg.CG_UNION_REDBAG_QUERY();
    else Msg.CG_UNION_REDBAG_SEND_NORMAL_QUERY();
  }

  private look(id: number): void {
    MySoundManager.playUISound('click');
    RedEnvelopeDescPanel.instance.show(id);
  }

  private send(sendRedID: number): void {
    MySoundManager.playUISound('click');
    // Nothing changes on the screen yet; the button follows once the answer brings the new state.
    askOnce('GC_UNION_REDBAG_SEND_DO', () => Msg.CG_UNION_REDBAG_SEND_DO(sendRedID));
  }
}

/** What can still be grabbed stands first, the best on top. */
const byOffer = (a: UnionRedBagNet, b: UnionRedBagNet) => a.state - b.state || b.redBagType - a.redBagType || a.id - b.id;

const screen = FRedEnvelopePanel.instance;

handle('UnionHandler', {
  GC_UNION_REDBAG_QUERY: (part, isEnd) => screen.GC_UNION_REDBAG_QUERY(part, isEnd),
  GC_UNION_REDBAG_GET: id => screen.GC_UNION_REDBAG_GET(id),
  GC_UNION_REDBAG_SEND_NORMAL_QUERY: list => screen.GC_UNION_REDBAG_SEND_NORMAL_QUERY(list),
  GC_UNION_REDBAG_SEND_DO: (id, state) => screen.GC_UNION_REDBAG_SEND_DO(id, state),

  GC_UNION_REDBAG_NEW(envelope): void {
    NewRedBagPanel.instance.GC_UNION_REDBAG_NEW(envelope);
    screen.GC_UNION_REDBAG_NEW();
  },

  GC_UNION_REDBAG_CHECK(envelope, counts, grabs): void {
    RedEnvelopeDescPanel.instance.GC_UNION_REDBAG_CHECK(envelope, counts, grabs);
    // One that has been looked into need not shake any longer: if it is the first in line there,
    // the next takes its place.
    NewRedBagPanel.instance.GC_UNION_REDBAG_CHECK(envelope.id);
  },
});

declare global {
  interface Features {
    FRedEnvelopePanel: FRedEnvelopePanel;
  }
}

// `features` lets other screens reach this one by name without importing it.
features.FRedEnvelopePanel = screen;
