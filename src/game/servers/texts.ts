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
  const lists: number[] = [];
  const markup = text
    .replace(unseen, '')
    .replace(/\s+/g, ' ')
    .replace(/<(\/?)([a-z][a-z0-9]*)\b[^>]*>/gi, (tag, closing, name) => {
      const word = name.toLowerCase();
      if (known.test(word)) return tag;
      if (word === 'strong') return `<${closing}b>`;
      if (/^h\d$/.test(word)) return closing ? '</b></span><br/>' : '<br/><br/><span style="color:#c23a2e;font-size:26px"><b>';
      if (word === 'ul' || word === 'ol') {
        if (closing) lists.pop();
        else lists.push(word === 'ol' ? 1 : 0);
        return '<br/>';
      }
      if (word === 'li') return closing ? '' : `<br/>${lists.at(-1) ? `${lists[lists.length - 1]++}. ` : '· '}`;
      return block.test(tag) ? '<br/>' : '';
    });
  return markup.replace(/(?: *<br\s*\/?> *){3,}/gi, '<br/><br/>').replace(/^(?: |<br\s*\/?>)+|(?: |<br\s*\/?>)+$/gi, '');
}
