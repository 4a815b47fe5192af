/*
 * Lays out the scrolling city map: ground, places, people, and layers for signs, visitors and
 * effects. Each place becomes a node named build and its number, which BuildMapPanel collects and
 * gives a BuildItem; that finds the parts inside by name. Places, walkers and people are merged
 * and sorted by y, so that nearer ones are drawn later and cover those behind. Places start hidden
 * and appear when a record for them arrives.
 */
import { scene } from '#scene';
import { citySize, plots, visitorPlaces } from '../../../../art/city/plan';
import { type Route, townsfolk, travellers } from './routes';

// Nodes stand by the middle of their lower edge: their x is the middle of what they show.

/** The ground lies so far above the lower edge of a place. */
const FRONT = 10;

/** A plate with a name, as wide as that needs. */
const Sign = ({ name, text, children }: { name: string; text: string; children?: object }) => (
  <picture name={name} src="ui/pill.png" sizeGrid="0,30,0,30" centerX={0} bottom={-20} width={120} height={34}>
    <text name={text} size={20} bold centerX={0} y={3} sample="主城" />
    {children as never}
  </picture>
);

/**
 * Must stay the second child of its plate, after the text: BuildItem takes child 0 for the name
 * and makes the plate wider while child 1 is visible.
 */
const Level = () => (
  <picture name="imgLv" src="buildMap/level.png" x={-14} y={-3}>
    <text name="txtLv" size={20} bold stroke={3} centerX={0} y={7} sample="0" />
  </picture>
);

/**
 * The box reaches 10 below its plot (-190 + 200), and FRONT lifts the picture by the same 10, so
 * its lower edge meets the plot's y. BuildItem draws the body into bg and the scaffolding into
 * boxMagic, and moves boxTag, imgName and boxTalk to the shared boxSigns layer.
 */
const Building = ({ place }: { place: number }) => (
  <box
    name={`build${place}`}
    x={plots[place][0] - 130}
    y={plots[place][1] - 190}
    width={260}
    height={200}
    anchorX={0.5}
    mouseThrough
    visible={false}
  >
    <picture name="bg" centerX={0} bottom={FRONT} width={200} height={180} />
    <box name="boxEvent" centerX={0} bottom={0} width={212} height={116} />
    <box name="boxMagic" fill mouseThrough />
    <Sign name="boxTag" text="txtTag">
      <Level />
    </Sign>
    <Sign name="imgName" text="txtName" />
    <picture name="imgQuickTag" centerX={0} y={55} />
    <picture name="boxTalk" src="buildMap/talk.png" sizeGrid="20,20,26,50" x={74} y={0} width={196} height={60}>
      <text name="txtTalk" size={20} color="text" stroke={0} x={16} y={9} width={166} lines={1} />
    </picture>
  </box>
);

/** Wonders are there to be seen. */
const Wonder = ({ place }: { place: number }) => (
  <box
    name={`build${place}`}
    x={plots[place][0] - 130}
    y={plots[place][1] - 250}
    width={260}
    height={260}
    anchorX={0.5}
    mouseThrough
    visible={false}
  >
    <picture name="bg" src={`buildMap/wonder${place}.png`} centerX={0} bottom={FRONT} />
    <box name="boxEvent" centerX={0} bottom={0} width={200} height={200} />
    <Sign name="boxTag" text="txtTag" />
  </box>
);

/**
 * Here bg is an empty box to which BuildItem adds the figure of the field, and boxMagic is where
 * the gatherers are put. Level, quick tag and talk are absent; BuildItem skips parts that it does
 * not find.
 */
const Field = ({ place }: { place: number }) => (
  <box
    name={`build${place}`}
    x={plots[place][0] - 140}
    y={plots[place][1] - 100}
    width={280}
    height={110}
    anchorX={0.5}
    mouseThrough
    visible={false}
  >
    <box name="bg" fill />
    <box name="boxEvent" fill />
    <box name="boxMagic" x={10} y={0} width={260} height={110} mouseThrough />
    <Sign name="boxTag" text="txtTag" />
  </box>
);

/**
 * BuildItem draws no body for a Wonder record, so these places need the picture that their layout
 * brings along.
 */
const wonders = [18, 19, 21, 23, 29];
const fields = [24, 25, 26, 27, 28];

const places = Object.entries(plots).map(([key, [, y]]) => {
  // Object keys are strings, while includes compares strictly with numbers; unconverted, each
  // place would become a Building.
  const place = Number(key);
  const Kind = fields.includes(place) ? Field : wonders.includes(place) ? Wonder : Building;
  return { y, node: <Kind place={place} /> };
});

