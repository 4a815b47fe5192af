/**
 * Builds a card for a hero or his fragments, and the tracks that bring it in and turn it over. The
 * boxes are nested so that movements don't disturb each other: the outer one holds place and
 * scale, the card inside flies in, and front and back fold for the turn. With start 10 the card
 * has its full size at 24, the back narrows to nothing from 26 to 31, and the front widens from 31
 * to 40, so the sides never show together during the turn.
 */
interface CardProps {
  /**
   * Ends the name of each node that is filled or moved. Cards of one scene need different numbers,
   * and turn must be given the same one.
   */
  index: number;
  x: number;
  y: number;
  /**
   * Also shrinks the offset from x and y: at 0.5 the box is set 40 to the left and 50 up instead
   * of 80 and 100.
   */
  scale?: number;
}

/** A hero or fragments of one. `showCard` fills it. */
export const Card = ({ index, x, y, scale = 1 }: CardProps) => (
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
export const turn = (index: number, start: number) => [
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
