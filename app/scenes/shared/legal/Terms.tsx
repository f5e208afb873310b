import { contacts } from "@/core/config/contacts";
import { B, Header, Link, P, Title } from "./LegalText";

export const Terms = () => (
  <>
    <Title>Terms of use</Title>
    <P>
      <B>Draft.</B> Whoever runs this service replaces this text by their own before they publish
      the application.
    </P>
    <P>
      These terms hold between you and the operator of Qolvera (“we”) whenever you use the
      application or the website. What we do with your data is told in the privacy policy:{" "}
      <Link url={`${contacts.website()}/privacy`} disabled />
    </P>

    <Header>Registration</Header>
    <P>
      To learn with Qolvera you need an account. Give an email address that is yours, and keep your
      password to yourself.
    </P>
    <P>
      You may register if you are old enough to agree to these terms where you live, or if a parent
      agrees for you.
    </P>

    <Header>Personal Profile</Header>
    <P>
      Your name, your level and your progress belong to your profile. You can change or delete them
      in the settings at any time.
    </P>

    <Header>User Submissions</Header>
    <P>
      Playlists, word sets and ratings that you make stay yours. You allow us to store them and to
      show them to you on all your devices.
    </P>

    <Header>User Policies</Header>
    <P>Use Qolvera to learn, for yourself and not for sale.</P>
    <P>Don’t copy videos, captions or word lists out of the application in bulk.</P>
    <P>Don’t try to get into other learners’ accounts or into our servers.</P>
    <P>Don’t submit anything that insults others, breaks the law or belongs to somebody else.</P>
    <P>Who breaks these rules may lose the account.</P>

    <Header>Emails from Us</Header>
    <P>
      We write to you about your account and, if you like, about new things to learn. Each such
      email has a link that ends them.
    </P>

    <Header>YouTube</Header>
    <P>
      Videos are played by YouTube. When you watch them, its terms hold as well:{" "}
      <Link url="https://www.youtube.com/t/terms" />
    </P>

    <Header>Disclaimer of Warranties</Header>
    <P>We work to keep Qolvera running, but we can’t promise that it always does.</P>
    <P>Translations and explanations are made with care and may still be wrong.</P>
    <P>A video may vanish when its owner takes it away.</P>
    <P>How fast you learn depends on you; we promise no level and no certificate.</P>
    <P>Other websites that we link to are not ours, and we don’t answer for them.</P>
    <P>Rights that the law gives you as a consumer stay untouched by all of this.</P>

    <Header>Liability Limitation</Header>
    <P>We are liable without limit for harm that we cause on purpose or by gross negligence.</P>
    <P>Otherwise we are liable only where the law demands it, and for foreseeable harm alone.</P>
    <P>We are not liable for what you lose because you had no connection to our servers.</P>

    <Header>Termination</Header>
    <P>
      You can delete your account in the settings whenever you like. We may end an account that
      breaks these terms, and tell its owner so.
    </P>

    <Header>General</Header>
    <P>
      Should one of these terms not hold, the others do. The law of the country in which the
      operator is registered applies.
    </P>

    <Header>Modification of Terms</Header>
    <P>
      When we change these terms, we tell you in the application before they apply. If you go on
      using Qolvera then, you agree to them.
    </P>
  </>
);
