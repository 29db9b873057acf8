import type { PictureName } from '../pictures/pictures.ts';

export type Line = {
  from: 'resident' | 'property_manager' | 'ai_agent';
  text?: string;
  pictures?: PictureName[];
  /** Reply chips. */
  options?: string[];
};

export type Dialogue = { title: string; lines: Line[] };

const me = (text: string, ...pictures: PictureName[]): Line => ({
  from: 'resident',
  text,
  pictures,
});
const office = (text: string, ...pictures: PictureName[]): Line => ({
  from: 'property_manager',
  text,
  pictures,
});
const concierge = (text: string, ...options: string[]): Line => ({
  from: 'ai_agent',
  text,
  ...(options.length > 0 && { options }),
});

const about = (title: string, ...lines: Line[]): Dialogue => ({ title, lines });

/** Newest first; the rest of a moving-in resident's inbox is `aboutTheBuilding`. */
export const aboutMovingIn: Dialogue[] = [
  about(
    'Picking up the keys',
    me('Hi! Where do I pick up the keys on move-in day?'),
    concierge(
      'Your keys will be at the leasing office, on the ground floor next to the mailboxes. It is open from 9 AM to 6 PM. Please bring a photo ID.',
    ),
    office(
      'Good morning! I have your envelope ready: two door keys, a mailbox key and a fob for the garage. Just ring the bell if I’m not at my desk.',
      'keys',
    ),
  ),
  about(
    'A look at your new living room',
    office(
      'The painters finished today, so here is a first look. The floors get one more polish.',
      'livingRoom',
    ),
  ),
  about(
    'Proof of renters insurance',
    me('Do I need the insurance before I get the keys?'),
    concierge(
      'Yes, your lease asks for renters insurance that starts on or before your move-in date. You can buy a policy or add your own in the move-in tasks.',
    ),
  ),
  about(
    'Setting up electricity',
    me('Which company do I call for electricity?'),
    concierge(
      'Cascade Electric serves the building. Ask for service to start on your move-in date, then add the account number to your move-in tasks.',
    ),
    me('Done, it took five minutes.'),
  ),
  about(
    'Signing the lease together',
    me('My roommate is traveling this week. Can she sign later?'),
    office('Of course. The lease waits for both signatures, and she can sign from her phone.'),
  ),
  about(
    'Reserving the elevator',
    me('Can I reserve the elevator for the movers? They arrive at 10.'),
    concierge(
      'Yes. The elevator can be reserved for up to three hours. Which time suits you best?',
      '9 AM to noon',
      'Noon to 3 PM',
      '3 PM to 6 PM',
    ),
  ),
  about(
    'Where the truck can park',
    me('Is there a loading zone for a 20-foot truck?'),
    office('Yes, for three hours, right in front of this door.'),
    office('', 'courtyard'),
  ),
  about(
    'First month’s rent',
    me('Is the first month prorated?'),
    concierge('It is. You pay only for the days from your move-in date to the end of the month.'),
  ),
  about(
    'Welcome to the building',
    office(
      'Welcome! I’m Renata, your property manager. Write to me here whenever something comes up, before or after you move in.',
      'courtyard',
    ),
    me('Thank you, Renata! Looking forward to it.'),
  ),
];

/** Newest first; the rest of the inbox of a resident who lives here is `aboutTheBuilding`. */
export const aboutLivingHere: Dialogue[] = [
  about(
    'Kitchen faucet drips',
    me('The pipe under the kitchen sink has started to drip. I put a bucket under it.', 'sink'),
    concierge('Thank you for the picture. It looks like a worn seal. Is water reaching the floor?'),
    me('No, the bucket catches it.'),
    office('Marcus can come tomorrow between 9 and 11. Does that work for you?'),
  ),
  about(
    'The new thermostat',
    office(
      'We replaced the thermostat while you were out. Hold the dial to change the schedule.',
      'thermostat',
    ),
  ),
  about(
    'Heating on the weekend',
    me('The radiator in the bedroom stays cold.'),
    concierge('Please open its valve fully and wait ten minutes. Does it get warm?'),
    me('Yes! That was it.'),
  ),
  about(
    'A neighbor’s party',
    me('It was quite loud upstairs until 2 AM last night.'),
    office('I’m sorry about that. I have spoken to them, and it won’t happen again.'),
  ),
  about(
    'Renewing the lease',
    me('When will I hear about the renewal?'),
    concierge(
      'Renewal offers go out 90 days before a lease ends. Would you like a reminder?',
      'Yes, remind me',
      'No, thanks',
    ),
  ),
  about(
    'Autopay date',
    me('Can I move autopay to the 3rd?'),
    concierge('You can. Rent is due on the 1st, with no late fee until the 5th.'),
  ),
  about(
    'Smoke alarm inspection',
    office('We test the smoke alarms on Thursday between 10 and 2. You don’t need to be home.'),
    me('Thanks for letting me know.'),
  ),
  about(
    'Adding a roommate',
    me('My partner would like to move in. What do we need?'),
    office('How nice! He fills in a short application, then we add him to the lease.'),
  ),
  about(
    'Window screen',
    me('The screen in the living room has a tear.', 'livingRoom'),
    office('I ordered a new one. It should be here next week.'),
  ),
];

