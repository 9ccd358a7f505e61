/*
 * Gives newly made equipment the fields that `derivedOf` works out from its template.
 */
import { PropType } from '#core/const/PropType';
import { onMake } from '../bag/items';
import type { Game } from '../Game';
import { derivedOf } from './pieces';

export default function pieces(game: Game): void {
  onMake(game, { type: PropType.EQUIP }, (tid, given) => derivedOf(game, { ...given, tid }));
}
