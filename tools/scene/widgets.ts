import { makers, node } from './item';
import { sceneSize } from './nested';

const widget = (scene: string, props: object, type = scene) =>
  node(type, props, { ...(type !== scene && { scene }), natural: () => sceneSize(scene) });

const REWARD_GAP = 10;

const steppers = { typed: 'NumberStepper', slider: 'NumberStepper1', drag: 'NumberStepperDrag' };

Object.assign(makers, {
  money: ({ type, ...props }) => widget('component/MoneyItem', { ...props, currency: type }, 'MoneyItem'),
  stock: ({ type, ...props }) => widget('component/ProductItem', { ...props, product: type }, 'ProductItem'),
  amount: props => widget('component/MoneyItem2', props),
  cost: props => widget('component/MoneyItem3', props),
  costs: ({ size, ...props }, tone) =>
    node('Costs', props, {
      props: { ...(tone.line && { outlined: true }), ...(size && { fontSize: size }) },
      wants: 'width',
      natural: () => ({ width: 300, height: 44 }),
    }),
  condition: props => widget('component/Condition', props),
  stepper: ({ kind = 'typed', ...props }) => widget(`component/${steppers[kind]}`, props),
  head: ({ toned, ...props }) => widget('grid/Head', props, toned ? 'HeadNew' : 'grid/Head'),
  cell: props => widget('grid/Grid', props),
  skill: ({ plate, ...props }) => widget(plate ? 'grid/SkillGrid1' : 'grid/SkillGrid', props),
  stars: props => node('HeroStars', props, { natural: () => ({ width: 130, height: 28 }) }),
  figure: props => node('Figure', props, { natural: () => ({ width: 180, height: 260 }) }),
  medal: props => widget('component/Medal', props),
  ranks: props => widget('component/RankRange', props),
  podium: props => widget('component/Podium', props),
  rewards: ({ count = 3, size = 76, ...props }) =>
    node('Rewards', { height: size, ...(!props.fill && { width: count * (size + REWARD_GAP) - REWARD_GAP }), ...props }),
  honour: props => widget('component/Chenghao', props),
} satisfies typeof makers);
