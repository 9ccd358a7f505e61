/*
 * Shows a ranking as a list, with the player's own row fixed below it. `show` picks the ranking
 * and asks for it by event. The answer comes back as another event, and `updateRank` fills the
 * list if it is for the grade now shown. The own row is built from the player's local data and the
 * manager's score, so it can be drawn before a ranking has arrived.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { type RankPlace, showBanner } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { isOwnId } from '../../shared/Combatant';
import type { PvpHead } from '../../shared/PvpHead';
import { teamPower } from '../../shared/teamPower';
import { TotalWarBasePlayerVo, TotalWarPlayerInfoShowType, type TotalWarRankVo } from '../data/records';
import { totalWar } from '../data/TotalWarManager';
import type { GradeBadge } from '../GradeBadge';

const TEXT_EMPTY = 33285;
const TEXT_POWER = 7624001;
const TEXT_SCORE = 7624100;
const VIP_HIDDEN = 100;

class TotalWarRankItem extends BaseItemRenderer<TotalWarRankVo> {
  gImgOwn: Image;
  gImgBanner: Image;
  gPlace: RankPlace;
  gTxtNotInRank: Label;
  gHead: PvpHead;
  gTxtPlayerName: Label;
  gTxtFight: Label;
  gTxtGrade: Label;
  gTxtScore: Label;
  gGroupGrade: GradeBadge;

  constructor(isMyRankItem = false) {
    super('skins.totalWarRankItem');
    this.gImgOwn.visible = isMyRankItem;
    this.onTap(this.gGroupGrade, () => this.appDispatcher(EventName.OPEN_TOTAL_WAR_GRADE_PANEL));
    if (!isMyRankItem) this.onTap(this.gHead, this.showCard);
  }

  protected override drawRow(row: TotalWarRankVo): void {
    const { rank, score, playerInfo } = row;
    const { face } = playerInfo;
    this.gPlace.place = rank;
    showBanner(this.gImgBanner, rank);
    // Rank 0 means that the player isn't in the ranking: a text then takes the place of the
    // number.
    this.gPlace.visible = rank > 0;
    this.gTxtNotInRank.visible = rank === 0;
    this.gHead.show(face);
    this.gTxtPlayerName.text = face.playerName;
    this.gTxtFight.text = LanguageUtil.getLanguage(TEXT_POWER, teamPower(playerInfo.fight));
    this.gTxtGrade.text = totalWar().getFullGradeName(score);
    this.gTxtScore.text = LanguageUtil.getLanguage(TEXT_SCORE, totalWar().getShowScore(score));
    this.gGroupGrade.score = score;
  }

  private showCard(): void {
    const { playerId } = this.data.playerInfo;
    const type = TotalWarPlayerInfoShowType.CHALLENGE_STAGE;
    this.appDispatcher(EventName.OPEN_TOTAL_WAR_PLAYER_INFO_PANEL, { playerId, type });
  }
}

/**
 * `drawRow` reads `face`, which isn't among the fields set here, so the values are put on a real
 * `TotalWarBasePlayerVo` and not in a plain object. With `isShowVIP` at 1, VIP level 7 is stored
 * as 107; at 0 it stays 7. The power is 0 until the manager has a record.
 */
function ownSummary(): TotalWarBasePlayerVo {
  const { userId, name, sexResId, campid, vipLevel, isShowVIP } = RoleManager.selfPlayerVo;
  return Object.assign(new TotalWarBasePlayerVo(), {
    playerId: userId,
    name,
    avatar: sexResId,
    camp: campid,
    vip: vipLevel + VIP_HIDDEN * isShowVIP,
    headFrame: RoleMsgManager.getInstance().getUseFrameId(),
    level: cityLevel(),
    fight: totalWar().totalWarVo?.myFight ?? 0,
  });
}

/** The ranking of the player's grade or of all players, with his own row below. */
export class RankPage extends BaseContainer {
  readonly gList = this.addChild(new LumScroller(() => new TotalWarRankItem(), 608, 478, 0, 4));
  private readonly gOwn = this.addChild(new TotalWarRankItem(true));
  /** The grade whose ranking is shown; 0 for all players. */
  private grade = 0;
  private ranking: readonly TotalWarRankVo[] = [];

  constructor() {
    super('skins.totalWarRankPage');
    this.gList.anchors = { top: 0, bottom: 138 };
    this.gOwn.anchors = { bottom: 0 };
  }

  show(ofOwnGrade: boolean): void {
    const grade = ofOwnGrade ? totalWar().getGrade1(totalWar().myScore) : 0;
    // Drops the rows of the other grade at once, so that neither the list nor the search for the
    // own rank uses them while the answer is on its way. For an unchanged grade the old rows stay
    // until then.
    if (grade !== this.grade) {
      this.ranking = [];
      this.gList.updateData([], true);
    }
    // Must be set before the request, since the listener compares each answer's grade with it.
    this.grade = grade;
    this.appDispatcher(EventName.SEND_TOTAL_WAR_RANK, this.grade);
    this.updateMyRank();
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_RANK_UPDATE, ({ data }) => data.grade === this.grade && this.updateRank(data.list));
    this.listen(EventName.TOTAL_WAR_DATA_UPDATE, this.onData);
  }

  private onData(): void {
    // A new score can move the player to another grade, and the page of his own grade then needs
    // that grade's ranking. With `grade` 0 the choice of list doesn't depend on his score.
    if (this.grade && this.grade !== totalWar().getGrade1(totalWar().myScore)) this.show(true);
    else this.updateMyRank();
  }

  private updateRank(ranking: readonly TotalWarRankVo[]): void {
    this.ranking = ranking;
    this.gList.updateData(ranking, true);
    BeautyTipsManager.showIfNone(this, ranking.length, TEXT_EMPTY, 143, 40);
    this.updateMyRank();
  }

  private updateMyRank(): void {
    const { totalWarVo, myScore } = totalWar();
    // The rank within a grade is looked up in the list received; the one among all players comes
    // from the manager's record. If there is none, it falls back to 0.
    const rank = this.grade
      ? this.ranking.find(({ playerInfo }) => isOwnId(playerInfo.playerId))?.rank
      : totalWarVo?.myRank;
    this.gOwn.data = { rank: rank ?? 0, playerInfo: ownSummary(), score: myScore };
  }
}
