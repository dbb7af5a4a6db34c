#pragma once

#include "app/app.h"
#include "clubsapi.h"

#include <QSet>

/// What a notice or question is about, as far as it is known only then.
struct ClubPopupSubject {
    QVariantMap values = {}; // for the text
    QString message = {}; // in the place of the text
    Club club = {}; // shown as a card
    QString userId = {}; // the member who is shown
};

/// All notices and questions of the clubs. Each waits for its turn, and the same one never waits twice.
class ClubPopups : public QObject
{
    Q_OBJECT
public:
    explicit ClubPopups(App &app) : m_app(app) { }

    enum class Choice { None, Confirmed, Declined };
    struct Answer {
        Choice choice = Choice::None; // none: it was closed in another way
        bool checked = false;
        explicit operator bool() const { return choice == Choice::Confirmed; }
    };

    /// By its name in the table.
    QCoro::Task<Answer> ask(const char *name, ClubPopupSubject about = {});
    void tell(const char *name, const ClubPopupSubject &about = {}) { start(relay(name, about)); }

private:
    QCoro::Task<> relay(const char *name, ClubPopupSubject about) { co_await ask(name, std::move(about)); }

    App &m_app;
    QSet<QString> m_waiting;
};
