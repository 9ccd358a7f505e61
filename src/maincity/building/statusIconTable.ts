import { CampManager } from '#city/camp/CampManager';
import { ProduceManager } from '#city/produce/ProduceManager';
import { freeFinish } from '#city/queue/QueueType';
import { ScienceManager } from '#city/science/ScienceManager';
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { CountryManager } from '#country/nation/CountryManager';
import { HelpType } from '#country/nation/constants';
import type { Point } from '#engine/display/DisplayObject';
import { type GuidePlace, tutorial } from '#guide/tutorial/tutorial';
import { DragonSoulManager } from '#items/dragonSoul/DragonSoulManager';
import { CompoundManager } from '#items/forge/CompoundManager';
import { EquipComposeManager } from '#items/forge/compose/EquipComposeManager';
import { RoleManager } from '#player/role/RoleManager';
import type { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { MainCityManager } from '../city/MainCityManager';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import { MainUIManager } from '../hud/MainUIManager';
import { MainCityUtil } from '../upgrade/MainCityUtil';
import { openUpgrade } from './openUpgrade';
import { speedUpWork } from './speedUpWork';

/** What the icons need to know about their building. */
export interface IconSite {
  readonly gVo: MainCityMapConfigVo;
  /** The building's record; null if it isn't built or has no levels. */
  readonly gLvVo: MainCityBuildLvVo | null;
}

export type IconKind =
  'specialRes' | 'free' | 'help' | 'recruit' | 'harvest' | 'repair' | 'treasure' | 'heroParty' | 'wharf' | 'tip';

interface IconRule {
  /** The icon's picture. If it is undefined for a building, that building never shows this icon. */
  readonly picture: (site: IconSite) => string | undefined;
  /** Whether the icon is to be shown. Icons without this function are switched by the map. */
  readonly wanted?: (site: IconSite) => boolean;
  /** The icon stays hidden while one of these is shown. They have to stand before it in the table. */
  readonly yieldsTo?: readonly IconKind[];
  /** The y of the icon's lower tip in its picture, if it isn't the usual one. */
  readonly tipY?: number;
  readonly tap: (site: IconSite, onStage: Point) => void;
  readonly came?: (site: IconSite) => void;
  readonly went?: (site: IconSite) => void;
}

const opens = (event: Signal) => () => GameDispatcher.send(event);

/** The icon of each building for news of its feature, and the window that it opens. */
const TIPS: Readonly<Record<number, readonly [picture: string, open: () => void] | undefined>> = {
  [Id.MAINCITY]: ['mapItem_affairTip_png', opens(EventName.OPEN_AFFAIR_PANEL)],
  [Id.ARENA]: ['mapItem_arenaTip_png', opens(EventName.OPEN_ARENA_ENTRANCE_PANEL)],
  [Id.UPGRADE_QUALITY_SCHOOL]: ['mapItem_upgrade_hero_png', opens(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL)],
  [Id.FORGE]: ['mapItem_forgeTip_png', openForgeNews],
  [Id.ALTAR]: ['mapItem_altarTip_png', opens(EventName.SHOW_ALTAR_PANEL)],
  [Id.EXPEDITION]: ['mapItem_expeditionTip_png', opens(EventName.OPEN_EXPEDITION_PANEL)],
  [Id.MARKET]: ['mapItem_market_png', opens(EventName.OPEN_RANDOM_SHOP_PANEL)],
  [Id.LOTTERY]: ['mapItem_lotteryTip_png', opens(EventName.OPEN_LOTTERY_PANEL)],
  [Id.PRISON]: ['mapItem_prison_png', opens(EventName.OPEN_PRISON_PANEL)],
  [Id.BEAUTYHOME]: ['mapItem_beautyHome_png', opens(EventName.OPEN_BEAUTY_HOME_PANEL)],
  [Id.PET_BUILDING]: ['mapItem_petBuilding_png', opens(EventName.OPEN_PET_BUILDING_PANEL)],
};

/** All icons that can be shown over a building, the most urgent first. */
export const ICONS: Readonly<Record<IconKind, IconRule>> = {
  specialRes: {
    picture: () => 'mapItem_build_speed_up_png',
    wanted: ({ gLvVo }) => !!gLvVo?.isUpgrading && gLvVo.isSpecialResSpeedUp,
    tap: ({ gVo }) => openUpgrade(gVo),
  },
  free: {
    picture: () => 'mapItem_menuFree_png',
    wanted: ({ gLvVo }) => !!gLvVo?.isFreeSpeedUp,
    yieldsTo: ['specialRes'],
    tap: ({ gLvVo }) => gLvVo?.queueID && GameDispatcher.send(EventName.QUEUE_SPEED_UP, freeFinish(gLvVo.queueID)),
    came: guideOnOffer,
    went: (site) => isLed(site, FREE_FINISH_TAKEN) && tutorial.removeGuideArrow(true),
  },
  help: {
    picture: () => 'mapItem_unionHelp_png',
    wanted: (site) => helpToAsk(site) !== null,
    yieldsTo: ['specialRes', 'free'],
    tap: (site) => {
      const request = helpToAsk(site);
      if (request) GameDispatcher.send(EventName.SEND_COUNTRY_HELP, request);
    },
    came: guideOnOffer,
  },
  recruit: {
    picture: () => 'mapItem_recruit_speed_up_png',
    wanted: ({ gVo, gLvVo }) => {
      const camp = CampManager.getInstance().getCampInfoVoByBuildId(gVo.id);
      return !!gLvVo && !gLvVo.isSpecialResSpeedUp && !!camp?.isRecruiting && !!camp.isSpecialResSpeedUp;
    },
    yieldsTo: ['free'],
    tap: ({ gVo: { id } }) => {
      const job = MainCityManager.getInstance().buildWorkDic[id]?.find((work) => work.isWoorking);
      if (job) speedUpWork(id, job.queueId);
    },
  },
  harvest: {
    picture: ({ gVo }) => MainCityUtil.getHarvestIconByType(gVo.type),
    wanted: ({ gVo }) => ProduceManager.getInstance().getBuildHasAwardByType(gVo.id),
    yieldsTo: ['specialRes', 'free'],
    tap: (_, onStage) => collect(EventName.REQUEST_GET_PRODUCT_AWARD, onStage),
  },
  repair: {
    picture: () => 'mapItem_repairIcon_png',
    wanted: needsRepair,
    yieldsTo: ['free', 'help'],
    tipY: 76,
    tap: opens(EventName.OPEN_CITY_WALL_DEFENSE_PANEL),
  },
  treasure: {
    picture: () => 'mapItem_equipReceivable_png',
    wanted: ({ gVo }) => gVo.id === Id.FORGE && CompoundManager.getInstance().hasTreasurCompoundFinished(),
    tap: () =>
      GameDispatcher.send(
        EventName.GET_TREASURE_COMPOUNDING,
        CompoundManager.getInstance().treasures.getMakingTreasureId(),
      ),
  },
  heroParty: {
    picture: () => 'mapItem_hero_party_png',
    tap: opens(EventName.OPEN_HEROPARTY_PANEL),
  },
  wharf: {
    picture: () => 'mapItem_wharf_award_png',
    tipY: 76,
    tap: (_, onStage) => collect(EventName.SEND_BUILDING_WHARF_AWARD_GET, onStage),
  },
  tip: {
    picture: ({ gVo }) => TIPS[gVo.id]?.[0],
    tap: ({ gVo }) => TIPS[gVo.id]?.[1](),
  },
};

/** Whether this is the wall and it is damaged enough for a repair. */
export function needsRepair({ gVo, gLvVo }: IconSite): boolean {
  // The id is checked and not the type, since copper mines have the same type as the wall.
  if (gVo.id !== Id.WALL || !gLvVo) return false;
  const most = MainCityManager.getInstance().getDataInBuildLvlConfigByIdAndLv(gVo.id, gLvVo.level);
  const percent = param(SystemItemType.CITYDEFENSE_FIRST_STAGE);
  return RoleManager.selfPlayerVo.cityDefense * 100 < most * percent;
}

/**
 * The job for which the player can ask his nation to help: the building's upgrade, or else at the academy a research
 * that nobody helps with yet.
 */
function helpToAsk({ gVo, gLvVo }: IconSite): { helpType: number; helpId: number } | null {
  const country = CountryManager.getInstance();
  if (gLvVo?.isUpgrading) return country.help.canAskHelp(gVo.id) ? { helpType: HelpType.BUILD, helpId: gVo.id } : null;
  if (!gLvVo || gVo.id !== Id.SCIENCE) return null;
  const running = ScienceManager.getInstance().getScienceQueueVoList();
  const helpId = running.find(({ id }) => country.help.canAskHelp(id, HelpType.RESEARCH))?.id;
  return helpId === undefined ? null : { helpType: HelpType.RESEARCH, helpId };
}

/** Sends the request. The resources in the answer then fly from the tapped point to the counters. */
function collect(request: Signal, from: Point): void {
  MainUIManager.getInstance().moneyPoint = from;
  GameDispatcher.send(request);
}

function openForgeNews(): void {
  if (CompoundManager.getInstance().getCompoundBubbleState()) GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL);
  else if (EquipComposeManager.getInstance().getEquipComposeBubbleState())
    GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL);
  else if (DragonSoulManager.getInstance().getDragonSoulComposeBubble())
    GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL, 1);
}

