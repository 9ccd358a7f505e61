/*
 * Describes one tour visit, which opens the exchange window through its icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'HeroExchangePanel', start: 'late', steps: ['icon:HERO_EXCHANGE_1_ICON'] }] satisfies Visit[];
