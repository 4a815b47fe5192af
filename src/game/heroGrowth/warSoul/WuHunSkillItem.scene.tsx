/*
 * Lays out a node, 104 by 104, with its icon, level pill and name.
 */
import { scene } from '#scene';

/**
 * boxIcon holds what turns gray with the status; level and name stay outside and keep their
 * colour. The name, 184 wide at x -40, is centred on 52, the middle of the node.
 */
export default scene(
  'heroSystem/WuHunSkillItem',
  <box width={104} height={104} mouseEnabled>
    <picture name="imgChosen" src="wuhun/chosen.png" x={-22} y={-22} visible={false} />
    <box name="boxIcon" x={0} y={0} width={104} height={104}>
      <picture name="imgSkill" x={14} y={14} width={76} height={76} mask="imgRound">
        <picture name="imgRound" src="wuhun/round.png" x={0} y={0} width={76} height={76} />
      </picture>
      <picture name="imgFrame" src="wuhun/icon_bg1.png" x={0} y={0} />
      <picture name="imgTop" src="wuhun/icon_max1.png" x={-10} y={-10} />
    </box>
    <picture name="imgLv" src="ui/pill.png" sizeGrid="0,14,0,14" x={56} y={-4} width={54} height={32}>
      <text name="txtLv" size={22} bold centerX={0} centerY={0} width={50} align="center" />
    </picture>
    <text name="txtName" size={22} bold color="cream" stroke={4} x={-40} y={104} width={184} align="center" shrink />
  </box>,
);
