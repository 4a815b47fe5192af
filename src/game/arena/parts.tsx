import type { Content } from '#scene/jsx-runtime';

const WIDE = 672;

/** How long the season still lasts. */
export const SeasonTime = () => (
  <row ground="pill" width={430} height={44} justify="center" gap={4}>
    <text name="txtSeason" text="赛季结束倒计时：" size={20} color="cream" />
    <text name="txtTime" size={20} bold color="#fff283" width={130} shrink sample="" />
  </row>
);

/** Buttons that stay in the middle, whichever of them there are. */
export const Choices = ({ name, gap = 24, children }: { name?: string; gap?: number; children: Content }) => (
  <box name={name} width={640}>
    <row centerX={0} gap={gap} closes>
      {children}
    </row>
  </box>
);

/** Power above, points below: at the end of a row. */
export const Strength = ({ whose = '' }: { whose?: string }) => (
  <column align="start" gap={6}>
    <power name={`txtPower${whose}`} width={150} />
    <text name={`txtPoints${whose}`} size={22} width={150} shrink />
  </column>
);

interface ArenaProps {
  /** What rows tell besides the name. */
  lines?: string;
  children?: Content;
}

/** The main screen of an arena: its ranking with the first three, the own place, and all that can be done. */
export const Arena = ({ lines = 'txtName', children }: ArenaProps) => (
  <column fill gap={12}>
    <SeasonTime />
    <podium name="podium" />
    <scroll name="panelRanks" fill empty="暂无排名">
      <template name="itemParent">
        <player ranked lines={lines}>
          <Strength />
        </player>
      </template>
    </scroll>
    <player whose="Own" own ranked lines={lines}>
      <Strength whose="Own" />
    </player>
    <row width={WIDE} justify="between">
      <button name="btnReward" small kind="wood" label="奖励" width={212} />
      <button name="btnRecord" small kind="wood" label="战报" width={212} />
      <button name="btnDefence" small kind="wood" label="防守阵容" width={212}>
        <dot name="redDefence" visible={false} />
      </button>
    </row>
    <row width={WIDE} justify="between">
      <amount name="money" />
      {children}
      <button name="btnChallenge" label="挑战" width={340} />
    </row>
  </column>
);

/** Whom the player may fight. */
export const Opponents = ({ title }: { title: string }) => (
  <dialog title={title} width={704} padding={[64, 26, 36, 26]} gap={16}>
    <row justify="between">
      <row gap={8} closes>
        <text text="我的战力" size={22} color="soft" />
        <power name="txtPower" size={24} width={180} />
      </row>
      <amount name="money" />
    </row>
    <scroll name="panelEnemies" height={600} empty="暂无对手" enter="below">
      <template name="itemParent">
        <player lines="txtName,txtPoints" width={652}>
          <power name="txtPower" width={150} />
          <button name="btnFight" small label="挑战" width={120} />
        </player>
      </template>
    </scroll>
    <actions>
      <button name="btnRefresh" kind="wood" label="换一批" />
    </actions>
  </dialog>
);

/** The ground of a row that can be chosen. */
export const Ground = ({ height, src = 'ui/row.png' }: { height: number; src?: string }) => (
  <picture name="imgRow" src={src} sizeGrid="24,24,28,24" x={0} y={0} width={652} height={height} mouseEnabled layer="ItemBg" />
);

/** The frame around the chosen row. */
export const Chosen = ({ height, layer = 'ItemBg' }: { height: number; layer?: string }) => (
  <picture
    name="imgChosen"
    src="ui/chosen.png"
    sizeGrid="24,24,24,24"
    x={0}
    y={0}
    width={652}
    height={height - 4}
    visible={false}
    layer={layer}
  />
);

/** How a fight ended, on its colours. */
export const Outcome = ({ whose = '' }: { whose?: string | number }) => (
  <picture name={`imgResult${whose}`} src="jingji/image_win.png" layer="ItemBg">
    <text
      name={`txtResult${whose}`}
      size={32}
      bold
      outlined
      stroke={5}
      centerX={0}
      centerY={-6}
      width={66}
      align="center"
      shrink
      layer="ItemText"
      sample="胜"
    />
  </picture>
);

interface RecordsProps {
  /** The name of the text with the points. */
  points: string;
  /** What can be done with a fight. */
  children: unknown;
}

/** The fights of the last days. */
export const Records = ({ points, children }: RecordsProps) => (
  <dialog title="战报" width={704} padding={[64, 26, 36, 26]}>
    <scroll name="panelRecords" height={760} empty="暂无战报">
      <template name="itemParent">
        <row ground="row" width={652} height={124} gap={12} padding={[8, 16, 12, 14]} layer="ItemBg">
          <Outcome />
          <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />
          <column align="start" gap={4} fill layer="ItemText">
            <text name="txtName" bold width={190} shrink />
            <text name="txtTime" kind="note" color="soft" width={190} shrink />
            <row gap={6} closes>
              <text text="积分" size={22} color="soft" />
              <text name={points} size={24} bold outlined width={90} />
            </row>
          </column>
          {children as never}
        </row>
      </template>
    </scroll>
  </dialog>
);

/** A fight that was lost can be fought again, for so many tickets. */
export const Revenges = ({ tickets }: { tickets: number }) => (
  <Records points="txtChange">
    <box width={104} height={96}>
      <button name="btnFight" small label="复仇" width={104} x={0} y={4} layer="ItemButton" />
      <row name="boxTicket" x={22} y={70} gap={4} layer="ItemText">
        <picture src="equipment/132.png" width={28} height={28} />
        <text text={`×${tickets}`} size={20} color="soft" />
      </row>
    </box>
    <button name="btnVideo" small kind="wood" label="回放" width={104} layer="ItemButton" />
  </Records>
);

