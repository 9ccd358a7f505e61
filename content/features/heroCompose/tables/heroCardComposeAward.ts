/**
 * Gives the four camps one list of score marks; they share the same array, so changing it through
 * one changes it for the others.
 */
const SOUL_STONE = 110062;
const awardList = [20, 100, 200, 400, 800].map((score) => ({ score, tid: SOUL_STONE }));

export default Object.fromEntries([1, 2, 3, 4].map((camp) => [camp, { awardList }]));
