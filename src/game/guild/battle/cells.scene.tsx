/*
 * Lays out the reusable cells of the guild battle and exports them as scenes registered under
 * string names. The dialogs put four of them in by that name, as a list's row or as part of a
 * match, so a renamed scene has to be renamed there too. Where two guilds face each other, the
 * widgets carry the suffix 1 or 2 for their side. The texts and pictures given here are samples or
 * defaults that hold the place until a cell is filled.
 */
import { scene } from '#scene';
import { DuelSide } from '../../arena/duel';

/**
 * Spread ahead of a text's own attributes, so an attribute written after it would override it. It
 * brings only the weight and the stroke width; the boolean attribute `outlined` on other texts is
 * separate and isn't set by this.
 */
const outlined = { bold: true, stroke: 5 } as const;

/** One of two guilds that meet. */
const Guild = ({ side }: { side: 1 | 2 }) => {
  // Listed from the outer edge inwards, as side 1 needs it: flag, names, result. The names are
  // aligned towards their own flag, hence left for side 1 and right for side 2.
  const parts = [
    <picture name={`imgFlag${side}`} src="familyFlag/1.png" width={56} height={68} />,
    <column width={128} gap={4}>
      <text name={`txtName${side}`} size={22} bold width={128} align={side === 1 ? 'left' : 'right'} shrink />
      <text name={`txtServer${side}`} kind="note" width={128} align={side === 1 ? 'left' : 'right'} shrink />
    </column>,
    <picture name={`imgResult${side}`} src="jingji/image_win.png" width={56} height={56}>
      <text name={`txtResult${side}`} size={26} bold outlined stroke={5} y={6} width={52} align="center" shrink />
    </picture>,
  ];
  // `reverse` changes the array in place, which does no harm because `parts` is built anew on each
  // call. Side 2 becomes result, names, flag, so both results face the middle. A side takes 56 +
  // 128 + 56 and two gaps of 6, 252 in all; two sides, the middle of 104 and two gaps of 4 make
  // 616, which fits the 624 that the padding leaves of 640.
  return <row gap={6}>{side === 1 ? parts : parts.reverse()}</row>;
};

/**
 * In a team's row the line-up, the cover picture and its caption lie in the same box of 418, so a
 * hidden team takes no other space than a shown one. The row needs 30 + 116 + 418, two gaps of 10
 * and 28 of padding, 612 of the 622 that the scroll offers; a wider column has to be paid for by
 * another.
 */
export default [
  scene(
    'guildBattle/GuildBattleTeamItem',
    <box width={650} height={350}>
      <picture name="imgBg" src="guildBattle/wofang_hong.png" x={0} y={0} width={650} height={350} />
      <picture name="imgFlag" src="familyFlag/1.png" x={22} y={8} width={62} height={75} />
      <text name="txtName" {...outlined} size={28} x={100} y={12} width={250} shrink />
      <text name="txtServer" kind="note" color="text" stroke={0} x={100} y={50} width={250} shrink />
      <text name="txtRank" {...outlined} x={420} y={28} width={206} align="right" shrink />
      <scroll name="panelTeams" x={14} y={92} width={622} height={246} empty="暂无队伍">
        <template name="itemTeam">
          <row ground="row" height={100} gap={10} padding={[8, 14, 12, 14]} layer="ItemBg">
            <text name="txtNo" size={26} bold width={30} align="center" layer="ItemText" />
            <power name="txtPower" width={116} size={20} layer="ItemText" />
            <box width={418} height={66}>
              <lineup name="lineup" width={418} x={0} y={2} layer="ItemHeroes" />
              <picture name="imgHidden" src="guildBattle/hidden.png" x={0} y={2} width={418} height={64} layer="ItemHeroes" />
              <text
                name="txtHidden"
                text="阵容隐藏"
                size={22}
                bold
                outlined
                stroke={5}
                y={18}
                width={418}
                align="center"
                layer="ItemHeroes"
              />
            </box>
          </row>
        </template>
      </scroll>
    </box>,
  ),
  scene(
    'guildBattle/GuildBattleDescItem',
    <row ground="row" width={640} height={124} gap={4} justify="between" padding={[10, 8, 14, 8]}>
      <Guild side={1} />
      <box width={104} height={70}>
        <text name="txtVs" text="VS" kind="heading" color="red" />
        <button name="btnReplay" small kind="wood" label="详情" width={104} />
      </box>
      <Guild side={2} />
    </row>,
  ),
  scene(
    'guildBattle/GuildBattleGuildInfo',
    <column width={140} height={146} gap={2}>
      <picture name="imgFlag" src="familyFlag/1.png" width={70} height={84} />
      <text name="txtName" size={22} bold color="text" stroke={0} width={136} align="center" shrink />
      <text name="txtServer" kind="note" size={20} color="soft" stroke={0} width={136} align="center" shrink />
    </column>,
  ),
  scene('guildBattle/GuildBattleRewardItem', <tier width={606} />),
  scene(
    'familyMj/MjVsItem',
    <row ground="row" width={650} height={296} gap={4} padding={[10, 10, 14, 10]}>
      <column gap={2}>
        <DuelSide side={1} />
        <power name="txtPower1" width={150} size={20} />
      </column>
      <column gap={14} width={104}>
        <text name="txtIndex" bold width={104} align="center" shrink sample="第12场" />
        <text text="VS" kind="title" color="red" />
        <button name="btnVideo" small kind="wood" label="回放" width={100} />
      </column>
      <column gap={2}>
        <DuelSide side={2} />
        <power name="txtPower2" width={150} size={20} />
      </column>
    </row>,
  ),
];
