/*
 * Puts the courses page into a stack navigator without a header, for use as the content of a tab.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { Courses } from "@/scenes/courses/Courses";

const Stack = createNativeStackNavigator();

export const CoursesStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={PAGES.COURSES.STACK} component={Courses} />
  </Stack.Navigator>
);
