import { ColorUtil } from '#core/color/ColorUtil';
import type { Label } from '../text/Label';

/** Gives a name the colour of its quality. */
export function paintName(label: Label, quality: number): void {
  label.textColor = ColorUtil.getPropColor(quality);
}
