import { scene } from '#scene';

export default scene(
  'tip/CommonTipPanel',
  <dialog name="box" title="提示" close={false} width={600}>
    <rich name="txtDesc" valign="middle" lines={3} leading={6} />
  </dialog>,
);
