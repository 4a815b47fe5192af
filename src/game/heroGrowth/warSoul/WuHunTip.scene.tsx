import { scene } from '#scene';
import { Levels } from './pieces';

export default scene(
  'heroSystem/WuHunTip',
  <dialog title="武魂" width={684} gap={16}>
    <row gap={24} width={600}>
      <box name="boxSkill" width={120} height={120} mouseEnabled>
        <picture name="imgSkill" x={22} y={22} width={76} height={76} mask="imgRound">
          <picture name="imgRound" src="wuhun/round.png" x={0} y={0} width={76} height={76} />
        </picture>
        <picture name="imgFrame" src="wuhun/icon_bg1.png" x={8} y={8} />
        <picture name="imgTop" src="wuhun/icon_max1.png" x={-2} y={-2} />
      </box>
      <column align="start" gap={6} fill>
        <text name="txtNode" kind="heading" sample="角宿 +5" />
        <text name="txtName" color="soft" sample="青龙" />
      </column>
    </row>
    <Levels />
  </dialog>,
);
