/*
 * Lists one visit, reached in a single step.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'FunctionNoticePanel', steps: ['gImgNotices'] }] satisfies Visit[];
