/*
 * Holds the client's copy of the prison: who sits there, who is interrogated and the limits. An
 * M_PRISON_INFO replaces all of it and ends with UPDATE, while the answer to a blow replaces only
 * the interrogation and is announced by PrisonController. Talk lines and the list of catching
 * items are read from system parameters on demand.
 */
import { listParam } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { HeroConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import { InterrogateHeroVo } from './InterrogateHeroVo';
import type { InterrogateHeroSocketVo, M_PRISON_INFO } from './messages';
import { PrisonParam } from './params';

export interface PrisonHeroVo {
  readonly id: number;
  readonly heroConfig: HeroConfigVo | null;
}

export class PrisonManager extends Manager {
  static readonly UPDATE = 'PRISON_UPDATE';

  interrogateHeroVo: InterrogateHeroVo | null = null;
  maxNum = 0;
  maxRenown = 0;
  /** How much renown the prisoners give in a day. */
  addRenown = 0;
  private prisoners: readonly PrisonHeroVo[] = [];

  initPrisonInfo({ prisonHeroList, interrogateHero, maxNum, maxRenown, addRenown }: M_PRISON_INFO): void {
    const heroes = HeroManager.getInstance();
    this.prisoners = prisonHeroList.map(({ id, heroId }) => ({
      id,
      heroConfig: heroes.getHeroConfigData(heroId.value),
    }));
    this.maxNum = maxNum.value;
    this.maxRenown = maxRenown;
    this.addRenown = addRenown;
    this.updateInterrogation(interrogateHero);
    // Sent last, so that listeners see the list, the limits and the interrogation from the same
    // message.
    this.dispatchEventWith(PrisonManager.UPDATE);
  }

  updateInterrogation(record: InterrogateHeroSocketVo): void {
    // Id 0 stands for nobody. Each record gets a new object, so a view that still holds the
    // previous one keeps its values while it tells a result.
    this.interrogateHeroVo = record.id > 0 ? new InterrogateHeroVo() : null;
    this.interrogateHeroVo?.parseData(record);
  }

  /** Includes the hero who is being interrogated, as he keeps his cell. */
  getAllPrisonHeroList(): readonly PrisonHeroVo[] {
    return this.prisoners;
  }

  getChatWordArr(key: number): string[] {
    return listParam(key).map((id) => LanguageUtil.getLanguage(id));
  }

  drawChatWord(key: number): string {
    const lines = this.getChatWordArr(key);
    // With 3 lines, a random 0.7 gives floor(2.1) = 2, the last line. An empty list yields
    // undefined at index 0, hence the empty string.
    return lines[Math.floor(Math.random() * lines.length)] ?? '';
  }

  isCatchItem(tid: number): boolean {
    return listParam(PrisonParam.CATCH_ITEMS).includes(tid);
  }

  isFullInPrison(): boolean {
    // More prisoners than places count as full too: 5 of 5 and 6 of 5 both give true.
    return this.prisoners.length >= this.maxNum;
  }
}
