/*
 * Runs the tab of resonance: who the six strongest are, which seats are open, who sits there and
 * which seats rest. Server answers go into the fields and the map of seats, and the screen is
 * redrawn from them if it is on stage. A tap on a seat leads to one of three dialogs or a question
 * about the cooldown, and a tap on a locked one to the price of the next seat. The dialogs send
 * the requests, while the answers come back here and close them.
 */
import { Global, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, type Label, view } from '../../../engine';
import { type GONGMING_GRID_INFO, type HeroSimple, type ItemData, Msg } from '../../../net';
import {
  Alert,
  CenterBroadcast,
  countdown,
  GridType,
  Panel,
  type RapidScrollView,
  rapidList,
  type Slot,
  signals,
} from '../../../ui';
import { features } from '../../features';
import { ValhallaMainPanel } from '../ValhallaMainPanel';
import { ValhallaGMHeroPutOff } from './ValhallaGMHeroPutOff';
import { ValhallaGMHeroSelect } from './ValhallaGMHeroSelect';
import { ValhallaGMUnlockDialog } from './ValhallaGMUnlockDialog';

/** A seat that the player has, and until when it rests. */
interface Seat {
  /**
   * Counts from 1, as the server does.
   */
  index: number;
  /**
   * Null for an open seat that the server hasn't listed.
   */
  info: GONGMING_GRID_INFO | null;
  /**
   * In milliseconds of the local clock; 0 when it doesn't rest.
   */
  until: number;
}

/** The next that can be had, and those behind it. */
const NEXT = 1;
const LOCKED = 2;
/**
 * Plain numbers mark entries without a seat, so typeof tells them apart from real ones.
 */
type Entry = Seat | typeof NEXT | typeof LOCKED;

/** The tab of the hall where weaker heroes sit, who fight at the level of the strong ones. */
export class ValhallaGongmingPanel extends Panel {
  static readonly instance = new ValhallaGongmingPanel();
  uiClass = view('valhalla/ValhallaGongmingPanel');

  topSix: HeroSimple[] = [];
  private gmLv = 0;
  private gridNowCnt = 0;
  private gridMaxCnt = 0;
  private cleanCDYuanBao = 0;
  private readonly seats = new Map<number, Seat>();
  /** The seat that was tapped last. */
  curIdx = 0;
  /**
   * True from the request for a price until it arrives or the tab is hidden; a price that comes at
   * another time is dropped.
   */
  private isOpenAsk = false;
  private list!: RapidScrollView<Entry>;

  /** Those who sit already. */
  get ruzhuHeros(): HeroSimple[] {
    // Empty seats give an empty array, which flatMap drops.
    return [...this.seats.values()].flatMap(({ info }) => info?.gridHero[0] ?? []);
  }

  GC_VALHALLA_GONGMING_QUERY(
    topSix: HeroSimple[],
    gridNowCnt: number,
    gridMaxCnt: number,
    gmLv: number,
    gridList: GONGMING_GRID_INFO[],
    cleanCDYuanBao: number,
  ): void {
    this.gridNowCnt = gridNowCnt;
    this.gridMaxCnt = gridMaxCnt;
    this.gmLv = gmLv;
    this.cleanCDYuanBao = cleanCDYuanBao;
    // Sorts a copy by level, so the order of the places on screen doesn't depend on the message.
    this.topSix = topSix.toSorted((a, b) => b.lv - a.lv);
    // The list replaces what was known; without clearing, seats it no longer names would stay.
    this.seats.clear();
    for (const info of gridList) this.keep(info);
    if (this.inStage()) this.draw();
  }

  GC_VALHALLA_GONGMING_UNLOCK_QUERY(_buyCnt: number, item: ItemData, zuanshi: number): void {
    if (!this.isOpenAsk) return;
    this.isOpenAsk = false;
    ValhallaGMUnlockDialog.instance.show(item, zuanshi);
  }

  GC_VALHALLA_GONGMING_UNLOCK_DO(gridNowCnt: number, gridMaxCnt: number): void {
    this.gridNowCnt = gridNowCnt;
    this.gridMaxCnt = gridMaxCnt;
    if (this.inStage()) this.drawSeats();
    ValhallaGMUnlockDialog.instance.close();
  }

  GC_VALHALLA_GONGMING_PUTON_HERO(_heroID: number, _heroIndex: number, _gridIndex: number, info: GONGMING_GRID_INFO): void {
    this.change(info);
    ValhallaGMHeroSelect.instance.close();
  }

  GC_VALHALLA_GONGMING_PUTOFF_HERO(_heroID: number, _heroIndex: number, _gridIndex: number, info: GONGMING_GRID_INFO): void {
    this.change(info);
    ValhallaGMHeroPutOff.instance.close();
    if (this.inStage()) CenterBroadcast.show(LangManager.getLang('卸除成功'));
  }

  GC_VALHALLA_GONGMING_CLEAN_CD(_gridIndex: number, info: GONGMING_GRID_INFO): void {
    this.change(info);
  }

  /** The next seat is marked while it can be had. */
  updateRed(): void {
    if (this.inStage()) this.drawSeats();
  }

  onAdd(): void {
    this.isOpenAsk = true;
    ValhallaGMUnlockDialog.instance.request(() => Msg.CG_VALHALLA_GONGMING_UNLOCK_QUERY());
  }

