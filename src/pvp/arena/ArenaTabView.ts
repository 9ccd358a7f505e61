/*
 * The arena's main page, with the podium, the player's own standing, up to four opponents and the
 * buttons around them. On opening it draws what the manager already has and then asks the server,
 * whose answer leads through ARENA_MSG_VO_UPDATE back to updateView. Changes of the team's power
 * or of the coins take the same way. The page itself holds no arena data beyond what its rows and
 * podium steps were last given.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { tween } from '#engine/time/tween';
import { tutorial } from '#guide/tutorial/tutorial';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { ChartRankTabIndex } from '#social/chart/messages';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { refresh, showCooldown } from '../shared/refreshButton';
import { teamPower } from '../shared/teamPower';
import { ArenaEnemyItem } from './ArenaEnemyItem';
import { ArenaManager } from './ArenaManager';
import { ArenaPage } from './ArenaPage';
import { countSeasonDown, ownFight, rankLine, scoreLine } from './lines';
import { type ArenaPlayerVo, InfoPurpose } from './records';

const TEXT_NOBODY = 14103;
const TEXT_SEASON = 58070;
const TEXT_FREE_LEFT = 7619100;
const TEXT_OWN_FIGHT = 7619101;
const PARAM_COOLDOWN = 421;
const MAX_ITEM_COUNT = 4;
const ROW_PITCH = 116;
const ROW_HEIGHT = 112;
/**
 * The height of the four rows without additional room: 3 * 116 + 112 = 460.
 */
const ROOM = 460;
/** The share of a tall phone's additional height that each row gets. */
const SHARE = 1 / MAX_ITEM_COUNT;
const STAGGER = 70;

const arena = () => ArenaManager.getInstance();

/** One of the three best players, on his step of the podium. */
export class ArenaTopPlace extends BaseContainer {
  gImgAvatar: Image;
  gPlace: RankPlace;
  gTxtName: Label;
  private playerId?: string;

  constructor() {
    super('skins.arenaTopPlace');
    this.onTap(this, this.look);
  }

  show(place: number, player: ArenaPlayerVo | undefined): void {
    // On a step without a player this becomes undefined, so a tap there asks for nobody.
    this.playerId = player?.playerId;
    this.gPlace.place = place;
    this.gTxtName.text = player?.playerName ?? LanguageUtil.getLanguage(TEXT_NOBODY);
    this.gImgAvatar.loadByURL(UrlManager.getHeroTransParentImageUrl(player?.headPic ?? 1));
  }

  /**
   * A podium player is asked for by his id, and the purpose LOOK leads to the detail panel without
   * the buttons for a challenge.
   */
  private look(): void {
    const { playerId } = this;
    if (playerId) this.appDispatcher(EventName.SEND_ARENA_PLAYER_INFO_CMD, { type: InfoPurpose.LOOK, playerId });
  }
}

export class ArenaTabView extends ArenaPage {
  gTop1: ArenaTopPlace;
  gTop2: ArenaTopPlace;
  gTop3: ArenaTopPlace;
  gGroupEnemy: Group;
  gTxtRank: Label;
  gTxtScore: Label;
  gTxtOwnFight: Label;
  gTxtSeason: Label;
  gTxtLeft: Label;
  gTxtCoins: Label;
  gBtnRefresh: SimpleButton;
  gBtnBuy: SimpleButton;
  gBtnRank: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnEmbattle: SimpleButton;
  private gRows: ArenaEnemyItem[];

  constructor() {
    super('skins.arenaTabView');
  }

  protected override configUI(): void {
    this.gRows = Array.from({ length: MAX_ITEM_COUNT }, (_, at) => {
      const row = this.gGroupEnemy.addChild(new ArenaEnemyItem());
      // Spreads a taller screen's room evenly. The third row starts at 2 * 116 = 232, moves down
      // by half of the additional height and grows by a quarter of it.
      row.anchors = { share: { of: ROOM, y: at * ROW_PITCH, height: ROW_HEIGHT, above: at * SHARE, within: SHARE } };
      return row;
    });
    this.onTap(this.gBtnRefresh, this.refresh);
    this.onTap(this.gBtnShop, this.openShop);
    this.onTap(this.gBtnBuy, () => this.appDispatcher(EventName.OPEN_ARENA_COIN_BUY_VIEW));
    this.onTap(this.gBtnEmbattle, () => this.appDispatcher(EventName.OPEN_ARENA_BATTLE_PANEL));
    this.onTap(this.gBtnRank, () =>
      this.appDispatcher(EventName.OPEN_CHART_VIEW, { type: ChartRankTabIndex.ARENA_RANK }),
    );
  }

