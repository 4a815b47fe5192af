/*
 * Lays out the main ranking dialog; its title and the height of the list are set anew with each
 * chosen ranking.
 */
import { scene } from '#scene';
import { Ranking } from './parts';

export default scene(
  'billboard/BillboardMainPanel',
  <dialog title="战役通关排名" width={716} padding={[64, 33, 36, 33]} gap={12}>
    <list name="listBoards" horizontal width={650} height={48} gap={6}>
      <node type="billboard/BillboardTypeItem" />
    </list>
    <tabs name="tabCamp" kind="subtab" labels="全部,骑,枪,弓" />
    <Ranking height={425} />
  </dialog>,
);
