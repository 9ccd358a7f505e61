/*
 * Shows the best players of a past season in one of four categories. Both the season picker and
 * the category tabs lead to `select`, which stores the choice, redraws the marks and asks for the
 * list through the event bus. The answer comes back as another event and is drawn only if it still
 * fits the stored season and type. Two lists share the same group, one with large cards and one
 * with small ones, and just one of them is visible at a time.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { TotalWarPlayerInfoShowType, type TotalWarPlayerVo } from '../data/records';
import { TotalWarStage } from '../data/rules';
import { totalWar } from '../data/TotalWarManager';
import { TEXT_SEASON } from '../texts';
import type { Picker } from './Picker';
import { TotalWarTopPlayerHead } from './TotalWarTopPlayerHead';

/**
 * These numbers are sent as the `type` of the request and also end the names of the skin parts and
 * pictures. `CATEGORY_TEXTS` is matched to them by position, so both must keep the same order.
 */
const CATEGORIES = [1, 2, 3, 4] as const;
const CATEGORY_TEXTS = [7624101, 7624102, 7624103, 7624104];
const CATEGORY_COLOURS = { chosen: 0xffe9a8, open: 0xb9a88a };
/**
 * The best eight players of a zone are shown larger than those of all zones, who are twice as many, so that both fill
 * the page.
 */
const ZONE_PLACES = 8;
/**
 * Both layouts make rows of equal width: 4 × 142 + 3 × 8 = 592 here, and 5 × 112 + 4 × 8 = 592
 * below. Changing a width, a count or `GAP` upsets this.
 */
const FEW = { perLine: 4, width: 142, height: 198, scale: 1.3 };
const MANY = { perLine: 5, width: 112, height: 130, scale: 1 };
const GAP = 8;
const MOST_SEASONS = 13;

/** The number of the last season with results; 0 if there is none. */
export const lastFinishedSeason = (): number =>
  (totalWar().totalWarVo?.seasonId ?? 1) - (totalWar().stage === TotalWarStage.RESULTS ? 0 : 1);

class GloryCard extends BaseItemRenderer<TotalWarPlayerVo> {
  private readonly head = this.addChild(new TotalWarTopPlayerHead(TotalWarPlayerInfoShowType.GLORY));

  constructor({ width, height, scale }: typeof FEW) {
    super('skins.totalWarGloryCard');
    this.width = width;
    this.height = height;
    this.head.scale.set(scale);
    this.head.anchors = { horizontalCenter: 0, verticalCenter: 0 };
  }

  protected override drawRow(player: TotalWarPlayerVo): void {
    this.head.data = player;
  }
}

/** The best players of past seasons. */
export class GloryPage extends BaseContainer {
  gImgGloryBg: Image;
  gCategory_1: Group;
  gCategory_2: Group;
  gCategory_3: Group;
  gCategory_4: Group;
  gImgCategory_1: Image;
  gImgCategory_2: Image;
  gImgCategory_3: Image;
  gImgCategory_4: Image;
  gTxtCategory_1: Label;
  gTxtCategory_2: Label;
  gTxtCategory_3: Label;
  gTxtCategory_4: Label;
  gGroupSeason: Picker;
  gGroupPlayer: Group;
  gBtnReplay: SimpleButton;
  /**
   * Initialisers of fields run after `super()`, and `makeList` reads `gGroupPlayer`, so the skin's
   * parts have to be in place by then.
   */
  private readonly few = this.makeList(FEW);
  private readonly many = this.makeList(MANY);
  private seasons: readonly number[] = [];
  private season = 0;
  private type = 0;

  constructor() {
    super('skins.totalWarGloryPage');
    for (const [index, type] of CATEGORIES.entries()) {
      this[`gTxtCategory_${type}`].textId = CATEGORY_TEXTS[index];
      this.onTap(this[`gCategory_${type}`], () => type !== this.type && this.select(this.season, type));
    }
    this.onTap(this.gBtnReplay, () => {
      // `||` and not `??`, because a player outside the knockout has zone 0 and should get zone 1
      // as well.
      const zoneId = totalWar().totalWarVo?.zoneId || 1;
      this.appDispatcher(EventName.OPEN_TOTAL_WAR_TOP_FIGHT_RECORD_PANEL, { season: this.season, zoneId });
    });
  }

  /** Shows the season and the category that the player has chosen before, if he has. */
  show(): void {
    // In season 5 this is 5 once the results stage has come, and 4 before that.
    const last = lastFinishedSeason();
    const count = Math.min(last, MOST_SEASONS);
    // Offers the latest seasons in ascending order. If 20 is the last, 13 are kept and run from 8
    // to 20; if 3 is the last, they run from 1 to 3.
    this.seasons = Array.from({ length: count }, (_, at) => last - count + 1 + at);
    const labels = this.seasons.map((season) => LanguageUtil.getLanguage(TEXT_SEASON, season));
    this.gGroupSeason.offer(labels, (index) => this.select(this.seasons[index]));
    if (this.seasons.includes(this.season)) this.select(this.season, this.type);
    else this.select(last);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_TOP_LIST_UPDATE, ({ data: { season, type, list } }) => {
      // After a quick change of tab or season, the answer to the earlier request can still arrive.
      // Without this check it would appear under the wrong heading.
      if (season === this.season && type === this.type) this.showPlayers(list);
    });
  }

  private showPlayers(players: readonly TotalWarPlayerVo[]): void {
    // Exactly eight players still get the large cards. An empty list counts as few too, so
    // `showPlayers([])` empties both lists.
    const areFew = players.length <= ZONE_PLACES;
    this.few.updateData(areFew ? players : [], true);
    this.many.updateData(areFew ? [] : players, true);
    this.few.visible = areFew;
    this.many.visible = !areFew;
  }

  private makeList(cards: typeof FEW): LumScroller {
    const { width, height } = this.gGroupPlayer;
    const list = this.gGroupPlayer.addChild(new LumScroller(() => new GloryCard(cards), width, height, GAP, GAP));
    list.setOrientation('rows', cards.perLine);
    return list;
  }

  private select(season: number, chosenType: number = CATEGORIES[0]): void {
    // Has to run before the fields are overwritten, as it compares the new choice with the old
    // one. A changed choice clears the page at once; for the same choice the old players stay
    // until the new list arrives.
    if (season !== this.season || chosenType !== this.type) this.showPlayers([]);
    this.season = season;
    this.type = chosenType;
    this.gGroupSeason.mark(this.seasons.indexOf(season));
    for (const type of CATEGORIES) {
      const isChosen = type === this.type;
      this[`gImgCategory_${type}`].source = `totalWar_json.glory${isChosen ? 'Lit' : ''}_${type}_png`;
      this[`gTxtCategory_${type}`].textColor = isChosen ? CATEGORY_COLOURS.chosen : CATEGORY_COLOURS.open;
    }
    this.gImgGloryBg.loadByURL(UrlManager.getTotalWarGloryBg(this.type));
    // Comes last, so that the new season and type are already stored when the answer is checked
    // against them.
    this.appDispatcher(EventName.SEND_TOTAL_WAR_TOP_LIST, { season: this.season, type: this.type });
  }
}
