import { Global } from '../../core';
import type { RichText, ScrollPanel, Sprite } from '../../engine';
import { HttpRequestManager, withQuery } from '../../net';
import { toast } from '../../platform';

/** Asks the entry server for a text. If there is none to be had, the player learns it. */
export function askText(address: string, values: Record<string, string | undefined>, show: (text: string) => void): void {
  const fail = () => toast('暂时无法显示，请稍后再试');
  const url = withQuery(address, { gamePlatform: Global.GAME_PLATFORM, ...values });
  if (address) HttpRequestManager.send(url, (_request, text) => show(text), null, fail);
  else fail();
}

/** Shows a text from its beginning, or that there is none. */
export function write(ui: { panel: ScrollPanel; panelEmpty: Sprite; txtContent: RichText }, text: string): void {
  const { panel, panelEmpty, txtContent } = ui;
  txtContent.innerHTML = fromPage(text);
  // As high as it turns out to be: its look comes with the first showing.
  txtContent.height = undefined;
  panelEmpty.visible = text.trim() === '';
  panel.scrollTo();
}

const unseen = /<!--[\s\S]*?-->|<!doctype[^>]*>|<(head|style|script)\b[\s\S]*?<\/\1\s*>/gi;
const block = /<\/?(?:h[1-6]|p|div|section|article|ul|ol|li|table|tr|body)\b/i;
const known = /^(?:span|font|b|u|br|a)$/;

/** Publishers write whole pages; a rich text knows neither headings nor paragraphs nor lists. */
function fromPage(text: string): string {
  if (!block.test(text)) return text;
  /** The number of the next entry of each list that is open; 0 where they have none. */
  const lists: number[] = [];
  const markup = text
    .replace(unseen, '')
    .replace(/\s+/g, ' ')
    .replace(/<(\/?)([a-z][a-z0-9]*)\b[^>]*>/gi, (tag, slash, name) => {
      return plainer(tag, name.toLowerCase(), slash !== '', lists);
    });
  return markup.replace(/(?: *<br\s*\/?> *){3,}/gi, '<br/><br/>').replace(/^(?: |<br\s*\/?>)+|(?: |<br\s*\/?>)+$/gi, '');
}

/** What stands in place of a page's tag. */
function plainer(tag: string, name: string, isEnd: boolean, lists: number[]): string {
  if (known.test(name)) return tag;
  if (name === 'strong') return isEnd ? '</b>' : '<b>';
  if (/^h\d$/.test(name)) return isEnd ? '</b></span><br/>' : '<br/><br/><span style="color:#c23a2e;font-size:26px"><b>';
  if (name === 'ul' || name === 'ol') {
    if (isEnd) lists.pop();
    else lists.push(name === 'ol' ? 1 : 0);
    return '<br/>';
  }
  if (name === 'li') return isEnd ? '' : `<br/>${lists.at(-1) ? `${lists[lists.length - 1]++}. ` : '· '}`;
  return block.test(tag) ? '<br/>' : '';
}
