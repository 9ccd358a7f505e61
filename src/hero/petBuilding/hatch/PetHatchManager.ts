/*
 * Holds the state of the nests and the tables for hatching. A message record becomes a read-only
 * `PetHatchNestVo`, and a change replaces the whole object, so a view can tell a changed nest by
 * identity. The check for the bubble joins this state with the eggs in the bag.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import { PetHatchEggCfgVo, PetHatchEggComposeCfgVo, PetHatchNestCfgVo } from '../configs';
import type { PetHatchNestMsgVo } from '../messages';
import { PetRecruitManager } from '../recruit/PetRecruitManager';

export class PetHatchNestVo {
  readonly id: number;
  /** Above 0 if the player can unlock the nest. */
  readonly complete: number;
  readonly isUnlocked: boolean;
  /** The template of the egg; 0 if the nest is empty. */
  readonly eggId: number;
  readonly endTime: number;

  constructor({ id, complete, unlocked, eggId, endTime }: PetHatchNestMsgVo) {
    this.id = id.value;
    this.complete = complete.value;
    this.isUnlocked = unlocked.value > 0;
    this.eggId = eggId;
    this.endTime = endTime;
  }

  /**
   * Worked out on each read against the client's clock, so the same record turns from false to
   * true as time passes, without a new message. An empty nest is not hatched, even if its
   * `endTime` has passed.
   */
  get isHatched(): boolean {
    return this.eggId > 0 && this.endTime <= GameManager.getInstance().clientTime;
  }
}

export class PetHatchManager extends Manager {
  readonly nests = new ConfigTable(PetHatchNestCfgVo);
  readonly eggs = new ConfigTable(PetHatchEggCfgVo, 'tid');
  readonly composing = new ConfigTable(PetHatchEggComposeCfgVo);
  nestVoList: PetHatchNestVo[] = [];

  get eggHatchCfgVoList(): PetHatchEggCfgVo[] {
    return this.eggs.all();
  }

  /**
   * The settings row is held by the recruit manager, so this list and `getWayList` are read from
   * there.
   */
  get canBuyEggList(): readonly number[] {
    return PetRecruitManager.getInstance().config.canBuyEggList;
  }

  get getWayList(): readonly number[] {
    return PetRecruitManager.getInstance().config.getWayList;
  }

  getNestVo(id: number): PetHatchNestVo | null {
    return this.nestVoList.find((nest) => nest.id === id) ?? null;
  }

  getNestCfgVo(id: number): PetHatchNestCfgVo | null {
    return this.nests.get(id);
  }

  getEggCfgVo(tid: number): PetHatchEggCfgVo | null {
    return this.eggs.get(tid);
  }

  getEggComposeCfgVo(tid: number): PetHatchEggComposeCfgVo | null {
    return this.composing.get(tid);
  }

  /** Stores the new record, and returns the id of the nest. */
  updateNest(record: PetHatchNestMsgVo): number {
    const nest = new PetHatchNestVo(record);
    // Keeps the order of the nests. A record whose id is not in the list yet is not added.
    this.nestVoList = this.nestVoList.map((old) => (old.id === nest.id ? nest : old));
    return nest.id;
  }

  /** Whether the player can collect a pet from the nest, or put an egg into it. */
  hasWork({ isHatched, isUnlocked, eggId }: PetHatchNestVo): boolean {
    // For an egg that is still hatching both sides are false, and the bag is not searched.
    const bag = BagManager.getInstance();
    return (
      isHatched || (isUnlocked && !eggId && this.eggHatchCfgVoList.some(({ tid }) => bag.getPropCountByTid(tid) > 0))
    );
  }

  checkPetHatchBubble(): boolean {
    return this.nestVoList.some((nest) => this.hasWork(nest));
  }
}
