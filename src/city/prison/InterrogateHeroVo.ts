/*
 * Holds the prisoner under interrogation and derives his status from the server's numbers.
 */
import type { HeroConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import type { InterrogateHeroSocketVo } from './messages';

export enum PrisonInterrogateStatus {
  Injail = 1,
  Interrogation = 2,
  InterrogationSucc = 3,
}

export class InterrogateHeroVo {
  id = 0;
  heroId = 0;
  /** How much resistance the hero has left. */
  hp = 0;
  maxHp = 0;
  heroConfig: HeroConfigVo | null = null;
  /**
   * 0 until `setEmpty` or `parseData` has set a status.
   */
  status: PrisonInterrogateStatus | 0 = 0;

  setEmpty(): void {
    this.id = this.heroId = this.hp = this.maxHp = 0;
    this.heroConfig = null;
    this.status = PrisonInterrogateStatus.Injail;
  }

  parseData({ id, heroId, hp, maxHp }: InterrogateHeroSocketVo): void {
    Object.assign(this, { id, heroId: heroId.value, hp, maxHp });
    // Needs the `heroId` assigned just above.
    this.heroConfig = HeroManager.getInstance().getHeroConfigData(this.heroId);
    // An id of 5 with 30 `hp` is an interrogation going on, with 0 `hp` a success; id and `hp`
    // both 0 mean that nobody is being interrogated.
    if (id > 0)
      this.status = hp > 0 ? PrisonInterrogateStatus.Interrogation : PrisonInterrogateStatus.InterrogationSucc;
    else if (id === 0 && hp === 0) this.status = PrisonInterrogateStatus.Injail;
  }
}
