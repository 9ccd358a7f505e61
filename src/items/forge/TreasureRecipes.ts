import { PropManager } from '../prop/PropManager';
import type { ForgeMaterial, ForgeTable, MaterialExchangeRow, TreasureCompoundRow } from './recipes';
import { TreasureCompoundMaterailExchangeVo, TreasureCompoundVo } from './treasureRecords';

/** The recipes of the player's own treasures, and the exchange of their materials. */
export class TreasureRecipes {
  private readonly gTreasureCompoundDic = new Map<number, TreasureCompoundVo>();
  /** Recipes by suit and sub-type, the lowest first. */
  private readonly gTreasureCompoundSuitSubTypeDic = new Map<number, Map<number, TreasureCompoundVo[]>>();
  private readonly gTreasureCompoundMaterialExchangeDic = new Map<number, TreasureCompoundMaterailExchangeVo>();
  private readonly gTreasureCompoundMaterialBreakFromDic = new Map<number, ForgeMaterial>();

  parseTreasureCompoundData(table: ForgeTable<TreasureCompoundRow>): void {
    this.gTreasureCompoundDic.clear();
    this.gTreasureCompoundSuitSubTypeDic.clear();
    for (const [tid, row] of Object.entries(table))
      this.gTreasureCompoundDic.set(Number(tid), new TreasureCompoundVo(Number(tid), row));
  }

  parseTreasureCompoundMaterialExchangeData(table: ForgeTable<MaterialExchangeRow>): void {
    this.gTreasureCompoundMaterialExchangeDic.clear();
    this.gTreasureCompoundMaterialBreakFromDic.clear();
    for (const [key, row] of Object.entries(table)) {
      const vo = new TreasureCompoundMaterailExchangeVo(Number(key), row);
      const [lower] = vo.breakMaterialList;
      this.gTreasureCompoundMaterialExchangeDic.set(vo.tid, vo);
      if (lower) this.gTreasureCompoundMaterialBreakFromDic.set(lower.tid, { tid: vo.tid, num: lower.num });
    }
  }

  get treasureCompoundSuitIdList(): number[] {
    return [...this.suits.keys()].sort((a, b) => a - b);
  }

  getTreasureCompoundMaterialExchangeVo(tid: number): TreasureCompoundMaterailExchangeVo | null {
    return this.gTreasureCompoundMaterialExchangeDic.get(tid) ?? null;
  }

  /** The lower material that merges into this one, and how many of it are needed. */
  getMergeSource(tid: number): ForgeMaterial | null {
    return this.getTreasureCompoundMaterialExchangeVo(tid)?.mergeMaterialList[0] ?? null;
  }

  /** The higher material that can be broken into this one, and how many pieces of this one it gives. */
  getTreasureCompoundMaterialBreakFrom(tid: number): ForgeMaterial | null {
    return this.gTreasureCompoundMaterialBreakFromDic.get(tid) ?? null;
  }

  /** All materials that can be exchanged for one another, the lowest first. */
  getTreasureCompoundMaterialExchangeList(tid: number): TreasureCompoundMaterailExchangeVo[] {
    const type = this.getTreasureCompoundMaterialExchangeVo(tid)?.type;
    const kind = [...this.gTreasureCompoundMaterialExchangeDic.values()].filter((vo) => vo.type === type);
    const ladder = kind.filter(({ mergeMaterialList }) => !mergeMaterialList.length).slice(0, 1);
    for (const lower of ladder) {
      const higher = kind.find(({ mergeMaterialList }) => mergeMaterialList[0]?.tid === lower.tid);
      if (higher) ladder.push(higher);
    }
    return ladder;
  }

  getLadder(suit: number, subType: number): readonly TreasureCompoundVo[] {
    return this.suits.get(suit)?.get(subType) ?? [];
  }

  /** Sorted at the first call, not while loading: the sub-types are in the items' table, which may be read later. */
  private get suits(): ReadonlyMap<number, ReadonlyMap<number, readonly TreasureCompoundVo[]>> {
    const suits = this.gTreasureCompoundSuitSubTypeDic;
    if (suits.size) return suits;
    for (const recipe of this.gTreasureCompoundDic.values()) {
      const subType = PropManager.getInstance().getPropConfigData(recipe.tid)?.subtype ?? 0;
      const ladders = suits.get(recipe.suit) ?? new Map<number, TreasureCompoundVo[]>();
      suits.set(recipe.suit, ladders.set(subType, [...(ladders.get(subType) ?? []), recipe]));
    }
    return suits;
  }

  subTypesOf(suit: number): number[] {
    return [...(this.suits.get(suit)?.keys() ?? [])].sort((a, b) => a - b);
  }
}