interface ContenderProps {
  /** Red or Blue. */
  whose: string;
  x: number;
  y: number;
  /** What is told of him, line by line, from the outer edge on. */
  children: (align: 'left' | 'right') => Content[][];
}

/** One of two who meet. The blue one is a mirror of the red one. */
export const Contender = ({ whose, x, y, children }: ContenderProps) => {
  const isRed = whose === 'Red';
  return (
    <box name={`box${whose}`} x={x} y={y} width={538} height={260}>
      <picture src={`jingji/kingWar/side${whose}.png`} x={0} y={0} width={538} height={260} />
      <box name={`frame${whose}`} x={isRed ? 95 : 443} y={125} width={0} height={0} />
      <head name={`head${whose}`} x={isRed ? 40 : 388} y={70} />
      <column x={isRed ? 176 : 40} y={30} width={326} height={190} gap={10} justify="center" align={isRed ? 'start' : 'end'}>
        {children(isRed ? 'left' : 'right').map((line, i) => (
          <row gap={i < 2 ? 10 : 6}>{isRed ? line : line.toReversed()}</row>
        ))}
      </column>
    </box>
  );
};

/** Rewards by rank. */
export const Tiers = ({ height }: { height?: number }) => (
  <scroll name="panelTiers" height={height} fill={!height} empty="暂无奖励">
    <template name="itemParent">
      <tier width={640} />
    </template>
  </scroll>
);

/** A ranking by points, or the rewards of its places, each with what is the player's own. */
export const Standings = () => (
  <box width={652} height={860}>
    <column name="boxRanks" fill gap={10}>
      <scroll name="panelRanks" fill width={652} empty="暂无排名">
        <template name="itemRank">
          <player ranked lines="txtName" width={652}>
            <Strength />
          </player>
        </template>
      </scroll>
      <player whose="Own" own ranked lines="txtName" width={652}>
        <Strength whose="Own" />
      </player>
    </column>
    <column name="boxTiers" fill gap={10} visible={false}>
      <Tiers />
      <row ground="plate" width={652} height={112} gap={24} padding={[8, 20, 12, 20]}>
        <medal name="medalReward" />
        <text text="我的奖励" size={24} bold width={180} shrink />
        <rewards name="rewardsOwn" fill height={86} align="right" />
      </row>
    </column>
  </box>
);

/** How wide a head is with its frame. */
const HEAD = 110;

/** The heads of a team, over the seats that may be free. */
export const Members = ({ size = 0.54, whose = '' }: { size?: number; whose?: string }) => {
  const width = Math.round(HEAD * size);
  return (
    <row gap={2}>
      {[1, 2, 3].map(seat => (
        <box width={width} height={width}>
          <picture name={`imgBg${whose}${seat}`} src="jingji/seat.png" x={0} y={0} width={width} height={width} layer="ItemBg" />
          <head name={`head${whose}${seat}`} x={0} y={0} scaleX={size} scaleY={size} layer="ItemHead" />
        </box>
      ))}
    </row>
  );
};

interface TeamProps {
  width?: number;
  ranked?: boolean;
  /** What it tells, from top to bottom. */
  lines: string;
  children?: Content;
}

/** A team in a list. */
export const Team = ({ width = 652, ranked, lines, children }: TeamProps) => (
  <row ground="row" width={width} height={118} gap={10} padding={[8, 14, 12, 12]} layer="ItemBg">
    {ranked && <medal name="medal" layer="ItemHead" />}
    <Members />
    <column align="start" gap={3} fill layer="ItemText">
      {lines.split(',').map((line, i) => (
        <text name={line} size={i === 0 ? 24 : 20} bold={i === 0} color={i === 0 ? undefined : 'soft'} shrink />
      ))}
    </column>
    <row gap={8} layer="ItemButton">
      {children}
    </row>
  </row>
);

/** The heroes of a team or of one of its players, with a button by which two of them change places. */
export const LineUpRow = ({ team, swaps, marked }: { team: number; swaps?: boolean; marked?: boolean }) => (
  <row name={`item${team}`} ground="row" width={648} height={166} gap={14} padding={[10, 16, 14, 16]}>
    <column fill align="start" gap={8}>
      <row gap={12}>
        <text name={`txtTeam${team}`} bold width={marked ? 290 : 110} sample="第1队" shrink />
        <power name={`txtPower${team}`} width={160} />
        {marked && <picture name={`imgDui${team}`} src="jingji/leader.png" width={36} height={36} />}
      </row>
      <lineup name={`lineup${team}`} width={swaps ? 520 : 610} />
    </column>
    {swaps && (
      <box width={76} height={100}>
        <button name={`btnChange${team}`} src="jingji/btn_qiehuan.png" />
        <picture name={`imgFlag${team}`} src="jingji/chosen.png" x={-10} y={0} visible={false} />
      </box>
    )}
  </row>
);

/** Below each of the first three: how often he was worshipped, and the button for it. */
export const Worship = ({ place }: { place: number }) => (
  <box name={`boxMobai${place}`} width={200} height={60}>
    <row ground="pill" x={20} y={8} width={160} height={44} gap={6} justify="center">
      <picture src="jingji/kingWar/cheer.png" width={30} height={30} />
      <text name={`txtMobai${place}`} size={22} bold width={70} />
    </row>
    <button name={`btnMobai${place}`} src="jingji/kingWar/worship.png" right={0} y={0} width={60} height={60} />
  </box>
);
