import { ColorType } from '#core/color/ColorType';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Label } from '../text/Label';

const PALE = 0xffe6cc;

/** Gives a name the colour of its quality. Red is too dark for our paper, and stands on a pale outline. */
export function paintName(label: Label, quality: number): void {
  label.textColor = ColorUtil.getPropColor(quality);
  label.stroke = quality === ColorType.RED ? 2 : 0;
  label.strokeColor = PALE;
}
