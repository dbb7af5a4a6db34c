#pragma once

#include <QtGlobal>

#include <cmath>

/// How many trophies the factory has made since they were last collected. All times are in seconds.
struct Production {
    double elapsed = 0;
    float rate = 0; // a second
    int capacity = 0;

    bool runs() const { return std::isfinite(rate) && rate > 0; }
    int trophiesCollectable() const;
    bool isStorageFull() const { return capacity > 0 && trophiesCollectable() == capacity; }
    /// From 0 to 1. It moves once a second.
    double progressToNextTrophy() const;
    double nextTrophyReadyIn() const;
};
