/*
 * Defines what an application for a city consists of and keeps the terms that the server sent
 * last. `setData` overwrites every stored field from one message and then sends an event, upon
 * which windows read the record again.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { secondsUntil } from '#core/state/secondsUntil';
import { type MapAwardVo, toMapAward } from '#warmap/tile/MapCheckVo';
import type { M_MAP_REBUILD_DATA } from './messages';

/**
 * `MapRunForPanel` uses these values minus 1 as an index into its titles, so they must stay
 * consecutive from 1.
 */
export const RebuildType = { RUN_FOR: 1, REBUILD: 2, REPAIR: 3 } as const;

export interface CityApplication {
  readonly posX: number;
  readonly posY: number;
  /** One of `RebuildType`. */
  readonly type: number;
}

interface MapWarRankVo {
  readonly rank: number;
  readonly playerId: string;
  readonly name: string;
  readonly level: number;
  readonly kills: number;
}

/** A city without a governor: the players who apply for it, and what an application costs. */
export class MapRunforVo {
  killsRank: readonly MapWarRankVo[] = [];
  costProps: readonly MapAwardVo[] = [];
  repairCostProps: readonly MapAwardVo[] = [];
  endTime = 0;
  isApply = false;
  /** The city that the player governs already. */
  occupyCityData: { readonly x?: number; readonly y?: number; readonly mapName?: string } = {};
  fixPercent = 0;

  get leftTime(): number {
    return secondsUntil(this.endTime);
  }

  setData(city: M_MAP_REBUILD_DATA): void {
    // Only the first held city is used. If the array is empty, `held` is undefined and the record
    // gets an empty object, whose missing `mapName` tells the windows that the player governs
    // none.
    const [held] = city.occupyCityPosArray;
    this.killsRank = city.killsRank.map(({ playerId, name, level, kills }, at) => {
      // The rank is the position in the message, so the order of arrival counts: index 0 becomes
      // rank 1.
      return { rank: at + 1, playerId: playerId.toString(), name, level: level.value, kills };
    });
    this.costProps = city.costProps.map(toMapAward);
    this.repairCostProps = city.repairCostProps.map(toMapAward);
    this.endTime = city.endTime;
    this.isApply = city.isApply.value === 1;
    this.occupyCityData = held ? { x: held.posX.value, y: held.posY.value, mapName: held.mapName } : {};
    this.fixPercent = city.fixPercent.value;
    // Sent last, because listeners read the fields at once and would otherwise see a mix of two
    // cities.
    GameDispatcher.send(EventName.CITY_REBUILD_DATA_CALL_BACK);
  }
}
