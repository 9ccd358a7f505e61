/*
 * Draws what lies on a minimap's picture: the frame of the visible part, the cities with their
 * names, arrows and shields, the radar's points and the player's own point. setGeometry sets the
 * area and scale and then places everything; later the show methods each refresh one part from the
 * managers' current data, with the geometry that was set last. The style switches parts on or off.
 * A tap on a city goes to the callback with the city's grid position.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { MapType } from '#core/const/MapType';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import { Label } from '#ui/text/Label';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import type { MapRadarVo } from '../tile/records';
import { MarkLayer } from './MarkLayer';
import { MiniMapGeometry, WHOLE_MAP } from './MiniMapGeometry';
import { type MiniMapCity, miniMapQuestions } from './questions';

const OWN_POINT = 'warMap_json.warMap_miniMap_mineIcon_png';
/**
 * The size for a city whose configuration gives none.
 */
const USUAL_CITY_SIZE = 3;
/**
 * Both the width of a name's label and the base for centring it under its city, so the two can't
 * drift apart.
 */
const NAME_WIDTH = 120;
/** The offsets of the arrows around a city. Each camp's arrow comes from its own side. */
const ARROW_PLACES = [
  [10, -8],
  [-70, -8],
  [-10, 0],
];

/** The differences between the minimaps. */
interface ChartStyle {
  readonly markScale: number;
  readonly hasNames?: boolean;
  /** Shows the nations' wars, with arrows and shields. */
  readonly hasWars?: boolean;
  /** Players are plain dots, and cities are drawn by their type. */
  readonly isWholeMap?: boolean;
  /** The player's own city is shown even if it lies in another area. */
  readonly alwaysShowsHome?: boolean;
  /**
   * Draws the radar's points into one picture. This chart lies over the map, and must cost little while the map is
   * dragged.
   */
  readonly bakesRadar?: boolean;
}

/**
 * Remembers the city that it shows now. Markers are reused, but their tap listener is attached
 * once, so it must look the city up here.
 */
class CityMarker extends Image {
  city: MiniMapCity;
}

/**
 * The pivot is the pixel of the picture that lands on the mark's position, so (x, y) must match
 * the picture in use.
 */
function pictureAround(x: number, y: number, scale = 1): Image {
  const picture = new Image();
  picture.pivot.set(x, y);
  picture.scale.set(scale);
  return picture;
}

export function makeMapLabel(): Label {
  return Object.assign(new Label(), { size: 18, textColor: 0xfcf8bc, strokeColor: 0x101801, stroke: 1.5 });
}

/** Everything that a minimap shows on top of its picture. */
export class MiniMapChart extends Container {
  /**
   * A placeholder of size 0 until setGeometry is called.
   */
  geometry = new MiniMapGeometry(WHOLE_MAP, 0, 0);
  /**
   * Fields are initialised from top to bottom and each adds its child, so this order is the
   * drawing order: the frame lies at the bottom and the own point on top.
   */
  readonly viewWindow = this.addChild(new Graphics());
  readonly cityLayer = this.addChild(new Container());
  /**
   * Within the city layer the arrows lie under the markers, and the names above both.
   */
  readonly arrows = this.cityLayer.addChild(new MarkLayer(() => new Image()));
  /**
   * The only mark layer that takes taps; the others let them through. The marker is made at the
   * first put, when the style is already set.
   */
  readonly markers = this.cityLayer.addChild(new MarkLayer(() => this.makeMarker(), true));
  readonly names = this.cityLayer.addChild(new MarkLayer(makeName));
  readonly shields = this.addChild(new MarkLayer(() => pictureAround(36, 36)));
  readonly radar = this.addChild(new MarkLayer(() => this.makeRadarPoint()));
  readonly ownPoint = this.addChild(pictureAround(11, 21));

  /**
   * The size of the frame in the chart's pixels, margins included.
   */
  private readonly windowSize = { width: 0, height: 0 };
  /** The middle of the main view, in the map's pixels. */
  private readonly seen = { x: 0, y: 0 };

