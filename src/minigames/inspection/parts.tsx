import type { Content } from '#scene/jsx-runtime';

// What the short games have in common. The scripts of a dialog are put in as its children.

const Dialog = ({
  children,
  ...props
}: {
  name: string;
  width: number;
  height: number;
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
  children?: Content;
}

/** What the game is about. */
export const Start = ({ name, title, rules, lines, button, children }: StartProps) => (
  <Dialog name={name} width={580} height={280 + 40 * lines}>
    {children}
    <text text={title} kind="heading" size={40} centerX={0} y={56} />
    <text text={rules} width={460} lines={lines} align="center" centerX={0} y={128} />
    <Confirm name={button} label="开始游戏" />
  </Dialog>
);

interface OverProps {
  name: string;
  title: string;
  /** For a script that writes another one. */
  titleName?: string;
  score: string;
  sample: string;
  button: string;
  label?: string;
  children: Content;
}

/** What came of it. */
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
