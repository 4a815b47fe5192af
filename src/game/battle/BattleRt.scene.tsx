/*
 * Lays out the bar below a battle: leave and rules on the left, the pet in the middle, pace and
 * skip on the right. BattleRt reaches the parts by their names, so a name changed here must be
 * changed there too.
 */
import { scene } from '#scene';

/**
 * With mouseThrough, clicks between the buttons reach what lies below. Lock and head start as for
 * a player without a pet, and onShow switches them. The bar jindu is drawn 88 wide, but onShow
 * sets it to 0.
 */
export default scene(
  'battle/BattleRt',
  <box width={720} height={150} mouseThrough>
    <button name="btnBack" src="battle/round.png" x={20} y={46} width={84} height={84}>
      <picture name="imgBack" src="battle/back.png" centerX={0} centerY={-2} />
      <picture name="lockBack" src="ui/lock.png" centerX={0} centerY={-2} visible={false} />
    </button>
    <button name="btnRule" src="battle/round.png" x={116} y={46} width={84} height={84}>
      <picture src="battle/rule.png" centerX={0} centerY={-2} />
    </button>
    <box centerX={0} y={6} width={240} height={130}>
      <picture src="battle/petground.png" x={70} y={2} />
      <picture name="headIcon" x={78} y={8} width={84} height={84} visible={false} />
      <picture name="lock" src="ui/lock.png" x={96} y={26} />
      <box name="boxSkill" x={0} y={96} width={240} height={8} visible={false}>
        <picture name="jindu" src="com/battle/firstBattle/mpBar.png" x={76} y={0} width={88} height={5} />
      </box>
      <text name="txt1" x={-160} y={117} width={560} align="center" size={20} bold outlined text="" />
    </box>
    <box name="boxZhangu" x={560} y={20} width={10} height={10} />
    <button name="btnSpeed" src="battle/round.png" x={520} y={46} width={84} height={84}>
      <text name="txtSpeed" centerX={0} centerY={-3} size={30} bold color="#ffe27a" sample="x4" />
    </button>
    <button name="btnExit" src="battle/round.png" x={616} y={46} width={84} height={84}>
      <picture name="imgSkip" src="battle/skip.png" centerX={0} centerY={-2} />
      <picture name="lockSkip" src="ui/lock.png" centerX={0} centerY={-2} visible={false} />
    </button>
  </box>,
);
