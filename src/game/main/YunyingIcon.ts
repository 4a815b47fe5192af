import { Global, LangManager, type Magic, Utils } from '../../core';
import { Box, Event, Label, Picture, pool, timer } from '../../engine';
import { Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { PanelDefine, PanelManager, ScaleButton } from '../../ui';
import type { YunyingData } from './YunyingData';
import { YunyingLogic } from './YunyingLogic';

const { PANEL_ID_288, PANEL_ID_4000, PANEL_ID_4200, PANEL_ID_7004 } = PanelDefine;

/** Screens whose icon bears a mark while such a cross-server event runs. */
const marked: Record<number, number> = { 2: PANEL_ID_4000, 4: PANEL_ID_4200 };
/** The red dot of this picture is gone with the first look. */
const SEEN_ONCE = 103200;

/** What a name can take without running into the next one. */
const ROOM = 106;

const outlined = { bold: true, stroke: 4, strokeColor: '#24150e', align: 'center' } as const;

/** One event icon: its name below it, and on it the time that is left. */
export class YunyingIcon extends Box {
  static readonly WIDTH = 84;
  static readonly HEIGHT = 108;

  private data: YunyingData | null = null;
  private actType = 0;
  private readonly image = this.addChild(new Picture());
  private readonly plate = this.addChild(new Picture('res/image/com/main/nameplate.png'));
  private readonly txtName = this.addChild(new Label());
  private readonly clock = this.addChild(new Picture('res/image/com/main/clock.png'));
  private readonly txtTime = this.addChild(new Label());
  private readonly red = this.addChild(new Picture('res/image/com/common/frame_tishi.png'));
  private badge: Picture | null = null;
  /** What draws the eye to an event that ends. */
  private effects: Magic[] = [];

  constructor() {
    super();
    const { WIDTH, HEIGHT } = YunyingIcon;
    Object.assign(this, { width: WIDTH, height: HEIGHT });
    Object.assign(this.plate, { sizeGrid: '0,12,0,12', centerX: 0, y: HEIGHT - 25 });
    Object.assign(this.txtName, outlined, {
      fontSize: 20,
      color: '#fff4d8',
      width: ROOM,
      overflow: 'shrink',
      centerX: 0,
      bottom: 0,
    });
    Object.assign(this.clock, { sizeGrid: '0,12,0,12', width: 92, centerX: 0, y: HEIGHT - 50 });
    Object.assign(
      this.txtTime,
      { ...outlined, bold: false, stroke: 0 },
      { fontSize: 18, color: '#bff3a4', centerX: 0, y: HEIGHT - 50 },
    );
    Object.assign(this.red, { x: WIDTH - 28, y: -4 });
    this.addComponent(ScaleButton).setQuickClick(false);
    this.on(Event.CLICK, this, this.onClick);
  }

  static getInstance(): YunyingIcon {
    return pool.take('YunyingIcon', () => new YunyingIcon());
  }

  static getIconWidth(pos: number): number {
    return pos === YunyingLogic.POS_LEFT ? 120 : 100;
  }

  setData(data: YunyingData, actType: number): void {
    this.data = data;
    this.actType = actType;
    const { name, icon, leftTime } = data;
    Utils.loadImage(this.image, `res/image/com/yunying/main/${icon}.png`);
    this.txtName.text = name;
    this.plate.width = name ? this.txtName.textWidth + 16 : 0;
    this.red.visible = isRed(data);
    this.showBadge(marked[actType] === data.panelID);
    this.showEffects(leftTime > 0);
    this.clock.visible = this.txtTime.visible = leftTime > 0;
    timer.clear(this, this.countDown);
    if (leftTime <= 0) return;
    this.txtTime.width = YunyingIcon.getIconWidth(data.pos);
    timer.loop(1000, this, this.countDown);
    this.countDown();
  }

  refresh(): void {
    if (this.data) this.setData(this.data, this.actType);
  }

  getData(): YunyingData | null {
    return this.data;
  }

  dispose(): void {
    timer.clear(this, this.countDown);
    this.data = null;
    this.image.skin = '';
    this.txtTime.text = '';
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    pool.give('YunyingIcon', this);
  }

  private countDown(): void {
    const data = this.data!;
    const left = data.leftTime - Global.now;
    if (left > 0) {
      this.txtTime.text = Utils.toDateTwo(Math.floor(left / 1000));
      return;
    }
    timer.clear(this, this.countDown);
    this.txtTime.text = '';
    this.clock.visible = false;
    // The icon is drawn again and again before the server's answer is there.
    if (data.askedAfter === data.leftTime) return;
    data.askedAfter = data.leftTime;
    Msg.CG_YUNYING_UPDATE(data.id);
  }

  private showEffects(visible: boolean): void {
    if (visible && this.effects.length === 0) {
      const [x, y] = [YunyingIcon.WIDTH / 2, YunyingIcon.HEIGHT / 2];
      this.effects = [
        Utils.playMagic(this, x + 5, y + 5, 'main/saoguang2', undefined, true),
        Utils.playMagic(this, x + 10, y - 8, 'main/lizi', undefined, true),
      ];
    }
    for (const effect of this.effects) effect.visible = visible;
  }

  private showBadge(visible: boolean): void {
    if (visible) this.badge ??= this.addChild(new Picture());
    if (!this.badge) return;
    this.badge.skin = visible ? LangManager.getPath('common/scdj_jiaobiao.png') : '';
    this.badge.x = YunyingIcon.WIDTH - 40;
  }

  private onClick(): void {
    const { data } = this;
    if (!data) return;
    YunyingLogic.open(data);
    if (data.icon === SEEN_ONCE) data.red = 0;
  }
}

/** The ladder invites everybody who has not been there since the start. */
function isRed({ panelID, red }: YunyingData): boolean {
  if (panelID === PANEL_ID_288 && !PlatformManager.isInCloseList(PANEL_ID_7004) && !PanelManager.getPanel(panelID)?.initFlag)
    return true;
  return red === 1;
}
