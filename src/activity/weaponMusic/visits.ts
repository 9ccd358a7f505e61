import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=33';

export default [
  { name: 'GodWeaponMusicView', steps: [PAGE, { wait: 1500 }] },
  { name: 'GodWeaponMusicBoxPanel', steps: [PAGE, '@OPEN_GOD_WEAPON_MUSIC_BOX_PANEL=2'] },
] satisfies Visit[];
