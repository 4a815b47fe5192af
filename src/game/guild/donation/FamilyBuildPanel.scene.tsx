/*
 * Lays out the donation dialog from top to bottom: the guild's crest, the progress track with its
 * chests, a row of hammers, the rewards and the two ways to donate. The names are what
 * FamilyBuildPanel reaches its parts by, so a change to one must be made in both.
 */
import { scene } from '#scene';
import { Crest } from '../crest';

/**
 * These numbers become the names hammer0 to hammer5, the same six that the panel walks through to
 * show how many donations are left.
 */
const hammers = [0, 1, 2, 3, 4, 5];

export default scene(
  'family/FamilyBuildPanel',
  <dialog title="联盟建设" width={690} gap={16}>
    <Crest width={606} />
    <column ground="inset" width={606} gap={12}>
      <row closes gap={8}>
        <text text="建设进度" color="soft" />
        <text name="txtTotal" bold width={110} sample="1200" />
      </row>
      <chests name="track" width={560} />
    </column>
    <row gap={10}>
      {hammers.map(i => (
        <picture name={`hammer${i}`} src="family/icon_chuizi2.png" width={72} height={72} />
      ))}
    </row>
    <row ground="inset" width={606} gap={14}>
      <text text="建设奖励" color="soft" width={110} />
      <rewards name="rewards" fill align="left" />
    </row>
    <row gap={50} height={130}>
      <column gap={10} width={240}>
        <text name="txtAd" kind="note" width={240} align="center" shrink />
        <button name="btnAd" kind="jade" label="免费建设" />
      </column>
      <column gap={10} width={240}>
        <box name="boxCost" width={240} height={44}>
          <costs name="costs" width={240} />
          <text name="txtFree" text="免费" bold color="jade" visible={false} />
        </box>
        <button name="btnDonate" label="建设" />
      </column>
    </row>
  </dialog>,
);
