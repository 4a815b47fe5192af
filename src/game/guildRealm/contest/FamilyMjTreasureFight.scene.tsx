/*
 * Lays out the board of the contest: a head, a line with team count and time, three roads, a
 * footbar and the box for the search. The panel finds the parts by names built from the way's
 * number, so a name changed here must change there too. Mind the crossing in Town: the own town is
 * btn_town with the way itself, but its count is teamerCnt with second[way]; for the rival it is
 * the other way round.
 */
import { scene } from '#scene';
import { second, WAYS, type Way, wayNames } from './board';

/**
 * The measures of one road. Three of them take 756 in height before the column spreads what is
 * left between them.
 */
const WIDE = 700;
const HIGH = 252;
const TOWN = 136;
/**
 * For words that lie on a picture: the dark outline keeps them readable on light and dark ground
 * alike.
 */
const onPicture = { color: 'cream', bold: true, stroke: 5, strokeColor: 'ink' } as const;

/** What a guild holds at its end of a way. */
const Town = ({ way, isOwn }: { way: Way; isOwn: boolean }) => {
  // Mirrors the two ends of a road: the own side measures from the left, the rival's from the
  // right. With 14 and a width of 136 a town ends 150 from its edge, and the chest at 146 overlaps
  // it by 4.
  const edge = (distance: number) => (isOwn ? { x: distance } : { right: distance });
  return (
    <fragment>
      <button
        name={`btn_town${isOwn ? way : second[way]}`}
        src={`familyMj/town${isOwn ? 1 : 2}.png`}
        {...edge(14)}
        y={44}
        width={TOWN}
        height={150}
      />
      <text
        name={`teamerCnt${isOwn ? second[way] : way}`}
        {...onPicture}
        size={26}
        {...edge(14)}
        y={200}
        width={TOWN}
        align="center"
        sample="12/15"
      />
      <button
        name={isOwn ? `btnOurBox${way}` : `btnEnemyBox${way}`}
        src={`familyMj/baoxiang${way}.png`}
        {...edge(146)}
        y={160}
        width={76}
        height={76}
      />
    </fragment>
  );
};

/**
 * The fighters take 218 to 338 and 362 to 482 of the 700, so a gap of 24 lies between them. The
 * battleBox in the middle, 290 to 410, reaches over both; the clash is played at its foot.
 */
const Road = ({ way }: { way: Way }) => (
  <box width={WIDE} height={HIGH}>
    <picture src={`familyMj/way${way}.png`} x={0} y={0} width={WIDE} height={HIGH} />
    <picture name={`wayEffect${way}`} src="familyMj/march.png" centerX={0} y={132} width={230} height={60} />
    <box name={`teamDataBox${way}`} centerX={0} y={200} width={290} height={44}>
      <picture src="familyMj/ground.png" x={0} y={0} width={290} height={44} />
    </box>
    <figure name={`leftHero${way}`} x={218} y={84} width={120} height={150} size={0.45} />
    <figure name={`rightHeroBox${way}`} right={218} y={84} width={120} height={150} size={0.45} mirrored />
    <box name={`battleBox${way}`} centerX={0} y={90} width={120} height={90} />
    <Town way={way} isOwn />
    <Town way={way} isOwn={false} />
    <picture name={`way${way}`} src="familyMj/sign.png" centerX={0} y={10} width={150} height={52}>
      <text text={wayNames[way - 1]} {...onPicture} size={24} y={9} width={120} align="center" shrink />
    </picture>
  </box>
);

const Guild = ({ isOwn }: { isOwn: boolean }) => {
  // The number ends the names serveName and zhanliTxt: 1 is the own guild, 2 the rival.
  const side = isOwn ? 1 : 2;
  const align = isOwn ? 'left' : 'right';
  const parts = [
    <picture name={isOwn ? 'ourFlagImg' : 'enemyFlagImg'} src="familyFlag/1.png" width={72} height={86} />,
    <column gap={2} width={190} align={isOwn ? 'start' : 'end'}>
      <text name={isOwn ? 'ourUnionName' : 'enemyUnionName'} bold width={190} align={align} shrink />
      <text name={`serveName${side}`} kind="note" size={20} width={190} align={align} shrink />
      <power name={`zhanliTxt${side}`} width={150} size={22} />
    </column>,
  ];
  // The rival's parts stand in reverse, so that both flags are at the outer edges. Turning the
  // array round in place does no harm, as each call makes its own.
  return <row gap={12}>{isOwn ? parts : parts.reverse()}</row>;
};

/**
 * Some parts share one place and rely on the panel to show one at a time: boxHead and
 * bothUnionDataBox in the head, downTimeBox and boxTime2 in the line below. The search box comes
 * last and is placed by its centre, over the roads.
 */
export default scene(
  'familyMj/FamilyMjTreasureFight',
  <fullscreen title="宝藏争夺" help="btnHelp" src="familyMj/ghmj_bg_bzzd.jpg" padding={[12, 0, 0, 0]} gap={10}>
    <box width={WIDE} height={108}>
      <row name="boxHead" ground="plate" x={0} y={0} width={WIDE} height={108} gap={16} padding={[8, 20, 8, 20]}>
        <picture src="familyMj/baoxiang2.png" width={80} height={80} />
        <column fill align="start" gap={4}>
          <text text="三路争锋，夺宝为先" kind="heading" width={420} shrink />
          <text text="点击己方城寨，查看阵容、调动队伍" kind="note" width={420} shrink />
        </column>
        <button name="btnHelp2" small kind="wood" label="规则" width={110} />
      </row>
      <row
        name="bothUnionDataBox"
        ground="plate"
        x={0}
        y={0}
        width={WIDE}
        height={108}
        justify="between"
        padding={[8, 20, 8, 20]}
      >
        <Guild isOwn />
        <text text="VS" kind="title" />
        <Guild isOwn={false} />
      </row>
    </box>
    <row ground="pill" width={WIDE} height={54} justify="between">
      <row closes gap={10}>
        <text text="联盟队伍" />
        <text name="txtUnionTeamCnt" bold width={90} sample="12/30" />
      </row>
      <box width={330} height={42}>
        <row name="downTimeBox" closes right={0} y={0} height={42} gap={10}>
          <text name="stateFont" text="战斗准备中" />
          <text name="downTime" bold sample="00:10:00" />
        </row>
        <row name="boxTime2" x={0} y={0} width={330} height={42} justify="end">
          <text name="txttime2" bold width={320} align="right" shrink />
        </row>
      </box>
    </row>
    <column fill justify="around">
      {WAYS.map(way => (
        <Road way={way} />
      ))}
    </column>
    <row ground="footbar" width={720} height={104} justify="around" padding={[16, 12, 16, 12]}>
      <button name="btnMyTeam" label="布阵" width={160} />
      <button name="btnUnionTeam" kind="wood" label="联盟队伍" width={160} />
      <button name="btn_Imformation" kind="wood" label="战况" width={160} />
      <button name="btnClock" kind="wood" label="邀请" width={160} />
    </row>
    <box name="pipaiEnemyBox" ground="paper" centerX={0} centerY={60} width={400} height={220}>
      <picture name="seekImg" src="familyMj/seek.png" x={152} y={32} width={96} height={96} />
      <text name="pipeiDownTime" kind="heading" y={158} width={360} align="center" shrink />
    </box>
  </fullscreen>,
);
