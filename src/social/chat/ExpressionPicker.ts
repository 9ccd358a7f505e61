/*
 * Lays out a picture for each expression in a grid that scrolls vertically, and passes the code of
 * a tapped one to the callback from the constructor.
 */
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { EngineImage } from '#engine/ui/EngineImage';
import { EXPRESSION_COUNT, expressionCode, expressionPicture } from './expressions';

const PER_ROW = 8;
const PITCH = 74;
const SIZE = 60;

/** A list of all expressions, 640 × 256. A tap chooses one. */
export class ExpressionPicker extends Scroller {
  constructor(pick: (code: string) => void) {
    const pictures = new Group();
    // The group is created before this call because the scroller needs its content, and it can
    // still be filled afterwards.
    super(pictures);
    this.width = 640;
    this.height = 256;
    this.scrollPolicyH = 'off';
    for (let index = 0; index < EXPRESSION_COUNT; index++) {
      const code = expressionCode(index);
      const picture = pictures.addChild(new EngineImage(expressionPicture(code)));
      // Index 10 is the third picture in the second row, at x = 35 + 74 × 2 = 183 and y = 20 + 74
      // × 1 = 94.
      picture.position.set(35 + PITCH * (index % PER_ROW), 20 + PITCH * Math.floor(index / PER_ROW));
      picture.width = picture.height = SIZE;
      picture.touchEnabled = picture.touchArea = true;
      picture.addEventListener(EngineTouchEvent.TOUCH_TAP, () => pick(code));
    }
  }
}
