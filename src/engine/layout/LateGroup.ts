import { Group } from './Group';

/**
 * A group that is hidden at first. Its children are created when it is first shown, since the player never sees some
 * parts of a window.
 */
export class LateGroup extends Group {
  /** Creates the children. It runs only once. */
  fill: ((group: LateGroup) => void) | null;

  constructor(fill: LateGroup['fill'] = null) {
    super();
    this.fill = fill;
    this.visible = false;
  }

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    const { fill } = this;
    if (value && fill) {
      this.fill = null;
      fill(this);
    }
    super.visible = value;
  }
}
