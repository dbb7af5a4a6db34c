#include "linereturned.h"

#include "app/backend/api.h"
#include "app/push/casinosocket.h"

#include <QTimer>

using namespace std::chrono_literals;

namespace {

/// For a backend that pushes whenever it is asked.
constexpr int mostRepeats = 3;

class CatchingUp : public QObject
{
public:
    CatchingUp(App &app, BaseFeature *feature, std::function<void()> ask)
        : QObject(feature), m_api(app.get<ApiManager>()), m_feature(feature), m_ask(std::move(ask))
    {
        m_answers.setInterval(200ms);
        connect(&m_answers, &QTimer::timeout, this, &CatchingUp::look);
        connect(&app.get<CasinoSocket>(), &CasinoSocket::returned, this, [this] {
            if (isAsking())
                askAgain();
            else
                askNow();
        });
        connect(feature, &BaseFeature::pushed, this, [this] {
            if (isAsking())
                askAgain();
        });
    }

private:
    bool isAsking() const { return m_answers.isActive() || m_feature->isStarting(); }

    void askAgain()
    {
        m_again = true;
        if (!m_answers.isActive())
            m_answers.start();
    }

    void askNow()
    {
        if (!m_feature->isActive())
            return;
        const Unasked unasked;
        m_ask();
        m_answers.start();
    }

    void look()
    {
        if (m_api.isWaiting() || m_feature->isStarting())
            return;
        m_answers.stop();
        if (std::exchange(m_again, false) && m_repeats++ < mostRepeats)
            askNow();
        else
            m_repeats = 0;
    }

    ApiManager &m_api;
    BaseFeature *const m_feature;
    const std::function<void()> m_ask;
    QTimer m_answers; // runs until they are in
    bool m_again = false;
    int m_repeats = 0;
};

} // namespace

void onLineReturned(App &app, BaseFeature *feature, std::function<void()> ask)
{
    new CatchingUp(app, feature, std::move(ask));
}
