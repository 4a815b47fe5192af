/*
 * Shows one chapter on the great map with its picture and progress, and on the current chapter
 * also the player's figure under a marker. The panel hands in the data through setData; the item
 * in turn reads the current chapter and the drag state from the panel through features, without
 * importing it. A click closes the panel and, for another open chapter, asks the server to change
 * to it.
 */
import { Action, Hero, LangManager, type Magic, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { type GBMapNet, Msg } from '../../../net';
import { CenterBroadcast, Role, Widget } from '../../../ui';
import { features } from '../../features';
import { FIRST_MAP } from '../maps';

const FINISHED = 100;
const MARKER = 10_051;

/** A chapter on the great map. */
export class BattleFieldMapItem extends view('battlefield/BattleFieldMapItem', Widget) {
  private data: GBMapNet | null = null;
  private figure: Role | null = null;
  private marker: Magic | null = null;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.openMap);
  }

  /**
   * Depends on the panel's nowMap, which has to be set before setData is called.
   */
  private get isCurrent(): boolean {
    return this.data !== null && features.BattleFieldMapPanel?.nowMap?.mapID === this.data.mapID;
  }

  setData(data: GBMapNet): void {
    this.data = data;
    const { isCurrent } = this;
    const { mapID, mapName, progress } = data;
    this.txtName.text = mapName;
    Utils.loadImage(this.imgIcon, `res/image/com/battlefield/chapter${mapID - FIRST_MAP + 1}.png`);
    // The list may arrive again, so the old figure goes before a new one is made.
    this.clear();
    if (isCurrent) this.showPlayer();
    this.imgOver.visible = progress === FINISHED;
    this.imgSelect.visible = isCurrent;
    // The current chapter counts as open even at 0 and shows 0%; another one at 0 is grey and has
    // no text.
    const isOpen = progress > 0 || isCurrent;
    this.txtProgress.text = isOpen ? `${progress}%` : '';
    this.txtProgress.visible = isOpen;
    this.imgIcon.gray = !isOpen;
  }

  private showPlayer(): void {
    const { body } = Hero.roleBase;
    const figure = Role.getRole(body, false, false);
    figure.body = body;
    figure.setScale(0.35);
    figure.x = 50;
    figure.y = 118;
    this.boxRole.addChild(figure);
    figure.show();
    figure.play(Action.IDLE, true);
    this.figure = figure;
    this.marker = Utils.playMagic(this.boxRole, 50, -20, MARKER, Action.DEFAULT, true, 1.1);
  }

  /** The player is somewhere else, or nobody looks. */
  clear(): void {
    this.figure?.dispose();
    this.marker?.dispose();
    this.figure = null;
    this.marker = null;
  }

  private openMap(): void {
    const { data, isCurrent } = this;
    const list = features.BattleFieldMapPanel;
    // The end of a drag can arrive here as a click, and must not open a chapter.
    if (!data || !list || list.isDragged) return;
    if (!isCurrent && data.progress === 0) {
      CenterBroadcast.show(LangManager.getLang('地图未解锁'));
      return;
    }
    list.close();
    if (!isCurrent) Msg.CG_GARDEN_BATTLE_MAP_CHANGE(data.mapID);
  }
}

registerNode('battlefield/BattleFieldMapItem', BattleFieldMapItem);

declare global {
  interface SceneClasses {
    'battlefield/BattleFieldMapItem': BattleFieldMapItem;
  }
}
