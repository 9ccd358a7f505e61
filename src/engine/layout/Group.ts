import { Container } from '../display/Container';
import type { Size } from '../display/DisplayObject';
import { type Arranged, requestArrange } from '../display/layoutPass';
import { anchorChildren } from './anchorChildren';
import type { Layout } from './Layout';

/** A container that arranges its children, by its layout or by the anchors that they bring. */
export class Group extends Container implements Arranged {
  private rule: Layout | null;

  get layout(): Layout | null {
    return this.rule ?? null;
  }

  set layout(value: Layout | null) {
    this.rule = value;
    this.childSizeChanged();
  }

  override get contentSize(): Size {
    return this.layout?.measure(this) ?? super.contentSize;
  }

  override childSizeChanged(): void {
    requestArrange(this);
    super.childSizeChanged();
  }

  /** Called when the group's own size was set. */
  sizeChanged(): void {
    requestArrange(this);
    this.parent?.childSizeChanged();
  }

  /** Places the children now; otherwise it happens before the next frame. */
  arrange(): void {
    const { width, height } = this;
    if (this.layout) this.layout.arrange(this, width, height);
    else anchorChildren(this, width, height);
  }
}
