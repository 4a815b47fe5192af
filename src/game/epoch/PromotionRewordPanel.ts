/*
 * Shows one requirement of the next promotion as a picture that fills like a clock, with its count
 * and reward, and offers the one action its status allows. The caller passes type and record to
 * show, which keeps both for onShow to read as the panel opens. The target isn't in the record: it
 * is looked up from the current rank each time. From there the player either claims the reward or
 * is led to where the number can be raised, and openGetWayPanel continues that second path for
 * people and land.
 */
import { LangManager, ProductId, RoleAttr, Utils } from '../../core';
import { Event, Sprite, view } from '../../engine';
import { type EpochNeedNet, type ItemData, Msg } from '../../net';
import { CommonGetPanel, GridType, Panel, PanelDefine, PanelManager, signals } from '../../ui';
import { features } from '../features';
import { EpochData } from './EpochData';
import { Need } from './needs';
import { neededFor, rankOf } from './rank';

const RADIUS = 74;

interface Kind {
  title: string;
  text: string;
  icon: string;
}

/**
 * The {1} of each text receives the coloured count built in onShow. The icon completes the file
 * name need-….png, so each needs a picture of that name. A type without an entry here would make
 * onShow throw.
 */
const kinds: Record<number, Kind> = {
  [Need.KEJI]: { title: '科技', text: '研发完成第{1}项科技', icon: 'tech' },
  [Need.JINGJI]: { title: '经济', text: '总产值达到{1}', icon: 'output' },
  [Need.RENKOU]: { title: '人口', text: '人口总数达到{1}人', icon: 'people' },
  [Need.LINGTU]: { title: '领土', text: '领土总数达到{1}亩', icon: 'land' },
  [Need.JUNSHI]: { title: '军事', text: '完成第{1}关', icon: 'army' },
};

/** How far one requirement of the next promotion is met, and its reward. */
export class PromotionRewordPanel extends Panel {
  static readonly instance = new PromotionRewordPanel();
  uiClass = view('promotion/PromotionRewordPanel');

  readonly KEJI = Need.KEJI;
  readonly JINGJI = Need.JINGJI;
  readonly RENKOU = Need.RENKOU;
  readonly LINGTU = Need.LINGTU;
  readonly JUNSHI = Need.JUNSHI;

  private type = 0;
  private record!: EpochNeedNet;
  private readonly sector = new Sprite();

  show(type: number, record: EpochNeedNet): void {
    this.type = type;
    this.record = record;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnGet, boxToUp, imgPro, grid } = this.ui;
    btnGet.on(Event.CLICK, this, this.getReword);
    boxToUp.on(Event.CLICK, this, this.toUp);
    // Both pictures have the same skin and place; the mask cuts only the upper one, so the lower
    // shows through where the share is still missing.
    imgPro.mask = this.sector;
    grid.setType(GridType.ITEM1);
  }

  override onShow(): void {
    const { txtTitle, desc, grid, btnGet, boxToUp, imgYiLingQu, imgGround, imgPro } = this.ui;
    const { title, text, icon } = kinds[this.type];
    const { cur, status, item } = this.record;
    const rank = rankOf(EpochData.curEpoch);
    // Without a rank the target becomes 0, which further down counts as fulfilled.
    const need = rank ? neededFor(rank, this.type) : 0;
    txtTitle.text = title;
    for (const picture of [imgGround, imgPro]) picture.skin = `res/image/com/promotion/need-${icon}.png`;
    // The stage target is shown as a plain number, while the other targets are formatted like the
    // current value.
    const shown = this.type === Need.JUNSHI ? need : Utils.formatNumber(need);
    const count = `  ${Utils.font(`${Utils.formatNumber(cur)}/${shown}`, signals()[cur >= need ? 'good' : 'bad'])}`;
    desc.innerHTML = LangManager.getLangArg(text, [count]);
    grid.setItemData(item[0]);
    btnGet.visible = status === 1;
    boxToUp.visible = status === 0;
    imgYiLingQu.visible = status === 2;
    // 6 of 8 gives 0.75 and a sector of 270 degrees; 600 of 550 is capped at 1. The check for need
    // also avoids dividing by zero.
    const share = need > 0 ? Math.min(cur / need, 1) : 1;
    this.sector.drawing.clear().pie(RADIUS, RADIUS, RADIUS, 0, share * 360, '#ffffff');
  }

  getReword(): void {
    Msg.CG_BUSINESS_EPOCH_GET(this.type);
    this.close();
  }

  /** Leads to where it is raised. */
  toUp(): void {
    // For people and land the panel stays open while the query goes out. The other kinds close it
    // before the next panel opens.
    if (this.type === Need.RENKOU) Msg.CG_ITEM_QUERY(ProductId.RENKOU);
    else if (this.type === Need.LINGTU) Msg.CG_ITEM_QUERY(ProductId.LINGTU);
    else {
      this.close();
      if (this.type === Need.JINGJI) PanelManager.openLowerBuild();
      else PanelManager.open(this.type === Need.KEJI ? PanelDefine.PANEL_ID_8001 : PanelDefine.PANEL_ID_54);
    }
  }

  /** The answer to the question where there is more. */
  openGetWayPanel(item: ItemData | null): void {
    const rank = rankOf(EpochData.curEpoch);
    if (!item || !rank) return;
    const held = this.type === Need.RENKOU ? RoleAttr.POP : 0;
    // Object.assign writes cnt into the item that was passed in, so the caller's own object
    // changes too.
    CommonGetPanel.instance.show(Object.assign(item, { cnt: neededFor(rank, this.type) }), held);
  }
}

declare global {
  interface Features {
    PromotionRewordPanel: PromotionRewordPanel;
  }
}

features.PromotionRewordPanel = PromotionRewordPanel.instance;
