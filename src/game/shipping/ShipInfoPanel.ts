/*
 * Shows one ship of the river with its owner, its kind, some of its goods and its guards, and lets
 * the player intercept it. The server's details are stored in fields, and onShow draws from these
 * and from the kinds in ShipData. What needs doing once, such as the button and the look of the
 * heroes' cells, is done in onFirst.
 */
import { CombatDefine, Hero, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type HeroSimple, RoleBase } from '../../net';
import { Grid, Panel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ShipData } from './ShipData';
import { Status } from './Status';

const PREY = 3;
/**
 * The literal types make names such as hero3 known keys of the view, so that the compiler checks
 * them.
 */
const places = [1, 2, 3, 4, 5, 6] as const;

/** A ship of the river: whose it is, who guards it, and what there is to be had. */
export class ShipInfoPanel extends Panel {
  static readonly instance = new ShipInfoPanel();
  uiClass = view('ship/ShipInfoPanel');
  override res = ['ship', 'res/image/com/ship/cy_wanjiachuan.jpg', 'roleInfo'];

  id = 0;
  quality = 0;
  roleBase = new RoleBase();
  svrName = '';
  choudi = 0;
  status = 0;
  lanjieCnt = 0;
  lanjieMax = 0;
  heros: readonly HeroSimple[] = [];

  GC_CAOYUN_SHIP_DETAIL(
    id: number,
    quality: number,
    roleBase: RoleBase,
    svrName: string,
    choudi: number,
    status: number,
    lanjieCnt: number,
    lanjieMax: number,
    heros: readonly HeroSimple[],
  ): void {
    this.id = id;
    this.quality = quality;
    this.roleBase = roleBase;
    this.svrName = svrName;
    this.choudi = choudi;
    this.status = status;
    this.lanjieCnt = lanjieCnt;
    this.lanjieMax = lanjieMax;
    this.heros = heros;
    // Comes last, as the drawing reads the fields set above.
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // The id is read at the click, so the one listener serves whatever ship is shown by then.
    ui.btnLanjie.on(Event.CLICK, this, () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE54, String(this.id)));
    for (const place of places) ui[`hero${place}`].grid.setType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3 + Grid.GRID_TYPE9);
  }

  override onShow(): void {
    const { ui, roleBase } = this;
    const kind = ShipData.shipConf.get(this.quality);
    const isSailing = this.status === Status.SAILING;
    // For an unknown kind the quality itself picks the picture, while the name and the goods stay
    // empty.
    ui.imgShip.skin = `res/image/com/ship/frame_ship${kind?.body ?? this.quality}.png`;
    ui.head.showPlayer(roleBase);
    ui.head.showBgQuan(true);
    ui.txtName.text = `[${this.svrName}]${roleBase.name}`;
    ui.txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
    ui.txtOwner.text = roleBase.name + LangManager.getLang('的');
    ui.txtKind.text = kind?.name ?? '';
    // The kind stands right behind the owner's name, so it is placed once that text is set and can
    // be measured: at x 100 with a width of 80 it goes to 180.
    ui.txtKind.x = ui.txtOwner.x + ui.txtOwner.textWidth;
    ui.rewards.show(kind?.lanjieItems.slice(0, PREY) ?? []);
    ui.txtCount.text = `${LangManager.getLang('今日拦截次数(')}${this.lanjieCnt}/${this.lanjieMax})`;
    // Nobody robs himself.
    ui.btnLanjie.disabled = !isSailing || roleBase.uuid === Hero.uuid;
    // The label depends on the state alone: the player's own ship under sail still reads 拦截, on a
    // disabled button.
    ui.btnLanjie.label = LangManager.getLang(isSailing ? '拦截' : '被击毁');
    for (const place of places) {
      const hero = this.heros[place - 1];
      const item = ui[`hero${place}`];
      // Set before the continue, so that a cell filled for an earlier ship is hidden again. With
      // four heroes, places 5 and 6 vanish.
      item.visible = hero !== undefined;
      if (!hero) continue;
      item.grid.setItemData(hero);
      item.setTxtData(hero, 2);
    }
  }
}
