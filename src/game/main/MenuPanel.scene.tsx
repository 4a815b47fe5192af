/*
 * Lays out the menu at the foot of the screen: a row of seven tabs and a help button above it.
 * Inside a tab the names `light`, `icon` and `txtName` repeat, because `MenuPanel` looks them up
 * as children of the button; dots and locks are read from the whole view and need names of their
 * own.
 */
import { scene } from '#scene';

interface TabProps {
  name: string;
  src: string;
  label: string;
  width: number;
  /**
   * Left out, no dot is built, as for the city. The name must match the one in the table of
   * `MenuPanel`.
   */
  red?: string;
  lock?: string;
}

/** The chosen tab stands out of the bar. */
const Tab = ({ name, src, label, width, red, lock }: TabProps) => (
  <button name={name} kind="wood" src="common/blank.png" width={width} height={112}>
    <picture name="light" src="menu/chosen.png" centerX={0} y={-10} visible={false} />
    <picture name="icon" src={`menu/${src}.png`} centerX={0} y={12} />
    <text name="txtName" text={label} size={22} bold y={78} width={width} align="center" />
    {lock && <picture name={lock} src="ui/lock.png" centerX={0} y={60} visible={false} />}
    {red && <dot name={red} right={8} y={8} />}
  </button>
);

/**
 * Six tabs of 103 and one of 102 fill the 720 exactly.
 */
export default scene(
  'menu/MenuPanel',
  <page mouseThrough>
    <box name="box" bottom={0} width={720} height={116}>
      <picture name="imgBg" src="menu/bar.png" sizeGrid="30,0,20,0" x={0} y={-8} width={720} height={230} />
      <picture src="menu/skirt.png" x={0} y={116} />
      <row gap={0} x={0} y={4}>
        <Tab name="btnCity" src="city" label="主城" width={103} />
        <Tab name="btnHero" src="heroes" label="武将" width={103} red="redHero" lock="imgWJLock" />
        <Tab name="btnTech" src="tech" label="科技" width={103} red="redTech" />
        <Tab name="btnZhengZhan" src="campaign" label="征战" width={102} red="redZz" lock="imgZZLock" />
        <Tab name="btnFamily" src="guild" label="联盟" width={103} red="redFamily" lock="imgLMLock" />
        <Tab name="btnUp" src="growth" label="养成" width={103} red="redUp" />
        <Tab name="btnCopy" src="plays" label="玩法" width={103} red="redCopy" lock="imgWFLock" />
      </row>
      <button name="btnHelp" src="menu/help.png" x={520} y={-170} visible={false}>
        <text name="txtHelpCnt" size={20} bold y={50} width={72} align="center" sample="0" />
      </button>
    </box>
  </page>,
);
