/**
 * Lists the events for seven days, keyed from 1. The day's own events come first, and the gift and
 * the meals end each list. Both pic and imgId count from 1 as well.
 */
const GIFT = { name: '时令节礼', time: '每日首次登录', des: '百姓献上元宝与粮食', pic: 1 };
const MEALS = { name: '军中用膳', time: '早、午、晚', des: '按时前往福利大厅，领取粮食', pic: 2 };
const ROYAL = { name: '皇城战', time: '20:00-21:00', des: '三国会猎皇城，胜者号令天下', pic: 3 };
const INVASION = { name: '南蛮入侵', time: '20:00-20:30', des: '蛮兵分批来犯，守住城池可得积分', pic: 4 };
const WAR = { name: '国战', time: '12:00-22:00', des: '随国出征，争夺天下名城', pic: 5 };
const BOSSES = { name: '讨伐名将', time: '全天', des: '名将现身世界地图，击败可得厚赏', pic: 6 };

const WEEK = [[WAR], [INVASION, WAR], [BOSSES], [INVASION, WAR], [BOSSES, WAR], [ROYAL, BOSSES], [INVASION, BOSSES]];

export default Object.fromEntries(
  WEEK.map((events, i) => [i + 1, { imgId: i + 1, eventList: [...events, GIFT, MEALS] }]),
);
