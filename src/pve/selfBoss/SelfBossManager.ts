/*
 * Holds the table of bosses and the player's progress as the server last told it. Each
 * `M_MINE_BOSS_TIMES` replaces all counts and the set of beaten bosses; nothing here counts down
 * on its own. Whether a boss is locked isn't stored but compared with the city's level on each
 * read.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { heroRows } from '#hero/config/heroRows';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { cityLevel } from '#maincity/level/cityLevel';
import type { M_MINE_BOSS_TIMES } from './messages';

const TEXT_TITLE = 1000555;

export class SelfBossVo {
  id = 0;
  lvl = 0;
  hero_id = 0;
  award: readonly AmountCell[] = [];

  /** The boss's level, which is also the level that the main city needs for a fight against him. */
  get lv(): number {
    return this.lvl;
  }

  get heroId(): number {
    return this.hero_id;
  }

  get prize() {
    return amountsOf(this.award);
  }

  get title(): string {
    // A hero missing from the table leaves the name empty.
    return LanguageUtil.getLanguage(TEXT_TITLE, heroRows.table.get(this.heroId)?.name ?? '', this.lv);
  }

  get isUnlocked(): boolean {
    // An equal level is enough: a boss of level 10 is open at city level 10 and locked at 9.
    return this.lv <= cityLevel();
  }
}

export class SelfBossManager extends Manager {
  readonly bosses = new ConfigTable(SelfBossVo, 'id');
  leftFightTimes = 0;
  totalFightTimes = 0;
  curBuyTimes = 0;
  maxBuyTimes = 0;
  /**
   * Null until the first report, and then the awards of the latest one.
   */
  curResultAward: ComFightSuccessVo | null = null;
  /** Whether the hub shows a red dot, which it does until the player has opened this window. */
  hasShowRedOnce = true;
  private beaten = new Set<number>();

  getSelfBossVoById(id: number): SelfBossVo | null {
    return this.bosses.get(id);
  }

  getSelfBossList(): SelfBossVo[] {
    return this.bosses.all();
  }

  updateFightTimesMsgVo(times: M_MINE_BOSS_TIMES): void {
    this.leftFightTimes = times.leftTimes.value;
    this.totalFightTimes = times.totalTimes.value;
    this.curBuyTimes = times.curBuyTimes.value;
    this.maxBuyTimes = times.maxBuyTimes.value;
    // The ids are unwrapped, because a set would compare the message's `Int16` objects by identity
    // and `has` would never find a number.
    this.beaten = new Set(times.passBossList.map(({ value }) => value));
  }

  isPassBoss(id: number): boolean {
    return this.beaten.has(id);
  }

  /**
   * Attempts alone don't suffice: with 3 left and each boss above the city's level, this is false.
   */
  isShowBubbleStates(): boolean {
    return this.leftFightTimes > 0 && this.getSelfBossList().some(({ isUnlocked }) => isUnlocked);
  }
}
