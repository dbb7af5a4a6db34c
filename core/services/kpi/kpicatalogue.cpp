#include "kpicatalogue.h"

using namespace Qt::StringLiterals;

namespace KpiCatalogue {

using Event = KpiManager;

// clang-format off
static constexpr Entry entries[] = {
    {.event = Event::AppStarted, .attribution = "appStarted", .rule = Rule::AppStarted},
    {.event = Event::AppStartedFirstTime, .attribution = "af_complete_registration"},
    {.event = Event::AppClosed, .attribution = "appClosedSessionLength"},
    {.event = Event::AppResumed, .attribution = "appStarted"},
    {.event = Event::Level, .category = "user-status", .rule = Rule::LevelMilestones},
    {.event = Event::LevelUp, .analytics = "level_up", .category = "user-status"},
    {.event = Event::Payment, .attribution = "af_purchase", .analytics = "payment_completed", .category = "payment"},
    {.event = Event::PaymentD14, .analytics = "in_app_purchase_d14", .category = "payment"},
    {.event = Event::PaymentBackendCloseFailed, .analytics = "payment_backend_close_failed", .category = "payment"},
    {.event = Event::PaymentOpenRequestSent, .analytics = "payment_open_request_sent", .category = "payment"},
    {.event = Event::PaymentControllerNotInitializedYet, .analytics = "dev_pc_not_init", .category = "payment"},
    {.event = Event::PaymentControllerInitialized, .analytics = "dev_pc_init", .category = "payment"},
    {.event = Event::PaymentPurchaseCloseStateFour, .analytics = "payment_purchase_state_4", .category = "payment"},
    {.event = Event::DeviceLogin, .attribution = "clickOnQuickPlay"},
    {.event = Event::LoginSuccess, .attribution = "af_login"},
    {.event = Event::LoginFailed, .attribution = "loginError"},
    {.event = Event::TryingFacebookRegistration, .attribution = "clickOnFacebookRegistration"},
    {.event = Event::RegisteredWithFacebook, .attribution = "facebookConnectedToAccount"},
    {.event = Event::TryingEmailLoginRegistration, .attribution = "clickOnEmailRegistration"},
    {.event = Event::RegisteredWithEmail, .attribution = "emailConnectedToAccount"},
    {.event = Event::VideoRewarded, .attribution = "ad_shown", .rule = Rule::VideoMilestones},
    {.event = Event::NoQuarnSession, .analytics = "no_quarn_session", .category = "session"},
    {.event = Event::SessionDataSet, .analytics = "set_session", .category = "session"},
    {.event = Event::Solar2dSessionRestored, .analytics = "solar2d_session_restored", .category = "session"},
    {.event = Event::NoSolar2dSessionFound, .analytics = "no_solar2d_session", .category = "session"},
    {.event = Event::NoSolar2dLoginDataFound, .analytics = "no_solar2d_login_data", .category = "session"},
    {.event = Event::Solar2dLoginDataRestored, .analytics = "solar2d_login_data_restored", .category = "session"},
    {.event = Event::SessionDataDeleted, .analytics = "delete_session", .category = "session"},
    {.event = Event::Solar2dUserIdMatchSuccess, .analytics = "solar2d_userid_match_success", .category = "session"},
    {.event = Event::Solar2dUserIdMatchFailed, .analytics = "solar2d_userid_match_failed", .category = "session"},
    {.event = Event::Solar2dMigrationTokenUsed, .analytics = "solar2d_migration_token_used", .category = "session"},
    {.event = Event::PasswordRecoverSend, .analytics = "recover_password_send", .category = "session"},
    {.event = Event::UnlockAchievement, .attribution = "unlock_achievement"},
    {.event = Event::ServerConnectionFailed, .analytics = "dev_server_connection_failed", .category = "session"},
    {.event = Event::MainMenuFirstClick, .step = "mobile_main_menu_first_click", .key = "MainMenuFirstClickKpiEvent"},
    {.event = Event::LobbyLoaded, .step = "lobby_loaded", .key = "LobbyLoadedKpiEvent"},
    {.event = Event::SlotOpened, .step = "slot_open_n", .key = "SlotOpenedKpiEvent", .rule = Rule::FirstFiveSlots},
    {.event = Event::HomeButtonFirstClick, .step = "home_button_first_click", .key = "HomeButtonFirstClickKpiEvent"},
    {.event = Event::MagicBonusWheelFirstClick, .step = "magic_bonus_wheel_first_click",
     .key = "MagicBonusWheelFirstClickKpiEvent"},
    {.event = Event::JokerButtonFirstClick, .step = "joker_button_first_click", .key = "JokerButtonFirstClickKpiEvent"},
    {.event = Event::TrophyButtonFirstClick, .step = "trophy_button_first_click",
     .key = "TrophyButtonFirstClickKpiEvent"},
    {.event = Event::ProfileButtonFirstClick, .step = "profile_button_first_click",
     .key = "ProfileButtonFirstClickKpiEvent"},
    {.event = Event::ShopButtonFirstClick, .step = "shop_button_first_click", .key = "ShopButtonFirstClickKpiEvent"},
    {.event = Event::IgmButtonFirstClick, .step = "igm_button_first_click", .key = "IgmButtonFirstClickKpiEvent"},
    {.event = Event::RoadToVegasButtonFirstClick, .step = "roadtovegas_button_first_click",
     .key = "RoadToVegasButtonFirstClickKpiEvent"},
    {.event = Event::AchievementsButtonFirstClick, .step = "achievements_button_first_click",
     .key = "AchievementsButtonFirstClickKpiEvent"},
    {.event = Event::StartupSessionLoaded, .analytics = "startup_session_loaded", .category = "startup",
     .step = "startup_session_loaded", .key = "StartupSessionLoadedKpiEvent"},
    {.event = Event::StartupDataLoadedLoca, .analytics = "startup_data_loaded_loca", .category = "startup",
     .step = "startup_data_loaded_loca", .key = "StartupDataLoadedLocaKpiEvent"},
    {.event = Event::StartupDataLoadedContentControl, .analytics = "startup_data_loaded_content_control", .category = "startup",
     .step = "startup_data_loaded_content_control", .key = "StartupDataLoadedContentControlKpiEvent"},
    {.event = Event::StartupDataLoadedGames, .analytics = "startup_data_loaded_games", .category = "startup",
     .step = "startup_data_loaded_games", .key = "StartupDataLoadedGamesKpiEvent"},
    {.event = Event::StartupFeaturesLoaded, .analytics = "startup_features_loaded", .category = "startup",
     .step = "startup_features_loaded", .key = "StartupFeaturesLoadedKpiEvent"},
    {.event = Event::StartupUserSwitched, .analytics = "startup_user_switched", .category = "startup",
     .step = "startup_user_switched", .key = "StartupUserSwitchedKpiEvent",
     .rule = Rule::UserSwitched},
};
// clang-format on

const Entry *find(KpiManager::KpiEvent event)
{
    const auto *entry = std::ranges::find(entries, event, &Entry::event);
    return entry == std::end(entries) ? nullptr : entry;
}

std::optional<Milestone> levelMilestone(int level, std::chrono::seconds sinceRegistration)
{
    if (level < 5)
        return {};
    if (level > 5 && level < 10) {
        if (sinceRegistration >= std::chrono::hours(48))
            return {};
        return Milestone{u"level6in48hours"_s, u"tessunEventLevel6in48Hours"_s};
    }
    const int band = level == 5 ? 5 : level < 50 ? 10 : 50;
    const auto reached = QString::number(qMin(level / band * band, 1000));
    return Milestone{u"level"_s + reached, u"tessunEventLevelGreater"_s + reached};
}

std::optional<Milestone> videoMilestone(int videosSeen)
{
    if (!QList{1, 5, 10, 25, 100}.contains(videosSeen))
        return {};
    return Milestone{u"ad_shown%1"_s.arg(videosSeen), u"tessunEventAdShown%1"_s.arg(videosSeen)};
}

} // namespace KpiCatalogue
