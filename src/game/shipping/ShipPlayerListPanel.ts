import { CombatDefine, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type CaoyunLanjieNet, Msg } from '../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ShipData } from './ShipData';

/** Names that are wider are written smaller. */
const WIDE = 156;
const PREY = 3;

/** Ships that the player may intercept. */
export class ShipPlayerListPanel extends Panel {
  static readonly instance = new ShipPlayerListPanel();
  uiClass = view('ship/ShipPlayerListPanel');
  override res = ['ship'];

  list: readonly CaoyunLanjieNet[] = [];
  lanjieCnt = 0;
  lanjieMax = 0;

  private chosen: CaoyunLanjieNet | null = null;
  private rows!: RapidScrollView<CaoyunLanjieNet>;

  GC_CAOYUN_LANJIE_QUERY(list: readonly CaoyunLanjieNet[], lanjieCnt: number, lanjieMax: number): void {
    this.list = list;
    this.lanjieCnt = lanjieCnt;
    this.lanjieMax = lanjieMax;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.rows = rapidList(
      ui.panelShips,
      { spacingY: 8 },
      {
        ItemBg: (row, ship: CaoyunLanjieNet) => {
          const body = ShipData.shipConf.get(ship.quality)?.body ?? ship.quality;
          row.imgRow.skin = `res/image/com/ship/bg_ship${body}.png`;
          row.imgShip.skin = `res/image/com/ship/frame_ship${body}.png`;
          row.imgRow.on(Event.CLICK, this, this.choose, [ship]);
          row.imgChosen.visible = ship === this.chosen;
        },
        ItemHead: ({ head }, { roleBase }) => head.showPlayer(roleBase),
        ItemLabel({ txtName, txtPower }, { svrName, roleBase }) {
          txtName.fontSize = 24;
          txtName.text = `[${svrName}]${roleBase.name}`;
          if (txtName.textWidth > WIDE) txtName.fontSize = 21;
          txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
        },
        ItemBox: ({ rewards, spot }, ship) => {
          rewards.show(ShipData.shipConf.get(ship.quality)?.lanjieItems.slice(0, PREY) ?? []);
          // For the tutorial's hand. The whole row would hide its texts when lifted.
          spot.on(Event.CLICK, this, this.choose, [ship]);
        },
      },
    );
    ui.btnLanjie.on(Event.CLICK, this, this.intercept);
    ui.btnRefresh.on(Event.CLICK, this, () => askOnce('GC_CAOYUN_LANJIE_QUERY', () => Msg.CG_CAOYUN_LANJIE_REFRESH()));
  }

  override onShow(): void {
    this.chosen = null;
    this.rows.updateView([...this.list], 'top');
    this.ui.txtCount.text = LangManager.getLangArg('{1}/{2}', [this.lanjieCnt, this.lanjieMax]);
  }

  private choose(ship: CaoyunLanjieNet): void {
    this.chosen = ship;
    this.rows.updateItem();
  }

  private intercept(): void {
    if (this.chosen) ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE54, String(this.chosen.id));
    else CenterBroadcast.show(LangManager.getLang('请选择你要拦截的船!'));
  }
}
