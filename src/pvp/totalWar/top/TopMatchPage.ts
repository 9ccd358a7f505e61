/*
 * Draws the matches of one zone in one of three views, picked by the sub-stage number. Choosing a
 * zone clears the match list, draws the empty view and asks the server; the answer arrives as an
 * event, replaces the list and redraws. Partial answers are merged into the list by battleId.
 * Handlers only change the fields, and updateView then brings the screen in line with them.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import type { ChipRow } from '../../shared/ChipRow';
import { isOwnId } from '../../shared/Combatant';
import type { ZoneNews } from '../data/events';
import { matchesOfTier, type TotalWarGroupVo } from '../data/records';
import { Tier, TotalWarStage, ZONES } from '../data/rules';
import { totalWar } from '../data/TotalWarManager';
import type { Picker } from '../main/Picker';
import { BracketView } from './BracketView';
import { type MatchLine, TotalWarTop64To32Item } from './TotalWarTop64To32Item';

const TEXT_ZONE = 14439;
const TEXT_QUARTER = 7624108;
const TEXT_NOT_YET = 7624109;
const TEXT_OVER = 7624110;
const WIDTH = 608;
const QUARTERS = 4;
/**
 * Sub-stages 1 and 2 need no name, because drawMatches falls through to the scrolling list for
 * them. With 0, no view is drawn.
 */
const TopStage = { QUARTERS: 3, LAST_EIGHT: 4 };

/**
 * Array positions count from 0 and the texts from 1, so a count of 4 fills in 1, 2, 3 and 4.
 */
const numbered = (textId: number, count: number): string[] =>
  Array.from({ length: count }, (_, at) => LanguageUtil.getLanguage(textId, at + 1));

/** The knockout of one zone. Each sub-stage has its own view. */
export class TopMatchPage extends BaseContainer {
  gImgTopBg: Image;
  gImgRim: Image;
  gTxtHint: Label;
  gGroupView: Group;
  gQuarters: ChipRow;
  gGroupBattleZoneSelect: Picker;
  private readonly gScroll64To32 = new LumScroller(() => new TotalWarTop64To32Item(WIDTH), WIDTH, 622, 0, 6);
  private gGroup32To8?: BracketView;
  private gGroup8To1?: BracketView;
  /** Null until the server has sent the zone. */
  private gGroupVoList: readonly TotalWarGroupVo[] | null = null;
  /**
   * The sub-stage that the page was last drawn for. It may lag behind the manager's value, and
   * followStage finds a change by comparing the two.
   */
  private gCurTopStage = 0;
  private zoneId = 0;
  private quarter = 0;

  constructor() {
    super('skins.totalWarTopMatchPage');
    this.gScroll64To32.anchors = { top: 0, bottom: 0 };
    this.gImgTopBg.loadByURL(UrlManager.getTotalWarFightBg());
    this.gGroupBattleZoneSelect.offer(numbered(TEXT_ZONE, ZONES), (index) => this.selectBattleZone(index));
    this.gQuarters.offer(numbered(TEXT_QUARTER, QUARTERS), (quarter) => {
      this.quarter = quarter;
      this.updateView();
    });
  }

  get shownZone(): { season: number; zoneId: number } {
    return { season: totalWar().totalWarVo?.seasonId ?? 0, zoneId: this.zoneId };
  }

