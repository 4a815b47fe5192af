import type { Content } from '#scene/jsx-runtime';

// What the short games have in common. The scripts of a dialog are put in as its children.

const Dialog = ({
  children,
  ...props
}: {
  name: string;
  width: number;
  height: number;
  centerY?: number;
  visible?: boolean;
  children: Content;
}) => (
  <box ground="dialog" anchorX={0.5} anchorY={0.5} centerX={0} centerY={-60} {...props}>
    {children}
  </box>
);

const Confirm = ({ name, label }: { name: string; label: string }) => (
  <button name={name} label={label} centerX={0} bottom={50}>
    <component type="SubGame_btn" />
  </button>
);

interface StartProps {
  name: string;
  title: string;
  rules: string;
  lines: number;
  button: string;
  /** Three pictures of what the game is played with, on a strip. */
  things: readonly string[];
  children?: Content;
}

/** What the game is about. It stands in the upper half: what is played with shows below it. */
export const Start = ({ name, title, rules, lines, button, things, children }: StartProps) => (
  <Dialog name={name} width={580} height={412 + 36 * lines} centerY={-200}>
    {children}
    <column ground="title" centerX={0} y={-26} width={360} height={64} justify="center">
      <text text={title} kind="title" width={250} align="center" shrink />
    </column>
    <row ground="inset" centerX={0} y={62} width={500} height={168} gap={24} justify="center">
      {things.map(thing => (
        <picture src={thing} width={130} height={140} />
      ))}
    </row>
    <text text={rules} width={470} height={36 * lines} lines={lines} align="center" valign="middle" centerX={0} y={248} />
    <Confirm name={button} label="开始游戏" />
  </Dialog>
);

interface OverProps {
  name: string;
  title: string;
  /** The name of the title's node, for a script that changes the title. */
  titleName?: string;
  score: string;
  sample: string;
  button: string;
  label?: string;
  children: Content;
}

/** The dialog at the end of a game, with its result. */
export const Over = ({ name, title, titleName, score, sample, button, label = '确定', children }: OverProps) => (
  <Dialog name={name} width={520} height={360} visible={false}>
    {children}
    <text name={titleName} text={title} kind="heading" size={40} width={440} align="center" centerX={0} y={56} />
    <text name={score} size={36} bold width={440} align="center" centerX={0} y={140} sample={sample} />
    <Confirm name={button} label={label} />
  </Dialog>
);

/** Before the start it leads out, and after it to the result. */
export const Leave = ({ name, right = 24, y = 52 }: { name: string; right?: number; y?: number }) => (
  <button name={name} kind="wood" small label="离开" right={right} y={y}>
    <component type="SubGame_btn" />
  </button>
);
