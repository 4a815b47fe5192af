/*
 * Asks for the operators' notices and opens a dialog with them once the reply has come. The reply
 * waits in `data` until the panel shows; one that is no JSON array counts as an empty list, so the
 * line for an empty panel appears.
 */
import { Global } from '../../core';
import { view } from '../../engine';
import { Panel } from '../../ui';
import { slideDown } from './slideDown';
import { askText, write } from './texts';

/** Titles and texts side by side. */
interface Notice {
  title?: string[];
  content?: string[];
}

/** What the operators tell all players. */
export class ServerNoticePanel extends Panel {
  static readonly instance = new ServerNoticePanel();
  uiClass = view('server/ServerNoticePanel');

  private data: Notice[] = [];

  show(): void {
    askText(Global.GLOBAL_NOTICE_QUERY, { appType: Global.GLOBAL_PF }, text => {
      this.data = parse(text);
      this.open();
    });
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 0);
  }

  override onShow(): void {
    // A text without a title stands alone, and spare titles are dropped: titles 甲, 乙 with texts 1,
    // 2, 3 give 甲1乙23.
    const parts = this.data.flatMap(({ title = [], content = [] }) => content.map((text, i) => (title[i] ?? '') + text));
    write(this.ui, parts.join(''));
    slideDown(this.ui.box);
  }
}

function parse(text: string): Notice[] {
  try {
    const data = JSON.parse(text);
    return Array.isArray(data) ? data : [];
  } catch {
    return [];
  }
}
