import { askOnce, Msg } from '../../net';
import { SoulDialog } from '../../ui';

/** The souls of gods. Each that is used makes all heroes stronger. */
export class PetSoulPanel extends SoulDialog {
  static readonly instance = new PetSoulPanel();

  protected readonly title = '神魂';
  protected readonly ask = () => Msg.CG_PET_SOUL_QUERY();
  protected readonly use = () => askOnce('GC_PET_SOUL_USE', Msg.CG_PET_SOUL_USE);

  GC_PET_SOUL_QUERY(...souls: Parameters<SoulDialog['tell']>): void {
    this.tell(...souls);
  }
}
