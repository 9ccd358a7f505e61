import type { Visit } from '#test/tour/Visit';

const details = (posX: number, posY: number) => `@REQUEST_CITY_DETAIL=${JSON.stringify({ posX, posY })}`;
const LIST = ['@OPEN_COUNTRY_CITY_VIEW=1', { until: '弘农东关' }];
const won = { start: 'late', gm: ['win city'] } as const;
const RUN_FOR = [...LIST, 'gBtnRunFor', { until: '竞选名单' }];
const REBUILD = ['@OPEN_RUN_FOR_PANEL={"posX":175,"posY":151,"type":2}', { until: '重建' }];
const merged = { start: 'late', gm: ['merge server'] } as const;

export default [
  { name: 'CountryCityView', ...won, steps: LIST },
  { name: 'a city of the list', ...won, steps: [...LIST, 'gGroupCity', { until: '城池增益' }] },
  { name: 'MapRunForPanel', ...won, steps: RUN_FOR },
  { name: 'MapRunforApplyList', ...won, steps: [...RUN_FOR, 'gBtnApplyList'] },
  { name: 'MapCityDetailPanel', ...won, steps: [details(175, 151), { until: '城池增益' }] },
  { name: 'MapCityRebuildConfirmView', ...won, steps: [...REBUILD, 'gBtnApply'] },
  { name: 'the capital', ...won, steps: [details(151, 175), { until: '城池增益' }] },
  { name: 'CapitalBuildPanel', ...won, steps: [details(151, 175), 'gBtnBuild'] },
  { name: 'a topic of the guide', ...won, steps: ['@OPEN_COM_FUNINTRODUCT_PANEL=7609001'] },
  { name: 'ManorGuidePanel', ...won, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnManorGuide'] },
  { name: 'FamousCityBuildPanel', ...merged, steps: [details(245, 105), 'gBtnBuild'] },
  { name: 'FamousCityValuePanel', ...merged, steps: ['@OPEN_FAMOUS_CITY_VALUE_PANEL'] },
  {
    name: 'MapAttackedCompensateView',
    ...merged,
    steps: ['@OPEN_MAP_ATTACKED_COMPENSATE_VIEW=[{"tid":100218,"count":2}]'],
  },
] satisfies Visit[];
