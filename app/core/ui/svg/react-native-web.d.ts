declare module "react-native-web/dist/exports/createElement" {
  /** Creates an HTML or SVG element that accepts React Native styles. */
  export default function createElement(name: string, props: object): React.ReactElement;
}
