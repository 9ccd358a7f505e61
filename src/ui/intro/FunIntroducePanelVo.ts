import { listOf } from '#core/config/listOf';

/** One entry of an introduction: a picture with a title and a text, both with markup. */
export interface FunIntroduceVo {
  readonly title: string;
  readonly pic: string;
  readonly desc: string;
}

/** The entries that are shown on one tab. */
export interface FunIntroduceTabVo {
  /** The index of the tab. The first one is 0. */
  readonly tab: number;
  readonly tabName: string;
  readonly voList: FunIntroduceVo[];
}

/** A row of the table of introductions. */
export interface FunIntroduceRow {
  title_pic: number;
  details: readonly { tab: number; tab_name: string; third_title: string; picture: string; explain: string }[];
}

/** The introduction of one function. */
export class FunIntroducePanelVo {
  type = 0;
  /** The number of the picture with the window's title. */
  titldId = 0;
  tabDataList: FunIntroduceTabVo[] = [];

  setData(row: FunIntroduceRow, key: string): void {
    this.type = Number(key);
    this.titldId = row.title_pic;
    this.tabDataList = [];
    for (const { tab, tab_name, third_title, picture, explain } of listOf(row.details)) {
      this.tabDataList[tab - 1] ??= { tab: tab - 1, tabName: tab_name, voList: [] };
      this.tabDataList[tab - 1].voList.push({ title: third_title, pic: picture, desc: explain });
    }
    // If the table leaves out the number of a tab, no empty tab is shown for it.
    this.tabDataList = this.tabDataList.filter(Boolean);
  }
}
