import { scene } from '#scene';
import { CrossTiers } from './parts';

export default [
  scene(
    'yuying/kfcrown/KFCrownBoardPanel',
    <page>
      <column ground="sheet" fill padding={[16, 16, 20, 16]} gap={10}>
        <row width={640} justify="between">
          <row gap={6} closes>
            <text text="剩余时间:" size={22} color="soft" />
            <text name="txtTime" size={22} bold color="jade" width={200} shrink />
          </row>
          <button name="btnBox" small kind="wood" label="排行榜" />
        </row>
        <podium name="podium" />
        <CrossTiers name="panelTiers" />
        <player own ranked lines="txtName" width={640}>
          <text name="txtValue" size={22} width={230} align="right" shrink />
        </player>
        <text name="txtDes" kind="note" color="soft" width={640} align="center" shrink />
      </column>
    </page>,
  ),
  scene(
    'yuying/fuli/OpenActRankRewardPanel',
    <dialog title="排行榜" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="listPanel" height={720} empty="暂无排名">
        <template name="itemParent">
          <player ranked width={652}>
            <text name="txtValue" bold width={170} align="right" shrink />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
];
