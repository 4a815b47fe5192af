import { Global } from '../../core';
import type { RichText, ScrollPanel, Sprite } from '../../engine';
import { HttpRequestManager, withQuery } from '../../net';

/** Asks the entry server for a text. Without an address, or without a reply, nothing happens. */
export function askText(address: string, values: Record<string, string | undefined>, show: (text: string) => void): void {
  if (!address) return;
  const url = withQuery(address, { gamePlatform: Global.GAME_PLATFORM, ...values });
  HttpRequestManager.send(url, (_request, text) => show(text));
}

/** Shows a text from its beginning, or that there is none. */
export function write(ui: { panel: ScrollPanel; panelEmpty: Sprite; txtContent: RichText }, text: string): void {
  const { panel, panelEmpty, txtContent } = ui;
  txtContent.innerHTML = text;
  txtContent.height = txtContent.contentHeight;
  panelEmpty.visible = text.trim() === '';
  panel.scrollTo();
}
