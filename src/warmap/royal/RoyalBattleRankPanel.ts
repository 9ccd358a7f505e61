/*
 * Shows the ranking of the royal battle with the player's own place, kills and award above it. The
 * panel sends no request for the ranks. It draws what RoyalBattleManager holds when it opens, and
 * again whenever a rank message has been stored there. The server's rows are turned into the plain
 * entries that the shared RankBoard takes.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { RankBoard } from '#social/chart/RankBoard';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoyalBattleManager } from './RoyalBattleManager';

const { getLanguage } = LanguageUtil;
const TEXT_KILLS = 1000693;
const TEXT_AWARD = 1000694;
const TEXT_MY_RANK = 65720;
const TEXT_MY_KILLS = 65721;
const TEXT_MY_AWARD = 65722;
const TEXT_UNRANKED = 7610005;
const HELP = 1003;

/**
 * Joins a label and its value, with the value in white. The result is markup, so it must go to
 * htmlText and not to text.
 */
const line = (text: number, value: string | number) => getLanguage(text) + HtmlUtil.color(value, '#ffffff');

/** The players by their kills in the royal battle. */
export class RoyalBattleRankPanel extends PopPanel {
  gImgBg: Image;
  gTxtRank: Label;
  gTxtKills: Label;
  gTxtAward: Label;
  gBtnRules: SimpleButton;
  gBoard: RankBoard;
  private readonly royalManager = RoyalBattleManager.getInstance();

  constructor() {
    super('skins.royalBattleRankPanel', Frame.MAIN_RISING);
    this.setImgTitle(91);
    this.gImgBg.loadByURL(UrlManager.getRoyalBattleRankBg());
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  showPanel(): void {
    this.open();
  }

  /**
   * Listens first and then draws, so ranks that arrived while the panel was closed show at once.
   */
  override active(): void {
    super.active();
    this.listen(this.royalManager, EventName.UPDATE_ROYAL_RANKS, this.updateView);
    this.updateView();
  }

  updateView(): void {
    const { royalRanks, myRank, myKills, myAwardNum } = this.royalManager;
    // A rank of 0 means that the player has none, and the text for unranked players takes its
    // place.
    this.gTxtRank.htmlText = line(TEXT_MY_RANK, myRank || getLanguage(TEXT_UNRANKED));
    this.gTxtKills.htmlText = line(TEXT_MY_KILLS, myKills);
    this.gTxtAward.htmlText = line(TEXT_MY_AWARD, myAwardNum);
    // Stays undefined until the server has sent ranks, whereas a list without players becomes an
    // empty array. The board can thus tell waiting from empty.
    const entries = royalRanks?.map((row) => ({
      place: row.rank.value,
      name: row.name,
      value: `${row.score}`,
      note: `${getLanguage(TEXT_AWARD)} ${row.awardNum}`,
      playerId: row.userId.toString(),
      headId: row.headId,
      level: row.level.value,
      camp: row.campId.value,
    }));
    // The board expects null for missing ranks, so undefined is converted. The kills are passed as
    // text, like the value of each entry.
    this.gBoard.show(entries ?? null, { heading: getLanguage(TEXT_KILLS), ownPlace: myRank, ownValue: `${myKills}` });
  }
}
