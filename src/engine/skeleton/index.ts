export type { SkeletonAnimation, SkeletonEvent } from './rig';
export { Skeleton } from './skeleton';
export { SkeletonTemplate, sharedTemplate, sharedTemplates } from './template';
