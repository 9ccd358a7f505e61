import { sizeSet } from '../display/asDisplay';
import { Container } from '../display/Container';
import type { Size } from '../display/DisplayObject';
import { type Arranged, requestArrange } from '../display/layoutPass';
import { anchorChildren, anchoredSize } from './anchorChildren';
import type { Layout } from './Layout';

/**
 * A container that arranges its children, by its layout or by the anchors that they bring. Its size is right
 * whenever it is read; the children move to their places before the next frame.
 */
export class Group extends Container implements Arranged {
  /** Views and skins name their own members, so this one keeps out of their way. */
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

  /** How far the content reaches, whatever size the group has. A subclass that knows better may answer. */
  get contentWidth(): number {
    return this.contentSize.width;
  }

  get contentHeight(): number {
    return this.contentSize.height;
  }

  /** The content's point that lies in the corner of the window onto it: of a scroller, or of whatever holds the group. */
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

  /** Layouts follow the order of the children and leave no room for what is invisible. */
  lineupChanged(): void {
    if (this.layout) this.childSizeChanged();
  }

  /** Called when the group's own size was set. */
  sizeChanged(): void {
    requestArrange(this);
    this.parent?.childSizeChanged();
  }

  /** Places the children now; otherwise it happens before the next frame. */
  arrange(): void {
    if (this.layout) this.layout.arrange(this, this.width, this.height);
    else anchorChildren(this);
  }
}
