#pragma once

#include "framework/features/featurelist.h"

/// What the build calls with the classes that a feature's CMake file names behind CREATES.
template <class... Classes>
void createInOrder(App &app)
{
    const auto create = [&app]<class Class>() {
        if constexpr (std::derived_from<Class, BaseFeature>)
            app.get<FeatureList>().add<Class>();
        else
            app.add<Class>();
    };
    (create.template operator()<Classes>(), ...);
}
