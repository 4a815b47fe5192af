import { Event, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, Msg, type SkinBagNet } from '../../../net';
import { Panel } from '../../../ui';
import { HeroData } from '../HeroData';
import { SkinPanel } from './SkinPanel';

/** What the hero of the hero screen can wear besides his own clothes. */
export class HeroSkinPanel extends Panel {
  static readonly instance = new HeroSkinPanel();
  uiClass = view('heroSystem/skin/HeroSkinPanel');
  private curSkin: SkinBagNet | undefined;

  override onFirst(): void {
    const { btnPut, btnOff, btnSkin } = this.ui;
    btnPut.on(Event.CLICK, this, this.wear, [true]);
    btnOff.on(Event.CLICK, this, this.wear, [false]);
    btnSkin.on(Event.CLICK, this, () => SkinPanel.instance.open());
  }

  override onShow(): void {
    this.GC_HERO_BAG_STATIC();
  }

  /** Another hero, or more of him, is there. */
  GC_HERO_BAG_STATIC(): void {
    const { curStaticData } = HeroData;
    if (!this.inStage() || !curStaticData) return;
    const { id, skin } = curStaticData.staticData;
    this.curSkin = undefined;
    this.ui.boxSkin.visible = false;
    this.ui.txtNone.visible = skin === 0;
    if (skin !== 0) Msg.CG_SKIN_HERO(id);
  }

  /** The answer names no hero: the player may have gone on to one without any. */
  GC_SKIN_HERO([skin]: readonly SkinBagNet[]): void {
    if (!this.inStage() || !HeroData.curStaticData?.staticData.skin) return;
    const { ui } = this;
    this.curSkin = skin;
    ui.boxSkin.visible = skin !== undefined;
    ui.txtNone.visible = !skin;
    if (!skin) return;
    ui.skin.setData(skin);
    ui.txtDesc.text = skin.data.desc;
    ui.attrs.setAttrs(skin.data.attrs);
    ui.btnOff.visible = skin.isOn !== 0;
    ui.btnPut.visible = skin.isOn === 0;
  }

  /** Taking off stands where putting on stood: a second tap is no change of mind. */
  private wear(on: boolean): void {
    const { curData: hero } = HeroData;
    const { curSkin } = this;
    if (!hero || !curSkin) return;
    if (!askOnce('GC_SKIN_ON', () => Msg.CG_SKIN_ON(on ? curSkin.ind : 0, hero.index), DOUBLE_TAP)) return;
    // Nothing else tells whether he wears it now.
    Msg.CG_SKIN_HERO(hero.id);
  }
}
