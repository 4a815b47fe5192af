/*
 * Lays out the page of the bear game: an empty box that the game's code fills, two result dialogs
 * above it, and a skip button. Dialogs and button start hidden, and BearMainPanel reaches them
 * through its ui by these names.
 */
import { scene } from '#scene';

const Result = ({ name, button, title, text }: { name: string; button: string; title: string; text: string }) => (
  <box name={name} fill visible={false}>
    <column ground="dialog" width={520} centerX={0} centerY={0} padding={[48, 40, 44, 40]} gap={26}>
      <text text={title} kind="heading" size={40} />
      <text text={text} width={430} align="center" lines={2} />
      <button name={button} label="再来一次" />
    </column>
  </box>
);

export default scene(
  'MiniGame/BearGame/Main',
  <page>
    <box fill>
      <box name="box" fill mouseEnabled />
      <Result name="boxFail" button="btnBack" title="掉进冰海" text="左右倾斜手机，或按住屏幕一侧，让小熊落在浮冰上。" />
      <Result name="boxWin" button="btnBack2" title="登上雪岛" text="小熊跃过重重浮冰，平安到家。" />
      <button name="btnSkip" kind="wood" small label="跳过" right={60} y={40} visible={false} />
    </box>
  </page>,
);
