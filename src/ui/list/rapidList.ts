import type { PanelOf, Sprite } from '../../engine';
import { RapidScrollView } from './RapidScrollView';
import type { RapidLayout } from './SlotGrid';

/** How each layer of a row shows an entry, by the layer's name. */
export type DrawRow<Layers, Entry> = { [name in keyof Layers]?: (node: Layers[name], entry: Entry, index: number) => void };

/**
 * A virtual list of the rows that the scene describes by a `<template>` in the panel. Each layer is told how it shows an
 * entry. It does so again and again, so listeners are methods with arguments, which stay one when they are bound anew:
 *
 *     this.tasks = rapidList(this.ui.panelTasks, { spacingY: 8 }, {
 *       ItemText: (row, task: DailyShareData) => void (row.txtDesc.text = task.desc),
 *       ItemButton: (row, task) => void row.btnGet.on(Event.CLICK, this, this.take, [task]),
 *     });
 *     this.tasks.updateView(tasks, 'top');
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
