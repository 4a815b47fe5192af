interface WishProps {
  src: string;
  size: number;
  x?: number;
  y?: number;
}

/** The way from a play to what a confidant wishes there. `showTaskButton` fills it. */
export const Wish = ({ src, size, ...place }: WishProps) => (
  <button name="btnConfidant" src={src} {...place} width={size} height={size}>
    <picture name="imgConfidant" width={size * 0.65} height={size * 0.65} centerX={0} centerY={0} />
    <text text="心愿" size={20} bold outlined centerX={0} y={size - 16} width={92} align="center" shrink />
    <dot name="redConfidant" right={-4} y={-4} visible={false} />
  </button>
);
