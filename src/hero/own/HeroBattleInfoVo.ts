import { PetQueuePosVo } from '../pet/PetQueuePosVo';
import type { HeroBattleListMsgVo } from './records';

/** The places of a team, counted from 1. */
export const PLACES: readonly number[] = [1, 2, 3, 4, 5, 6];

export class HeroBattleVo {
  constructor(
    public place = 0,
    /** 0 if the place is empty. */
    public heroId = 0,
  ) {}
}

/** A team. The team window changes this record directly, and sends it later. */
export class HeroBattleInfoVo {
  godWeaponId = 0;
  /** Always has all six places in their order. */
  heroList: HeroBattleVo[] = [];
  petList: PetQueuePosVo[] = [];

  constructor(public battleId = 0) {
    this.creatNullHeroBattleVoList();
  }

  creatNullHeroBattleVoList(): void {
    this.heroList = PLACES.map((place) => new HeroBattleVo(place));
  }

  setData({ battleId, godWeaponId, heroList, petPosList }: HeroBattleListMsgVo): this {
    this.battleId = battleId.value;
    this.godWeaponId = godWeaponId.value;
    const heroAt = (place: number) => heroList.find((entry) => entry.place.value === place)?.heroId;
    this.heroList = PLACES.map((place) => new HeroBattleVo(place, heroAt(place)));
    this.petList = petPosList.map((pet) => new PetQueuePosVo().parseByQueuePosMsgVo(pet));
    return this;
  }
}
