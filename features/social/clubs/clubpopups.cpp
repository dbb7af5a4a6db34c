#include "clubpopups.h"

#include "framework/scenes/scenesmanager.h"

using namespace Qt::StringLiterals;

namespace {

struct PopupLayout {
    const char *name;
    const char *icon; // "positive", "negative" or "wait"
    bool closable; // also without an answer
    const char *text; // one key a line
    const char *title = ""; // a notice has none, and goes by itself
    const char *confirm = "";
    const char *decline = "";
    const char *checkbox = "";
};

constexpr PopupLayout layouts[]{
    {"created", "positive", true, "clubs.popup_notification_create_success"},
    {"edited", "positive", true, "clubs.popup_notification_club_data_saved"},
    {"joined", "positive", true, "clubs.popup_notification_joined"},
    {"request sent", "positive", true, "clubs.popup_notification_request_sent"},
    {"member removed", "positive", true, "clubs.popup_notification_user_kicked"},
    {"closed", "positive", true, "clubs.popup_notification_closed"},
    {"left", "positive", true, "clubs.popup_notification_left_club"},
    {"none found", "negative", true, "clubs.search_no_club_found"},
    {"level too low", "negative", true, "clubs.popup_notification_create_level_low"},
    {"refused", "negative", true, ""},
    {"banned", "negative", true, "clubs.popup_notification_banned"},
    {"request pending", "wait", true, "clubs.popup_notification_request_pending"},
    {"searching", "wait", false, "clubs.search_for_a_club"},

    {"delete club", "negative", false, "clubs.popup_question_text_delete_club",
     "clubs.popup_question_title_delete_club", "clubs.btn_delete_club", "clubs.popup_button_cancel"},
    {"new leader first", "negative", true, "clubs.popup_question_text_leave_admin_club",
     "clubs.popup_question_title_delete_club", "clubs.popup_button_leave", "clubs.popup_button_assign_boss"},
    {"leave", "negative", false, "clubs.popup_question_text_leave_club", "clubs.popup_question_title_leave_club",
     "clubs.popup_button_leave", "clubs.popup_button_cancel"},
    {"request rejected", "negative", false, "clubs.popup_question_text_request_rejected",
     "clubs.popup_title_club_request_rejected", "clubs.popup_button_ok"},
    {"dismissed", "negative", false, "clubs.popup_request_dismissed", "clubs.popup_title_club_request_dismissed",
     "clubs.popup_button_ok"},
    {"accept member", "negative", true, "clubs.popup_question_text_member_request",
     "clubs.popup_question_title_member_request", "clubs.popup_button_accept", "clubs.popup_button_reject"},
    {"make leader", "negative", false, "clubs.popup_question_text_make_leader",
     "clubs.popup_question_title_make_leader", "clubs.popup_button_yes", "clubs.popup_button_no"},
    {"remove member", "negative", false, "clubs.popup_question_text_kick_member",
     "clubs.popup_question_title_kick_member", "clubs.popup_button_yes", "clubs.popup_button_no"},
    {"show purchase", "wait", false, "clubs.coin_share_desc1\nclubs.coin_share_desc2", "clubs.coin_share_title",
     "clubs.allow", "clubs.deny", "clubs.coin_share_remember"},
};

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

QCoro::Task<ClubPopups::Answer> ClubPopups::ask(const char *name, ClubPopupSubject about)
{
    static const auto address = u"clubs/scenes/ClubsPopup"_s;
    const auto layout = std::ranges::find(layouts, std::string_view(name), &PopupLayout::name);
    Q_ASSERT(layout != std::end(layouts));
    const auto one = QStringList{QString::fromLatin1(name), about.club.uuid, about.userId, about.message}.join(u'\n');
    if (m_waiting.contains(one))
        co_return {};
    m_waiting += one;
    auto &scenes = m_app.get<ScenesManager>();
    const QVariantMap parameter{{u"popupData"_s, popupData(*layout, about)}};
    const bool isAnswer = scenes.isSceneOpen(u"clubs/scenes/Clubs"_s) && !scenes.isPopUpVisible();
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
