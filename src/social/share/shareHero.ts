/*
 * Shares a hero in two round trips. The first asks the server for the free shares left and the
 * price; the second, sent once the player agrees, does the sharing. Both wait for the same event,
 * as the server's new count is the answer to either.
 */
import { EventName } from '#core/bus/EventName';
import { ChannelType } from '#core/const/ChannelType';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import { canPay } from '#ui/cost/price';
import { mayShare } from '../chat/maySpeak';

const TEXT_ASK = 7608060;
const TEXT_ASK_PRICE = 7608061;

/** Shares a hero in the world's channel. The player is asked first, as soon as the server has sent the price. */
export function shareHero(heroId: number): void {
  if (!mayShare(ChannelType.WORLD)) return;
  attempt(EventName.REQUEST_HERO_SHARE_COUNT)
    .until(EventName.HERO_SHARE_COUNT_UPDATE)
    .done(() => {
      // Read inside done, after the update, so the question does not show an old price.
      const { freeHeroShareCount, heroShareCostGold: count } = HeroManager.getInstance();
      // Whether the player can pay is checked when he confirms, not when the question opens; if he
      // cannot, nothing is sent.
      const pay = () => canPay([{ tid: MoneyId.GOLD_COIN, count }]) && send(heroId);
      // Any free share left is used first, with a question that names no price.
      if (freeHeroShareCount) AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK), () => send(heroId));
      else AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_PRICE, count), pay, null, NoAlertType.HERO_SHARE_BY_GOLD);
    });
}

function send(heroId: number): void {
  const share = { playerId: RoleManager.selfPlayerVo.userId, heroId, channel: ChannelType.WORLD };
  attempt(EventName.SHARE_HERO, share).until(EventName.HERO_SHARE_COUNT_UPDATE);
}
