/*
 * Describes two scenes: a single bubble, which serves as a prefab, and the page of the game with
 * its pot, figure, counter, clock and the panels for start and end. Each component gets the nodes
 * it works on through ref, by name, so a renamed node needs its refs changed too.
 * SubGame_bubble_main receives the other scripts in this way and is the place where they meet.
 */
import { prefab, ref, scene } from '#scene';
import { Leave, Over, Start } from '../parts';

/**
 * Without the com/ that the drawing rules have; the skeleton's aniUrl is written out in full
 * instead.
 */
const folder = 'subGame/subGame_bubble';

/**
 * The name subGame/Bubble has to match the one given to prefab below. Within the page, order is
 * depth: the figure comes after the pot, so the bubble layer inside it lies over both, and the
 * start and end panels come last to cover the game.
 */
export default [
  scene(
    'subGame/Bubble',
    <box width={100} height={100}>
      <component type="SubGame_bubble_Bubble" aniUrl="res/image/com/subGame/subGame_bubble/spineboy/qipao.sk" />
    </box>,
  ),
  scene(
    'subGame/subGame_bubble',
    <page>
      <box name="game" fill mouseEnabled>
        <component
          type="SubGame_bubble_main"
          btn_close={ref('btn_close')}
          countdownText={ref('countdownText')}
          bubblePrefab={prefab('subGame/Bubble')}
          startUIScript={ref('startUI', 'SubGame_bubble_startUI')}
          gameOverUIScript={ref('gameOverUI', 'SubGame_bubble_gameOver')}
          scoreScript={ref('boxScore', 'SubGame_bubble_score')}
          playerScript={ref('player', 'SubGame_bubble_player')}
        />
        <picture src={`${folder}/bg.jpg`} x={0} bottom={0} />
        <picture src={`${folder}/pot.png`} x={270} bottom={190} />
        <box name="player" x={465} bottom={220} width={10} height={10}>
          <component type="SubGame_bubble_player" />
        </box>

        <box name="boxScore" x={24} y={44} width={230} height={84}>
          <component type="SubGame_bubble_score" boxScore={ref('boxScore')} countText={ref('countText')} />
          <picture src={`${folder}/counter.png`} x={0} y={0} />
          <picture name="countIcon" src={`${folder}/drop.png`} x={14} y={10} />
          <digits
            name="countText"
            src={`${folder}/digits.png`}
            sheet="0123456789x"
            spaceX={-8}
            value="x0"
            x={86}
            y={14}
            width={130}
            height={56}
          />
        </box>
        <box ground="plate" centerX={0} y={52} width={170} height={68}>
          <text
            name="countdownText"
            size={36}
            bold
            stroke={6}
            shrink
            width={150}
            align="center"
            centerX={0}
            centerY={0}
            sample="01:00"
          />
        </box>
        <Leave name="btn_close" />

        <Start
          name="startUI"
          title="戳泡泡"
          rules="一锅皂水，满园泡泡。趁它们还没飘远，点破越多越好！"
          lines={3}
          button="btn_start"
          things={[1, 2, 3].map(size => `${folder}/bubbles${size}.png`)}
        >
          <component type="SubGame_bubble_startUI" startUI={ref('startUI')} btn_start={ref('btn_start')} />
        </Start>
        <Over name="gameOverUI" title="时间到！" score="finalScore" sample="得分: 100" button="btn_confirm" label="确认">
          <component type="SubGame_bubble_gameOver" finalScore={ref('finalScore')} btn_confirm={ref('btn_confirm')} />
        </Over>
      </box>
    </page>,
  ),
];
