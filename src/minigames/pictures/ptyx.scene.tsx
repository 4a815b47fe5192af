/*
 * Lays out the title, the choice of levels and the game itself, each once for either look.
 * `puzzle` builds the three pages from one folder of pictures, and the export joins both sets in
 * one list. Cards, faded pictures and boxes for the pieces come from `levels`, so a further level
 * gets its nodes by itself, but also needs its own card and picture in both folders. The names of
 * the nodes are what code reaches through `ui`, with levels counted from 1, as in `map1` for
 * `levels[0]`.
 */
import { scene } from '#scene';
import { HEIGHT, levels, TABLE, WIDTH } from './levels';

/** Where the pictures are put together. */
const BOARD = { x: 100, y: 222 };

/**
 * Stands on all three pages under the same name, `txtCoins`, so the amount can be written in the
 * same way on each. The folder is passed in because each look has its own coin.
 */
const Coins = ({ folder }: { folder: string }) => (
  <row ground="plate" right={24} y={30} height={64} padding={[8, 20, 8, 14]} gap={8} align="center">
    <picture src={`${folder}/coin.png`} />
    <text name="txtCoins" size={30} bold sample="88888" />
  </row>
);

/** The game has two looks, which differ in their pictures. */
const puzzle = (look: 'ptyx' | 'ptyx2') => {
  // The look is part of the folder as well as of each scene's path, so the two sets share neither.
  const folder = `MiniGame/${look}`;

  // On the game page all pictures and all `map` boxes lie over each other, so those of the other
  // levels have to be hidden. A box stands at BOARD less the level's origin, which brings a piece
  // at its target onto the picture. In level 1 the box is at 100 - 198 = -98 and 222 - 51 = 171,
  // so the first piece, with its target 280, 51, stands at 182, 222. Its corner 300, 0 is at 218,
  // 0 within the piece and so comes to 400, 222, just 300 to the right of the board's corner.
  return [
    scene(
      `MiniGame/${look}/IdxScene`,
      <page>
        <picture src={`${folder}/title.jpg`} x={0} centerY={0} />
        <box fill>
          <Coins folder={folder} />
          <text text="妙手拼图" size={84} bold outlined stroke={14} centerX={0} centerY={-420} />
          <button name="btnStart" label="开始游戏" centerX={0} centerY={430} width={320} />
        </box>
      </page>,
    ),

    scene(
      `MiniGame/${look}/ChoLvScene`,
      <page>
        <picture src={`${folder}/ground.jpg`} x={0} centerY={0} />
        <box fill>
          <box name="boxTown" fill mouseEnabled>
            <picture src={`${folder}/town.jpg`} x={0} centerY={0} />
            <row ground="plate" width={560} centerX={0} bottom={200} padding={[16, 20, 16, 20]}>
              <text
                text="点下方的“闯关”，把散落的画拼回原样。"
                width={520}
                height={64}
                lines={2}
                align="center"
                valign="middle"
              />
            </row>
          </box>
          <column name="boxLevels" fill padding={[150, 40, 190, 40]} gap={34} align="center" justify="center">
            <grid columns={2} gap={24}>
              {levels.map(({ title }, i) => (
                <button name={`btnLevel${i + 1}`} src={`${folder}/card${i + 1}.png`} width={300} height={270}>
                  <picture name={`imgChosen${i + 1}`} src={`${folder}/chosen.png`} x={0} y={0} />
                  <picture name={`imgLock${i + 1}`} src={`${folder}/lock.png`} x={0} y={0} />
                  <text text={title} kind="heading" color="text" stroke={0} width={280} align="center" centerX={0} y={220} />
                </button>
              ))}
            </grid>
            <button name="btnStart" label="开始拼图" width={300} />
          </column>
          <column name="boxRanking" ground="dialog" width={600} height={560} centerX={0} centerY={-20} gap={20} justify="center">
            <picture src={`${folder}/podium.png`} />
            <text text="暂无排名" color="soft" align="center" />
          </column>
          <Coins folder={folder} />
          <box ground="footbar" x={0} bottom={0} width={720} height={120}>
            <tabs name="tabs" kind="subtab" labels="城镇,闯关,排行" centerX={0} y={26} width={640} height={70} />
          </box>
        </box>
      </page>,
    ),

    scene(
      `MiniGame/${look}/GameScene`,
      <page>
        <picture src={`${folder}/ground.jpg`} x={0} centerY={0} />
        <box fill>
          <box width={720} height={1280} centerX={0} centerY={0}>
            <button name="btnReturn" kind="wood" small label="返回" x={24} y={30} />
            <text
              name="txtTitle"
              size={44}
              bold
              outlined
              stroke={9}
              width={240}
              align="center"
              centerX={0}
              y={32}
              sample="第一关"
            />
            <Coins folder={folder} />
            <row x={100} y={122} width={520} height={56} gap={14} align="center">
              <progress name="barTime" kind="gold" width={430} height={24} />
              <text name="txtTime" size={40} bold outlined stroke={8} width={70} align="center" sample="50" />
            </row>

            <picture src={`${folder}/frame.png`} x={BOARD.x - 24} y={BOARD.y - 24} />
            <picture src={`${folder}/table.png`} x={12} y={BOARD.y + TABLE.y - 252} />
            {levels.map((_, i) => (
              // What belongs there can be made out.
              <picture
                name={`picture${i + 1}`}
                src={`${folder}/picture${i + 1}.jpg`}
                x={BOARD.x}
                y={BOARD.y}
                width={WIDTH}
                height={HEIGHT}
                alpha={0.2}
              />
            ))}
            {levels.map(({ origin: [x, y] }, i) => (
              <box name={`map${i + 1}`} x={BOARD.x - x} y={BOARD.y - y} width={0} height={0} />
            ))}
            <button name="btnAddTime" kind="jade" label="300铜钱 加10秒" width={340} centerX={0} y={1166} />
          </box>

          <box name="boxWin" fill mouseEnabled>
            <column ground="dialog" width={560} centerX={0} centerY={240} padding={[48, 40, 44, 40]} gap={24}>
              <text text="拼好了！" kind="heading" size={44} color="jade" />
              <row gap={8} align="center">
                <picture src={`${folder}/coin.png`} />
                <text text="+50" size={34} bold />
              </row>
              <row gap={24}>
                <button name="btnWinHome" kind="wood" label="返回" />
                <button name="btnNext" kind="red" label="下一关" />
              </row>
            </column>
          </box>
          <box name="boxFail" fill mouseEnabled>
            <column ground="dialog" width={560} centerX={0} centerY={240} padding={[48, 40, 44, 40]} gap={24}>
              <text text="时间到！" kind="heading" size={44} color="red" />
              <text text="拼到哪里，就从哪里接着来。" width={460} align="center" />
              <row gap={24}>
                <button name="btnFailHome" kind="wood" label="返回" />
                <button name="btnAgain" kind="red" label="再来一次" />
              </row>
            </column>
          </box>
          <button name="btnSkip" kind="wood" small label="跳过" right={24} bottom={34} visible={false} />
        </box>
      </page>,
    ),
  ];
};

/**
 * Both sets have the same page names and node names, as in `MiniGame/ptyx/GameScene` and
 * `MiniGame/ptyx2/GameScene`, so the same code can work with either. A node that is added within
 * `puzzle` appears in both.
 */
export default [...puzzle('ptyx'), ...puzzle('ptyx2')];
