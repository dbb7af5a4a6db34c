#include "tests/support/complaints.h"
#include "tests/support/written.h"

#include <QGenericPlugin>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QTimer>

#include <qpa/qwindowsysteminterface.h>

#include <cstdio>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// Sits before the program that players get, which knows nothing of it: Qt loads it as it would the driver of a touch
/// screen. It reads what can be read in the window, taps, and closes the window, by the steps in CASINO_ONLOOKER:
///
///     see Day 1; tap Collect; gone Day 1
class Onlooker : public QObject
{
    Q_OBJECT

public:
    Onlooker()
    {
        connect(&m_look, &QTimer::timeout, this, &Onlooker::look);
        m_look.start(200ms);
    }

private:
    struct Text {
        QString words;
        QPoint place;
        bool operator==(const Text &) const = default;
    };

    static void read(const QQuickItem &item, QList<Text> &texts, QStringList &raw)
    {
        if (!item.isVisible() || item.opacity() < .1)
            return;
        if (const auto words = Written::on(item); !words.isEmpty()) {
            if (const auto area = Written::partInView(item); !area.isEmpty()) {
                texts += {words, area.center().toPoint()};
                if (const auto rawWords = Written::rawOn(item); !rawWords.isEmpty())
                    raw += rawWords;
            }
        }
        for (const auto *child : item.childItems())
            read(*child, texts, raw);
    }

    void look()
    {
        auto *window = qobject_cast<QQuickWindow *>(QGuiApplication::topLevelWindows().value(0));
        const auto before = std::exchange(m_texts, {});
        QStringList raw;
        if (window && window->isExposed())
            read(*window->contentItem(), m_texts, raw);
        if (const auto complaints = m_complaints.take() + raw; !complaints.isEmpty())
            fail(complaints.join(u'\n'));
        if (m_steps.isEmpty()) {
            m_look.stop();
            QWindowSystemInterface::handleCloseEvent(window);
            return;
        }
        const auto step = m_steps.first().trimmed();
        const auto words = step.section(u' ', 1);
        const bool taps = step.startsWith(u"tap "); // a button, whose word may stand in a sentence as well
        const auto text = std::ranges::find_if(m_texts, [&](const Text &text) {
            return taps ? text.words.compare(words, Qt::CaseInsensitive) == 0
                        : text.words.contains(words, Qt::CaseInsensitive);
        });
        const bool isThere = text != m_texts.end();
        const bool rests = isThere && before.contains(*text) && (!taps || m_reading.hasExpired());
        if (step.startsWith(u"gone ") ? !isThere : rests) {
            if (taps) {
                tap(*window, text->place);
                m_reading.setRemainingTime(600);
            }
            std::printf("%s\n", qPrintable(step));
            m_steps.removeFirst();
            m_patience.setRemainingTime(patience);
        } else if (m_patience.hasExpired()) {
            QStringList seen;
            for (const auto &one : std::as_const(m_texts))
                seen += one.words;
            fail(u"This doesn't come to pass: %1\nThere is to read: %2"_s.arg(step, seen.join(u" | "_s)));
        }
    }

    static void tap(QQuickWindow &window, QPoint place)
    {
        for (const auto [type, buttons] :
             {std::pair(QEvent::MouseButtonPress, Qt::LeftButton), std::pair(QEvent::MouseButtonRelease, Qt::NoButton)})
            QWindowSystemInterface::handleMouseEvent(&window, place, window.mapToGlobal(place), buttons, Qt::LeftButton,
                                                     type);
    }

    [[noreturn]] static void fail(const QString &why)
    {
        std::fprintf(stderr, "%s\n", qPrintable(why));
        std::_Exit(1);
    }

    static constexpr auto patience = 60s;
    Complaints m_complaints;
    QStringList m_steps = qEnvironmentVariable("CASINO_ONLOOKER").split(u';', Qt::SkipEmptyParts);
    QList<Text> m_texts;
    QDeadlineTimer m_patience{patience};
    QDeadlineTimer m_reading; // a tap that follows too soon is meant for what was there, and the client ignores it
    QTimer m_look;
};

class OnlookerPlugin : public QGenericPlugin
{
    Q_OBJECT
    Q_PLUGIN_METADATA(IID QGenericPluginFactoryInterface_iid FILE "onlooker.json")

public:
    QObject *create(const QString &, const QString &) override { return new Onlooker; }
};

#include "onlooker.moc"