  constructor(
    private readonly style: ChartStyle,
    private readonly onCityTap: (tile: MapPoint) => void,
  ) {
    super();
    this.ownPoint.source = OWN_POINT;
    this.radar.isRenderGroup = true;
    if (style.bakesRadar) this.radar.cacheAsTexture(true);
  }

  /** Changes the area or the size, and places everything again. */
  setGeometry(geometry: MiniMapGeometry): void {
    // This must come first, as all the steps below read the geometry.
    this.geometry = geometry;
    // The stage's size at the chart's scale plus a margin: at a ratio of 0.05, a stage 1000 wide
    // gives a frame 60 wide.
    const width = GameUtil.stageWidth * geometry.ratioW + 10;
    const height = GameUtil.stageHeight * geometry.ratioH + 5;
    Object.assign(this.windowSize, { width, height });
    this.viewWindow.clear();
    // The same rectangle is drawn twice: a wide, half-transparent dark line, then a thin green one
    // over it, which keeps the frame readable on any ground.
    this.viewWindow.rect(0, 0, width, height).stroke({ width: 3, color: 0x101801, alpha: 0.5 });
    this.viewWindow.rect(0, 0, width, height).stroke({ width: 1, color: ColorUtil.GREEN_NUM });
    // The main view hasn't moved, but its place on the chart depends on the new scale and frame
    // size.
    this.moveMiniStage(this.seen.x, this.seen.y);
    this.showOwnPoint();
    this.showRadar();
    this.showCities();
  }

  /**
   * Takes a grid position, unlike moveMiniStage.
   */
  moveToPoint(x: number, y: number): void {
    const pixel = MapConst.getCentreByGridPos(x, y);
    this.moveMiniStage(pixel.x, pixel.y);
  }

  /** Moves the frame of the visible part. The arguments are the map's pixels. */
  moveMiniStage(px: number, py: number): void {
    const { geometry, windowSize, seen } = this;
    seen.x = px;
    seen.y = py;
    // For example, with px 3000, startX 1000 and a ratio of 0.1 the middle is at 200. A frame 60
    // wide in a chart 400 wide then starts at 170. With px 1100 it would start at -20, and is held
    // at 0.
    this.viewWindow.position.set(
      centredWithin((px - geometry.startX) * geometry.ratioW, windowSize.width, geometry.width),
      centredWithin((py - geometry.startY) * geometry.ratioH, windowSize.height, geometry.height),
    );
  }

  showOwnPoint(): void {
    const { x, y } = RoleManager.getInstance().selfPlayerVo.mapCenterPt;
    this.ownPoint.position.copyFrom(this.geometry.pointOf(x, y));
    // Outside the area the point is hidden, unless the style keeps it; then it is placed beyond
    // the area's edge.
    this.ownPoint.visible = this.style.alwaysShowsHome || this.geometry.has(x, y);
  }

  showRadar(): void {
    // This only restarts the count. Points from the last update stay visible until they are reused
    // or hidden by hideRest.
    this.radar.clear();
    for (const player of WarfareMapManager.getInstance().mapRadarArr) {
      if (!this.geometry.has(player.posX.value, player.posY.value)) continue;
      const { x, y } = this.geometry.pointOf(player.posX.value, player.posY.value);
      // The picture is set each time, because a reused point may have stood for another player.
      this.radar.put(x, y).source = `miniMap_json.${this.radarFrameOf(player)}_png`;
    }
    this.radar.hideRest();
  }

  citiesInArea(): MiniMapCity[] {
    return miniMapQuestions.cities().filter(({ cityX, cityY }) => this.geometry.has(cityX, cityY));
  }

