import { Group } from './Group';

/** A group that is hidden at first, and filled when it is first shown: most windows never need all that they have. */
export class LateGroup extends Group {
  /** It runs once. */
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
