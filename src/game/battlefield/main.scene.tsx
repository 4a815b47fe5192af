import { scene } from '#scene';

/** A round button with its name below. */
const Way = ({ name, src, text, dot }: { name: string; src: string; text: string; dot?: string }) => (
  <button name={name} src={`battlefield/${src}.png`} width={84} height={84}>
    <text text={text} size={20} bold outlined centerX={0} y={66} width={112} align="center" shrink />
    {dot && <dot name={dot} visible={false} />}
  </button>
);

/** An army on its way. A tap calls it back. */
const Army = ({ index }: { index: number }) => (
  <box name={`boxArmy${index}`} width={196} height={64} visible={false} mouseEnabled>
    <row ground="pill" x={0} y={0} width={196} height={60} gap={8} padding={[4, 14, 6, 8]}>
      <picture src="battlefield/recall.png" width={46} height={46} />
      <column align="start" gap={0} fill>
        <text name={`txtArmy${index}`} size={20} bold width={112} shrink sample="虎牙枪兵" />
        <text text="撤回" size={20} color="#ffe283" width={112} shrink />
      </column>
    </row>
  </box>
);

/** The way to the chapter before or after this one. */
const Neighbour = ({ name, title, note, side }: { name: string; title: string; note: string; side: 'left' | 'right' }) => (
  <button name={name} src={`battlefield/sign-${side}.png`} width={242} height={88}>
    <column x={side === 'left' ? 44 : 14} y={0} width={184} height={88} justify="center" gap={2} closes>
      <text name={title} size={22} bold outlined width={184} align="center" shrink />
      <text name={note} size={20} outlined width={184} align="center" shrink />
    </column>
    {side === 'right' && <picture name="imgLock" src="ui/lock.png" x={102} y={-24} width={38} height={38} visible={false} />}
  </button>
);

// The map lies below: everything beside the bars lets presses through.
export default [
  scene(
    'battlefield/BattlefieldMainPanel',
    <page mouseThrough>
      <column width={720} height={92} padding={[0, 16, 6, 16]} justify="center" gap={0} mouseEnabled>
        <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
        <text name="imgName" size={30} bold width={380} align="center" shrink sample="焦土边关" />
        <text name="txtNowPlan" size={22} color="#ffe283" width={200} align="center" sample="100%" />
        <button name="btnClose" src="common/btn_fanhui.png" x={16} y={11} />
        <button name="btnTip" src="common/btn_wenhao.png" right={16} y={17} />
      </column>
      <box fill width={720} mouseThrough>
        <row ground="pill" x={14} y={12} width={236} height={60} gap={6} padding={[4, 8, 6, 12]} mouseEnabled>
          <picture name="imgIcon" width={46} height={46} />
          <text name="txtCount" size={26} bold fill align="center" sample="14/20" shrink />
          <button name="btnAdd" src="ui/add.png" width={44} height={44} />
        </row>
        <row x={22} y={76} gap={6}>
          <picture name="imgCountDown" src="battlefield/time.png" width={28} height={28} visible={false} />
          <text name="txtCountDown" size={20} bold outlined width={120} sample="00:02:59" />
        </row>
        <column x={14} y={120} gap={10}>
          {[0, 1, 2, 3].map(index => (
            <Army index={index} />
          ))}
        </column>
        <column right={16} y={14} gap={26}>
          <Way name="btnReward" src="reward" text="奖励" dot="redReward" />
          <Way name="btnBillboard" src="ranking" text="排行" />
          <Way name="btnHelp" src="support" text="助战" />
          <Way name="btnLog" src="log" text="战报" />
        </column>
      </box>
      <row ground="footbar" width={720} height={124} gap={10} justify="between" padding={[18, 12, 18, 12]} mouseEnabled>
        <Neighbour name="imgBefore" title="txtBefore" note="txtBeforeDesc" side="left" />
        <button name="btnShowMap" src="battlefield/map.png" width={84} height={84}>
          <text text="地图" size={20} bold outlined centerX={0} y={66} width={112} align="center" shrink />
        </button>
        <button name="btnQuick" src="battlefield/quick.png" width={84} height={84}>
          <text text="速战" size={20} bold outlined centerX={0} y={66} width={112} align="center" shrink />
        </button>
        <box width={242} height={88}>
          <Neighbour name="imgAfter" title="txtAfter" note="txtAfterDesc" side="right" />
        </box>
      </row>
    </page>,
  ),

  scene(
    'battlefield/BattleFieldHpItem',
    <box width={240} height={120}>
      <box name="box" x={30} y={0} width={90} height={120}>
        <picture src="ui/track.png" sizeGrid="0,12,0,12" x={-4} y={96} width={98} height={20} />
        <picture name="imgSelf" src="battlefield/own.png" x={0} y={101} width={90} height={10} />
        <picture name="imgEnemy" src="battlefield/foe.png" x={0} y={101} width={90} height={10} />
        <text name="txtHp" size={24} bold outlined color="#ffd9c2" x={-35} y={90} width={160} align="center" />
      </box>
    </box>,
  ),
];
