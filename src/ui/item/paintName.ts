import { ColorUtil } from '#core/color/ColorUtil';
import type { Label } from '../text/Label';

/**
 * Gives a name the colour of its quality. The outline is made thin, since a thick one makes small characters hard to
 * read.
 */
export function paintName(label: Label, quality: number): void {
  label.textColor = ColorUtil.getPropColor(quality);
  label.stroke = Math.min(label.stroke, 1);
}
