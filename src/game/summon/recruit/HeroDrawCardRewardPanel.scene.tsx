import { scene } from '#scene';

const LAST = 60;

interface CardProps {
  index: number;
  x: number;
  y: number;
  scale?: number;
}

const Card = ({ index, x, y, scale = 1 }: CardProps) => (
  <box x={x - 80 * scale} y={y - 100 * scale} width={160} height={200} anchorX={0.5} anchorY={0.5} scaleX={scale} scaleY={scale}>
    <box name={`card${index}`} x={0} y={0} width={160} height={200} anchorX={0.5} anchorY={0.5}>
      <box name={`front${index}`} x={0} y={0} width={160} height={200} anchorX={0.5} anchorY={0.5}>
        <box name={`glow${index}`} x={80} y={100} width={1} height={1} />
        <picture name={`imgBg${index}`} x={0} y={0} width={160} height={200} />
        <picture name={`imgHero${index}`} x={0} y={0} width={160} height={200} />
        <picture src="ui/cardfoot.png" x={6} y={126} />
        <picture name={`imgJob${index}`} x={5} y={5} />
        <picture name={`imgGrade${index}`} x={76} y={10} />
        <text name={`txtGrade${index}`} x={80} y={13} width={66} align="center" size={20} bold shrink />
        <picture name={`imgRare${index}`} src="ui/rare.png" x={-5} y={170} />
        <text name={`txtName${index}`} y={162} width={140} align="center" size={22} bold sample="主公" shrink />
        <row name={`boxFragments${index}`} x={0} y={130} width={160} gap={4}>
          <picture src="summon/fragment.png" width={30} height={30} />
          <text name={`txtCount${index}`} size={24} bold color="#ffe27a" sample="X50" />
        </row>
        <box name={`stars${index}`} x={80} y={100} width={1} height={1} />
      </box>
      <picture name={`back${index}`} src="summon/back.png" x={0} y={0} anchorX={0.5} anchorY={0.5} />
    </box>
  </box>
);

/** A card flies in with its back up, and turns. */
const turn = (index: number, start: number) => [
  <track
    node={`card${index}`}
    ease="quadOut"
    alpha={{ [start]: 0, [start + 6]: 1 }}
    scaleX={{ [start]: 0.2, [start + 10]: 1.05, [start + 14]: 1 }}
    scaleY={{ [start]: 0.2, [start + 10]: 1.05, [start + 14]: 1 }}
    rotation={{ [start]: -40, [start + 12]: 0 }}
  />,
  <track node={`back${index}`} scaleX={{ [start + 16]: 1, [start + 21]: 0 }} />,
  <track node={`front${index}`} ease="quadOut" scaleX={{ [start + 21]: 0, [start + 27]: 1.1, [start + 30]: 1 }} />,
];

const places = [
  [140, 130],
  [360, 130],
  [580, 130],
  [250, 370],
  [470, 370],
];

export default scene(
  'heroSystem/HeroDrawCardRewardPanel',
  <page>
    <box centerX={0} centerY={-20} width={720} height={800}>
      <picture src="commonpanel/rays.png" x={0} y={-60} />
      <text text="招募结果" size={52} bold color="#ffe27a" stroke={8} x={0} y={0} width={720} align="center" enter="grow" />
      <box name="boxCards" x={0} y={90} width={720} height={500} mouseEnabled>
        <box name="boxOne" x={0} y={0} width={720} height={500}>
          <Card index={0} x={360} y={240} scale={1.9} />
        </box>
        <box name="boxFive" x={0} y={0} width={720} height={500}>
          {places.map(([x, y], i) => (
            <Card index={i + 1} x={x} y={y} scale={1.12} />
          ))}
        </box>
      </box>
      <row x={0} width={720} y={612} gap={8} justify="center">
        <picture name="imgCost" width={44} height={44} />
        <text name="txtCost" size={26} bold sample="1000/5" />
        <button name="btnAdd" src="ui/add.png" />
      </row>
      <row x={60} width={600} y={690} gap={30}>
        <button name="btnClose" kind="wood" label="确定" fill />
        <button name="btnAgain" kind="red" label="招募5次" fill />
      </row>
    </box>
    <timeline name="aniShow" rate={60}>
      {turn(0, 6)}
      {places.map((_, i) => turn(i + 1, i * 7))}
      <track node="boxCards" alpha={{ 0: 1, [LAST]: 1 }} />
    </timeline>
  </page>,
);
