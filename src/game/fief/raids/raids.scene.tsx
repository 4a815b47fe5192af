/*
 * Lays out the screens for raiding islands: finding a target, choosing one of its three places,
 * and viewing a single place with its buttons to attack, recapture or give up. The list of places
 * pulls in its rows by the path of another scene in the same array, so that path must be changed
 * in both spots together. Player data and amounts have no value here; their elements are named
 * instead.
 */
import { scene } from '#scene';
import { Foes, Players } from '../parts';

/**
 * The suffix goes into four names: whose 'Owner' yields headOwner, txtOwner, imgOwner and
 * txtOwnerGuild, so both sides can stand in one dialog without sharing a name. The widths add up:
 * picture 30, gap 4 and guild 116 make the 150 of the name above, and two columns of 290 with a
 * gap of 20 fill the 600 of the box in the battle dialog.
 */
const Side = ({ whose, text }: { whose: 'Owner' | 'Holder'; text: string }) => (
  <column ground="inset" width={290} gap={6}>
    <text text={text} size={20} color="soft" />
    <row gap={10}>
      <head name={`head${whose}`} scaleX={0.8} scaleY={0.8} />
      <column align="start" gap={4}>
        <text name={`txt${whose}`} size={22} bold width={150} shrink />
        <row gap={4}>
          <picture name={`img${whose}`} width={30} height={30} />
          <text name={`txt${whose}Guild`} size={20} color="soft" width={116} shrink />
        </row>
      </column>
    </row>
  </column>
);

/**
 * The row scene is used three times as item1 to item3, counted from 1 like the places in the
 * server's messages.
 */
export default [
  scene(
    'fief/FiefSearchPanel',
    <dialog title="寻找宝地" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <Players label="出征" empty="暂无目标" height={560} />
      <row name="boxTime" gap={8} height={34}>
        <text text="可再次搜寻" size={22} color="soft" />
        <text name="txtTime" size={22} bold width={120} sample="00:00:30" />
      </row>
      <actions>
        <button name="btnSearch" label="搜寻" />
      </actions>
    </dialog>,
  ),

  scene(
    'fief/FiefChallengePanel',
    <dialog title="战舫" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <row width={640} justify="end">
        <money name="money" type="ZILUOLAN" />
      </row>
      {[1, 2, 3].map(i => (
        <node type="fief/FiefChallengeItem" name={`item${i}`} />
      ))}
    </dialog>,
  ),

  scene(
    'fief/FiefChallengeItem',
    <row ground="row" width={640} height={140} gap={14}>
      <box width={110} height={100}>
        <picture src="fief/island.png" width={110} height={92} centerX={0} y={10} />
        <picture src="fief/treasure.png" width={50} height={50} centerX={0} y={12} />
        <box name="boxFire" centerX={0} y={60} width={2} height={2} mouseEnabled={false} />
      </box>
      <box fill height={100}>
        <text name="txtFree" text="无人占领" kind="note" color="soft" x={0} />
        <row name="boxHolder" x={0} gap={10}>
          <head name="head" scaleX={0.8} scaleY={0.8} />
          <column align="start" gap={4}>
            <text name="txtName" bold width={180} shrink />
            <power name="txtPower" width={170} />
          </column>
        </row>
      </box>
      <button name="btnFight" small label="出征" width={130} />
    </row>,
  ),

  scene(
    'fief/FiefBattlePanel',
    <dialog title="战舫" gap={14}>
      <box width={600}>
        <row centerX={0} gap={20} closes>
          <Side whose="Owner" text="宝地主人" />
          <column name="boxHolder">
            <Side whose="Holder" text="占领者" />
          </column>
        </row>
      </box>
      <Foes />
      <text name="txtCollect" size={22} bold color="jade" width={560} align="center" />
      <text name="txtEnd" size={22} bold color="red" width={560} align="center" />
      <button name="btnAttack" kind="red" label="进攻" />
      <button name="btnRecapture" kind="red" label="夺回" />
      <button name="btnGiveUp" kind="wood" label="放弃占领" />
    </dialog>,
  ),
];
