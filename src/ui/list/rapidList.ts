import type { PanelOf, Sprite } from '../../engine';
import { RapidScrollView } from './RapidScrollView';
import type { RapidLayout } from './SlotGrid';

/** How each layer of a row shows an entry, by the layer's name. */
export type DrawRow<Layers, Entry> = { [name in keyof Layers]?: (node: Layers[name], entry: Entry, index: number) => void };

/**
 * A virtual list of the rows that the scene describes by a `<template>` in the panel:
 *
 *     this.mails = rapidList(this.ui.panelMails, { spacingY: 8 }, {
 *       ItemText: (row, mail: MailNet) => void (row.txtTitle.text = mail.title),
 *       ItemButton: (row, mail) => void row.btnGet.on(Event.CLICK, this, this.take, [mail]),
 *     });
 *     this.mails.updateView(mails, 'top');
 */
export function rapidList<Layers, Entry>(
  panel: PanelOf<Layers>,
  layout: RapidLayout,
  draw: DrawRow<Layers, Entry>,
): RapidScrollView<Entry> {
  const list: RapidScrollView<Entry> = panel.addComponent(RapidScrollView<Entry>);
  list.init(layout, panel.rowLayers);
  list.addListenItemCallFunc((type, node: Sprite, entry, index) => {
    if (type === 'onShow') draw[node.name as keyof Layers]?.(node as Layers[keyof Layers], entry, index!);
  });
  return list;
}
