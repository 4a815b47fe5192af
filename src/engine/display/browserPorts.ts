import { type Ports, ports } from '../ports';
import { browserSound } from './browserSound';

const pen = document.createElement('canvas').getContext('2d')!;

async function get(address: string): Promise<Response> {
  // Some file names hold a plain per cent sign.
  const response = await fetch(address.replace(/%(?![\da-f]{2})/gi, '%25'));
  if (!response.ok) throw new Error(`${response.status} ${address}`);
  return response;
}

/** What the engine needs of the page. */
export const browserPorts: Partial<Ports> = {
  async fetch(address, kind) {
    const response = await get(address);
    return kind === 'text' ? response.text() : response.arrayBuffer();
  },

  async picture(address) {
    const source = await createImageBitmap(await (await get(address)).blob());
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
