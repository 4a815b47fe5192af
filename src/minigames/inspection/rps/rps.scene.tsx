import { ref, scene } from '#scene';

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

const Icon = ({ result, word, x, y }: { result: 'win' | 'lose' | 'draw'; word: string; x: number; y: number }) => (
  <box name={`${result}Icon`} x={x - 85} y={y - 85} width={170} height={170} anchorX={0.5} anchorY={0.5} visible={false}>
    <picture src={`${folder}/${result}.png`} x={0} y={0} />
    <text text={word} size={60} bold outlined shrink width={112} align="center" centerX={0} centerY={0} />
  </box>
);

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
        startUIScript={ref('startUI', 'SubGame_rps_startUI')}
        gameOverUIScript={ref('gameOverUI', 'SubGame_rps_gameOver')}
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
      <button name="exitButton" kind="wood" small label="离开" right={24} y={52}>
        <component type="SubGame_btn" />
      </button>

      <box name="uiView" width={720} height={200} centerX={0} bottom={200} mouseThrough visible={false}>
        <picture src={`${folder}/table.png`} x={0} y={-34} />
        <Choice kind={0} word="石头" />
        <Choice kind={1} word="剪刀" />
        <Choice kind={2} word="布" />
      </box>

      <box name="startUI" ground="dialog" width={560} height={400} anchorX={0.5} anchorY={0.5} centerX={0} centerY={-60}>
        <component type="SubGame_rps_startUI" startUI={ref('startUI')} btn_start={ref('btn_start')} />
        <text text="猜拳" kind="heading" size={40} centerX={0} y={56} />
        <text text="石头砸剪刀，剪刀裁布，布包石头。先赢两手者胜！" width={440} lines={3} align="center" centerX={0} y={130} />
        <button name="btn_start" label="开始游戏" centerX={0} bottom={50}>
          <component type="SubGame_btn" />
        </button>
      </box>
      <box
        name="gameOverUI"
        ground="dialog"
        width={520}
        height={360}
        anchorX={0.5}
        anchorY={0.5}
        centerX={0}
        centerY={-60}
        visible={false}
      >
        <component
          type="SubGame_rps_gameOver"
          txtTitle={ref('txtTitle')}
          finalScore={ref('finalScore')}
          btn_restart={ref('btn_restart')}
        />
        <text name="txtTitle" kind="heading" size={40} width={400} align="center" centerX={0} y={56} sample="比赛结束" />
        <text name="finalScore" size={36} bold width={440} align="center" centerX={0} y={140} sample="最终得分：100分" />
        <button name="btn_restart" label="确定" centerX={0} bottom={50}>
          <component type="SubGame_btn" />
        </button>
      </box>
    </box>
  </page>,
);
