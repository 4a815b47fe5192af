/*
 * Lays out the contest's dialogs and the items of their lists as scenes. The panels find a scene
 * by its path and a node by its name, such as txtCnt2 or list2, so a name can change only together
 * with the code that reads it. What is repeated for each way is built from WAYS, with way - 1 as
 * the index into the name lists. The title 上路阵容 is just a starting text: for way 3 the dialog
 * shows 下路阵容.
 */
import { scene } from '#scene';
import type { Content } from '#scene/jsx-runtime';
import { Rival, TeamRow } from '../../guild/battle/parts';
import { WAYS, wayNames } from './board';

/**
 * In the order of the ways, 1 to 3. FamliyMjRoadChosesDialog takes the same buttons in the same
 * order and joins by position.
 */
const choices = ['btnLeft', 'btnCenter', 'btnRight'];
/**
 * The first has no number, so these names cannot be built from the way as txtCnt1 to txtCnt3 are.
 */
const lists = ['list', 'list2', 'list3'];
/**
 * Three columns and two gaps of 16 fill the inside of the dialog: 3 * 206 + 2 * 16 = 650, which is
 * 716 less 33 on either side.
 */
const COLUMN = 206;

/** Both guilds of the contest. */
const Rivals = ({ children }: { children?: Content }) => (
  <row ground="row" width={650} height={120} justify="between" padding={[10, 14, 14, 14]}>
    <Rival side={1} />
    <Rival side={2} />
    {children}
  </row>
);

/**
 * In FamilyMjWarSituationPanel two lists of 318 leave 14 between them in the box of 650. imgXiaDi
 * takes exactly the place of list2, and fontResult lies on it, 300 wide with 9 free on either
 * side; the panel shows either the list or these two. Its tabs get the way names as one text with
 * commas, 上路,中路,下路. The 870 of TeamsVSResultList is the most that MjFightDetail lets the list
 * have, and fewer duels make it shorter.
 */
export default [
  scene(
    'familyMj/FamliyMjRoadChosesDialog',
    <dialog title="出战之路" width={716} padding={[64, 33, 36, 33]}>
      <text text="选择一路，与盟友并肩争夺宝藏" kind="note" />
      <row gap={16}>
        {WAYS.map(way => (
          <column ground="row" width={COLUMN} height={320} gap={12} padding={[14, 10, 16, 10]}>
            <text text={wayNames[way - 1]} kind="heading" width={COLUMN - 24} align="center" shrink />
            <picture src={`familyMj/way${way}.png`} width={180} height={120} />
            <row closes gap={8}>
              <text text="现有队伍" color="soft" size={22} />
              <text name={`txtCnt${way}`} bold width={36} />
            </row>
            <button name={choices[way - 1]} small kind="jade" label="加入" width={140} />
          </column>
        ))}
      </row>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjRoardListDialog',
    <dialog title="上路阵容" width={716} padding={[64, 33, 34, 33]} gap={14}>
      <row closes gap={10}>
        <text text="此路总实力" color="soft" />
        <power name="txtZhanli" width={200} size={24} />
      </row>
      <scroll name="listPanel" height={800} width={650} empty="暂无队伍">
        <template name="itemParent">
          <TeamRow place={92}>
            <button name="btnChange" src="guildBattle/btn_paixu.png" layer="ItemButton" />
          </TeamRow>
        </template>
      </scroll>
      <actions>
        <button name="btnAdd" kind="jade" label="加入此路" />
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjTeamItem',
    <column ground="row" width={COLUMN} height={172} gap={4} padding={[10, 8, 12, 8]}>
      <head name="head1" scaleX={0.7} scaleY={0.7} />
      <text name="txtName1" size={22} bold width={COLUMN - 20} align="center" shrink />
      <power name="txtZhanli1" width={150} size={20} />
    </column>,
  ),
  scene(
    'familyMj/FamilyMjTeamPanel',
    <dialog title="联盟队伍" width={716} padding={[64, 33, 36, 33]}>
      <row gap={16}>
        {WAYS.map(way => (
          <column gap={10}>
            <row ground="plate" width={COLUMN} height={56} justify="center" gap={10}>
              <text text={wayNames[way - 1]} bold width={92} align="right" shrink />
              <text name={`txtCnt${way}`} bold width={50} />
            </row>
            <list name={lists[way - 1]} width={COLUMN} height={820} gap={8} empty="暂无队伍">
              <node type="familyMj/FamilyMjTeamItem" />
            </list>
          </column>
        ))}
      </row>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjWarSituationItem',
    <row ground="row" width={318} height={186} gap={6} padding={[10, 10, 14, 10]}>
      <text name="txtRank" size={28} bold width={36} align="center" />
      <lineup name="lineup" formation width={248} />
    </row>,
  ),
  scene(
    'familyMj/FamilyMjWarSituationPanel',
    <dialog title="战况" width={716} padding={[64, 33, 34, 33]} gap={12}>
      <tabs name="tab" labels={wayNames.join()} />
      <Rivals>
        <picture name="imgVsDi" src="familyMj/vs.png" centerX={-24} centerY={0} width={72} height={72} />
      </Rivals>
      <box width={650} height={700}>
        <list name="list1" x={0} y={0} width={318} height={700} gap={8}>
          <node type="familyMj/FamilyMjWarSituationItem" />
        </list>
        <list name="list2" right={0} y={0} width={318} height={700} gap={8}>
          <node type="familyMj/FamilyMjWarSituationItem" />
        </list>
        <box name="imgXiaDi" ground="inset" right={0} y={0} width={318} height={700} />
        <picture name="fontResult" src="familyMj/gh_img_shengli.jpg" right={9} y={130} width={300} height={400} />
        <nothing name="noGrab" text="此路无人争夺" />
      </box>
      <actions>
        <button name="btn_zhankuang" kind="wood" label="战报" />
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/MjFightDetail',
    <dialog title="战报" width={716} padding={[64, 33, 36, 33]} gap={12}>
      <Rivals />
      <list name="TeamsVSResultList" width={650} height={870} gap={8}>
        <node type="familyMj/MjVsItem" />
      </list>
    </dialog>,
  ),
];
