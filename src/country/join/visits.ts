import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ChooseCountryPanel', steps: ['@OPEN_CHOOSE_COUNTRY_PANEL', 'gImgIcon3'] },
  { name: 'CoutryTipPanel', steps: [{ open: 'country.CoutryTipPanel', with: 1 }] },
] satisfies Visit[];
