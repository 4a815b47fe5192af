/*
 * Lays out the reader with two alternative bodies, a letter and a talk of two bubbles, above one
 * set of buttons. MailReadPanel.ts finds the parts of a bubble by joining a prefix with "Own" or
 * "Reply", so these endings must stay the same in both. The largest text, 330 by 121, plus the
 * margins 38 and 33 gives the bubble's 368 by 154; the constants there repeat these sizes.
 */
import { scene } from '#scene';

/** A head, and beside it a bubble that code makes as large as its text. */
const Message = ({ whose, mine = false }: { whose: string; mine?: boolean }) => (
  <box name={`box${whose}`} width={530} height={200}>
    <head name={`head${whose}`} x={mine ? 446 : 0} y={0} scaleX={0.8} scaleY={0.8} />
    <text name={`txtName${whose}`} bold size={20} x={mine ? 66 : 96} y={0} width={368} align={mine ? 'right' : 'left'} />
    <picture name={`img${whose}`} src="ui/row.png" sizeGrid="24,24,28,24" x={mine ? 66 : 96} y={30} width={368} height={154}>
      <scroll name={`panel${whose}`} x={19} y={15} width={330} height={121}>
        <rich name={`txt${whose}`} width={330} />
      </scroll>
    </picture>
    <text name={`txtTime${whose}`} kind="note" x={mine ? 66 : 96} y={190} width={368} align={mine ? 'right' : 'left'} />
  </box>
);

/**
 * Letter and talk are never shown together. Of the buttons one choice is visible: claiming,
 * deleting, or the pair for a player's mail.
 */
export default scene(
  'mail/MailReadPanel',
  <dialog title="邮件">
    <column closes>
      <column name="boxLetter" align="start" gap={6} closes>
        <text name="txtMailTitle" kind="heading" width={576} sample="主公" shrink />
        <text name="txtSender" kind="note" sample="主公" />
        <line width={576} />
        <scroll name="panelContent" height={380}>
          <rich name="txtContent" leading={8} />
        </scroll>
        <scroll name="panelItems" horizontal width={576} height={92} />
      </column>
      <column name="boxTalk" gap={18} closes>
        <Message whose="Own" mine />
        <Message whose="Reply" />
      </column>
    </column>
    <box name="boxButtons" height={74}>
      <button name="btnGet" kind="jade" label="领取" />
      <button name="btnDel" kind="wood" label="删除" />
      <row name="boxUser" gap={60}>
        <button name="btnUserDel" kind="wood" label="删除" />
        <button name="btnUseWri" label="回复" />
      </row>
    </box>
  </dialog>,
);
