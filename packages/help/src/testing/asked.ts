/**
 * What people ask in their own words, a third of it with typing errors, by the pages that answer it.
 * It was written without a look at the help, and stays out of the search's words: to teach them
 * a question of this table would only hide what others ask in vain.
 */
export const ASKED: Readonly<Record<string, readonly string[]>> = {
  "choose-a-theme": ["dark mode"],
  "create-a-league": [
    "how do i move up a leage",
    "why did i drop down a level",
    "how to get more points",
  ],
  "create-a-throwdown": [
    "play against my freind",
    "race wont start everyone is waiting",
    "how many people can race at once",
    "stop the anoying reminders",
  ],
  "deep-link-did-not-open": ["signed in on web but app doesnt know"],
  "deep-link-did-not-open sign-in": ["cant log in browser keeps opening"],
  "earn-badges": ["how do i earn the medals", "post my badge on facebok"],
  "enter-a-competition": [
    "when does teh weekly contest end",
    "my name isnt on the ranking",
    "can i try the contest twice",
  ],
  "follow-your-roadmap": [
    "get faster in a month",
    "take the first test over again",
    "missed a day what now",
    "todays excercises where",
    "start the 4 weeks over",
  ],
  "join-a-throwdown": ["where do i put the code", "got kicked out in the middle of race"],
  "play-a-game": [
    "are there any typing gmaes",
    "game stuck downloading",
    "delete games to free up space",
  ],
  "practice-from-the-library": ["spanish texts to practice", "find something shorter to type"],
  "read-your-dashboard": [
    "colors on the keyboard picture",
    "lost my streak but i practiced",
    "what counts as a day in a row",
  ],
  "read-your-dashboard start-a-warm-up": ["which letters do i get wrong"],
  "sign-in": [
    "chnage my name and photo",
    "does it work without wifi",
    "practiced ofline will it save",
    "what do you collect about me",
    "stop sending my data",
  ],
  "start-a-warm-up": [
    "how do i strat a 1 minute test",
    "type my own stuff instead",
    "stop after 50 words not time",
    "how is wpm worked out",
    "what does consistency mean",
    "print my resluts",
    "send my teacher proof of my speed",
    "where did the pdf go",
  ],
  "start-a-warm-up work-through-the-academy": ["why is my acuracy so low"],
  "switch-profile": ["add my class to our school acount", "switch from work to my own account"],
  "typing-settings": [
    "keybord shows wrong letters",
    "turn off the clicking noise",
    "make the leters bigger",
    "change the blinking line thing",
  ],
  "watch-a-replay": [
    "watch my old test again",
    "where are my previuos scores",
    "replay too fast slow it down",
  ],
  "work-through-the-academy": [
    "learn to tpye from scratch",
    "wich finger goes on which key",
    "cant open next lesson",
    "redo the quizz",
    "skip the easy lessons",
    "how many questions right to pass",
  ],
};
