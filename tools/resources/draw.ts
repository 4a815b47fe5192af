/*
 * Renders SVG text to premultiplied RGBA pixels and encodes such pixels as image files, with
 * `Pixels` as the form that passes between the two.
 */
import { createRequire } from 'node:module';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import type { Pixels } from './atlas';

const fonts = {
  loadSystemFonts: false,
  fontFiles: [createRequire(import.meta.url).resolve('@expo-google-fonts/noto-serif-sc/900Black/NotoSerifSC_900Black.ttf')],
  defaultFontFamily: 'Noto Serif SC',
};

export async function draw(svg: string): Promise<Pixels> {
  // The font file is handed over only when the SVG holds a text element.
  const { pixels, width, height } = await renderAsync(svg, { font: svg.includes('<text') ? fonts : { loadSystemFonts: false } });
  return { width, height, data: pixels };
}

export function encode({ data, width, height }: Pixels, kind: 'jpg' | 'png' | 'few colours'): Promise<Buffer> {
  const image = sharp(data, { raw: { width, height, channels: 4, premultiplied: true } });
  // JPEG has no transparency, so the alpha channel is merged into a background first.
  if (kind === 'jpg') return image.flatten().jpeg({ quality: 84, chromaSubsampling: '4:4:4', mozjpeg: true }).toBuffer();
  return image.png(kind === 'png' ? { compressionLevel: 9 } : { palette: true, quality: 95, effort: 7 }).toBuffer();
}
