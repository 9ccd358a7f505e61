import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AgreementPanel', steps: ['@OPEN_AGREEMENT_PANEL'] }] satisfies Visit[];
