/*
 * Lays out the archery game: prefabs for the monsters, the archer and two arrows, and the page
 * that ties the scripts together. The page holds the field, then the layers for figures, arrows
 * and effects, then the displays, with the start and result screens last. The scripts are joined
 * by strings alone: type has to be a name given to registerComponent, ref finds a node by its name
 * and, with a second argument, a component on it, and prefab takes the path of one of the scenes
 * defined before the page. Renaming just one end breaks the link.
 */
import { prefab, ref, scene } from '#scene';
import { Leave, Over, Start } from '../parts';

/**
 * Stands before pictures only. Their paths leave out the leading 'res/image/com/', so an arrow is
 * at 'subGame/subGame_archery/arrow.png', while a skeleton is given by its whole address. That is
 * why treasure.sk, though it lies under the same folder, is written out in full.
 */
const folder = 'subGame/subGame_archery';
/**
 * Holds the skeletons of four of the five monsters; 11003 has its own elsewhere. The file numbers
 * do not follow from the monsters' ids, as 11001 with 900001.sk shows, so each pair has to be
 * written down.
 */
const figures = 'res/spine/hero';

/** Who comes over the field. The middle of the node is where arrows hit, and it reaches as far above as the health bar. */
const monster = <P extends string>(path: P, skUrl: string, size: number, height: number) =>
  scene(
    path,
    <box width={60} height={height} anchorX={0.5} anchorY={0.8}>
      <component type="SubGame_archery_Monster" skUrl={skUrl} size={size} />
    </box>,
  );

/**
 * A monster's last number is its height. With the anchor at 0.8, a height of 150 reaches 120 above
 * its place and 30 below, so the middle lies 45 above it. Archers and fence are both children of
 * layout, where zOrder 6000 over 5000 puts the archers in front. The two arrows need different
 * pool keys, or one kind could be reused as the other. The digits' scale of 0.72, which makes 190
 * about 137 and fits the plate of 150, sits on a box around them, because the score script
 * overwrites the scale of countText itself.
 */
