/*
 * Builds the privacy policy from fixed English texts, with one component for each group of
 * sections. Plain sentences go through `Paragraphs`, and lettered lists through `List`, while
 * paragraphs that contain links are written out as `P`. The section and paragraph numbers are part
 * of the texts, so nothing renumbers them when one is added, removed or moved. Only the support
 * email address comes from the configuration.
 */
import { contacts } from "@/core/config/contacts";
import { B, Header, Li, Link, P, Title } from "./LegalText";

/** A list and the sentence that introduces it. */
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

/**
 * Takes strings only, so a sentence with a link can't go through here. Each text is also its React
 * key, which means that the same text must not appear twice in one call.
 */
const Paragraphs = ({ texts }: { texts: readonly string[] }) =>
  texts.map((text) => <P key={text}>{text}</P>);

/**
 * The names serve as link texts and as keys of the list in section 12. `Object.entries` keeps the
 * order in which they are written here, so a new browser appears where it is inserted.
 */
const BROWSERS = {
  Chrome: "https://support.google.com/chrome/answer/95647",
  Edge: "https://support.microsoft.com/microsoft-edge",
  Firefox:
    "https://support.mozilla.org/kb/cookies-information-that-websites-store-on-your-computer",
  "Internet Explorer": "https://support.microsoft.com/windows/internet-explorer-help",
  Opera: "https://help.opera.com/latest/web-preferences/",
  Safari: "https://support.apple.com/guide/safari/manage-cookies-sfri11471/mac",
};

/**
 * The `{" "}` before a link is needed because JSX drops the whitespace at the end of a line.
 * Without it, the sentence and the URL would run together. The links here have no `text`, so
 * readers see the full address.
 */
const Introduction = () => (
  <>
    <Header>1. Introduction</Header>
    <Paragraphs
      texts={[
        "1.1 This policy explains what the operator of Qolvera (“we”) does with learners’ data.",
        "1.2 We collect only what the service needs, and we don’t sell it.",
        "1.3 In the settings you decide whether we send you reminders and emails.",
        "1.4 “Personal data” is any information about you.",
      ]}
    />
    <P>
      1.5 Videos are played by YouTube, whose operator has its own policy:{" "}
      <Link url="https://policies.google.com/privacy" />
    </P>
    <Header>2. Credit</Header>
    <P>
      2.1 This text is a short draft in plain words. You can read more about the rules behind it at{" "}
      <Link url="https://commission.europa.eu/law/law-topic/data-protection_en" /> and{" "}
      <Link url="https://www.edpb.europa.eu" />.
    </P>
  </>
);

/**
 * Paragraph 3.12 contains a link, which is why the plain texts are split into two blocks around
 * it: 3.2 to 3.11 and 3.13 to 3.15. These are statements about what the app does with data, and
 * nothing checks them against its behavior. If the data that is collected or its use changes, the
 * text has to be changed by hand.
 */
const Use = () => (
  <>
    <Header>3. How we use your personal data</Header>
    <List
      lead="3.1 This section explains:"
      items={["what data we use;", "why we use it;", "what allows us to do so."]}
    />
    <Paragraphs
      texts={[
        "3.2 Account data is your email address, your name and your password, which we store in unreadable form.",
        "3.3 We use it to sign you in and to keep your progress on all your devices.",
        "3.4 Learning data is what you watched, which words you know and how you answered.",
        "3.5 We use it to choose what you practice next.",
        "3.6 Your sign-up answers, such as your age group, tell us who our users are.",
        "3.7 Device data is your type of device, its operating system and the version of the app.",
        "3.8 We use it to find bugs.",
        "3.9 Usage data shows which pages are opened. We use it to see what helps learners.",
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
        "3.13 We are allowed to do this because we can’t provide the service without it, or because you agreed.",
        "3.14 You can withdraw your consent at any time.",
        "3.15 We also keep data where the law requires it.",
      ]}
    />
  </>
);

/**
 * Paragraph 6.3 begins with “After that” and refers to the deletion of the account in 6.2, so the
 * two must stay next to each other. Its list has a single item, which still gets the letter (a).
 */
