/*
 * Switches one lobby place between empty and taken, leaving picture and name to showUser.
 */
import { component, type Node } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroPlayer } from "./RodUroPlayer";

/** One of the four places in the lobby. */
@component("RodUroPendingAvatar")
export class RodUroPendingAvatar extends RodUroPlayer {
  nodeReady!: Node;
  nodeOwner!: Node;
  nodeEmpty!: Node;

  /**
   * Without a gamer both marks go off and the uid falls back to 0, which stands for nobody.
   */
  init(gamer: tmproom.RodUroGamer | undefined): void {
    this.nodeEmpty.active = !gamer;
    this.avatarComp.node.active = !!gamer;
    this.nodeReady.active = !!gamer?.isReady;
    this.nodeOwner.active = !!gamer && RodUroMgr.ins.isTeamLeader(gamer.uid);
    this.showUser(gamer?.uid ?? 0);
  }
}
