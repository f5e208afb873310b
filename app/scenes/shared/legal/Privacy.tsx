import { contacts } from "@/core/config/contacts";
import { B, Header, Li, Link, P, Title } from "./LegalText";

/** Words that lead to a list, and the list. */
const List = ({ lead, items }: { lead: string; items: readonly string[] }) => (
  <>
    <P isNonBottomSpacing>{lead}</P>
    {items.map((item, index) => (
      <Li key={item}>
        ({String.fromCharCode("a".charCodeAt(0) + index)}) {item}
      </Li>
    ))}
    <P />
  </>
);

const Paragraphs = ({ texts }: { texts: readonly string[] }) =>
  texts.map((text) => <P key={text}>{text}</P>);

const BROWSERS = {
  Chrome: "https://support.google.com/chrome/answer/95647",
  Edge: "https://support.microsoft.com/microsoft-edge",
  Firefox:
    "https://support.mozilla.org/kb/cookies-information-that-websites-store-on-your-computer",
  "Internet Explorer": "https://support.microsoft.com/windows/internet-explorer-help",
  Opera: "https://help.opera.com/latest/web-preferences/",
  Safari: "https://support.apple.com/guide/safari/manage-cookies-sfri11471/mac",
};

const Introduction = () => (
  <>
    <Header>1. Introduction</Header>
    <Paragraphs
      texts={[
        "1.1 This policy says what the operator of Qolvera (“we”) does with the data of those who learn with it.",
        "1.2 We collect what the service needs, and nothing for sale.",
        "1.3 In the settings you decide whether we remind you and write to you.",
        "1.4 “Personal data” is whatever says something about you.",
      ]}
    />
    <P>
      1.5 Videos are played by YouTube, whose operator has a policy of its own:{" "}
      <Link url="https://policies.google.com/privacy" />
    </P>
    <Header>2. Credit</Header>
    <P>
      2.1 This text is a short draft in plain words. Who wants to know more about the rules behind
      it finds them at <Link url="https://commission.europa.eu/law/law-topic/data-protection_en" />{" "}
      and <Link url="https://www.edpb.europa.eu" />.
    </P>
  </>
);

const Use = () => (
  <>
    <Header>3. How we use your personal data</Header>
    <List
      lead="3.1 In this section we say:"
      items={["which data we use;", "what we use it for;", "what allows us to do so."]}
    />
    <Paragraphs
      texts={[
        "3.2 Account data is your email address, your name and your password, which we keep unreadable.",
        "3.3 We use it to let you in and to keep your progress on all your devices.",
        "3.4 Learning data is what you watched, which words you know and how you answered.",
        "3.5 We use it to choose what you practise next.",
        "3.6 Answers of the sign-up, such as your age group, help us to know whom we build for.",
        "3.7 Device data is the kind of your device, its system and the version of the application.",
        "3.8 We use it to find faults.",
        "3.9 Usage data is which pages are opened. We use it to see what helps learners.",
        "3.10 Messages that you send us are kept until your question is answered.",
        "3.11 What you say in speaking questions is turned into text by your device’s own service.",
      ]}
    />
    <P>
      3.12 Where advertisements are measured, you can opt out here:{" "}
      <Link url="https://optout.aboutads.info" />
    </P>
    <Paragraphs
      texts={[
        "3.13 All this is allowed because the service can’t be given without it, or because you agreed.",
        "3.14 You can take back what you agreed to at any time.",
        "3.15 We also keep data where a law tells us to.",
      ]}
    />
  </>
);

const Sharing = () => (
  <>
    <Header>4. Providing your personal data to others</Header>
    <Paragraphs
      texts={[
        "4.1 Companies that run servers, emails and notifications for us get what they need for it.",
        "4.2 They may use it for nothing else.",
        "4.3 Authorities get data only where a law obliges us.",
      ]}
    />
    <Header>5. International transfers of your personal data</Header>
    <Paragraphs
      texts={[
        "5.1 Some of these companies work in other countries than yours.",
        "5.2 We choose those that protect your data as well as your own country demands.",
        "5.3 Ask us for the list of countries whenever you like.",
      ]}
    />
    <Header>6. Retaining and deleting personal data</Header>
    <Paragraphs
      texts={[
        "6.1 We keep data no longer than we need it.",
        "6.2 When you delete your account, your learning data goes with it.",
      ]}
    />
    <List
      lead="6.3 After that we keep only:"
      items={["records that tax laws demand, for as long as they demand them."]}
    />
    <P>6.4 Copies for emergencies are overwritten within three months.</P>
    <Header>7. Amendments</Header>
    <Paragraphs
      texts={[
        "7.1 We may change this policy and then publish it here.",
        "7.2 Of greater changes we tell you in the application or by email.",
      ]}
    />
  </>
);

