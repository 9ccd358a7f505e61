import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ChartView', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=705'] },
  { name: 'the own nation', start: 'late', steps: ['@OPEN_CHART_VIEW={"type":1}', '主城', '本国'] },
  { name: 'nobody ranked', steps: ['@OPEN_CHART_VIEW={"type":2}'] },
] satisfies Visit[];
