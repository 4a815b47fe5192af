/*
 * Lays out two screens about tasks: the main task box alone on a page that lets clicks through,
 * and the dialog of chapter goals. The dialog stacks the chapter's progress, a row of rewards with
 * its claim button, and a list with four rows in view. The names given here are how panel code
 * reaches the parts.
 */
import { scene } from '#scene';
import { TaskBox } from './taskPiece';

/**
 * TaskBox takes its place from the properties passed to it; at 8 and 4, with a size of 400 by 92,
 * it reaches to x 408 and y 96. In a task row, imgGet and btnGo share one small box and would
 * overlap if both were visible.
 */
export default [
  scene(
    'main/TaskItemPanel',
    <page mouseThrough>
      <TaskBox x={8} y={4} />
    </page>,
  ),
  scene(
    'taskMoshou/TaskMoshouPanel',
    <dialog title="章节目标" gap={16}>
      <row gap={0}>
        <text text="本章进度  " />
        <text name="txtTaskJD" size={28} bold sample="0" />
      </row>
      <row ground="inset" width={576} height={124} gap={12} padding={[10, 14]}>
        <list name="listRewards" horizontal columns={1} gap={10} fill height={100}>
          <box width={100} height={100}>
            <cell name="cell" x={0} y={0} scaleX={0.9} scaleY={0.9} />
          </box>
        </list>
        <button name="btnGet" small label="领取" width={124} />
      </row>
      <list name="listTasks" rows={4} gap={10}>
        <row ground="row" height={108} gap={14} padding={[10, 16, 14, 14]}>
          <cell name="cell" scaleX={0.76} scaleY={0.76} />
          <column align="start" gap={4} fill>
            <text name="txtTitle" size={22} bold sample="主公" />
            <text name="txtCnt" size={20} sample="0" />
          </column>
          <box width={130} height={64}>
            <picture name="imgGet" src="cn/common/img_yilingqu.png" centerX={0} centerY={0} />
            <button name="btnGo" small kind="wood" label="前往" width={124} centerX={0} />
          </box>
        </row>
      </list>
      <text name="txtClose" kind="note" text="点击此处关闭" />
    </dialog>,
  ),
];
