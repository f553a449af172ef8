import type { WrittenText } from "../written-text";

export const elevenTickets: WrittenText = {
  id: "eleven-tickets",
  name: "Eleven tickets",
  level: "medium",
  bodies: {
    en: `
      I drove the last bus over the pass for sixteen winters, and I only once had to leave
      it there. The snow was up to the headlamps. The road crew had a hut four hundred
      metres further down, with a stove in it, and I had a rope.

      There were eleven passengers. I had sold eleven tickets, and I counted heads before I
      opened the door, as the rules say. I tied the rope round my waist and told the others
      to take hold of it and not let go for anything. Each of them got a number. When I
      called, they were to shout their numbers down the line, beginning with the one behind
      me. The last was a surveyor by the name of Haas, a tall, calm man. He was eleven.

      You couldn't see the person in front of you. Every fifty steps I stopped and called,
      and the numbers came out of the snow one after the other, deep ones, hoarse ones, a
      very high one at the end. Once the wind took the seven, and I waited until I had it. I
      remember being pleased with how well it went. When you count like that you listen for
      a gap, and there was no gap. One, two, three, and so on to twelve.

      In the hut I lit the stove and counted again. There were eleven, all grown up, all
      steaming. I asked who had the child with them. Nobody had a child with them. Haas
      looked at me and then at the door, and he said that he had thought it was the echo.

      He and I went back up with a lamp. We went as far as the bus, and round it, and
      inside, and we shouted until we were hoarse.

      I put it in my report, since you have to put everything. The company replied that I
      had miscounted, and that may be so. I drove that road for another nine years. Whenever
      I had to count people in the dark, I waited a little after the last number before I
      went on.
    `,
  },
};
