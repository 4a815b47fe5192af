/*
 * Walks through the whole offer: download, claim, and a further attempt after the claim. A fake
 * main panel notes whether the offer still stands, null meaning that it is withdrawn.
 */
import { expect, test } from 'vitest';
import { logIn, open, settle, tap } from '../../../../test/harness';
import { features } from '../../../core';
import { logics } from '../../../platform';
import { H5DownloadPanel } from './H5DownloadPanel';

const { instance: panel } = H5DownloadPanel;

test('who has downloaded the app gets his gifts once, and is offered nothing more', async () => {
  await logIn();
  let downloads = 0;
  logics[''] = { startH5Download: () => downloads++ };
  let isOffered = true;
  features.MainPanel = { showH5Download: (status: number | null) => (isOffered = status !== null) } as never;
  await open(panel, () => panel.show(0));
  tap('btnDownload');
  delete logics[''];
  expect([downloads, panel.inStage()]).toEqual([1, false]);
  await open(panel, () => panel.show(1));
  expect(panel.ui.btnDownload.visible).toBe(false);
  tap('btnGet');
  await settle();
  expect([panel.inStage(), isOffered]).toEqual([false, false]);
  // The server now answers with an empty list, so the wish to open is dropped.
  panel.show(1);
  await settle();
  expect(panel.inStage()).toBe(false);
});
