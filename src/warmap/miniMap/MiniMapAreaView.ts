import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { EngineEvent } from '#engine/events/EngineEvent';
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

/**
 * If the view is shown again within this many milliseconds, it doesn't ask for the radar again. So this only holds back
 * a second request in the same frame.
 */
const RADAR_PAUSE = 5;
/**
 * Milliseconds before the chart changes to another area. The frame in which a drag enters the area has enough work
 * already.
 */
const FOLLOWS_AFTER = 50;

/** A minimap of the area that the main view is in. */
export abstract class MiniMapAreaView extends MiniMapBaseView {
  gLabTitle: Label;
  /** The area's picture, whose size is the chart's. */
  abstract gMapBg: { readonly width: number; readonly height: number };

  private gSendRadarTime?: number;

  /** Null until the camera has arrived somewhere. */
  protected get area(): MapAreaRow | null {
    const store = WarfareMapManager.getInstance();
    return store.getMapAreaConfById(store.mapAreaId);
  }

  override active(): void {
    super.active();
    this.listen(EventName.ENTER_WORLD_AREA, () => {
      this.showHolders();
      Clock.getInstance().setTimeout(this.followView, this, FOLLOWS_AFTER);
    });
    this.listen(LayerManager.stage, EngineEvent.RESIZE, this.showArea);
    this.showArea();
    if (Clock.getInstance().now - (this.gSendRadarTime ?? 0) > RADAR_PAUSE) this.askRadar();
  }

  private followView(): void {
    if (!this.stage) return;
    this.showArea();
    this.askRadar();
  }

  protected showArea(): void {
    const { area, gMapBg } = this;
    if (!area) return;
    this.chart.setGeometry(new MiniMapGeometry(area, gMapBg.width, gMapBg.height));
    this.showHolders();
  }

  protected override showCities(): void {
    super.showCities();
    this.showHolders();
  }

  /** Updates everything that depends on the camps that hold the area's cities. */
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
