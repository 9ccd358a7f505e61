import { ModelAction } from './ModelAction';
import { ModelDir } from './ModelDir';
import { ModelManager } from './ModelManager';

const { RIGHT, RIGHT_DOWN, DOWN, LEFT_DOWN, LEFT, LEFT_UP, UP, RIGHT_UP } = ModelDir;

const CLIPS: Readonly<Record<ModelAction, string>> = {
  [ModelAction.IDLE]: 'idle',
  [ModelAction.MOVE]: 'run',
  [ModelAction.ATTACK]: 'attack',
  [ModelAction.SKILL]: 'skill1',
  [ModelAction.HIT]: 'hit',
  [ModelAction.BEAT_FLY]: 'idle',
  [ModelAction.DEAD]: 'die',
};

/** The models that have clips for only three actions. */
const FEW_ACTIONS: readonly number[] = [8005, 8006, 8007, 8008];

/** A direction and the angle up to which it is used. Above the last one, the direction is right again. */
type Sector = readonly [dir: ModelDir, end: number];

const EIGHT: readonly Sector[] = [
  [RIGHT_DOWN, 67.5],
  [DOWN, 112.5],
  [LEFT_DOWN, 157.5],
  [LEFT, 202.5],
  [LEFT_UP, 247.5],
  [UP, 292.5],
  [RIGHT_UP, 337.5],
];
const FOUR: readonly Sector[] = [
  [DOWN, 135],
  [LEFT, 225],
  [UP, 330],
];
const TWO: readonly Sector[] = [[LEFT, 270]];

/** Finds the clip for a model's action, and the direction in which a model walks from one point to another. */
export class ModelConst {
  /** The name of the clip, such as "run-3". Empty if the model has none for this action. */
  static getActionName(action: ModelAction, modelId: number, dir: ModelDir = RIGHT): string {
    const clip = clipFor(modelId, dir);
    const few = FEW_ACTIONS.includes(modelId);
    if (!clip || (few && ![ModelAction.ATTACK, ModelAction.DEAD, ModelAction.MOVE].includes(action))) return '';
    return `${CLIPS[action]}-${Math.abs(clip)}`;
  }

  static getModelFlipX(modelId: number, dir: ModelDir = RIGHT): boolean {
    return clipFor(modelId, dir) < 0;
  }

  /** The angle from the first point to the second, in degrees below 360. It is measured clockwise from the right. */
  static getRotation(x1: number, y1: number, x2: number, y2: number): number {
    return ((Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI + 360) % 360;
  }

  static getWorldModelDir(x1: number, y1: number, x2: number, y2: number): ModelDir {
    return facing(ModelConst.getRotation(x1, y1, x2, y2), 22.5, EIGHT);
  }

  /** The direction from the first point to the second, as one of four. */
  static getAncientDir(x1: number, y1: number, x2: number, y2: number): ModelDir {
    return facing(ModelConst.getRotation(x1, y1, x2, y2), 45, FOUR);
  }

  /** The direction from the first point to the second, as left or right. */
  static getBattleDir(x1: number, y1: number, x2: number, y2: number): ModelDir {
    return facing(ModelConst.getRotation(x1, y1, x2, y2), 90, TWO);
  }

  /** The opposite direction. */
  static getTurningDir(dir: ModelDir): ModelDir {
    return ((dir + 3) % 8) + 1;
  }
}

function clipFor(modelId: number, dir: ModelDir): number {
  return ModelManager.getInstance().getModelCfg(modelId)?.[`dir_${dir}`] ?? 0;
}

function facing(rotation: number, start: number, sectors: readonly Sector[]): ModelDir {
  if (rotation < start) return RIGHT;
  return sectors.find(([, end]) => rotation <= end)?.[0] ?? RIGHT;
}
