import { request } from './http';
import { toastMsg } from './toastMsg';

interface TextRequest {
  /** The method; GET by default. */
  type?: string;
  /** The body. */
  data?: string;
}

/**
 * Asks a service for a text. If the text is "error", the service has refused, and the player is told. The HTTP status
 * is ignored.
 */
export function getDataXHR(
  url: string,
  callback?: (text: string) => void,
  { type = 'get', data }: TextRequest = {},
): false | undefined {
  const read = async (response: Response) => {
    const text = await response.text();
    if (text === 'error') toastMsg('请求返回error');
    else callback?.(text);
  };
  try {
    request(url, read, { method: type.toUpperCase(), body: data }).catch((reason) => console.warn(url, reason));
    return undefined;
  } catch (reason) {
    console.warn(url, reason);
    return false;
  }
}
