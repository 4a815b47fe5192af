/*
 * Draws one advisor with his portrait, post, stars and up to four bonuses. It is filled either
 * from a live advisor sent by the server or from a row of the table; both are brought into one
 * common shape, from which a single method sets the parts. The class registers itself as a scene
 * node, so panels that use the box import this module for that effect.
 */
import { LangManager } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { AdvisorNet } from '../../../net';
import { Grid, Widget } from '../../../ui';
import { cityLine, classOf, heroLine, type Line, linesOf, postOf, staffOf } from '../looks';

/**
 * These numbers are the endings of part names such as cell1 or star5, so they must match the scene
 * and count from 1.
 */
const lines = [1, 2, 3, 4] as const;
const stars = [1, 2, 3, 4, 5] as const;

interface Shown {
  title: string;
  name: string;
  colour: string;
  body: string;
  frame: string | number;
  place: number;
  /**
   * Missing for somebody from the table: without stars none is lit, and without a level its text
   * stays empty.
   */
  stars?: number;
  lv?: number;
  lines: Line[];
}

/** Somebody who wants a seat, or has one, and what he improves. */
export class AdvisorBox extends view('consultant/AdvisorBox', Widget) {
  constructor() {
    super();
    for (const line of lines) this[`cell${line}`].setType(Grid.GRID_TYPE1);
  }

  /** `isCompared` tells his level, and has the colour of his class around him. */
  showAdvisor(advisor: AdvisorNet, isCompared: boolean): void {
    const { name: title, colour, stars, picture } = classOf(advisor);
    const { name, body, place, lv, quality } = advisor;
    this.draw({
      title,
      name,
      colour,
      body,
      place,
      stars,
      frame: isCompared ? picture : quality,
      lv: isCompared ? lv : undefined,
      lines: linesOf(advisor, isCompared),
    });
  }

  /** One of the table, of whom only this is known. */
  showStaff(id: number): void {
    // The row's title, name, colour, body and place pass through under their own names; its
    // quality becomes the frame.
    const { city, heroes, quality, ...staff } = staffOf(id);
    this.draw({ ...staff, frame: quality, lines: [...city.map(cityLine), ...heroes.map(heroLine)] });
  }

  private draw(shown: Shown): void {
    this.txtName.text = `[${LangManager.getLang(shown.title)}] ${LangManager.getLang(shown.name)}`;
    this.txtName.color = shown.colour;
    this.imgBg.skin = `res/image/com/consultant/gw_bg${shown.frame}.png`;
    this.imgHead.skin = `res/image/com/consultant/head/${shown.body}.png`;
    this.txtPlace.text = postOf(shown.place);
    this.txtLv.text = shown.lv === undefined ? '' : LangManager.getLangArg('{1}级', [shown.lv]);
    // With 3 stars, the first three show and the last two are hidden.
    for (const star of stars) this[`star${star}`].visible = star <= (shown.stars ?? 0);
    // Rows beyond the list get undefined and are hidden: two bonuses leave rows 3 and 4 out. A
    // fifth bonus has no row.
    for (const line of lines) this.showLine(line, shown.lines[line - 1]);
  }

  private showLine(index: (typeof lines)[number], line: Line | undefined): void {
    this[`boxAttr${index}`].visible = line !== undefined;
    if (!line) return;
    this[`txtAttr${index}`].text = line.text;
    this[`txtValue${index}`].text = line.value;
    // A line without something to show in its cell keeps its text and value, and the cell is
    // hidden.
    this[`cell${index}`].visible = line.shown !== undefined;
    this[`cell${index}`].setItemData(line.shown);
  }
}

registerNode('consultant/AdvisorBox', AdvisorBox);

declare global {
  interface SceneClasses {
    'consultant/AdvisorBox': AdvisorBox;
  }
}
