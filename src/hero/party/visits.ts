import type { Visit } from '#test/tour/Visit';

const TAVERN = '@OPEN_HEROPARTY_PANEL';
const result = (type: number, times: number, cusItemArr: object[]) =>
  `@OPEN_HEROPARTY_RESULT_PANEL=${JSON.stringify({ cusHeroArr: [], cusItemArr, cusSoulFromHeroArr: [], type, times })}`;

export default [
  { name: 'HeroPartyTab', steps: [TAVERN] },
  { name: 'HeroPartyPreView', steps: [TAVERN, 'gBtnPreView_1'] },
  { name: 'CampCallTabView', steps: [TAVERN, '阵营招募', 'gBtnNext', { wait: 600 }] },
  { name: 'HeroPartyResultPanel', steps: [TAVERN, result(1, 1, [{ tid: 110001, count: 2 }]), { wait: 1200 }] },
  { name: 'the first summon', start: 'new', steps: [TAVERN, 'gBtnApply_1', { wait: 1500 }, '320,500', { wait: 1200 }] },
] satisfies Visit[];
