import { DOMAdapter } from 'pixi.js';
import { type Pixels, unpackAside } from './aside';

/** An unpacked picture, either as pixels for the graphics card or as an object of the browser. */
export type Unpacked = Pixels | ImageBitmap | HTMLImageElement;

/** Unpacks a picture file. If possible, this happens in a worker. */
export async function unpack(file: Blob): Promise<Unpacked> {
  const pixels = await unpackAside(file);
  if (pixels) return pixels;
  return typeof createImageBitmap === 'function' ? createImageBitmap(file) : decodeAsElement(file);
}

async function decodeAsElement(file: Blob): Promise<HTMLImageElement> {
  const image = DOMAdapter.get().createImage() as HTMLImageElement;
  // This is for iPhones before iOS 15, which don't have `Blob.arrayBuffer`.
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
  // The bytes are converted in parts, since each of them becomes an argument of the call, and the number of arguments
  // is limited.
  for (let at = 0; at < bytes.length; at += 8192) text += String.fromCharCode(...bytes.subarray(at, at + 8192));
  return btoa(text);
}
