/*
 * Lays out the dialog with the comments on a hero, and the row that its list repeats. The dialog
 * has the hero with his likes on top, the scrolling comments in the middle and the input at the
 * foot. The `sample` texts show what kind of content goes into nodes that code fills.
 */
import { scene } from '#scene';

/**
 * Two scenes in one array: the list names the second by its path as its node type. Both paths must
 * stay spelled as the panel code has them, including the small c in `HerocommentPanel`.
 */
export default [
  scene(
    'heroSystem/comment/HerocommentPanel',
    <dialog title="武将评论">
      <row gap={20} width={576}>
        <cell name="grid" />
        <column align="start" gap={10} fill>
          <row gap={10}>
            <text name="txtName" size={30} bold sample="青龙偃月" />
            <picture name="weightLv" width={44} height={36} />
          </row>
          <text name="txtCount" kind="note" width={240} shrink sample="评论数：100" />
        </column>
        <row gap={8}>
          <button name="btnGood" src="heroSystem/like.png" />
          <text name="txtLike" size={26} bold width={70} shrink sample="10000" />
        </row>
      </row>
      <list name="listComments" width={576} height={620} gap={10} empty="暂无评论">
        <node type="heroSystem/comment/HeroCommentItem" />
      </list>
      <row gap={12} width={576}>
        <input name="txtInput" maxChars={60} fill />
        <button name="btnSend" small label="发送" width={130} />
      </row>
    </dialog>,
  ),

  scene(
    'heroSystem/comment/HeroCommentItem',
    <box width={576} height={136}>
      <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={576} height={136} />
      <text name="txtName" x={20} y={12} width={400} size={22} bold color="text" stroke={0} shrink sample="主公" />
      <text name="txtContent" x={20} y={44} width={430} height={80} size={22} color="text" stroke={0} lines={3} shrink />
      <button name="btnGood" src="heroSystem/like.png" x={492} y={16} />
      <text name="txtLike" x={462} y={88} width={124} size={22} bold color="text" stroke={0} align="center" shrink sample="100" />
    </box>,
  ),
];
