import type { WrittenLesson } from "../course-types";

export const lesson39: WrittenLesson = {
  title: "Letters that get answered",
  kind: "applied",
  skills: ["home_row"],
  passWpm: 30,
  screens: [
    {
      kind: "warmup",
      label: "Phrases you'll type for years",
      note: "Real writing mixes everything: names, figures, signs, set phrases. The phrases come first, as you'll type them so often that they're worth having in the fingers whole.",
      body: [
        "Thank you for your email. Sorry for the late reply.",
        "Please find attached the minutes of Monday's meeting.",
        "Could we speak on Thursday? Any time after ten suits me.",
        "Kind regards, Best wishes, Many thanks, Yours sincerely,",
      ],
    },
    {
      kind: "prose",
      label: "The boiler",
      note: "Two lines of address, then plain writing. Take the address slowly: a slip in a sentence gets forgiven, a slip in an address doesn't arrive.",
      body: [
        "To: office@example.com",
        "Subject: Boiler in Flat 12b",
        "Dear Ms Okafor,",
        "The boiler has stopped again. It shows the code E-09, hums",
        "for a minute and gives up. There's no hot water, and next",
        "door's shower has begun to sing. Could somebody come before",
        "Friday? I'm at home after 4 pm.",
        "Kind regards,",
        "Tomasz Zielinski",
      ],
    },
    {
      kind: "blend",
      label: "The engineer's job sheet",
      note: "The slowest text of the stage, as figures and signs turn up everywhere. Type it like the list it is, item by item, and make up time on the plain words.",
      body: [
        "Job #2071, Flat 12b, Thursday at 18:30",
        "Problem: no hot water; the shower next door sings",
        "One new valve (3/4 inch): $38.60",
        "Labour, 1.5 hours @ $44: $66.00",
        "Total with 20% tax: $125.52",
        "Ring before you come, and ask for Tomasz",
      ],
    },
    {
      kind: "timed",
      label: "The office replies",
      note: "By now most of the odd characters should feel like part of the sentence. Where one still stops you, you know which lesson it came from.",
      body: [
        "To: t.zielinski@example.com",
        "Subject: RE: Boiler in Flat 12b",
        "Dear Mr Zielinski,",
        "Our engineer will come on Thursday at 18:30 with a new valve.",
        'The code E-09 means "no water", so please look under the sink',
        "first: is the tap there open? If it's closed, open it, wait",
        "10 minutes and try again. If that helps, tell us, and we'll",
        "cancel the visit. The singing shower is on our list as well.",
        "Kind regards,",
        "Ada Okafor",
      ],
    },
  ],
};
