/*
 * Passes the server's replies about refining and gems on to the panels that show them. Most
 * entries hand all their arguments to the method of the same name, so the order of parameters
 * there must match the message. The instance is looked up when a reply arrives, and a panel may be
 * closed by then, so each has to cope with that itself.
 */
import { LangManager } from '../../core';
import { handle } from '../../net';
import { CenterBroadcast } from '../../ui';
import { GemFenjiePanel } from './GemFenjiePanel';
import { BaoshiSelectPanel } from './refining/BaoshiSelectPanel';
import { BaoshiZhihun } from './refining/BaoshiZhihun';
import { LianbaoPanel } from './refining/LianbaoPanel';
import { LianbaoPreview } from './refining/LianbaoPreview';
import { LianbaoResetPanel } from './refining/LianbaoResetPanel';
import { SGemPanel } from './SGemPanel';

/**
 * Shared by the replies to setting and removing a gem: it closes the chooser if it is still on the
 * stage, then broadcasts the translated text.
 */
function done(text: string): void {
  if (BaoshiSelectPanel.instance.inStage()) BaoshiSelectPanel.instance.close();
  CenterBroadcast.show(LangManager.getLang(text));
}

handle('LianbaoHandler', {
  GC_LIANBAO_MAIN_QUERY: (...state) => LianbaoPanel.instance.GC_LIANBAO_MAIN_QUERY(...state),
  GC_LIANBAO_OPEN_QUERY: (...offer) => LianbaoPanel.instance.GC_LIANBAO_OPEN_QUERY(...offer),
  GC_LIANBAO_HOLE_WEAR_QUERY: (...gems) => BaoshiSelectPanel.instance.GC_LIANBAO_HOLE_WEAR_QUERY(...gems),
  // The arguments of this reply are not used; its arrival alone counts as success.
  GC_LIANBAO_HOLE_WEAR_DO: () => done('镶嵌成功'),
  GC_LIANBAO_HOLE_WEAR_OFF: () => done('卸下成功'),
  GC_LIANBAO_REMAKE_QUERY: (...terms) => LianbaoResetPanel.instance.GC_LIANBAO_REMAKE_QUERY(...terms),
  GC_LIANBAO_SOUL_PREVIEW: (...souls) => LianbaoPreview.instance.GC_LIANBAO_SOUL_PREVIEW(...souls),
  GC_LIANBAO_SOUL_REMAKE_QUERY: (...terms) => BaoshiZhihun.instance.GC_LIANBAO_SOUL_REMAKE_QUERY(...terms),
  GC_LIANBAO_SOUL_REMAKE: (...soul) => BaoshiZhihun.instance.GC_LIANBAO_SOUL_REMAKE(...soul),
  GC_LIANBAO_SOUL_SAVE: (...soul) => BaoshiZhihun.instance.GC_LIANBAO_SOUL_SAVE(...soul),

  GC_LIANBAO_GEM_HECHENG_QUERY_BASE: items => SGemPanel.instance.GC_LIANBAO_GEM_HECHENG_QUERY_BASE(items),
  GC_LIANBAO_GEM_HECHENG_QUERY_ITEM: (...check) => SGemPanel.instance.GC_LIANBAO_GEM_HECHENG_QUERY_ITEM(...check),
  GC_LIANBAO_GEM_HECHENG_DO: (...result) => SGemPanel.instance.GC_LIANBAO_GEM_HECHENG_DO(...result),
  GC_LIANBAO_GEM_FENJIE_QUERY: (...parts) => GemFenjiePanel.instance.GC_LIANBAO_GEM_FENJIE_QUERY(...parts),
  // The bag shows what has come of it.
  GC_LIANBAO_GEM_FENJIE_DO() {},
});
