/*
 * Lays out four parts of the chat list: a player's message, a call for help, a prayer and a
 * notice. The names are what the view classes read, such as txtSuppContent in ChatHelp, so both
 * must change together. Many sizes and places are only a start, since those classes set them anew
 * once they know the text.
 */
import { scene } from '#scene';

/**
 * The tip, 17 wide at x 109, reaches 4 into the bubble at 122 and so covers its outline there. The
 * cells and the button of a prayer get their x from ChatPrayer, by who prays.
 */
export default [
  scene(
    'chat/ChatListItem',
    <box width={664} height={120}>
      <head name="head" x={0} y={0} />
      <text name="txtName" x={122} y={2} size={22} bold sample="主公" color="text" stroke={0} />
      <node type="component/Chenghao" name="title" x={0} y={-26} />
      <picture name="bg" src="chat/bubble.png" sizeGrid="20,20,24,20" x={122} y={36} width={200} height={60} />
      <picture name="bubble" src="chat/tip.png" x={109} y={50} />
      <rich name="txtContent" x={142} y={50} width={486} size={22} leading={5} color="text" stroke={0} />
    </box>,
  ),
  scene(
    'chat/ChatHelp',
    <box width={486} height={108}>
      <cell name="support" x={360} y={0} />
      <text name="txtSuppTitle" x={21} y={0} size={22} bold width={324} shrink color="text" stroke={0} />
      <rich name="txtSuppContent" x={21} y={32} width={324} size={20} leading={3} color="text" stroke={0} />
      <line name="line" x={21} y={70} width={324} />
      <text name="txtSuppName" x={21} y={80} size={20} color="soft" sample="主公" stroke={0} />
      <text name="txtSuppStatu" x={367} y={116} size={20} bold width={96} align="center" shrink color="text" stroke={0} />
    </box>,
  ),
  scene(
    'chat/ChatPrayer',
    <box width={400} height={90}>
      <cell name="prayGrid1" y={0} scaleX={0.8} scaleY={0.8} />
      <cell name="prayGrid2" y={0} scaleX={0.8} scaleY={0.8} />
      <button name="btnPrayLook" small label="援助" y={17} width={130} />
    </box>,
  ),
  scene(
    'chat/ChatSysItem',
    <box width={664} height={40}>
      <picture name="iconType" src="chat/icon_xitong.png" x={6} y={0} width={40} height={40} />
      <text name="labType" x={50} y={7} width={62} size={20} bold color="gold" sample="系统" shrink stroke={0} />
      <rich name="txtContent" x={118} y={4} width={534} leading={5} color="text" stroke={0} />
    </box>,
  ),
];
