#include "clubpopups.h"

#include "framework/scenes/scenesmanager.h"

using namespace Qt::StringLiterals;

static const auto address = u"clubs/scenes/clubspopup"_s;
static const auto standingKey = u"standing"_s;

namespace {

struct PopupLayout {
    const char *icon; // "positive", "negative" or "wait"
    bool closable; // also without an answer
    const char *text; // one key a line
    const char *title = ""; // a notice has none, and goes by itself
    const char *confirm = "";
    const char *decline = "";
    const char *checkbox = "";
};

/// The first ones are notices. From DeleteClub on they are questions.
PopupLayout layoutOf(ClubPopups::Popup popup)
{
    using enum ClubPopups::Popup;
    switch (popup) {
    case Created:
        return {"positive", true, "clubs.popup_notification_create_success"};
    case Edited:
        return {"positive", true, "clubs.popup_notification_club_data_saved"};
    case Joined:
        return {"positive", true, "clubs.popup_notification_joined"};
    case RequestSent:
        return {"positive", true, "clubs.popup_notification_request_sent"};
    case MemberRemoved:
        return {"positive", true, "clubs.popup_notification_user_kicked"};
    case Closed:
        return {"positive", true, "clubs.popup_notification_closed"};
    case Left:
        return {"positive", true, "clubs.popup_notification_left_club"};
    case NoneFound:
        return {"negative", true, "clubs.search_no_club_found"};
    case LevelTooLow:
        return {"negative", true, "clubs.popup_notification_create_level_low"};
    case Refused:
        return {"negative", true, ""};
    case Banned:
        return {"negative", true, "clubs.popup_notification_banned"};
    case RequestPending:
        return {"wait", true, "clubs.popup_notification_request_pending"};
    case Searching:
        return {"wait", false, "clubs.search_for_a_club"};
    case DeleteClub:
        return {"negative",
                false,
                "clubs.popup_question_text_delete_club",
                "clubs.popup_question_title_delete_club",
                "clubs.btn_delete_club",
                "clubs.popup_button_cancel"};
    case NewLeaderFirst:
        return {"negative",
                true,
                "clubs.popup_question_text_leave_admin_club",
                "clubs.popup_question_title_delete_club",
                "clubs.popup_button_leave",
                "clubs.popup_button_assign_boss"};
    case Leave:
        return {"negative",
                false,
                "clubs.popup_question_text_leave_club",
                "clubs.popup_question_title_leave_club",
                "clubs.popup_button_leave",
                "clubs.popup_button_cancel"};
    case RequestRejected:
        return {"negative", false, "clubs.popup_question_text_request_rejected",
                "clubs.popup_title_club_request_rejected", "clubs.popup_button_ok"};
    case Dismissed:
        return {"negative", false, "clubs.popup_request_dismissed", "clubs.popup_title_club_request_dismissed",
                "clubs.popup_button_ok"};
    case AcceptMember:
        return {"negative",
                true,
                "clubs.popup_question_text_member_request",
                "clubs.popup_question_title_member_request",
                "clubs.popup_button_accept",
                "clubs.popup_button_reject"};
    case MakeLeader:
        return {"negative",
                false,
                "clubs.popup_question_text_make_leader",
                "clubs.popup_question_title_make_leader",
                "clubs.popup_button_yes",
                "clubs.popup_button_no"};
    case RemoveMember:
        return {"negative",
                false,
                "clubs.popup_question_text_kick_member",
                "clubs.popup_question_title_kick_member",
                "clubs.popup_button_yes",
                "clubs.popup_button_no"};
    case ShowPurchase:
        return {"wait",
                false,
                "clubs.coin_share_desc1\nclubs.coin_share_desc2",
                "clubs.coin_share_title",
                "clubs.allow",
                "clubs.deny",
                "clubs.coin_share_remember"};
    }
    Q_UNREACHABLE();
}

/// How the player stands to whom it is news.
std::optional<ClubMember::UserStatus> standingOf(ClubPopups::Popup popup)
{
    using enum ClubPopups::Popup;
    switch (popup) {
    case RequestSent:
    case RequestPending:
        return ClubMember::UserStatus::Requested;
    case RequestRejected:
        return ClubMember::UserStatus::Refused;
    case Dismissed:
        return ClubMember::UserStatus::Dismissed;
    case Banned:
        return ClubMember::UserStatus::Banned;
    default:
        return {};
    }
}

QVariantMap popupData(const PopupLayout &layout, const ClubPopupSubject &about)
{
    const auto word = [](const char *text) { return QString::fromLatin1(text); };
    return {{u"icon"_s, word(layout.icon)},
            {u"closable"_s, layout.closable},
            {u"text"_s, word(layout.text)},
            {u"values"_s, about.values},
            {u"message"_s, about.message},
            {u"title"_s, word(layout.title)},
            {u"confirm"_s, word(layout.confirm)},
            {u"decline"_s, word(layout.decline)},
            {u"checkbox"_s, word(layout.checkbox)},
            {u"club"_s, about.club.name.isEmpty() ? QVariant() : QVariant::fromValue(about.club)},
            {u"userId"_s, about.userId}};
}

} // namespace

void ClubPopups::noteStanding(ClubMember::UserStatus now)
{
    m_app.get<ScenesManager>().dropQueued(address, [now](const QVariantMap &parameter) {
        const auto standing = parameter.value(standingKey);
        return standing.isValid() && standing.toInt() != int(now);
    });
}

QCoro::Task<ClubPopups::Answer> ClubPopups::ask(Popup popup, ClubPopupSubject about)
{
    const auto one = QStringList{QString::number(int(popup)), about.club.uuid, about.userId, about.message}.join(u'\n');
    if (m_waiting.contains(one))
        co_return {};
    m_waiting += one;
    auto &scenes = m_app.get<ScenesManager>();
    QVariantMap parameter{{u"popupData"_s, popupData(layoutOf(popup), about)}};
    if (const auto standing = standingOf(popup))
        parameter[standingKey] = int(*standing);
    const bool isAnswer = popup != Popup::AcceptMember // which comes by itself
        && scenes.isSceneOpen(u"clubs/scenes/clubs"_s) && !scenes.isPopUpVisible();
    const auto answer
        = isAnswer ? co_await scenes.ask(address, parameter) : co_await scenes.askInTurn(address, parameter);
    m_waiting -= one;
    const auto told = answer.toMap();
    const auto choice = told.value(u"choice"_s).toString();
    co_return {choice == u"confirmed"      ? Choice::Confirmed
                   : choice == u"declined" ? Choice::Declined
                                           : Choice::None,
               told.value(u"checked"_s).toBool()};
}
