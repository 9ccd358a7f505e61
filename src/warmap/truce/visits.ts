import type { Visit } from '#test/tour/Visit';

export default [{ name: 'MapTruceTokenPanel', steps: ['@OPEN_MAP_TRUCE_TOKEN_PANEL'] }] satisfies Visit[];
