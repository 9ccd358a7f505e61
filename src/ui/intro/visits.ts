/*
 * Lists one visit for the tour, with the steps that lead to the rules window.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'RulesPanel', steps: ['icon:WELFARE_ICON > 每日签到 > gDesBtn'] }] satisfies Visit[];
