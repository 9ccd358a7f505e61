/*
 * Holds hero state whose remaining soldiers are kept apart from the hero it was copied from. A
 * player's hero takes his looks and strength from the original and his losses from the state
 * record, while an enemy is filled from the state record alone.
 */
import { HeroVo } from '../../own/HeroVo';

interface HeroState {
  readonly heroId: number;
  readonly curHp: number;
}

interface NpcState extends HeroState {
  readonly totalHp: number;
  readonly level: number;
  readonly fight: number;
}

/** A copy of a hero for modes in which his losses last from one fight to the next. */
export class ComEmbattleHeroVo extends HeroVo {
  trialTotalHp = 0;
  isNpc = false;

  /**
   * An enemy's total comes with his record, so it isn't worked out from the hero's properties.
   */
  override get totalHp(): number {
    return this.isNpc ? this.trialTotalHp : super.totalHp;
  }

  parseTrialMyHeroData(hero: HeroVo, refill = false): void {
    const { heroId, exp, maxExp, level, stage, star, quality, propertys, equipMsgVoList, fight } = hero;
    Object.assign(this, { heroId, exp, maxExp, level, stage, star, quality, propertys, equipMsgVoList, fight });
    this.updateEquipDic();
    // Must come before the refill, which copies this total.
    this.trialTotalHp = this.totalHp;
    if (refill || !this.leftBingli) this.resetLeftHp();
  }

  updateSelfHeroVo({ heroId, curHp }: HeroState): void {
    this.heroId = heroId;
    this.leftBingli = curHp;
  }

  updateNpcHeroVo(npc: NpcState): void {
    this.updateSelfHeroVo(npc);
    this.isNpc = true;
    this.trialTotalHp = npc.totalHp;
    this.level = npc.level;
    this.fight = npc.fight;
  }

  resetLeftHp(): void {
    this.leftBingli = this.trialTotalHp;
  }
}
