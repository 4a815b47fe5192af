/*
 * Lays out the help dialog and the row for a saved battle. The three boxes under the tabs fill the
 * same area, and the panel's code makes one of them visible at a time, in the order of the tab
 * labels. Inside the first box the list of topics and the detail view take turns in the same way.
 * The first steps are fixed text built in here, while topics and battles are filled in at run
 * time.
 */
import { scene } from '#scene';

/**
 * One card per entry, in this order. A text gets three lines at a width of 504, so a longer one
 * needs more room in the card below.
 */
const steps: readonly [title: string, text: string][] = [
  ['经营', '建造屋舍，招来百姓，派他们去田里、林中和矿上做工。仓中有粮，城才立得住。'],
  ['晋升', '科技、军事、领土、人口、经济五项达成，官职便升一级，更多玩法随之开启。'],
  ['武将', '招募武将，训练、升星、穿戴装备。前排挡得住，后排才打得出伤害。'],
  ['征战', '弓克枪，枪克骑，骑克盾，盾克弓。开战之前，先看看对手的阵容。'],
  ['联盟', '加入联盟，与盟友互助建造，一同挑战首领。朋友越多，路越好走。'],
];

/**
 * `side` becomes part of the names: "Atk" gives `headAtk` and `txtAtk`, "Def" gives `headDef` and
 * `txtDef`, which the row's class fills.
 */
const Fighter = ({ side }: { side: string }) => (
  <column width={140} gap={8}>
    <head name={`head${side}`} scaleX={0.84} scaleY={0.84} />
    <text name={`txt${side}`} bold width={140} align="center" shrink sample="主公" />
  </column>
);

/**
 * The template `itemParent` is copied for the topics, and its `layer` names are the keys under
 * which the panel supplies the functions that fill a copy. In the battle row `imgWin` and
 * `imgFail` lie on top of each other, so the row's class has to hide one of them.
 */
export default [
  scene(
    'roleInfo/GameHelpPanel',
    <dialog title="帮助中心" gap={0}>
      <tabs name="tab" labels="游戏攻略,新手说明,战斗记录" />
      <box ground="inset" width={576} height={760}>
        <box name="boxHelp" fill>
          <scroll name="panelTopics" fill empty="暂无攻略">
            <template name="itemParent">
              <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" width={266} height={92} layer="ItemBg">
                <text name="txtName" bold width={236} centerX={0} y={29} align="center" shrink layer="ItemLabel" />
              </picture>
            </template>
          </scroll>
          <column name="boxDetail" fill gap={12}>
            <row name="btnBack" ground="plate" height={60} gap={12}>
              <picture src="roleInfo/back.png" />
              <text name="txtTopic" bold fill shrink />
            </row>
            <scroll name="panelDetail" fill>
              <rich name="txtDetail" leading={10} grows />
            </scroll>
          </column>
        </box>
        <scroll name="boxExplain" fill gap={12}>
          {steps.map(([title, text]) => (
            <column ground="row" width={536} align="start" gap={6}>
              <text text={title} kind="heading" color="red" />
              <text text={text} width={504} lines={3} />
            </column>
          ))}
        </scroll>
        <box name="boxVideo" fill>
          <list name="listVideo" fill gap={8} empty="暂无战斗记录">
            <node type="roleInfo/CombatRecordItem" />
          </list>
        </box>
      </box>
    </dialog>,
  ),

  scene(
    'roleInfo/CombatRecordItem',
    <row ground="row" width={544} height={184} gap={10} padding={[12, 16, 16, 16]}>
      <Fighter side="Atk" />
      <column fill gap={6}>
        <box width={140} height={44}>
          <picture name="imgWin" src="ui/tag-jade.png" sizeGrid="0,16,0,16" width={140} height={44}>
            <text text="胜利" bold color="cream" stroke={4} width={140} y={5} align="center" shrink />
          </picture>
          <picture name="imgFail" src="ui/tag-red.png" sizeGrid="0,16,0,16" width={140} height={44}>
            <text text="失败" bold color="cream" stroke={4} width={140} y={5} align="center" shrink />
          </picture>
        </box>
        <text name="txtDate" kind="note" align="center" width={200} sample="2026年12月31日" shrink />
        <row gap={8}>
          <button name="btnDel" small kind="wood" label="删除" width={98} />
          <button name="btnReplay" small label="回放" width={98} />
        </row>
      </column>
      <Fighter side="Def" />
    </row>,
  ),
];
