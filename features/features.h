#pragma once

class FeatureList;

/// Creates all features of a run.
void addFeatures(FeatureList &features);
