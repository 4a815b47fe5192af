/*
 * Lays out the sign-in page and the cell that its list repeats for each day. The names are how the
 * code reaches the parts: DailySignPanel fills month, day, advice and button at each render, so
 * the button's label written here holds only until the first one. In a cell, the countdown takes
 * turns with the number of the day, which the panel writes only while the countdown is hidden.
 */
import { scene } from '#scene';

export default [
  scene(
    'yuying/dailySign/DailySignPanel',
    <page on="sheet" width={672} height={900} gap={14}>
      <box width={672} height={200}>
        <picture src="center/flzx_bg_mrqd.jpg" x={0} y={0} width={672} height={200} />
        <column x={28} y={22} width={300} gap={8} align="start">
          <text name="txtMonth" size={34} bold outlined color="#ffe27a" width={300} shrink />
          <row closes gap={10}>
            <text text="今日宜" size={24} outlined />
            <text name="txtSould" size={26} bold outlined width={190} shrink />
          </row>
        </column>
        <text name="txtDay" size={84} bold outlined right={40} y={40} width={150} align="center" sample="31" />
        <button name="btnRule" src="common/btn_wenhao.png" right={12} bottom={12} />
      </box>
      <list name="list" columns={5} gap={8} width={612} fill>
        <node type="yuying/dailySign/DaliSignItem" />
      </list>
      <row width={640} height={84} justify="center">
        <button name="btnSign" kind="red" label="签到" width={280} />
      </row>
    </page>,
  ),
  scene(
    'yuying/dailySign/DaliSignItem',
    <box width={116} height={140}>
      <node type="yuying/DayCell" name="day" />
      <text name="txtTime" size={20} color="jade" stroke={0} bold y={115} width={116} align="center" shrink />
      <picture name="imgNext" src="ui/ribbon.png" x={20} y={50}>
        <text text="再领" size={20} bold x={2} y={0} width={74} align="center" shrink />
      </picture>
    </box>,
  ),
];
