import type { Visit } from '#test/tour/Visit';

export default [{ name: 'NewLoginAwardView', steps: ['@RIGHT_TOP_ICON_CLICK=709'] }] satisfies Visit[];