  showCities(): void {
    // All four layers are handled, even those that the style leaves empty, so each goes through
    // the full update.
    const layers = [this.markers, this.names, this.arrows, this.shields];
    for (const layer of layers) layer.clear();
    // Cities without a level or an id get no mark.
    const built = this.citiesInArea().filter(({ cityLV, cityId }) => cityLV > 0 && cityId !== 0);
    // Keeps one city for each name. If a name occurs more than once, the last entry supplies the
    // data, so the marks don't pile up.
    for (const city of new Map(built.map((city) => [city.cityName, city])).values()) this.putCity(city);
    for (const layer of layers) layer.hideRest();
  }

  private putCity(city: MiniMapCity): void {
    const { hasNames, hasWars, isWholeMap, markScale } = this.style;
    const { x, y } = this.geometry.pointOf(city.cityX, city.cityY);
    const size = isWholeMap ? city.cityType : (city.cityConf?.city_map_size ?? USUAL_CITY_SIZE);
    // City and picture change together, so that a tap reports the city that is seen.
    Object.assign(this.markers.put(x, y), { city, source: MapConst.getCityResName(city.campId, size) });
    if (hasNames && (city.isRoyalType || city.cityType === MapType.CITY_RES)) {
      // Half the label's width to the left centres the name under the city; the drop of 18 shrinks
      // or grows with the markers.
      this.names.put(x - NAME_WIDTH / 2, y + 18 * markScale).text = city.cityName;
    }
    if (!hasWars) return;
    for (const camp of city.attackCamps ?? []) {
      // Picks the arrow's side: camp 1 gives 0 and the offset (10, -8), camp 2 gives 1 and (-70,
      // -8), camp 3 gives 2 and (-10, 0). The same number is part of the picture's name.
      const direction = (camp + 2) % ARROW_PLACES.length;
      const [dx, dy] = ARROW_PLACES[direction];
      this.arrows.put(x + dx, y + dy).source = `miniMap_json.miniMap_AtkArr_${direction}_${camp}_png`;
    }
    // Either a truce or time left on the countdown is enough. A missing countdown counts as 0.
    if (city.isInTruce === 1 || (city.countryWarOpenLeftTime ?? 0) > 0) {
      this.shields.put(x, y).source = 'miniMap_json.miniMap_shield_png';
    }
  }

  /**
   * On the whole map the dot depends on the camp alone, elsewhere also on the level of the
   * player's city.
   */
  private radarFrameOf({ campid, cityLv }: MapRadarVo): string {
    if (this.style.isWholeMap) return `miniMap_dot${campid.value}`;
    return MapConst.getMiniMapPlayerPointInfo(campid.value, cityLv.value).picId;
  }

  /**
   * The pivots differ because the two styles use different pictures. The style never changes for a
   * chart, so a point can keep its pivot when it is reused.
   */
  private makeRadarPoint(): Image {
    return this.style.isWholeMap ? pictureAround(3, 4) : pictureAround(18, 18, this.style.markScale);
  }

  private makeMarker(): CityMarker {
    const marker = new CityMarker();
    marker.scale.set(this.style.markScale);
    marker.touchEnabled = true;
    // The size is known only once the picture has loaded. The pivot lies in the middle, two thirds
    // down: a width and height of 60 give (30, 40). A new picture on a reused marker sets it
    // again.
    marker.addEventListener(Image.RES_READY, () => marker.pivot.set(marker.width / 2, (marker.height * 2) / 3));
    marker.addEventListener(EngineTouchEvent.TOUCH_TAP, (event: EngineTouchEvent) => {
      // Keeps the tap from also reaching the containers around the marker, which might treat it as
      // a tap on the map.
      event.stopPropagation();
      this.onCityTap({ x: marker.city.cityX, y: marker.city.cityY });
    });
    return marker;
  }
}

/**
 * The fixed width and centred text belong together with the shift by half the width in putCity.
 */
const makeName = (): Label => Object.assign(makeMapLabel(), { width: NAME_WIDTH, textAlign: 'center' });

/**
 * The start of a frame of `size` that is centred on `middle` but stays within `room`. 0 if the frame is larger than the
 * room.
 */
const centredWithin = (middle: number, size: number, room: number) =>
  Math.max(0, Math.min(middle - size / 2, room - size));
