import { createRequire } from 'node:module';
import { renderAsync } from '@resvg/resvg-js';
import sharp, { type Sharp } from 'sharp';
import type { Art } from '../../art/kit';

const fonts = {
  loadSystemFonts: false,
  fontFiles: [createRequire(import.meta.url).resolve('@expo-google-fonts/noto-serif-sc/900Black/NotoSerifSC_900Black.ttf')],
  defaultFontFamily: 'Noto Serif SC',
};

/** The picture as pixels, ready to be encoded or laid onto a page. */
export async function paint(art: Art, scale: number): Promise<Sharp> {
  const svg = art.svg(scale);
  const { pixels, width, height } = await renderAsync(svg, { font: svg.includes('<text') ? fonts : { loadSystemFonts: false } });
  return sharp(pixels, { raw: { width, height, channels: 4, premultiplied: true } });
}
