import { HeroManager } from '#hero/own/HeroManager';
import { CityHeroStatus, isSettled } from './CityHeroStatus';
import type { CityHeroStatusMsgVo } from './messages';

export class CityHeroStatusVo {
  heroId = 0;
  heroStatus = CityHeroStatus.HERO_NORMAL;
  /** The chance of persuading the captive, in hundredths of a percent. */
  success = 0;
  releaseCount = 0;
  /** How often the captive can be released; 0 for no limit. */
  maxReleaseCount = 0;

  parseData({ heroId, heroStatus, success, releaseCount, maxReleaseCount }: CityHeroStatusMsgVo): void {
    this.heroId = heroId;
    this.heroStatus = heroStatus.value;
    this.success = success.value;
    this.releaseCount = releaseCount.value;
    this.maxReleaseCount = maxReleaseCount.value;
  }

  get heroCinfigVo() {
    return HeroManager.getInstance().getHeroConfigData(this.heroId);
  }

  isNeedOperate(): boolean {
    return !isSettled(this.heroStatus);
  }

  get remindReleaseCount(): number {
    return this.maxReleaseCount - this.releaseCount;
  }

  /** Whether the captive can be released any number of times. */
  isNoRemindCount(): boolean {
    return this.maxReleaseCount === 0;
  }

  get mayBeReleased(): boolean {
    return this.isNoRemindCount() || this.remindReleaseCount > 0;
  }
}
