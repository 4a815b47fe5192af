/*
 * Fills the shared table of makers with elements that stand for ready-made scenes and classes. The
 * layout has to know how much room they need: widget reads the size from the scene, while others
 * state it, work it out from their properties or take the room there is. Properties that merely
 * choose a scene or serve this reckoning are taken out before the rest goes to the node.
 */
import { makers, node } from './item';
import { sceneSize } from './nested';
import type { Tone } from './style';

/**
 * The scene is noted only where the class has another name than it, so that it gets loaded
 * beforehand. Its size is read when the layout asks.
 */
const widget = (scene: string, props: object, type = scene) =>
  node(type, props, { ...(type !== scene && { scene }), natural: () => sceneSize(scene) });

const REWARD_GAP = 10;
/** A class that writes texts of its own, as wide as there is room. */
const texts = (type: string, props: object, height: number, tone: Tone) =>
  node(type, props, { props: { ...(tone.line && { outlined: true }) }, wants: 'width', natural: () => ({ width: 300, height }) });

const steppers = { typed: 'NumberStepper', slider: 'NumberStepper1', drag: 'NumberStepperDrag' };

Object.assign(makers, {
  money: ({ type, ...props }) => widget('component/MoneyItem', { ...props, currency: type }, 'MoneyItem'),
  stock: ({ type, ...props }) => widget('component/ProductItem', { ...props, product: type }, 'ProductItem'),
  amount: props => widget('component/MoneyItem2', props),
  cost: props => widget('component/MoneyItem3', props),
  costs: ({ size, ...props }, tone) => texts('Costs', { ...props, fontSize: size }, 44, tone),
  // The count serves the height alone: 5 in 2 columns are 3 lines of 44, so 132.
  attrs: ({ count = 4, columns = 1, apart = false, size, enter, ...props }, tone) =>
    texts(
      'Attributes',
      { ...props, ...(apart && { apart }), enterEach: enter, columns, fontSize: size },
      44 * Math.ceil(count / columns),
      tone,
    ),
  dropdown: ({ labels, ...props }) => ({ ...widget('component/DropDown', props), props: { ...props, labels } }),
  slot: props => widget('grid/Grid', props, 'Slot'),
  strip: props => widget('component/HeroStrip', props),
  lineup: ({ formation, mirrored, ...props }) =>
    node('LineUp', props, {
      props: { ...(formation && { formation }), ...(mirrored && { mirrored }) },
      wants: 'width',
      // Six cells side by side, or two lines of three in formation, with gaps of 10 and at most
      // 110 a cell. At 660 a single line is 670 / 6 - 10, about 102 high, and a formation 2 * 110
      // + 10 = 230.
      natural: (width = 660) => {
        const cell = Math.min(110, (width + 10) / (formation ? 3 : 6) - 10);
        return { width, height: formation ? cell * 2 + 10 : cell };
      },
    }),
  filters: ({ by = 'army', all, ...props }) =>
    node('Filters', props, {
      props: { ...(all && { all }), by },
      // Steps of 68 less the last gap of 12, with one step more for all: army takes 4 * 68 - 12 =
      // 260, or 328 with all.
      natural: () => ({ width: ({ army: 4, camp: 6, grade: 5 }[by] + Number(all ?? false)) * 68 - 12, height: 56 }),
    }),
  condition: props => widget('component/Condition', props),
  starstep: props => widget('component/StarStep', props),
  material: props => widget('component/Material', props),
  stepper: ({ kind = 'typed', ...props }) => widget(`component/${steppers[kind]}`, props),
  // Both forms are measured by the same scene; toned only changes the class.
  head: ({ toned, ...props }) => widget('grid/Head', props, toned ? 'HeadNew' : 'grid/Head'),
  cell: props => widget('grid/Grid', props),
  skill: ({ plate, ...props }) => widget(plate ? 'grid/SkillGrid1' : 'grid/SkillGrid', props),
  stars: props => node('HeroStars', props, { natural: () => ({ width: 130, height: 28 }) }),
  figure: props => node('Figure', props, { natural: () => ({ width: 180, height: 260 }) }),
  claim: props => widget('component/ClaimButton', props),
  chest: props => widget('component/RewardBox', props),
  // An upright track has a set width and takes the height it can get; a lying one has a set height
  // and takes the width.
  chests: ({ upright, ...props }) =>
    node(
      'RewardTrack',
      { ...(upright ? { width: 96 } : { height: 118 }), ...props },
      { props: { ...(upright && { upright }) }, scene: 'component/RewardBox', wants: upright ? 'both' : 'width' },
    ),
  goods: props => widget('component/GoodsCell', props),
  pay: props => widget('component/PayButton', props),
  medal: props => widget('component/Medal', props),
  ranks: props => widget('component/RankRange', props),
  podium: props => widget('component/Podium', props),
  // A count fixes the width, so 3 of 76 take 3 * 86 - 10 = 248, and wants no longer decides it.
  // Without a count the rewards spread over the room that is left.
  rewards: ({ count, size = 76, ...props }) =>
    node(
      'Rewards',
      { height: size, ...(count && { width: count * (size + REWARD_GAP) - REWARD_GAP }), ...props },
      { wants: 'width' },
    ),
  honour: props => widget('component/Chenghao', props),
} satisfies typeof makers);
