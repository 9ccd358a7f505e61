import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Container } from '#engine/display/Container';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineImage } from '#engine/ui/EngineImage';
import { Message } from '#ui/message/Message';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { showSelectGridControl } from './openTile';
import { sceneParts } from './sceneParts';

export const TEXT_NO_LAND = 59024;
const PULSE = 600;

export const isAt = (point: MapPoint | null, x: number, y: number): boolean => point?.x === x && point.y === y;

/** The parts of the map that the selection uses. */
interface Host {
  readonly gMapGridEffectLayer: Container;
  readonly gMenuLayer: Container;
  isCentredOn(x: number, y: number): boolean;
}

/**
 * The selected tile with its mark and its menu. Also remembers a tile that is to be selected once the server has sent
 * it.
 */
export class TileSelection {
  selected: MapPoint | null = null;

  private readonly store = WarfareMapManager.getInstance();
  private readonly mark = new EngineImage('mapScene_json.tile_select_png');
  /** The tile to select once the server has sent its surroundings. */
  private awaited: (MapPoint & { readonly showMenu: boolean }) | null = null;
  /** A tile that seems empty. Its menu opens once the server has confirmed that. */
  private delayed: MapPoint | null = null;

  constructor(private readonly host: Host) {
    this.mark.pivot.set(MapConst.GRID_WIDTH / 2, MapConst.GRID_HEIGHT / 2);
  }

  /** Call this when the player has tapped the tile. */
  tap(x: number, y: number): void {
    this.forgetAwaited();
    if (!this.store.checkIsInServerDataScope(x, y)) return;
    if (this.store.checkIsNothingArea(x, y)) Message.say(TEXT_NO_LAND);
    const { selected } = this;
    const menu = sceneParts.tileMenu?.();
    // A second tap closes the menu, but not before the player can see it.
    const wasOpen = menu?.isShow && menu.visible;
    const tile = this.select(x, y);
    if (tile && !(wasOpen && isAt(selected, tile.posX, tile.posY))) this.open(tile);
  }

  /** Call this when the view has been led to the tile. */
  selectGrid(x: number, y: number, showMenu: boolean): void {
    this.delayed = null;
    this.awaited = { x, y, showMenu };
    this.selectSearchGrid();
  }

  /** Call this when the server has sent tiles. */
  selectSearchGrid(): void {
    const { awaited } = this;
    if (!awaited || !this.store.checkIsInServerDataScope(awaited.x, awaited.y)) return;
    this.awaited = null;
    const tile = this.select(awaited.x, awaited.y);
    if (!tile || !awaited.showMenu) return;
    if (tile.isSpaceType) {
      this.delayed = this.selected;
      GameDispatcher.send(EventName.REQUEST_LOOK_OVER_MAP_DATA, { x: tile.posX, y: tile.posY });
    } else showSelectGridControl(tile, this.host.gMenuLayer);
  }

  /** Call this when the server has sent a single tile. */
  onTile(tile: MapVo): void {
    if (!isAt(this.delayed, tile.posX, tile.posY)) return;
    this.delayed = null;
    this.open(tile);
  }

  forgetAwaited(): void {
    this.awaited = this.delayed = null;
  }

  hideMenu(): void {
    const menu = sceneParts.tileMenu?.();
    if (menu?.isShow) menu.hide();
  }

  clear(): void {
    this.forgetAwaited();
    this.hideMenu();
    this.selected = null;
    stopTweens(this.mark);
    this.mark.removeFromParent();
  }

  /** Selects a tile. For a city's outskirts that is the city itself. Null where there is no land. */
  private select(tappedX: number, tappedY: number): MapVo | null {
    const { store, mark } = this;
    this.clear();
    if (store.checkIsNothingArea(tappedX, tappedY)) return null;
    const town = store.getCityPosByOutConf(tappedX, tappedY);
    const [x, y] = town && MapConst.isOutskirts(town.type) ? [town.next_x, town.next_y] : [tappedX, tappedY];
    const middle = MapConst.getCentreByGridPos(x, y);
    this.selected = { x, y };
    this.host.gMapGridEffectLayer.addChild(mark).position.set(middle.x, middle.y);
    mark.alpha = 1;
    tween(mark, { loop: true }).to({ alpha: 0.5 }, PULSE, ease.quad.inOut).to({ alpha: 1 }, PULSE, ease.quad.inOut);
    return store.getScopeMapVo(x, y) ?? MapVo.getSpaceVo(x, y);
  }

  private open(tile: MapVo): void {
    const pos = { x: tile.posX, y: tile.posY };
    showSelectGridControl(tile, this.host.gMenuLayer);
    if (this.host.isCentredOn(pos.x, pos.y)) return;
    GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos, isTween: true, selectGrid: false });
  }
}