/** A layer for each who walks about, by the middle of his way. */
const layers = (name: string, routes: readonly Route[]) =>
  routes.map(([[, from], [, to]], i) => ({
    y: (from + to) / 2,
    node: <box name={`${name}${i}`} x={0} y={0} width={0} height={0} />,
  }));
/**
 * The numbers in the names follow the order of the routes. A way from y 600 to y 800 is sorted at
 * 700 for its whole length.
 */
const walkers = [...layers('boxMove', travellers), ...layers('boxStroll', townsfolk)];

/**
 * The outer y decides just the drawing order and is mostly where the feet are, apart from the
 * node's own y: boxNpc1 starts at 815, is 110 high, and so sorts at 925.
 */
const people = [
  {
    y: 1070,
    node: (
      <box name="imgCaijizhe" x={365} y={960} width={100} height={130} anchorX={0.5}>
        <component type="ScaleButton" />
        <box name="ani" x={0} y={0} width={100} height={130} />
        <picture name="imgTip" src="buildMap/tip.png" centerX={0} y={-44} mouseEnabled visible={false} />
        <picture name="imgQipao" src="buildMap/bubble.png" centerX={0} y={-50} mouseEnabled>
          <text name="txtCnt" size={22} bold centerX={0} y={14} sample="0" />
        </picture>
        <picture name="imgRed" src="common/frame_tishi.png" right={6} y={-56} />
        <text name="txtAutoCollectTime" size={20} centerX={0} y={-20} sample="0" />
      </box>
    ),
  },
  { y: 801, node: <box name="boxPeopleAni" x={235} y={798} width={0} height={0} /> },
  { y: 880, node: <box name="boxPeople" x={270} y={880} width={0} height={0} /> },
  { y: 860, node: <box name="boxPeople2" x={580} y={860} width={0} height={0} /> },
  { y: 925, node: <box name="boxNpc1" x={400} y={815} width={100} height={110} visible={false} /> },
  { y: 880, node: <box name="boxNpc2" x={665} y={770} width={100} height={110} visible={false} /> },
  {
    y: 745,
    node: <picture name="boxDefet" src="buildMap/defeat.png" x={-10} y={545} visible={false} />,
  },
];

/** What is near covers what is behind it. */
const standing = [...places, ...walkers, ...people].sort((a, b) => a.y - b.y).map(({ node }) => node);

/**
 * Later children cover earlier ones, which is why boxSigns follows the standing nodes: no walker
 * hides a name. The boxes in boxNPC are found by position, event 1 being the first child, so their
 * order matters. The boxTag directly on the map is no name plate but the spot for events without
 * such a box. The map is scaled by 0.9, and the panel multiplies by scaleX when it sets the scroll
 * width.
 */
export default scene(
  'buildMap/BuildMapPanel',
  <page>
    <scroll horizontal name="panelMap" x={0} y={0} width={720} height={1280}>
      <box name="boxMap" {...citySize} scaleX={0.9} scaleY={0.9} mouseThrough>
        <picture name="bg" src="buildMap/bg.jpg" x={0} y={0} {...citySize} />
        <box name="boxWater" x={0} y={0} width={0} height={0} />
        <picture name="imgGuideBg" x={0} y={0} width={880} height={citySize.height} />
        {standing}
        <box name="boxSigns" x={0} y={0} width={0} height={0} />
        <box name="boxNPC" x={0} y={0} width={0} height={0}>
          {visitorPlaces.map(([x, y]) => (
            <box x={x - 20} y={y - 91} width={40} height={60} pivotX={20} pivotY={91} visible={false} />
          ))}
        </box>
        <box name="boxTag" x={700} y={900} width={0} height={0} />
        <box name="boxAni" x={0} y={0} width={0} height={0} />
        <picture name="boxZhaLan" src="buildMap/zhalan.png" x={690} y={360} visible={false} />
        <picture name="imgZhezhao" src="buildMap/zhezhao.png" x={745} y={0} visible={false} />
        <picture name="boxQuickAddPeople" src="buildMap/btn_people.png" x={330} y={690} visible={false}>
          <component type="ScaleButton" />
        </picture>
        <picture name="btnPeopleSpeak" src="buildMap/cj_hudong1.png" x={300} y={740} visible={false} />
      </box>
    </scroll>
  </page>,
);
