import { Utils } from '../../core';
import { type Label, Picture, registerNode, Sprite, view } from '../../engine';
import type { RoleBase } from '../../net';
import { addLabel, type LabelLook } from './labels';
import { Widget } from './Widget';

/** The frame of the customers' service, which nobody is to see. */
const UNSEEN = 888001;

const onBadge = { fontSize: 22, color: '#fffded', stroke: 2, strokeColor: '#3e385e', height: 22, align: 'center' } as const;

interface Badge {
  picture: Picture;
  text: Label;
}

/** A player's picture in a round frame, used for one player after another. */
export class Head extends view('grid/Head', Widget) {
  private static readonly circle = new Sprite();
  static {
    Head.circle.drawing.circle(45.5, 45.5, 45.5, '#ffffff');
  }

  /** How the levels on the three badges are written. */
  protected readonly levelLooks: LabelLook[] = [
    { ...onBadge, width: 57, x: -3, y: 10 },
    { ...onBadge, width: 40, x: -10, y: 12 },
    { ...onBadge, width: 40, x: 1, y: 7 },
  ];
  protected readonly badgePlaces = [
    { x: 5, y: 0 },
    { x: -11, y: 2 },
    { x: 19, y: 19, anchorX: 0.5, anchorY: 0.5 },
  ];

  private _Lv = 0;
  private _select = false;
  private readonly badges: (Badge | undefined)[] = [];
  private imgFamily: Picture | null = null;
  private imgQuan: Picture | null = null;
  private plate: Badge | null = null;

  constructor() {
    super();
    this.head.mask = Head.circle;
  }

  setRoleBase({ lv, head, headFrame }: RoleBase): void {
    this.setLv(lv);
    this.setHead(head);
    this.setHeadBg(headFrame);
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
    if (this.badges[2]) Object.assign(this.badges[2].picture, { y, scaleX: scale, scaleY: scale });
  }

  private showBadge(which: number, level: number | ''): void {
    this.txtLv.text = '';
    if (level !== '') this.badges[which] ??= this.makeBadge(which);
    const badge = this.badges[which];
    if (!badge) return;
    badge.picture.visible = level !== '';
    badge.text.text = level;
  }

  private makeBadge(which: number): Badge {
    const picture = this.addChild(new Picture('res/image/com/common/image_dengjidi.png'));
    Object.assign(picture, this.badgePlaces[which]);
    return { picture, text: addLabel(which === 2 ? picture : this, this.levelLooks[which]) };
  }

  /** The last level on a plate below the picture. */
  setLvBox(visible = false): void {
    this.plate ??= this.makePlate();
    this.plate.text.text = `Lv.${this._Lv}`;
    this.plate.picture.visible = this.plate.text.visible = visible;
  }

  private makePlate(): Badge {
    const picture = this.addChildAt(new Picture('res/image/com/common/image_wusedengjidi.png'), 4);
    const look = { x: 21, y: 80, width: 57, height: 17, fontSize: 18, color: '#f6d24c', align: 'center' } as const;
    return { picture: Object.assign(picture, { x: 18, y: 74 }), text: addLabel(this, look) };
  }

  /** A ring around everything. */
  showBgQuan(visible: boolean): void {
    this.imgQuan ??= Object.assign(new Picture('res/image/com/common/frame_zhuangshiyuan.png'), { x: -1 });
    if (visible) this.addChildAt(this.imgQuan, 0);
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
    const badge = this.badges[0];
    if (badge) badge.text.text = '';
    this.txtLv.text = '';
    Utils.loadImage(this.head, '');
  }
}

/** The picture alone can turn grey, for one who has lost. */
export class HeadNew extends Head {
  protected override readonly levelLooks: LabelLook[] = [
    { width: 57, height: 17, x: -5, y: 10, fontSize: 18, color: '#ffffff', align: 'center' },
    { width: 57, height: 18, x: -8, y: 10, fontSize: 18, color: '#e6e3be', align: 'center' },
    { width: 57, height: 18, x: -7, y: 10, fontSize: 18, color: '#e6e3be', align: 'center' },
  ];
  protected override readonly badgePlaces = [
    { x: 5, y: 0 },
    { x: -1, y: 2 },
    { x: 19, y: 19, anchorX: 0.5, anchorY: 0.5 },
  ];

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
