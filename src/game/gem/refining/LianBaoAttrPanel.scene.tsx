/*
 * Lays out a dialog with the two lines of a gem soul.
 */
import { scene } from '#scene';

export default scene(
  'bag/LianBaoAttrPanel',
  <dialog title="宝石之魂">
    <row gap={16}>
      <node type="smithy/SoulLine" name="soul1" line={1} />
      <node type="smithy/SoulLine" name="soul2" line={2} />
    </row>
  </dialog>,
);
