/*
 * Turns a map tile's data into display texts and fills labels with them. `showScenery` combines
 * the picture with `tileTitle` and `levelLine`, while `showLifetime` hands its label to a
 * countdown that supplies the seconds left.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';

const TEXT_VANISHES = 7407001;
const TEXT_LEVEL = 51000;

const green = (text: string | number): string => HtmlUtil.color(text, ColorUtil.GREEN_STR);

export function tileTitle({ type, posStr }: Pick<MapCheckVo, 'type' | 'posStr'>): string {
  return MapConst.getMapTypeName(type) + green(posStr);
}

export const levelLine = (level: number): string => LanguageUtil.getLanguage(TEXT_LEVEL, level);

/** Shows how long the target stays. Without a `liveTime` it stays for good, and the label is hidden. */
export function showLifetime(label: Label, liveTime = 0): void {
  // Zero or a negative value hides the label; `countDown` still receives that value.
  label.visible = liveTime > 0;
  countDown(label, liveTime, (left) =>
    LanguageUtil.getLanguage(TEXT_VANISHES, green(TimeUtil.getTimeStrBySeconds5(left))),
  );
}

/** Fills the parts of the skin `mapPointScenery`. */
export function showScenery(parts: { gPicture: Image; gTxtName: Label; gTxtLevel: Label }, detail: MapCheckVo): void {
  // The source is overwritten even when the tile has no picture, so that of an earlier tile
  // doesn't stay.
  parts.gPicture.source = MapConst.getTilePicture(detail.type, detail.level)?.source ?? null;
  parts.gTxtName.htmlText = tileTitle(detail);
  parts.gTxtLevel.text = levelLine(detail.level);
}
