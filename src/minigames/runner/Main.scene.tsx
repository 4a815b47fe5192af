/*
 * Lays out everything the game shows, once for each look: prefabs for what moves on the road, and
 * one page that holds the three windows. ProjectManager sits on the box around the windows and
 * gets each window's component through ref, so the windows can lie over one another while it opens
 * and closes them. FightWindow gets the prefabs by path, and these paths must equal the names
 * under which the scenes are declared. A ref finds its node by the name attribute, so the two have
 * to change together. The Body components say which kinds meet: bolts meet monsters, and the hero
 * meets monsters, buffs and the finish.
 */
import { prefab, ref, scene } from '#scene';
import { BOLT_SPEED, BOLT_WIDTH, LEFT_LANE, ROAD_SPEED } from './values';

/** A piece of road repeats after this. */
const ROAD = 900;

/**
 * The place in this list is the chapter's number in the code, while the pictures count from 1. 第三章
 * has index 2, so it becomes btnChapter2 with lock2 and shows chapter3.png. Buttons and locks
 * reach StartWindow in this order, and it compares the index with the last open chapter. A fifth
 * name would also need a picture, a mood and a place in art.ts, which has four of each.
 */
const chapters = ['第一章', '第二章', '第三章', '第四章'];

/** The game has two looks, which differ in their pictures. */
const runner = (look: 'Parkour' | 'Parkour2') => {
  // Written without the leading res/image/com/, as the src of a picture takes it here. The folder
  // names must agree with those in art.ts and with the res lists of the panels.
  const start = `MiniGame/${look}/ArtAssets/StartWindow`;
  // Serves twice: pictures are looked up under it directly, animations under the same folder below
  // config.
  const fight = `MiniGame/${look}/ArtAssets/FightWindow`;
  // Full paths, since they go to a component as plain data and not as the src of a picture. Names
  // count from 1 and places from 0: pictures('monster', 2) gives monster1.png at place 0 and
  // monster2.png at place 1. The count may not exceed what art.ts draws, which is two monsters and
  // four buffs.
  const pictures = (name: string, count: number) =>
    Array.from({ length: count }, (_, i) => `res/image/com/${fight}/${name}${i + 1}.png`);
  // The config folder comes before the look's own path, just as art.ts registers it:
  // animation('puff') ends in config/MiniGame/Parkour/ArtAssets/FightWindow/puff.ani for the first
  // look.
  const animation = (name: string) => `res/image/com/config/${fight}/${name}.ani`;

  // Within the page, order is depth: the eaves come after items, bolts and hero, and so cover
  // whatever enters at the top. Both road boxes are 2 * ROAD = 1800 high and start at 0 and -1800,
  // so the upper one ends exactly where the lower begins. Victory and defeat share one spot in the
  // result dialog, so one of them has to be hidden. The skip button lies beside the game box, not
  // in it, so closing a window does not take it away.
  return [
    scene(
      `MiniGame/${look}/prefab/FightBulletItem`,
      <box width={BOLT_WIDTH} height={48}>
        <component type="Body" kind="bullet" meets="monster" velocityY={-BOLT_SPEED} />
        <component type="FightBulletItem" />
        <picture src={`${fight}/bolt.png`} centerX={0} y={0} />
      </box>,
    ),
    scene(
      `MiniGame/${look}/prefab/FightMonsterItem`,
      <box width={96} height={84} anchorX={0.5} anchorY={0.5}>
        <component type="Body" kind="monster" velocityY={ROAD_SPEED} />
        <component
          type="FightMonsterItem"
          image={ref('image')}
          txtHp={ref('txtHp')}
          puff={ref('puff')}
          pictures={pictures('monster', 2)}
        />
        <picture name="image" src={`${fight}/monster1.png`} anchorX={0.5} anchorY={0.5} centerX={0} centerY={0} />
        <text name="txtHp" size={34} bold outlined stroke={7} width={120} align="center" centerX={0} y={-44} sample="88" />
        <node type="FrameAnimation" name="puff" url={animation('puff')} x={48} y={42} width={0} height={0} />
      </box>,
    ),
    scene(
      `MiniGame/${look}/prefab/FightBuffItem`,
      <box width={96} height={84} anchorX={0.5} anchorY={0.5}>
        <component type="Body" kind="buff" velocityY={ROAD_SPEED} />
        <component type="FightBuffItem" image={ref('image')} txtName={ref('txtName')} pictures={pictures('buff', 4)} />
        <picture name="image" src={`${fight}/buff1.png`} centerX={0} centerY={-8} />
        <text name="txtName" size={24} bold outlined stroke={6} width={130} align="center" centerX={0} y={62} sample="攻击" />
      </box>,
    ),
    scene(
      `MiniGame/${look}/prefab/FightFinishItem`,
      <box width={256} height={60}>
        <component type="Body" kind="finish" velocityY={ROAD_SPEED} />
        <picture src={`${fight}/finish.png`} centerX={0} y={-110} />
        <text text="终点" size={40} bold outlined stroke={8} centerX={0} y={-74} />
      </box>,
    ),

    scene(
      `MiniGame/${look}/Main`,
      <page>
        <box name="game" fill>
          <component
            type="ProjectManager"
            start={ref('boxStart', 'StartWindow')}
            fight={ref('boxFight', 'FightWindow')}
            result={ref('boxResult', 'FightPopWindow')}
          />

          <box name="boxStart" fill mouseEnabled>
            <component
              type="StartWindow"
              buttons={chapters.map((_, i) => ref(`btnChapter${i}`))}
              locks={chapters.map((_, i) => ref(`lock${i}`))}
            />
            <picture src={`${start}/bg.jpg`} x={0} centerY={0} />
            <column fill padding={[150, 60, 60, 60]} gap={22} align="center">
              <text text="飞弩闯关" size={64} bold outlined stroke={12} />
              {chapters.map((chapter, i) => (
                <button name={`btnChapter${i}`} src={`${start}/chapter${i + 1}.png`} width={600} height={170}>
                  <picture name={`lock${i}`} src={`${start}/lock.png`} x={0} y={0} />
                  <text text={chapter} size={40} bold outlined stroke={9} strokeColor="ink" x={36} centerY={0} />
                </button>
              ))}
              <row ground="plate" width={600} padding={[14, 20, 14, 20]}>
                <text
                  text="点屏幕左边或右边换道，箭会自己射出。"
                  width={560}
                  height={64}
                  lines={2}
                  align="center"
                  valign="middle"
                />
              </row>
            </column>
          </box>

          <box name="boxFight" fill mouseEnabled>
            <component
              type="FightWindow"
              btnBack={ref('btnLeave')}
              txtTime={ref('txtTime')}
              txtGain={ref('txtGain')}
              roads={[ref('road1'), ref('road2')]}
              boxItems={ref('boxItems')}
              boxBullets={ref('boxBullets')}
              hero={ref('hero')}
              runner={ref('runner')}
              bullet={prefab(`MiniGame/${look}/prefab/FightBulletItem`)}
              monster={prefab(`MiniGame/${look}/prefab/FightMonsterItem`)}
              buff={prefab(`MiniGame/${look}/prefab/FightBuffItem`)}
              finish={prefab(`MiniGame/${look}/prefab/FightFinishItem`)}
            />
            {/* Tall phones show more than the page, above and below. */}
            <box x={0} y={-100} width={720} height={0}>
              {[0, -2 * ROAD].map((y, i) => (
                <box name={`road${i + 1}`} x={0} y={y} width={720} height={2 * ROAD}>
                  <picture src={`${fight}/road.jpg`} x={0} y={0} />
                  <picture src={`${fight}/road.jpg`} x={0} y={ROAD} />
                </box>
              ))}
            </box>
            <box name="boxItems" x={0} y={0} width={0} height={0} />
            <box name="boxBullets" x={0} y={0} width={0} height={0} />
            <box name="hero" x={LEFT_LANE - 30} y={1000} width={60} height={60} anchorX={0.5} anchorY={0}>
              <component type="Body" kind="hero" meets="monster,buff,finish" />
              <node type="FrameAnimation" name="runner" url={animation('hero')} x={30} y={46} width={0} height={0} />
            </box>
            <text name="txtGain" size={38} bold outlined stroke={8} color="#ffe27a" x={0} y={0} alpha={0} />
            {/* What comes begins behind it. */}
            <picture src={`${fight}/eaves.png`} x={0} y={-100} />
            <box ground="plate" centerX={0} y={18} width={150} height={64}>
              <text name="txtTime" size={36} bold width={140} align="center" centerX={0} centerY={0} sample="10:59" />
            </box>
            <button name="btnLeave" kind="wood" small label="返回" x={24} y={18} />
          </box>

          <box name="boxResult" fill mouseEnabled>
            <component
              type="FightPopWindow"
              fight={ref('boxFight', 'FightWindow')}
              victory={ref('boxVictory')}
              defeat={ref('boxDefeat')}
              txtTime={ref('txtLeft')}
              btnRetry={ref('btnRetry')}
              btnBack={ref('btnEnd')}
            />
            <column ground="dialog" width={560} centerX={0} centerY={-40} padding={[48, 40, 44, 40]} gap={24}>
              <box width={460} height={120}>
                <column name="boxVictory" width={460} gap={14}>
                  <text text="胜利" kind="heading" size={44} color="jade" />
                  <text text="冲过终点，前路已开！" width={460} align="center" />
                </column>
                <column name="boxDefeat" width={460} gap={14}>
                  <text text="失败" kind="heading" size={44} color="red" />
                  <text text="躲开拦路的敌人，或者先把它射倒。" width={460} lines={2} align="center" />
                </column>
              </box>
              <text name="txtLeft" kind="note" color="soft" width={460} align="center" sample="10s后进入主城" />
              <row gap={24}>
                <button name="btnEnd" kind="wood" label="返回" />
                <button name="btnRetry" label="再来一次" />
              </row>
            </column>
          </box>
        </box>
        <button name="btnSkip" kind="wood" small label="跳过" right={60} y={18} visible={false} />
      </page>,
    ),
  ];
};

/**
 * Five scenes for each look, ten in all. The look is part of every path, so the two sets do not
 * clash, and each panel picks its own by opening MiniGame/Parkour/Main or MiniGame/Parkour2/Main.
 */
export default [...runner('Parkour'), ...runner('Parkour2')];
