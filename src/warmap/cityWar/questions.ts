/**
 * Exports an object that holds no questions of its own.
 */
export const cityWarQuestions = {};
