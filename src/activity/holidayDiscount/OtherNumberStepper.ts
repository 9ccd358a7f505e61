import { NumberStepper } from '#ui/widget/NumberStepper';

/** Leaves 60 for the count. */
const WIDTH = 332;
/** The room of the button for the smallest count. */
const LEFT_OUT = 84;
const OFF = 0.4;

/** Steps and a count, and no buttons for either end: it takes no more room than a row of a list has. */
export class OtherNumberStepper extends NumberStepper {
  constructor() {
    super(WIDTH, false);
    for (const part of this.children) part.x -= LEFT_OUT;
  }

  set enabled(value: boolean) {
    this.touchChildren = value;
    this.alpha = value ? 1 : OFF;
  }
}
