/*
 * Draws one candidate with rank, name, strength and votes, and handles the tap that votes for
 * them. The button's state and the checks on a tap both read the shared election data in
 * `CountryManager`. A tap that passes the checks only sends an event with the candidate's id; the
 * row changes nothing itself and shows a new state when it is drawn again.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';
import { CountryParam } from '../nation/constants';
import type { VotePlayerListVo } from '../nation/records';

const TEXT_NO_VOTES = 65970;
const TEXT_VOTED = 65975;
const TEXT_LOW_LEVEL = 65976;
const TEXT_CLOSED = 65755;

/**
 * A candidate without an entry in `voteState` counts as not voted for.
 */
const hasVotedFor = (playerId: string) => CountryManager.getInstance().voteState.get(playerId) === 1;

/** The row of a candidate in the election of the king. */
export class VoteItem extends BaseItemRenderer<VotePlayerListVo> {
  gImgBg: Image;
  gPlace: RankPlace;
  gLabName: Label;
  gLabFight: Label;
  gLabVoteCount: Label;
  gBtnVote: SimpleButton;

  constructor() {
    super('skins.voteItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnVote, this.vote);
  }

  protected override drawRow(candidate: VotePlayerListVo): void {
    const { rankId, playerId, name, fight, voteCount } = candidate;
    this.gPlace.place = rankId;
    this.gLabName.text = name;
    this.gLabFight.text = `${fight}`;
    this.gLabVoteCount.text = `${voteCount}`;
    // The background is shown for even ranks only, which gives the list its stripes.
    this.gImgBg.visible = rankId % 2 === 0;
    // This is fixed until the next draw, so `vote` checks the same conditions again when the tap
    // comes.
    this.gBtnVote.enabled = CountryManager.getInstance().election.isVoteOpen && !hasVotedFor(playerId);
  }

  /**
   * The first check that fails decides the message. A player with no votes left who has already
   * voted for this candidate is told about the missing votes.
   */
  private vote(): void {
    const { playerId, name } = this.data;
    const level = param(CountryParam.VOTE_LEVEL);
    // The name is escaped because it is joined to the message by hand, and characters in it could
    // otherwise be read as markup.
    if (RoleManager.selfPlayerVo.campVoteCoin <= 0) Message.say(TEXT_NO_VOTES);
    else if (hasVotedFor(playerId)) Message.show(LanguageUtil.getLanguage(TEXT_VOTED) + escapeMarkup(name));
    else if (cityLevel() < level) Message.say(TEXT_LOW_LEVEL, level);
    else if (!CountryManager.getInstance().election.isVoteOpen) Message.say(TEXT_CLOSED);
    else this.appDispatcher(EventName.SEND_VOTE_REQ, playerId);
  }
}
