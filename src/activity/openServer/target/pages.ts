import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { BaseHallTabView } from '../../hall/BaseHallTabView';
import { type Claim, ClaimRow } from '../../shared/ClaimRow';
import { CITY_LEVEL, HERO_COUNT, POWER, type Standing } from '../standings';
import type { ClaimEvent } from './controllers';
import { CampaignHallLevelManager, CampaignHallSelfFightManager, HeroNumManager, type TargetManager } from './managers';
import type { Target } from './records';

const TEXT_CLAIMED = 63011;
const TEXT_OWN_POWER = 1000357;
const TEXT_OWN_HEROES = 1000366;
const TEXT_OWN_LEVEL = 1000367;
const TEXT_LEVEL_TOO_LOW = 1000035;
const TEXT_POWER_GOAL = 7633000;
const TEXT_HEROES_GOAL = 7633001;
const TEXT_LEVEL_GOAL = 7633002;
const TEN_THOUSAND = 10000;

/** What tells the three pages of targets apart. */
interface TargetKind {
  readonly manager: () => TargetManager;
  readonly standing: Standing;
  readonly claim: ClaimEvent;
  readonly goal: (need: number) => string;
  readonly tipText: number;
  readonly lockedText?: number;
  readonly claimedText?: number;
}

const POWER_TARGETS: TargetKind = {
  manager: () => CampaignHallSelfFightManager.getInstance(),
  standing: POWER,
  claim: EventName.GET_SELF_FIGHT_AWARD,
  goal: (need) => LanguageUtil.getLanguage(TEXT_POWER_GOAL, Math.ceil(need / TEN_THOUSAND)),
  tipText: TEXT_OWN_POWER,
  claimedText: TEXT_CLAIMED,
};

const HERO_TARGETS: TargetKind = {
  manager: () => HeroNumManager.getInstance(),
  standing: HERO_COUNT,
  claim: EventName.GET_HERO_NUM_AWARD,
  goal: (need) => LanguageUtil.getLanguage(TEXT_HEROES_GOAL, need),
  tipText: TEXT_OWN_HEROES,
};

const LEVEL_TARGETS: TargetKind = {
  manager: () => CampaignHallLevelManager.getInstance(),
  standing: CITY_LEVEL,
  claim: EventName.GET_ACT_LEVEL_AWARD,
  goal: (need) => LanguageUtil.getLanguage(TEXT_LEVEL_GOAL, need),
  tipText: TEXT_OWN_LEVEL,
  lockedText: TEXT_LEVEL_TOO_LOW,
  claimedText: TEXT_CLAIMED,
};

export abstract class TargetItem extends ClaimRow<Target> {
  protected abstract readonly kind: TargetKind;

  protected describe(target: Target): Claim {
    const { manager, standing, claim, goal, lockedText } = this.kind;
    return {
      title: goal(target.need),
      awards: target.awards,
      state: manager().stateOf(target),
      progress: [standing.value(), target.need],
      lockedHint: lockedText ? LanguageUtil.getLanguage(lockedText) : undefined,
      claim: () => this.appDispatcher(claim, target.id),
    };
  }
}

export class CampaignHallSelfFightItem extends TargetItem {
  protected readonly kind = POWER_TARGETS;
}

export class HeroNumItem extends TargetItem {
  protected readonly kind = HERO_TARGETS;
}

export class CampaignHallLevelItem extends TargetItem {
  protected readonly kind = LEVEL_TARGETS;
}

export class TargetPage extends BaseHallTabView {
  readonly gList: LumScroller;

  constructor(
    private readonly kind: TargetKind,
    Row: new () => TargetItem,
  ) {
    super(undefined, true);
    this.gList = this.addList(Row);
  }

  override active(): void {
    super.active();
    const { standing } = this.kind;
    const manager = this.kind.manager();
    this.listen(manager, manager.claimedEvent, this.onClaimed);
    this.listen(manager, manager.changedEvent, this.refresh);
    for (const change of standing.changes) this.listenPerFrame(standing.source(), change, this.refresh);
    this.updateView(true);
  }

  private refresh(): void {
    this.updateView(false);
  }

  private updateView(isFirst: boolean): void {
    const { manager, standing, tipText } = this.kind;
    this.setTipContent(LanguageUtil.getLanguage(tipText, standing.value()));
    this.gList.updateData(manager().sorted(), isFirst);
  }

  /** The awards leave their row before it is given to another target. */
  private onClaimed({ data: id }: EngineEvent): void {
    const { claimedText } = this.kind;
    const row = (this.gList.shownCells as TargetItem[]).find(({ data }) => data.id === id);
    if (row) MoveMotionUtil.moveToBag(row.gAwards.cells);
    if (row && claimedText) Message.show(LanguageUtil.getLanguage(claimedText));
    this.refresh();
  }
}

export class campaignHallSelfFightPanel extends TargetPage {
  constructor() {
    super(POWER_TARGETS, CampaignHallSelfFightItem);
  }
}

export class HeroNumPanel extends TargetPage {
  constructor() {
    super(HERO_TARGETS, HeroNumItem);
  }
}

export class CampaignHallLevelPanel extends TargetPage {
  constructor() {
    super(LEVEL_TARGETS, CampaignHallLevelItem);
  }
}
