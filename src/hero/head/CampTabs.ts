import { LanguageUtil } from '#core/text/LanguageUtil';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';

/** The texts of the tabs: all camps, wei, shu, wu and qun. The index of a tab is the number of its camp. */
const CAMP_TEXTS = [7613000, 7613001, 7613002, 7613003, 7613004];

/** The tabs above a list of heroes that reduce it to one camp. */
export class CampTabs extends TabBar {
  constructor(width: number) {
    super(0, 'page');
    this.setTabs(CAMP_TEXTS.map((id) => new TabData(width / CAMP_TEXTS.length, LanguageUtil.getLanguage(id))));
    this.setScrollerSize(width, 60);
  }
}
