import { type Ports, ports } from '../ports';
import { browserSound } from './browserSound';
import { getFile } from './getFile';

const pen = document.createElement('canvas').getContext('2d')!;

/** What the engine needs of the page. */
export const browserPorts: Partial<Ports> = {
  async fetch(address, kind) {
    const file = await getFile(address, 'arraybuffer');
    return kind === 'text' ? new TextDecoder().decode(file) : file;
  },

  async picture(address) {
    const source = await createImageBitmap(await getFile(address, 'blob'));
    return { width: source.width, height: source.height, source };
  },

  async font(family, address, weight) {
    const face = new FontFace(family, `url(${JSON.stringify(address)})`, { weight: String(weight) });
    document.fonts.add(await face.load());
  },

  measureChar(font, size, char) {
    pen.font = `${size}px ${font}`;
    return pen.measureText(char).width;
  },

  storage: browserStorage(),

  sound: browserSound(),

  tilt: {
    ask() {
      const { DeviceOrientationEvent: kind } = globalThis as {
        DeviceOrientationEvent?: { requestPermission?(): Promise<unknown> };
      };
      // Who refuses steers by hand.
      kind?.requestPermission?.().catch(() => {});
    },

    listen(told) {
      const hear = ({ alpha, beta, gamma }: DeviceOrientationEvent) => {
        // A desktop reports once, and knows nothing.
        if (gamma !== null) told({ alpha: alpha ?? 0, beta: beta ?? 0, gamma });
      };
      addEventListener('deviceorientation', hear);
      return () => removeEventListener('deviceorientation', hear);
    },
  },
};

/** A page may forbid its storage: then what is stored lasts as long as the page. */
function browserStorage(): Ports['storage'] {
  try {
    return localStorage ?? ports.storage;
  } catch {
    return ports.storage;
  }
}
