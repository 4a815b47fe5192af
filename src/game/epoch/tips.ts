/*
 * Shows small dialogs on what a rank brings. Most are given a configuration row, which show keeps
 * and onShow reads; the list dialogs also take a string of numbers out of it and look each one up
 * in a table of their own. A subclass says only where the numbers stand, which table they point
 * into and how a cell is filled. The dialog on attributes needs no row: it compares the present
 * rank with the next.
 */
import { ConfigManager, LangManager, type Row, Utils } from '../../core';
import { Handler, type Label, type Picture, type Sprite, view } from '../../engine';
import { type Figure, Panel } from '../../ui';
import { EpochData } from './EpochData';
import { grantsOf, rankOf } from './rank';

/** A small dialog about something that a rank opens. It lies over what is shown without darkening it. */
abstract class TipPanel extends Panel {
  protected row: Row = [];

  /**
   * The row must be stored before opening, since onShow reads it. Leaving it out suits only a
   * dialog that does not use the row.
   */
  show(row: Row = []): void {
    this.row = row;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0, 0);
  }
}

/**
 * The helpers below cast away the null, so each layout's cell must have the children that its fill
 * asks for.
 */
type Cell = Sprite & { childNamed(name: string): Sprite | null };

const write = (cell: Cell, text: string) => {
  (cell.childNamed('txtName') as Label).text = LangManager.getLang(text);
};
const draw = (cell: Cell, path: string) => Utils.loadImage(cell.childNamed('imgIcon') as Picture, path);
const place = (cell: Cell, body: string) => {
  (cell.childNamed('boxAni') as Figure).body = body;
};

/** One that lists what opens, by the numbers that the row names. */
abstract class ListTipPanel extends TipPanel {
  /**
   * Where the numbers stand in the row: 7 and 'newTech' read row[7].newTech.
   */
  protected abstract readonly ids: readonly [cell: number, name: string];
  protected abstract readonly table: readonly any[][];
  protected abstract fill(cell: Cell, entry: any[]): void;

  override onFirst(): void {
    super.onFirst();
    const { list } = this.parts;
    list.renderHandler = new Handler(this, (cell: Cell, i: number) => {
      // The numbers count from 1, so '3' is the entry at index 2. For a number without an entry
      // the cell is left as it is.
      const entry = this.table[Number(list.array[i]) - 1];
      if (entry) this.fill(cell, entry);
    });
  }

  override onShow(): void {
    const { txtTitle, txtDesc, list } = this.parts;
    txtTitle.text = LangManager.getLang(this.row[5].desc);
    txtDesc.text = LangManager.getLang(this.row[6].content);
    const [cell, name] = this.ids;
    // The numbers come as one text: '3,5' becomes two strings, which the handler above turns into
    // numbers.
    list.array = this.row[cell][name].split(',');
  }

  /**
   * All list dialogs are treated as if they had the layout of the first one, so each layout needs
   * txtTitle, txtDesc and list under these names.
   */
  private get parts() {
    return this.ui as unknown as InstanceType<typeof TechView>;
  }
}

/**
 * Must stand above the next class: its static instance is made as soon as the class is defined and
 * reads this constant then.
 */
const TechView = view('promotion/PromotionTechTipPanel');

export class PromotionTechTipPanel extends ListTipPanel {
  static readonly instance = new PromotionTechTipPanel();
  uiClass = TechView;
  protected readonly ids = [7, 'newTech'] as const;

  /**
   * A getter, because the instance is made while the module loads; this way the list is looked up
   * when cells are drawn.
   */
  protected get table(): readonly any[][] {
    return ConfigManager.businessTechList;
  }

  protected fill(cell: Cell, entry: any[]): void {
    draw(cell, `res/image/com/tech/icon/${entry[4]}.png`);
    write(cell, entry[3]);
  }
}

export class PromotionPeopleTipPanel extends ListTipPanel {
  static readonly instance = new PromotionPeopleTipPanel();
  uiClass = view('promotion/PromotionPeopleTipPanel');
  protected readonly ids = [8, 'newPop'] as const;

  protected get table(): readonly any[][] {
    return ConfigManager.popList;
  }

  protected fill(cell: Cell, entry: any[]): void {
    place(cell, `build/people/${entry[3].icon}`);
    write(cell, entry[4].name);
  }
}

export class PromotionBuildTipPanel extends ListTipPanel {
  static readonly instance = new PromotionBuildTipPanel();
  uiClass = view('promotion/PromotionBuildTipPanel');
  protected readonly ids = [9, 'newBuild'] as const;

  protected get table(): readonly any[][] {
    return ConfigManager.buildList;
  }

  protected fill(cell: Cell, entry: any[]): void {
    draw(cell, `res/image/com/build/buildIcon/${entry[6].body}.png`);
    write(cell, entry[5].bodyName);
  }
}

export class PromotionArmyTipPanel extends ListTipPanel {
  static readonly instance = new PromotionArmyTipPanel();
  uiClass = view('promotion/PromotionArmyTipPanel');
  /**
   * The key is spelt as the row has it and must stay so.
   */
  protected readonly ids = [10, 'newAmry'] as const;

  protected get table(): readonly any[][] {
    return ConfigManager.armyList;
  }

  protected fill(cell: Cell, entry: any[]): void {
    // The icon is used as the whole body here, without the folder that the people need.
    place(cell, entry[2].icon);
    write(cell, entry[1].name);
  }
}

export class PromotionPlayTipPanel extends TipPanel {
  static readonly instance = new PromotionPlayTipPanel();
  uiClass = view('promotion/PromotionPlayTipPanel');

  override onShow(): void {
    this.ui.txtNeed.text = LangManager.getLang(this.row[5].desc);
    this.ui.txtDesc.text = LangManager.getLang(this.row[6].content);
  }
}

/** What the next rank raises. */
export class PromotionAttrTipPanel extends TipPanel {
  static readonly instance = new PromotionAttrTipPanel();
  uiClass = view('promotion/PromotionAttrTipPanel');

  override onShow(): void {
    const { ui } = this;
    const rank = rankOf(EpochData.curEpoch);
    // Undefined at the last rank. Then txtTop appears and the new column repeats the old values.
    const next = rankOf(EpochData.curEpoch + 1);
    ui.txtTop.visible = !next;
    const after = next && grantsOf(next);
    // Both ranks list their grants in the same order, so one index serves for both; the first goes
    // to item1. The layout needs as many items as there are grants.
    (rank ? grantsOf(rank) : []).forEach(([name, value], i) => {
      const row = ui[`item${(i + 1) as 1}`];
      const label = (part: string) => row.childNamed(part) as Label;
      label('txtAttrName').text = LangManager.getLang(name);
      label('txtAttrOld').text = value;
      label('txtAttrNew').text = after?.[i][1] ?? value;
    });
  }
}
