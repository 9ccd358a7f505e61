import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { Engine } from '#engine/Engine';

/** The names of all layers, the lowest first. */
export const LAYERS = [
  'sceneLayer',
  'sceneDragLayer',
  'mainUILayer',
  'guideLayer',
  'mapLoadingLayer',
  'popLayer',
  'popGuideLayer',
  'subPopLayer',
  'subPopGuideLayer',
  'topPopLayer',
  'loadingLayer',
  'gmLayer',
  'alertLayer',
  'msgLayer',
  'topLayer',
  'topLayer2',
] as const;

type LayerName = (typeof LAYERS)[number];

class Layers {
  stage: Stage | null = null;
  readonly all = new Map<LayerName, Container>();
  scenes: DisplayObject[] = [];
  battle: DisplayObject | null = null;
}

const layer = (name: LayerName) => single(Layers).all.get(name) as Container;

/** The layers of the screen, and the stack of scenes. */
export class LayerManager {
  /** Holds the scene that is shown. */
  static get sceneLayer(): Container {
    return layer('sceneLayer');
  }

  static set sceneLayer(value: Container) {
    single(Layers).scenes = [];
    LayerManager.setLayer('sceneLayer', value);
  }

  /** Takes the touches that drag a scene. */
  static get sceneDragLayer(): Container {
    return layer('sceneDragLayer');
  }

  static get mainUILayer(): Container {
    return layer('mainUILayer');
  }

  static get guideLayer(): Container {
    return layer('guideLayer');
  }

  static get mapLoadingLayer(): Container {
    return layer('mapLoadingLayer');
  }

  /** Lies below the windows. Holds the login, and views that open from the HUD. */
  static get popLayer(): Container {
    return layer('popLayer');
  }

  /** Holds all windows, and the effects above them. */
  static get subPopLayer(): Container {
    return layer('subPopLayer');
  }

  static get subPopGuideLayer(): Container {
    return layer('subPopGuideLayer');
  }

  static get topPopLayer(): Container {
    return layer('topPopLayer');
  }

  static get loadingLayer(): Container {
    return layer('loadingLayer');
  }

  static get gmLayer(): Container {
    return layer('gmLayer');
  }

  static get alertLayer(): Container {
    return layer('alertLayer');
  }

  static get msgLayer(): Container {
    return layer('msgLayer');
  }

  /** Holds views that cover the whole game. */
  static get topLayer(): Container {
    return layer('topLayer');
  }

  static get topLayer2(): Container {
    return layer('topLayer2');
  }

  static get stage(): Stage {
    return single(Layers).stage ?? Engine.getInstance().stage;
  }

  static set stage(value: Stage) {
    single(Layers).stage = value;
  }

  /** The stack of scenes. The last one is the one that is shown. */
  static get gSceneLayerChildrenArr(): readonly DisplayObject[] {
    return single(Layers).scenes;
  }

  /** The scene that comes back when the present one is removed. */
  static get waitingScene(): DisplayObject | undefined {
    const { scenes } = single(Layers);
    return scenes[scenes.length - 2];
  }

  /**
   * Shows a scene instead of the present one. That one comes back when this scene is removed. A battle may begin while
   * the player is on his way to another scene. Then that scene is shown after the battle.
   */
  static sceneLayerAddChild(scene: DisplayObject, isBattle = false): void {
    const { sceneLayer } = LayerManager;
    if (sceneLayer.contains(scene)) return;
    const layers = single(Layers);
    const { battle } = layers;
    const others = layers.scenes.filter((other) => other !== scene && other !== battle);
    if (battle) {
      layers.scenes = [...others, scene, battle];
      return;
    }
    if (isBattle) layers.battle = scene;
    layers.scenes = [...others, scene];
    sceneLayer.removeChildAt(0);
    sceneLayer.addChild(scene);
  }

  static sceneLayerRemoveChild(scene: DisplayObject): void {
    const { sceneLayer } = LayerManager;
    const layers = single(Layers);
    layers.scenes = layers.scenes.filter((other) => other !== scene);
    if (layers.battle === scene) layers.battle = null;
    if (!sceneLayer.contains(scene)) return;
    sceneLayer.removeChildAt(0);
    const last = layers.scenes[layers.scenes.length - 1];
    if (last) sceneLayer.addChild(last);
  }

  static setLayer(name: LayerName, value: Container): void {
    single(Layers).all.set(name, value);
  }
}
