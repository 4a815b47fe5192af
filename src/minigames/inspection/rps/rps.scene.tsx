/*
 * Lays out the rock, paper, scissors match and hands its parts to three scripts. Small components
 * build the hands, the result icons and the choice buttons, and derive their names from their own
 * props; the scripts get these parts by ref under the same names, so a name changed on one side
 * has to be changed on the other. The hands, icons, countdown picture and choices start hidden,
 * while the start and end screens carry a script of their own inside.
 */
import { ref, scene } from '#scene';
import { Leave, Over, Start } from '../parts';

/**
 * The lists of hand and countdown pictures in values.ts spell the same folder with res/image/com
 * in front, so both have to move together.
 */
const folder = 'subGame/subGame_rps';

/** The middle of the whole hand is where it stands. */
const Hand = ({ side, x, y, turned = false }: { side: 'player' | 'enemy'; x: number; y: number; turned?: boolean }) => (
  <box
    name={`${side}Hand`}
    x={x - 130}
    y={y - 150}
    width={260}
    height={300}
    anchorX={0.5}
    anchorY={0.5}
    rotation={turned ? 180 : 0}
    visible={false}
  >
    <picture src={`${folder}/sleeve${turned ? 'foe' : 'own'}.png`} x={21} y={266} />
    <picture name={`${side}HandImage`} src={`${folder}/hand0.png`} x={0} y={0} />
  </box>
);

/**
 * Half of the 170 px side is taken off, so x and y mean the middle here too. The win icon is
 * placed at the height of the player's hand (780), the loss at the enemy's (330), and the draw
 * halfway between: (780 + 330) / 2 = 555.
 */
const Icon = ({ result, word, x, y }: { result: 'win' | 'lose' | 'draw'; word: string; x: number; y: number }) => (
  <box name={`${result}Icon`} x={x - 85} y={y - 85} width={170} height={170} anchorX={0.5} anchorY={0.5} visible={false}>
    <picture src={`${folder}/${result}.png`} x={0} y={0} />
    <text text={word} size={60} bold outlined shrink width={112} align="center" centerX={0} centerY={0} />
  </box>
);

/**
 * The number is at once the picture, the name and the place. With steps of 230 the buttons begin
 * at 40, 270 and 500, and the last one ends at 680, which leaves 40 px free at both sides of the
 * 720 px box. The numbers have to agree with HAND_TYPES.
 */
const Choice = ({ kind, word }: { kind: number; word: string }) => (
  <button
    name={`btnChoice${kind}`}
    src={`${folder}/choice${kind}.png`}
    x={40 + kind * 230}
    y={0}
    width={180}
    height={180}
    anchorX={0.5}
    anchorY={0.5}
  >
    <text text={word} size={30} bold outlined width={180} align="center" centerX={0} y={176} />
  </button>
);

export default scene(
  'subGame/SubGame_rps',
  <page>
    <box name="game" fill mouseEnabled>
      <component
        type="SubGame_rps_main"
        playerHand={ref('playerHand')}
        playerHandImage={ref('playerHandImage')}
        enemyHand={ref('enemyHand')}
        enemyHandImage={ref('enemyHandImage')}
        buttons={[ref('btnChoice0'), ref('btnChoice1'), ref('btnChoice2')]}
        uiView={ref('uiView')}
        exitButton={ref('exitButton')}
        countdownImage={ref('countdownImage')}
        winIcon={ref('winIcon')}
        loseIcon={ref('loseIcon')}
        drawIcon={ref('drawIcon')}
        scoreText={ref('scoreText')}
      />
      <picture src={`${folder}/bg.jpg`} x={0} centerY={0} />
      <box name="boxHands" x={88} width={632} height={1110} centerY={-145}>
        <Hand side="enemy" x={272} y={330} turned />
        <Hand side="player" x={397} y={780} />
        <Icon result="win" word="胜" x={42} y={780} />
        <Icon result="lose" word="败" x={42} y={330} />
        <Icon result="draw" word="平" x={272} y={555} />
        <picture name="countdownImage" src={`${folder}/count0.png`} x={142} y={445} anchorX={0.5} anchorY={0.5} visible={false} />
      </box>

      <box ground="plate" centerX={0} y={44} width={300} height={84}>
        <text name="scoreText" size={30} bold shrink width={270} align="center" centerX={0} y={8} sample="己方 0:0 对方" />
        <text name="tipText" text="三局两胜" kind="note" width={270} align="center" centerX={0} y={46} />
      </box>
      <Leave name="exitButton" />

      <box name="uiView" width={720} height={200} centerX={0} bottom={200} mouseThrough visible={false}>
        <picture src={`${folder}/table.png`} x={0} y={-34} />
        <Choice kind={0} word="石头" />
        <Choice kind={1} word="剪刀" />
        <Choice kind={2} word="布" />
      </box>

      <Start
        name="startUI"
        title="猜拳"
        rules="石头砸剪刀，剪刀裁布，布包石头。先赢两手者胜！"
        lines={3}
        button="btn_start"
        things={[0, 1, 2].map(kind => `${folder}/hand${kind}.png`)}
      >
        <component type="SubGame_rps_startUI" startUI={ref('startUI')} btn_start={ref('btn_start')} />
      </Start>
      <Over
        name="gameOverUI"
        title="比赛结束"
        titleName="txtTitle"
        score="finalScore"
        sample="最终得分：100分"
        button="btn_restart"
      >
        <component
          type="SubGame_rps_gameOver"
          txtTitle={ref('txtTitle')}
          finalScore={ref('finalScore')}
          btn_restart={ref('btn_restart')}
        />
      </Over>
    </box>
  </page>,
);
