/*
 * Draws a ranking page: the list of players, and below it the player's own place and value. One
 * page class serves the three rankings, and a `RankKind` supplies the manager, row class, request
 * and texts. When the page becomes active it draws what the manager already holds and then
 * requests fresh data. The manager's event redraws the whole page, while a change of the player's
 * own value redraws just the own part.
 */
import { EventName, type Signal } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_UNRANKED } from '#core/text/words';
import { RoleManager } from '#player/role/RoleManager';
import type { RankPlace } from '#social/chart/RankPlace';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { BaseHallTabView } from '../../hall/BaseHallTabView';
import type { Standing } from '../../shared/targets/Target';
import { CITY_LEVEL, HERO_COUNT, POWER } from '../standings';
import { CampaignHallRankManager, type HallRankManager, HeroNumRankManager, LevelRankManager } from './managers';
import { CampaignHallRankItem, type HallRankEntry, type HallRankRow, HeroNumRankItem, LevelRankItem } from './rows';

const TEXT_TIP = 1000020;
const TEXT_POWER = 1000584;
const TEXT_HERO_SCORE = 1000639;
const TEXT_LEVEL = 1000652;
const TEXT_OWN_VALUE = 7633004;
const TEXT_LEVEL_UNRANKED = 14111;
const TEXT_EMPTY = 7607203;
const LIST = { top: 320, bottom: 816 };
const EMPTY_TIP = { x: 139, y: 60 };

/** What differs between the three rankings. */
interface RankKind {
  readonly manager: HallRankManager;
  /**
   * Supplies the player's own value and the events that tell of its change. It is separate from
   * the ranking, so the two can differ until the next answer.
   */
  readonly standing: Standing;
  readonly Row: new () => HallRankRow;
  readonly request: Signal;
  /**
   * Used twice: as the heading above the list and as the label of the player's own value.
   */
  readonly valueText: number;
  readonly unrankedText: number;
  /** Whether the rows slide in when they appear. */
  readonly slidesIn?: boolean;
}

export class HallRankPage extends BaseHallTabView {
  gTxtHeading: Label;
  gOwnPlace: RankPlace;
  gTxtUnranked: Label;
  gTxtOwnName: Label;
  gTxtOwnValue: Label;
  readonly gList: LumScroller;

  /**
   * The list needs the row class from `kind`, so it is built here and not in a field initializer.
   */
  constructor(private readonly kind: RankKind) {
    super('skins.HallRankPage', true);
    this.gList = this.addList(kind.Row, LIST.top, LIST.bottom);
    this.gTxtHeading.text = LanguageUtil.getLanguage(kind.valueText);
    this.setTipContent(LanguageUtil.getLanguage(TEXT_TIP));
  }

  override active(): void {
    super.active();
    const { manager, standing, request } = this.kind;
    // Passes false because the page is already on show when an answer arrives.
    this.listen(manager, manager.changedEvent, () => this.updateRankView(false));
    for (const change of standing.changes) this.listenPerFrame(standing.source(), change, this.updateFightView);
    // Drawing before the request fills the page at once from an earlier answer, if there is one.
    // The new answer then comes in through the listener above.
    this.updateRankView(true);
    this.appDispatcher(request);
  }

  /**
   * Builds the row entries from the manager's list. Place and prize are asked for by position,
   * since the rankings derive them differently.
   */
  private updateRankView(isFirst: boolean): void {
    const { manager } = this.kind;
    const entries = manager.ranking?.map(
      ({ playerId, playerName, playerValue }, position): HallRankEntry => ({
        position,
        playerId,
        place: manager.placeAt(position),
        name: playerName,
        value: `${playerValue}`,
        hasPrize: manager.hasPrizeAt(position),
      }),
    );
    // Must be worked out before `updateData` changes the list. On a first visit the list is still
    // empty when the answer comes, so the rows slide in then too. A later answer finds rows in
    // place and doesn't repeat the movement.
    const slidesIn = this.kind.slidesIn && (isFirst || !this.gList.dataProvider.length);
    this.gList.updateData(entries ?? [], isFirst);
    if (slidesIn) this.gList.slideIn();
    // Replaces the list's own hint for an empty list. Until the ranking has arrived there is no hint.
    BeautyTipsManager.showIfNone(this.gList, entries?.length ?? 1, TEXT_EMPTY, EMPTY_TIP.x, EMPTY_TIP.y);
    this.updateFightView();
  }

  private updateFightView(): void {
    const { manager, standing, valueText, unrankedText } = this.kind;
    const { userId, name } = RoleManager.selfPlayerVo;
    // The position is -1 both when the player isn't ranked and when no ranking has arrived. The
    // text for unranked players therefore also checks `ranking`, and until the answer comes
    // neither a place nor that text is shown.
    const position = manager.ranking?.findIndex(({ playerId }) => playerId === userId) ?? -1;
    this.gOwnPlace.visible = position >= 0;
    if (position >= 0) this.gOwnPlace.place = manager.placeAt(position);
    this.gTxtUnranked.text = manager.ranking && position < 0 ? LanguageUtil.getLanguage(unrankedText) : '';
    this.gTxtOwnName.text = name;
    // Read from the player's live data, not from the ranking, so it is filled in for unranked
    // players too.
    this.gTxtOwnValue.htmlText = LanguageUtil.getLanguage(
      TEXT_OWN_VALUE,
      LanguageUtil.getLanguage(valueText),
      standing.value(),
    );
  }
}

export class CampaignHallRankPanel extends HallRankPage {
  constructor() {
    super({
      manager: CampaignHallRankManager.getInstance(),
      standing: POWER,
      Row: CampaignHallRankItem,
      request: EventName.GET_FIGHT_RANK_INFO,
      valueText: TEXT_POWER,
      unrankedText: TEXT_UNRANKED,
      slidesIn: true,
    });
  }
}

export class HeroNumRankPanel extends HallRankPage {
  constructor() {
    const manager = HeroNumRankManager.getInstance();
    // Keeps the source and change events of `HERO_COUNT` but replaces the value: this ranking goes
    // by points for quality, not by the number of heroes. The points change with the same events.
    super({
      manager,
      standing: { ...HERO_COUNT, value: () => manager.ownScore() },
      Row: HeroNumRankItem,
      request: EventName.HERO_NUM_RANK_PAENL_UPDATE_VIEW,
      valueText: TEXT_HERO_SCORE,
      unrankedText: TEXT_UNRANKED,
    });
  }
}

export class LevelRankPanel extends HallRankPage {
  constructor() {
    super({
      manager: LevelRankManager.getInstance(),
      standing: CITY_LEVEL,
      Row: LevelRankItem,
      request: EventName.LEVEL_RANK_UPDATE_VIEW,
      valueText: TEXT_LEVEL,
      unrankedText: TEXT_LEVEL_UNRANKED,
    });
  }
}
