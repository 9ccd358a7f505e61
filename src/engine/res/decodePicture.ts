import { Texture } from 'pixi.js';
import { PackedSource } from './PackedSource';
import { type Unpacked, unpack } from './unpack';

/** Creates a texture from a picture file. `pixels` is set if the file is already unpacked. */
export async function decodePicture(file: Blob, label: string, pixels: Unpacked | null = null): Promise<Texture> {
  return new Texture({ source: new PackedSource(file, pixels ?? (await unpack(file)), label), label });
}

/** Creates a texture from a PNG file that is given as base64 text. */
export function decodeText(text: string): Promise<Texture> {
  const bytes = Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
  return decodePicture(new Blob([bytes], { type: 'image/png' }), 'base64');
}
