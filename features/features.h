#pragma once

class App;

/// Creates what the features of features/list.txt add to a run.
void addFeatures(App &app);
