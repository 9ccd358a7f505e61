/** The week's entries. A ranking counts a kind of deed, or the player's power. */
export const CALENDAR = [
  { type: 0, name: '一周总览', line: '日日有加成，日日有榜单', weekList: [] },
  { type: 1, name: '五谷丰登', line: '今日的采集尤为值得', weekList: [1, 3, 5, 7] },
  { type: 2, name: '厉兵秣马', line: '今日正宜扩军', weekList: [2, 4, 6] },
  { type: 12, name: '资源榜', line: '比拼今日采集的资源', weekList: [1, 5], counts: 'gather', best: 400000 },
  { type: 13, name: '国战榜', line: '比拼今日国战的杀敌', weekList: [3, 6], counts: 'nationWarDamage', best: 90000 },
  { type: 14, name: '募兵榜', line: '比拼今日招募的士兵', weekList: [2, 7], counts: 'recruitSoldiers', best: 30000 },
  { type: 15, name: '城战榜', line: '比拼今日攻城的胜场', weekList: [4, 6], counts: 'siegeWin', best: 8 },
  { type: 16, name: '剿匪榜', line: '比拼今日击败的流寇', weekList: [1, 4, 7], counts: 'beatMonster', best: 30 },
  { type: 17, name: '战力榜', line: '比拼今日的总战力', weekList: [2, 3, 5], counts: 'power', best: 0 },
] as const;
