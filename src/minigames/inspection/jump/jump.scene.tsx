/*
 * Lays out two scenes: a single block, which the game creates again and again as a prefab, and the
 * page with the game itself. The refs fill the fields of the components by node name, so a renamed
 * node needs its ref renamed too. Hero, mark and blocks share the layer nodePlay and thus one set
 * of coordinates, while score, buttons and panels lie outside it and stay put when it moves.
 */
import { prefab, ref, scene } from '#scene';
import { Leave, Over, Start } from '../parts';

/**
 * The folder that art.ts draws into, there with a leading com/.
 */
const folder = 'subGame/subGame_jump';

/**
 * In the block the offsets cancel out: the middle of the top is at (80, 50) in the picture, which
 * lies at (-80, -112) in a node at y = 62, so it ends up at (0, 0). A block's own position is
 * therefore the middle of its top, whatever its look. The inner node can move or scale without
 * changing that position. The hero's figure stands at y = 40, half of his height of 80.
 */
export default [
  scene(
    'subGame/jump/Block',
    <box width={0} height={0}>
      <component type="JumpBlock" node={ref('node')} picture={ref('picture')} />
      <box name="node" x={0} y={62} width={0} height={0}>
        <picture name="picture" src={`${folder}/block0.png`} x={-80} y={-112} />
      </box>
    </box>,
  ),
  scene(
    'subGame/SubGame_jump',
    <page>
      <box name="game" fill mouseEnabled>
        <component
          type="SubGame_jump_main"
          bg={ref('bg')}
          nodeReady={ref('nodeReady')}
          nodeScore={ref('nodeScore')}
          nodePlay={ref('nodePlay')}
          pre_block={prefab('subGame/jump/Block')}
          hero={ref('hero', 'JumpHero')}
          figure={ref('figure')}
          gather={ref('gather', 'SubGame_jump_GatherPower')}
          mark={ref('mark')}
          lab_score={ref('lab_score')}
          lab_countdown={ref('lab_countdown')}
          btnStart={ref('btnStart')}
          btnExit={ref('btnExit')}
          gameOverUI={ref('nodeOver', 'SubGame_jump_gameOver')}
        />
        <box name="bg" fill mouseEnabled>
          <picture src={`${folder}/bg.jpg`} x={0} bottom={0} />
        </box>
        <box name="nodePlay" x={0} y={0} width={0} height={0}>
          <picture name="mark" src={`${folder}/mark.png`} anchorX={0.5} anchorY={0.5} zOrder={99998} visible={false} />
          {/* As high as he looks: he turns about his middle, and lands on his feet. */}
          <box name="hero" width={0} height={80} visible={false}>
            <component type="JumpHero" son={ref('son')} />
            <box name="son" x={0} y={0} width={0} height={0}>
              <figure name="figure" size={0.33} shadow={false} action="stand" x={0} y={40} width={0} height={0} />
            </box>
            <box name="gather" x={0} y={0} width={0} height={0}>
              <component type="SubGame_jump_GatherPower" />
            </box>
          </box>
        </box>

        <box name="nodeScore" fill visible={false} mouseThrough>
          <box ground="plate" x={24} y={52} width={150} height={68}>
            <text name="lab_countdown" size={34} bold width={140} align="center" centerX={0} centerY={0} sample="01:30" />
          </box>
          <digits
            name="lab_score"
            src="subGame/subGame_bubble/digits.png"
            sheet="0123456789x"
            spaceX={-8}
            value="0"
            align="center"
            anchorX={0.5}
            anchorY={0.5}
            width={160}
            height={56}
            centerX={0}
            y={58}
          />
        </box>
        <Leave name="btnExit" />

        <Start
          name="nodeReady"
          title="跳跃"
          rules="按住屏幕蓄力，光圈便向前移；等它落到下一块上，松手起跳！一脚踏空便输了。"
          lines={4}
          button="btnStart"
          things={[1, 6, 7].map(look => `${folder}/block${look}.png`)}
        />
        <Over name="nodeOver" title="比试结束" score="finalScore" sample="最终得分：100分" button="btn_restart">
          <component type="SubGame_jump_gameOver" finalScore={ref('finalScore')} btn_restart={ref('btn_restart')} />
        </Over>
      </box>
    </page>,
  ),
];
