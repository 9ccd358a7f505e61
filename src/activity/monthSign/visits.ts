import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SignInView', steps: ['@OPEN_WELFARE_HALL=1001'] },
  { name: 'SignInBoxView', steps: ['@OPEN_WELFARE_HALL=1001', 'gImgBox'] },
] satisfies Visit[];
