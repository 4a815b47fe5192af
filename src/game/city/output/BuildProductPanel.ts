/*
 * Shows the city's economic goods that are in stock, lowest id first, below their total worth. The
 * list is built anew at each opening and at each product event while the dialog is on stage.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../../core';
import { Handler, view } from '../../../engine';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { ProductManager } from '../ProductManager';
import '../widgets/BuildProductItem';
import type { BuildProductItem } from '../widgets/BuildProductItem';

/** A product of the economy. */
const ECONOMY = 1;

/** All that the city makes, and what it is worth. */
export class BuildProductPanel extends Panel {
  static readonly instance = new BuildProductPanel();
  uiClass = view('build/BuildProductPanel');

  override onFirst(): void {
    this.setDialog();
    const { list } = this.ui;
    list.renderHandler = new Handler(this, (row: BuildProductItem, i: number) => row.setData(list.array[i]));
    GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.update);
  }

  override onShow(): void {
    this.update();
  }

  private update(): void {
    // The listener is set once and stays while the dialog is closed. What is skipped here is
    // caught up by onShow.
    if (!this.inStage()) return;
    this.ui.txtTotal.text = LangManager.getLangArg('经济总产值:{1}', [Utils.formatNumber(ProductManager.getTotalWorth())]);
    // The filter makes a new array, so sorting leaves the manager's own list as it was.
    this.ui.list.array = ProductManager.productDataList
      .filter(({ type, num }) => type === ECONOMY && num > 0)
      .sort((a, b) => a.id - b.id);
  }
}

declare global {
  interface Features {
    BuildProductPanel: BuildProductPanel;
  }
}

features.BuildProductPanel = BuildProductPanel.instance;