  /**
   * Opens the page with the player's own zone, or after a replay with the zone of that match. With `keepsChoices`, the
   * page shows what it showed before. Before the knockout, nobody has a zone or can choose one, so that one isn't kept.
   */
  show(keepsChoices: boolean): void {
    const { totalWarVo, topMatchFight, shownBattle } = totalWar();
    if (!topMatchFight && !keepsChoices) this.quarter = 0;
    // gCurTopStage still has its old value here, since selectBattleZone renews it later. If that
    // was 0, nothing is kept and the player's own zone gets its turn.
    const kept = keepsChoices && this.gCurTopStage ? this.zoneId : 0;
    // The first value other than 0 wins, with zone 1 as the last resort. Own zone 3 with nothing
    // kept becomes index 2, which selectBattleZone turns back into zoneId 3.
    this.selectBattleZone(((topMatchFight && shownBattle?.zoneId) || kept || totalWarVo?.zoneId || 1) - 1);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE, this.onZone);
    this.listen(EventName.TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE_PART, this.onMatches);
    this.listen(EventName.TOTAL_WAR_TOP_UPDATE, this.onTopUpdateHandler);
    // The server may report a new sub-stage just before the client's clock has reached it, so the page also checks by
    // itself.
    Timer.add(2, 0, this, this.followStage);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.followStage);
  }

  private selectBattleZone(index: number): void {
    this.zoneId = index + 1;
    this.gCurTopStage = totalWar().topStage;
    this.gGroupBattleZoneSelect.mark(index);
    // Null keeps the old zone's matches off the screen while the request runs, and tells onZone
    // that the next answer is the first one.
    this.gGroupVoList = null;
    this.updateView();
    this.ask();
  }

  private ask(battleIdList: number[] = []): void {
    const { season, zoneId: battleZone } = this.shownZone;
    if (this.gCurTopStage)
      this.appDispatcher(EventName.SEND_TOTAL_WAR_BATTLE_ZONE_INFO, { season, battleZone, battleIdList });
  }

  /**
   * Returns whether the page has moved on, so that onTopUpdateHandler can leave out its own
   * request: show(true) has gone through ask already.
   */
  private followStage(): boolean {
    const hasMoved = totalWar().topStage !== this.gCurTopStage;
    if (hasMoved) this.show(true);
    return hasMoved;
  }

  private onTopUpdateHandler({ data: ids }: LumEvent<readonly number[]>): void {
    if (this.followStage()) return;
    // Below sub-stage 3, only listed matches are asked for again: with 11, 12 and 13 listed and 12
    // and 40 reported, just 12. In the brackets the request names no match.
    const listed = this.gCurTopStage < TopStage.QUARTERS ? (this.gGroupVoList ?? []) : [];
    this.ask(listed.map(({ battleId }) => battleId).filter((id) => ids.includes(id)));
  }

  /**
   * An answer for a zone chosen earlier can arrive late, and the record panel's requests are
   * answered by the same event, so both season and zone must fit.
   */
  private isShown({ season, zoneId }: ZoneNews): boolean {
    return season === this.shownZone.season && zoneId === this.zoneId;
  }

  private onZone({ data }: LumEvent<ZoneNews>): void {
    if (!this.isShown(data)) return;
    const isNew = !this.gGroupVoList;
    this.gGroupVoList = data.list;
    this.updateView();
    // Comes after updateView, which hands the scroller its rows. Later answers for the same zone
    // don't scroll, so the player isn't pulled back to the own match.
    if (isNew) this.showOwnMatch();
  }

  /** Scrolls to the player's own match, which is one of many in the list of the first round. */
  private showOwnMatch(): void {
    // Searches the same tier that drawMatches gives to the scroller, so the index fits the rows.
    // It is -1 when the player isn't among them.
    const own = matchesOfTier(this.gGroupVoList ?? [], Tier.OF_64).findIndex(({ attackPlayer, defencePlayer }) =>
      [attackPlayer, defencePlayer].some(({ playerInfo }) => isOwnId(playerInfo.playerId)),
    );
    if (own >= 0) this.gScroll64To32.scrollToIndex(own);
  }

  private onMatches({ data }: LumEvent<ZoneNews>): void {
    if (!this.isShown(data) || !this.gGroupVoList) return;
    // Length and order stay as they were: a match with a known battleId is replaced in its place,
    // and an unknown one is ignored.
    this.gGroupVoList = this.gGroupVoList.map((old) => data.list.find((one) => one.battleId === old.battleId) ?? old);
    this.updateView();
  }

  private updateView(): void {
    const { gCurTopStage: topStage } = this;
    const view = topStage ? this.drawMatches() : null;
    // The group holds one view at most. A view that is already attached stays there; otherwise the
    // group is emptied first.
    if (!view?.parent) this.gGroupView.removeChildren();
    if (view && !view.parent) this.gGroupView.addChild(view);
    this.gImgTopBg.visible = this.gImgRim.visible = view !== this.gScroll64To32;
    this.gGroupBattleZoneSelect.visible = !!view;
    this.gQuarters.visible = topStage === TopStage.QUARTERS;
    this.gQuarters.mark(this.quarter);
    this.gTxtHint.visible = !view;
    this.gTxtHint.textId = totalWar().stage === TotalWarStage.RESULTS ? TEXT_OVER : TEXT_NOT_YET;
  }

  private drawMatches(): BracketView | LumScroller {
    const { quarter } = this;
    const tier = (type: number) => matchesOfTier(this.gGroupVoList ?? [], type);
    if (this.gCurTopStage === TopStage.LAST_EIGHT) {
      this.gGroup8To1 ??= new BracketView(true);
      // The final is undefined as long as the list has none.
      this.gGroup8To1.show(tier(Tier.OF_8), tier(Tier.OF_4), tier(Tier.FINAL)[0]);
      return this.gGroup8To1;
    }
    if (this.gCurTopStage === TopStage.QUARTERS) {
      this.gGroup32To8 ??= new BracketView(false);
      // A quarter starts four matches further in the first tier and two in the next: quarter 2
      // begins at 8 and 4. The slices have no end, so the later quarters' matches follow in both
      // lists.
      this.gGroup32To8.show(tier(Tier.OF_32).slice(4 * quarter), tier(Tier.OF_16).slice(2 * quarter));
      return this.gGroup32To8;
    }
    const lines = tier(Tier.OF_64).map((match, at): MatchLine => ({ match, caption: `${at + 1}`, takesLikes: true }));
    this.gScroll64To32.updateData(lines, !lines.length);
    return this.gScroll64To32;
  }
}
