/** What the places of a ranking across servers bring, and what it takes to have them. */
export const CrossTiers = ({ name, height }: { name: string; height?: number }) => (
  <scroll name={name} width={640} height={height} fill={!height} empty="暂无奖励">
    <template name="itemParent">
      <tier width={640}>
        <text name="txtNeed" kind="note" color="soft" width={236} height={60} lines={2} align="center" valign="middle" shrink />
      </tier>
    </template>
  </scroll>
);
