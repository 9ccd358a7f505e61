/*
 * Lists the possible summon results of a camp with their odds, one tab for each camp. Choosing a
 * tab filters the camp pool by country, groups the entries with `blocksOf` and stacks one block
 * per group in a scroller. The blocks are thrown away and built again at each change of tab.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { HeroPartyManager } from '../party/HeroPartyManager';
import type { HeroPartyPreViewVo } from '../party/records';
import { PoolType } from '../party/summons';
import { HeroPubPictureItem1, rewardGradeOf } from './HeroPubPictureItem1';

const TITLE = 17;
/**
 * The order matters: the tab at index 0 shows country 1, index 1 shows country 2, and so on.
 */
const TEXT_CAMPS: readonly number[] = [50014, 50011, 50012, 50013];
const TEXT_EMPTY = 7106209;

/** Groups the entries by quality and kind, in the order in which the groups first appear. */
function blocksOf(entries: readonly HeroPartyPreViewVo[]): HeroPartyPreViewVo[][] {
  const blocks = new Map<string, HeroPartyPreViewVo[]>();
  for (const entry of entries) {
    // Joined into a string because a Map compares arrays by identity. Two separate arrays holding
    // 5 and 2 both give the key "5,2" and so land in one group.
    const key = rewardGradeOf(entry).join();
    blocks.set(key, [...(blocks.get(key) ?? []), entry]);
  }
  return [...blocks.values()];
}

/** Lists what the summons of each camp can give, with the odds. */
export class HeroPictureView extends PopTabPanel {
  private readonly gBlocks = new Group();

  constructor() {
    super('', Frame.DIALOG);
    const scroller = this.addChild(new Scroller(this.gBlocks));
    scroller.position.set(31, 123);
    scroller.width = 568;
    scroller.height = 808;
    scroller.scrollPolicyH = 'off';
    this.setSize(610, 948);
    this.setSubImgTitle(TITLE);
  }

  protected override initTabDatas(): void {
    this.gTabDatas = TEXT_CAMPS.map((id) => new TabData(148, LanguageUtil.getLanguage(id)));
    this.setTabBtnFormat(106, -1, 600, 73, false);
    this.setTabBtnPos(5, 28);
    this.setTabBtnsPos(5, 23);
    this.gTabBarBg.width = 600;
  }

  override setIndex(index: number): void {
    // Choosing the current tab again keeps its blocks and the scroll position.
    if (index === this.gCurIndex) return;
    this.gCurIndex = index;
    this.gTabBtns.changeIndexOnly(index);
    this.gBlocks.scrollV = 0;
    this.gBlocks.removeChildren();
    const pool = HeroPartyManager.getInstance().getPreViewVoByType(PoolType.CAMP);
    let y = 0;
    for (const entries of blocksOf(pool.filter(({ country }) => country === index + 1))) {
      const block = this.gBlocks.addChild(new HeroPubPictureItem1());
      // The data is set before the height is read, since the next position builds on it. Heights
      // of 200 and 150 put the blocks at 0 and 200 and leave `y` at 350.
      block.data = entries;
      block.y = y;
      y += block.height;
    }
    // The total height serves as the count here: it stays 0 if the camp has no entries, and then
    // the empty text is due.
    BeautyTipsManager.showIfNone(this, y, TEXT_EMPTY, 40);
  }
}
