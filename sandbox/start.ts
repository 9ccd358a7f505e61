// npm start: the client on the stand-in.
import { offer } from './offer';

await offer();
