import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { M_WX_ONLINE_SHARE_INFO } from '../messages';

/** The text and the picture of a shared message. */
class OnlineShareVo {
  desc = '';
  imgNum = 0;
  imgAddr = '';
}

class OnlineShareHeroVo extends OnlineShareVo {}

/** The reward for sharing, which can be earned again after some time, and the texts that are shared. */
export class OnlineShareManager extends Manager {
  readonly randomTexts = new ConfigTable(OnlineShareVo);
  /** By the hero's id. */
  readonly heroTexts = new ConfigTable(OnlineShareHeroVo);
  /** When the next reward can be earned; 0 until the server has sent it. */
  awardTime = 0;
  private awards: readonly PropBaseMsgVo[] = [];

  requireOnlineAwardList({ awardTime, awardList }: M_WX_ONLINE_SHARE_INFO): void {
    this.awards = awardList;
    this.awardTime = awardTime;
    GameDispatcher.send(EventName.UPDATE_ONLINE_AWARD_LIST);
    GameDispatcher.send(EventName.REFRESH_ONLINE_AWARD_TIME);
  }

  getAllList(): readonly PropBaseMsgVo[] {
    return this.awards;
  }

  /** Seconds until the next reward can be earned; 0 or less if it can be earned now. */
  getShareTime(): number {
    return Math.ceil(this.awardTime - GameManager.getInstance().clientTime);
  }

  getHeroShareData(heroId: number): OnlineShareHeroVo | null {
    return this.heroTexts.get(heroId);
  }

  shareRandomText(): void {
    const texts = this.randomTexts.all();
    const text = texts[Math.floor(Math.random() * texts.length)];
    if (text) WebInterfaceUtil.callWxShareMessage(text.desc, text.imgNum, text.imgAddr);
  }
}
