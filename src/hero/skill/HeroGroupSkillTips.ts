/*
 * Shows a group skill's name and description above a scrolling row of its heroes' heads. `show`
 * empties the tips, lays them out from top to bottom and then places them in the given parent. The
 * heads come from a shared supply and are held in `gHeads` until `clear` resets them. A tap on a
 * head announces that hero, together with all heroes of the row, to whoever opens the details.
 */
import { EventName } from '#core/bus/EventName';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HeroSkillHead } from '../head/HeroSkillHead';
import { HeroManager } from '../own/HeroManager';
import { InlineTips } from './InlineTips';

/** At this scale, four heads fit into the row. */
const HEAD_SCALE = 0.78;

/** The tips of a group skill, with the heads of its heroes. They are 564 wide. */
export class HeroGroupSkillTips extends InlineTips {
  gHeroScroller: Scroller;
  gHeroGroup: Group;
  private gHeads: HeroSkillHead[];

  constructor() {
    super('skins.heroGroupSkillTips');
    this.gHeads = [];
    this.onTap(this.gHeroGroup, this.showDetails);
  }

  static getInstance(): HeroGroupSkillTips {
    return single(HeroGroupSkillTips);
  }

  show(groupId: number, parent: DisplayObject, x = 0, y = 0, closeOnStageTouch = true, isMine = true): void {
    const skill = HeroManager.getInstance().getHeroGroupSkillConfigVoById(groupId);
    if (!skill) return;
    const { gHeroScroller, gDescTxt } = this;
    // Resets the heads of the skill shown before. Without this, `gHeads` would be overwritten
    // below and the old heads would stay in the row.
    this.clear();
    this.gNameTxt.text = skill.name;
    gDescTxt.htmlText = skill.skillDes;
    // The description must have its new text by now, because its height decides where the heads
    // go, and they decide the height of the tips.
    gHeroScroller.y = gDescTxt.y + gDescTxt.height + 14;
    this.height = gHeroScroller.y + gHeroScroller.height + 18;
    this.gHeads = skill.heroIds.map((heroId, at, { length }) => {
      const head = this.gHeroGroup.addChild(HeroSkillHead.getSkillHead());
      const pitch = head.width * HEAD_SCALE;
      head.isMine = isMine;
      head.isShowEmBattleId = false;
      head.heroId = heroId;
      head.scale.set(HEAD_SCALE);
      head.shownAt = HEAD_SCALE;
      // Centres a row that fits and starts a longer one at the left edge. With a pitch of 75 in a
      // scroller 400 wide, four heads start at 50; six would start at -25, so they start at 0 and
      // can be scrolled.
      head.x = Math.max(0, (gHeroScroller.width - pitch * length) / 2) + pitch * at;
      return head;
    });
    this.showIn(parent, x, y, closeOnStageTouch);
  }

  protected override clear(): void {
    super.clear();
    // `splice(0)` empties the list while handing out its heads, so a second `clear` can't reset
    // the same head again.
    for (const head of this.gHeads.splice(0)) head.reset();
    this.gHeroGroup.scrollH = 0;
  }

  private showDetails({ target }: EngineTouchEvent): void {
    // The touch may have hit a picture inside a head, so the search asks which head contains the
    // target. A tap between the heads finds none, and nothing is sent.
    const currentHeroVo = this.gHeads.find((head) => head.contains(target))?.configVo;
    const heroArr = this.gHeads.map(({ heroId }) => heroId);
    if (currentHeroVo) this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL, { currentHeroVo, heroArr });
  }
}
