import { NumberStepper } from '#ui/widget/NumberStepper';

/** Leaves 60 pixels for the count. */
const WIDTH = 332;
/** The width of the missing button for the smallest count. The other parts move to the left by it. */
const LEFT_OUT = 84;
const OFF = 0.4;

/** A stepper without the buttons for the smallest and the largest count, so that it fits into a row. */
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
