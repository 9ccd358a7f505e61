import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ResBuildSelectView', steps: [{ open: 'mainCity.ResBuildSelectView', with: 104 }] },
] satisfies Visit[];
