import { asPixi, imposeSize, wishedSize } from '../display/asDisplay';
import type { DisplayObject } from '../display/DisplayObject';
import type { Align } from './Layout';

/** The names of the members for one direction. With them, the same code works for rows and columns. */
export interface Direction {
  readonly at: 'x' | 'y';
  readonly size: 'width' | 'height';
  readonly scale: 'scaleX' | 'scaleY';
  readonly near: 'left' | 'top';
  readonly far: 'right' | 'bottom';
  readonly center: 'horizontalCenter' | 'verticalCenter';
  readonly percent: 'percentWidth' | 'percentHeight';
}

export const ACROSS: Direction = {
  at: 'x',
  size: 'width',
  scale: 'scaleX',
  near: 'left',
  far: 'right',
  center: 'horizontalCenter',
  percent: 'percentWidth',
};

export const DOWN: Direction = {
  at: 'y',
  size: 'height',
  scale: 'scaleY',
  near: 'top',
  far: 'bottom',
  center: 'verticalCenter',
  percent: 'percentHeight',
};

/**
 * Where an object begins and how long it is in its parent, with its scale and rotation. `from` is relative to the
 * object's position.
 */
interface Span {
  readonly from: number;
  readonly length: number;
}

export function spanOf(child: DisplayObject, direction: Direction, width = child.width, height = child.height): Span {
  const pixi = asPixi(child);
  pixi.updateLocalTransform();
  const { a, b, c, d, tx, ty } = pixi.localTransform;
  const across = direction === ACROSS;
  const w = (across ? a : b) * width;
  const h = (across ? c : d) * height;
  const start = Math.min(0, w) + Math.min(0, h);
  return {
    from: (across ? tx - child.x : ty - child.y) + start,
    length: Math.max(0, w) + Math.max(0, h) - start,
  };
}

/** The length of a child if no layout stretches it. */
export function naturalLength(child: DisplayObject, direction: Direction): number {
  const { width, height } = wishedSize(child);
  return spanOf(child, direction, width, height).length;
}

/** Stretches a child to this length in its parent. */
export function stretch(child: DisplayObject, direction: Direction, length: number): void {
  const scale = Math.abs(child[direction.scale]) || 1;
  imposeSize(child, direction.size, Math.max(0, length / scale));
}

/** Gives a child its own size again, if a layout has stretched it. */
export function relax(child: DisplayObject, direction: Direction): void {
  imposeSize(child, direction.size, Number.NaN);
}

/** The share of the free space that is before an aligned object. */
export function shareBefore(align: Align | undefined): number {
  return align === 'center' ? 0.5 : align === 'end' ? 1 : 0;
}

/** Moves a child so that it begins at `from`. */
export function place(child: DisplayObject, direction: Direction, from: number, span: Span): void {
  child[direction.at] = from - span.from;
}
