import { scene } from '#scene';

/** The line on the city's main screen. */
export default scene(
  'chat/ChatItem',
  <box width={400} height={64}>
    <component type="ScaleButton" />
    <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={6} width={400} height={54} />
    <picture src="main/chat.png" x={10} y={12} />
    <text name="txtChatType" x={50} y={20} size={20} color="#ffe27a" width={50} align="center" shrink />
    <box name="boxChatContent" x={104} y={14} width={284} height={38} clip>
      <rich name="txtChatContent" x={0} y={5} size={20} color="#e0c796" />
    </box>
    <text name="txtChatMore" text="…" x={370} y={19} size={20} color="#e0c796" visible={false} />
    <picture name="redChat" src="common/frame_tishi.png" right={-4} y={-2} visible={false} />
  </box>,
);