export default [
  monster('subGame/archery/11001', `${figures}/900001.sk`, 0.19, 92),
  monster('subGame/archery/11002', `${figures}/90005.sk`, 0.22, 76),
  monster('subGame/archery/11003', 'res/image/com/subGame/subGame_archery/spineboy/treasure.sk', 0.25, 90),
  monster('subGame/archery/12004', `${figures}/90006.sk`, 0.36, 122),
  monster('subGame/archery/14005', `${figures}/90010.sk`, 0.4, 150),
  scene(
    'subGame/archery/Archer',
    <box width={100} height={150} zOrder={6000}>
      <component type="SubGame_archery_player" />
    </box>,
  ),
  scene(
    'subGame/archery/Arrow',
    <box width={24} height={80} anchorX={0.5} anchorY={0}>
      <component type="SubGame_archery_Arrow" poolKey="archery_arrow" />
      <picture src={`${folder}/arrow.png`} x={0} y={0} />
    </box>,
  ),
  scene(
    'subGame/archery/Arrow1',
    <box width={24} height={80} anchorX={0.5} anchorY={0}>
      <component type="SubGame_archery_Arrow" poolKey="archery_arrow_advanced" />
      <picture src={`${folder}/arrow1.png`} x={0} y={0} />
    </box>,
  ),
  scene(
    'subGame/SubGame_archery',
    <page>
      <box name="game" fill mouseEnabled>
        <component
          type="SubGame_archery_main"
          btn_close={ref('btn_close')}
          btn_pause={ref('btn_pause')}
          uiManager={ref('boxPlay', 'SubGame_archery_UIManager')}
          scoreScript={ref('boxScore', 'SubGame_archery_score')}
          startUIScript={ref('startUI', 'SubGame_archery_startUI')}
          gameOverUIScript={ref('gameOverUI', 'SubGame_archery_gameOver')}
          monsterManager={ref('layout', 'SubGame_archery_MonsterManager')}
          arrowManager={ref('arrowLayout', 'SubGame_archery_ArrowManager')}
          controller={ref('layout', 'SubGame_archery_input_controller')}
        />
        <picture src={`${folder}/field.jpg`} x={0} bottom={0} />
        {/* Its lower edge is where the monsters come from, on every phone. */}
        <picture src={`${folder}/camp.png`} x={0} centerY={-675} />

        <box name="layout" fill>
          <component
            type="SubGame_archery_MonsterManager"
            effectManager={ref('effects', 'SubGame_archery_EffectManager')}
            prefab11001={prefab('subGame/archery/11001')}
            prefab11002={prefab('subGame/archery/11002')}
            prefab11003={prefab('subGame/archery/11003')}
            prefab12004={prefab('subGame/archery/12004')}
            prefab14005={prefab('subGame/archery/14005')}
          />
          <component
            type="SubGame_archery_input_controller"
            playerPrefab={prefab('subGame/archery/Archer')}
            hitArea={ref('hitArea', 'SubGame_archery_HitArea')}
            monsterManager={ref('layout', 'SubGame_archery_MonsterManager')}
          />
          <box name="hitArea" x={0} y={0} width={10} height={10} alpha={0.6}>
            <component type="SubGame_archery_HitArea" />
          </box>
          <picture src={`${folder}/fence.png`} x={0} bottom={205} zOrder={5000} />
        </box>
        <box name="arrowLayout" fill>
          <component
            type="SubGame_archery_ArrowManager"
            monsterManager={ref('layout', 'SubGame_archery_MonsterManager')}
            arrowPrefab={prefab('subGame/archery/Arrow')}
            arrowPrefab1={prefab('subGame/archery/Arrow1')}
          />
        </box>
        <box name="effects" fill mouseEnabled={false}>
          <component type="SubGame_archery_EffectManager" />
        </box>

        {/* At the sides, where no monster comes from. */}
        <box name="boxPlay" x={14} y={44} width={150} height={130} visible={false}>
          <component
            type="SubGame_archery_UIManager"
            countdownText={ref('countdownText')}
            gameOverUIScript={ref('gameOverUI', 'SubGame_archery_gameOver')}
          />
          <box name="boxScore" ground="plate" x={0} y={0} width={150} height={60}>
            <component type="SubGame_archery_score" countText={ref('countText')} />
            <box scaleX={0.72} scaleY={0.72} width={190} height={56} anchorX={0.5} anchorY={0.5} centerX={0} centerY={2}>
              <digits
                name="countText"
                src="subGame/subGame_bubble/digits.png"
                sheet="0123456789x"
                spaceX={-8}
                value="x0"
                align="center"
                anchorX={0.5}
                anchorY={0.5}
                width={190}
                height={56}
                centerX={0}
                centerY={0}
              />
            </box>
          </box>
          <box ground="plate" x={0} y={70} width={150} height={56}>
            <text name="countdownText" size={32} bold width={140} align="center" centerX={0} centerY={0} sample="01:00" />
          </box>
        </box>
        <Leave name="btn_close" right={14} y={44} />
        <button name="btn_pause" src="subGame/subGame_common/pause.png" right={14} y={116} visible={false}>
          <component type="SubGame_btn" />
        </button>

        <Start
          name="startUI"
          title="射箭"
          rules="按住屏幕，光带便向远处扫去；等它罩住来敌，松手放箭！射倒驮着宝箱的，还能添人添力。"
          lines={4}
          button="btn_start"
          things={['bow', 'target', 'loot'].map(thing => `${folder}/${thing}.png`)}
        >
          <component type="SubGame_archery_startUI" btn_start={ref('btn_start')} />
        </Start>
        <Over name="gameOverUI" title="比试结束" score="txt_score" sample="得分：100" button="btn_restart" label="确认">
          <component type="SubGame_archery_gameOver" txt_score={ref('txt_score')} btn_restart={ref('btn_restart')} />
        </Over>
      </box>
    </page>,
  ),
];
