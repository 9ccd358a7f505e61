/*
 * Answers a storehouse query with the protected amounts for the building's level, read from a
 * table.
 */
import { C_STORE_HOUSE_INFO, M_STORE_HOUSE_INFO } from '#city/storehouse/messages';
import type { StorehouseRow } from '#city/storehouse/WareHouseProtectCFG';
import { rowsOf } from '#content/tables';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { City } from '../city/City';
import type { Game } from '../Game';
import { need } from '../refusal';

const LEVELS = rowsOf<StorehouseRow>('storehouse');

export default function storehouse(game: Game): void {
  game.on(C_STORE_HOUSE_INFO, () => {
    // A city without the building is treated as level 1. The row's single rob value is repeated in
    // each protected entry.
    const { protect, rob } = need(LEVELS[game.state(City).buildings.get(MainCityMapId.STORE)?.level ?? 1]);
    game.send(M_STORE_HOUSE_INFO, { data: Object.values(protect).map((safe) => ({ ...safe, maxPlunderNum: rob })) });
  });
}
