import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

/** The layers above the city's ground. They have the map's coordinates, and are reused when a new map is made. */
export class MainCityLayerManager {
  private readonly groupBottomMovie = layer(false);
  private readonly groupBuilder = layer(true);
  readonly groupTopMovie = layer(false);
  private readonly groupTipIcon = layer(true);
  private readonly groupWork = layer(true);

  static getInstance(): MainCityLayerManager {
    return single(MainCityLayerManager);
  }

  /** All layers, the lowest first. */
  get groups(): readonly Container[] {
    return [this.groupBottomMovie, this.groupBuilder, this.groupTopMovie, this.groupTipIcon, this.groupWork];
  }

  setGroupWidthAndHeight(width: number, height: number): void {
    for (const group of [this.groupBottomMovie, this.groupBuilder, this.groupTopMovie, this.groupWork]) {
      group.width = width;
      group.height = height;
    }
  }

  addItemToBottomGroup(item: DisplayObject, index = -1): void {
    put(this.groupBottomMovie, item, index);
  }

  addItemToBuilderGroup(item: DisplayObject, index = -1): void {
    put(this.groupBuilder, item, index);
  }

  addItemToTopMovieGroup(item: DisplayObject, index = -1): void {
    put(this.groupTopMovie, item, index);
  }

  /** Adds an object to this layer. Without an index, objects that are lower on the screen cover higher ones. */
  addItemToTipIconGroup(item: DisplayObject, index = -1): void {
    put(this.groupTipIcon, item, index < 0 ? placeByY(this.groupTipIcon, item) : index);
  }

  /** Adds an object to this layer. Without an index, objects that are lower on the screen cover higher ones. */
  addItemToWorkGroup(item: DisplayObject, index = -1): void {
    put(this.groupWork, item, index < 0 ? placeByY(this.groupWork, item) : index);
  }

  removeItemFromBottomGroup(item: DisplayObject): void {
    take(this.groupBottomMovie, item);
  }

  removeItemFromBuilderGroup(item: DisplayObject): void {
    take(this.groupBuilder, item);
  }

  removeItemFromTopMovieGroup(item: DisplayObject): void {
    take(this.groupTopMovie, item);
  }

  removeItemFromTipIconGroup(item: DisplayObject): void {
    take(this.groupTipIcon, item);
  }

  removeItemFromWorkGroup(item: DisplayObject): void {
    take(this.groupWork, item);
  }
}

/**
 * Each layer is a render group. Walking figures and swinging icons change in every frame, which must not make the
 * renderer rebuild the buildings.
 */
function layer(takesTouches: boolean): Container {
  const group = new Container();
  group.isRenderGroup = true;
  group.touchEnabled = false;
  group.touchChildren = takesTouches;
  return group;
}

function put(group: Container, item: DisplayObject, index: number): void {
  if (index < 0) group.addChild(item);
  else group.addChildAt(item, index);
}

function take(group: Container, item: DisplayObject): void {
  if (item.parent === group) group.removeChild(item);
}

/** The index for an item by its y. The item itself isn't counted, since it may be in the layer already. */
function placeByY(group: Container, item: DisplayObject): number {
  return group.children.filter((child) => child !== item).findIndex((child) => child.y > item.y);
}
