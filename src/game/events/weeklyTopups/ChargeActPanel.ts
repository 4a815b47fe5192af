/*
 * Lists the week's top-up rewards, with one panel instance serving two pages. The panel number
 * decides whether the rewards of single days or those for the week's sum are asked for and how the
 * rows are worded. Answers enter through tell(), render() sorts them into the list, and the row
 * callbacks read the current day and the sum from told.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { askOnce, Msg, type ServerFields, type TransferTopupNet } from '../../../net';
import { ClaimState, PanelDefine, type RapidScrollView, rapidList, writeProgress } from '../../../ui';
import { BannerPage } from '../BannerPage';
import { VipPanel } from '../charge/VipPanel';
import { ChargeMainPanel } from '../containers';
import { enterPage } from '../EventPage';
import { ownPages } from '../numbers';

type Told = ServerFields['GC_TRANSFER_TOPUP_QUERY'];

const { PANEL_ID_294 } = PanelDefine;
/** Stands for a purchase of any kind. */
const ANY = 1;

/**
 * A number instead of a boolean, so that render() can subtract two of them when sorting.
 */
const isTaken = ({ status }: TransferTopupNet) => Number(status === ClaimState.TAKEN);

/** Rewards for what is bought within a week: on each of its days, or in all. */
export class ChargeActPanel extends BannerPage<Told> {
  static readonly instance = new ChargeActPanel();
  static readonly TYPE_DAILY = 1;
  static readonly TYPE_TOTAL = 2;
  uiClass = view('yuying/welfare/ChargeActPanel');
  protected readonly banner = 'totalTopups';
  protected override readonly banners = { [PANEL_ID_294]: 'dailyTopups' };
  protected override readonly atEnd = 'goes';
  private rows!: RapidScrollView<TransferTopupNet>;

  private get topUpType(): number {
    // Any panel number other than 294 counts as the total page.
    return this.panelID === PANEL_ID_294 ? ChargeActPanel.TYPE_DAILY : ChargeActPanel.TYPE_TOTAL;
  }

  private get isDaily(): boolean {
    return this.topUpType === ChargeActPanel.TYPE_DAILY;
  }

  override onFirst(): void {
    this.rows = rapidList(
      this.ui.panelRows,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, row: TransferTopupNet) => {
          txtDesc.text = this.describe(row);
          txtProgress.visible = !this.isDaily;
          writeProgress(txtProgress, this.told!.totalTopup, row.amount);
        },
        ItemRewards: ({ rewards }, row) => rewards.show(row.items, isTaken(row) === 1),
        ItemButton: ({ claim, txtTip }, { id, status }) => {
          // On day 4 an unpaid day 3 is missed, while day 4 itself can still be bought. A day that
          // was paid but not claimed is not OPEN, so it keeps its button.
          const isMissed = this.isDaily && status === ClaimState.OPEN && id < this.told!.day;
          txtTip.visible = isMissed;
          claim.visible = !isMissed;
          // The first action claims the reward under the type of the current page; the second
          // leads to VipPanel.
          claim.show(
            status,
            () => askOnce('GC_TRANSFER_TOPUP_QUERY', () => Msg.CG_TRANSFER_TOPUP_GET(this.topUpType, id)),
            () => VipPanel.instance.show(),
          );
        },
      },
    );
  }

  override ask(): void {
    Msg.CG_TRANSFER_TOPUP_QUERY(this.topUpType);
  }

  protected override claims({ weekPay }: Told) {
    // Renames status to state and drops the amount, which claims don't need.
    return weekPay.map(({ id, status, items }) => ({ id, state: status, items }));
  }

  protected override render(told: Told): void {
    super.render(told);
    // Sorts a copy, so the answer keeps its own order. Taken rewards sink to the end: with day 1
    // taken, the rows read 2, 3, 4, 1.
    this.rows.updateView([...told.weekPay].sort((a, b) => isTaken(a) - isTaken(b) || a.id - b.id));
  }

  private describe({ id, amount }: TransferTopupNet): string {
    if (!this.isDaily) return LangManager.getLangArg('七日累计充值{1}元', [amount]);
    // Checked for daily rows only; in the total list an amount of 1 would be a real sum.
    if (amount === ANY) return LangManager.getLangArg('第{1}天充值任意金额', [id]);
    return LangManager.getLangArg('第{1}天充值{2}元', [id, amount]);
  }
}

const page = ChargeActPanel.instance;
// Both panel numbers lead to the same instance, and the same answer serves both.
enterPage(page, [PANEL_ID_294, ownPages.totalTopups], { GC_TRANSFER_TOPUP_QUERY: told => page.tell(told) }, panelID =>
  ChargeMainPanel.instance.show(panelID),
);
