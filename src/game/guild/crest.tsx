/** The player's guild on a plate, which `showCrest` fills. */
export const Crest = ({ width }: { width: number }) => (
  <row ground="plate" width={width} height={104} gap={14} padding={[8, 20, 8, 20]}>
    <picture name="imgFlag" src="familyFlag/1.png" width={72} height={86} />
    <text name="txtGuild" kind="heading" fill shrink />
  </row>
);
