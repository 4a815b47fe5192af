/*
 * Lays out one page with three full-size screens on top of each other: the list, the game and the
 * result. Each screen carries its component, which gets its nodes through refs to the names given
 * here, so a renamed node must be renamed in its ref too. SceneControl holds the three screens and
 * turns their visibility on and off. Only the game is visible at first; the list and the result
 * wait for their events. The sheet of heroes is built from HeroConfig, so its rows follow the
 * table that the game itself plays by.
 */
import { prefab, ref, scene } from '#scene';
import { HeroConfig } from './tables';

/**
 * Folder of the pictures of the play screen. The marks in the sheet of heroes come from here too,
 * and their file names are built from the table: a hero of quality 3 asks for quality3.png. A
 * quality that is new in HeroConfig therefore needs a picture of that name in this folder.
 */
const pictures = 'MiniGame/res/ui_common';

/** A sheet over the game that tells something, with the button that closes it. */
const Sheet = ({ name, close, title, children }: { name: string; close: string; title: string; children: unknown }) => (
  <column
    name={name}
    ground="dialog"
    width={640}
    centerX={0}
    centerY={-70}
    gap={18}
    padding={[60, 44, 44, 44]}
    visible={false}
    mouseEnabled
  >
    <text text={title} kind="heading" size={34} />
    {children as string}
    <button name={close} kind="wood" small label="关闭" />
  </column>
);

/**
 * These sentences repeat numbers that are kept elsewhere, and nothing ties them together. The 15
 * coins are PRICE in GameUI.ts and also the text beside the coin under the recruit button. The
 * highest level, 5, is HeroControl.MAX_LEVEL, and the sheet of heroes has a head row of five
 * levels to match. The loss at the gate is the cost that comes with the DogfaceAttack event.
 * Whoever changes one of these must change the words as well. Each sentence is given a width of
 * 540 and two lines.
 */
const rules = [
  '花15铜币招募武将，他先在下方候命。',
  '把武将拖到路旁的石台上，敌军便开始进攻。',
  '武将攻击身边的所有敌人，击倒敌人可得铜币。',
  '再次招募到同一武将，他便升一级，最高5级。',
  '敌人每冲进城门一个，城门便失去1点耐久，耐久耗尽则告负。',
];

/**
 * Order and place matter here. box_ground and box_map have the same size and position, so the
 * ground of a level lies exactly under its map; the bench and the top bar come between them, which
 * lets carried heroes pass over both. The four places of the bench start at x = 10, 136, 262 and
 * 388, and their number must match the four entries of poolHero in GameUI. The levels are handed
 * over as previous, present and next, so the middle one is the large one. Both hints ignore the
 * mouse and so do not catch presses meant for what they point at.
 */
