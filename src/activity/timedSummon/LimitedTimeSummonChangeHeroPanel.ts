/*
 * Lets the player pick a favourite hero from a list filtered by camp and sends the choice to the
 * server. A tap on a row's box does not alter the row itself: it dispatches the hero's id through
 * LimitedTimeSummonManager, and the panel stores the id and redraws the list. The selection stays
 * local to the panel until the sure button sends it. The manager takes it over as the favourite
 * when the server's answer arrives.
 */
import { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { heroRows } from '#hero/config/heroRows';
import { CampTabs } from '#hero/head/CampTabs';
import { armIconOf } from '#hero/head/heroLooks';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeroHeadItem } from '#ui/item/HeroHeadItem';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { C_LIMITED_TIME_CHOOSE_SUMMON_HERO, M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN } from './messages';
import { showHeroDetails } from './showHeroDetails';

const TITLE = 319;
const { LIMITED_SUMMON_UPDATE_CHOOSE_VIEW } = LimitedTimeSummonManager;

interface Candidate {
  readonly heroId: number;
  readonly isChosen: boolean;
}

/** A hero with a check box. */
export class LimitedTimeSummonGrid extends BaseItemRenderer<Candidate> {
  gGroupBox: Group;
  gImgTick: Image;
  gImgArm: Image;
  private gHead: HeroHeadItem;

  constructor() {
    super('skins.limitedTimeSummonGrid');
  }

  protected override configUI(): void {
    this.gHead = this.addChildAt(new HeroHeadItem(), 0);
    this.gHead.x = 15;
    // The head opens the hero's details, while the box around the tick selects him, so the two
    // taps must stay on separate targets.
    this.onTap(this.gHead, () => showHeroDetails(this.data.heroId));
    this.onTap(this.gGroupBox, () => {
      LimitedTimeSummonManager.getInstance().dispatchEvent(
        new LumEvent(LIMITED_SUMMON_UPDATE_CHOOSE_VIEW, this.data.heroId),
      );
    });
  }

  protected override drawRow(candidate: Candidate): void {
    this.gHead.heroId = candidate.heroId;
    // Arm type 0 is used if the table has no row for the hero.
    this.gImgArm.source = armIconOf(heroRows.table.get(candidate.heroId)?.armType ?? 0);
    this.gImgTick.visible = candidate.isChosen;
  }
}

/** The window in which the player chooses the favourite hero, who then has a better chance. */
export class LimitedTimeSummonChangeHeroPanel extends PopPanel {
  gBtnSure: SimpleButton;
  gBtnCancel: SimpleButton;
  readonly gList = this.addChild(new LumScroller(LimitedTimeSummonGrid, 528, 414, 14, 12, 3, 6));
  private readonly gTabs = this.addChild(new CampTabs(520));
  /**
   * The selection that is not yet confirmed. A change of tab leaves it as it is, so the sure
   * button can send a hero whom the current tab does not show.
   */
  private gChosen = 0;

  constructor() {
    super('limitedTimeFavoriteChoose', Frame.DIALOG);
    this.setSize(588, 750);
    this.setSubImgTitle(TITLE);
    this.gTabs.position.set(34, 122);
    this.gList.position.set(30, 200);
    this.gList.setOrientation('rows', 4);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, () => this.showCandidates(true));
    this.onTap(this.gBtnSure, () => {
      // The id is read at the tap, so the last selection is the one sent.
      const order = attempt(C_LIMITED_TIME_CHOOSE_SUMMON_HERO, { heroId: this.gChosen });
      this.closeAfter(order.until(M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN));
    });
    this.onTap(this.gBtnCancel, () => this.close());
  }

  override active(): void {
    super.active();
    const manager = LimitedTimeSummonManager.getInstance();
    this.listen(manager, LIMITED_SUMMON_UPDATE_CHOOSE_VIEW, ({ data }) => {
      this.gChosen = data as number;
      this.showCandidates();
    });
    // Starts again from the confirmed favourite, which drops a selection left over from a
    // cancelled visit.
    this.gChosen = manager.favoriteHeroId;
    // Index 0 stands for all camps. It must be set before the list is filled, because
    // showCandidates reads the index.
    this.gTabs.changeIndexOnly(0);
    this.showCandidates(true);
  }

  /**
   * Rebuilds the rows for the current tab, whose index serves directly as the camp id. Callers
   * pass true for toStart when they fill the list afresh, and leave it out when just the tick
   * moves.
   */
  private showCandidates(toStart = false): void {
    const heroIds = LimitedTimeSummonManager.getInstance().getHeroIdListByCampId(this.gTabs.index);
    this.gList.updateData(
      heroIds.map((heroId): Candidate => ({ heroId, isChosen: heroId === this.gChosen })),
      toStart,
    );
  }
}
