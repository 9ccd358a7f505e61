/*
 * Links each kind of work to its name, its picture and its settings window, so that the row and
 * the purchase window can look these up by kind and need no branches. A new kind needs an entry
 * here, or those lookups give undefined.
 */
import { HousekeeperController } from './HousekeeperController';
import { HousekeeperType } from './HousekeeperType';

interface Chore {
  readonly textName: number;
  readonly picture: string;
  showSettings(): void;
}

const NAME_TEXTS = { build: 7302101, research: 7302102, recruit: 7302103 };

/** How each `HousekeeperType` is presented. */
export const CHORES: Readonly<Record<number, Chore>> = {
  [HousekeeperType.BUILD]: {
    textName: NAME_TEXTS.build,
    picture: 'housekeeper_json.housekeeper_build_png',
    // The controller is fetched when the settings are opened, not while this table is built.
    showSettings: () => HousekeeperController.getInstance().showHousekeeperBuildView(),
  },
  [HousekeeperType.RESEARCH]: {
    textName: NAME_TEXTS.research,
    picture: 'housekeeper_json.housekeeper_research_png',
    showSettings: () => HousekeeperController.getInstance().showHousekeeperResearchView(),
  },
  [HousekeeperType.RECRUIT]: {
    textName: NAME_TEXTS.recruit,
    picture: 'housekeeper_json.housekeeper_recruit_png',
    showSettings: () => HousekeeperController.getInstance().showHousekeeperRecruitView(),
  },
};
