import { LangManager, ProductId, RoleSystemId, Utils } from '../../core';
import { Event, view } from '../../engine';
import { Msg } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';

const WHEN = '#3d8a5f';
const WHAT = '#b98230';
const SIZE = 24;

/** Tells when a feature will open that the player has tapped too early, and how he gets on until then. */
export class PlayRecommendDialog extends Panel {
  static readonly instance = new PlayRecommendDialog();
  uiClass = view('zhengzhan/PlayRecommendDialog');

  private systemId = 0;

  Show(id: number): void {
    // The server says nothing of a feature whose conditions are met.
    if (this.initFlag && id !== this.systemId) this.ui.txtDesc.innerHTML = '';
    this.systemId = id;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const ways = [
      () => Msg.CG_ITEM_QUERY(ProductId.RENKOU),
      () => openScreen(features.PromotionPanel),
      () => Msg.CG_ITEM_QUERY(ProductId.LINGTU),
    ];
    ways.forEach((go, i) => {
      this.ui[`btnSkip${i + 1}`].on(Event.CLICK, this, () => {
        this.close();
        go();
      });
    });
  }

  override onShow(): void {
    Msg.CG_WANFA_TUIJIAN_QUERY(this.systemId);
  }

  /** 0 for what the feature does not wait for. The day goes before the level. */
  GC_WANFA_TUIJIAN_QUERY(_list: readonly number[], lv: number, openday: number): void {
    if (!this.initFlag || (lv === 0 && openday === 0)) return;
    const when = openday ? LangManager.getLangArg('开服{1}天', [openday]) : LangManager.getLangArg('{1}级', [lv]);
    const pieces = [
      Utils.font(when, WHEN, SIZE),
      ...['提升等级', '战力'].map(piece => Utils.font(LangManager.getLang(piece), WHAT, SIZE)),
    ];
    this.ui.txtDesc.innerHTML = LangManager.getLangArg(this.pattern(openday), pieces);
  }

  private pattern(openday: number): string {
    if (openday) return '{1}开启，可参与以下玩法{2}和{3}';
    const isCampaign = this.systemId === RoleSystemId.ROLE_SYSTEM_ID203;
    return isCampaign ? '{1}可继续挑战，可参与以上玩法{2}和{3}' : '{1}开启，可参与以上玩法{2}和{3}';
  }
}

declare global {
  interface Features {
    PlayRecommendDialog: PlayRecommendDialog;
  }
}

features.PlayRecommendDialog = PlayRecommendDialog.instance;
