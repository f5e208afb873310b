import { type ComponentType, lazy, Suspense } from "react";
import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

const LazyPageStyles = createStyleSheet(({ colors }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
}));

const EmptyPage = () => <View style={useStyles(LazyPageStyles).ground} />;

/** A page whose code is loaded when it is first shown: the application starts with little. */
export function lazyPage<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Meanwhile: ComponentType = EmptyPage,
) {
  const Page = lazy(async () => ({ default: await load() })) as unknown as ComponentType<Props>;
  return (props: Props) => (
    <Suspense fallback={<Meanwhile />}>
      <Page {...props} />
    </Suspense>
  );
}
