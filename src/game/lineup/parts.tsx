/*
 * Lays out the ground for both line-ups, with the caller's children on it and a strip of two hints
 * near the lower edge.
 */
import type { Content } from '#scene/jsx-runtime';

/**
 * Picture 28, gap 2 and text 104 make up the width of 134.
 */
const Hint = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <row name={name} gap={2} width={134}>
    <picture src={`zhengzhan/${icon}.png`} />
    <text text={text} size={20} width={104} shrink />
  </row>
);

/** Where both sides are drawn up, with what else stands there. */
export const Field = ({ children }: { children?: Content }) => (
  <box width={720} height={600}>
    <picture src="zhengzhan/field.jpg" x={0} y={0} />
    <node type="zhengzhan/LineUpField" name="field" x={0} y={0} />
    {children}
    <row name="boxNotes" ground="pill" centerX={0} y={556} width={300} height={38} gap={8} padding={[0, 10, 0, 10]}>
      <Hint name="imgNote1" icon="hint_tap" text="点击下阵" />
      <Hint name="imgNote2" icon="hint_drag" text="拖动换位" />
    </row>
  </box>
);
