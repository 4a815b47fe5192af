import type { Session } from './session';

/** The app in which he plays. Most play in a plain page. */
class Host {
  app = '';
}

/** What the client says of it at the login. */
export function noteHost(session: Session, about: string): void {
  try {
    session.state(Host).app = String(JSON.parse(about).pf ?? '');
  } catch {
    // Clients of tests say nothing.
  }
}

/** Whether he plays in one of these apps, or in any if none is named. */
export function isIn(session: Session, ...apps: string[]): boolean {
  const { app } = session.state(Host);
  return apps.length > 0 ? apps.includes(app) : app !== '';
}

/** For events that only some apps have: how long they run. They are there too when all events are. */
export const inApps =
  (...apps: string[]) =>
  (session: Session): number =>
    isIn(session, ...apps) || process.env.EVENTS === 'all' ? Number.POSITIVE_INFINITY : 0;
