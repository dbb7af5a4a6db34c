#pragma once

#include <QStringList>

#include <memory>

/// The backend that the client brings along, for whoever names no server. A client for players is built without one.
class OwnBackend
{
public:
    /// Null without one. A switch that there isn't ends the program.
    static std::unique_ptr<OwnBackend> start(const QStringList &switches);
    virtual ~OwnBackend() = default;

    virtual QString url() const = 0;
    /// What the switches have pushed. False while the client isn't connected.
    virtual bool deliverPushes() = 0;
    /// On its page, so that a misspelt name is seen.
    virtual void listLinksWithoutFeature(const QStringList &rows) = 0;
};
