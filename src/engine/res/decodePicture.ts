import { BufferImageSource, DOMAdapter, ImageSource, Texture } from 'pixi.js';
import { unpackAside } from './aside';

/** Makes a texture of a picture file, off the main thread where the browser can. */
export async function decodePicture(file: Blob, label: string): Promise<Texture> {
  const pixels = await unpackAside(file);
  if (pixels) {
    const { bytes: resource, width, height } = pixels;
    const layout = { width, height, format: 'rgba8unorm', alphaMode: 'premultiplied-alpha' } as const;
    return new Texture({ source: new BufferImageSource({ resource, label, ...layout }), label });
  }
  const resource =
    typeof createImageBitmap === 'function' ? await createImageBitmap(file) : await decodeAsElement(file);
  return new Texture({ source: new ImageSource({ resource, label }), label });
}

/** Makes a texture of a PNG file that comes as base64 text. */
export async function decodeText(text: string): Promise<Texture> {
  const bytes = Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
  const texture = await decodePicture(new Blob([bytes], { type: 'image/png' }), 'base64');
  // Nobody counts who shows it, so the renderer lets go of it once it isn't drawn any more.
  texture.source.autoGarbageCollect = true;
  return texture;
}

async function decodeAsElement(file: Blob): Promise<HTMLImageElement> {
  const image = DOMAdapter.get().createImage() as HTMLImageElement;
  const bytes = new Uint8Array(await file.arrayBuffer());
  await new Promise<void>((resolve, reject) => {
    image.onload = () => resolve();
    image.onerror = () => reject(new Error('no picture'));
    image.src = `data:${file.type || 'image/png'};base64,${base64(bytes)}`;
  });
  return image;
}

function base64(bytes: Uint8Array): string {
  let text = '';
  // In pieces, since each byte becomes an argument of the call.
  for (let at = 0; at < bytes.length; at += 8192) text += String.fromCharCode(...bytes.subarray(at, at + 8192));
  return btoa(text);
}
