import { ItemDefine, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type Handlers, handle, Msg } from '../../../net';
import { AdPanel, ClaimState, Panel, RewardPanel, showClaimed } from '../../../ui';
import { features } from '../../features';
import { showCrest } from '../showCrest';

type Told = Parameters<Handlers['UnionHandler']['GC_UNION_BUILD_QUERY']>;

const HAMMERS = [0, 1, 2, 3, 4, 5] as const;
const SPENT = 0.36;
const PAID = 0;
const AFTER_AD = 1;

/** Where members build their guild up, and take the rewards of what all have done together. */
export class FamilyBuildPanel extends Panel {
  static readonly instance = new FamilyBuildPanel();
  uiClass = view('family/FamilyBuildPanel');

  private told: Told = [[], 0, [], 0, 0, 0, 0];

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => Msg.CG_UNION_BUILD_QUERY());
  }

  GC_UNION_BUILD_QUERY(...[boxes, ...rest]: Told): void {
    if (this.inStage()) showClaimed(this.told[0], boxes, ({ status, reward }) => [status, reward]);
    this.told = [[...boxes].sort((a, b) => a.need - b.need), ...rest];
    this.showAnswer();
  }

  /** What is in the box at this place, from 0 on. */
  showPreview(index: number): void {
    RewardPanel.instance.show(this.told[0][index].reward);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnDonate.on(Event.CLICK, this, this.donate, [PAID]);
    this.ui.btnAd.on(Event.CLICK, this, () =>
      AdPanel.instance.show(LangManager.getLang('观看广告后，将获得免费的联盟建设次数，是否免费观看？'), () =>
        this.donate(AFTER_AD),
      ),
    );
  }

  override onShow(): void {
    const { ui } = this;
    const [boxes, total, reward, price, adCnt, adMaxCnt, left] = this.told;
    showCrest(ui);
    ui.txtTotal.text = total;
    // The bar ends at the last box that was reached.
    const reached = boxes.findLast(({ status }) => status !== ClaimState.OPEN)?.need ?? 0;
    const steps = boxes.map(({ status: state, reward: items, need }) => ({ state, items, need }));
    ui.track.show(reached, steps, index => this.request(() => Msg.CG_UNION_BUILD_GET(boxes[index].id)));
    HAMMERS.forEach(i => {
      const isLeft = i >= HAMMERS.length - left;
      ui[`hammer${i}`].skin = `res/image/com/family/${isLeft ? 'icon_chuizi2' : 'icon_chuizi'}.png`;
      ui[`hammer${i}`].alpha = isLeft ? 1 : SPENT;
    });
    ui.rewards.show(reward);
    ui.txtAd.text = LangManager.getLangArg('免费次数({1}/{2})', [adMaxCnt - adCnt, adMaxCnt]);
    ui.btnAd.visible = adMaxCnt > adCnt;
    ui.btnDonate.visible = ui.boxCost.visible = left > 0;
    ui.costs.visible = price > 0;
    ui.txtFree.visible = price === 0;
    ui.costs.setCosts([{ id: ItemDefine.ITEM_ZUANSHI, cnt: price }]);
  }

  /** There are new donations and boxes. */
  protected override onNewDay(): void {
    this.show();
  }

  /** Once until it is answered: the next one costs more than the price that is shown. */
  private donate(type: number): void {
    askOnce('GC_UNION_BUILD_QUERY', () => this.request(() => Msg.CG_UNION_BUILD(type)));
  }
}

handle('UnionHandler', { GC_UNION_BUILD_QUERY: (...told) => FamilyBuildPanel.instance.GC_UNION_BUILD_QUERY(...told) });

declare global {
  interface Features {
    FamilyBuildPanel: FamilyBuildPanel;
  }
}

features.FamilyBuildPanel = FamilyBuildPanel.instance;
