import { ColorUtil } from '#core/color/ColorUtil';
import type { Cost } from '#ui/cost/price';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { PetBaseConfVo, PetUpStarConfVo } from './configs';
import { PetManager } from './PetManager';

/** A pet that the player owns, or a record to show one. */
export class PetVo {
  /** The id of an owned pet; 0 if the record is only for showing. */
  sId = 0;
  petId = 0;
  /** Set by the picker: the team in which the pet stands; 0 for none. */
  emBattleId = 0;
  isBattleSel = false;
  isBattle = false;
  private gStar = 1;
  private gName = '';
  private gFight = 0;
  private gBase: PetBaseConfVo | null = null;
  private gStarConf: PetUpStarConfVo | null = null;

  init(petId: number, star: number): this {
    const pets = PetManager.getInstance();
    this.petId = petId;
    this.gStar = star;
    this.gBase = pets.getPetBaseConfig(petId);
    this.gStarConf = pets.getPetUpStarConfByIdAndStar(petId, star);
    return this;
  }

  get star(): number {
    return this.gStar;
  }

  get starConf(): PetUpStarConfVo | null {
    return this.gStarConf;
  }

  get quality(): number {
    return this.gBase?.quality ?? 1;
  }

  get name(): string {
    return this.gBase?.name ?? this.gName;
  }

  set name(value: string) {
    this.gName = value;
  }

  get colorName(): string {
    return HtmlUtil.color(this.name, ColorUtil.getPropColorStr(this.quality));
  }

  get fight(): number {
    return this.gStarConf?.fight ?? this.gFight;
  }

  set fight(value: number) {
    this.gFight = value;
  }

  get modelId(): number {
    return this.gBase?.modelId ?? 0;
  }

  get headpic(): number {
    return this.gBase?.headpic ?? 0;
  }

  get tips(): string {
    return this.gBase?.tips ?? '';
  }

  get offsetX(): number {
    return this.gBase?.offsetX ?? 0;
  }

  get offsetY(): number {
    return this.gBase?.offsetY ?? 0;
  }

  get skillId(): number {
    return this.gStarConf?.skillIdList[0] ?? 0;
  }

  get itemConst(): readonly Cost[] {
    return this.gStarConf?.itemConst ?? [];
  }
}

/** The best pet first. */
export const byPetWorth = (a: PetVo, b: PetVo): number =>
  b.quality - a.quality || b.fight - a.fight || a.petId - b.petId;
