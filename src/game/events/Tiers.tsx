/** Up to three packs by price, and all of them together, as `showTier` fills them. */
export const Tiers = () => (
  <>
    <list name="list" width={640} rows={3} gap={10}>
      <row ground="row" width={640} height={150} gap={14} padding={[10, 16, 14, 18]}>
        <picture name="imgBadge" width={84} height={84} />
        <column fill align="start" gap={6}>
          <text name="txtName" bold width={360} shrink />
          <rewards name="rewards" width={360} height={84} />
        </column>
        <pay name="pay" />
      </row>
    </list>
    <row name="boxAll" ground="plate" width={640} height={100} gap={16} justify="between">
      <column align="start" gap={2}>
        <text text="一键购买" bold />
        <text text="全部礼包，更加划算" kind="note" width={400} shrink />
      </column>
      <pay name="payAll" />
    </row>
  </>
);
