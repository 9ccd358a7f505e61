import type { DisplayObject, Size } from '../display/DisplayObject';
import { ACROSS, type Direction, DOWN, naturalLength, place, relax, shareBefore, spanOf, stretch } from './box';
import type { Group } from './Group';
import type { Align, Layout, Padding } from './Layout';

export interface LineOptions {
  /** The distance between two children in pixels. */
  gap?: number;
  padding?: Padding;
  /** The horizontal place of the children. The default is `start`. */
  horizontal?: Align;
  vertical?: Align;
}

/**
 * Places the visible children one after the other. A child can have `percentWidth` or `percentHeight` in its anchors.
 * Then it gets this part of the space that the other children leave. All other anchors are ignored.
 */
class LineLayout implements Layout {
  constructor(
    private readonly along: Direction,
    private readonly options: LineOptions,
  ) {}

  measure(group: Group): Size {
    const { along, across } = this;
    let length = 0;
    let breadth = 0;
    let count = 0;
    for (const child of group.children) {
      if (!child.visible) continue;
      count++;
      length += this.need(child, along);
      breadth = Math.max(breadth, this.need(child, across));
    }
    const size = { width: 0, height: 0 };
    size[along.size] = length + this.gaps(count) + this.margins(along);
    size[across.size] = breadth + this.margins(across);
    return size;
  }

  arrange(group: Group, width: number, height: number): void {
    const { along, across } = this;
    const room = { width, height };
    const length = room[along.size] - this.margins(along);
    const breadth = room[across.size] - this.margins(across);
    const children = group.children.filter((child) => child.visible);
    for (const child of children) {
      const part = percent(child, across) ?? (this.align(across) === 'justify' ? 100 : undefined);
      if (part === undefined) relax(child, across);
      else stretch(child, across, (breadth * part) / 100);
    }
    const used = this.fill(children, length - this.gaps(children.length)) + this.gaps(children.length);
    let at = this.start(along, length - used);
    for (const child of children) {
      const span = spanOf(child, along);
      place(child, along, at, span);
      at += span.length + (this.options.gap ?? 0);
      const side = spanOf(child, across);
      place(child, across, this.start(across, breadth - side.length), side);
    }
  }

  private get across(): Direction {
    return this.along === ACROSS ? DOWN : ACROSS;
  }

  private need(child: DisplayObject, direction: Direction): number {
    const justified = direction === this.across && this.align(direction) === 'justify';
    const stretched = justified || percent(child, direction) !== undefined;
    return stretched ? naturalLength(child, direction) : spanOf(child, direction).length;
  }

  /** Sets the sizes of the children that want a part of the space, and returns the length of all children together. */
  private fill(children: readonly DisplayObject[], room: number): number {
    const { along } = this;
    let fixed = 0;
    let wanted = 0;
    for (const child of children) {
      const part = percent(child, along);
      if (part === undefined) {
        relax(child, along);
        fixed += spanOf(child, along).length;
      } else wanted += (room * part) / 100;
    }
    if (!wanted) return fixed;
    const given = Math.min(wanted, Math.max(0, room - fixed));
    for (const child of children) {
      const part = percent(child, along);
      if (part !== undefined) stretch(child, along, (((room * part) / 100) * given) / wanted);
    }
    return fixed + given;
  }

  /**
   * The position of the first child. If the children are too long for the group, they begin at its edge, so that the
   * player can scroll to all of them.
   */
  private start(direction: Direction, free: number): number {
    return (this.options.padding?.[direction.near] ?? 0) + Math.max(0, free) * shareBefore(this.align(direction));
  }

  private align(direction: Direction): Align | undefined {
    return direction === ACROSS ? this.options.horizontal : this.options.vertical;
  }

  private gaps(count: number): number {
    return Math.max(0, count - 1) * (this.options.gap ?? 0);
  }

  private margins(direction: Direction): number {
    const { padding } = this.options;
    return (padding?.[direction.near] ?? 0) + (padding?.[direction.far] ?? 0);
  }
}

function percent(child: DisplayObject, direction: Direction): number | undefined {
  return child.anchors?.[direction.percent];
}

/** Places the children side by side. */
export class RowLayout extends LineLayout {
  constructor(options: LineOptions = {}) {
    super(ACROSS, options);
  }
}

/** Places the children one below the other. */
export class ColumnLayout extends LineLayout {
  constructor(options: LineOptions = {}) {
    super(DOWN, options);
  }
}
