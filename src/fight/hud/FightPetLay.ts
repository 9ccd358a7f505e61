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
/** The distance from the screen's edge to the middle of the first place, without and with a god weapon in between. */
const INSET = { alone: 38, beside: 146 };

/** The ids of the effects that this kind of pet shows before an attack. */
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

  /** Plays the pet's attack and then calls back. For a pet that isn't there it calls back at once. */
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

  /** Adds a side's row of places. A side without any pet has no row. */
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