const Sharing = () => (
  <>
    <Header>4. Providing your personal data to others</Header>
    <Paragraphs
      texts={[
        "4.1 Companies that run servers, emails and notifications for us get what they need for it.",
        "4.2 They may not use it for anything else.",
        "4.3 We give data to authorities only where the law requires it.",
      ]}
    />
    <Header>5. International transfers of your personal data</Header>
    <Paragraphs
      texts={[
        "5.1 Some of these companies are based outside your country.",
        "5.2 We choose those that protect your data as well as your own country requires.",
        "5.3 You can ask us for the list of countries at any time.",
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
      items={["records that tax laws require, for as long as they require them."]}
    />
    <P>6.4 Backups are overwritten within three months.</P>
    <Header>7. Amendments</Header>
    <Paragraphs
      texts={[
        "7.1 We may change this policy and then publish it here.",
        "7.2 We will tell you about major changes in the app or by email.",
      ]}
    />
  </>
);

/**
 * `List` derives the letters from the position of each item: the eight rights in 8.2 become (a) to
 * (h). Inserting one in the middle shifts the letters after it, so a text that refers to a letter
 * would have to be adapted. The letters end at “z”, which limits a list to 26 items.
 */
const Rights = () => (
  <>
    <Header>8. Your rights</Header>
    <P>8.1 Your data is yours. You can ask us for the following.</P>
    <List
      lead="8.2 You have the right to:"
      items={[
        "see your data;",
        "have it corrected;",
        "have it deleted;",
        "limit what we do with it;",
        "object to what we do with it;",
        "transfer it to another service;",
        "complain to an authority;",
        "withdraw your consent.",
      ]}
    />
    <Paragraphs
      texts={[
        "8.3 The first copy of your data is free.",
        "8.4 We correct wrong data and add missing data.",
        "8.5 We delete data at once unless the law requires us to keep it.",
        "8.6 While a question about your data is open, we only store it.",
        "8.7 If you object to advertising, we stop it.",
        "8.8 You get your data in a form that other programs can read.",
        "8.9 You may complain in the country where you live, where you work or where the problem occurred.",
      ]}
    />
    <List
      lead="8.10 You can use these rights:"
      items={["in the settings of the app;", "by writing to us."]}
    />
    <Paragraphs
      texts={[
        "8.11 We answer within a month.",
        "8.12 We may ask you to prove your identity.",
        "8.13 You won’t be put at a disadvantage for using your rights.",
      ]}
    />
  </>
);

/**
 * The browsers in 12.1 don't use `List`, because its items are strings and these are links. The
 * same structure is therefore repeated by hand: an introduction without space below it, the items,
 * and an empty `P` that restores the space before 12.2. Here the links do get a `text`, so the
 * name of the browser is shown instead of a long address.
 */
const Cookies = () => (
  <>
    <Header>9. About cookies</Header>
    <Paragraphs
      texts={[
        "9.1 A cookie is a small text that a website stores in your browser.",
        "9.2 Some are deleted after your visit, others on a fixed date.",
        "9.3 A cookie alone doesn’t reveal who you are.",
      ]}
    />
    <Header>10. Cookies that we use</Header>
    <List
      lead="10.1 On our website we use cookies for:"
      items={[
        "signing in;",
        "remembering that you are signed in;",
        "your language and your settings;",
        "security;",
        "our own advertisements;",
        "counting visits;",
        "your choice about cookies.",
      ]}
    />
    <Header>11. Cookies used by our service providers</Header>
    <P>11.1 Companies that work for us may store cookies, too.</P>
    <P>
      11.2 The service that counts visits is described here:{" "}
      <Link url="https://policies.google.com/technologies/partner-sites" />
    </P>
    <P>
      11.3 Videos are embedded from YouTube: <Link url="https://www.youtube.com/t/terms" />,{" "}
      <Link url="https://policies.google.com/privacy" />,{" "}
      <Link url="https://policies.google.com/technologies/cookies" />
    </P>
    <List
      lead="11.4 Companies that work for us:"
      items={[
        "run our servers;",
        "send emails;",
        "send notifications;",
        "play videos;",
        "count visits;",
        "recommend videos and audio;",
        "collect crash reports;",
        "collect bug reports;",
        "measure advertisements.",
      ]}
    />
    <Header>12. Managing cookies</Header>
    <P isNonBottomSpacing>12.1 Every browser can block and delete cookies. This is how:</P>
    {Object.entries(BROWSERS).map(([name, url]) => (
      <Li key={name}>
        - <Link url={url} text={name} />
      </Li>
    ))}
    <P />
    <Paragraphs
      texts={[
        "12.2 Without cookies, many websites don’t work well.",
        "12.3 You can’t sign in to ours without them.",
      ]}
    />
  </>
);

/**
 * The email address is read while rendering. In 13.4 it is part of a string and can't be pressed,
 * whereas section 14 makes it a link. That link needs its own `text`, as the “mailto:” prefix
 * would be shown otherwise.
 */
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
      lead="13.4 You can reach us:"
      items={["by mail at this address;", `by email: ${contacts.supportEmail()}`]}
    />
    <Header>14. Data protection officer</Header>
    <P isNonBottomSpacing>14.1 Our data protection officer:</P>
    <Li>[name of the officer]</Li>
    <Li>
      <Link url={`mailto:${contacts.supportEmail()}`} text={contacts.supportEmail()} />
    </Li>
    <Li>[postal address]</Li>
    <P />
    <Header>15. Disputes</Header>
    <P>
      If something is wrong, please tell us first: most problems can be solved by email. If not, you
      can go to any court that the law allows you to choose.
    </P>
  </>
);

/**
 * The order of the components must match the numbers in their texts: sections 1 and 2, then 3, 4
 * to 7, 8, 9 to 12, and 13 to 15. The result is a fragment without a container, so scrolling and
 * side margins are up to the parent, as in `LegalScreen`.
 */
export const Privacy = () => (
  <>
    <Title>Privacy policy</Title>
    <P>
      <B>Draft.</B> The operator of this service must replace this text before publishing the app.
    </P>
    <Introduction />
    <Use />
    <Sharing />
    <Rights />
    <Cookies />
    <Contact />
  </>
);
