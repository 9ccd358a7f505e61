/*
 * Keeps the frames and scales from the model table, and chooses squad layouts by composing the
 * name of a `ModelConst` entry from the troops and the side. Both maps are refilled together by
 * `parseModelConfigData`; before that, lookups of frames and scales give undefined. The layouts
 * are constants and don't depend on the table.
 */
import { single } from '#engine/base/single';
import { Body, ModelConst, type Offset, type SquadLayout } from './ModelConst';
import { type FigureAction, type FrameRow, ModelFrameConfigVo } from './ModelFrameConfigVo';

export type FightModelRow = Partial<Record<FigureAction, FrameRow>> & { show_scale?: number };

type Size = 6 | 9;

/**
 * Any number other than `Body.HORSE` gives 9, even an unknown one, so the composed name exists for
 * every input.
 */
const sizeOf = (body: number): Size => (body === Body.HORSE ? 6 : 9);
const sideOf = (isAttacker: boolean) => (isAttacker ? '' : '_2');
/**
 * With false or 0 for `sided` the side plays no part. Riders with `sided` 1 on the defending side
 * get `MODEL_6_ROW_ONE_RIGHT_POS`.
 */
const rowOf = (sided: boolean | number, isAttacker: boolean) => (sided ? (isAttacker ? '_LEFT' : '_RIGHT') : '');
/**
 * The pairs are copied too: with only a new outer list, a caller that moves one figure would
 * change the shared constant.
 */
const copy = (layout: SquadLayout) => layout.map(copyOne);
const copyOne = ([x, y]: Offset): [number, number] => [x, y];

/** The frames of all figures, and their places in a squad. The returned lists are copies, which callers may change. */
export class ModelManager {
  readonly gModelFrameConfigDic = new Map<number, Map<string, ModelFrameConfigVo>>();
  readonly gModelScale = new Map<number, number | undefined>();

  static getInstance(): ModelManager {
    return single(ModelManager);
  }

  parseModelConfigData(table: Readonly<Record<string, FightModelRow>>): void {
    this.gModelFrameConfigDic.clear();
    this.gModelScale.clear();
    // The scale is split off first, because each remaining entry is taken as an action with a row
    // of frames.
    for (const [id, { show_scale: scale, ...actions }] of Object.entries(table)) {
      const frames = Object.entries(actions).map(([name, row]) => [name, new ModelFrameConfigVo(row)] as const);
      // The keys of the table are strings, but lookups use numbers, and a Map treats '5' and 5 as
      // different keys.
      this.gModelFrameConfigDic.set(Number(id), new Map(frames));
      this.gModelScale.set(Number(id), scale);
    }
  }

  /** The scale of a hero's figure, in percent. */
  getHeroShowScale(modelId: number): number | undefined {
    return this.gModelScale.get(modelId);
  }

  getModelFrame(modelId: number, action: FigureAction): ModelFrameConfigVo | undefined {
    return this.gModelFrameConfigDic.get(modelId)?.get(action);
  }

  getBattleLayout(body: number, isAttacker: boolean): [number, number][] {
    return copy(ModelConst[`TEST_MODEL_${sizeOf(body)}_POS${sideOf(isAttacker)}`]);
  }

  getModelLayout(body: number, sided: boolean | number, isAttacker: boolean): [number, number][] {
    return copy(ModelConst[`MODEL_${sizeOf(body)}_ROW_ONE${rowOf(sided, isAttacker)}_POS`]);
  }

  /** The places of a squad's figures in the windows that arrange a team. */
  getNewModelLayout(body: number, hasHero: boolean, isAttacker: boolean): [number, number][] {
    return copy(ModelConst[`NEW_MODEL_${sizeOf(body)}_ROW_ONE${rowOf(hasHero, isAttacker)}_POS`]);
  }

  getHeroLayout(body: number, isAttacker: boolean): [number, number] {
    return copyOne(ModelConst[`MODEL_${sizeOf(body)}_HERO_POS${sideOf(isAttacker)}`]);
  }

  getNewHeroLayout(body: number, isAttacker: boolean): [number, number] {
    return copyOne(ModelConst[`NEW_MODEL_${sizeOf(body)}_HERO_POS${sideOf(isAttacker)}`]);
  }

  /**
   * The layouts run from back to front, so this number splits the list. For foot soldiers it is 6:
   * the two rear rows of three are drawn before the hero.
   */
  getHeroLayoutIndex(body: number, isAttacker: boolean): number {
    return ModelConst[`MODEL_${sizeOf(body)}_HERO_INDEX${sideOf(isAttacker)}`];
  }
}
