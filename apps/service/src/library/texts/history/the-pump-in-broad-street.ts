/*
 * Recounts how a London cholera outbreak was traced to a street pump, as an English text in a
 * typed constant. Its level is "numbers", and the body fits that: ages, distances, deaths and
 * dates appear as digits, where ordinary prose would spell many of them out.
 */
import type { WrittenText } from "../written-text";

/**
 * Keep quantities as digits when editing, including small ones such as "1 death". The figures also
 * carry the argument: 5 deaths among 535 inmates is fewer than 1 in 100, which is why the
 * workhouse with its own well counts as an exception. The widow far away is the opposite case, a
 * death outside the area that still leads back to the pump.
 */
export const thePumpInBroadStreet: WrittenText = {
  id: "the-pump-in-broad-street",
  name: "The pump in Broad Street",
  level: "numbers",
  bodies: {
    en: `
      On 31 August 1854, cholera broke out in Soho, in the middle of London. In 10 days it
      killed more than 500 people, most of them within 250 yards of each other. Doctors
      blamed bad air, and Soho had plenty of that.

      John Snow, a doctor of 41 who lived nearby, thought that it was in the water. He took
      a list of 83 deaths from the register, went from door to door, and asked where each of
      the dead had fetched their water. Nearly every answer led him to the pump in Broad
      Street.

      What convinced him was the exceptions. The workhouse round the corner had 535 inmates,
      and only 5 had died. It had its own well. At the brewery, a few steps from the pump,
      there were over 70 men and not 1 death. They were given beer, and never touched the
      water. And 4 miles away, in healthy Hampstead, a widow of 59 had died on 2 September,
      though she had not been near Soho for months. Snow went out there to ask. She had once
      lived in Broad Street, said her son, and had liked the taste of that water so much
      that she had a bottle brought to her by cart every day.

      On 7 September Snow took his figures to the parish. On the 8th, the handle of the pump
      was removed.

      The outbreak was already dying down by then, and few people were persuaded, least of
      all the curate, Henry Whitehead, aged 29. He knew the families in those streets and
      set out to prove the doctor wrong. He visited them again and again, for months. In the
      end he found a baby at number 40, right beside the pump, who had fallen ill before all
      the others. Her mother had emptied the washing water into a cesspool. When it was dug
      up, it was leaking, and it lay less than 3 feet from the well.

      Whitehead published what he had found, against himself. He kept a portrait of Snow in
      his study for the rest of his life.
    `,
  },
};
