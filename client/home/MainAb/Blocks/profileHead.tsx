/*
 * Builds the banner at the top of a profile and the `Line` helper that the profile's other
 * sections also use. Labels and pictures bind to `ProfileFacts`, the like, edit and report
 * controls to `ProfileInfo`, and the partner's corner to `ProfileLover`. That last component is
 * placed here and handed to `ProfileInfo`; the other two have to come from the prefab around it.
 */
import { Button, Layout, Widget, wire, type Content, type NodeProps } from "engine";
import { HelpButton, PictureButton } from "client/Common/Blocks/buttons";
import { Avatar, VipBadge } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, ROSE, Text } from "client/Common/Blocks/text";
import { ProfileFacts } from "../Scripts/Profile/ProfileFacts";
import { ProfileInfo } from "../Scripts/Profile/ProfileInfo";
import { ProfileLover } from "../Scripts/Profile/ProfileLover";

const info = wire(ProfileInfo);
const facts = wire(ProfileFacts);
/**
 * Wires the partner's corner, whose component sits on the `lover` node below.
 */
const lover = wire(ProfileLover);

/** Its children side by side, from its position to the right. */
export function Line({
  gap = 8,
  children,
  ...node
}: NodeProps & { gap?: number; children: Content }): Content {
  // The width starts at 0 and is fitted to the children, so they follow each other whatever the
  // length of a name. `node` is spread last, so a caller can replace size and anchor: with `[1,
  // 0.5]` the line ends at its position instead of starting there.
  return (
    <node size={[0, 48]} anchor={[0, 0.5]} {...node}>
      <Layout gapX={gap} fitContent />
      {children}
    </node>
  );
}

/** The top of a card: who the player is, his likes and his partner. */
export function ProfileHead(): Content {
  // Edit and report share this spot, so just one of them should be visible at a time; each has its
  // own `ref` for that.
  const corner = { x: 312, y: 68 };
  // A tap on the large avatar previews it, whereas the partner's avatar gets `click={null}` and
  // leaves the tap to the button on the `lover` node, which opens the lovers' home. The ring and
  // its placeholder lie at the same place, one to be shown instead of the other.
  return (
    <Picture name="head" frame="MainAb|Texture/Profile/banner">
      <Widget top={2} />
      <Avatar size={144} x={-258} y={14} avatar={facts.avatar} click={facts.previewAvatar} />
      <PictureButton
        name="like"
        frame="Common|Texture/pill_cream"
        sliced
        size={[132, 48]}
        x={-258}
        y={-76}
        click={info.onLike}
      >
        <Picture name="thumb" size={[44, 44]} x={-36} y={4} sprite={info.thumb} />
        <Text bold fontSize={26} size={[68, 34]} x={20} label={info.likeCount} />
      </PictureButton>
      <Line name="name" x={-160} y={62}>
        <Text bold fontSize={34} label={facts.nickname} />
        <Picture name="sex" size={[36, 36]} sprite={facts.sex} />
        <VipBadge badge={facts.badge} />
      </Line>
      <Line name="standing" x={-160} y={2}>
        <Picture frame="MainAb|Texture/Profile/level" sliced size={[92, 40]}>
          <Text bold color={0xffffff} fontSize={24} size={[76, 32]} label={facts.level} />
        </Picture>
        <Picture name="charmLevel" size={[46, 43]} sprite={facts.charmLevel} />
        <Text bold fontSize={26} color={ROSE} label={facts.charm} />
        <HelpButton name="charmHelp" mark={40} size={[56, 72]} click={facts.onOpenCharmExplain} />
      </Line>
      <Line name="location" x={-160} y={-56} gap={4}>
        <Picture frame="MainAb|Texture/Profile/place" />
        <Text fontSize={24} color={FAINT} align="left" size={[300, 34]} label={facts.location} />
      </Line>
      <PictureButton
        ref={info.editButton}
        name="edit"
        frame="MainAb|Texture/Profile/edit"
        click={info.onOpenEdit}
        {...corner}
      />
      <PictureButton
        ref={info.reportButton}
        name="report"
        frame="MainAb|Texture/Profile/more"
        click={info.onOpenReport}
        {...corner}
      />
      <node name="lover" size={[170, 96]} x={256} y={-46}>
        <ProfileLover ref={info.lover} />
        <Button click={lover.onOpenLoverHome} />
        <Avatar size={76} x={-42} y={-4} avatar={lover.mate} click={null} />
        <Picture frame="MainAb|Texture/Profile/nest" x={34}>
          {/* A ring takes only the middle of its animation. */}
          <node ref={lover.ring} name="ring" size={[75, 75]} y={3} />
          <Picture ref={lover.placeholder} name="noRing" frame="MainAb|Texture/Profile/no_ring" y={3} />
        </Picture>
      </node>
    </Picture>
  );
}
