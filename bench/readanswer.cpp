// From the bytes of an answer with 1,500 games to filled records, against QJsonDocument::fromJson alone.
#include "foundation/records.h"

#include <QElapsedTimer>
#include <QJsonDocument>

#include <algorithm>
#include <cstdio>

namespace Bench {

struct Jackpot {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(qint64 minBetAmount MEMBER minBetAmount)
public:
    QString slug;
    QString type;
    qint64 amount = 0;
    qint64 minBetAmount = 0;
    bool operator==(const Jackpot &) const = default;
};

struct Game {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(int unlockLevel MEMBER unlockLevel)
    Q_PROPERTY(double rtp MEMBER rtp)
    Q_PROPERTY(QString mobileRatio MEMBER mobileRatio)
    Q_PROPERTY(QString publisher MEMBER publisher)
    Q_PROPERTY(QStringList categories MEMBER categories)
    Q_PROPERTY(QList<Bench::Jackpot> jackpots MEMBER jackpots)
public:
    QString id;
    QString slug;
    QString title;
    QString status;
    int unlockLevel = 0;
    double rtp = 0;
    QString mobileRatio;
    QString publisher;
    QStringList categories;
    QList<Jackpot> jackpots;
    bool operator==(const Game &) const = default;
};

} // namespace Bench

static QByteArray answer()
{
    QList<Json> games;
    for (int i = 0; i < 1500; ++i) {
        const auto slug = QStringLiteral("wild-tiger-%1").arg(i);
        games += Json::object(
            {{"id", QString::number(i)},
             {"slug", slug},
             {"title", "Wild Tiger"},
             {"status", "active"},
             {"unlockLevel", i % 50},
             {"rtp", 96.5},
             {"mobileRatio", "16:9"},
             {"publisher", "house"},
             {"categories", QStringList{slug}},
             {"jackpots",
              Json::array({Json::object(
                  {{"slug", slug}, {"type", "internal"}, {"amount", 1000000 + i}, {"minBetAmount", 50}})})}});
    }
    return Json::object({{"status", 200}, {"R", true}, {"getAllGames", Json::array(games)}}).toJson();
}

template <class Work>
static double median(int runs, Work work)
{
    QList<double> times;
    for (int i = 0; i < runs; ++i) {
        QElapsedTimer timer;
        timer.start();
        work();
        times += double(timer.nsecsElapsed()) / 1e6;
    }
    std::ranges::sort(times);
    return times[times.size() / 2];
}

int main(int argc, char *argv[])
{
    const int runs = argc > 1 ? atoi(argv[1]) : 400;
    const auto bytes = answer();
    qsizetype games = 0;
    const auto ours
        = median(runs, [&] { games = Records::readList<Bench::Game>(Json::parse(bytes)["getAllGames"]).size(); });
    const auto qt = median(runs, [&] { return QJsonDocument::fromJson(bytes).isObject(); });
    std::printf("%.2f MB, %lld games: bytes to records %.2f ms, QJsonDocument::fromJson alone %.2f ms\n",
                double(bytes.size()) / 1e6, static_cast<long long>(games), ours, qt);
    return ours <= qt ? 0 : 1;
}

#include "readanswer.moc"
