/*
 * Lays out six scenes as trees of named nodes, each registered under a path: the match, its end,
 * the promotion, the records, the rewards and a shop. Fighter and Bout build the repeated parts
 * and put their argument into the node names, so one markup gives a Red and a Blue side, or bouts
 * 1 to 3. The trees hold no game logic; their texts and pictures are starting values or samples.
 * What connects a tree to the code that fills it is the path and the node names, so a rename here
 * has to be made there as well.
 */
import { scene } from '#scene';
import { Contender, Outcome, Records, Tiers } from '../parts';

/** One of the two who have been matched. */
const Fighter = ({ whose, x, y }: { whose: string; x: number; y: number }) => (
  <Contender whose={whose} x={x} y={y}>
    {align => [
      [
        <text name={`txtLv${whose}`} size={24} bold color="cream" stroke={4} width={80} align={align} />,
        <text name={`txtName${whose}`} size={28} bold color="cream" stroke={5} width={210} align={align} shrink />,
      ],
      [
        <picture name={`imgLv${whose}`} src="jingji/kingWar/duanwei1.png" width={84} height={84} />,
        <text name={`txtTier${whose}`} size={26} bold color="#fff283" stroke={5} width={130} align={align} shrink />,
      ],
      [
        <picture src="ui/attrs/4.png" width={28} height={28} />,
        <text name={`txtPower${whose}`} size={24} bold color="cream" stroke={4} width={150} align={align} shrink />,
      ],
    ]}
  </Contender>
);

/** How one of the bouts ended, with both sides. */
const Bout = ({ number }: { number: number }) => (
  <row name={`row${number}`} width={672} height={128} justify="between">
    <row name={`boxMy${number}`} width={270} height={112} gap={10}>
      <head name={`headMy${number}`} scaleX={0.8} scaleY={0.8} />
      <column align="start" gap={6} fill>
        <text name={`txtNameMy${number}`} size={22} bold outlined width={170} shrink />
        <text name={`txtPowerMy${number}`} size={22} color="#fff283" stroke={4} width={170} shrink />
      </column>
    </row>
    <Outcome whose={number} />
    <row name={`boxFoe${number}`} width={270} height={112} gap={10}>
      <column align="end" gap={6} fill>
        <text name={`txtNameFoe${number}`} size={22} bold outlined width={170} align="right" shrink />
        <text name={`txtPowerFoe${number}`} size={22} color="#fff283" stroke={4} width={170} align="right" shrink />
      </column>
      <head name={`headFoe${number}`} scaleX={0.8} scaleY={0.8} />
    </row>
  </row>
);

/**
 * The sizes depend on each other. In the end scene 24 + 672 + 24 makes the 720 of boxAll, and a
 * bout of 672 with two sides of 270 leaves 132 for the outcome between them. In the shop, 712 less
 * 36 of padding on either side gives the 640 of the row. Each boxEff has no size and marks a
 * point: x 360 is the middle of 720, x 320 that of 640. On the reward tabs the dots list ends in a
 * comma because the third tab has none, and both goal kinds share panelGoals, while Tiers takes
 * the same height.
 */
