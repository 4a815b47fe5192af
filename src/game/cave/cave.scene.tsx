/*
 * Lays out the screen for walking through a cave and the one on which somebody speaks. The names
 * given here are those by which the code reaches the parts: Box with index 1 yields reward1,
 * imgBar1 and txtReward1, so a part renamed here has to be renamed there too.
 */
import { scene } from '#scene';

/** A box that fills on the way, with its bar. */
const Box = ({ index }: { index: number }) => (
  <button name={`reward${index}`} width={160} height={62}>
    <picture src="ui/pill.png" sizeGrid="0,30,0,30" x={18} y={9} width={142} height={44} />
    <bar name={`imgBar${index}`} kind="gold" x={48} y={20} width={103} />
    <picture src={`cave/box${index}.png`} x={0} y={2} width={56} height={56} />
    <text name={`txtReward${index}`} size={20} bold outlined x={48} y={17} width={103} align="center" shrink />
  </button>
);

/**
 * The label is 112 wide on a button of 88, so centred it reaches 12 beyond either side; a longer
 * text shrinks.
 */
const Way = ({ name, src, text }: { name: string; src: string; text: string }) => (
  <button name={name} src={`cave/${src}.png`} width={88} height={88}>
    <text text={text} size={20} bold outlined centerX={0} y={70} width={112} align="center" shrink />
  </button>
);

/**
 * In the first scene the empty filling row takes up the spare height and so keeps the lower
 * buttons at the bottom. In the second one the box hangs on the lower edge and its name plate
 * rises 22 above it; the paper of 688 less 36 of padding on either side leaves the 616 of the
 * text.
 */
export default [
  scene(
    'cave/CavePanel',
    <page>
      <box x={0} y={0} width={720} height={120}>
        <button name="btnBack" src="common/btn_fanhui.png" x={16} y={18} />
        <row ground="title" x={104} y={20} width={256} height={60} padding={[0, 36, 4, 36]} justify="center">
          <text name="txtTitle" size={26} bold fill align="center" shrink sample="温酒斩华雄" />
        </row>
        <row right={12} y={16} gap={2}>
          <Box index={1} />
          <Box index={2} />
        </row>
      </box>
      <row fill />
      <row width={720} padding={[0, 20, 34, 20]} justify="between">
        <button name="boxChat" src="cave/chat.png" width={88} height={88}>
          <text text="聊天" size={20} bold outlined centerX={0} y={70} width={112} align="center" shrink />
        </button>
        <row gap={20}>
          <Way name="btnTeam" src="team" text="队伍" />
          <Way name="btnHouqin" src="supplies" text="后勤" />
        </row>
      </row>
    </page>,
  ),

  scene(
    'cave/CaveNpcDialog',
    <page>
      <box x={0} bottom={0} width={720} height={420} mouseEnabled={false}>
        <column ground="paper" x={16} y={8} width={688} height={280} padding={[60, 36, 30, 36]} align="start">
          <rich name="txtContent" width={616} height={180} size={26} leading={10} />
        </column>
        <row ground="title" x={36} y={-22} width={340} height={62} justify="center">
          <text name="txtName" size={26} bold fill align="center" shrink sample="游方郎中" />
        </row>
        <picture name="boxContinue" src="cave/next.png" x={653} y={240} />
      </box>
    </page>,
  ),
];
