import { features, MySoundManager, Utils } from '../../core';
import { Event, type Label, Picture, registerNode, Sprite, view } from '../../engine';
import type { RoleBase } from '../../net';
import { CREAM, INK } from '../grids/inks';
import { CenterBroadcast } from '../notices';
import { addLabel, type LabelLook } from './labels';
import { Widget } from './Widget';

/** The frame of the customers' service, which nobody is to see. */
const UNSEEN = 888001;

/** Those of the three badges with the level. */
const places = (secondX: number) => [
  { x: 5, y: 0 },
  { x: secondX, y: 2 },
  { x: 19, y: 19, anchorX: 0.5, anchorY: 0.5 },
];

/** Levels of three digits are written smaller. */
const withinBadge: LabelLook = { width: 32, align: 'center', overflow: 'shrink' };

/** A picture with a level on it, as long as there is one. */
class Badge extends Picture {
  private readonly label: Label;

  constructor(skin: string, look: LabelLook) {
    super(`res/image/com/common/${skin}.png`);
    this.label = addLabel(this, { centerX: 0, centerY: 0, ...look });
  }

  write(level: number | string): void {
    this.visible = level !== '';
    this.label.text = level;
  }
}

const circle = new Sprite();
circle.drawing.circle(45.5, 45.5, 45.5, '#ffffff');

/** A player's picture in a round frame, used for one player after another. */
export class Head extends view('grid/Head', Widget) {
  protected readonly levelLook: LabelLook = { fontSize: 20, color: CREAM, stroke: 4, strokeColor: INK };
  protected readonly badgePlaces = places(-11);

  private _Lv = 0;
  private _select = false;
  private readonly badges: (Badge | undefined)[] = [];
  private imgFamily: Picture | null = null;
  private imgQuan: Picture | null = null;
  private plate: Badge | null = null;

  constructor() {
    super();
    this.head.mask = circle;
  }

  setRoleBase({ lv, head, headFrame }: RoleBase): void {
    this.setLv(lv);
    this.setHead(head);
    this.setHeadBg(headFrame);
  }

  /** With the level on a badge. A tap opens the player's card; `null` leaves the place vacant. */
  showPlayer(role: RoleBase | null, isKuafu = false): void {
    this.offAll(Event.CLICK);
    if (role) {
      this.setRoleBase(role);
      this.on(Event.CLICK, this, this.openCard, [role, isKuafu]);
    } else {
      this.clearData();
      this.setHeadBg(-1);
    }
    this.setLv(-1);
    this.setTopLeftLv1(role?.lv ?? 0);
  }

  private openCard(role: RoleBase, isKuafu: boolean): void {
    MySoundManager.playOnClickSound();
    if (features.HeroInfoDialog) features.HeroInfoDialog.show(role, isKuafu);
    else CenterBroadcast.notYet();
  }

  setHead(id: number): void {
    this.imgBg.visible = true;
    this.setHeadbyUrl(`res/image/com/head/${id}.png`);
  }

  setHeadbyUrl(path: string): void {
    if (this.imgFamily) this.imgFamily.skin = '';
    this.head.visible = true;
    Utils.loadImage(this.head, path);
  }

  /** Another picture in place of a player's, like the flag of a guild. */
  setHead1byUrl(path: string, y = 0): void {
    this.imgBg.visible = this.head.visible = false;
    this.imgFamily ??= this.addChildAt(Object.assign(new Picture(), { scaleX: 0.8, scaleY: 0.8, centerX: 0 }), 3);
    this.imgFamily.centerY = y;
    this.imgFamily.skin = path;
  }

  /** -1 for none. */
  setHeadBg(id: number): void {
    this.border.visible = id !== -1;
    if (id === -1) return;
    this.border.alpha = id === UNSEEN ? 0 : 1;
    Utils.loadImage(this.border, `res/image/com/headBg/${id}.png`);
  }

  setHeadBgVis(visible = true): void {
    this.imgBg.visible = visible;
  }

  /** -1 shows none. */
  setLv(level: number): void {
    this._Lv = level;
    this.txtLv.text = level === -1 ? '' : level;
  }

  /** The level on a badge in place of below. This one is independent of the two others, of which one shows at a time. */
  setTopLeftLv(level: number, visible = true): void {
    this.showBadge(0, visible ? level : '');
  }

  setTopLeftLv1(level: number): void {
    this.showBadge(2, '');
    this.showBadge(1, level || '');
  }

  setTopLeftLv2(level: number, scale = 1, y = 19): void {
    this.showBadge(1, '');
    this.showBadge(2, level || '');
    if (this.badges[2]) Object.assign(this.badges[2], { y, scaleX: scale, scaleY: scale });
  }

  private showBadge(which: number, level: number | ''): void {
    this.txtLv.text = '';
    if (level !== '') this.badges[which] ??= this.makeBadge(which);
    this.badges[which]?.write(level);
  }

  private makeBadge(which: number): Badge {
    return this.addChild(
      Object.assign(new Badge('image_dengjidi', { ...this.levelLook, ...withinBadge }), this.badgePlaces[which]),
    );
  }

  /** The last level on a plate below the picture. */
  setLvBox(visible = false): void {
    this.plate ??= this.addChildAt(this.makePlate(), 4);
    this.plate.write(visible ? `Lv.${this._Lv}` : '');
  }

  private makePlate(): Badge {
    return Object.assign(new Badge('image_wusedengjidi', { fontSize: 20, color: '#f6d24c' }), { x: 18, y: 74 });
  }

  /** A ring around everything. */
  showBgQuan(visible: boolean): void {
    this.imgQuan ??= Object.assign(new Picture('res/image/com/common/frame_zhuangshiyuan.png'), { x: -1 });
    if (visible) this.addChildAt(this.imgQuan, 3);
    else this.imgQuan.removeSelf();
  }

  showQuanStyle(role: RoleBase): void {
    if (!this.imgQuan) this.showBgQuan(true);
    this.setRoleBase(role);
    this.setTopLeftLv(role.lv);
  }

  get select(): boolean {
    return this._select;
  }

  set select(value: boolean) {
    this._select = this.imgLight.visible = value;
  }

  clearData(): void {
    this.showBadge(0, '');
    Utils.loadImage(this.head, '');
  }
}

/** The picture alone can turn grey, for one who has lost. */
export class HeadNew extends Head {
  protected override readonly levelLook: LabelLook = { fontSize: 20, color: CREAM };
  protected override readonly badgePlaces = places(-1);

  override setRoleBase(role: RoleBase): void {
    super.setRoleBase(role);
    this.setHeadGray(false);
  }

  setHeadGray(grey: boolean): void {
    this.head.gray = grey;
  }
}

registerNode('grid/Head', Head);
registerNode('HeadNew', HeadNew);

declare global {
  interface SceneClasses {
    'grid/Head': Head;
    HeadNew: HeadNew;
  }
}
