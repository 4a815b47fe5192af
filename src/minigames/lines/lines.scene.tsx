/*
 * Builds the panel of the line puzzle: the field with houses and figures, the bar with level and
 * time, the buttons, and three messages that start hidden. The panel's code reaches the parts by
 * their names, numbered from 1 to 3 where it counts slots from 0. Pictures, captions and places of
 * houses and figures are only samples here, since each layout sets them anew.
 */
import { scene } from '#scene';
import type { Content } from '#scene/jsx-runtime';

/** A picture around its middle, with a name below. */
const Place = ({ name, src }: { name: string; src: string }) => (
  <picture name={name} src={`MiniGame/connectGame/${src}`} x={0} y={0} width={128} height={128} anchorX={0.5} anchorY={0.5}>
    <text name={`txt${name}`} size={22} bold outlined width={190} x={-31} y={122} align="center" shrink />
  </picture>
);

/** Over the whole field, until the player has answered. */
const Message = ({ name, title, children }: { name: string; title: string; children: Content }) => (
  <box name={name} fill visible={false} mouseEnabled>
    <column ground="dialog" width={560} centerX={0} centerY={0} padding={[48, 40, 44, 40]} gap={24}>
      <text text={title} kind="heading" size={40} width={470} align="center" shrink />
      {children}
    </column>
  </box>
);

/**
 * The order of the layers matters. Within Level the lines lie over the houses and under the
 * figures; ctrArea lies over all of it and takes the presses, and the box with the buttons lets
 * those beside its buttons through. The messages come last and take the mouse themselves, so
 * nobody draws beneath them. Level and lines have the 720 by 1280 of the layouts and no offset
 * between them, which lets points be drawn just as they were measured.
 */
export default scene(
  'MiniGame/connectGame/ConnectGamePanel',
  <page>
    <box fill>
      <picture name="currBg" src="MiniGame/connectGame/bg/bg_1.jpg" centerX={0} centerY={0} />
      <box name="Level" width={720} height={1280} centerX={0} centerY={0}>
        {[1, 2, 3].map(slot => (
          <Place name={`Home_${slot}`} src="homeCity/home_1.png" />
        ))}
        <box name="lines" x={0} y={0} width={720} height={1280} />
        {[1, 2, 3].map(slot => (
          <Place name={`Role_${slot}`} src="roleHead/role_1.png" />
        ))}
      </box>
      <box name="ctrArea" fill mouseEnabled />
      <box width={720} height={1280} centerX={0} centerY={0} mouseThrough>
        <row ground="plate" centerX={0} y={40} width={350} height={84} justify="around" padding={[8, 20, 12, 20]}>
          <text name="currLevel" size={32} bold width={150} align="center" sample="第10关" />
          <text name="timeText" size={32} bold width={130} align="center" sample="00:00" />
        </row>
        <button name="startBtn" label="开始" kind="red" centerX={0} y={1160} />
        <button name="restartBtn" label="重来" kind="wood" centerX={0} y={1160} />
        <button name="quitBtn" label="前往王城" kind="wood" small right={24} y={50} />
      </box>
      <Message name="TipBox" title="送他们回家">
        <text text="从每个人身上画一条线，连到他自己的家。三条线都画好后，三人同时出发。" width={470} lines={3} />
        <text text="路线可以交叉，但人不能相撞：绕点远路，就能错开。" width={470} lines={2} color="red" />
        <button name="closeTip" label="明白了" kind="red" />
      </Message>
      <Message name="result_win" title="平安到家">
        <text text="三个人都回到了自己的家。" width={430} align="center" />
        <row gap={20}>
          <button name="btn_back" label="返回" kind="wood" />
          <button name="btn_next" label="下一关" kind="red" />
        </row>
      </Message>
      <Message name="result_fail" title="撞到一起了">
        <text text="换条路线，或者让其中一人绕远一点。" width={430} align="center" lines={2} />
        <row gap={20}>
          <button name="btn_back1" label="返回" kind="wood" />
          <button name="btn_continue" label="再来一次" kind="red" />
        </row>
      </Message>
    </box>
  </page>,
);
