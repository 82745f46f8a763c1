/*
 * Holds the English help texts as plain data, grouped by topic. Each topic has a title, a
 * description and its questions by id, and each question is a tuple whose order matters: question,
 * answer, then search words. faq.ts flattens this into entries when it loads, and the answers are
 * parsed later, when they are drawn. In an answer, a blank line starts a new block, "- " or "1. "
 * at the start of a line makes a list item, and a pair of double asterisks encloses bold.
 */
import type { FAQContent } from '#/features/settings/help/topics';

/**
 * Question ids are the same as in the French texts, and bet_5, bet_2 and soc_2 are also looked up
 * by name for the frequent questions, where a renamed id would drop out without an error.
 * Questions show in the order written here, while topics follow ICONES_SUJET. Search words are
 * split on a comma plus one space: "refund, undo" gives two, "refund,undo" would give one. The
 * stake in bet_1 uses non-breaking spaces, so the amount and ZUV stay on one line, and its search
 * words add a plain 1000.
 */
export const ENGLISH_FAQ: FAQContent = {
  getting_started: {
    title: 'Getting started',
    description: 'What Zebrolan is, and where to begin.',
    questions: {
      start_1: [
        'What is Zebrolan?',
        'A community where **members bet against each other** on real events: sport, culture, tech and more. You pick an outcome, someone takes the other side, and the result settles it.\n\nYou only ever bet ZUV, never real money.',
        'how it works, beginner',
      ],
      start_2: [
        'How do I make my first bet?',
        "1. Open an event from the home page.\n2. Pick your side.\n3. Set your stake and check the net winnings.\n4. Confirm.\n\nYou'll then find it in **My bets**, from your wallet.",
        'place, start',
      ],
      start_3: [
        'Can I take part without betting?',
        "Yes, with a **prediction**: you give your outcome on an event's page, with no ZUV involved. Your predictions make up your predictor score and your place on the leaderboard.",
        'free, predict',
      ],
    },
  },
  betting: {
    title: 'Bets and klashes',
    description: 'Betting, winning, cancelling, disputing.',
    questions: {
      bet_1: [
        "What's the smallest stake?",
        '**1\u202F000\u00A0ZUV** for a bet. A league can set its own range, and your limits always apply.\n\nIn the settings, **Default stake** sets the amount suggested for each new bet.',
        'amount, minimum, maximum, 1000',
      ],
      bet_2: [
        'How are my winnings worked out?',
        'Against an opponent, your two equal stakes make the **pot**. Whoever has the right outcome gets it, less the commission.\n\nIn the pool, those with the right outcome share the stakes, so winnings are only known at closing.\n\nCommission is only taken from a win. You see its rate before you confirm.',
        'odds, fee, payout, profit',
      ],
      bet_3: [
        'Can I cancel a bet?',
        "Yes, from **My bets**, while betting is open.\n\n- The part that's still waiting comes back in full.\n- A **penalty** is kept from the part already taken. It grows with time.\n\nYou see what you get back before you confirm. A klash take, an accepted challenge or a bet already in a group can't be cancelled.",
        'refund, undo',
      ],
      bet_4: [
        "What's a klash?",
        "A bet you post on **the wall**, with your side, your stake and a taunt if you like. Others take it, whole or in parts.\n\nIf you take it down, whatever wasn't taken comes back to you. Takes already made stay in play.",
        'offer, clash',
      ],
      bet_5: [
        'Why is my bet waiting?',
        'No one has taken the other side yet. Your stake is set aside and your bet is **waiting for an opponent**.\n\nIf no one comes before betting closes, it depends on what you chose when you bet: your stake joins the pool, or comes back in full.',
        'pending, stuck, matched',
      ],
      bet_6: [
        'The result looks wrong. What can I do?',
        "Open your bet and tap **Dispute the result**. It shows how long you have left.\n\nSay what's wrong, with a source if you have one: the team reads every dispute.",
        'mistake, complaint',
      ],
    },
  },
  cascade: {
    title: 'Opponents and the pool',
    description: 'What happens to your stake once you confirm.',
    questions: {
      cas_1: [
        'How is my opponent found?',
        "The app looks for stakes waiting on the other side. Yours can be matched **in several parts**, with several opponents. What's left waits for the next bettor.",
        'cascade, matching, partial',
      ],
      cas_2: [
        "What's the pool?",
        'It gathers the stakes left without an opponent when betting closes. Those with the right outcome share it.\n\nIn the settings, under **With no opponent**, you choose whether your stake:\n\n- always joins the pool\n- joins it only if the winnings reach your threshold\n- comes back to you in full',
        'common pot, refund',
      ],
      cas_3: [
        'What about three outcomes or more?',
        "Your stake goes into a **group** of bettors. Those with the right outcome share the group's stakes. Your possible winnings are set once the group is formed.",
        'lot, multiple',
      ],
    },
  },
  wallet: {
    title: 'ZUV and wallet',
    description: 'Your balance and its transactions.',
    questions: {
      wal_1: [
        'Can I buy or withdraw ZUV?',
        'No. ZUV are only used in Zebrolan, for bets and in the shop. You get some when you sign up, and win more with your bets.',
        'money, cash, deposit, pay, top up',
      ],
      wal_2: [
        'Why has my balance gone down?',
        "A stake leaves your balance as soon as you confirm it, even with no opponent. It then counts as **in play**, like your klashes.\n\nYour wallet's history shows every transaction.",
        'missing, charged',
      ],
      wal_3: [
        'Who can see my balance?',
        'Only you. To hide it on your own screen too, tap **the eye** next to the balance in your wallet.',
        'private, mask',
      ],
    },
  },
  social: {
    title: 'Friends, challenges and leagues',
    description: 'Finding your people and betting with them.',
    questions: {
      soc_1: [
        'How do I add a friend?',
        "In the **Social** tab, search for their username or scan the code on their player card. You're friends once they accept your request.\n\nYou can also **follow** someone, with no request.",
        'invite, contacts, qr, follower',
      ],
      soc_2: [
        'How do I challenge a friend?',
        "On an event with two outcomes, tap **Challenge**, then pick your friend, your side and the stake.\n\nIf they accept, you both bet the same amount and it's between the two of you. If they decline or it expires, it costs you nothing.",
        'duel, head-to-head',
      ],
      soc_3: [
        "What's a league?",
        "A circle of members with its own chat, bets and leaderboard. You join by invitation or with a code, or create your own.\n\nEach league decides what its members see of each other's bets.",
        'group, club',
      ],
      soc_4: [
        'Someone is bothering me. What can I do?',
        "From the menu on their profile:\n\n- **Block** stops them messaging or challenging you.\n- **Report** alerts the team.\n\nYou'll find blocked members in the settings, under **Privacy**.",
        'harassment, abuse, unblock',
      ],
    },
  },
  xp_levels: {
    title: 'XP, levels and tiers',
    description: 'How you progress.',
    questions: {
      xp_1: [
        'How do I earn XP?',
        'With your bets, **missions**, achievements, the daily reward and invited friends. XP raises your level. It never turns into ZUV.',
        'experience, referral',
      ],
      xp_2: [
        "Level or tier: what's the difference?",
        'Your **level** comes from XP. Your **tier** comes from your predictor score, so from your predictions: there are 17.',
        'rank, leaderboard, points',
      ],
    },
  },
  security: {
    title: 'Security',
    description: 'Keeping your account yours.',
    questions: {
      sec_1: [
        'What is two-factor authentication for?',
        'Each time you sign in, Zebrolan also asks for a code from your authenticator app.\n\nKeep your **backup codes** somewhere other than your phone: each stands in for that code once.',
        '2fa, two-step',
      ],
      sec_2: [
        'How does the app lock work?',
        'It asks for your fingerprint, face or screen lock when the app starts, and after the time away that you choose. It only applies to **this phone**.\n\nTurn it on in the settings, under **Security**.',
        'biometrics, pin',
      ],
      sec_3: [
        "I've lost my phone",
        '1. Sign in on another device.\n2. In **Security**, sign out the lost phone.\n3. Change your password, if you have one.',
        'stolen, hacked, session',
      ],
      sec_4: [
        "I've forgotten my password",
        'On the sign-in screen, ask for a **code by email**: it signs you in without a password.\n\nTo choose a new one, tap **Sign in with a password**, then **Forgot your password**.',
        'login, reset, forgot',
      ],
    },
  },
  account: {
    title: 'Account and limits',
    description: 'Your profile, your data, your breaks.',
    questions: {
      acc_1: [
        'How do I change my username or email?',
        'In the settings, open **Account**. After changing your username you have to wait before the next change: the page says how many days. An email change is confirmed with a code.',
        'name, address, edit',
      ],
      acc_2: [
        'How do I set a limit or take a break?',
        'In the settings, open **Limits and breaks**.\n\n- A lower limit applies at once, a higher one after a delay.\n- A **break** lasts 24 hours, 7 days or 30 days.\n- **Self-exclusion** lasts 6 months, a year or for good.\n\nNeither can be cut short. If betting is weighing on you, talk about it: our team is here.',
        'stop, addiction, responsible gambling',
      ],
      acc_3: [
        'How do I get my data?',
        'In **Account**, tap **Export my data**. You get a file to save or share.',
        'download, gdpr',
      ],
      acc_4: [
        'How do I delete my account?',
        "In **Account**, tap **Delete my account**. If bets in play stand in the way, the app tells you which.\n\nIt can't be undone, and your balance is lost.",
        'close, remove, erase',
      ],
    },
  },
};
