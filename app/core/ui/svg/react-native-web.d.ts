declare module "react-native-web/dist/exports/createElement" {
  /** An element of the page that takes the styles of React Native. */
  export default function createElement(name: string, props: object): React.ReactElement;
}
