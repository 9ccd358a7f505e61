/*
 * Wraps a model as a figure that is recycled through one shared pool. pop puts a figure on a layer
 * and gives it its model, after which the owner sets its offsets, direction and action. push takes
 * it off the layer before the pool gets it back, so the owner must not use it afterwards.
 */
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import type { ModelDir } from '#core/model/ModelDir';
import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import { mapLayers } from '../../map/mapLayers';

/**
 * The model of figures for which the formation gives no modelId.
 */
const COMMON_SOLDIER = 9001;

/** One figure of a fight on the map. */
export class ZhengbaCityBattleTroopUnit extends Container {
  private static readonly pool = new Pool(() => new ZhengbaCityBattleTroopUnit());

  /** The figure's place in the formation. */
  offsetX = 0;
  offsetY = 0;
  private readonly model = this.addChild(new Model());

  static pop(modelId = COMMON_SOLDIER, layer = mapLayers().sceneTroopLayer): ZhengbaCityBattleTroopUnit {
    const unit = layer.addChild(ZhengbaCityBattleTroopUnit.pool.take());
    unit.refreshModel(modelId);
    return unit;
  }

  static push(unit: ZhengbaCityBattleTroopUnit): void {
    unit.clear();
    ZhengbaCityBattleTroopUnit.pool.giveBack(unit);
  }

  /** Whether this is the figure in the middle of the formation. */
  get isAnchor(): boolean {
    // Depends on offsets that the owner assigns after pop; until then, a reused figure still has
    // those of its last formation.
    return !this.offsetX && !this.offsetY;
  }

  refreshModel(modelId: number): void {
    this.model.setModelId(modelId);
  }

  playAction(action: ModelAction): void {
    this.model.setModelAction(action);
  }

  setModelDir(dir: ModelDir): void {
    this.model.setDir(dir);
  }

  setModelKeyCB(callback: () => void): void {
    this.model.setKeyCB(callback);
  }

  clear(): void {
    this.removeFromParent();
    this.model.modelAction = ModelAction.IDLE;
    this.model.moiveClip?.setKeyCB(null);
  }
}
