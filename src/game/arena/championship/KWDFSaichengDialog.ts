/*
 * Shows the days of the championship as a list, with the current one in another colour. Calling
 * show only sends the query; the answer stores the days and the current day number, then
 * showAnswer leads to onShow, which fills the list. The list calls drawDay with an index into the
 * stored days.
 */
import { Utils } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';

type Day = Parameters<Handlers['KingWarHandler']['GC_KINGWAR_SAICHENG_QUERY']>[0][number];

const TODAY = '#de764d';
const OTHER = '#665e6d';
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Local hours and minutes. */
export function clockOf(seconds: number): string {
  // Date counts in milliseconds, the server in seconds.
  const date = new Date(seconds * 1000);
  // Nine hours and five minutes become 09:05.
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
}

/** When the matches of the championship are played. */
export class KWDFSaichengDialog extends Panel {
  static readonly instance = new KWDFSaichengDialog();
  uiClass = view('jingji/kingWar/KWDFSaichengDialog');

  private days: readonly Day[] = [];
  private day = 0;

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => Msg.CG_KINGWAR_SAICHENG_QUERY());
  }

  GC_KINGWAR_SAICHENG_QUERY(days: readonly Day[], day: number): void {
    this.days = days;
    this.day = day;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.drawDay);
  }

  override onShow(): void {
    // The list gets a copy, as days is read-only.
    this.ui.list.array = [...this.days];
  }

  private drawDay(row: Row<'jingji/kingWar/KWDFSaichengDialog', 'list'>, index: number): void {
    const { day, startTS, desc } = this.days[index];
    row.txtDate.text = Utils.toMonthAndDay(startTS);
    row.txtTime.text = clockOf(startTS);
    row.txtDesc.text = desc;
    // The day number from the server decides which row is marked, not the clock of the device.
    for (const label of [row.txtDate, row.txtTime, row.txtDesc]) label.color = day === this.day ? TODAY : OTHER;
  }
}

declare global {
  interface Features {
    KWDFSaichengDialog: KWDFSaichengDialog;
  }
}

features.KWDFSaichengDialog = KWDFSaichengDialog.instance;
