/*
 * Lays out three dialogs about a single curio: one to raise it, one to compare its first and full
 * stars, and one to announce that it was won. The first two share the groups of bonuses and the
 * row of the hero, so a change to either helper shows in both. Visibility set here is just the
 * starting state.
 */
import { scene } from '#scene';

/** What the curio gives, in two groups. */
const Bonuses = () => (
  <column gap={10} closes>
    <text name="text_title1" bold width={540} align="center" shrink sample="武将专属" />
    <column ground="inset" width={560} closes>
      <attrs name="attrT" count={4} width={530} size={22} />
    </column>
    <text name="text_title2" bold width={540} align="center" shrink sample="技能加成" />
    <column ground="inset" width={560} closes>
      <attrs name="attrB" count={4} width={530} size={22} />
    </column>
  </column>
);

/** The hero that it is made for. */
const ForHero = () => (
  <row name="spSpec" gap={18}>
    <cell name="gridForHero" />
    <text name="txtNote" lines={2} width={230} valign="middle" />
  </row>
);

/**
 * Several elements take turns rather than stand together. In the tip the buttons for first and
 * full attributes lie at the same spot in one box, and the first starts hidden; showing both would
 * cover one with the other. When raising, the costs and the button sit in one column, so they can
 * be hidden as a whole, while the text for full stars starts hidden. The cost names end in 0, 1
 * and 2.
 */
export default [
  scene(
    'valhalla/QwzUpStar',
    <dialog title="珍奇" gap={12}>
      <node type="valhalla/QwzItem" name="itemIcon" />
      <Bonuses />
      <ForHero />
      <button name="btnChange" kind="wood" small label="更换武将" width={180} visible={false} />
      <column name="spUp" gap={12}>
        <box width={560} height={148}>
          <row gap={24} closes centerX={0} y={0}>
            {[0, 1, 2].map(i => (
              <column name={`boxCost${i}`} width={120} gap={8}>
                <cell name={`cost${i}`} />
                <text name={`txtCost${i}`} bold width={120} align="center" shrink sample="100/200" />
              </column>
            ))}
          </row>
        </box>
        <button name="btnUp" kind="red" label="升星" width={300}>
          <dot name="redUp" visible={false} />
        </button>
      </column>
      <text name="txtFull" kind="heading" text="已满星" color="gold" visible={false} />
    </dialog>,
  ),

  scene(
    'valhalla/QWZTip',
    <dialog title="珍奇" gap={14}>
      <node type="valhalla/QwzItem" name="itemIcon" />
      <Bonuses />
      <ForHero />
      <box width={300} height={72}>
        <button name="btnchuji" kind="wood" x={0} y={0} width={300} label="初始属性" visible={false} />
        <button name="btnMax" kind="wood" x={0} y={0} width={300} label="满星属性" />
      </box>
    </dialog>,
  ),

  scene(
    'valhalla/QwzActivePanelUI',
    <dialog name="box" title="获得珍奇" close={false} gap={16}>
      <box name="bg" width={540} height={300}>
        <box name="box_spine" centerX={0} y={150} width={0} height={0} />
        <picture name="icon" centerX={0} y={60} width={180} height={180} />
        <head name="head" x={350} y={30} />
      </box>
      <text name="txtName1" size={30} bold width={500} align="center" shrink sample="夜明珠" />
      <text name="txtDesc" width={520} align="center" shrink sample="专属" />
      <button name="btnUp" kind="red" label="前往查看" width={300} />
      <text text="点击其他区域关闭" kind="note" />
    </dialog>,
  ),
];
