import type { Visit } from '#test/tour/Visit';

export default [{ name: 'MapWarningPanel', gm: ['rival attack'], steps: ['gBtnMapWarning'] }] satisfies Visit[];
