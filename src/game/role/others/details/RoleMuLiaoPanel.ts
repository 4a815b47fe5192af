/*
 * Shows the advisors of another player as cards with stars, and opens the details of the one whose
 * head is clicked. Each answer replaces the whole list, and draw dresses the cards one by one.
 */
import { Event, Handler, type Row, view } from '../../../../engine';
import type { AdvisorNet } from '../../../../net';
import { ConsultantDetailPanel } from '../../../advisor/ConsultantDetailPanel';
import { classOf, showAdvisor } from '../../../advisor/looks';
import { PlayerPage } from './PlayerPage';

/** The width of one. */
const STAR = 24;

/** The advisors of another player. */
export class RoleMuLiaoPanel extends PlayerPage {
  static readonly instance = new RoleMuLiaoPanel();
  uiClass = view('roleInfo/RoleMuLiaoPanel');
  protected readonly infoType = 7;

  GC_CHAT_PLAYER_INFO(list: readonly AdvisorNet[]): void {
    // The message's array is read-only, so the list gets a copy.
    if (this.inStage()) this.ui.list.array = [...list];
  }

  override onFirst(): void {
    super.onFirst();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  protected clear(): void {
    this.ui.list.array = [];
  }

  private draw(row: Row<'roleInfo/RoleMuLiaoPanel', 'list'>, index: number): void {
    const advisor: AdvisorNet = this.ui.list.array[index];
    showAdvisor(row, advisor);
    // Centres the stars on the card: with a background 172 wide and 3 stars, x is (172 - 72) / 2 =
    // 50.
    row.boxStars.x = (row.imgBg.width - STAR * classOf(advisor).stars) / 2;
    row.txtName.text = advisor.name;
    row.imgHead.on(Event.CLICK, ConsultantDetailPanel.instance, ConsultantDetailPanel.instance.show, [advisor]);
  }
}
