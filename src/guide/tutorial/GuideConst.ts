import { SystemIconID } from '#core/const/SystemIconID';

/** The stages in the order in which a player gets to them. */
const MAIN_STAGES = [
  'PRELUDE',
  'HERO_PARTY',
  'BATTLE_4',
  'BATTLE_5',
  'BATTLE_6',
  'BATTLE_BOX',
  'HERO_PARTY_2',
  'BATTLE_7',
  'COUNTRY',
  'NOBILITY_AWARD',
  'WARFARE_ATTACK_MONSTER',
  'BUILD_WOOD',
  'AUTO_BUILD',
  'CITY_CONQUER_INCOME',
  'HERO_RECRUIT',
  'MAINCITY_UPGRADE_2',
  'ARENA',
  'EXPEDITION',
  'ALTAR',
  'SCIENCE_UPGRADE',
  'COUNTRYWAR',
  'LOGIN_GIFT',
  'THOUSAND_FLOORS_TOWER',
  'DAILY_COPY',
  'NATIONAL_CALL',
  'AFFAIR',
  'WALL_DEFECNCE',
  'CELL_ROOM',
  'BEAUTY_HOME',
] as const;

/** The server identifies a stage by its place in this list, so add new ones at the end. */
const STAGES = [
  ...MAIN_STAGES,
  'BATTLE_1',
  'GET_MISSION_1',
  'BATTLE_2',
  'BUILD_FARM',
  'MAINCITY_UPGRADE_1',
  'HERO_UPGRADE',
  'GET_MISSION_14',
  'BATTLE_3',
  'INFANTRY_RECRUIT',
  'EQUIP_STRENGTHEN',
  'RANDOM_MARKET',
  'BRANCH_TASK_1',
  'DIALOGUE_6',
  'TRAINING_UPGRADE',
  'GET_MISSION_8',
  'DIALOGUE_7',
  'DIALOGUE_2',
  'DIALOGUE_3',
  'DIALOGUE_4',
  'USE_BAG_HERO_DEBRIS',
  'GET_MISSION_12',
  'HERO_UP_STAR',
  'DIALOGUE_5',
  'MAIN_CITY_SPEED_UP',
  'DIALOGUE_8',
  'EQUIP_AVANCE',
  'DIALOGUE_9',
  'DIALOGUE_10',
  'DIALOGUE_11',
  'DAILY_TASK',
  'ARENA_2',
] as const;

export type GuideStage = (typeof STAGES)[number];

/** The name of a stage, and a step in it. */
export type GuidePlace = readonly [stage: string, step: number];

const STEPS_PER_STAGE = 10000;

export const GuideConst = {
  ...(Object.fromEntries(STAGES.map((stage) => [stage, stage])) as { readonly [Stage in GuideStage]: Stage }),
  GUIDE_STAGE_ARRAY: MAIN_STAGES as readonly string[],
  /** The stages that start when a function opens. */
  GUIDE_FUNOPEN_ID_ARRAY: [
    [SystemIconID.ARENA, 'ARENA'],
    [SystemIconID.EXPEDITION, 'EXPEDITION'],
    [SystemIconID.MAIN_CITY_ALTER, 'ALTAR'],
    [SystemIconID.SCIENCE, 'SCIENCE_UPGRADE'],
    [SystemIconID.COUNTRYWAR, 'COUNTRYWAR'],
    [SystemIconID.LOGINREWARD_ICON, 'LOGIN_GIFT'],
    [SystemIconID.THOUSAND_FLOORS_TOWER, 'THOUSAND_FLOORS_TOWER'],
    [SystemIconID.DAILY_DUP, 'DAILY_COPY'],
    [SystemIconID.CAMP_CALL, 'NATIONAL_CALL'],
    [SystemIconID.AFFAIR, 'AFFAIR'],
    [SystemIconID.MAIN_CITY_WALL, 'WALL_DEFECNCE'],
    [SystemIconID.BEAUTYHOME, 'BEAUTY_HOME'],
  ] as readonly (readonly [systemId: number, stage: GuideStage])[],
  BATTLE_REGION_ID: 0,
  BATTLE_CITY_ID_1: 101,
  BATTLE_CITY_ID_2: 102,
  BATTLE_CITY_ID_3: 103,
  BATTLE_CELL_CITY_ID: 207,
  /** The heroes whom the player gets in his first two summons. */
  FIRST_HERO_ID: 3010,
  SECOND_HERO_ID: 4006,
  MAIN_TASK_GUIDE_INDEX: 88888,
  END_STAGE: '',
  END_STEP: 0,
  END_GUIDE_STAGE_INDEX: 99999999,
  END_ALL_GUIDE_INDEX: 999999999,
  HIGH_LIGHT_RADIUS: 130,
} as const;

export const GuideStep = {
  STEP_1: 1,
  STEP_2: 2,
  STEP_3: 3,
  STEP_4: 4,
  STEP_5: 5,
  STEP_6: 6,
  STEP_7: 7,
  STEP_8: 8,
  STEP_9: 9,
  STEP_10: 10,
  STEP_11: 11,
} as const;

/** The number by which the server saves a place in the tutorial. An unknown stage stands for the tutorial's end. */
export function guideIndexOf(stage: string, step: number): number {
  const number = (STAGES as readonly string[]).indexOf(stage);
  return number < 0 ? GuideConst.END_GUIDE_STAGE_INDEX : number * STEPS_PER_STAGE + step;
}

export const stageOfNumber = (number: number): string => STAGES[number] ?? GuideConst.END_STAGE;
