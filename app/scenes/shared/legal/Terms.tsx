/*
 * Renders the terms of use as a fixed sequence of headings and paragraphs, built from the shared
 * legal text components. There are no props, state or hooks, so the one part that varies is the
 * website address, which is read from the contacts configuration during render. The wording stands
 * directly in the markup, without the `_` lookup that the other pages use for their texts. Several
 * paragraphs describe what the app does, for example that accounts can be deleted in the settings
 * or that emails have an unsubscribe link, so such features and this text have to change together.
 */
import { contacts } from "@/core/config/contacts";
import { B, Header, Link, P, Title } from "./LegalText";

/**
 * The fragment adds no view of its own, so the parent lays out the headings and paragraphs as its
 * direct children. JSX drops the line break before a link, which is why the explicit spaces are
 * there: without them, the address would stick to the colon. `/privacy` is appended to the website
 * address as it is, so that address must not end with a slash.
 */
export const Terms = () => (
  <>
    <Title>Terms of use</Title>
    <P>
      <B>Draft.</B> The operator of this service must replace this text before publishing the app.
    </P>
    <P>
      These terms apply between you and the operator of Qolvera (“we”) whenever you use the app or
      the website. The privacy policy explains what we do with your data:{" "}
      <Link url={`${contacts.website()}/privacy`} disabled />
    </P>

    <Header>Registration</Header>
    <P>
      To learn with Qolvera you need an account. Use your own email address, and keep your password
      to yourself.
    </P>
    <P>
      You may register if you are old enough to agree to these terms where you live, or if a parent
      agrees for you.
    </P>

    <Header>Personal Profile</Header>
    <P>
      Your profile contains your name, your level and your progress. You can change or delete them
      in the settings at any time.
    </P>

    <Header>User Submissions</Header>
    <P>
      You keep all rights to your playlists, word sets and ratings. You allow us to store them and
      to show them to you on all your devices.
    </P>

    <Header>User Policies</Header>
    <P>Use Qolvera to learn, for yourself and not for sale.</P>
    <P>Don’t copy videos, captions or word lists from the app in bulk.</P>
    <P>Don’t try to get into other learners’ accounts or into our servers.</P>
    <P>Don’t submit anything that insults others, breaks the law or belongs to someone else.</P>
    <P>If you break these rules, you may lose your account.</P>

    <Header>Emails from Us</Header>
    <P>
      We write to you about your account and, if you like, about new things to learn. Each such
      email has an unsubscribe link.
    </P>

    <Header>YouTube</Header>
    <P>
      Videos are played by YouTube. When you watch them, its terms apply as well:{" "}
      <Link url="https://www.youtube.com/t/terms" />
    </P>

    <Header>Disclaimer of Warranties</Header>
    <P>We work to keep Qolvera running, but we can’t promise that it always works.</P>
    <P>We write translations and explanations with care, but they may still be wrong.</P>
    <P>A video may disappear if its owner removes it.</P>
    <P>How fast you learn depends on you; we promise no level and no certificate.</P>
    <P>Other websites that we link to are not ours, and we aren’t responsible for them.</P>
    <P>None of this affects your legal rights as a consumer.</P>

    <Header>Liability Limitation</Header>
    <P>Our liability is unlimited for damage that we cause on purpose or by gross negligence.</P>
    <P>Otherwise we are liable only where the law requires it, and only for foreseeable damage.</P>
    <P>We are not liable for losses caused by a missing connection to our servers.</P>

    <Header>Termination</Header>
    <P>
      You can delete your account in the settings whenever you like. We may close an account that
      breaks these terms, and will tell its owner.
    </P>

    <Header>General</Header>
    <P>
      If one of these terms is invalid, the others still apply. The law of the country in which the
      operator is registered applies.
    </P>

    <Header>Modification of Terms</Header>
    <P>
      If we change these terms, we will tell you in the app before the changes apply. If you
      continue to use Qolvera after that, you agree to them.
    </P>
  </>
);
