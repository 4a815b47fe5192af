/*
 * Lays out the celebration of a step with every part that it may have: picture, cells, stars,
 * attributes, skill and text. `SuccessDialog` shows those that its `Success` fills, stacks them
 * from the title down to the closing hint, and gives `bg` the height of the box. A click on `bg`
 * closes it.
 */
import { scene } from '#scene';

/**
 * The places of the cells and the arrow across `boxCells` come from `showCells`. Two cells of 110,
 * an arrow of 60 and two gaps of 26 take 332 of the 600, so they begin at 134, 270 and 356; a
 * single cell begins at 245. Changing a width here means changing the class's constants too.
 */
export default scene(
  'commonpanel/SuccessDialog',
  <page>
    <box name="box" centerX={0} centerY={0} width={720} height={560} mouseEnabled>
      <picture src="commonpanel/rays.png" x={0} y={-210} />
      <picture name="bg" src="common/bg_alert4.png" sizeGrid="40,0,40,0" x={0} y={0} width={720} height={560} />
      <box name="boxTitle" y={-40} width={720} height={72}>
        <text name="txtTitle" size={52} bold color="#ffe27a" stroke={8} sample="升级成功" enter="grow" />
      </box>
      <picture name="imgSubject" y={50} width={200} height={200} />
      <box name="boxCells" y={50} width={600} height={130}>
        <cell name="cellOld" x={0} y={10} />
        <picture name="toward" src="ui/toward.png" width={60} height={44} />
        <cell name="cellNew" x={0} y={10} />
      </box>
      <row name="boxStars" y={140} width={600} height={48} gap={24} justify="center">
        <stars name="starsOld" width={130} height={26} />
        <picture src="ui/toward.png" width={60} height={44} />
        <stars name="starsNew" width={130} height={26} />
      </row>
      <attrs name="attrs" y={200} width={600} enter="below" />
      <row name="boxSkill" y={400} width={600} gap={18}>
        <skill name="skill" />
        <column align="start" gap={4} fill>
          <text name="txtSkill" bold color="#ffe27a" sample="战法" />
          <rich name="txtSkillDesc" size={22} lines={3} />
        </column>
      </row>
      <text name="txtDesc" y={520} width={600} lines={1} align="center" />
      <text name="txtClose" y={600} size={22} text="点击任意处关闭" color="#e0c796" />
    </box>
  </page>,
);
