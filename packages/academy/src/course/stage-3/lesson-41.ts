import type { WrittenLesson } from "../course-types";

export const lesson41: WrittenLesson = {
  title: "Two letters, one movement",
  kind: "bigram",
  skills: ["home_row"],
  passWpm: 32,
  screens: [
    {
      kind: "warmup",
      label: "A hen, at talking pace",
      note: "So far every letter had its finger. Speed comes when fingers learn pairs: T and H stop being two keys and become one movement. Start at a pace at which you could hold a conversation, and notice which pairs already run by themselves.",
      body: [
        "The hen is on the roof of the shed again.",
        "She went up by the ladder, as far as we can tell.",
        "Nobody has told her that she is a hen.",
      ],
    },
    {
      kind: "ngram",
      label: "Pairs that change hands",
      note: "In each of these pairs one hand strikes while the other is already on its way, which makes them your quickest. The pair comes twice on its own, then at work in words. Keep it just as tight inside the long ones.",
      deck: ["th", "he", "an", "nd", "en", "is", "or", "ha", "le", "ti"],
      body: [
        "th th thin bath moth north cloth",
        "he he hem shed ache wheat cheese",
        "an an any plan swan orange banana",
        "nd nd end wind pond under window",
        "en en ten open seven kitchen pencil",
        "is is wish list island raisin biscuit",
        "or or fork story corner forest morning",
        "ha ha hat half shape charm perhaps",
        "le le lemon table apple sleeve uncle",
        "ti ti tin tiger ticket motion patient",
      ],
    },
    {
      kind: "words",
      label: "Left, right, left, right",
      note: "No hand strikes twice running inside any of these words. They should feel like walking. If one of them limps, type it slowly three times after the run and see which finger is late.",
      body: [
        "the ancient bicycle and the giant snake",
        "a formal visit to the island chapel",
        "the rich widow and the cork panel",
        "eight sick fish make the title",
        "half the city also works with clay",
        "when they laid down their right rifle",
        "the visitor kept an ancient duck",
      ],
    },
    {
      kind: "timed",
      label: "Why a lake wears a lid",
      note: "One run, start to finish, no faster than the pairs allow. Each line ends with Enter: strike it with the little finger and go straight on, as if it were a space.",
      body: [
        "Most things shrink as they freeze, and then they sink. Water does the",
        "opposite. It swells a little, and so the ice stays on top of the lake",
        "like a lid on a pan. Under the lid the water is cold but wet, and the",
        "fish wait there for the spring. If ice sank, the lake would fill with",
        "it from the bottom up, and the fish would have nowhere left to wait.",
      ],
    },
  ],
};
