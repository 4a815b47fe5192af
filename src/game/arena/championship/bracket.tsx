const WIDTH = 164;
const HEIGHT = 68;
const MARK = 64;
/** From one column to the next, and how high all of them are. */
const STEP = 242;
const WHOLE = 704;
const LINE = 6;
const NORMAL = 'jingji/kingWarSaicheng/line_guanjun_norma2l.png';

interface Names {
  box: string;
  name: string;
  server: string;
  lineA: string;
  lineB: string;
}

interface BracketProps {
  /** How many are left at each level. */
  sizes: number[];
  names: Names;
  /** What the number of an entry becomes on the mark of the match that it comes out of. */
  toMark: number;
}

/** A draw from left to right: the places of the contestants, and between them the matches. */
export function Bracket({ sizes, names, toMark }: BracketProps) {
  const places = sizes.flatMap((size, level) =>
    Array.from({ length: size }, (_, i) => ({ level, i, x: level * STEP, y: ((i + 0.5) * WHOLE) / size })),
  );
  const next = (level: number, i: number) => ((Math.floor(i / 2) + 0.5) * WHOLE) / (sizes[level] / 2);
  // Where the last match has no place of its own to lead to, it lies between its two contestants.
  const isOpen = sizes.at(-1) === 2;
  return (
    <box width={648} height={WHOLE}>
      {places.map(({ level, i, x, y }, index) => {
        const number = index + 1;
        const to = sizes[level] > 1 ? next(level, i) : y;
        const isLast = isOpen && level === sizes.length - 1;
        const middle = isLast ? x + WIDTH / 2 : x + WIDTH + (STEP - WIDTH) / 2;
        const half = Math.abs(to - y) / 2;
        const top = Math.min(to, y);
        return [
          isLast ? (
            <picture name={names.lineA + number} src={NORMAL} x={middle - 3} y={top} width={LINE} height={half} />
          ) : (
            <picture
              name={names.lineA + number}
              src={NORMAL}
              x={x + WIDTH - 4}
              y={y - 3}
              width={to === y ? 1 : middle - x - WIDTH + 7}
              height={LINE}
            />
          ),
          <picture
            name={names.lineB + number}
            src={NORMAL}
            x={middle - 3}
            y={isLast ? top + half : top}
            width={to === y ? 1 : LINE}
            height={Math.max(isLast ? half : 2 * half, 1)}
          />,
        ];
      })}
      {places.map(({ x, y }, index) => (
        <box name={names.box + (index + 1)} x={x} y={y - HEIGHT / 2} width={WIDTH} height={HEIGHT}>
          <picture src="jingji/kingWarSaicheng/name.png" x={0} y={0} width={WIDTH} height={HEIGHT} />
          <text
            name={names.name + (index + 1)}
            size={20}
            bold
            x={8}
            y={10}
            width={WIDTH - 16}
            align="center"
            shrink
            text="虚位以待"
          />
          <text name={names.server + (index + 1)} size={20} color="soft" x={8} y={36} width={WIDTH - 16} align="center" shrink />
        </box>
      ))}
      {[...places.filter(({ level }) => level > 0), ...(isOpen ? [{ level: sizes.length, i: 0, x: 0, y: WHOLE / 2 }] : [])].map(
        ({ level, x, y }, index) => {
          const mark = sizes[0] + 1 + index + toMark;
          const isLast = level === sizes.length;
          const left = isLast ? (level - 1) * STEP + (WIDTH - MARK) / 2 : x - (STEP - WIDTH) / 2 - MARK / 2;
          return (
            <box name={`mark${mark}`} x={left} y={y - MARK / 2} width={MARK} height={MARK}>
              <picture name={`lineOut${mark}`} src={NORMAL} x={MARK / 2} y={MARK / 2 - 3} width={isLast ? 1 : 40} height={LINE} />
              <picture name={`imgVS${mark}`} src="jingji/kingWarSaicheng/vs.png" x={6} y={6} width={52} height={52} />
              <button name={`btnWatch${mark}`} src="jingji/kingWarSaicheng/watch.png" x={0} y={0} width={MARK} height={MARK} />
            </box>
          );
        },
      )}
    </box>
  );
}
