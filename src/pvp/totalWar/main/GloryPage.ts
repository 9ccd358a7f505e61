import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { ChipRow } from '../../shared/ChipRow';
import { TotalWarPlayerInfoShowType } from '../data/records';
import { TotalWarStage } from '../data/rules';
import { totalWar } from '../data/TotalWarManager';
import { TEXT_SEASON } from '../texts';
import type { Picker } from './Picker';
import { TotalWarTopPlayerHead } from './TotalWarTopPlayerHead';

const CATEGORY_TEXTS = [7624101, 7624102, 7624103, 7624104];
const MOST_SEASONS = 13;

/** The latest season that has its results; 0 for none. */
export const lastFinishedSeason = (): number =>
  (totalWar().totalWarVo?.seasonId ?? 1) - (totalWar().stage === TotalWarStage.RESULTS ? 0 : 1);

/** The best players of past seasons. */
export class GloryPage extends BaseContainer {
  gImgGloryBg: Image;
  gCategories: ChipRow;
  gGroupSeason: Picker;
  gGroupPlayer: Group;
  gBtnReplay: SimpleButton;
  private readonly gList: LumScroller;
  private seasons: readonly number[] = [];
  private season = 0;

  constructor() {
    super('skins.totalWarGloryPage');
    const makeHead = () => new TotalWarTopPlayerHead(TotalWarPlayerInfoShowType.GLORY);
    this.gList = this.gGroupPlayer.addChild(new LumScroller(makeHead, 572, 400, 8, 14));
    this.gList.setOrientation('rows', 5);
    const labels = CATEGORY_TEXTS.map((id) => LanguageUtil.getLanguage(id));
    this.gCategories.offer(labels, (index) => this.selectRadioButton(index));
    this.onTap(this.gBtnReplay, () => {
      const zoneId = totalWar().totalWarVo?.zoneId || 1;
      this.appDispatcher(EventName.OPEN_TOTAL_WAR_TOP_FIGHT_RECORD_PANEL, { season: this.season, zoneId });
    });
  }

  show(): void {
    const last = lastFinishedSeason();
    const count = Math.min(last, MOST_SEASONS);
    this.seasons = Array.from({ length: count }, (_, at) => last - count + 1 + at);
    const labels = this.seasons.map((season) => LanguageUtil.getLanguage(TEXT_SEASON, season));
    this.gGroupSeason.offer(labels, (index) => this.selectSeason(this.seasons[index]));
    this.selectSeason(this.seasons.includes(this.season) ? this.season : last);
  }

  override active(): void {
    super.active();
    this.listen(GameDispatcher.getInstance(), EventName.TOTAL_WAR_TOP_LIST_UPDATE, ({ data }) =>
      this.gList.updateData(data.list, true),
    );
  }

  private selectSeason(season: number): void {
    this.season = season;
    this.gGroupSeason.mark(this.seasons.indexOf(season));
    this.selectRadioButton(0);
  }

  private selectRadioButton(index: number): void {
    this.gCategories.mark(index);
    this.gImgGloryBg.loadByURL(UrlManager.getTotalWarGloryBg(index + 1));
    this.gList.updateData([], true);
    this.appDispatcher(EventName.SEND_TOTAL_WAR_TOP_LIST, { season: this.season, type: index + 1 });
  }
}
