import { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';

/** `pitch` is the distance between two digits. `width` is slightly smaller, and only used to centre them. */
const DIGIT = { width: 27, pitch: 28, y: 8 };

/** Shows an amount of gold as large golden digits in the middle of a group. */
export function showGold(group: Group, amount: number): void {
  const digits = [...`${amount}`];
  const start = (group.width - DIGIT.width * digits.length) / 2;
  group.removeChildren();
  digits.forEach((digit, i) => {
    const picture = group.addChild(new Image(`caiYuan_json.yb_${digit}_png`));
    picture.position.set(start + DIGIT.pitch * i, DIGIT.y);
  });
}
