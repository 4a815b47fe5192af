import { MySoundManager } from '../../../core';
import { Msg, type QiwuSimple } from '../../../net';
import { QWZTip } from './QWZTip';
import { QWZUpStar } from './QWZUpStar';

/** Asks for the details of a curio; the answer opens the dialog in which it is raised, or the tip of one that is missing. */
export function openCurio(curio: QiwuSimple): void {
  QWZUpStar.instance.qiwu = curio;
  MySoundManager.playUISound('click');
  if (curio.isGet) QWZUpStar.instance.request(() => Msg.CG_VALHALLA_QIWU_DETAIL(curio.id));
  else QWZTip.instance.showTip(curio.id);
}
