import type { Visit } from '#test/tour/Visit';

export default [{ name: 'DiscussPanel', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=710'] }] satisfies Visit[];
