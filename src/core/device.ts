const agent = typeof navigator === 'undefined' ? '' : navigator.userAgent;

/** The system under the browser; a tablet that calls itself a desktop counts as iOS by its fingers. */
export const device: 'android' | 'ios' | 'pc' | 'none' = /android/i.test(agent)
  ? 'android'
  : /iphone|ipad|ipod/i.test(agent) || (/macintosh/i.test(agent) && navigator.maxTouchPoints > 1)
    ? 'ios'
    : /windows|macintosh|linux/i.test(agent)
      ? 'pc'
      : 'none';
