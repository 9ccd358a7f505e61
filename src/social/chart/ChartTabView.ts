/*
 * Fills a ranking page for the tab it belongs to. On activation it draws the stored list at once,
 * then asks for a new one, and redraws when `ChartManager` reports that this tab's type has
 * arrived. The tab index picks both the type and the texts, so the text tables must keep the order
 * of the tabs.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import { PopTabView } from '#ui/base/PopTabView';
import type { Label } from '#ui/text/Label';
import { ChartManager } from './ChartManager';
import type { RankBoard } from './RankBoard';

const { getLanguage } = LanguageUtil;
const TEXT_NO_NATION = 7607207;
const TEXT_POWER = 7607216;
const TEXT_FIRST = 7607225;
/** Ids of texts for each tab. If there is no text for the value, the number itself is shown. */
const MOTTO_TEXTS = [7607220, 7607221, 7607222, 7607223, 7607224];
const HEADING_TEXTS = [7607210, 7607211, 7607212, 7607213, 7607211];
const VALUE_TEXTS = [7607214, 0, 0, 7607215, 0];

const charts = () => ChartManager.getInstance();

/** The page of a ranking. Until the server has answered, it shows the last list. */
export class ChartTabView extends PopTabView {
  gTxtMotto: Label;
  gTxtFirst: Label;
  gBoard: RankBoard;

  constructor() {
    super('skins.ChartTabView');
  }

  private get rankType(): number {
    return charts().getTypeByTabIndex(this.tabIndex);
  }

  override active(): void {
    super.active();
    this.listen(charts(), ChartManager.UPDATE, ({ data }) => data === this.rankType && this.refresh());
    this.refresh();
    // A type of -1 means that the tab has no ranking, so there is nothing to request.
    if (this.rankType >= 0) this.appDispatcher(ChartManager.GET_DATA, this.rankType);
  }

  private refresh(): void {
    const { tabIndex: tab, rankType } = this;
    const rows = charts().getChartList(rankType);
    // Places follow the order of the stored list, so its first row gets 1; nothing is sorted here.
    const entries = rows?.map((row, at) => {
      const value = getLanguage(VALUE_TEXTS[tab], row.value_1) || `${row.value_1}`;
      return row.toEntry(at + 1, value, row.value_2 ? getLanguage(TEXT_POWER, row.value_2) : '');
    });
    const hint = rankType < 0 ? getLanguage(TEXT_NO_NATION) : undefined;
    this.gBoard.show(entries ?? null, { heading: getLanguage(HEADING_TEXTS[tab]), hint });
    this.gTxtMotto.textId = MOTTO_TEXTS[tab];
    // The label reads its text as markup, so the name is escaped first.
    this.gTxtFirst.htmlText = rows?.length ? getLanguage(TEXT_FIRST, escapeMarkup(rows[0].name)) : '';
  }
}
