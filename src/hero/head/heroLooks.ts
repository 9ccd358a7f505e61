/*
 * Holds what the different heads and cards share: the names of their icons, two questions about a
 * hero and helpers that place pictures and texts. Both `addImage` and `addCaption` go through
 * `put`, which positions a part, sizes it if asked and adds it to the parent. Parts added later
 * lie over earlier ones.
 */
import { ColorType } from '#core/color/ColorType';
import { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';

export const NOT_OWNED_MARK = 'common_json.wyy_png';

/**
 * The number goes into the name as it is: 3 gives `hero_json.hero_armType_3_png`.
 */
export const armIconOf = (armType: number): string => `hero_json.hero_armType_${armType}_png`;
export const campIconOf = (camp: number): string => `hero_json.hero_campIcon_${camp}_png`;
export const typeIconOf = (type: number): string => `hero_json.hero_bigTypeIcon_${type}_png`;

export const isGolden = (hero: HeroVo | null): boolean => hero?.quality === ColorType.GOLDEN;

/**
 * False without a hero, and also if his quality and star have no configuration.
 */
export function hasFlownUp(hero: HeroVo | null): boolean {
  return !!hero && !!HeroManager.getInstance().getStarConfig(hero.quality, hero.star)?.isFlyUp;
}

/** Without a size, the part is as large as its picture. */
type Box = readonly [x: number, y: number, width?: number, height?: number];

function put<Part extends DisplayObject>(parent: DisplayObject, part: Part, [x, y, width, height]: Box): Part {
  part.position.set(x, y);
  // A width or height that is left out, or 0, isn't set, so the part keeps its own size.
  if (width) part.width = width;
  if (height) part.height = height;
  return parent.addChild(part);
}

export function addImage(parent: DisplayObject, box: Box, source?: string): Image {
  return put(parent, new Image(source), box);
}

/** Adds a centred text. It has an outline, since there may be a picture behind it. */
export function addCaption(parent: DisplayObject, box: Box, size: number): Label {
  // The text is centred within the label's box, so give the box a width and a height. `size` is
  // that of the letters.
  const label = new Label();
  label.size = size;
  label.textAlign = 'center';
  label.verticalAlign = 'middle';
  label.stroke = 2;
  label.strokeColor = 0x140d08;
  return put(parent, label, box);
}
