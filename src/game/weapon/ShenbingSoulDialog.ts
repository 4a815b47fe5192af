/*
 * Passes the soul figures that the server sends to the base dialog. A use is answered by a bare
 * success, announced while the dialog is on stage; the new figures come in a query answer of their
 * own.
 */
import { askOnce, Msg } from '../../net';
import { CenterBroadcast, SoulDialog } from '../../ui';

/** The souls of weapons. Each that is used makes all heroes stronger. */
export class ShenbingSoulDialog extends SoulDialog {
  static readonly instance = new ShenbingSoulDialog();

  protected readonly title = '兵魂';
  protected readonly ask = () => Msg.CG_SHENBING_SOUL_QUERY();
  protected readonly use = () => askOnce('GC_SHENBING_SOUL_USE', Msg.CG_SHENBING_SOUL_USE);

  GC_SHENBING_SOUL_QUERY(...souls: Parameters<SoulDialog['tell']>): void {
    this.tell(...souls);
  }

  GC_SHENBING_SOUL_USE(): void {
    if (this.inStage()) CenterBroadcast.show('使用成功');
  }
}
