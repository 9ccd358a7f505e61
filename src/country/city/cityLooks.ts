import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { MapConst } from '#warmap/tile/MapConst';
import { CountryManager } from '../nation/CountryManager';

/** Shows the picture of a city. It is scaled to fit into its group. */
export function showCityPicture(image: Image, type: number, level: number, camp: number): void {
  const picture = MapConst.getTilePicture(type, level, camp);
  image.source = picture?.source ?? '';
}

export function emblemOf(camp: number): string {
  const merged = camp > 0 && GameManager.getInstance().isMergeServer ? 'merge_' : '';
  return `roleMessage_json.roleMessage_${merged}${camp}_png`;
}

/** Whether the capital can be built up: it can if a nation holds it, or if each nation has a capital. */
export function isOwnedCapital(x: number, y: number, camp: number): boolean {
  return (
    WarfareManager.getInstance().isCapital(x, y) && (camp > 0 || CountryManager.getInstance().isThreeCampHasCapital())
  );
}
