/*
 * Turns plain filter data into PixiJS filters with WebGL shaders. `filterFor` chooses between a
 * recoloring by matrix and a glow, and keeps the result under the data object. Both filters hold
 * that object and read it again in `apply`, so changed values take effect when the filter next
 * runs, without a new filter. Recoloring takes one pass. The glow takes two, with a texture from
 * the pool in between.
 */
import {
  defaultFilterVert,
  type FilterSystem,
  GlProgram,
  Filter as PixiFilter,
  type RenderSurface,
  Texture,
  TexturePool,
  UniformGroup,
} from 'pixi.js';
import type { ColorMatrix, Filter, Glow } from './Filter';

/**
 * Pixels arrive with their color multiplied by alpha. The shader divides first, so that the matrix
 * sees the real color, and multiplies again at the end. The test for alpha avoids a division by
 * zero. Since colors run from 0 to 1 here, so do the added values.
 */
const RECOLOR = `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform mat4 uFactors;
uniform vec4 uAdded;

void main(void) {
  vec4 color = texture(uTexture, vTextureCoord);
  if (color.a > 0.0) color.rgb /= color.a;
  color = clamp(uFactors * color + uAdded, 0.0, 1.0);
  finalColor = vec4(color.rgb * color.a, color.a);
}`;

/** A shader that blurs the alpha in one direction. `result` is the last line, in which the two steps differ. */
const blurred = (result: string) => `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform sampler2D uPicture;
uniform highp vec4 uInputSize;
uniform vec2 uReach;
uniform vec4 uGlow;
uniform float uStrength;

void main(void) {
  float sum = 0.0;
  float total = 0.0;
  for (int i = -8; i <= 8; i++) {
    float part = float(i) / 8.0;
    float weight = exp(-2.0 * part * part);
    sum += weight * texture(uTexture, vTextureCoord + part * uReach * uInputSize.zw).a;
    total += weight;
  }
  float light = sum / total;
  ${result}
}`;
/**
 * Writes the blurred alpha to all four channels, of which the second pass reads only alpha. The 17
 * samples weigh from 1 in the middle to about 0.14 at the ends. Dividing by their total keeps a
 * solid area at 1.
 */
const ACROSS = blurred('finalColor = vec4(light);');
/**
 * The glow shows only as far as the picture is transparent. With light 0.4 and strength 3, the
 * product 1.2 is cut to 1, and a picture alpha of 0.25 lets three quarters of the glow through.
 */
const DOWN = blurred(`
  vec4 picture = texture(uPicture, vTextureCoord);
  finalColor = picture + uGlow * min(1.0, light * uStrength) * (1.0 - picture.a);`);

function program(name: string, fragment: string): GlProgram {
  return GlProgram.from({ name, vertex: defaultFilterVert, fragment });
}

/**
 * The uniforms are a default parameter because `super` needs them, and fields don't exist before
 * `super` returns.
 */
class Recolor extends PixiFilter {
  constructor(
    private readonly data: ColorMatrix,
    private readonly uniforms = new UniformGroup({
      uFactors: { value: new Float32Array(16), type: 'mat4x4<f32>' },
      uAdded: { value: new Float32Array(4), type: 'vec4<f32>' },
    }),
  ) {
    super({ glProgram: program('recolor', RECOLOR), resources: { uniforms }, resolution: 'inherit' });
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean): void {
    const { uFactors, uAdded } = this.uniforms.uniforms;
    const { matrix } = this.data;
    for (let row = 0; row < 4; row++) {
      // The data is stored by rows of five, but GLSL matrices by columns. For row 1 and column 2,
      // `matrix[7]` goes to `uFactors[9]`. The fifth value of the row, `matrix[9]`, goes to
      // `uAdded[1]`.
      for (let column = 0; column < 4; column++) uFactors[column * 4 + row] = matrix[row * 5 + column];
      uAdded[row] = matrix[row * 5 + 4];
    }
    system.applyFilter(this, input, output, clear);
  }
}

function glowUniforms() {
  return new UniformGroup({
    uReach: { value: new Float32Array(2), type: 'vec2<f32>' },
    uGlow: { value: new Float32Array(4), type: 'vec4<f32>' },
    uStrength: { value: 1, type: 'f32' },
  });
}

/**
 * Draws light around an object. It blurs the alpha horizontally, and then vertically together with the picture on top.
 */
class Glowing extends PixiFilter {
  /**
   * Each pass has its own uniforms, since they blur in different directions. This field must stay
   * above `across`, which uses it.
   */
  private readonly sideways = glowUniforms();
  private readonly across = new PixiFilter({
    glProgram: program('glow-across', ACROSS),
    resources: { uniforms: this.sideways, uPicture: Texture.EMPTY.source },
  });

  constructor(
    private readonly data: Glow,
    private readonly uniforms = glowUniforms(),
  ) {
    super({
      glProgram: program('glow-down', DOWN),
      resources: { uniforms, uPicture: Texture.EMPTY.source },
      resolution: 'inherit',
      padding: Math.ceil(data.blur),
    });
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean): void {
    const { color, blur, strength = 1, alpha = 1 } = this.data;
    this.padding = Math.ceil(blur);
    this.sideways.uniforms.uReach[0] = blur;
    this.uniforms.uniforms.uReach[1] = blur;
    this.uniforms.uniforms.uStrength = strength;
    const { uGlow } = this.uniforms.uniforms;
    // Takes red, green and blue from the number and multiplies them by alpha. For 0xff8000 and
    // alpha 0.5, this gives 0.5, about 0.25 and 0.
    for (let i = 0; i < 3; i++) uGlow[i] = (((color >> (16 - 8 * i)) & 0xff) / 0xff) * alpha;
    uGlow[3] = alpha;
    const between = TexturePool.getSameSizeTexture(input);
    // A texture from the pool can still hold an older picture, so this pass always clears it.
    system.applyFilter(this.across, input, between, true);
    // The second pass gets the blurred alpha as its input, so it needs the original picture
    // separately.
    this.resources.uPicture = input.source;
    system.applyFilter(this, between, output, clear);
    // The texture returns to a pool, which may destroy it, so the filter must not keep it.
    this.resources.uPicture = Texture.EMPTY.source;
    TexturePool.returnTexture(between);
  }
}

/**
 * A filter refers to its data, but in a `WeakMap` this doesn't keep the entry alive once nothing
 * else uses the data.
 */
const made = new WeakMap<Filter, PixiFilter>();

/** Returns the PixiJS filter for a filter's data. The same data always gives the same PixiJS filter. */
export function filterFor(data: Filter): PixiFilter {
  let filter = made.get(data);
  if (!filter) {
    filter = 'matrix' in data ? new Recolor(data) : new Glowing(data);
    made.set(data, filter);
  }
  return filter;
}
