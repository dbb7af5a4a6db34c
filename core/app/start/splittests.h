#pragma once

#include "app/app.h"
#include "foundation/json.h"

#include <optional>

/// The group in which this player takes part in a test.
struct SplitTest {
    QString name;
    QString groupName;
    bool active = true;
};

/// The tests that the backend assigns the player to with every heartbeat, as far as this client knows them.
class SplitTests
{
public:
    explicit SplitTests(App &) { }

    /// Groups by the name of the test.
    void set(const Json &tests);
    /// None when the player takes no part.
    std::optional<SplitTest> get(const QString &name);

private:
    QMap<QString, SplitTest> m_tests;
    std::optional<bool> m_opensSlot;
};
