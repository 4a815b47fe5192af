/*
 * Fills in `makers` for the elements drawn from pictures as soon as the module loads, which must
 * happen before `itemOf` meets their tags. A natural size is given as a function, so the art is
 * looked up only when the layout finds no fixed width or height.
 */
import { hold, makers, node } from './item';
import { addressOf, pictureSize } from './measure';
import { grounds, trackOf } from './style';

const nothing = { width: 0, height: 0 };

Object.assign(makers, {
  picture: ({ src, children, ...props }, tone) => {
    const skin = src && addressOf(src);
    const item = node('Picture', props, { props: skin ? { skin } : {}, natural: () => (skin ? pictureSize(skin) : nothing) });
    return hold(item, children, tone);
  },
  digits: ({ src, ...props }) => {
    const skin = addressOf(src);
    return node('NumberClip', props, { props: { skin }, natural: () => pictureSize(skin) });
  },
  // Width and height are both set here, so the layout needs no natural size.
  progress: ({ kind = 'jade', width = 300, height = 22, ...props }) => {
    const skin = addressOf(trackOf(kind));
    return node('ProgressBar', { ...props, width, height }, { props: { skin, sizeGrid: grounds.track.sizeGrid } });
  },
  slider: ({ src = 'ui/slider.png', ...props }) =>
    node('Slider', props, {
      props: { skin: addressOf(src) },
      wants: 'width',
      // Takes whatever width the layout offers, and counts as 0 wide while none is known.
      natural: width => ({ width: width ?? 0, height: 44 }),
    }),
} satisfies typeof makers);