const Rights = () => (
  <>
    <Header>8. Your rights</Header>
    <P>8.1 Your data is yours. This is what you may ask of us.</P>
    <List
      lead="8.2 You have the right to:"
      items={[
        "see your data;",
        "have it corrected;",
        "have it deleted;",
        "limit what we do with it;",
        "object to what we do with it;",
        "take it along to another service;",
        "complain to an authority;",
        "take back what you agreed to.",
      ]}
    />
    <Paragraphs
      texts={[
        "8.3 The first copy of your data costs nothing.",
        "8.4 Wrong data we correct, and missing data we add.",
        "8.5 We delete data at once where no law keeps us from it.",
        "8.6 While a question about your data is open, we only store it.",
        "8.7 If you object to advertising, it ends.",
        "8.8 You get your data in a form that other programs can read.",
        "8.9 You may complain in the country where you live, where you work or where the fault happened.",
      ]}
    />
    <List
      lead="8.10 You use these rights:"
      items={["in the settings of the application;", "by writing to us."]}
    />
    <Paragraphs
      texts={[
        "8.11 We answer within a month.",
        "8.12 We may ask you to show that you are who you say.",
        "8.13 Nothing becomes worse for you because you use your rights.",
      ]}
    />
  </>
);

const Cookies = () => (
  <>
    <Header>9. About cookies</Header>
    <Paragraphs
      texts={[
        "9.1 A cookie is a small text that a website leaves in your browser.",
        "9.2 Some end with your visit, others stay until a set day.",
        "9.3 By itself a cookie doesn’t say who you are.",
      ]}
    />
    <Header>10. Cookies that we use</Header>
    <List
      lead="10.1 On our website we use cookies for:"
      items={[
        "signing in;",
        "knowing that you are signed in;",
        "your language and your settings;",
        "safety;",
        "advertisements of our own;",
        "counting visits;",
        "your choice about cookies.",
      ]}
    />
    <Header>11. Cookies used by our service providers</Header>
    <P>11.1 Companies that work for us may leave cookies, too.</P>
    <P>
      11.2 Visits are counted with a service that explains itself here:{" "}
      <Link url="https://policies.google.com/technologies/partner-sites" />
    </P>
    <P>
      11.3 Videos are embedded from YouTube: <Link url="https://www.youtube.com/t/terms" />,{" "}
      <Link url="https://policies.google.com/privacy" />,{" "}
      <Link url="https://policies.google.com/technologies/cookies" />
    </P>
    <List
      lead="11.4 Providers that work for us do this:"
      items={[
        "keep our servers;",
        "send emails;",
        "send notifications;",
        "play videos;",
        "count visits;",
        "recommend contents;",
        "collect crashes;",
        "collect reports of faults;",
        "measure advertisements.",
      ]}
    />
    <Header>12. Managing cookies</Header>
    <P isNonBottomSpacing>12.1 Every browser can refuse and delete cookies. This is how:</P>
    {Object.entries(BROWSERS).map(([name, url]) => (
      <Li key={name}>
        - <Link url={url} text={name} />
      </Li>
    ))}
    <P />
    <Paragraphs
      texts={[
        "12.2 Without any cookies many websites don’t work well.",
        "12.3 On ours you can’t sign in without them.",
      ]}
    />
  </>
);

const Contact = () => (
  <>
    <Header>13. Our details</Header>
    <Paragraphs
      texts={[
        "13.1 Qolvera is run by: [name of the operator].",
        "13.2 Registered at: [register and number].",
        "13.3 Our address: [postal address].",
      ]}
    />
    <List
      lead="13.4 You reach us:"
      items={["by post at this address;", `by email: ${contacts.supportEmail()}`]}
    />
    <Header>14. Data protection officer</Header>
    <P isNonBottomSpacing>14.1 Who watches over your data here:</P>
    <Li>[name of the officer]</Li>
    <Li>
      <Link url={`mailto:${contacts.supportEmail()}`} text={contacts.supportEmail()} />
    </Li>
    <Li>[postal address]</Li>
    <P />
    <Header>15. Disputes</Header>
    <P>
      Tell us first when something is wrong: most things can be settled by email. If not, the courts
      where the law gives you a choice are open to you.
    </P>
  </>
);

export const Privacy = () => (
  <>
    <Title>Privacy policy</Title>
    <P>
      <B>Draft.</B> Whoever runs this service replaces this text by their own before they publish
      the application.
    </P>
    <Introduction />
    <Use />
    <Sharing />
    <Rights />
    <Cookies />
    <Contact />
  </>
);
