import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';

const TEXT_FREE = 58078;
const TEXT_ONE_COIN = 58089;
const TEXT_CHALLENGE = 42002;

/**
 * Whether the player can pay for a challenge, or has a free one. If he has too few coins, he is offered some. Also true
 * while `leftCount` isn't known.
 */
export function mayChallenge(leftCount: number | undefined, coins = 1): boolean {
  if (leftCount === undefined || leftCount > 0) return true;
  if (MoneyUtil.getMoneyCountByType(MoneyType.ARENA_COIN) >= coins) return true;
  GameDispatcher.send(EventName.OPEN_ARENA_COIN_BUY_VIEW);
  return false;
}

/** Shows on a button what the challenge costs. */
export class ChallengePrice extends BaseContainer {
  gTxtBattle: Label;

  constructor(private readonly button: SimpleButton) {
    super('skins.challengePrice');
    this.touchEnabled = this.touchChildren = this.visible = false;
    this.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    button.addChildInBtn(this);
  }

  show(leftCount: number | undefined, coins = 1): void {
    const text = LanguageUtil.getLanguage;
    this.visible = leftCount !== undefined && leftCount <= 0;
    this.button.isFree = !this.visible;
    this.gTxtBattle.text = coins === 1 ? text(TEXT_ONE_COIN) : `x${coins}${text(TEXT_CHALLENGE)}`;
    this.button.label = this.visible ? '' : text(leftCount === undefined ? TEXT_CHALLENGE : TEXT_FREE);
  }
}
