/*
 * Builds the script of the tutorial as plain data: for each stage, its steps numbered from 1.
 * Small helpers make the rows, and those that take a row return a changed copy, so they can be
 * nested and a shared row such as FIGHT can serve many stages. The stages from PRELUDE to
 * MAINCITY_UPGRADE_2 form a chain, linked by the stage names in uploadStep. Nothing is shown or
 * sent here; the rows just describe what a step needs.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import { GuideConst, type GuideStage } from './GuideConst';
import { type GuideRow, Voice } from './GuideRow';

/**
 * The voices are numbers that stand in the same lists as hero ids, as in staged(..., TYRANT,
 * PARTNER).
 */
const { PARTNER, LORD } = Voice;
const TYRANT = 4004;
const RESCUER = 2002;
/** The main task of upgrading the main building to level 2. */
const FIRST_TASK = 1;

/**
 * All the texts belong to one step, so say(7601200, 7601201) takes up one number in its stage, not
 * two.
 */
const say = (...langIdArray: number[]): GuideRow => ({ isDialog: 1, langIdArray });
const ask = (first: number, second: number): GuideRow => ({ isOption: 1, langIdArray: [first, second] });
/**
 * This fills the same field as urge; isTalk is what tells the two apart.
 */
const talk = (talkDescLangId: number): GuideRow => ({ isTalk: 1, talkDescLangId });
/** A step with a finger and a short text beside it. */
const tap = (descLangId: number): GuideRow => ({ descLangId });
/** A step with a finger, which the partner explains. */
const urge = (talkDescLangId: number): GuideRow => ({ talkDescLangId });
/**
 * uploadStep holds a stage and a step that can differ from the row's own place. In BUILD_WOOD, the
 * third row names step 4 of the same stage; without a number, step 1 of the given stage is meant.
 * The numbers are written by hand, so if rows are added or removed before the step they name, they
 * have to be changed too.
 */
const saved = (row: GuideRow, stage: GuideStage, step = 1): GuideRow => ({ ...row, uploadStep: [stage, step] });
const inCity = (row: GuideRow): GuideRow => ({ ...row, scene: 'city' });
const inCampaign = (row: GuideRow): GuideRow => ({ ...row, scene: 'campaign' });
/**
 * In the script this marks the last row of each stage in the chain that has a successor, from
 * PRELUDE to HERO_RECRUIT. By then, that row or an earlier one has named the next stage in
 * uploadStep. A stage put into the chain needs both.
 */
const andOn = (row: GuideRow): GuideRow => ({ ...row, isAutoNext: 1 });
/**
 * In PRELUDE there are as many ids as texts. Without ids, as in staged(say(7601420)), heroIdArray
 * is an empty array and not undefined.
 */
const staged = (row: GuideRow, ...heroIdArray: number[]): GuideRow => ({ ...row, heroIdArray, isStaged: true });
/**
 * In the script, a reply comes right after an ask. Its texts go into separate arrays:
 * reply(7601204, 7601205) gives langIdArray [7601204] and langIdArray2 [7601205], whereas say
 * would put both into the first.
 */
const reply = (first: number, second: number): GuideRow => ({ ...say(first), langIdArray2: [second], endOption: true });
/**
 * HERE is declared further down, which works because it is read when taps is called. A call above
 * that declaration would throw. The result holds the same object several times, so a row must not
 * be changed in place.
 */
const taps = (count: number): GuideRow[] => Array.from({ length: count }, () => HERE);

const HERE = tap(7601100);
const SURE = tap(7601101);
const CLOSE = tap(7601102);
/**
 * The scene is the one that the step belongs to, not the one it leads to. So this step is in the
 * city, and NEXT_CITY is in the campaign.
 */
const TO_CAMPAIGN = inCity(tap(7601103));
const NEXT_CITY = inCampaign(tap(7601104));
const TO_TEAM = tap(7601105);
const FILL_TEAM = tap(7601106);
const FIGHT = tap(7601107);
const HOME = tap(7601108);
const CLAIM = tap(7601109);
const ENTER = tap(7601110);
const BUILD = tap(7601111);
const UPGRADE = tap(7601112);
/**
 * The row carries no text ids; the texts for explanations are in GuideConfig.DESCRIPTIONS.
 */
const EXPLAIN: GuideRow = { isDescribe: 1 };

