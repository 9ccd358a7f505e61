import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

/**
 * Marks of one kind on a minimap, which are reused from update to update. An update is a `clear`, a `put` for each mark
 * and a `hideRest`. Only the marks that are left over are hidden, since hiding and showing a mark makes the renderer
 * rebuild the layer.
 */
export class MarkLayer<Mark extends DisplayObject> extends Container {
  private readonly marks: Mark[] = [];
  private used = 0;

  constructor(
    private readonly make: () => Mark,
    private readonly areTapped = false,
  ) {
    super();
  }

  /** There may be hundreds of marks. If they have no taps, the search for a touched object skips them. */
  override get touchThrough(): boolean {
    return !this.areTapped;
  }

  clear(): void {
    this.used = 0;
  }

  hideRest(): void {
    for (let i = this.used; i < this.marks.length; i++) this.marks[i].visible = false;
  }

  put(x: number, y: number): Mark {
    this.marks[this.used] ??= this.addChild(this.make());
    const mark = this.marks[this.used++];
    mark.position.set(x, y);
    mark.visible = true;
    return mark;
  }
}
