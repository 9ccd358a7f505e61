import { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';

/** The digits touch each other, so a line of them is a little narrower than its steps. */
const DIGIT = { width: 27, pitch: 28, y: 8 };

/** Writes an amount of gold in large golden digits into the middle of a group. */
export function showGold(group: Group, amount: number): void {
  const digits = [...`${amount}`];
  const start = (group.width - DIGIT.width * digits.length) / 2;
  group.removeChildren();
  digits.forEach((digit, i) => {
    const picture = group.addChild(new Image(`caiYuan_json.yb_${digit}_png`));
    picture.position.set(start + DIGIT.pitch * i, DIGIT.y);
  });
}