/** The steps of each stage. */
const SCRIPT: Partial<Record<GuideStage, readonly GuideRow[]>> = {
  PRELUDE: [
    {},
    staged(say(7601200, 7601201), TYRANT, PARTNER),
    ask(7601202, 7601203),
    reply(7601204, 7601205),
    staged(say(7601206, 7601207), RESCUER, LORD),
    {},
    staged(say(7601208), RESCUER),
    staged(say(7601209), PARTNER),
    ask(7601210, 7601211),
    reply(7601212, 7601213),
    andOn(saved({}, 'HERO_PARTY')),
  ],
  HERO_PARTY: [
    inCity(urge(7601220)),
    saved({ ...tap(7601221), gainedHeroId: GuideConst.FIRST_HERO_ID }, 'HERO_PARTY', 4),
    SURE,
    inCity(urge(7601222)),
    saved({ ...tap(7601223), gainedHeroId: GuideConst.SECOND_HERO_ID }, 'BATTLE_4'),
    andOn(SURE),
  ],
  BATTLE_4: [say(7601230), TO_CAMPAIGN, NEXT_CITY, TO_TEAM, FILL_TEAM, saved(FIGHT, 'BATTLE_5'), andOn(SURE)],
  BATTLE_5: [
    inCampaign(say(7601240)),
    NEXT_CITY,
    saved(FIGHT, 'BATTLE_5', 4),
    urge(7601241),
    tap(7601242),
    tap(7601243),
    tap(7601244),
    saved(tap(7601245), 'BATTLE_6'),
    CLOSE,
    andOn(CLOSE),
  ],
  BATTLE_6: [inCampaign(say(7601250)), NEXT_CITY, saved(FIGHT, 'BATTLE_BOX'), andOn(SURE)],
  BATTLE_BOX: [inCampaign(say(7601260)), tap(7601261), saved(CLAIM, 'HERO_PARTY_2'), talk(7601262), andOn(HOME)],
  HERO_PARTY_2: [inCity(urge(7601270)), saved(tap(7601271), 'BATTLE_7'), andOn(SURE)],
  BATTLE_7: [say(7601280), TO_CAMPAIGN, NEXT_CITY, TO_TEAM, FILL_TEAM, saved(FIGHT, 'COUNTRY'), andOn(SURE)],
  COUNTRY: [
    { ...inCity(say(7601290, 7601291)), systemId: SystemIconID.MAIN_COUNTRY },
    tap(7601292),
    { ...saved({}, 'NOBILITY_AWARD'), isForce: false },
    andOn({}),
  ],
  NOBILITY_AWARD: [
    inCity(say(7601300)),
    tap(7601301),
    tap(7601302),
    CLAIM,
    saved(tap(7601303), 'NOBILITY_AWARD', 6),
    NEXT_CITY,
    saved(FIGHT, 'WARFARE_ATTACK_MONSTER'),
    andOn(SURE),
  ],
  WARFARE_ATTACK_MONSTER: [
    inCity(say(7601310)),
    tap(7601311),
    tap(7601312),
    tap(7601313),
    tap(7601314),
    FILL_TEAM,
    tap(7601315),
    saved(tap(7601316), 'BUILD_WOOD'),
    talk(7601317),
    andOn(HOME),
  ],
  BUILD_WOOD: [
    inCity(say(7601320)),
    tap(7601321),
    saved(BUILD, 'BUILD_WOOD', 4),
    talk(7601322),
    tap(7601321),
    andOn(saved(BUILD, 'AUTO_BUILD')),
  ],
  AUTO_BUILD: [
    { ...inCity(say(7601330)), systemId: SystemIconID.HOUSEKEEPER_AUTO },
    tap(7601331),
    tap(7601332),
    tap(7601333),
    CLOSE,
    saved(tap(7601334), 'CITY_CONQUER_INCOME'),
    andOn(CLOSE),
  ],
  CITY_CONQUER_INCOME: [
    say(7601340),
    TO_CAMPAIGN,
    tap(7601341),
    saved(CLAIM, 'CITY_CONQUER_INCOME', 6),
    talk(7601342),
    NEXT_CITY,
    saved(FIGHT, 'HERO_RECRUIT'),
    andOn(SURE),
  ],
  HERO_RECRUIT: [inCampaign(EXPLAIN), andOn(saved(tap(7601350), 'MAINCITY_UPGRADE_2'))],
  MAINCITY_UPGRADE_2: [
    { ...inCity(say(7601360, 7601361)), taskId: FIRST_TASK },
    tap(7601362),
    UPGRADE,
    saved(tap(7601363), 'MAINCITY_UPGRADE_2', 6),
    talk(7601424),
    { ...urge(7601364), taskId: FIRST_TASK, isTaskFinished: 1 },
  ],

  ARENA: [inCity(say(7601400)), HERE, ENTER, HERE, FILL_TEAM, FIGHT],
  EXPEDITION: [inCity(say(7601401)), HERE, HERE],
  ALTAR: [inCity(say(7601402)), HERE, ENTER],
  SCIENCE_UPGRADE: [inCity(say(7601403)), HERE, ENTER, HERE, tap(7601404)],
  COUNTRYWAR: [inCity(say(7601405)), tap(7601311), HERE, talk(7601406), HERE, HERE],
  LOGIN_GIFT: [inCity(say(7601407)), HERE, CLAIM, CLOSE],
  THOUSAND_FLOORS_TOWER: [inCity(say(7601408)), ...taps(4), FILL_TEAM, FIGHT],
  DAILY_COPY: [inCity(say(7601409)), ...taps(4), FILL_TEAM, FIGHT],
  NATIONAL_CALL: [inCity(say(7601410)), HERE, HERE],
  AFFAIR: [inCity(say(7601411)), HERE, HERE],
  WALL_DEFECNCE: [inCity(say(7601412)), HERE, ENTER, HERE, FILL_TEAM],
  CELL_ROOM: [
    { ...urge(7601413), battleId: GuideConst.BATTLE_CELL_CITY_ID, systemId: SystemIconID.PRISON },
    HOME,
    HERE,
    tap(7601414),
  ],
  BEAUTY_HOME: [inCity(say(7601415)), HERE, tap(7601416)],

  // These stages only start from the console.
  ARENA_2: [inCity(HERE), HERE, HERE],
  BATTLE_1: [say(7601230), TO_CAMPAIGN, NEXT_CITY, TO_TEAM, FIGHT, staged(say(7601420))],
  BATTLE_2: [say(7601240), TO_CAMPAIGN, NEXT_CITY, TO_TEAM, FIGHT, staged(say(7601420))],
  BATTLE_3: [say(7601280), TO_CAMPAIGN, NEXT_CITY, FIGHT, say(7601421)],
  BRANCH_TASK_1: [inCity(say(7601422)), HERE],
  BUILD_FARM: [inCity(say(7601320)), tap(7601321), BUILD],
  EQUIP_AVANCE: taps(2),
  EQUIP_STRENGTHEN: [HERE, HERE, tap(7601242), tap(7601243), tap(7601244), tap(7601245), CLOSE],
  GET_MISSION_1: [inCity(CLAIM)],
  HERO_UPGRADE: [say(7601423), ...taps(4), UPGRADE, CLOSE],
  HERO_UP_STAR: [...taps(4), CLOSE],
  INFANTRY_RECRUIT: [inCity(HERE), ENTER, EXPLAIN, ...taps(4)],
  MAINCITY_UPGRADE_1: [inCity(say(7601361)), HERE, UPGRADE, UPGRADE, talk(7601424), tap(7601363)],
  MAIN_CITY_SPEED_UP: [inCity(HERE), UPGRADE, HERE],
  RANDOM_MARKET: [say(7601425), HOME, ...taps(3)],
  TRAINING_UPGRADE: [inCity(HERE), UPGRADE, UPGRADE, tap(7601363)],
  USE_BAG_HERO_DEBRIS: [...taps(3), CLOSE],
};

/**
 * Both levels can give undefined, so a reader has to handle a stage without a script and a number
 * after the last step.
 */
type Table = Readonly<Record<string, Readonly<Record<number, GuideRow | undefined>> | undefined>>;

/**
 * DATA is built once, when the module loads. A stage with the rows a and b becomes { 1: a, 2: b },
 * which fits the numbers in uploadStep; 0 and 3 give undefined.
 */
export const GuideConfig = {
  /** The steps by stage and by number, from 1. */
  DATA: Object.fromEntries(
    Object.entries(SCRIPT).map(([stage, rows]) => [stage, Object.fromEntries(rows.map((row, at) => [at + 1, row]))]),
  ) as Table,
  /** The texts for the highlighted parts of an explanation. The keys are the explanations' numbers. */
  DESCRIPTIONS: { 3: [7601431, 7601432], 5: [7601430] } as Readonly<Record<number, readonly number[] | undefined>>,
};