export default scene(
  'MiniGame/Pages/GameUI',
  <page>
    <box fill>
      <component type="SceneControl" game={ref('GameUI')} result={ref('GameOverUI')} list={ref('PlayListUI')} />

      <box name="PlayListUI" fill visible={false} mouseEnabled>
        <component type="PlayListUI" btn_back={ref('btn_back')} game_1={ref('game_1')} />
        <picture src="MiniGame/towerDefence/list.jpg" x={0} centerY={0} />
        <text text="小游戏" kind="title" size={48} outlined centerX={0} y={150} />
        <button name="game_1" src="MiniGame/towerDefence/card.png" centerX={0} centerY={-40}>
          <box ground="plate" width={280} height={64} centerX={0} bottom={-20}>
            <text text="守护城门" size={32} bold centerX={0} centerY={0} />
          </box>
        </button>
        <button name="btn_back" kind="wood" small label="跳过" right={24} y={40} />
      </box>

      <box name="GameUI" fill mouseEnabled>
        <component
          type="GameUI"
          N_btn_recruit={ref('btn_recruit')}
          hong_dian={ref('hong_dian')}
          hong_dian_val={ref('hong_dian_val')}
          btn_exit={ref('btn_exit')}
          btn_info={ref('btn_info')}
          box_info={ref('box_info')}
          btn_info_close={ref('btn_info_close')}
          btn_buff={ref('btn_buff')}
          box_buff={ref('box_buff')}
          btn_buff_close={ref('btn_buff_close')}
          guid_1={ref('guid_1')}
          guid_2={ref('guid_2')}
          guid_2_arrow={ref('guid_2_arrow')}
          text_boci={ref('text_boci')}
          moneyVal={ref('moneyVal')}
          levels={[ref('level_0'), ref('level_1'), ref('level_2')]}
          box_ground={ref('box_ground')}
          box_map={ref('box_map')}
          prefabHero={prefab('MiniGame/Prefabs/box_hero')}
          poolNode={[ref('item0'), ref('item1'), ref('item2'), ref('item3')]}
        />
        {/* In the middle between the bar above and the bench below, on every phone. Heroes are carried over both. */}
        <box name="box_ground" x={0} centerY={-70} width={720} height={900} />
        <picture src={`${pictures}/bench.png`} x={0} bottom={-180} />
        <picture src={`${pictures}/top.png`} x={0} y={-130} />
        <box name="box_map" x={0} centerY={-70} width={720} height={900} />

        <box name="box_pool" x={20} bottom={26} width={500} height={170} mouseThrough>
          {[0, 1, 2, 3].map(i => (
            <box name={`item${i}`} x={i * 126 + 10} y={10} width={100} height={100} />
          ))}
        </box>
        <button name="btn_recruit" label="招募" right={16} bottom={90} width={160} height={84}>
          <box name="hong_dian" right={-8} y={-14} width={40} height={40}>
            <picture src={`${pictures}/badge.png`} x={0} y={0} />
            <text name="hong_dian_val" size={22} bold outlined align="center" width={40} x={0} y={4} sample="2" />
          </box>
        </button>
        <row right={40} bottom={48} gap={6}>
          <picture src={`${pictures}/coin.png`} width={30} height={30} />
          <text text="15" size={24} bold outlined />
        </row>

        <row name="moneyBox" ground="pill" x={16} y={34} gap={8} padding={[4, 20, 4, 12]}>
          <picture src={`${pictures}/coin.png`} width={36} height={36} />
          <text name="moneyVal" size={28} bold width={64} sample="999" />
        </row>
        <row name="level_box" ground="pill" centerX={0} y={34} gap={4} padding={[4, 18]}>
          <text text="关卡" size={22} width={60} />
          {[0, 1, 2].map(i => (
            <text
              name={`level_${i}`}
              size={i === 1 ? 32 : 22}
              bold={i === 1}
              color={i === 1 ? '#ffe27a' : undefined}
              align="center"
              width={40}
              sample="12"
            />
          ))}
        </row>
        <box name="box_boci" ground="pill" centerX={0} y={90} width={190} height={44}>
          <text name="text_boci" size={22} bold align="center" width={180} centerX={0} centerY={0} sample="波数: 10 / 10" />
        </box>
        <row right={16} y={34} gap={8}>
          <button name="btn_info" src={`${pictures}/rules.png`} />
          <button name="btn_buff" src={`${pictures}/heroes.png`} />
        </row>
        <button name="btn_exit" kind="wood" small label="跳过" right={16} y={112} />

        <box name="guid_1" right={16} bottom={190} width={280} height={110} mouseEnabled={false}>
          <box ground="plate" x={0} y={0} width={280} height={56}>
            <text text="先招募一名武将" size={24} bold shrink align="center" width={250} centerX={0} centerY={0} />
          </box>
          <picture src={`${pictures}/down.png`} right={56} y={58} />
        </box>
        <box name="guid_2" x={30} bottom={200} width={360} height={200} mouseEnabled={false}>
          <box ground="plate" x={70} y={90} width={280} height={56}>
            <text text="把武将拖到石台上" size={24} bold shrink align="center" width={250} centerX={0} centerY={0} />
          </box>
          <picture name="guid_2_arrow" src={`${pictures}/arrow.png`} x={30} y={190} rotation={-90} />
        </box>

        <Sheet name="box_info" close="btn_info_close" title="规则">
          <column gap={12} align="start">
            {rules.map(text => (
              <text text={text} width={540} lines={2} />
            ))}
          </column>
        </Sheet>
        <Sheet name="box_buff" close="btn_buff_close" title="武将">
          <column gap={6}>
            <row ground="plate" width={556} height={44} padding={[4, 14]} gap={0}>
              <text text="等级" size={22} width={150} />
              {[1, 2, 3, 4, 5].map(level => (
                <text text={`${level}`} size={22} bold width={74} align="center" />
              ))}
            </row>
            {HeroConfig.map(({ name, quality, attackValue }) => (
              <row ground="plate" width={556} height={44} padding={[4, 14]} gap={0}>
                <picture src={`${pictures}/quality${quality}.png`} width={28} height={28} />
                <text text={name} size={22} bold shrink width={116} />
                <box width={6} height={1} />
                {attackValue.map(value => (
                  <text text={`${value}`} size={22} width={74} align="center" />
                ))}
              </row>
            ))}
          </column>
          <text text="每次攻击的伤害，随等级提升" kind="note" />
        </Sheet>
      </box>

      <box name="GameOverUI" fill visible={false} mouseEnabled>
        <component
          type="GameOverUI"
          bg_win={ref('bg_win')}
          title_win={ref('title_win')}
          bg_err={ref('bg_err')}
          title_err={ref('title_err')}
          btn_next_level={ref('btn_next_level')}
          btn_home={ref('btn_home')}
        />
        <picture name="bg_win" src="MiniGame/towerDefence/won.jpg" x={0} centerY={0} />
        <picture name="bg_err" src="MiniGame/towerDefence/lost.jpg" x={0} centerY={0} />
        <picture name="title_win" src="cn/battleEnd/win_icon.png" centerX={0} centerY={-250} />
        <picture name="title_err" src="cn/battleEnd/lose_icon.png" centerX={0} centerY={-250} />
        <column centerX={0} centerY={260} gap={24}>
          <button name="btn_next_level" label="下一关" />
          <button name="btn_home" kind="wood" label="返回" />
        </column>
      </box>
    </box>
  </page>,
);
