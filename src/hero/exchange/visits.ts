import type { Visit } from '#test/tour/Visit';

export default [{ name: 'HeroExchangePanel', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=723'] }] satisfies Visit[];
