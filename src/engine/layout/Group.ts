import { sizeSet } from '../display/asDisplay';
import { Container } from '../display/Container';
import type { Size } from '../display/DisplayObject';
import { type Arranged, requestArrange } from '../display/layoutPass';
import { anchorChildren, anchoredSize } from './anchorChildren';
import type { Layout } from './Layout';

/**
 * A container that places its children with its layout or with their anchors. Its size is always up to date, but the
 * children are placed only before the next frame.
 */
export class Group extends Container implements Arranged {
  /** It has an underscore, so that views and skins can use the name `layout` for a part of theirs. */
  private _layout: Layout | null;

  get layout(): Layout | null {
    return this._layout ?? null;
  }

  set layout(value: Layout | null) {
    this._layout = value;
    this.childSizeChanged();
  }

  override get contentSize(): Size {
    return this.layout?.measure(this, sizeSet(this).width) ?? anchoredSize(this);
  }

  /** The width of the content, which can differ from the width of the group. Subclasses can override this. */
  get contentWidth(): number {
    return this.contentSize.width;
  }

  get contentHeight(): number {
    return this.contentSize.height;
  }

  /** How far the group is scrolled to the left within its parent, which is usually a scroller. */
  get scrollH(): number {
    return 0 - this.x;
  }

  set scrollH(value: number) {
    if (value === this.scrollH) return;
    this.x = 0 - value;
    this.parent?.childSizeChanged();
  }

  get scrollV(): number {
    return 0 - this.y;
  }

  set scrollV(value: number) {
    if (value === this.scrollV) return;
    this.y = 0 - value;
    this.parent?.childSizeChanged();
  }

  override childSizeChanged(): void {
    requestArrange(this);
    super.childSizeChanged();
  }

  /** A layout depends on the order of the children, and leaves out the invisible ones. */
  lineupChanged(): void {
    if (this.layout) this.childSizeChanged();
  }

  /** Runs when the group's size was set. */
  sizeChanged(): void {
    requestArrange(this);
    this.parent?.childSizeChanged();
  }

  /** Places the children at once. Without a call, this happens before the next frame. */
  arrange(): void {
    if (this.layout) this.layout.arrange(this, this.width, this.height);
    else anchorChildren(this);
  }
}
