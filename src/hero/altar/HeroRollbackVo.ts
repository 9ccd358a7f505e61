/*
 * Gives heroes and cards one common shape, so that they can be sorted together in a single list.
 */
import { BagManager } from '#items/bag/BagManager';
import { HeroManager } from '../own/HeroManager';

/**
 * The values also affect sorting: at equal quality the manager's rollbackSort puts the higher type
 * first, so cards precede heroes.
 */
const CandidateType = { HERO: 1, CARD: 2 } as const;

/** A hero or a card that the altar accepts. */
export class HeroRollbackVo {
  type = 0;
  id = 0;
  quality = 0;

  get heroId(): number {
    return this.type === CandidateType.HERO ? this.id : 0;
  }

  set heroId(id: number) {
    this.type = CandidateType.HERO;
    this.id = id;
    this.quality = HeroManager.getInstance().getOneHeroInfoMsg(id)?.quality ?? 0;
  }

  get itemId(): number {
    return this.type === CandidateType.CARD ? this.id : 0;
  }

  set itemId(id: number) {
    this.type = CandidateType.CARD;
    this.id = id;
    this.quality = BagManager.getInstance().getPropById(id)?.color ?? 0;
  }
}

/**
 * Object.assign runs the setter, which fills in type, id and quality together. The quality is read
 * once and doesn't follow later changes.
 */
export const heroCandidate = (heroId: number): HeroRollbackVo => Object.assign(new HeroRollbackVo(), { heroId });
export const cardCandidate = (itemId: number): HeroRollbackVo => Object.assign(new HeroRollbackVo(), { itemId });
