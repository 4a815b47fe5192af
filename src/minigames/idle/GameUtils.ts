import { MassLoader } from '../../core';
import { parseXml, type Sprite, stage, type XmlElement } from '../../engine';
import { GameData } from './GameData';

const folder = 'res/image/com/MiniGame/hangUpGame';
export const GAME_CONF = [`${folder}/conf/heroDJT.xml`, `${folder}/conf/stage.xml`];
export const GAME_JSON = [`${folder}/json/text.json`, `${folder}/json/map.json`];

/** A chapter: its floor, a word to begin with, and what the blows may cost for one, two and three stars. */
interface ChapterMap {
  grid: string;
  guide?: string;
  star1: number;
  star2: number;
  star3: number;
}

/** The attributes of an element, all of them texts. */
type Row = Record<string, string>;

const pictures = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${folder}/${name}${i + 1}.png`);

/** The tables of the game, and its pictures by their numbers less one. */
export class GameUtils {
  private static instance: GameUtils | null = null;

  static getInstance(): GameUtils {
    return (GameUtils.instance ??= new GameUtils());
  }

  readonly heroArr = pictures('hero/head', 30);
  readonly bigHeroArr = pictures('hero/body', 30);
  readonly eleArr = pictures('common/camp', 6);
  readonly ExpeditionItemBgArr = pictures('expedition/land', 5);
  readonly manorItemBgArr = pictures('manor/house', 5);
  private readonly confs: Record<string, XmlElement> = {};

  getConfUrl(name: string): string {
    return `${folder}/conf/${name}.xml`;
  }

  getConf(name: string): XmlElement {
    return (this.confs[name] ??= parseXml(MassLoader.getRes(this.getConfUrl(name))));
  }

  private rowsOf(name: string): Row[] {
    return this.getConf(name).children.map(row => row.attributes);
  }

  getXmlById(name: string, id: number): Row | null {
    return this.rowsOf(name).find(row => Number(row.id) === id) ?? null;
  }

  getXmlByArr(name: string, weight: number): number[] {
    return this.rowsOf(name)
      .filter(row => Number(row.weight) === weight)
      .map(row => Number(row.id));
  }

  getXmlItemCount(name: string): number {
    return this.getConf(name).children.length;
  }

  get maps(): ChapterMap[] {
    return MassLoader.getRes(`${folder}/json/map.json`);
  }

  getTimes(): number {
    return Date.now();
  }

  /** Whether he has taken the gift of this very day, where the player is. */
  compareTimestamp(): boolean {
    return new Date(GameData.getInstance().libateTime).toDateString() === new Date(this.getTimes()).toDateString();
  }

  /** Covers the stage with what was drawn for its design. */
  setScaleMax(node: Sprite): void {
    this.scale(node, Math.max);
  }

  /** Scales what was drawn for the design, so that all of it can be seen. */
  setScaleMin(node: Sprite): void {
    this.scale(node, Math.min);
  }

  private scale(node: Sprite, choose: (across: number, down: number) => number): void {
    const factor = choose(stage.width / stage.designWidth, stage.height / stage.designHeight);
    node.scaleX *= factor;
    node.scaleY *= factor;
  }

  /** The height of the browser, in px of the stage. */
  onResize(): number {
    return stage.browserHeight / (stage.browserWidth / stage.width);
  }
}
