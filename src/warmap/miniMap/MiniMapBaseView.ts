/*
 * Connects a minimap's chart to the rest of the game. Once the view is active, news of the
 * nations, the radar or the player's own point redraws just the part of the chart that it
 * concerns. The position of the main view comes in through the two move methods, and travelTo goes
 * the other way, asking the main view to move.
 */
import { EventName } from '#core/bus/EventName';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapPoint } from '../tile/MapConst';
import type { MiniMapChart } from './MiniMapChart';

/** A view whose chart follows the radar, the nations' cities and the player's own. */
export abstract class MiniMapBaseView extends BaseContainer {
  /**
   * This class doesn't create the chart. It has to be there before the first event or move
   * arrives.
   */
  chart: MiniMapChart;

  override active(): void {
    super.active();
    const player = RoleManager.getInstance().selfPlayerVo;
    // This calls the view's method and not the chart's, so a subclass that overrides showCities
    // can update more than the marks.
    this.listen(EventName.UPDATA_COUNTRY_VIEW, this.showCities);
    this.listen(WarfareMapManager.getInstance(), EventName.MAP_RADAR_ARR_UPDATE, () => this.chart.showRadar());
    this.listen(player, SelfPlayerVo.MAP_CENTER_POINT_CHANG, () => this.chart.showOwnPoint());
  }

  moveToPoint(x: number, y: number): void {
    this.chart.moveToPoint(x, y);
  }

  moveMiniStage(px: number, py: number): void {
    this.chart.moveMiniStage(px, py);
  }

  protected showCities(): void {
    this.chart.showCities();
  }

  /**
   * Turns a tap from stage coordinates into the chart's own pixels. The result is not yet a tile.
   */
  protected pointOfTap({ stageX, stageY }: EngineTouchEvent): MapPoint {
    return this.chart.toLocal({ x: stageX, y: stageY });
  }

  protected travelTo(pos: MapPoint): void {
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos });
  }
}
