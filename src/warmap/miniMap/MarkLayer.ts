import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

/** Marks of one kind that are laid anew with each update, from those that the last one used. */
export class MarkLayer<Mark extends DisplayObject> extends Container {
  private readonly marks: Mark[] = [];
  private used = 0;
  /** By the last update; hiding a mark only to show it again would have the layer built anew. */
  private shown = 0;

  constructor(
    private readonly make: () => Mark,
    private readonly areTapped = false,
  ) {
    super();
  }

  /** There may be hundreds, which a search for what is under a finger can pass. */
  override get touchThrough(): boolean {
    return !this.areTapped;
  }

  /** All marks are about to be put anew. */
  begin(): void {
    this.used = 0;
  }

  end(): void {
    while (this.shown > this.used) this.marks[--this.shown].visible = false;
    this.shown = this.used;
  }

  put(x: number, y: number): Mark {
    this.marks[this.used] ??= this.addChild(this.make());
    const mark = this.marks[this.used++];
    mark.position.set(x, y);
    mark.visible = true;
    return mark;
  }
}
