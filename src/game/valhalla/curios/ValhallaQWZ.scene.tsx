/*
 * Lays out the list of curios: two tabs above, then two filter bars that share one place, then the
 * scroll. The camp bar starts hidden; the panel shows whichever bar suits the chosen tab.
 */
import { scene } from '#scene';

export default scene(
  'valhalla/ValhallaQWZ',
  <page width={672} height={1070}>
    <column ground="paper" fill gap={14} padding={[22, 20, 24, 20]}>
      <tabs name="btnMainType" kind="subtab" width={420} labels="通用珍奇,专属珍奇" dots="redCommon,redSpec" />
      <box width={628} height={60}>
        <filters name="tabColor" by="grade" all strict centerX={0} y={2} />
        <filters name="tabCamp" by="camp" all strict centerX={0} y={2} visible={false} />
      </box>
      <scroll name="panelCurios" fill width={628} empty="暂无珍奇">
        <template name="itemParent">
          <node type="valhalla/QwzItem" name="curio" layer="ItemBg" />
        </template>
      </scroll>
    </column>
  </page>,
);
