import { EffectManager } from '#ui/effect/EffectManager';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { MainCityLayerManager } from '../map/MainCityLayerManager';
import { MainCitySceneController } from '../scene/MainCitySceneController';
import { MAIN_SCENE_EFFECT_CFG } from './MAIN_SCENE_EFFECT_CFG';
import { MainCityEffect } from './MainCityEffect';

/**
 * Effects up to `LOAD_MARGIN` pixels outside the screen are loaded. Up to `PLAY_MARGIN` pixels outside it, they play.
 */
const LOAD_MARGIN = 500;
const PLAY_MARGIN = 300;
/** The distance from an effect's place to the corner of its picture. */
const HALF_CANVAS = 256;

const allKeys = () => Object.keys(MAIN_SCENE_EFFECT_CFG).map(Number);

/** The effects at fixed places of the map. They are loaded only when the camera comes near. */
export class MainCitySceneEffect {
  /** The ids of the effects that haven't been made yet. */
  private gSceneEffectDataArray = allKeys();
  private readonly gSceneEffectDic = new Map<number, MainCityEffect>();

  /** Makes at most one new effect, so that loading is spread over several calls. */
  updateEffectVisible(_screen?: unknown): void {
    if (!MainCityPanelManager.getInstance().isGuideEndByLv()) return;
    const scene = MainCitySceneController.getInstance();
    for (const effect of this.gSceneEffectDic.values()) {
      effect.visible = scene.isInScreen(effect.x, effect.y, PLAY_MARGIN);
      if (effect.visible) effect.playEffect();
      else effect.stopEffect();
    }
    const at = this.gSceneEffectDataArray.findIndex(isNear);
    if (at >= 0) this.createFallsEff(this.gSceneEffectDataArray.splice(at, 1)[0]);
  }

  createFallsEff(key: number): void {
    if (this.gSceneEffectDic.has(key)) return;
    const { effect_id, pos_x, pos_y } = MAIN_SCENE_EFFECT_CFG[key];
    const effect = MainCityEffect.createEffect(effect_id);
    this.gSceneEffectDic.set(key, effect);
    effect.showEffect(pos_x, pos_y, MainCityLayerManager.getInstance().groupTopMovie);
  }

  reset(): void {
    for (const effect of this.gSceneEffectDic.values()) effect.reset();
    this.gSceneEffectDic.clear();
    this.gSceneEffectDataArray = allKeys();
  }
}

function isNear(key: number): boolean {
  const { effect_id, pos_x, pos_y } = MAIN_SCENE_EFFECT_CFG[key];
  const config = EffectManager.getEffectConfigVo(effect_id);
  if (!config) return false;
  const x = pos_x - HALF_CANVAS * config.scaleX;
  const y = pos_y - HALF_CANVAS * config.scaleY;
  return MainCitySceneController.getInstance().isInScreen(x, y, LOAD_MARGIN);
}
