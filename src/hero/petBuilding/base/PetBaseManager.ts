import { Manager } from '#core/state/Manager';
import { cityLevel } from '#maincity/level/cityLevel';
import { type Cost, shortFor } from '#ui/cost/price';
import { AttVo } from '../../att/AttVo';
import { type PetBaseLevelRow, PetBaseLvlCfgVo, PetBaseStepCfgVo, type PetBaseStepRow } from '../configs';

export interface StepEntry {
  readonly step: number;
  readonly petBaseAttList: readonly AttVo[];
  readonly heroAttList: readonly AttVo[];
  readonly stepAttList: readonly AttVo[];
}

function sumOf(...lists: (readonly AttVo[] | undefined)[]): AttVo[] {
  const sums = new Map<number, number>();
  for (const { type, value } of lists.flatMap((list) => list ?? [])) sums.set(type, (sums.get(type) ?? 0) + value);
  return [...sums].map(([type, value]) => new AttVo(type, value));
}

/** The base in the pets' building. It rises by levels. After the last level of a step, the next step must be bought. */
export class PetBaseManager extends Manager {
  petBaseLevel = 0;
  petBaseStep = 0;
  private readonly levels = this.kept(new Map<number, PetBaseLvlCfgVo>());
  private readonly steps = this.kept(new Map<number, PetBaseStepCfgVo>());

  parseLevels(rows: Readonly<Record<string, PetBaseLevelRow>>): void {
    for (const row of Object.values(rows)) this.levels.set(row.lvl, new PetBaseLvlCfgVo(row));
  }

  parseSteps(rows: Readonly<Record<string, PetBaseStepRow>>): void {
    for (const row of Object.values(rows)) this.steps.set(row.step, new PetBaseStepCfgVo(row));
  }

  get maxPetBaseLevel(): number {
    return Math.max(0, ...this.levels.keys());
  }

  get maxPetBaseStep(): number {
    return Math.max(0, ...this.steps.keys());
  }

  get isFull(): boolean {
    return this.petBaseLevel >= this.maxPetBaseLevel && this.petBaseStep >= this.maxPetBaseStep;
  }

  get isAtStep(): boolean {
    return this.petBaseLevel >= (this.getPetBaseStepCfgVo()?.unlockLv ?? 0);
  }

  /** The main-city level that the next level needs; 0 if the player has reached it. */
  get awaitedLevel(): number {
    const needed = this.isFull || this.isAtStep ? 0 : (this.getPetBaseLvlCfgVo()?.needPlayerLv ?? 0);
    return cityLevel() < needed ? needed : 0;
  }

  /** The price of the next level or step; null if a row is missing. */
  get costs(): readonly Cost[] | null {
    const [level, step] = [this.getPetBaseLvlCfgVo(), this.getPetBaseStepCfgVo()];
    return level && step && (this.isAtStep ? step : level).itemCost;
  }

  getPetBaseLvlCfgVo(): PetBaseLvlCfgVo | null {
    return this.levels.get(this.petBaseLevel) ?? null;
  }

  getPetBaseStepCfgVo(step = this.petBaseStep): PetBaseStepCfgVo | null {
    return this.steps.get(step) ?? null;
  }

  getPetBaseAttList(): AttVo[] {
    return sumOf(this.getPetBaseLvlCfgVo()?.attList, this.getPetBaseStepCfgVo()?.attList);
  }

  getPetBaseHeroAttList(): AttVo[] {
    return sumOf(this.getPetBaseLvlCfgVo()?.heroAttList, this.getPetBaseStepCfgVo()?.heroAttList);
  }

  /**
   * The list of all steps. Each entry has the values of the step's last level, and separately what the step gives
   * heroes.
   */
  getPetBaseStepViewDataList(): StepEntry[] {
    return [...this.steps.values()]
      .sort((a, b) => a.step - b.step)
      .map(({ step, unlockLv, attList, heroAttList }) => ({
        step,
        petBaseAttList: sumOf(this.levels.get(unlockLv)?.attList, attList),
        heroAttList: this.levels.get(unlockLv)?.heroAttList ?? [],
        stepAttList: heroAttList,
      }));
  }

  checkPetBaseBubble(): boolean {
    const { costs } = this;
    return !!costs && !this.isFull && !this.awaitedLevel && !shortFor(costs);
  }
}
