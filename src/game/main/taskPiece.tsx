/** The main task as the main screen and its notice show it: what there is to gain, what is to be done, how far it is. */
export const TaskBox = (place: { x: number; y?: number; bottom?: number }) => (
  <box name="boxTaskGuide" width={400} height={92} {...place}>
    <picture src="main/task.png" sizeGrid="26,26,30,26" x={0} y={0} width={400} height={92} />
    <picture name="imgTaskDone" src="main/taskdone.png" sizeGrid="26,26,30,26" x={0} y={0} width={400} height={92} />
    <cell name="taskItem" x={12} y={9} scaleX={0.64} scaleY={0.64} />
    <text name="txtTaskGain" x={14} y={56} width={66} align="right" size={18} bold sample="0" shrink />
    <text name="txtTaskInfo" x={94} y={6} width={296} height={54} size={20} bold lines={2} leading={-4} valign="middle" shrink />
    <text name="txtTaskCnt" x={94} y={56} width={200} size={20} color="#a9e88a" sample="0" />
    <picture name="imgTaskGet" src="ui/tag-red.png" sizeGrid="0,16,0,16" right={12} bottom={14} width={76} height={34}>
      <text text="领取" size={20} bold y={2} width={76} align="center" />
    </picture>
    <box x={5} y={5} width={390} height={78} clip>
      <box name="boxTaskAni" x={41} y={10} width={0} height={0} />
    </box>
  </box>
);
