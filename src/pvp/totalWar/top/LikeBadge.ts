/*
 * A like is counted on the client first and reported afterwards. A tap changes the manager's own
 * record and the shown player's record, redraws the badge from both, then sends the event and
 * shows the reward. Drawing goes through show, which callers also use to bind the badge to another
 * player.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import type { TotalWarPlayerVo } from '../data/records';
import { totalWar } from '../data/TotalWarManager';
import { TEXT_LIKED_ALREADY } from '../texts';

/** Shows how many players like this one. A tap adds the player's own like. */
export class LikeBadge extends BaseContainer {
  gImgLikeBg: Image;
  gImgLikeStar: Image;
  gTxtLikeCount: Label;
  private player?: TotalWarPlayerVo | null;

  constructor() {
    super('skins.totalWarLikeBadge');
    this.onTap(this, this.like);
  }

  show(player: TotalWarPlayerVo | null): void {
    this.player = player;
    // Null hides the badge, and so does a player whose info isn't known.
    this.visible = !!player?.playerInfo.isKnown;
    if (!player) return;
    const isLiked = totalWar().totalWarVo?.likePlayerIdList.includes(player.playerInfo.playerId);
    this.gImgLikeBg.source = isLiked ? 'totalWar_json.had_like_bg_png' : 'totalWar_json.like_bg_png';
    this.gImgLikeStar.alpha = isLiked ? 1 : 0.45;
    this.gTxtLikeCount.text = `${player.likeCount}`;
  }

  /** Likes the player. The server doesn't answer, so the client counts the like at once. */
  private like(): void {
    const { player } = this;
    const { totalWarVo: own, rules } = totalWar();
    if (!player || !own) return;
    // Whoever the own like went to, a count above zero blocks another one, so this check comes
    // before any record changes.
    if (own.likeCount > 0) {
      Message.say(TEXT_LIKED_ALREADY);
      return;
    }
    // Both records change before show reads them: a player with 7 likes is redrawn at once with 8
    // and a full star.
    own.likeCount++;
    own.likePlayerIdList.push(player.playerInfo.playerId);
    player.likeCount++;
    this.show(player);
    this.appDispatcher(EventName.SEND_TOTAL_WAR_LIKE, player.playerInfo.playerId);
    GetRewardTipsPanel.show([{ tid: MoneyId.COPPER_COIN, count: rules.likeCoinNum }]);
  }
}
