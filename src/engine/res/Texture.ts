/** A picture that can be shown. It is a whole file or a part of one. `Texture.EMPTY` shows nothing. */
export { Texture } from 'pixi.js';
