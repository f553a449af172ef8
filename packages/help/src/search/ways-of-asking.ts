/**
 * What people say when they need a page, in the words that its text doesn't use: by page, and a line
 * for each thing that it answers. To teach the search a word, add it where it belongs.
 */
export const WAYS_OF_ASKING: Readonly<Record<string, string>> = {
  "choose-a-theme": `
    dark mode, night mode, dark theme, dark side, make it black, turn the lights off, evening
    light mode, day mode, white theme, bright mode, go back to white, turn dark mode off
    change colours, colour scheme, palette, skin, wallpaper, background colour, accent, tint, paint
    blue, green, red, pink, purple, yellow, orange, brown, gold, grey, sepia, colourful, rainbow
    too bright, less bright, dim, glare, blinding, hurts my eyes, eye strain, tired eyes, headache
    too dark, can't read anything, hard to see, low contrast, colour blind, poor eyesight, vision
    the app is ugly, boring, looks old, nicer, prettier, cool, style, customise, personalise, mood
    follow the system, automatic dark mode, same as windows, match my mac, sunset, turns dark by itself
    the colours changed by themselves, theme on my other computer, reset the theme, default look
    letters and background, text colour, readable, hard to tell apart, picture behind
    christmas, halloween, new themes, make my own theme, download a theme, more themes
    text too pale, faint, sun on the screen, outside, sunlight, brightness, warm colours, tone, shade, invert
    choose a different theme, where do I find the themes, theme missing, doesn't stay, goes back, keeps changing, wrong colours
    contrast is bad, letters, text, tests with a dark page, school computer, all screens, buttons, next theme`,

  "create-a-league": `
    create a league, found, start, set up, make our own league, new group, club, team, private group
    invite people, add a member, get my friends in, recruit, colleagues, classmates, add someone
    leave a league, quit, exit the group, get out, resign, unsubscribe, I don't want to be in it
    kick someone out, remove a member, ban, block, throw out, exclude, get rid of a person
    rename my league, change its name, edit, title, logo, picture of the league
    delete my league, close, dissolve, disband, end the group
    points, how points work, earn points, collect, first place, second place, scoring, not getting points
    standings, table, ranking, position, who leads, ahead, behind me, overtook me, lost my place
    promotion, relegation, divisions, tiers, bronze, silver, gold, move up, moved down, demoted, rank up
    end of a league, season, month, when is it over, winner, champion, reset, prize
    where is my league, can't find the group, league disappeared, see the members, how many members
    compete every week, regular races, weekly race with work, tournament for our office, class contest
    green dot, who is online, active now, is my friend there, status
    league or race, what is a league for, races in a league, play in it, text, language, chat, talk to the others
    average speed of the group, best of the group, who is fastest, compare us, teacher, boss, whole class, colleagues
    zero points, not counting, missing points, race didn't count, why am I below, first in the league, list of races
    wrong name, typing mistake in the name, start a league, join one, several leagues, how do we play, use it at school, save
    person left, people gone, not enough players, results of the races, wrong points, same place, how many weeks, language
    kick a player, players, 50 members, pals, buddies, mates, coworkers, neighbours
    our table looks wrong, looks odd, not updated, wrong order, sorted by, average, last race is missing, old races`,

  "create-a-throwdown": `
    race my friends, play against, challenge, duel, battle, versus, vs, 1v1, head to head, compete, beat
    multiplayer, play together, two players, with my brother, sister, wife, kids, dad, class, family
    create a race, host, set up, organise, open a room, lobby, new match, make a game for us
    race strangers, random opponent, matchmaking, find players, bots, against the computer, alone, ai
    how many people, players, maximum, limit, bigger race, more than four, whole class, room is full
    where is the code, get a link, invite, send the invitation, share, ask somebody to race
    schedule, set a time, tonight, tomorrow, later, at 8 o'clock, plan, date, appointment, calendar
    choose the text, which text we race with, topic, own text, language of the race, longer race
    race type, timed, everyone finishes, open join, rules, how it ends, time limit, attempts, rounds
    begin the race, start button, ready, waiting for players, nobody joins, nobody comes, countdown
    cancel a race, delete, call off, remove, stop, abort, end it early, get rid of it
    notifications, notices, alerts, reminders, popups, pop ups, messages, pings, banners, bell, nagging
    turn off notifications, mute, silence, disable, stop sending, unsubscribe, leave me alone, do not disturb
    notifications don't arrive, not showing, missing, never told me, didn't remind me, missed the race
    race again, rematch, another round, same players, next race, race on a phone, from home, at school
    private race, password, spectators, watch a race, chat, talk, see how far the others are, online now
    more than one attempt, best try counts, who wins, fewer wpm but first, accuracy, score, ranking
    pick a funny text, quote, shorter race, three minutes, change the race, edit it, wrong time, postpone, repeat every week
    invite by email, message, whatsapp, discord, send it to my friend, friend needs the app, does my friend have to pay
    add more persons, add players, people missing, place left, second race, wrong text, different text, language, letters, numbers
    set it back, change after creating, error, create failed, race disappeared, empty list, read the rules, practise for a race
    messages from windows, on my mac, in the corner, while I work, in a meeting, on the lock screen, email reminders, sound of them`,

  "deep-link-did-not-open": `
    the browser opens and nothing happens, stuck, waiting for browser, loading forever, spinning, hangs
    doesn't come back to the app, not redirected, return, sent me to a website, stays on the web page
    signed in on the website, logged in online but not here, app didn't notice, app still asks, not recognised
    open quillfield button does nothing, popup, allow, wrong program opens, nothing opens, blocked
    sign in loop, over and over, again and again, keeps asking me, keeps opening, tabs, chrome, safari, firefox, edge
    code rejected, refused, invalid, wrong code, not accepted, expired, too late, timed out, old code
    where do I paste the code, enter the code, copy, authorization, verification, confirm, token, six digits
    login link doesn't work, link expired, dead link, link broken, email link, clicked the link
    error while signing in, login failed, can't get in, sign in problem, won't let me in, access denied
    other browser, default browser, private window, incognito, antivirus, firewall, school or work computer
    password is right but, blank page, white page, error page, back button, how do I get back, close the tab
    logged in but the app still waits, my code ran out, too slow, get a new code, send another, which browser, mail didn't come
    create an account and then nothing, first time, new user, email and password typed, wrong account, page not found, try again
    code has letters, six letters, numbers, where do I put it, field, box, button is grey, typed the code and nothing`,

  "earn-badges": `
    badges, awards, achievements, trophies, medals, stars, stickers, rewards, certificates, milestones
    get a badge, earn, win, unlock, collect, claim, how many are there, which badges, list, all of them
    what are they for, the point of badges, worth, what do I get, prize, use, meaning, rare
    didn't get the badge, missing, not unlocked, should have got it, deserve, late, locked, grey, greyed out
    lost my badges, badge disappeared, taken away, gone, badge from my other account
    share a badge, post, show off, brag, tell friends, social media, send, tweet
    facebook, instagram, twitter, x, linkedin, whatsapp, tiktok, discord, snapchat, story
    download a badge, picture, image, photo, png, save it, where did it go, print, wallpaper
    next badge, how far am I, progress, how much is left, close to
    speed badge, 100 wpm, accuracy badge, streak badge, race, league, game, competition, lesson, first badge
    on my phone, computer, where is the picture saved, other people see my badges, on my profile, friends
    badge not showing up, how long until it appears, next medal, hardest badge, gold badge, emblem, icon, symbol, crown, level up
    fast run but no badge, why no badge, wrong badge, old badges, same badge again, first badge, start collecting, best badge, levels
    typed well, finished a test, all lessons, practise, accuracy, speed, weeks in a row, change my badges, show others, hide
    why, how, rare, special, secret badges, hidden, blog, website, profile page, certificate
    badge on instagram, story size, picture format, computer, downloads folder, badge from a game, race or competition, old runs count`,

  "enter-a-competition": `
    enter, join, take part, sign up, register, participate, start an attempt, compete with everybody
    contest, tournament, championship, cup, event, weekly challenge, official, this week, current
    when does it start, when does it end, how long, deadline, closing time, next one, last day, finished, over
    how often, attempts, tries, goes, chances, another go, once more, again, twice, second time, limit, ran out
    rules, allowed, conditions, who can enter, age, cost
    win, prize, money, reward, gift, what does the winner get, who won, winners, first place
    score, how is it calculated, lower than my speed, formula, difficulty, multiplier, unfair, fewer wpm
    leaderboard, ranking, rank, top ten, top 100, hall of fame, high scores, list, place, position, standings
    fastest typist in the world, world record, best player, champion, who is number one, global, country
    I'm not on the leaderboard, not listed, my name is missing, can't see me, not ranked, no rank, empty
    result missing, not submitted, not counted, score lost, connection dropped, upload failed, didn't go through
    cheating, cheater, hacker, bot, fake score, report somebody, impossible speed, complain
    language of the competition, german, english, other passage, which text
    gave up, pressed escape, closed it by accident, attempt wasted, repeat the attempt
    low score, tiny, small, few points, 99 percent, accuracy, mistakes, why so little, improve my score, typed faster
    where are the results, score never showed up, didn't appear, table, update, wait, submitted late, offline
    how many people, against whom, friends, school, my place went down, dropped, beaten, overtaken, old competitions, past
    cheating in a race, cheats, copy and paste, autotype, fair, punish, ban
    best run isn't shown, old score stands there, didn't change, against everyone, compared with others, percentile, my country
    compete in spanish, french or another language, keyboard, practise first, read the text before, see the text, start typing
    who can beat me, whole world, people, players, person before me, private, hide my name, delete my score, profile, full
    best tries, first, last, better result, wrong result, old result, problem, error, stopped, phone rang, interrupted
    cut off during the competition, thrown out, crashed, computer froze, battery, stuck in the middle, lost my attempt, gone`,

  "follow-your-roadmap": `
    get a plan, training plan, programme, schedule, personal, made for me, four weeks, month, 30 days, routine
    assessment, first test, entry test, placement, measure, evaluate me, diagnose, repeat it, take it again, redo
    get better, get faster, improve, progress, boost, speed up, increase my speed, reach 80 wpm, goal, target
    daily drill, today's exercise, task, homework, workout, what do I do today, next drill, where is it, tomorrow
    drill locked, day won't open, blocked, can't continue, next day closed, failed, didn't reach the target
    missed a day, skipped, forgot, behind, catch up, holiday, vacation, ill, sick, break, weekend, away, pause
    too hard, too easy, difficult, change the level, lower the target, slower, boring, adjust
    start over, from zero, from the beginning, reset, restart, new plan, another plan, different, delete the plan
    finished the plan, after four weeks, what next, completed, last day, old plans, past
    change language, french, spanish, italian, german or english plan, wrong keyboard layout
    coach, ai, trainer, teacher, who writes the comments, talk to the coach, feedback, advice, tips
    several drills in one day, work ahead, do more, how long does a day take, minutes
    weak keys, mistakes I keep making, fix my errors, practise what I get wrong
    plan disappeared, my roadmap is gone
    greyed out, grey day, padlock, unlock, tick, check mark, pass a drill, retry a drill, which day am I on, week 2
    letters I mess up, slow keys, tough, struggle, can't do it, too fast for me, number of passages, text of the assessment
    how did it choose, based on what, whole plan, see all days, calendar, reminder, results of the plan
    plan thinks I'm a beginner, doesn't fit me, goal speed, change the goal, weekends, days off, tired, busy, no time
    focus, concentrate, schedule for me, personal trainer, personalised, recommended, suggest something, what next, routine
    how many days, weeks, which week, open the next day, first drill, drills missing, results, save, same drill again, too many
    people, friends, share my plan, school, kids, letters, numbers, texts, keys, wrong language, wrong answers, first questions
    stop the plan, leave it, stuck on a day, fast enough, accuracy too low, minutes, start again, play games instead
    exercises made for me, what to practise, measure me again, new assessment, too much per day, my programme is over`,

  "join-a-throwdown": `
    enter the race code, put in, type in the code, where does it go, my friend gave me a code, pin, room number
    invited, invitation, got a link, somebody sent me, accept, open the link, take part, get into the race
    code doesn't work, wrong, refused, invalid, not found, can't join, friend can't join, can't find me, no access
    race doesn't start, still waiting, lobby, when does it begin, host is away, everybody is there, nothing happens
    too late, began without me, missed the start, already started, over, closed, full, join late
    disconnected, thrown out, kicked out, lost connection, internet went off, froze, stuck, lag, crashed, dropped
    get back in, rejoin, reconnect, return to the race, continue
    leave the race, quit, exit, give up, stop in the middle, had to go, I'm done
    dnf, did not finish, results, who won, winner, ranking, placed, lost although I was faster, second
    keys don't work, can't type yet, countdown, go, false start, waiting for the others
    race a friend, play with others, on my phone, other computer, school, work, different account, profile
    chat, see the others, watch only, second attempt, try again, another go, my speed, accuracy, score, how the order is made
    the others are waiting, host left, who can start it, start button missing, ready but nothing begins
    game closed while racing, app closed, computer restarted, battery, power cut, come back, my result of the race, replay a race
    third although quickest, fastest but not first, place, who came first, best attempt, wrong winner, points, leaderboard
    choose a race, find a race, open races, which races are there, new race, add me, name shown to others, language, text
    wrong letter in the code, numbers, capital letters, email, page doesn't open, school network, error, problem, try again
    code has letters and numbers, six letters, three letters, where do I put it, which field, box`,

  "play-a-game": `
    games, fun, play something, entertainment, arcade, kids, children, son, daughter, bored
    which games, list, new games, best game, easiest, beginners, ghost, zombies, shooting, letters falling, space
    install, download, get, won't install, failed, error, takes forever, stuck, stops, slow download, not loading
    play offline, without internet, on a plane, train, no connection
    remove, uninstall, delete, disk space, storage, memory, full, gigabytes, how big
    pause, stop, leave, quit, exit, close the game, go on, continue, resume, escape
    music, soundtrack, song, turn it off, mute, silence, no sound, effects, too loud, volume
    game frozen, crashed, black screen, hangs, lags, doesn't react, doesn't start, broken, bug
    score, high score, record, rank, not saved, score missing, beat my score, level, lives
    does it count, streak, practice time, speed, average, badges
    numbers game, capitals, punctuation, accuracy game, speed game, update a game, new version
    game with friends, two players, language of the game, letters, keyboard, speed, wpm, mistakes, big window, fullscreen
    loading, spinner, circle, waiting, percent, try again, internet slow, computer too old, phone
    lost my score, start the game over, new round, instructions, rules, how do I play, which keys, controls
    make me faster, learn with games, educational, girl, boy, five year old, high level, bonus, unlock, coins, multiplayer, online game
    something for my 8 year old, choose a game, more games, different game, add games, same game again, end of the game, win, lose
    wrong keys, accuracy, slow, letters, words too fast, weeks, practise with games, school, friends, share my score, results
    fun way to practise, learn while playing, make typing fun, motivation, relax, break, challenge, mini game
    game on windows, mac or linux, keyboard layout in games, german, french, accents, settings of a game, difficulty`,

  "practice-from-the-library": `
    find a text, something to type, passages, stories, articles, books, poems, news, lyrics, material, content
    short texts, shorter, long, longer, filter, sort, search, length, size, category, topic, subject, browse
    science, history, sport, nature, letters, literature, business, medicine, law, technology
    easy, easier, simple, hard, harder, difficult, level, super hard, challenge, beginners
    language, german, french, spanish, italian, portuguese, english, foreign, another language, translate
    dutch, polish, russian, arabic, chinese, japanese, turkish, swedish, hindi
    language of the app, change the menus, app in my language, interface
    accents, accented letters, umlaut, ñ, é, ß, ç, tilde, special characters, dead key, altgr
    numbers, digits, figures, number row, numpad, keypad, ten key, symbols, signs, punctuation
    library is empty, no texts, not loading, texts gone, nothing there, offline
    type the same text again, last text, recent, go back to, bookmark, favourite, save for later
    texts for students, for my class, for school, kids
    type a book, chapter, novel, tale, fairy tale, speech, quote, lyrics, random text, add a text, own texts
    mark as read, done already, print a text, copy, sound, fast, accuracy, capitals, long words, code
    animals, food, travel, jokes, funny, music, film, health, cooking, politics, children's stories, interesting
    phone numbers, dates, prices, money, maths, calculator, spreadsheet, keys on the right side, brackets, at sign, hashtag, email addresses
    switch everything to german, app speaks english, words in my language, bilingual, learn a language
    numpad training, practise numbers, train figures, old texts, different texts, new texts, more texts, best texts, wrong language
    how many texts, number of words, minutes, time, finished, start, choose, print, people, famous, read, save a text, remove, hide
    speed, accuracy, results of a text, where did I stop, typing test in my language, keyboard for it, missing letters, key not there
    library on windows or mac, offline texts, download texts, on the train, plane, wifi, connection, server, error`,

  "read-your-dashboard": `
    my progress, statistics, stats, figures, overview, how am I doing, am I getting better, report, summary
    best speed, record, personal best, top speed, highest, fastest, pb
    streak, days in a row, chain, flame, fire, daily, consecutive, what counts, keep it, how it works
    streak lost, broken, reset, gone, zero, disappeared, although I practised, restore, get it back, freeze
    midnight, time zone, when does the day end, missed a day, longest streak
    average went down, speed dropped, slower than before, getting worse, decline, wrong figure, fell
    speed over time, graph, chart, curve, line, trend, week, month, history, compare with last week
    time typed, hours, minutes, how long have I practised, this week, total
    which keys are bad, letters I miss, worst, weakest, weak, problem keys, mistakes, get wrong, slow
    keyboard colours, heat map, heatmap, red keys, green, grey, yellow, what do they mean, legend
    fingers, which finger is slow, little finger, left hand, pinky
    home, start page, main screen, first page, what the numbers mean, wrong number, not updated, refresh
    faster yesterday, today slower, beat my record, accuracy went down, up, percent, months, year, since I started
    orange or blue keys, colour of a letter, keys marked, hands, finger, practise only these, train
    streak with games, lessons or races, one minute a day, sick, holiday, forgot, weekend, computer off
    which buttons do I hit wrong, all the time, always the same mistake, letters I confuse, most missed, problem letters, accuracy per key
    two months ago, long ago, all time, trend, since january, improvement, level, how good am I, rate me, is it worth it
    what do the colours on the keyboard mean, empty dashboard, nothing there, old results, first test, wrong time, reset my figures
    choose the days, months, save, share, print, friends, others, compare with people, fast, words, texts, tests, leave, start again
    squares, dots, boxes, per key, bright keys, dark keys, strong keys, good keys, best letters
    did I practise on monday, tuesday, wednesday, thursday, friday, saturday, sunday, this morning, calendar, active days`,

  "sign-in": `
    sign in, log in, login, log on, get in, enter my account, register, sign up, new account, join, google, apple
    log out, sign out, logout, log off, leave, switch user, another person uses this computer, shared computer
    forgot my password, reset, lost, change password, new password, don't remember, pin, hacked
    offline, without internet, no wifi, no connection, on a plane, airplane, train, network, what works, school blocks
    practised offline, is it saved, sent later, uploaded, lost, sync when I'm back online, connection lost
    privacy, what data, collect, gather, store, know about me, record, spy, watch, track, tracking, gdpr, personal information
    stop tracking, stop sending, opt out, withdraw, consent, revoke, analytics, telemetry, statistics, cookies, usage data
    who sees my results, can my boss, teacher, parents, others see what I type, keylogger, read, public, hide me
    safe, secure, sell my data, third parties, encrypted, trust, virus
    change my name, username, nickname, display name, profile picture, photo, avatar, edit profile, my details, birthday
    change my email, address, new mail, wrong email
    delete my account, close, remove, cancel, deactivate, erase everything, delete my data, leave forever
    download my data, export everything, backup, copy of my data, file
    free, price, cost, pay, subscription, premium, pro, trial, licence, refund, credit card, buy, upgrade
    ads, adverts, advertising, banners, sponsored, block, remove, hide, annoying, without ads
    phone, mobile, tablet, ipad, iphone, android, chromebook, web version, browser version
    update, new version, latest, upgrade, version number, install, reinstall, old version
    uninstall, remove the app, get rid of quillfield
    support, help, contact, email you, phone number, talk to a human, complain, report a bug, feedback, suggestion
    computer stolen, lost my laptop, sold my computer, sign out everywhere, other devices
    app doesn't start, won't open, crash, frozen, black screen, broken, problem
    per month, per year, money back, family plan, student discount, school licence, is it really free
    wrong name, real name, anonymous, see my name, married, spelt wrong, picture of me, change details, age
    sign in on two computers, other computer, second device, my results there, same account, new laptop, transfer
    languages, translate the app, features, what can't it do, requirements, windows, mac, linux, safe for children
    does the app start without an account, can't start the app, launch, opens and closes, restart, who do I call, it breaks, complaint
    can my teacher see my mistakes, can you see what I type, read my texts, is somebody watching, parents, children, employer
    play offline, type offline, travelling, at sea, mobile data, vpn, proxy, server down, is it down, maintenance
    create an account, first time, open an account, start, how do I begin, is it private, who can see my results, who can see my scores
    people, friends, person, public, boss, company, hide my scores, what I write, typed words, keys, safe at work, save, secret
    wrong account, other account, account missing, disappeared, locked, blocked, different email, email doesn't arrive, right password
    don't share my info, information, details, sell, give to others, advertisers, third party, keep it private`,

  "start-a-warm-up": `
    start a test, begin typing, typing test, speed test, quick test, practice, session, run, how fast am I
    1 minute, one minute, 30 seconds, two minutes, five minutes, ten minutes, length, duration, timer, clock
    number of words, word count, 25 words, 100 words, shorter, longer, no time limit, without a clock, unlimited
    my own text, custom, paste, copy, import, upload, write, add, book, essay, website, word document, homework
    saved texts, delete a text I pasted, edit, remove
    quotes, sentences, paragraph, capitals, capital letters, upper case, punctuation, commas, random words
    programming, coding, code, python, javascript, typescript, go, developer
    stop a test, pause, cancel, abort, quit, break, phone rang, interrupted, continue later, what happens
    restart, repeat, again, next test, same text, another text, redo
    stuck at the end of a line, enter, return, new line, arrow, doesn't go on
    wpm, words per minute, what does it mean, raw, net, gross, calculated, worked out, formula, cpm, characters
    accuracy, percent, low, correct mistakes, fixed, counts, errors, backspace, typos, precise
    consistency, even, steady, rhythm, percentage
    good speed, average, normal, how fast should I be, for my age, for a job, slow, fast enough, other people
    save results, pdf, print, export, download, report, paper, file, where is it saved, folder, excel, csv
    prove my speed, proof, show my teacher, boss, employer, job application, certificate, send, email, share
    results, after the test, graph, weakest keys, heatmap, pairs, mistakes, ai review, analysis, tips
    12 year old, child, kids, adult, beginner, professional, secretary, is 40 wpm good, am I slow, compared with others
    novel, chapter, story, song, poem, email, letter, notes, vocabulary, difficult words, medical, legal, german text
    closed by accident, lost my test, clicked away, clock keeps running, start late, wait, back to the menu, exit
    percentage, red letters, what is wrong, score, result too low, wpm too low, faster than it says, spaces
    copy of my results, for hr, human resources, cv, resume, interview, application, test centre, official, exam, signature
    different from other sites, another website says, compare with, wrong speed, honest, exact, how long is a word, space bar
    how fast am I, check my speed, measure, try, free typing, just type, without lessons, random, surprise me, warm up my fingers
    change to 2 mins, 30 secs, other time, set the time, choose the time, more words, fewer words, add words, level, difficult, easy
    average person, people, how fast is normal, world record, typist, friends, best, score, points, finger, hands, keyboard
    typing by myself, alone, offline, at school, class, computer, play, simple test, new test, start now, open a test, whole text
    which key stops the test, press what, how do I end it early, get out of the test, go back`,

  "switch-profile": `
    switch account, change profile, swap, other account, two accounts, personal, private, go back to my own
    work, company, business, office, employer, job, organisation, corporate, licence
    school, class, students, teacher, pupils, university, college, club, team, group account
    add people, invite members, staff, employees, enrol, join an organisation, create a company page, admin
    everything is gone, lost all my data, runs disappeared, progress missing, history empty, started at zero
    gone after changing account, reset, wiped, results vanished, where did my lessons go
    results mixed, separate work and home, move runs, merge, transfer, combine, wrong profile, copy
    switch failed, can't switch, doesn't change, organisation missing from the list
    family, several people, children, share the app, second user
    all my stuff, results, badges, streak, lessons, texts, plan, score, vanished, back again, find my old runs
    boss wants, whole team, one account for all, new job, left the company, leave the organisation, phone
    runs from work, private runs, where did they go, other profile, pupils, schoolwork, teacher account, two profiles, add a profile
    change jobs, new company, new school, person, people, same app, use it at work, use it at home, at the weekend, which profile am I in
    wrong results, different numbers, old tests, typing, save, remove a profile, delete the organisation, start again, change back`,

  "typing-settings": `
    keyboard layout, qwerty, azerty, qwertz, dvorak, colemak, workman, german keyboard, french, uk, us, language
    wrong letters, letters don't match, other characters, y and z swapped, keys mixed up, different keyboard
    sound of the keys, click, clicking, clack, noise, mechanical, typewriter, beep, pop, tapping, annoying
    turn the sound off, mute, silence, quiet, too loud, volume, louder, no sound, sound not working, headphones
    error sound, beeping, buzz, when I make a mistake
    bigger text, letters too small, font, size, enlarge, zoom, read, larger, smaller, glasses, spacing, lines
    caret, cursor, blinking, flashing, line, bar, block, underline, disappeared, can't see it, smooth, jumps
    backspace doesn't work, can't delete, can't go back, correct, fix a mistake, not allowed, erase, undo
    stops at a wrong letter, doesn't go on, stuck on an error, skip mistakes, keep typing, strict
    fullscreen, full screen, whole screen, distraction, focus, zen, hide the menu, window
    keyboard on the screen, show the keys, picture, virtual, display, hands, guide, see the keyboard, hide
    shortcuts, hotkeys, key combination, quick restart, tab, escape
    typing settings, typing options, typing preferences, configure, reset to default, where are the settings
    music off, game sound, background music, effects
    confidence mode, typos, extra letters, stop on error
    press a key, hit, each key, every letter, hate the sound, music while typing, other sound, sound when typing
    delete key, remove a letter, wrong letter, red, jump back, ctrl, whole word, arrows, enter, space, shift, caps lock
    thick, thin, wide, slow, fast, invisible, hide, colour of the cursor, where am I in the text, mouse pointer
    numbers, accents, special signs, mac keyboard, laptop, external, bluetooth, second keyboard, new keyboard
    change my keyboard, pick the keyboard, correct keyboard, new layout, other country, hardware, keys in another place, swiss, spanish, nordic
    next key, highlight, hint, letters too close together, space between letters, between lines, thin letters, bold, dyslexia, font type
    remove mistakes with delete, don't let me go on, force me to correct, allow mistakes, ignore errors, must fix, typed letter doesn't appear
    change the keyboard, add a keyboard, choose my keyboard, missing keys, right keys, results wrong because of the layout, best layout
    time, clock, hide the speed, show wpm while typing, colours of letters, read better, long lines, short lines, width, page
    save settings, same settings everywhere, start a new test quickly, stop a sound, people near me, office, school, kids, at night
    mouse, touchpad, wireless, keyboard not recognised, keys do nothing, sticky, double letters, key repeats`,

  "watch-a-replay": `
    see an old test, past runs, previous, earlier, history, yesterday, last week, find, list, scores, results
    watch again, replay, recording, video, play back, film, look at how I typed, see myself
    slow motion, slower, faster, speed of the replay, speed up, playback, too quick, pause, rewind, skip, loop
    find my mistakes, errors, next error, where did I go wrong, hesitate
    compare two runs, difference, side by side, before and after, progress, ghost, against myself
    replay missing, not there, can't load, won't play, no replays, empty, recording lost, error
    other computer, second computer, new laptop, sync, transfer, different numbers, not the same, device, moved
    delete a run, remove, clear history, erase a bad result, embarrassing
    sort, filter, by date, by speed, mode, search for a run
    results not saved, run missing, test doesn't appear, last test is gone
    send or share a replay, save as a video, export, print, pdf, friend's replay, somebody else's, race, game
    wpm at each moment, accuracy, score, best run, key by key, letters, keyboard, sound, text, which test was that
    slowmo, frame by frame, step by step, speed up or slow down the recording, look at my fingers, where I paused, playback speed
    clean up, hide old runs, how long are they kept, storage, how many, limit, oldest, first run ever
    where are my old tests, open an old test, find a session, remove a session from my history, practice runs, last run, first, best
    add a note, name a run, save, keep, how many days, school, level, lesson, game, race, people, others see my replays, share, start
    a test from monday, tuesday, wednesday, thursday, friday, saturday, sunday, this morning, last month, a year ago, long ago`,

  "work-through-the-academy": `
    learn to type, touch typing, from the start, beginner, never learned, new to this, teach me, tutorial, basics
    type with ten fingers, all fingers, two fingers, hunt and peck, blind, without looking, muscle memory
    which finger, finger placement, position, home row, where do my hands go, thumb, pinky, index, space bar, shift
    posture, sit, chair, desk, wrists hurt, pain, back, neck, shoulders, tired hands, cramp, ergonomic, carpal, rsi
    course, lessons, chapters, stages, how many, how long, theory, read, videos, units, modules
    lesson locked, next lesson closed, won't open, can't continue, stuck, padlock, didn't pass, failed, target
    accuracy short, speed short, not good enough, why did I fail
    skip lessons, jump ahead, too easy, know this already, test out, advanced, go straight to
    repeat a lesson, again, redo, go back, old lesson, restart the course
    quiz, questions, check, answers, failed the quiz, wrong answer, exam, retake
    how long does it take, weeks, months, minutes a day, how often, how much should I practise, until I'm fast
    print, chart, worksheet, map of the keys, poster, handout, paper, download, practice log
    certificate, diploma, proof, prove, finished the course
    continue where I stopped, resume, progress, which lesson am I on
    kids, school, class, teacher, old people, language of the course, german keyboard, numbers, symbols, capitals
    go to chapter 5, lesson 12, last lesson, peeking, looking down, eyes on the screen, speed in lessons, forget
    boring, fun, tips, advice, badge, mistakes, accuracy, too slow, fast typist already, bad habits, learn again
    I already type 70, start further on, level test, choose a stage, start from the beginning, first steps, which lesson should I take
    without looking at the keyboard, stop looking at my hands, cover the keys, correct technique, proper typing, ten finger system, f and j bumps
    how many chapters are left, still to do, percent done, lesson not accurate enough, too many mistakes, minimum speed
    start, open the academy, add lessons, change lesson, old lesson, next lesson, different order, wrong finger, right finger, letter
    average person, people, how fast, slow learner, weeks until, minutes, keyboard colours, keys to learn, number row, all letters
    results of a lesson, score, reset the lessons, delete my progress, missing lessons, disappeared, friends, phone, offline, print`,
};
