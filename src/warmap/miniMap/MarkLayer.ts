import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

/**
 * Marks of one kind that are laid anew with each update, from those that the last one used. An update is a `clear`, a
 * `put` for each mark and a `hideRest`: what is hidden and shown again has all around it arranged and built anew.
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

  /** There may be hundreds, which a search for what is under a finger can pass. */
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
