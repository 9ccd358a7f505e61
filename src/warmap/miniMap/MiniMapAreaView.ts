import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Clock } from '#engine/time/Clock';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { WarfareMapController } from '../control/WarfareMapController';
import { sceneQuestions } from '../scene/sceneQuestions';
import type { MapAreaRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import { MiniMapBaseView } from './MiniMapBaseView';
import { MiniMapGeometry } from './MiniMapGeometry';

/** Milliseconds within which a second showing doesn't ask again. */
const RADAR_PAUSE = 5;
/** In another area the chart waits so long for the radar at most, or it would be laid twice during a drag. */
const LONGEST_WAIT = 500;

/** A minimap of the area that the main view is in. */
export abstract class MiniMapAreaView extends MiniMapBaseView {
  gLabTitle: Label;
  /** The area's picture, whose size is the chart's. */
  abstract gMapBg: { readonly width: number; readonly height: number };

  private gSendRadarTime?: number;
  /** While the chart waits; 0 otherwise. */
  private waitTimer?: number;

  /** Null until the camera has arrived somewhere. */
  protected get area(): MapAreaRow | null {
    const store = WarfareMapManager.getInstance();
    return store.getMapAreaConfById(store.mapAreaId);
  }

  override active(): void {
    super.active();
    this.listen(GameDispatcher.getInstance(), EventName.ENTER_WORLD_AREA, () => {
      this.showHolders();
      this.askRadar();
      this.waitTimer ||= Clock.getInstance().setTimeout(this.showArea, this, LONGEST_WAIT);
    });
    this.showArea();
    if (Clock.getInstance().now - (this.gSendRadarTime ?? 0) > RADAR_PAUSE) this.askRadar();
  }

  protected override showRadar(): void {
    if (this.waitTimer) this.showArea();
    else super.showRadar();
  }

  protected showArea(): void {
    const { area, gMapBg } = this;
    Clock.getInstance().clearTimeout(this.waitTimer ?? 0);
    this.waitTimer = 0;
    if (!area) return;
    this.chart.setGeometry(new MiniMapGeometry(area, gMapBg.width, gMapBg.height));
    this.showHolders();
  }

  protected override showCities(): void {
    super.showCities();
    this.showHolders();
  }

  /** What depends on who holds the area's cities. */
  protected showHolders(): void {
    this.gLabTitle.htmlText = HtmlUtil.color(this.area?.name ?? '', MapConst.getCampColor(this.campOfArea));
  }

  protected get campOfArea(): number {
    const centre = WarfareMapManager.getInstance().getTownConfigById(this.area?.center_city ?? 0);
    return centre ? sceneQuestions.campOfCity(centre) : 0;
  }

  private askRadar(): void {
    if (!this.area) return;
    this.gSendRadarTime = Clock.getInstance().now;
    WarfareMapController.getInstance().onMapRadarSendHandler(this.area.id);
  }
}
