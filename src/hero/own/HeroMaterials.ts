import { ArrayUtls } from '#core/util/ArrayUtls';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import {
  countOfMaterial,
  heroIdOfItem,
  type Material,
  type MaterialPick,
  MaterialType,
  PickType,
} from '../config/materials';
import type { HeroManager } from './HeroManager';

/** In place of a slot's number: all slots. */
export const ALL_SLOTS = -1;

/** What an upgrade can consume, and what the player has picked for it. */
export class HeroMaterials {
  /** By the slot's number, from 1. It lasts from window to window until somebody resets it. */
  selectSoulList: Record<number, MaterialPick[]> = {};

  constructor(private readonly heroes: HeroManager) {}

  resetSelectSoulList(): void {
    this.selectSoulList = {};
  }

  updateSelectSoulList(slot: number, picks: MaterialPick[]): void {
    this.selectSoulList[slot] = picks;
  }

  getSelectSoulListByIndex(slot: number): MaterialPick[] {
    return this.selectSoulList[slot] ?? [];
  }

  /** An item counts with its whole stack; what is gone meanwhile doesn't count. */
  getSelectSoulListCount(slot: number): number {
    return ArrayUtls.sum(this.getSelectSoulListByIndex(slot), ({ type, id }) =>
      type === PickType.ITEM
        ? (BagManager.getInstance().getPropById(id)?.count ?? 0)
        : Number(this.heroes.checkHasHeroId(id)),
    );
  }

  getSelectSoulItemIdListByIndex(slot: number, withoutSlot = ALL_SLOTS): number[] {
    return this.picked(PickType.ITEM, slot, withoutSlot);
  }

  getSelectHeroIdListByIndex(slot: number, withoutSlot = ALL_SLOTS): number[] {
    return this.picked(PickType.HERO, slot, withoutSlot);
  }

  /** All that the player has which would do for a slot in the upgrade of that hero. */
  getMaterialCandidates(heroId: number, { type, effect }: Material): { cards: readonly PropVo[]; heroIds: number[] } {
    const bag = BagManager.getInstance();
    const others = (ids: number[]) => ids.filter((id) => id !== heroId);
    const [first, second] = effect;
    if (type === MaterialType.STAR)
      return { cards: [], heroIds: others(this.heroes.getHeroListByStarAndQuality(first, second)) };
    if (type === MaterialType.CARD) {
      const named = this.heroes.getOneHeroInfoMsg(heroIdOfItem(first));
      const fits = named && named.quality === PropManager.getInstance().getPropConfigData(first)?.color;
      return { cards: bag.getPropListByTid(first), heroIds: others(fits ? [named.heroId] : []) };
    }
    const cards = bag.getHeroCardListByQualityAndBelongCamp(first, second);
    return { cards, heroIds: others(this.heroes.getHeroIdListByQualityAndCamp(first, second)) };
  }

  getNeedMaterialCount(materials: readonly Material[]): number {
    return ArrayUtls.sum(materials, countOfMaterial);
  }

  /** How much of the materials the player could bring; a stack or a hero serves one slot. */
  getSatisfiedMaterialCount(heroId: number, materials: readonly Material[]): number {
    const used = new Set<PropVo | number>();
    return ArrayUtls.sum(materials, (material) => this.bring(heroId, material, used));
  }

  /** Whether he could bring all of them: red dots ask for every hero, and most lack the first already. */
  hasMaterials(heroId: number, materials: readonly Material[]): boolean {
    const used = new Set<PropVo | number>();
    return materials.every((material) => this.bring(heroId, material, used) >= countOfMaterial(material));
  }

  private bring(heroId: number, material: Material, used: Set<PropVo | number>): number {
    const need = countOfMaterial(material);
    let found = 0;
    const add = (candidates: readonly (PropVo | number)[]) => {
      for (const candidate of candidates) {
        if (found >= need) return;
        if (!used.has(candidate)) found += typeof candidate === 'number' ? 1 : candidate.count;
        used.add(candidate);
      }
    };
    const { cards, heroIds } = this.getMaterialCandidates(heroId, material);
    // Where the hero himself serves, he stands for his card, and spares the stack for the other slots.
    for (const candidates of heroId ? [cards, heroIds] : [heroIds, cards]) add(candidates);
    return Math.min(found, need);
  }

  private picked(type: number, slot: number, withoutSlot: number): number[] {
    const slots =
      slot >= 0
        ? [slot]
        : Object.keys(this.selectSoulList)
            .map(Number)
            .filter((its) => its !== withoutSlot);
    const picks = slots.flatMap((its) => this.getSelectSoulListByIndex(its));
    return picks.filter((pick) => pick.type === type).map(({ id }) => id);
  }
}
