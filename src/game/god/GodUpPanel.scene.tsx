/*
 * Lays out the dialog that raises one god. A picture stage comes first, with the figure, its
 * badges and the arrows; below it are two tabs, a heading row and a box of fixed height. The four
 * columns in that box fill the same space and overlap, so what is seen there rests on their
 * visible flags, which GodUpPanel sets as tabs change and server replies come. At the highest
 * level boxMaxLv lies over boxLv, which stays visible without its costs and button; at the most
 * stars boxMaxStar takes the place of boxStar.
 */
import { scene } from '#scene';

/**
 * GodUpPanel reaches the named nodes as fields of its ui, so a name changed here must change there
 * too. The order of the tab labels is a rule as well: the first is index 0, SHENGJI, and the
 * second is index 1, SHENGXING. The stage is 628 wide, so boxFloat at x 314 lets the gains rise
 * from its middle.
 */
export default scene(
  'god/GodUpPanel',
  <dialog title="神仙养成" width={680} gap={12}>
    <box width={628} height={364} clip>
      <picture src="god/terrace.jpg" x={0} y={0} />
      <figure name="figure" x={194} y={20} width={240} height={312} size={0.95} action="stand" />
      <picture name="imgRare" x={18} y={16} />
      <picture name="imgBest" src="god/best.png" x={18} y={66} />
      <row ground="pill" x={190} y={12} width={248} justify="center">
        <text name="txtName" size={26} bold width={190} align="center" shrink />
      </row>
      <text name="txtLv" size={26} bold outlined stroke={5} right={18} y={18} width={150} align="right" sample="LV.100" />
      <box x={228} bottom={8} width={172} height={30}>
        <stars name="stars" x={20} y={4} />
      </box>
      <button name="btnLeft" src="ui/left.png" x={14} centerY={20} />
      <button name="btnRight" src="ui/right.png" right={14} centerY={20} />
      <button name="btnMax" small kind="wood" label="满级预览" width={150} x={18} bottom={14} />
      <button name="btnAll" small kind="wood" label="总属性" width={150} right={18} bottom={14} />
      <node type="RisingGains" name="boxFloat" x={314} y={220} width={1} height={1} />
    </box>
    <tabs name="btnTab" kind="subtab" width={628} labels="升级,升星" dots="redTabLv,redTabStar" />
    <row width={620} justify="between">
      <column ground="heading" height={40} justify="center">
        <text name="txtTag" size={24} bold color="text" width={200} align="center" shrink />
      </column>
      <button name="btnAdd" small kind="wood" label="获取神仙" width={170} />
    </row>
    <box width={628} height={390}>
      <column name="boxLv" fill gap={10} justify="between">
        <column ground="inset" width={628} padding={[6, 12, 6, 12]}>
          <attrs name="attrsLv" width={600} height={132} count={3} />
        </column>
        <row name="boxSkill" height={94} gap={16}>
          <text text="觉醒技能" bold width={130} align="right" />
          <skill name="skill1" />
          <skill name="skill2" />
        </row>
        <costs name="costs" width={600} />
        <button name="btnUp" label="升级" width={300}>
          <dot name="redUp" visible={false} />
        </button>
      </column>
      <column name="boxStar" fill gap={10} justify="between">
        <starstep name="step" />
        <column ground="inset" width={628} padding={[6, 12, 6, 12]}>
          <attrs name="attrsStar" width={600} height={132} count={3} />
        </column>
        <material name="material" />
        <button name="btnStar" label="升星" width={300}>
          <dot name="redStar" visible={false} />
        </button>
      </column>
      <column name="boxMaxLv" fill justify="end" padding={[0, 0, 60, 0]} visible={false}>
        <text kind="heading" text="已达最高等级" />
      </column>
      <column name="boxMaxStar" fill justify="center" gap={20} visible={false}>
        <stars name="starsMax" />
        <text kind="heading" text="已达最高星级" />
        <column ground="inset" width={420}>
          <attrs name="attrsMax" width={380} height={132} count={3} />
        </column>
      </column>
    </box>
  </dialog>,
);
