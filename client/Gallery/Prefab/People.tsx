/*
 * Shows avatars in three sizes on a panel, with a currency bar above and a button that hands out
 * coins. PeopleDemo fills the avatars on load and answers the button.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar, CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { PeopleDemo } from "../Scripts/PeopleDemo";

const $ = wire(PeopleDemo);

/**
 * Seven avatars share the one wire, so they end up in a single list in PeopleDemo. Their place in
 * that list picks the face and frame, so moving one here changes what it shows.
 */
export default prefab(
  PeopleDemo,
  {},
  <node name="People" size={[700, 900]}>
    <Picture name="panel" frame="Common|Texture/panel" sliced size={[700, 640]} y={-60} />
    <CurrencyBar y={380} shows={["coin", "diamond", "teamCoin"]} />
    <Avatar size={160} x={-220} y={120} avatar={$.avatars} />
    <Avatar size={160} y={120} avatar={$.avatars} />
    <Avatar size={160} x={220} y={120} avatar={$.avatars} />
    <Avatar size={96} x={-240} y={-60} avatar={$.avatars} />
    <Avatar size={96} x={-80} y={-60} avatar={$.avatars} />
    <Avatar size={96} x={80} y={-60} avatar={$.avatars} />
    <Avatar size={64} x={220} y={-60} avatar={$.avatars} />
    <TextButton name="reward" text="领金币" color="green" y={-250} click={$.onReward} />
  </node>,
);
