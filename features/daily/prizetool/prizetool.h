#pragma once

#include "framework/features/feature.h"
#include "framework/features/settle.h"
#include "framework/scenes/sceneparameter.h"
#include "prizeform.h"

/// Something real that the player has won, or the chips in its place.
struct OpenPrize {
    Q_GADGET
    QML_VALUE_TYPE(openPrize)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(QString prizeSlug MEMBER prizeSlug)
    Q_PROPERTY(qint64 altChips MEMBER altChips)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString chipsText READ chipsText)
    Q_PROPERTY(bool onlyChips READ isOnlyChips)
public:
    int id = 0;
    QString prizeSlug;
    qint64 altChips = 0;
    QString title;

    QString chipsText() const;
    bool isOnlyChips() const { return prizeSlug.startsWith(QLatin1StringView("chips-")); }
    bool operator==(const OpenPrize &) const = default;
};

/// Asks where a prize is to be sent, or pays its chips.
class PrizeTool : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(PrizeTool)
    /// The fields that the last address lacked, by PrizeFields, and the key of the text that says so.
    Q_PROPERTY(QList<int> faults MEMBER m_faults NOTIFY faultsChanged)
    Q_PROPERTY(QString message MEMBER m_message NOTIFY faultsChanged)
    Q_PROPERTY(Action *sending MEMBER m_sending CONSTANT)
    Q_PROPERTY(Action *taking MEMBER m_taking CONSTANT)

public:
    explicit PrizeTool(App &app);

    /// Shows the prize that waits, if there is one.
    Q_INVOKABLE void checkForOpenPrize() { start(showOpenPrize()); }
    /// The prize that a scene was opened with; one without an id when there is none.
    Q_INVOKABLE static OpenPrize prizeIn(const QVariant &parameter) { return recordIn<OpenPrize>(parameter); }
    /// Art of the prize; a parcel for one that we have no picture of.
    Q_INVOKABLE QString imageOf(const QString &prizeSlug) const;
    /// The inputs stand in the order of PrizeFields.
    Q_INVOKABLE void submit(int prizeId, const QStringList &inputs);
    Q_INVOKABLE void takeChips(const OpenPrize &prize) { m_taking->run(&PrizeTool::requestChips, this, prize); }
    Q_INVOKABLE void clearFaults() { setFaults({}, {}); }

Q_SIGNALS:
    void faultsChanged();

protected:
    QCoro::Task<bool> initialize() override;
    void started() override { present(Occasion::Missed); }

private:
    void present(Occasion occasion);
    void setFaults(const QList<int> &faults, const QString &message);
    QCoro::Task<bool> requestPrize();
    QCoro::Task<> showOpenPrize();
    QCoro::Task<> showNewPrize();
    QCoro::Task<bool> requestPrizeAndPlayer();
    /// How a claim has ended. That another prize waits needs a proof beside it.
    QCoro::Task<Outcome> claimed(Outcome answer, int prizeId, std::function<bool()> isProven);
    void endClaim(bool isClaimed);
    QCoro::Task<Outcome> sendAddress(int prizeId, QList<Json::Member> address);
    QCoro::Task<Outcome> requestChips(OpenPrize prize);

    QList<int> m_faults;
    QString m_message;
    std::optional<OpenPrize> m_waiting;
    std::optional<int> m_told; // the id of the last one shown
    PaymentProofs m_attempts;
    bool m_claimed = false; // the prize that is shown
    Action *const m_sending = newAction();
    Action *const m_taking = newAction();
};
