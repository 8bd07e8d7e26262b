/*
 * Lists and empties the player's mailbox and reports the unread count to the home page.
 */
import type { Additions } from "server/additions";
import type { Routes } from "server/feature";
import { pageOf } from "server/fields";
import { Mailboxes } from "./mailboxes";

export const routes: Routes = {
  "/mail/get_mail_list": ({ world, uid, fields }) => {
    const box = world.part(Mailboxes).of(uid);
    // A single mail is asked for by the conversation list, which reads none.
    if (fields.whole("limit") > 1) box.unread = 0;
    // The extra travels as JSON text, or as an empty string where a mail has none.
    return {
      mail_list: pageOf(box.mails, fields).map(({ id, title, content, pic = "", seconds, extra }) => ({
        ...{ id, title, content, pic },
        create_time: seconds,
        extra: extra ? JSON.stringify(extra) : "",
      })),
    };
  },

  "/mail/delete_mails": ({ world, uid }) => {
    // Mails that have not been listed yet survive this, as their count is still above 0.
    world.part(Mailboxes).empty(uid);
    return {};
  },
};

export const additions: Additions = {
  // This reads the count without clearing it.
  homeStatus: ({ world, uid }) => ({ unread_mail_num: world.part(Mailboxes).of(uid).unread }),
};
