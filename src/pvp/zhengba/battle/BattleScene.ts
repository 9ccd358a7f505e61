/*
 * Puts a board and a notice over a city with a battle, and takes them away together with the
 * city's videos. The pairs come from a pool and `shown` holds them by city id, so a city has one
 * pair at most. `prune` and `clear` both go through `remove`, which keeps the map, the layers and
 * the pool in step.
 */
import { Pool } from '#core/pool/Pool';
import { single } from '#engine/base/single';
import { mapLayers } from '../map/mapLayers';
import { ZhengbaCityBattleBuildingHeadItem, ZhengbaCityBattleUnderView } from './cityPieces';
import { ZhengbaCityBattleVideoManager } from './video/ZhengbaCityBattleVideoManager';
import { ZhengbaCityBattleManager } from './ZhengbaCityBattleManager';

class Pieces {
  readonly board = new ZhengbaCityBattleBuildingHeadItem();
  readonly notice = new ZhengbaCityBattleUnderView();
}

/** Everything that the map shows of the battles. */
export class BattleScene {
  private readonly videos = ZhengbaCityBattleVideoManager.getInstance();
  private readonly pool = new Pool(() => new Pieces());
  private readonly shown = new Map<number, Pieces>();

  static getInstance(): BattleScene {
    return single(BattleScene);
  }

  show(cityId: number): void {
    if (!this.shown.has(cityId)) {
      const pieces = this.pool.take();
      this.shown.set(cityId, pieces);
      // Both pieces read `gCityId` when they become active, so it is set before they join a layer.
      pieces.board.gCityId = cityId;
      pieces.notice.gCityId = cityId;
      mapLayers().sceneTroopUILayer.addChild(pieces.board);
      mapLayers().scenePopUILayer.addChild(pieces.notice);
    }
    // Runs for a city already in `shown` too, so a later report starts its videos without a second
    // pair.
    this.videos.playArmyBattleVideo(cityId);
    this.videos.playSinglePick(cityId);
  }

  remove(cityId: number): void {
    // Comes before the check, so videos go even if the city has no pieces.
    this.videos.removeCityAllVideo(cityId);
    const pieces = this.shown.get(cityId);
    if (!pieces) return;
    this.shown.delete(cityId);
    pieces.board.removeFromParent();
    pieces.notice.removeFromParent();
    this.pool.giveBack(pieces);
  }

  /** Removes battles that are over or no longer on the screen. */
  prune(): void {
    const fighting = ZhengbaCityBattleManager.getInstance().getFightingCityList();
    for (const cityId of [...this.shown.keys()]) if (!fighting.includes(cityId)) this.remove(cityId);
  }

  clear(): void {
    for (const cityId of [...this.shown.keys()]) this.remove(cityId);
  }
}
