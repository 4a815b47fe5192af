import { GlProgram } from 'pixi.js';

/** Textures that one draw call can use. Weak devices read them all for every pixel: a few more calls cost less. */
export const textureSlots = 4;

/** Colour matrices that one draw call can use. */
export const filterSlots = 8;

/** Draws quads as nothing at all. */
export function blankProgram(): GlProgram {
  return new GlProgram({
    name: 'blank-quads',
    vertex: `
      attribute vec2 aPosition;
      uniform vec4 uView;

      void main() {
        gl_Position = vec4(aPosition * uView.xy + uView.zw, 0.0, 1.0);
      }`,
    fragment: `
      void main() {
        gl_FragColor = vec4(0.0);
      }`,
  });
}

/**
 * Draws every quad there is: pictures, glyphs, shapes and skeletons. `aSlots` tells, per vertex, the texture, the colour
 * matrix (0: none) and whether the texture holds nothing but alpha. Without `filtering`, colour matrices are left out.
 */
export function quadProgram(filtering: boolean): GlProgram {
  const traits = filtering ? '#define FILTERING' : '';
  const choices = Array.from(
    { length: textureSlots - 1 },
    (_, slot) => `if (slot < ${slot}.5) return texture2D(uTextures[${slot}], vUV);`,
  );
  return new GlProgram({
    name: filtering ? 'filtered-quads' : 'quads',
    preferredFragmentPrecision: 'highp',
    vertex: `
      ${traits}
      attribute vec2 aPosition;
      attribute vec2 aUV;
      attribute vec4 aColour;
      attribute vec4 aSlots;
      uniform vec4 uView;
      varying vec2 vUV;
      varying vec4 vColour;
      varying vec3 vSlots;
      #ifdef FILTERING
      uniform vec4 uFilters[${filterSlots * 5}];
      varying vec4 vFilter[5];
      #endif

      void main() {
        gl_Position = vec4(aPosition * uView.xy + uView.zw, 0.0, 1.0);
        vUV = aUV;
        vColour = aColour;
        vSlots = aSlots.xyz;
        #ifdef FILTERING
        int first = int(max(aSlots.y - 1.0, 0.0)) * 5;
        for (int i = 0; i < 5; i++) vFilter[i] = uFilters[first + i];
        #endif
      }`,
    fragment: `
      ${traits}
      varying vec2 vUV;
      varying vec4 vColour;
      varying vec3 vSlots;
      uniform sampler2D uTextures[${textureSlots}];

      vec4 texel(float slot) {
        ${choices.join('\n        ')}
        return texture2D(uTextures[${textureSlots - 1}], vUV);
      }

      #ifdef FILTERING
      varying vec4 vFilter[5];

      vec4 filtered(vec4 colour) {
        // Light has no alpha that could be taken out of it.
        bool isLight = colour.a == 0.0;
        vec4 plain = isLight ? colour : vec4(colour.rgb / colour.a, colour.a);
        vec4 result = vFilter[4] + vec4(
          dot(vFilter[0], plain),
          dot(vFilter[1], plain),
          dot(vFilter[2], plain),
          dot(vFilter[3], plain)
        );
        result = clamp(result, 0.0, 1.0);
        return isLight ? vec4(result.rgb, 0.0) : vec4(result.rgb * result.a, result.a);
      }
      #endif

      void main() {
        vec4 colour = texel(vSlots.x);
        if (vSlots.z > 0.5) colour = vec4(colour.a);
        colour *= vColour;
        #ifdef FILTERING
        if (vSlots.y > 0.5 && colour != vec4(0.0)) colour = filtered(colour);
        #endif
        gl_FragColor = colour;
      }`,
  });
}
