/*
 * Fills a grid of five columns, first with boxes for effects and then with figures in various
 * actions. A caption stands under each, and both kinds share one size so that the lines match.
 */
import { scene } from '#scene';
import { Action } from '../../core/Action';

const GENERAL = '203012';

/**
 * The optional look holds further properties of the figure. They are spread after the common ones,
 * so a look could also override the size or the place.
 */
const figures: [name: string, body: string, look?: object][] = [
  ['站立', GENERAL],
  ['奔跑', GENERAL, { action: Action.RUN }],
  ['攻击', GENERAL, { action: Action.ATTACT1 }],
  ['战法', GENERAL, { action: Action.SKILL1 }],
  ['受击', GENERAL, { action: Action.HIT }],
  ['谋士', '400012', { mirrored: true }],
  ['主公', '800001'],
  ['女主公', '810001'],
  ['山贼', '900012', { gray: true }],
  ['坐骑', 'mount/baima'],
  ['弓兵', '190006', { action: Action.ATTACT1 }],
  ['枪兵', '290006', { action: Action.ATTACT1 }],
  ['骑兵', '390006', { action: Action.RUN }],
  ['盾兵', '490006', { action: Action.ATTACT1 }],
  ['猛兽', '90003', { strikes: true }],
];

const place = { width: 140, height: 210 };

/**
 * The five boxes place0 to place4 take the whole first line. The FiguresGallery panel finds them
 * by these names, so the captions here must keep the order of its effects.
 */
export default scene(
  'gallery/FiguresGallery',
  <fullscreen title="人物" src="server/bg.jpg" padding={[40, 10, 30, 10]}>
    <grid columns={5} gap={0} rowGap={36}>
      {['灵光', '烈火', '寒冰', '增益', '眩晕'].map((name, i) => (
        <column gap={0}>
          <box name={`place${i}`} {...place} />
          <text text={name} size={22} bold />
        </column>
      ))}
      {figures.map(([name, body, look]) => (
        <column gap={0}>
          <figure body={body} size={0.56} {...place} {...look} />
          <text text={name} size={22} bold />
        </column>
      ))}
    </grid>
  </fullscreen>,
);
