/*
 * Lists visits to the expedition windows as plain data, each with a name and the steps that lead
 * to it; `satisfies` checks the entries against Visit without widening their types.
 */
import type { Visit } from '#test/tour/Visit';

const LIST = 'building:EXPEDITION';

export default [
  { name: 'ExpeditionPanel', steps: [LIST] },
  { name: 'ExpeditionBoxPanel', steps: [LIST, 'gBtnBox'] },
  { name: 'ExpeditionDispatchPanel', steps: [LIST, 'gBtnDispatch'] },
  { name: 'a party chosen', start: 'late', steps: [LIST, 'gBtnDispatch', 'gBtnOneKey', { wait: 2500 }] },
  {
    name: 'parties out and back',
    gm: ['send expedition 1', 'skip hours 1', 'send expedition 2', 'send expedition 3', 'send expedition 4'],
    steps: [LIST],
  },
] satisfies Visit[];
