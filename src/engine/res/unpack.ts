import { DOMAdapter } from 'pixi.js';
import { type Pixels, unpackAside } from './aside';

/** A picture as the graphics card takes it, or as the browser does. */
export type Unpacked = Pixels | ImageBitmap | HTMLImageElement;

/** Unpacks a picture file, off the main thread where the browser can. */
export async function unpack(file: Blob): Promise<Unpacked> {
  const pixels = await unpackAside(file);
  if (pixels) return pixels;
  return typeof createImageBitmap === 'function' ? createImageBitmap(file) : decodeAsElement(file);
}

async function decodeAsElement(file: Blob): Promise<HTMLImageElement> {
  const image = DOMAdapter.get().createImage() as HTMLImageElement;
  // Those that come here, iPhones before iOS 15, have no way to ask the file itself.
  const bytes = new Uint8Array(await new Response(file).arrayBuffer());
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
