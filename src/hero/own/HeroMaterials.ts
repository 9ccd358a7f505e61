import { ArrayUtls } from '#core/util/ArrayUtls';
import { type Attempt, tellToWait } from '#core/wire/Attempt';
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

/** Stands for all slots, where a slot's number is expected. */
export const ALL_SLOTS = -1;

/** Finds what an upgrade can use up, and keeps what the player has picked. */
export class HeroMaterials {
  /** The picks by slot, from 1. They stay when a window closes, so the next window has to reset them. */
  selectSoulList: Record<number, MaterialPick[]> = {};
  /** The last upgrade that was ordered with the player's picks. */
  private upgrade: Attempt<unknown> | null = null;

  constructor(private readonly heroes: HeroManager) {}

  /** Keeps the player from choosing anything for an upgrade until this order has its answer. */
  lockUntilAnswered(order: Attempt<unknown>): void {
    if (order.isSent) this.upgrade = order;
  }

  /**
   * Whether the player can choose materials, talents and skills now. While an upgrade is unanswered, his choice would
   * come too late for it and might not fit the next one, so he is told to wait.
   */
  mayChoose(): boolean {
    if (!this.upgrade?.isWaiting) return true;
    tellToWait();
    return false;
  }

  resetSelectSoulList(): void {
    this.selectSoulList = {};
  }

  updateSelectSoulList(slot: number, picks: MaterialPick[]): void {
    this.selectSoulList[slot] = picks;
  }

  getSelectSoulListByIndex(slot: number): MaterialPick[] {
    return this.selectSoulList[slot] ?? [];
  }

  /**
   * How much the player has put into a slot. A stack counts with all its items, and an item that is gone counts as 0.
   */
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

  /**
   * The cards and heroes of the player that fit a slot. `heroId` is the upgraded hero, who can't be used up himself.
   */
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

  /** How many of the needed materials the player has. Each stack and each hero is counted for one slot only. */
  getSatisfiedMaterialCount(heroId: number, materials: readonly Material[]): number {
    const used = new Set<PropVo | number>();
    return ArrayUtls.sum(materials, (material) => this.bring(heroId, material, used));
  }

  /**
   * Whether the player has all materials. This is faster than counting them, since it stops at the first that is
   * missing.
   */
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
    // In a quality step (`heroId` 0), the hero himself fills the slot for his card. Heroes are counted first there,
    // which leaves the stack of cards for the other slots.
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