  override active(): void {
    super.active();
    this.listen(arena(), EventName.ARENA_MSG_VO_UPDATE, this.updateView);
    this.listen(HeroManager.getInstance(), EventName.HERO_BATTLE_FIGHT_UPDATE, this.updateView);
    this.listen(EventName.ARENA_COIN_CHANGE, this.updateView);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.gBtnShop.marked = arena().isArenaHonorEnoughToExchange;
    // The cool-down lives in the manager, so closing and reopening the page doesn't end it, and
    // the button has to take it up again here.
    showCooldown(this.gBtnRefresh, arena().cooldown);
    this.updateView();
    // Must follow updateView, because the tutorial needs a row that already has its opponent.
    this.addGuide();
    this.appDispatcher(EventName.SEND_ARENA_VO_CMD);
  }

  private updateView(): void {
    const { arenaVo } = arena();
    // Before the first answer the page is drawn with zeros, an empty podium and hidden rows.
    const { myRank = 0, myScore = 0, leftCount = 0, seasonEndTime = 0 } = arenaVo ?? {};
    this.gTxtRank.htmlText = rankLine(myRank);
    this.gTxtScore.htmlText = scoreLine(myScore);
    this.gTxtOwnFight.text = LanguageUtil.getLanguage(TEXT_OWN_FIGHT, teamPower(ownFight()));
    this.gTxtLeft.text = LanguageUtil.getLanguage(TEXT_FREE_LEFT, leftCount);
    this.gTxtCoins.text = `${RoleManager.selfPlayerVo.arenaCoin}`;
    this.gTxtSeason.visible = seasonEndTime > GameManager.getInstance().clientTime;
    countSeasonDown(this.gTxtSeason, TEXT_SEASON);
    for (const [at, place] of [this.gTop1, this.gTop2, this.gTop3].entries()) {
      place.show(at + 1, arenaVo?.topPlayerList[at]);
    }
    this.gRows.forEach((row, at) => {
      const player = arenaVo?.playerList[at];
      // Has to be compared before updateEnemyInfo overwrites the row's old player. An update that
      // keeps the opponent, such as a change of coins, then doesn't make the row blink.
      const isNew = player?.playerId !== row.playerInfo?.playerId;
      row.updateEnemyInfo(player);
      if (!isNew) return;
      row.alpha = 0;
      // The rows appear one after the other: the first starts at once, the fourth waits 3 * 70 =
      // 210, and each takes 140 to fade in. Replacing the running tween keeps two quick updates
      // from working on the same row.
      tween(row, { replace: true })
        .wait(at * STAGGER)
        .to({ alpha: 1 }, 2 * STAGGER);
    });
  }

  private refresh(): void {
    // The request is passed as a callback, so the shared refresh can hold it back while the
    // cool-down runs.
    refresh(this.gBtnRefresh, arena().cooldown, param(PARAM_COOLDOWN), () =>
      this.appDispatcher(EventName.SEND_ARENA_REFRESH_CMD),
    );
  }

  private openShop(): void {
    this.gBtnShop.marked = false;
    this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.HONOR);
  }

  /** Points the tutorial's finger at the last opponent, who has the lowest rank. */
  private addGuide(): void {
    // Rows without an opponent are hidden and mustn't be pointed at. With two opponents this picks
    // the second row, and with none the tutorial gets no target.
    const row = this.gRows.filter(({ playerInfo }) => playerInfo).pop();
    if (!row) return;
    tutorial.pointAt({ stage: 'ARENA', step: 4, view: row.gBtnFight, tap: () => row.challenge() });
  }
}
