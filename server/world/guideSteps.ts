// What the steps of tutorials are made of.

export interface GuideStep {
  behavior: string;
  conditions: string;
  content?: string;
  role?: number;
}

/** By its number, or by the name of its scene. */
type Screen = number | string;

export const NARRATOR = 1;
export const PLAYER = 2;
export const CITY = 53;
export const CHALLENGE = 319;

export const step = (
  action: string,
  args: readonly unknown[],
  about: Partial<GuideStep> = {},
  screens: readonly Screen[] = [],
) => ({
  behavior: JSON.stringify([action, args]),
  conditions: JSON.stringify(screens.length > 0 ? [['inStage', screens]] : []),
  ...about,
});

/** Points at a control of a screen, as soon as that is there. */
export const hand = (screen: Screen, control: string | number, content = '') =>
  step('showHand', [screen, control], { content }, [screen]);

/** The same, where it is there at all. */
export const maybe = (screen: Screen, control: string | number, content = '') =>
  step('showListItem', [screen, control], { content }, [screen]);

export const talk = (content: string, role = NARRATOR) => step('showTalk', [], { content, role });

/** One tap after another, until the task is done. */
export const repeated = ({ behavior, ...others }: GuideStep) => ({
  ...others,
  behavior: JSON.stringify([...JSON.parse(behavior), 1]),
});
