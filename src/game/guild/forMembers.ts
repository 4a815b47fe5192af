import { Hero } from '../../core';
import { type Panel, PanelManager } from '../../ui';
import { features } from '../features';

/** Enters a screen by its number. Tasks and links lead there; who is in no guild yet finds one first. */
export function registerForMembers(id: number, panel: Panel & { show?(): void }): void {
  PanelManager.register([id], panel, () => {
    if (!Hero.unionName) features.FamilyPanel?.show();
    else if (panel.show) panel.show();
    else panel.open();
  });
}
