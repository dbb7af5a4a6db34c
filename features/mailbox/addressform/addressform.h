#pragma once

#include "features/account/profile/personaldataapi.h"
#include "features/account/profile/phonecodes.h"
#include "features/mailbox/useractions/useractions.h"

namespace LayerFields {
Q_NAMESPACE
QML_ELEMENT
enum Field { FirstName, LastName, StreetAddress, City, ZipCode, State, Country, Phone };
Q_ENUM_NS(Field)
} // namespace LayerFields

/// What the device remembers of the form.
struct AddressFormMemory {
    bool isFirstLayer = true;
    bool showLayerLater = true;
    QDateTime nextShowTime = {};

    static AddressFormMemory stored();
    bool isDue(const QDateTime &now) const;
};

/// Asks for the player's postal address against a reward, while the heartbeat carries such an action.
class AddressForm : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(AddressForm)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER m_rewards NOTIFY updated)
    /// By LayerFields; the phone without its code.
    Q_PROPERTY(QStringList fields MEMBER m_fields NOTIFY fieldsChanged)
    Q_PROPERTY(CountryCodeData phoneCode MEMBER m_phoneCode NOTIFY fieldsChanged)
    Q_PROPERTY(int filled READ filled NOTIFY fieldsChanged)
    Q_PROPERTY(bool complete READ isComplete NOTIFY fieldsChanged)
    /// What the backend had against the address, in its words.
    Q_PROPERTY(QString refusal MEMBER m_refusal NOTIFY fieldsChanged)
    Q_PROPERTY(Action *saving MEMBER m_saving CONSTANT)

public:
    explicit AddressForm(App &app);

    static bool isCorrectAction(UserAction action);
    int filled() const;
    bool isComplete() const { return filled() == m_fields.size(); }

    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void edit(LayerFields::Field field, const QString &text);
    Q_INVOKABLE void choosePhoneCode() { start(askForPhoneCode()); }
    Q_INVOKABLE void save() { m_saving->run(&AddressForm::saveAddress, this); }
    /// Closes the form, and asks when it may come again.
    Q_INVOKABLE void cancel();
    Q_INVOKABLE void showNow();
    Q_INVOKABLE void showLayerLater();
    Q_INVOKABLE void dontShowLayerLater();
    Q_INVOKABLE void openPrivacyPolicy() const;

Q_SIGNALS:
    void fieldsChanged();

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    QCoro::Task<bool> activate() override;
    void deactivate() override { m_delay.stop(); }
    void started() override;

private:
    void showIfDue();
    void formOpened();
    void formClosed();
    QCoro::Task<> fillFromProfile();
    QCoro::Task<> askForPhoneCode();
    QCoro::Task<Outcome> saveAddress();

    QTimer m_delay;
    QList<SerializedReward> m_offered; // by the running action

    // These belong to the form from its opening until it is saved, whatever the heartbeat says meanwhile.
    UserAction m_action = UserAction::None;
    QList<SerializedReward> m_rewards; // the first one is shown
    bool m_performed = false;
    QStringList m_fields = QStringList(LayerFields::Phone + 1);
    CountryCodeData m_phoneCode;
    QSet<int> m_edited; // what the profile holds doesn't replace these
    QString m_refusal;

    Action *const m_saving = newAction();
};
