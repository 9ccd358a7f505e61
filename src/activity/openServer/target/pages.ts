/*
 * Sets up the target pages for power, hero count and city level. A `TargetKind` bundles the
 * manager, the player's own value, the claim event and the texts, and the shared page and row
 * classes do the drawing.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TargetItem, type TargetKind, TargetPage } from '../../shared/targets/TargetPage';
import { CITY_LEVEL, HERO_COUNT, POWER } from '../standings';
import { CampaignHallLevelManager, CampaignHallSelfFightManager, HeroNumManager } from './managers';

const TEXT_CLAIMED = 63011;
const TEXT_OWN_POWER = 1000357;
const TEXT_OWN_HEROES = 1000366;
const TEXT_OWN_LEVEL = 1000367;
const TEXT_LEVEL_TOO_LOW = 1000035;
const TEXT_POWER_GOAL = 7633000;
const TEXT_HEROES_GOAL = 7633001;
const TEXT_LEVEL_GOAL = 7633002;
const TEN_THOUSAND = 10000;

const POWER_TARGETS: TargetKind = {
  // A function, so the manager is fetched when it is needed and not while this module loads.
  manager: () => CampaignHallSelfFightManager.getInstance(),
  standing: POWER,
  claim: EventName.GET_SELF_FIGHT_AWARD,
  // The goal is given in units of ten thousand, rounded up: 250000 shows 25 and 255000 shows 26.
  // The tip below shows the player's own power in full.
  goal: (need) => LanguageUtil.getLanguage(TEXT_POWER_GOAL, Math.ceil(need / TEN_THOUSAND)),
  tip: (own) => LanguageUtil.getLanguage(TEXT_OWN_POWER, own),
  claimedText: TEXT_CLAIMED,
};

const HERO_TARGETS: TargetKind = {
  manager: () => HeroNumManager.getInstance(),
  standing: HERO_COUNT,
  claim: EventName.GET_HERO_NUM_AWARD,
  goal: (need) => LanguageUtil.getLanguage(TEXT_HEROES_GOAL, need),
  tip: (own) => LanguageUtil.getLanguage(TEXT_OWN_HEROES, own),
};

const LEVEL_TARGETS: TargetKind = {
  manager: () => CampaignHallLevelManager.getInstance(),
  standing: CITY_LEVEL,
  claim: EventName.GET_ACT_LEVEL_AWARD,
  goal: (need) => LanguageUtil.getLanguage(TEXT_LEVEL_GOAL, need),
  tip: (own) => LanguageUtil.getLanguage(TEXT_OWN_LEVEL, own),
  lockedText: TEXT_LEVEL_TOO_LOW,
  claimedText: TEXT_CLAIMED,
};

/**
 * The row class takes no arguments for its kind, so it is fixed in a subclass. It must be the same
 * constant that the page passes to `super`, or rows and page would use different managers.
 */
class CampaignHallSelfFightItem extends TargetItem {
  protected readonly kind = POWER_TARGETS;
}

class HeroNumItem extends TargetItem {
  protected readonly kind = HERO_TARGETS;
}

class CampaignHallLevelItem extends TargetItem {
  protected readonly kind = LEVEL_TARGETS;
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
