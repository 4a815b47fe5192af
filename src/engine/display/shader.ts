import { GlProgram } from 'pixi.js';

/** Colour matrices that one draw call can use. */
export const filterSlots = 8;

/**
 * Draws every quad there is: pictures, glyphs, shapes and skeletons. `aSlots` tells, per vertex, the texture, the colour
 * matrix (0: none), the texture that masks by its alpha (0: none) and whether the texture holds nothing but alpha.
 */
export function quadProgram(textureSlots: number): GlProgram {
  const choices = Array.from(
    { length: textureSlots - 1 },
    (_, slot) => `if (slot < ${slot}.5) return texture2D(uTextures[${slot}], uv);`,
  );
  return new GlProgram({
    name: 'quads',
    preferredFragmentPrecision: 'highp',
    vertex: `
      attribute vec2 aPosition;
      attribute vec2 aUV;
      attribute vec4 aColour;
      attribute vec4 aSlots;
      uniform vec4 uView;
      varying vec2 vUV;
      varying vec4 vColour;
      varying vec4 vSlots;

      void main() {
        gl_Position = vec4(aPosition * uView.xy + uView.zw, 0.0, 1.0);
        vUV = aUV;
        vColour = aColour;
        vSlots = aSlots;
      }`,
    fragment: `
      varying vec2 vUV;
      varying vec4 vColour;
      varying vec4 vSlots;
      uniform sampler2D uTextures[${textureSlots}];
      uniform vec4 uFilters[${filterSlots * 5}];

      vec4 texel(float slot, vec2 uv) {
        ${choices.join('\n        ')}
        return texture2D(uTextures[${textureSlots - 1}], uv);
      }

      vec4 filtered(vec4 colour, float slot) {
        // Light has no alpha that could be taken out of it.
        bool isLight = colour.a == 0.0;
        vec4 plain = isLight ? colour : vec4(colour.rgb / colour.a, colour.a);
        vec4 result = plain;
        for (int i = 0; i < ${filterSlots}; i++) {
          if (abs(slot - float(i) - 1.0) > 0.5) continue;
          result = uFilters[i * 5 + 4] + vec4(
            dot(uFilters[i * 5], plain),
            dot(uFilters[i * 5 + 1], plain),
            dot(uFilters[i * 5 + 2], plain),
            dot(uFilters[i * 5 + 3], plain)
          );
        }
        result = clamp(result, 0.0, 1.0);
        return isLight ? vec4(result.rgb, 0.0) : vec4(result.rgb * result.a, result.a);
      }

      void main() {
        vec4 colour = texel(vSlots.x, vUV);
        if (vSlots.w > 0.5) colour = vec4(colour.a);
        colour *= vColour;
        if (vSlots.y > 0.5 && colour != vec4(0.0)) colour = filtered(colour, vSlots.y);
        if (vSlots.z > 0.5) colour *= texel(vSlots.z - 1.0, vUV).a;
        gl_FragColor = colour;
      }`,
  });
}
