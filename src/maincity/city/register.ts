/*
 * Connects the city with the rest of the game when it is imported. It registers the controller and
 * a parser for each table, and fills in the functions through which other features ask about
 * buildings, buffs and queues without importing the city.
 */
import { QueueManager } from '#city/queue/QueueManager';
import { QueueType } from '#city/queue/QueueType';
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { progress } from '#guide/functionOpen/progress';
import { buildingQuestions } from '#ui/cost/buildingQuestions';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { BuildingController } from './BuildingController';
import { MainCityManager } from './MainCityManager';

/**
 * Looked up at each call, so no instance is kept here.
 */
const city = () => MainCityManager.getInstance();

registerController(BuildingController);

const PARSERS = {
  building: 'parseMainCityMapConfig',
  buildingLevel: 'parseBuildLvlConfig',
  buildQueue: 'parseBuildQueueConfig',
  cityMovie: 'parseMovieConfig',
  land: 'parseLandConfig',
  plot: 'parseLandPosConfig',
} as const;
// The parsers take different tables, and `never` is the one parameter type that fits them all.
for (const [name, parser] of Object.entries(PARSERS))
  registerTable(name, (table: never) => city().tables[parser](table));
// Stands apart from `PARSERS` because the manager itself parses this table, not its `tables`.
registerTable('cityBuff', (table: Parameters<MainCityManager['parseBuffConfig']>[0]) => city().parseBuffConfig(table));

progress.mainBuildingLevel = () => city().getMainCityLv();
tipQuestions.buffOf = (tid) => city().getMainCityBuffVo(city().getBuffIdByPropTid(tid));

buildingQuestions.nameOf = (id) => city().getMainCityMapConfigVoById(id)?.name ?? '';
buildingQuestions.levelOf = (id) => city().getBuildingMaxLevel(id);
buildingQuestions.functionOf = (id) => city().getMainCityMapConfigVoById(id)?.systemId ?? 0;
buildingQuestions.queues = () => ({
  busy: QueueManager.getInstance().getQueueCount(QueueType.BUILD),
  owned: city().buildQueueCount,
});
// An id of 0 clears the building to come back to.
buildingQuestions.comeBackTo = (buildId, toMilitaryRank) => {
  city().buildQuickUpgradeData = buildId ? { buildId } : null;
  city().miilitaryRankGoTo = toMilitaryRank;
};