export default [
  scene(
    'jingji/kingWar/KingWarMatchPanel',
    <page>
      <box name="boxAll" fill width={720} mouseEnabled>
        <box width={720} height={760} centerY={-60}>
          <Fighter whose="Red" x={0} y={40} />
          <Fighter whose="Blue" x={182} y={450} />
          <picture name="imgVS" src="jingji/kingWar/vs.png" x={260} y={300} anchorX={0.5} anchorY={0.5} />
        </box>
        <text
          name="txtTips"
          size={26}
          bold
          outlined
          stroke={5}
          leading={10}
          width={600}
          height={90}
          align="center"
          centerX={0}
          bottom={120}
        />
      </box>
    </page>,
  ),
  scene(
    'jingji/kingWar/KingWarEndPanel',
    <page>
      <box name="boxAll" width={720} height={960} centerX={0} centerY={0} mouseEnabled>
        <picture name="imgXia" src="battleEnd/img_xiadi1.png" x={0} y={160} width={720} height={700} />
        <box name="boxEff" x={360} y={-40} width={0} height={0} />
        <row x={24} y={262} width={672} justify="between">
          <text name="txtScoreMy" size={24} bold outlined width={320} shrink />
          <text name="txtScoreFoe" size={24} bold outlined width={320} align="right" shrink />
        </row>
        <column x={24} y={306} width={672} gap={4} closes>
          <Bout number={1} />
          <line name="line2" width={600} />
          <Bout number={2} />
          <line name="line3" width={600} />
          <Bout number={3} />
        </column>
        <button name="btnVideo" small kind="wood" label="回放" width={150} centerX={0} y={740} />
        <text text="点击任意位置关闭" size={22} color="cream" stroke={4} centerX={0} y={832} width={400} align="center" />
      </box>
    </page>,
  ),
  scene(
    'jingji/kingWar/KingWarJinjiPanel',
    <page>
      <box name="boxAll" width={640} height={640} centerX={0} centerY={0} mouseEnabled>
        <picture name="img2" src="jingji/kingWar/rays.png" centerX={0} y={90} width={520} height={520} />
        <picture name="img1" src="jingji/kingWar/mist.png" centerX={0} y={90} width={520} height={520} />
        <picture name="imgLv" src="jingji/kingWar/duanwei1.png" centerX={0} y={190} width={300} height={300} />
        <column
          name="boxName"
          ground="paper"
          centerX={0}
          y={500}
          width={300}
          height={80}
          padding={[10, 20, 16, 20]}
          justify="center"
        >
          <text name="txtName" size={32} bold width={220} align="center" shrink />
        </column>
        <box name="boxEff" x={320} y={80} width={0} height={0} />
      </box>
    </page>,
  ),
  scene(
    'jingji/kingWar/KingWarRecordPanel',
    <Records points="txtJiFen">
      <button name="btnRecord" small kind="wood" label="详情" width={130} layer="ItemButton" />
    </Records>,
  ),
  scene(
    'jingji/kingWar/KingWarRewardPanel',
    <dialog title="天梯奖励" width={712} padding={[64, 30, 36, 30]} gap={14}>
      <row ground="inset" width={648} height={132} gap={18} padding={[8, 20, 8, 16]}>
        <picture name="imgLv" src="jingji/kingWar/duanwei1.png" width={112} height={112} />
        <column align="start" gap={8} fill>
          <text name="txtState" size={28} bold width={240} sample="未上榜" shrink />
          <text name="txtBest" size={22} color="soft" width={240} sample="最高段位：新丁" shrink />
        </column>
        <column gap={8}>
          <text text="积分" size={22} color="soft" width={120} align="center" />
          <text name="txtScore" size={32} bold width={120} align="center" />
        </column>
      </row>
      <tabs name="tabType" labels="赛季目标,段位奖励,排名奖励" dots="red1,red2," />
      <box width={648} height={640}>
        <scroll name="panelGoals" x={0} y={0} width={648} height={640} empty="暂无奖励">
          <template name="itemTask">
            <task width={640} />
          </template>
        </scroll>
        <Tiers height={640} />
      </box>
    </dialog>,
  ),
  scene(
    'shop/kingwarShopPanel',
    <dialog title="巅峰商店" width={712} height={1100} padding={[60, 36, 34, 36]} gap={12} close="imgClick">
      <row width={640} height={50} justify="end">
        <row ground="pill" width={210} height={46} padding={[0, 16, 0, 12]} gap={8}>
          <picture name="icon" width={36} height={36} />
          <text name="txtCnt" bold fill shrink />
        </row>
      </row>
      <shelves name="list" fill />
    </dialog>,
  ),
];
