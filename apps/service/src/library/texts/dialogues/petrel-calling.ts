import type { WrittenText } from "../written-text";

export const petrelCalling: WrittenText = {
  id: "petrel-calling",
  name: "Petrel calling",
  level: "numbers",
  bodies: {
    en: `
      03:10 PETREL: Pan-pan, pan-pan, pan-pan. All stations, this is yacht Petrel. My
      position is 49 degrees 24 minutes north, 6 degrees 41 minutes west. I have lost my
      rudder. One person on board. Over.

      03:11 CARROW: Petrel, this is Carrow Coastguard. Received: 49 24 north, 6 41 west, no
      rudder, 1 person. Are you taking in water? Over.

      03:12 PETREL: A little. I pump for 5 minutes in every 20. Wind is south-west, force 7.
      Over.

      03:14 CARROW: Lifeboat is launching now. She has 46 miles to run and makes 23 knots.
      Call it 2 hours. I want to hear from you every 15 minutes. Over.

      03:30 PETREL: Carrow, Petrel. Still here. Barometer 994. Over.

      03:45 PETREL: Still here. 993. Over.

      04:00 PETREL: Still here.

      04:16 CARROW: Petrel, Carrow. You are 1 minute late. Over.

      04:17 PETREL: Sorry. I shut my eyes. I have been awake for 31 hours. Over.

      04:18 CARROW: Then we'll make it every 5. Tell me what you had for breakfast on the
      day you left. Over.

      04:19 PETREL: 2 eggs. No, 3. My daughter couldn't finish hers. Over.

      04:20 CARROW: How old is she? Over.

      04:21 PETREL: She'll be 7 on the 19th. Over.

      04:25 CARROW: That's in 4 days. What does she want? Over.

      05:09 PETREL: Carrow, I see a light. Bearing about 040. Over.

      05:10 CARROW: That's them. Fire 1 red flare, please. Over.

      05:31 LIFEBOAT: Carrow, we have a line on her. 1 person, cold, talking about a
      bicycle. Over.

      05:32 CARROW: Size 20 wheels, red, with a bell. I have it all written down. Carrow
      out.
    `,
  },
};
