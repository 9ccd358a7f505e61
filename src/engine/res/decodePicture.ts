import { Texture } from 'pixi.js';
import { PackedSource } from './PackedSource';
import { type Unpacked, unpack } from './unpack';

/** Makes a texture of a picture file, which may be unpacked already. */
export async function decodePicture(file: Blob, label: string, pixels: Unpacked | null = null): Promise<Texture> {
  return new Texture({ source: new PackedSource(file, pixels ?? (await unpack(file)), label), label });
}

/** Makes a texture of a PNG file that comes as base64 text. */
export function decodeText(text: string): Promise<Texture> {
  const bytes = Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
  return decodePicture(new Blob([bytes], { type: 'image/png' }), 'base64');
}