type PlacesByBuilding = Readonly<Record<number, readonly GuidePlace[] | undefined>>;

/** The steps of the tutorial that wait until this icon appears, and those that point at it. */
const OFFER_AWAITED: PlacesByBuilding = {
  [Id.MAINCITY]: [['MAINCITY_UPGRADE_2', 5]],
  [Id.PRODUCE_TRAINING]: [['TRAINING_UPGRADE', 4]],
};
const OFFER_ENDS_ARROW: PlacesByBuilding = { [Id.MAINCITY]: [['MAIN_CITY_SPEED_UP', 2]] };
const FREE_FINISH_TAKEN: PlacesByBuilding = {
  [Id.MAINCITY]: [
    ['MAINCITY_UPGRADE_1', 6],
    ['MAINCITY_UPGRADE_2', 5],
  ],
  [Id.PRODUCE_TRAINING]: [['TRAINING_UPGRADE', 4]],
};

function isLed({ gVo }: IconSite, places: PlacesByBuilding): boolean {
  return tutorial.checkIsInGuideArray(places[gVo.id] ?? []);
}

function guideOnOffer(site: IconSite): void {
  if (isLed(site, OFFER_AWAITED)) GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  else if (isLed(site, OFFER_ENDS_ARROW)) tutorial.removeGuideArrow();
}
