import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { PetManager } from '#hero/pet/PetManager';
import { effectFiles, showFieldEffect } from '../action/effects';
import type { FightPetVo } from '../data/companions';
import type { FightVo } from '../data/FightVo';
import { FightLayerManager } from '../field/FightLayerManager';
import { CompanionSide } from './CompanionSide';
import { FightPetItem, LEAP } from './FightPetItem';

const PITCH = 56;
/** From the screen's edge to the middle of the first place, and the same with a god weapon between them. */
const INSET = { alone: 38, beside: 146 };

/** The effects with which its kind attacks. */
function flourishOf({ petId }: FightPetVo): number[] {
  const { preAtkEffId = 0, preAtkEff2Id = 0 } = PetManager.getInstance().getPetBaseConfig(petId) ?? {};
  return [preAtkEffId, preAtkEff2Id].filter((id) => id > 0);
}

/** The pets of both sides, in a row of places for each. */
export class FightPetLay extends Container {
  private readonly pets = new Map<string, { readonly pet: FightPetVo; readonly place: FightPetItem }>();
  private readonly places: FightPetItem[] = [];
  private readonly spare: FightPetItem[] = [];

  static getInstance(): FightPetLay {
    return single(FightPetLay);
  }

  getEffResList({ attPetList, defPetList }: FightVo): string[] {
    return [...attPetList, ...defPetList].flatMap(flourishOf).flatMap(effectFiles);
  }

  setData(fight: FightVo, y: number): void {
    this.reset();
    this.y = y;
    const inset = fight.attGodWeapon.id || fight.defGodWeapon.id ? INSET.beside : INSET.alone;
    this.addRow(CompanionSide.ATTACK, fight.attPetList, fight.attPetUnlockNum, inset);
    this.addRow(CompanionSide.DEFENCE, fight.defPetList, fight.defPetUnlockNum, inset);
  }

  /** Calls back once: when the pet has leapt, or at once for one that isn't there. */
  playPreAtkEffect(attackerId: number, side: number, callback: () => void, owner?: unknown): void {
    const caster = this.pets.get(`${side}:${attackerId}`);
    if (!caster) {
      callback.call(owner);
      return;
    }
    const x = GameUtil.stageWidth / 2;
    const middle = FightLayerManager.effectLayer.toLocal({ x, y: LEAP.down }, this);
    for (const id of flourishOf(caster.pet)) showFieldEffect(id, middle);
    this.addChild(caster.place).leap(x, () => callback.call(owner));
  }

  reset(): void {
    for (const place of this.places) place.reset();
    this.spare.push(...this.places.splice(0));
    this.pets.clear();
  }

  /** A side without any pet doesn't show its empty places. */
  private addRow(side: number, pets: readonly FightPetVo[], unlocked: number, inset: number): void {
    const isLeft = side === CompanionSide.ATTACK;
    const count = pets.length && Math.max(unlocked, ...pets.map(({ pos }) => pos));
    for (let at = 0; at < count; at++) {
      const pet = pets.find(({ pos }) => pos === at + 1);
      const x = inset + at * PITCH;
      const place = this.addChild(this.spare.pop() ?? new FightPetItem());
      place.show(pet, isLeft ? x : GameUtil.stageWidth - x);
      this.places.push(place);
      if (pet) this.pets.set(`${side}:${pet.id}`, { pet, place });
    }
  }
}
