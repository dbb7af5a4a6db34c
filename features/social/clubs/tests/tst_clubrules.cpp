#include "app/player/format.h"
#include "features/social/clubs/challenge/clubchallenges.h"
#include "features/social/clubs/chat/clubchatrows.h"

#include "tests/housetest.h"

#include <QtTest>

using namespace Qt::StringLiterals;

class ClubRulesTest : public QObject
{
    Q_OBJECT

    static ClubMember member(const char *id, int lastActive, const char *status = "confirmed", int role = 1)
    {
        return Records::read<ClubMember>(
            Json::object({{"userId", id}, {"lastActive", lastActive}, {"status", status}, {"role", role}}));
    }
    static ClubChallenge challenge(const char *status, const QList<std::pair<const char *, bool>> &tasks,
                                   const QList<int> &keys, const char *vault = "locked")
    {
        QList<Json> rows, held;
        int done = 0;
        for (const auto &[state, bearsKey] : tasks) {
            const auto reward = Json::object({{"type", bearsKey ? "ClubsVaultSymbol" : "chips"}, {"amount", "5"}});
            rows += Json::object({{"taskId", rows.size() + 1}, {"status", state}, {"rewards", Json::array({reward})}});
            done += QByteArray(state).startsWith("collect");
        }
        for (const int key : keys)
            held += Json::object({{"position", key}});
        const auto safe = Json::object({{"symbolTotal", 4}, {"symbolCollected", Json::array(held)}, {"status", vault}});
        return Records::read<ClubChallenge>(Json::object({{"status", status},
                                                          {"closeAt", 4'000'000'000},
                                                          {"taskTotal", tasks.size()},
                                                          {"taskFinished", done},
                                                          {"tasks", Json::array(rows)},
                                                          {"vault", safe}}));
    }
    static QString marks(const ClubChallenge &challenge)
    {
        QStringList marks;
        for (const auto &mark : ClubChallengeView::of(challenge, false).marks)
            marks += u"%1:%2"_s.arg(mark.place).arg(mark.state);
        return marks.join(u' ');
    }

private Q_SLOTS:
    void members_standInTheirOrder_eachOnce()
    {
        const QList<ClubMember> received{member("a", 10),
                                         member("lead", 1, "confirmed", 0),
                                         member("best", 2),
                                         member("c", 11),
                                         member("asks", 99, "requested"),
                                         member("gone", 50, "refused"),
                                         member("twice", 5, "requested")};
        const auto listed = [](const QList<ClubMember> &members, const QStringList &best) {
            QStringList ids;
            for (const auto &member : ClubRules::ordered(members, best))
                ids += member.userId;
            return ids.join(u' ');
        };
        QCOMPARE(listed(received, {u"best"_s, u"twice"_s}), u"lead best twice c a asks"_s);
        QCOMPARE(listed(received.mid(2), {}), u"c best asks twice"_s);
        QCOMPARE(listed(ClubRules::merged(received, member("a", 12)), {}).count(u'a'), 3); // a, lead, asks
        QCOMPARE(listed({}, {u"best"_s}), QString());
    }

    void ranks_areFoundByLevel()
    {
        const auto path = ClubRules::path({{.rank = 1, .levelMin = 1, .levelMax = 5}, {.rank = 2, .levelMin = 6}});
        QVERIFY(!ClubRules::rankOfLevel(path, 0));
        QCOMPARE(ClubRules::rankOfLevel(path, 5)->rank, 1);
        QCOMPARE(ClubRules::rankOfLevel(path, 500)->rank, 2);
        QVERIFY(ClubRules::rankNumbered(path, 0) && !ClubRules::rankNumbered(path, 3));
    }

    void form_namesTheFirstFault()
    {
        const ClubOptions options{{u"owl"_s}, {u"de_DE"_s}};
        const Club good{.name = u"Owls"_s, .logo = u"owl"_s, .locale = u"de_DE"_s, .levelMin = 3};
        const auto fault = [&](auto change) {
            auto club = good;
            change(club);
            return ClubRules::faultOf(club, options, 10).textKey;
        };
        QCOMPARE(fault([](Club &) { }), QString());
        QCOMPARE(fault([](Club &club) { club.name = u"Owl "_s; }), u"clubs.reg_text_too_short"_s);
        QCOMPARE(fault([](Club &club) { club.name = QString(21, u'o'); }), u"clubs.reg_text_too_long"_s);
        QCOMPARE(fault([](Club &club) { club.description = QString(101, u'o'); }), u"clubs.reg_description_too_long"_s);
        QCOMPARE(fault([](Club &club) { club.logo = u"cat"_s; }), u"clubs.reg_no_logo"_s);
        QCOMPARE(fault([](Club &club) { club.locale = u"fr_FR"_s; }), u"clubs.reg_no_language"_s);
        QCOMPARE(fault([](Club &club) { club.levelMin = 11; }), u"clubs.reg_level_too_high"_s);
    }

    void cut_neverSplitsACharacter()
    {
        const auto owls = QString(u"🦉"_s).repeated(3);
        QCOMPARE(ClubRules::shortened(owls, 6), owls);
        QCOMPARE(ClubRules::shortened(owls, 5), owls.first(4));
        QCOMPARE(ClubRules::shortened(u"abc"_s, 2), u"ab"_s);
    }

    void task_isToldWithItsConditions()
    {
        const auto task = Records::read<ClubTask>(Json::parse(
            R"({"type": "spin-min-bet-count", "goal": 25, "game": "owl", "isGoldenSlotUsable": true,
                "conditions": {"MinBet": 500, "winType": "Big"}})"));
        QVariantMap values;
        ClubRules::TaskNeeds needs{.text =
                                       [&](const QString &key, const QVariantMap &with) {
                                           values = with;
                                           return key;
                                       },
                                   .hasText = [](const QString &key) { return !key.endsWith(u"legendary"); },
                                   .gameName = [](const QString &) { return u"Moon Owl"_s; }};
        QCOMPARE(ClubRules::describe(task, needs), u"clubs.task_type_desc_spinminbetcount"_s);
        QCOMPARE(values[u"minbetAmount"_s].toString(), u"500"_s);
        QCOMPARE(values[u"specialWinTextWithAmount"_s].toString(), u"25 clubs.task_type_win_size_big"_s);
        needs.hasGoldenSlot = true;
        QCOMPARE(ClubRules::describe(task, needs), u"clubs.task_type_desc_spinminbetcount_goldenslot"_s);
        ClubRules::describe({.conditions = {.winType = u"legendary"_s}, .goal = 2}, needs);
        QCOMPARE(values[u"specialWinTextWithAmount"_s].toString(), u"2 clubs.task_type_win_size_other"_s);
        ClubRules::describe({}, needs);
        QCOMPARE(values[u"game"_s].toString(), u"clubs.any_game"_s);
    }

    void keys_standAtTheEndOfTheirTasks()
    {
        const QList<std::pair<const char *, bool>> tasks{
            {"collected", false}, {"expired", true}, {"running", false}, {"locked", true}};
        QCOMPARE(marks(challenge("running", tasks, {1})), u"0.5:key 1:preview"_s);
        QCOMPARE(marks(challenge("running", tasks, {})), u"0.5:fail 1:preview"_s);
        QCOMPARE(marks(challenge("expired", tasks, {2})), u"0.5:key 1:fail"_s);
        QCOMPARE(marks(challenge("running", {}, {})), QString());
    }

    void challenge_showsWhatCanBeDone()
    {
        const QList<std::pair<const char *, bool>> done{
            {"collected", true}, {"collected", true}, {"collected", true}, {"collected", true}};
        const auto view = [](const ClubChallenge &challenge) { return ClubChallengeView::of(challenge, false); };
        QCOMPARE(view(challenge("running", done, {})).safeButton, QString());
        QCOMPARE(view(challenge("finished", done, {1})).safeButton, u"buy"_s);
        QCOMPARE(view(challenge("finished", done, {}, "unlocked")).safeButton, u"open"_s);
        QCOMPARE(view(challenge("expired", done, {}, "blocked")).safeButton, QString());
        const auto emptied = view(challenge("finished", done, {}, "collected"));
        QVERIFY(emptied.safeButton.isEmpty() && !emptied.until.isValid());
        QCOMPARE(emptied.safePicture, u"clubs/challenge/vault/img_safe_4_open"_s);
        QVERIFY(view(challenge("finished", {{"collectable", false}}, {})).showsTask);
        QVERIFY(!view(challenge("closing", {{"collectable", false}}, {})).showsTask);
        const int stages[]{1, 2, 3, 4, 4};
        for (int finished = 0; finished <= 4; ++finished) {
            auto some = challenge("running", done, {});
            some.taskFinished = finished;
            QCOMPARE(view(some).safe, stages[finished]);
        }
        QVERIFY(!view({}).exists && !view({}).showsTask);
    }

    void sharedChips_followTheClock()
    {
        const auto state = [](const char *status, int expires, int blocked) {
            ClubMessage message = Records::read<ClubMessage>(
                Json::object({{"rewardStatus", *status ? Json(status) : Json(nullptr)},
                              {"rewardExpired", expires ? Json(expires) : Json(nullptr)},
                              {"rewardBlocked", blocked ? Json(blocked) : Json(nullptr)}}));
            const auto gift = ClubChatRows::giftAt(message, QDateTime::fromSecsSinceEpoch(100));
            return u"%1 %2"_s.arg(gift.state).arg(gift.until.isValid() ? gift.until.toSecsSinceEpoch() : 0);
        };
        QCOMPARE(state("collectable", 160, 0), u"collectable 160"_s);
        QCOMPARE(state("collectable", 100, 0), u"expired 0"_s);
        QCOMPARE(state("collectable", 0, 0), u"collectable 0"_s);
        QCOMPARE(state("blocked", 160, 130), u"blocked 130"_s);
        QCOMPARE(state("blocked", 160, 90), u"collectable 160"_s);
        QCOMPARE(state("blocked", 95, 90), u"expired 0"_s);
        QCOMPARE(state("", 160, 0), u"expired 0"_s);
        QCOMPARE(state("Unauthorized", 160, 0), u"unauthorized 0"_s);
    }

    void chat_dividesDaysAndNewMessages()
    {
        const auto message = [](int id, int day, bool isNew, bool pinned = false) {
            return ClubMessage{
                .messageId = id, .text = u"x"_s, .pinned = pinned, .isNew = isNew, .created = day * 86'400 + 43'200};
        };
        const auto rows = ClubChatRows::rowsOf(
            {message(1, 1, false), message(2, 2, true), message(3, 2, true, true), message(4, 2, true)},
            [](const ClubMessage &message) {
                return std::optional(ClubChatRow{.key = QString::number(message.messageId)});
            });
        QStringList keys;
        for (const auto &row : rows)
            keys += row.key.left(3);
        QCOMPARE(keys.join(u' '), u"4 2 new d19 1 d19"_s);
    }

    void news_areSensible_whateverTheirKind()
    {
        const ClubChatRows::Needs needs{.tasks = {.text = [](const QString &key, const QVariantMap &) { return key; },
                                                  .gameName = [](const QString &) { return QString(); }},
                                        .hasText = [](const QString &key) { return !key.contains(u"strange"); },
                                        .hasPicture = [](const QString &) { return true; },
                                        .now = QDateTime::fromSecsSinceEpoch(100)};
        const auto row = [&](const char *slug, const char *data = "{}") {
            return ClubChatRows::rowOf({.type = ClubMessage::MessageType::System,
                                        .slug = QString::fromLatin1(slug),
                                        .replaceData = Json::parse(data)},
                                       needs);
        };
        QCOMPARE(row("club-member-join").textKey, u"clubs.chat_system_message_club_member_join"_s);
        QCOMPARE(row("strange").textKey, u"clubs.chat_system_message_news"_s);
        QCOMPARE(row("pjp-drawing-hits", R"({"hits": 4})").values[u"amount"_s].toString(), u"4"_s);
        QCOMPARE(row("jackpot-cracked", R"({"amount": 5000})").amount, Format::toChipString(5000));
        QCOMPARE(row("challenge-task-finish").view, u"Task"_s);
        QCOMPARE(row("purchase-plus").view, u"Gift"_s);
    }

    void shares_beginWithTheWinner()
    {
        const auto shares
            = ClubRules::ordered({{u"a"_s, 100, {}}, {u"b"_s, 300, true}, {u"c"_s, 200, {}}, {u"d"_s, 1, false}});
        QString order;
        for (const auto &share : shares)
            order += share.userId;
        QCOMPARE(order, u"bdca"_s);
    }
};

HOUSE_TEST(ClubRulesTest)
#include "tst_clubrules.moc"
