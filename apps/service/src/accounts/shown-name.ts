import { UserName } from "@quillfield/validators/account";

/** What others see of a user whose name may be from before there was a rule for names. */
export const shownName = (name: string | undefined) => UserName.safeParse(name).data ?? "Player";
