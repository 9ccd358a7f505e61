import { ColorUtil } from '#core/color/ColorUtil';
import type { Label } from '../text/Label';

/** Gives a name the colour of its quality. A thick outline would fill the gaps of small characters. */
export function paintName(label: Label, quality: number): void {
  label.textColor = ColorUtil.getPropColor(quality);
  label.stroke = Math.min(label.stroke, 1);
}
