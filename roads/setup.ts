export { prepareWebApp as setup } from "../tools/prepareWebApp";
