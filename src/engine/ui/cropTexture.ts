import { Rectangle as PixiRectangle, Texture } from 'pixi.js';
import type { Rectangle } from '../display/Rectangle';

/** If the shape of the picture differs by less than this part, nothing is cut off. */
const SAME_SHAPE = 0.01;

/**
 * Returns a texture that shows only a part of the picture. The numbers in `part` are from 0 to 1. The texture keeps the
 * size of the whole picture, and the rest of it is transparent. Unlike a mask, this doesn't need a batch of its own.
 * `into` is an earlier result, which is changed instead of creating a new one.
 */
export function cropTexture(whole: Texture, part: Rectangle, into: Texture | null): Texture {
  const texture = into?.source === whole.source ? into : cutFrom(whole);
  const { orig } = whole;
  const shown = whole.trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
  const left = clamp(part.x * orig.width, shown.x, shown.x + shown.width);
  const top = clamp(part.y * orig.height, shown.y, shown.y + shown.height);
  const right = clamp((part.x + part.width) * orig.width, left, shown.x + shown.width);
  const bottom = clamp((part.y + part.height) * orig.height, top, shown.y + shown.height);
  const { frame, trim } = texture;
  texture.orig.copyFrom(orig);
  trim.x = left;
  trim.y = top;
  trim.width = frame.width = right - left;
  trim.height = frame.height = bottom - top;
  frame.x = whole.frame.x + left - shown.x;
  frame.y = whole.frame.y + top - shown.y;
  texture.updateUvs();
  return texture;
}

/** Returns the middle part of a picture that fills an area of this size without being distorted. */
export function middleOf(whole: Texture, width: number, height: number): Texture {
  const { frame, source, trim } = whole;
  const share = (width * frame.height) / (height * frame.width);
  if (trim || !(share > 0) || Math.abs(share - 1) < SAME_SHAPE) return whole;
  const part = new PixiRectangle(0, 0, frame.width * Math.min(1, share), frame.height * Math.min(1, 1 / share));
  part.x = frame.x + (frame.width - part.width) / 2;
  part.y = frame.y + (frame.height - part.height) / 2;
  const texture = new Texture({ source, frame: part });
  source.off('resize', texture.update, texture);
  return texture;
}

function cutFrom({ source }: Texture): Texture {
  const frame = () => new PixiRectangle();
  const texture = new Texture({ source, frame: frame(), orig: frame(), trim: frame() });
  // This listener would keep every such texture in memory. It isn't needed, since our pictures never change their size.
  source.off('resize', texture.update, texture);
  return texture;
}

function clamp(value: number, least: number, most: number): number {
  return Math.max(least, Math.min(value, most));
}
