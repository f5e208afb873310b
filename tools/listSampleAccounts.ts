import type { Standin } from "../standin/createStandin";

export const listSampleAccounts = ({ accounts }: Standin): string =>
  ["Sign in as", ...accounts.map((one) => `  ${one.email}  ${one.password}  ${one.about}`)].join(
    "\n",
  );