export const everydayQuestions = about(
  'Everyday questions',
  ...[
    [
      'What’s the Wi-Fi in the lobby called?',
      'It is “Lobby Guest”. The password is on the screen by the elevators.',
    ],
    ['When is trash picked up?', 'On Tuesdays and Fridays, early in the morning.'],
    ['And recycling?', 'Every Wednesday. Please flatten boxes so that the lid closes.'],
    ['Where do I leave old batteries?', 'There is a small box for them in the mail room.'],
    ['Does the gym open before work?', 'Yes, at 5 AM. It closes at 11 PM.'],
    ['Do I need my fob for it?', 'You do. The same fob also opens the roof terrace.'],
    ['Can friends come to the terrace?', 'Up to four guests at a time are welcome.'],
    ['Is there a grill?', 'There are two. Please cover them again once they are cold.'],
    [
      'What size are the air filters?',
      'They are 16 × 20 × 1 inches. We change them every three months.',
    ],
    ['Which bulbs fit the bathroom light?', 'Standard E26 bulbs, up to 60 watts.'],
    [
      'How do I reset the garbage disposal?',
      'Press the red button on its underside, then run cold water.',
    ],
    ['That worked!', 'Glad to hear it. Anything else that I can look up?'],
    ['How wide is the bedroom window?', 'It is 58 inches wide and 46 inches high.'],
    [
      'Can I hang a shelf on that wall?',
      'Yes. Please use anchors for drywall and stay away from the outlets.',
    ],
    ['Could I paint it?', 'You can, with approval. It has to be white again when you leave.'],
    [
      'Where can I lock my bike?',
      'In the bike room behind the garage. Tags are free at the office.',
    ],
    ['Is there a pump?', 'Yes, next to the door, with a few basic tools.'],
    ['When are quiet hours?', 'From 10 PM to 7 AM, and until 9 AM on weekends.'],
    ['Where do visitors park?', 'In spots 40 to 48, for up to 24 hours.'],
    [
      'What if they stay longer?',
      'I can issue a pass for a whole weekend. Just tell me the license plate.',
    ],
    [
      'Is there a charger for electric cars?',
      'There are four, on level 1. They take any bank card.',
    ],
    ['How do I get parcels that don’t fit a locker?', 'The office keeps them until 6 PM.'],
    ['Can someone else pick one up?', 'Yes, with your name and the code from the message.'],
    ['Is the tap water hard here?', 'No, it is quite soft. Kettles stay clean for months.'],
    [
      'Who do I call at night if there is a leak?',
      'The emergency line, day and night: (503) 555-0100.',
    ],
    [
      'Where is the water valve?',
      'Under the kitchen sink, on the left. Turn it clockwise to close it.',
    ],
    ['Are there storage lockers?', 'A few, on level 2, for $35 a month. Two are free right now.'],
    ['How big are they?', 'They are 4 by 6 feet, with a shelf at the back.'],
    [
      'Is there a good bakery nearby?',
      'Neighbors like the one on the corner of 24th. It opens at 7.',
    ],
    ['Perfect. Thanks for all the answers!', 'You’re very welcome. I’m here whenever you need me.'],
  ].flatMap(([question = '', answer = '']) => [me(question), concierge(answer)]),
);

export const aboutTheBuilding: Dialogue[] = [
  about(
    'Package in the mail room',
    office('A large parcel came for you. It’s on the shelf behind the lockers.', 'parcels'),
    me('Thank you, I’ll get it tonight.'),
  ),
  about(
    'Garage spot',
    me('Which parking spot is mine?'),
    concierge('Yours is number 27 on level 1, close to the elevator.'),
  ),
  about(
    'Bringing a dog',
    me('We are thinking about adopting a dog. Is that all right?', 'dog'),
    office('He’s adorable! Up to two pets are fine. I’ll send you the short pet form.'),
  ),
  about(
    'Laundry room',
    me('How do I pay for the washing machines?'),
    concierge('With the card reader on the wall, or with coins. A wash costs $1.75.'),
  ),
  about(
    'Internet providers',
    me('Which internet providers can I choose from?'),
    concierge('The building has fiber from Northlight and cable from Wavelink.'),
  ),
  about(
    'Summer evening in the courtyard',
    office(
      'Neighbors are meeting in the courtyard on Friday at 6. Come by and say hello!',
      'courtyard',
    ),
    me('Sounds lovely, I’ll bring lemonade.'),
  ),
  about('Mailbox label', me('Could you add my name to the mailbox?'), office('It’s there now.')),
  about(
    'Elevator maintenance',
    office(
      'The elevator is serviced on Monday from 9 to 11. The stairs are on both ends of the hall.',
    ),
    me('Good to know!'),
  ),
  about(
    'Balcony plants',
    me('May I hang planters on the railing?'),
    concierge('Yes, on the inner side, so that nothing can fall.'),
  ),
  about(
    'Copy of the lease',
    me('Where can I find a copy of my lease?'),
    concierge('It is in your documents, together with the house rules.'),
  ),
  about(
    'Window cleaning',
    office('The windows are cleaned from outside next Tuesday. You may want to close the blinds.'),
    me('Will do.'),
  ),
  about(
    'Spare key',
    me('How much is a spare key?', 'keys'),
    office('The first one is free. I can have it ready tomorrow.'),
  ),
  about(
    'Street repairs',
    office('The city repaves our street this week, so the garage is reached from the alley.'),
    me('Thanks for the warning.'),
  ),
  about(
    'Yoga in the common room',
    me('Is the common room free on Sunday mornings?'),
    concierge('It is free from 8 to 11. I have put your name down.'),
  ),
  about(
    'Updating my phone number',
    me('I have a new phone number. Do you need it?'),
    concierge('Yes, please. You can change it in your account, and we’ll use it from then on.'),
  ),
];
