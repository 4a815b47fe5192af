/*
 * Lays out the dialog in which a spirit is raised: the spirit with its present and next level, the
 * experience bar, the price in gold, the list of materials and two buttons. ZhuLingPanel reaches
 * the nodes through ui by the names given here, so a renamed node has to be renamed there too.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/qiling/ZhuLingPanel',
  <dialog title="器灵升级" gap={12}>
    <column name="boxSpirit" ground="inset" width={576} gap={8}>
      <row width={540} gap={18}>
        <cell name="cellSpirit" />
        <column align="start" gap={6} fill>
          <text name="txtName" kind="heading" width={400} shrink />
          <row gap={12}>
            <text name="txtLv" bold width={46} sample="+10" />
            <row name="boxNext" gap={12}>
              <picture src="ui/toward.png" />
              <text name="txtNextLv" bold color="jade" width={200} shrink sample="+10(满级)" />
            </row>
          </row>
        </column>
      </row>
      <attrs name="attrs" width={540} columns={2} count={2} size={22} />
    </column>
    <box width={540} height={34}>
      <progress name="barExp" x={20} y={4} width={500} height={26} />
      <text name="txtExp" size={22} bold outlined centerX={0} centerY={0} width={480} align="center" />
    </box>
    <row name="boxGold" gap={10} height={44}>
      <picture name="imgGold" width={40} height={40} />
      <text name="txtGold" bold width={320} shrink sample="12.00万/358.00万" />
    </row>
    <column ground="inset" width={576} padding={[4, 14, 4, 14]}>
      <scroll name="panelItems" width={548} height={430} empty="没有可用的材料" />
    </column>
    <row gap={24}>
      <button name="btnOnekey" kind="wood" label="一键放入" width={240} />
      <button name="btnSure" kind="red" label="升级" width={260} />
    </row>
  </dialog>,
);
