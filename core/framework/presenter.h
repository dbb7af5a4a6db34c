#pragma once

#include "app/session.h"

/// Shows the player what the session, the requests and the data of a run have to say: they only signal it.
class Presenter : public QObject
{
public:
    explicit Presenter(App &app);

private:
    /// The continue button ends the run, when there is a reason to.
    QCoro::Task<> showError(QString textKey, QString code, QString reloadReason, std::function<void()> proceed = {});
    void showUpdateReminder(qint64 reward, bool closeable);

    App &m_app;
};