  override onFirst(): void {
    this.ui.btnAdd.on(Event.CLICK, this, this.onAdd);
    this.list = rapidList(
      this.ui.panelSeats,
      { spacingX: 11, spacingY: 8 },
      {
        ItemBg: ({ hero }, entry: Entry) => {
          hero.setType(GridType.HERO2);
          this.drawSeat(hero, entry);
          // Carries the entry itself, so the tap acts on what was drawn in this cell.
          hero.on(Event.CLICK, this, this.tapSeat, [entry]);
        },
        ItemLabel: ({ txtState }, entry: Entry) => this.writeState(txtState, entry),
      },
    );
  }

  override onShow(): void {
    Msg.CG_VALHALLA_GONGMING_QUERY();
    // Draws what is already known without waiting; the answer draws again.
    this.draw();
  }

  override onHide(): void {
    // A price that is still on its way would open its dialog over another screen.
    this.isOpenAsk = false;
  }

  private keep(info: GONGMING_GRID_INFO): void {
    // Turns the seconds left into a fixed moment: 30 becomes now plus 30000. Later redraws then go
    // on counting instead of starting over.
    this.seats.set(info.index, { index: info.index, info, until: info.cd > 0 ? Date.now() + info.cd * 1000 : 0 });
  }

  private change(info: GONGMING_GRID_INFO): void {
    this.keep(info);
    if (this.inStage()) this.drawSeats();
  }

  private draw(): void {
    const { ui, topSix } = this;
    ui.txtGmLv.text = `Lv.${this.gmLv}`;
    for (const place of [1, 2, 3, 4, 5, 6] as const) {
      const hero = topSix[place - 1];
      ui[`role${place}`].body = hero?.body ?? '';
      ui[`badge${place}`].visible = hero !== undefined;
      // With fewer than six heroes this would read as undefined, but the badge around it is hidden
      // then.
      ui[`txtLv${place}`].text = `Lv.${hero?.lv}`;
    }
    this.drawSeats('top');
  }

  /**
   * Without an argument no scroll position is passed, so a change to one seat isn't treated like a
   * fresh drawing from the top.
   */
  private drawSeats(scroll?: 'top'): void {
    const { gridNowCnt, gridMaxCnt, seats } = this;
    this.ui.txtNow.text = gridNowCnt;
    this.ui.txtMax.text = `/${gridMaxCnt}`;
    this.ui.btnAdd.visible = gridNowCnt < gridMaxCnt;
    // With 12 of 15 seats open, entries 0 to 11 are seats, 12 is the next to be had, and 13 and 14
    // are locked. An open seat that isn't in the map gets an empty stand-by entry with its number.
    const entries = Array.from({ length: gridMaxCnt }, (_, i): Entry => {
      const seat = seats.get(i + 1);
      if (seat || i < gridNowCnt) return seat ?? { index: i + 1, info: null, until: 0 };
      return i === gridNowCnt ? NEXT : LOCKED;
    });
    this.list.updateView(entries, scroll);
  }

  private drawSeat(cell: Slot, entry: Entry): void {
    const isWanted = entry === NEXT && ValhallaMainPanel.instance.isRed(ValhallaMainPanel.GONGMING);
    if (typeof entry === 'number') cell.setSlot(null, { locked: true, dot: isWanted });
    else {
      const hero = entry.info?.gridHero[0];
      const isResting = entry.until > Date.now();
      // The dot marks a seat that can take a hero now, so a resting one gets the hint picture
      // instead.
      cell.setSlot(hero, { dot: !hero && !isResting, ...(isResting && { hint: 'res/image/com/valhalla/resting.png' }) });
    }
    Utils.setShake(cell, isWanted);
  }

  private writeState(label: Label, entry: Entry): void {
    const seat = typeof entry === 'number' ? null : entry;
    const hero = seat?.info?.gridHero[0];
    // A seated hero whose level differs from the resonance level is labelled as having reached his
    // highest.
    const over = hero && hero.lv !== this.gmLv ? '最高等级' : '';
    // A seated hero passes 0 in place of a moment, so no cooldown is counted for him.
    countdown(label, hero ? 0 : (seat?.until ?? 0), {
      over,
      words: '冷却中\n{1}',
      format: Utils.toClockHMS,
      // Asks for everything again when the rest is over, which also redraws the cell with its dot.
      end: () => Msg.CG_VALHALLA_GONGMING_QUERY(),
    });
  }

  private tapSeat(entry: Entry): void {
    MySoundManager.playUISound('click');
    if (typeof entry === 'number') {
      this.onAdd();
      return;
    }
    // Must be set before the branches below: the choice of a hero and the clearing of a cooldown
    // both read it when they send.
    this.curIdx = entry.index;
    // A seated hero comes first, whatever the cooldown says; just an empty seat is tested for
    // rest.
    if (entry.info?.gridHero.length) ValhallaGMHeroPutOff.instance.show(entry.info);
    else if (entry.until > Date.now()) this.askToClean();
    else ValhallaGMHeroSelect.instance.open();
  }

  private askToClean(): void {
    const words = Global.isTessaly() ? '是否花费{1}钻石清除冷却时间？' : '是否花费{1}元宝清除冷却时间？';
    const price = Utils.font(this.cleanCDYuanBao, signals().good, 26);
    Alert.show(LangManager.getLangArg(words, [price]), answer => {
      // Nothing is sent unless the player confirms; the seat then comes back through
      // GC_VALHALLA_GONGMING_CLEAN_CD.
      if (answer === Alert.CONFIRM) Msg.CG_VALHALLA_GONGMING_CLEAN_CD(this.curIdx);
    });
  }
}

declare global {
  interface Features {
    ValhallaGongmingPanel: ValhallaGongmingPanel;
  }
}

// Has to be set before the choice of a hero opens, as that dialog finds the panel here.
features.ValhallaGongmingPanel = ValhallaGongmingPanel.instance;
