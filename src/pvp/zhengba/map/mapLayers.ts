import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';

function layer(takesTouches = false): Container {
  const container = new Container();
  container.isRenderGroup = true;
  container.touchChildren = takesTouches;
  return container;
}

/**
 * The layers above the contest's ground, the lowest first. Their coordinates are the scene's pixels. Code that adds
 * something to a layer also has to remove it.
 */
class MapLayers {
  readonly sceneCityLayer = layer(true);
  readonly sceneEffectLayer = layer();
  readonly sceneTroopMoveLineLayer = layer();
  readonly sceneTroopLayer = layer();
  readonly sceneTroopEffectLayer = layer();
  readonly sceneUILayer = layer(true);
  readonly sceneTroopUILayer = layer();
  readonly troopNameLblLayer = layer();
  readonly scenePopUILayer = layer(true);
}

export const mapLayers = (): MapLayers => single(MapLayers);
