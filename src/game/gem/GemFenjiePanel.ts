/*
 * Asks how many gems to break down and shows what they yield. show keeps the gem and opens the
 * panel, onShow asks the server for the yield of one gem, and the reply fills the grid and enables
 * the button. Each move of the stepper then multiplies the yield on the client.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { type GridData, GridType, Panel } from '../../ui';
import { features } from '../features';

/** Breaks down as many gems of one kind as the player likes. */
export class GemFenjiePanel extends Panel {
  static readonly instance = new GemFenjiePanel();
  uiClass = view('smithy/GemFenjiePanel');

  private gem!: Pick<GridData, 'id' | 'cnt' | 'name'>;
  /** What the player gets for each gem. */
  private backItems: readonly ItemData[] = [];

  show(gem: Pick<GridData, 'id' | 'cnt' | 'name'>): void {
    const { id, cnt, name } = gem;
    this.gem = { id, cnt, name };
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { linegrid, numdrag, btnReset } = this.ui;
    linegrid.setCenterX(linegrid.width / 2);
    linegrid.setGridType(GridType.ITEM1);
    numdrag.change = () => this.showCounts();
    btnReset.on(Event.CLICK, this, this.breakDown);
  }

  override onShow(): void {
    const { id, cnt, name } = this.gem;
    // Drops the yield of the gem shown before, so a change of the count finds nothing to multiply
    // until the reply is there.
    this.backItems = [];
    this.ui.linegrid.setDatas();
    this.ui.btnReset.disabled = true;
    Msg.CG_LIANBAO_GEM_FENJIE_QUERY(id);
    this.ui.numdrag.setMaxCount(cnt);
    this.ui.numdrag.setCount(1);
    this.ui.txtDesc.text = LangManager.getLangArg('分解 {1} 可获得以下资源，是否确定分解？', [LangManager.getLang(name)]);
  }

  GC_LIANBAO_GEM_FENJIE_QUERY(itemID: number, fenjieList: readonly ItemData[]): void {
    // A reply may come after the panel was closed or opened for another gem; it is dropped then.
    if (!this.inStage() || itemID !== this.gem.id) return;
    this.backItems = fenjieList;
    this.ui.linegrid.setDatas(fenjieList);
    this.ui.btnReset.disabled = false;
    this.showCounts();
  }

  private showCounts(): void {
    const { linegrid, numdrag } = this.ui;
    // The yield is kept per gem: an item with cnt 3 shows 12 when four gems are chosen.
    this.backItems.forEach(({ cnt }, i) => {
      const [, , , label] = linegrid.getItemListByIndex(i);
      label?.setCount(cnt * numdrag.getCount());
    });
  }

  private breakDown(): void {
    this.close();
    Msg.CG_LIANBAO_GEM_FENJIE_DO(this.gem.id, this.ui.numdrag.getCount());
  }
}

declare global {
  interface Features {
    GemFenjiePanel: GemFenjiePanel;
  }
}

features.GemFenjiePanel = GemFenjiePanel.instance;
