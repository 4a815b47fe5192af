/*
 * Lays out the dialog in which a player picks a server, and the two cells that its lists repeat.
 * The server of the last login stands on top; below it the groups are on the left and the servers
 * of the chosen group on the right. The panel's code reaches the parts through the names given
 * here, and the lists find their cells through the scene names, so a new name has to be carried
 * over to both.
 */
import { scene } from '#scene';

export default [
  scene(
    'server/ServerSelectPanel',
    <dialog name="box" title="选择服务器" width={690} padding={[60, 32, 38, 32]}>
      <row ground="inset" gap={12}>
        <text text="上次登录" color="soft" />
        <picture name="imgLast" width={36} height={36} />
        <text name="txtLast" bold clip fill />
      </row>
      <row gap={14} height={640}>
        <list name="listGroup" width={178} gap={8} fill>
          <node type="server/ServerButton" />
        </list>
        <list name="listServer" gap={8} empty="还没有登录过的服务器" fill>
          <node type="server/ServerListItem" />
        </list>
      </row>
    </dialog>,
  ),

  scene(
    'server/ServerButton',
    <box width={178} height={68}>
      <column name="boxOff" ground="row" justify="center" fill>
        <text name="txtOff" size={22} sample="最近登录" />
      </column>
      <box name="boxOn" fill>
        <picture src="ui/button-red.png" sizeGrid="26,30,32,30" fill />
        <text
          name="txtOn"
          size={22}
          bold
          color="cream"
          stroke={4}
          strokeColor="#5a120e"
          align="center"
          width={178}
          y={18}
          sample="最近登录"
        />
      </box>
    </box>,
  ),

  scene(
    'server/ServerListItem',
    <row ground="row" width={434} height={76} gap={10}>
      <picture name="imgStatus" width={36} height={36} />
      <text name="txtName" clip fill />
      <text name="txtStatus" size={20} bold sample="新服" />
    </row>,
  ),
];
