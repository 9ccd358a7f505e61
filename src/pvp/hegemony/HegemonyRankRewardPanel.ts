import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_UNRANKED } from '#core/text/words';
import { type RankAwardList, RankAwardRow } from '#social/chart/RankAwardList';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { hegemony } from './HegemonyManager';

const TITLE = 275;
const TEXT_RANK = 64002;

class HegemonyRankRewardItem extends RankAwardRow {}

export class HegemonyRankRewardPanel extends PopPanel {
  gAwards: RankAwardList;

  constructor() {
    super('skins.hegemonyRankRewardPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    const { awardConfigList: rows, hegemonyVo } = hegemony();
    const rank = hegemonyVo?.myRank ?? 0;
    const place = HtmlUtil.color(`${rank || LanguageUtil.getLanguage(TEXT_UNRANKED)}`, '#f0f0f1');
    this.gAwards.showRows(rows, HegemonyRankRewardItem);
    this.gAwards.showOwn(LanguageUtil.getLanguage(TEXT_RANK, place), rank, rows);
  }
}
