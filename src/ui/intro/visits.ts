import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'RulesPanel', steps: ['@TIPS_SHOW_RULES_PANEL={"id":0,"content":"每日可征收三次，次日恢复。"}'] },
] satisfies Visit[];
